/** Native builds embed the fonts (`app.config.ts`). */
export const loadFonts = () => {};
