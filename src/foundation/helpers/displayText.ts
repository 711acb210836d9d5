// The HTTP client needs these for the first screen. In `text.ts` they would bring that whole file along.

/** Drops the half of an emoji that a length limit can leave behind; `encodeURIComponent` throws on it. */
export const withoutBrokenCharacters = (text: string) =>
  text.replace(/([\ud800-\udbff][\udc00-\udfff])|[\ud800-\udfff]/g, '$1');

/**
 * Matches a stack of more than twelve combining marks: accents, joiners, skin tones, and four Thai, Lao and Japanese
 * signs. A literal, so that Hermes resolves the classes at build time.
 */
const markStack =
  /([\p{M}\p{Cf}\p{Emoji_Modifier}\u0e33\u0eb3\uff9e\uff9f]{12})[\p{M}\p{Cf}\p{Emoji_Modifier}\u0e33\u0eb3\uff9e\uff9f]+/gu;

/**
 * Keeps at most twelve combining marks on a letter, which no script or emoji exceeds. Text shaping takes quadratic time
 * for them, so a long stack freezes the app. In HTML, apply it after the entities are decoded.
 */
export function toDisplayText(text: string) {
  // Latin letters need no closer look, and most texts have nothing else.
  return /[\u0300-\uffff]/.test(text) ? withoutBrokenCharacters(text).replace(markStack, '$1') : text;
}

/** Ends the text with a full stop unless it has an end mark, so that another sentence can follow. */
export const asSentence = (text: string) => text.trim().replace(/[^.!?]$/, '$&.');
