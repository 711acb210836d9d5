import {toDisplayText} from './displayText';

/** In the order of their characters, from U+00A0 on. */
const latin = `nbsp iexcl cent pound curren yen brvbar sect uml copy ordf laquo not shy reg macr deg plusmn sup2 sup3 acute
  micro para middot cedil sup1 ordm raquo frac14 frac12 frac34 iquest Agrave Aacute Acirc Atilde Auml Aring AElig Ccedil
  Egrave Eacute Ecirc Euml Igrave Iacute Icirc Iuml ETH Ntilde Ograve Oacute Ocirc Otilde Ouml times Oslash Ugrave Uacute
  Ucirc Uuml Yacute THORN szlig agrave aacute acirc atilde auml aring aelig ccedil egrave eacute ecirc euml igrave iacute
  icirc iuml eth ntilde ograve oacute ocirc otilde ouml divide oslash ugrave uacute ucirc uuml yacute thorn yuml`;

const named = new Map([
  ...Object.entries({amp: '&', lt: '<', gt: '>', quot: '"', apos: "'", euro: '€', hellip: '…', bull: '•', trade: '™'}),
  ...Object.entries({ndash: '–', mdash: '—', lsquo: '‘', rsquo: '’', sbquo: '‚', ldquo: '“', rdquo: '”', bdquo: '„'}),
  ...latin.split(/\s+/).map((name, i): [string, string] => [name, String.fromCharCode(0xa0 + i)]),
]);

function decode(entity: string, decimal?: string, hex?: string, name = '') {
  const code = decimal ? Number(decimal) : parseInt(hex ?? '', 16);
  return code <= 0x10ffff ? String.fromCodePoint(code) : (named.get(name) ?? entity);
}

/**
 * "R&amp;D" as "R&D", for text that was cut out of HTML. Knows the entities that editors write; the HTML renderer knows
 * all, but is too large for a card.
 */
export const decodeEntities = (text: string) =>
  text.includes('&') ? toDisplayText(text.replace(/&(?:#(\d{1,7})|#x([\da-f]{1,6})|(\w{2,6}));/gi, decode)) : text;
