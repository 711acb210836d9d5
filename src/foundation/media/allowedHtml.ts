// What untrusted HTML may keep. It is looked up in Sets and Maps, because "constructor" is a key of every plain object.
import {processColor} from 'react-native';
import {TextStyle} from '../theme/theme';

const words = (list: string) => list.trim().split(/\s+/);

export const inlineTags = new Set(
  words(`a abbr b big cite code del dfn em i ins kbd mark q s samp small span strike strong sub sup tt u var`),
);

export const blockTags = new Set(
  words(`address article aside blockquote br dd div dl dt figcaption figure footer h1 h2 h3 h4 h5 h6 header hr
    iframe img li main nav ol p pre section table tbody td tfoot th thead tr ul video`),
);

/** Plain block tags, rewritten as `div`: the renderer would drop most of them together with their text. */
export const writtenAsDiv = new Set(words('caption center details fieldset form hgroup legend menu picture summary'));

/** Tags whose content is not text for the reader. */
export const opaqueTags = new Set(
  words(`audio canvas head iframe math noscript object script select style svg template textarea title video`),
);

/** Returns the value to keep, or undefined to drop it. */
type Rule = (value: string) => string | undefined;

const when =
  (isAllowed: (value: string) => boolean): Rule =>
  (value) =>
    isAllowed(value) ? value : undefined;

const oneOf = (list: string) => when((value) => words(list).includes(value));
const matching = (pattern: RegExp) => when((value) => pattern.test(value));
const upTo = (maxLength: number) => when((value) => value.length <= maxLength);

const either =
  (first: Rule, second: Rule): Rule =>
  (value) =>
    first(value) ?? second(value);

/** One to four values, as in "margin: 0 auto". */
const sides =
  (rule: Rule): Rule =>
  (value) => {
    const kept = words(value).map(rule);
    return kept.length <= 4 && kept.every(Boolean) ? kept.join(' ') : undefined;
  };

/** The renderer takes 1em as 14 points, whatever the surrounding font size. */
const EM = 14;
const absoluteUnits = {px: 1, pt: 96 / 72, in: 96, cm: 96 / 2.54, mm: 96 / 25.4, em: EM, rem: EM, ex: 0.63 * EM};

/** A CSS length between two sizes in points. */
function length(min: number, max: number, moreUnits: Record<string, number> = {}): Rule {
  const units = new Map(Object.entries({...absoluteUnits, ...moreUnits}));
  return (value) => {
    const [, amount, unit] = /^([\d.]+)(\D+)$/.exec(value) ?? [];
    const points = value === '0' ? 0 : Number(amount) * (units.get(unit) ?? NaN);
    return points >= min && points <= max ? `${Number(points.toFixed(4))}px` : undefined;
  };
}

/** Like its em, the renderer's "larger" ignores the surrounding font size. */
const namedSizes = new Map([
  ['xx-small', 8.5],
  ['x-small', 10],
  ['small', 12],
  ['medium', EM],
  ['large', 17],
  ['x-large', 20],
  ['xx-large', 24],
  ['smaller', 0.83 * EM],
  ['larger', 1.2 * EM],
]);
const namedSize: Rule = (value) => (namedSizes.has(value) ? `${namedSizes.get(value)}px` : undefined);

const color = when((value) => typeof processColor(value) === 'number');
/** Without the line's style and colour, as in "underline solid red". */
const decoration: Rule = (value) => /^(none|underline line-through|underline|line-through)\b/.exec(value)?.[0];
const padding = length(0, 200);
const margin = either(padding, oneOf('auto'));

const boxRules = (name: string, rule: Rule): [string, Rule][] => [
  [name, sides(rule)],
  ...words('top right bottom left').map((side): [string, Rule] => [`${name}-${side}`, rule]),
];

const styleRules = new Map<string, Rule>([
  ['color', color],
  ['background', color],
  ['background-color', color],
  // Android's layout throws on a font size of 0, where no error boundary catches it.
  ['font-size', either(length(6, 72, {'%': EM / 100}), namedSize)],
  ['font-style', oneOf('normal italic')],
  ['font-weight', matching(/^(normal|bold|[1-9]00)$/)],
  ['line-height', length(6, 100)],
  ['letter-spacing', length(0, 10)],
  ['text-align', oneOf('left right center justify')],
  ['direction', oneOf('ltr rtl')],
  ['text-decoration', decoration],
  ['text-decoration-line', decoration],
  ['text-transform', oneOf('none capitalize uppercase lowercase')],
  ['white-space', oneOf('normal pre')],
  ['display', oneOf('none')],
  [
    'list-style-type',
    matching(/^(none|disc|circle|square|decimal(-leading-zero)?|(lower|upper)-(alpha|latin|roman))$/),
  ],
  ['width', either(length(1, 2000), matching(/^(100|[1-9]\d?(\.\d+)?)%$/))],
  ['max-width', length(1, 2000)],
  ['height', length(1, 1000)],
  ...boxRules('margin', margin),
  ...boxRules('padding', padding),
]);

const MAX_STYLE_LENGTH = 2000;
const MAX_VALUE_LENGTH = 60;

/** Except on iOS, each weight of our font is a family of its own. */
const familyFor = (weight: string) =>
  (weight === 'bold' || Number(weight) >= 600 ? TextStyle.BOLD_MEDIUM : TextStyle.REGULAR_MEDIUM).fontFamily!;

/** Text is inherited with the line height of our 14 points, which larger text would print over itself. */
function fitLineHeight(kept: Map<string, string>) {
  const size = parseFloat(kept.get('font-size') ?? '');
  const lineHeight = parseFloat(kept.get('line-height') ?? '');
  if (size && !(lineHeight >= size)) kept.set('line-height', `${Math.round(1.2 * size + 3)}px`);
}

const style: Rule = (declarations) => {
  const kept = new Map<string, string>();
  for (const declaration of declarations.slice(0, MAX_STYLE_LENGTH).toLowerCase().split(';')) {
    const [name, given = ''] = declaration.split(':').map((part) => part.trim());
    const value = given.length <= MAX_VALUE_LENGTH && styleRules.get(name)?.(given);
    if (!value) continue;
    // The order counts: "margin" overrides an earlier "margin-top".
    kept.delete(name);
    kept.set(name, value);
    if (name === 'font-weight') kept.set('font-family', familyFor(value));
  }
  fitLineHeight(kept);
  return [...kept].map(([name, value]) => `${name}:${value}`).join(';') || undefined;
};

const pixels = (max: number) => when((value) => /^[1-9]\d*(\.\d+)?(px)?$/.test(value) && parseFloat(value) <= max);
// Links, frames and videos check their address when they use it.
const address = upTo(4000);

const attributeRules = new Map<string, Record<string, Rule>>([
  // `onclick` never runs: the marketplace's messages name an invoice or a page in it.
  ['a', {href: address, onclick: upTo(200)}],
  // Pictures are scaled down to fit.
  ['img', {src: matching(/^(https?:\/\/|data:image\/)/i), alt: upTo(500), width: pixels(9999), height: pixels(9999)}],
  ['iframe', {src: address, width: pixels(4000), height: pixels(2000)}],
  ['video', {src: address}],
  ['ol', {start: matching(/^\d{1,4}$/)}],
]);

/** The attributes that this tag may keep, with their values checked. */
export function allowedAttributes(tag: string, given: Record<string, string | undefined>) {
  const kept = new Map<string, string>();
  for (const [name, rule] of Object.entries({...attributeRules.get(tag), style})) {
    const value = given[name] && rule(given[name].trim());
    if (value) kept.set(name, value);
  }
  return kept;
}
