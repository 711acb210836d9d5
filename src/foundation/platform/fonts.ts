/** Phones have the fonts in the app itself (`app.config.ts`). */
export const loadFonts = () => {};
