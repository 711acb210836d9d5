const paragraph = /<(?:p|div)>([^<&]*)<\/(?:p|div)>/g;

/** Beyond this, the renderer's limits on text and elements have to apply. */
const MAX_LENGTH = 5000;

/** The paragraphs of HTML that has no other tags and no entities; undefined for any other HTML. */
export function plainParagraphs(html: string) {
  if (html.length > MAX_LENGTH) return undefined;
  const isBareText = !/[<&]/.test(html);
  if (!isBareText && html.replace(paragraph, '').trim()) return undefined;
  const texts = isBareText ? [html] : Array.from(html.matchAll(paragraph), ([, text]) => text);
  return texts.map((text) => text.replace(/[ \t\r\n]+/g, ' ').trim()).filter(Boolean);
}
