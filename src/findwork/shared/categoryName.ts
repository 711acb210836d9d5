/** "Design &\nArt", so that category and sub-category fit side by side. */
export const breakAfterAmpersand = (name?: string | null) => name?.replace('& ', '&\n') ?? '';
