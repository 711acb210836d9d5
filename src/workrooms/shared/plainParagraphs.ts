const paragraph = /<(?:p|div)>([^<&]*)<\/(?:p|div)>/g;

/** Each paragraph is a native view. Beyond this, the renderer's limits have to apply. */
const MAX_PARAGRAPHS = 200;

/** The paragraphs of HTML that has no other tags and no entities; undefined for any other HTML. */
export function plainParagraphs(html: string) {
  const isBareText = !/[<&]/.test(html);
  if (!isBareText && html.replace(paragraph, '').trim()) return undefined;
  const texts = isBareText ? [html] : Array.from(html.matchAll(paragraph), ([, text]) => text);
  if (texts.length > MAX_PARAGRAPHS) return undefined;
  return texts.map((text) => text.replace(/[ \t\r\n]+/g, ' ').trim()).filter(Boolean);
}
