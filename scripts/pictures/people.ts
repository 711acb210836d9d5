/** Portraits are composed from a few shapes, so that a new person is one line. */
type Hair = 'bob' | 'crop' | 'long' | 'wavy' | 'bun' | 'pixie' | 'fade' | 'curls' | 'parted' | 'bald' | 'ponytail';
/**
 * The first items of `hair` and `top`, and the value of `beard`, are keys into the tables of
 * shapes below.
 */
type Look = {
  /**
   * Any SVG fill; 'none' leaves the portrait without a background.
   */
  ground: string;
  skin: string;
  /**
   * The colour also paints the beard and usually the brows, so a bald person needs one too.
   */
  hair: [Hair, string];
  top: ['shirt' | 'jumper' | 'blazer' | 'dress', string];
  /**
   * Left out, no beard is drawn.
   */
  beard?: 'full' | 'stubble' | 'moustache';
  glasses?: boolean;
  /**
   * Painted last, so hair doesn't cover them.
   */
  earrings?: boolean;
};

/**
 * Shared tones, so that changing one changes each person who uses it.
 */
const skins = {pale: '#F7D3BC', light: '#F0C2A0', tan: '#DDA27A', brown: '#B0744C', dark: '#7C4A2D'};

/**
 * Other drawings look people up by these keys. The type accepts any string as a key, so a misspelt
 * name passes the type check, yields undefined and makes drawPerson throw.
 */
export const people: Record<string, Look> = {
  helena: {ground: '#FCE3D4', skin: skins.pale, hair: ['bob', '#D9A441'], top: ['blazer', '#2F4858'], earrings: true},
  marcus: {ground: '#D8E8D2', skin: skins.light, hair: ['crop', '#8A8D91'], top: ['shirt', '#55803F'], beard: 'full'},
  priya: {ground: '#E4DCF5', skin: skins.brown, hair: ['long', '#23181A'], top: ['blazer', '#7A3E8E'], earrings: true},
  tomas: {ground: '#CFE6F7', skin: skins.tan, hair: ['wavy', '#38231B'], top: ['jumper', '#E8743B'], beard: 'stubble'},
  aiko: {ground: '#FBD9DF', skin: skins.pale, hair: ['bun', '#1E1B22'], top: ['dress', '#D5475F']},
  lena: {ground: '#D5EFEA', skin: skins.pale, hair: ['pixie', '#B5502B'], top: ['jumper', '#237A72'], glasses: true},
  samuel: {ground: '#FDEBBF', skin: skins.dark, hair: ['fade', '#1B1412'], top: ['shirt', '#2677C5'], beard: 'full'},
  noor: {ground: '#F5DFC9', skin: skins.tan, hair: ['curls', '#4A2C20'], top: ['jumper', '#3C5A99'], earrings: true},
  jack: {
    ground: '#DFE3EA',
    skin: skins.pale,
    hair: ['parted', '#C4672C'],
    top: ['blazer', '#37474F'],
    beard: 'moustache',
    glasses: true,
  },
  person1: {ground: '#E3F0C9', skin: skins.dark, hair: ['curls', '#211614'], top: ['dress', '#E0A020'], earrings: true},
  person2: {ground: '#D4E2F8', skin: skins.light, hair: ['bald', '#6B5B4E'], top: ['jumper', '#434B5C'], beard: 'full'},
  person3: {ground: '#F9DCE9', skin: skins.light, hair: ['ponytail', '#6D4327'], top: ['shirt', '#C25B8A']},
  person4: {
    ground: '#D9F0F5',
    skin: skins.brown,
    hair: ['parted', '#221A18'],
    top: ['shirt', '#F4F6F8'],
    glasses: true,
  },
  person5: {ground: '#FBE6C8', skin: skins.pale, hair: ['long', '#E0BE7C'], top: ['jumper', '#7C9A62']},
  person6: {
    ground: '#E6E0F3',
    skin: skins.tan,
    hair: ['crop', '#2B201C'],
    top: ['blazer', '#514A7A'],
    beard: 'stubble',
  },
  person7: {ground: '#D6EBDD', skin: skins.brown, hair: ['bob', '#2C1B18'], top: ['blazer', '#B8432F'], glasses: true},
  person8: {ground: '#F3E1D9', skin: skins.light, hair: ['fade', '#9A7B55'], top: ['jumper', '#2F6D8C']},
  person9: {ground: '#DCE9E9', skin: skins.dark, hair: ['bun', '#17110F'], top: ['dress', '#1F8A8A'], earrings: true},
};

/**
 * Hair painted before the neck, clothes and head, so that just the parts beyond them remain
 * visible. A cut without an entry, such as 'crop', has nothing there. The shapes carry no fill of
 * their own and take the hair colour from the group around them.
 */
const behind: Partial<Record<Hair, string>> = {
  bob: '<path d="M56 92c0-36 20-52 44-52s44 16 44 52v32c0 8-10 10-20 10H76c-10 0-20-2-20-10z"/>',
  long: '<path d="M56 90c0-36 20-52 44-52s44 16 44 52l6 76c0 8-20 8-50 8s-50 0-50-8z"/>',
  bun: '<circle cx="100" cy="36" r="17"/><ellipse cx="100" cy="84" rx="41" ry="42"/>',
  curls:
    '<g><circle cx="64" cy="72" r="19"/><circle cx="80" cy="50" r="19"/><circle cx="104" cy="45" r="20"/><circle cx="126" cy="56" r="18"/><circle cx="139" cy="78" r="19"/><circle cx="58" cy="98" r="19"/><circle cx="144" cy="104" r="18"/><circle cx="60" cy="124" r="17"/><circle cx="141" cy="128" r="16"/><circle cx="66" cy="142" r="12"/><circle cx="135" cy="144" r="12"/></g>',
  ponytail:
    '<path d="M128 56c30-4 38 30 30 74-2 10-14 8-14-2 2-26-2-46-20-52z"/><ellipse cx="100" cy="82" rx="40" ry="42"/>',
  pixie: '<ellipse cx="100" cy="80" rx="41" ry="40"/>',
};

/**
 * Hair painted over the face, so a fringe can cover the forehead. Unlike the table above, this one
 * must have an entry for each cut, or it fails the type check; that is why 'bald' is an empty
 * string. Shapes for both tables have to fit the same head, 66 to 134 across with its top at y =
 * 46.
 */
const inFront: Record<Hair, string> = {
  bob: '<path d="M64 94c0-34 14-50 38-50 22 0 35 16 35 46-12-4-30-14-38-28-6 14-22 26-35 32z"/>',
  long: '<path d="M64 96c-2-36 14-54 36-54s38 18 36 54c-6-18-20-32-36-44-16 12-30 26-36 44z"/>',
  crop: '<path d="M64 86c-4-32 14-46 38-46s38 16 34 46l-5-3c0-12-4-18-9-22-14 3-32 2-43-1-6 5-10 12-10 23z"/>',
  wavy: '<path d="M63 88c-10-14-2-32 10-36 2-12 18-18 28-12 12-8 28 0 29 10 13 4 16 24 7 38l-5-2c1-12-4-20-10-24-10 6-18 2-24-3-8 8-20 6-26 4-4 8-4 14-4 23z"/>',
  bun: '<path d="M64 92c-2-34 14-48 36-48s38 14 36 48c-4-6-6-12-7-18H71c-1 6-3 12-7 18z"/>',
  pixie: '<path d="M64 92c-6-34 12-52 38-50 24 0 38 18 33 48-3-8-6-14-10-18-20 2-38-4-46-10-4 10-10 16-15 30z"/>',
  fade: '<path d="M65 80c-2-26 14-38 35-38s37 12 35 38c-3-8-6-13-11-16-14-3-34-3-48 0-5 3-8 8-11 16z"/>',
  curls: '<path d="M65 88c2-16 8-24 17-28 4 5 10 5 15 0 6 5 12 4 16 0 12 4 20 12 22 28 8-30-8-48-34-48S59 58 65 88z"/>',
  parted: '<path d="M64 88c-5-30 10-48 36-48 28 0 42 18 36 48l-5-2c0-10-2-16-6-22-18 0-32-4-42-12-2 8-12 16-14 34z"/>',
  ponytail: '<path d="M64 92c-3-34 14-50 37-50s38 16 35 48c-10-6-26-16-32-32-8 16-24 26-40 34z"/>',
  bald: '',
};

/**
 * Symmetrical around x = 100. It starts and ends at y = 204, just below the box, so that no gap
 * shows at the lower edge.
 */
const shoulders = 'M24 204c0-34 18-48 52-54 8 8 40 8 48 0 34 6 52 20 52 54z';
/**
 * Functions of the cloth's colour. Their keys must match the names allowed in a look's `top`.
 */
const tops = {
  // The two collar flaps meet at (100, 170): 76 + 24 from the left and 124 - 24 from the right.
  shirt: (colour: string) =>
    `<path d="${shoulders}" fill="${colour}"/><path d="M76 148l24 22-16 14-16-30zM124 148l-24 22 16 14 16-30z" fill="#fff" opacity=".85"/>`,
  // The neckline is black at low opacity, which darkens whatever cloth is beneath it and saves a
  // second colour per person.
  jumper: (colour: string) =>
    `<path d="${shoulders}" fill="${colour}"/><path d="M74 150c8 20 44 20 52 0" fill="none" stroke="#000" stroke-opacity=".16" stroke-width="7"/>`,
  // Paints the whole shoulders nearly white as a shirt, then a coloured half on either side. What
  // stays open is a V from 74 and 126 at y = 150 down to (100, 204). The halves repeat the curves
  // of the shoulders, so a change there must be made here too.
  blazer: (colour: string) =>
    `<path d="${shoulders}" fill="#FBFBFB"/><path d="M24 204c0-34 18-48 50-54l26 54zM176 204c0-34-18-48-50-54l-26 54z" fill="${colour}"/><path d="M74 150l-12 20 14 4-6 6 30 24zM126 150l12 20-14 4 6 6-30 24z" fill="#000" opacity=".14"/>`,
  // SKIN is a placeholder, because a top is given the cloth's colour but not the skin's.
  // drawPerson fills it in. It replaces the first occurrence and no more, so a top may contain it
  // once.
  dress: (colour: string) =>
    `<path d="${shoulders}" fill="${colour}"/><path d="M74 150c4 26 48 26 52 0l-10-4H84z" fill="SKIN"/>`,
};

/**
 * These take the hair colour from their group. Stubble is the full shape slightly narrowed, at 28%
 * opacity, so that the skin shows through.
 */
const beards = {
  full: '<path d="M66 94c2 40 18 46 34 46s32-6 34-46c-6 14-14 16-20 15-8-4-20-4-28 0-6 1-14-1-20-15z"/>',
  stubble:
    '<path d="M67 96c2 36 18 42 33 42s31-6 33-42c-6 14-13 16-19 15-8-4-20-4-28 0-6 1-13-1-19-15z" opacity=".28"/>',
  moustache: '<path d="M100 106c-6-4-16-2-20 7 8 2 15 1 20-2 5 3 12 4 20 2-4-9-14-11-20-7z"/>',
};

/** A head with shoulders in a box of 200 × 200. */
export function drawPerson({ground, skin, hair: [cut, colour], top: [top, cloth], beard, glasses, earrings}: Look) {
  // The two blond tones get a darker brow, as their own colour would hardly stand out on the skin.
  // The test compares exact strings: if helena's or person5's hair colour changes in the table, it
  // must change here too, or the brows silently take the hair's colour. Lena's '#B5502B', for
  // instance, is used for her brows as it is.
  const brow = colour === '#D9A441' || colour === '#E0BE7C' ? '#A87B2C' : colour;
  // The order is the layering. Back hair comes first, then the neck, the top over its lower end,
  // and the head with its ears. The beard precedes the mouth, which would otherwise vanish under
  // it, and the front hair follows the brows. Optional parts fall back to an empty string, since a
  // template would print a missing value as the word undefined. The result is a fragment of 200 ×
  // 200 that callers scale and clip.
  return `
  <rect width="200" height="200" fill="${ground}"/>
  <g fill="${colour}">${behind[cut] ?? ''}</g>
  <path d="M84 118h32v34c0 16-32 16-32 0z" fill="${skin}"/><path d="M84 130c8 8 24 8 32 0v8c-8 10-24 10-32 0z" fill="#000" opacity=".12"/>
  ${tops[top](cloth).replace('SKIN', skin)}
  <g fill="${skin}"><circle cx="64" cy="94" r="8"/><circle cx="136" cy="94" r="8"/><path d="M66 84c0-26 14-38 34-38s34 12 34 38c0 34-14 54-34 54S66 118 66 84z"/></g>
  ${beard ? `<g fill="${colour}">${beards[beard]}</g>` : ''}
  <path d="M89 117c6 7 16 7 22 0-2 10-20 10-22 0z" fill="#fff" stroke="#8C3B32" stroke-width="1.6" stroke-linejoin="round"/>
  <path d="M100 92c-3 7-4 10 0 11" fill="none" stroke="#000" stroke-opacity=".28" stroke-width="2.4" stroke-linecap="round"/>
  <g fill="#2A2020"><circle cx="85" cy="91" r="3.7"/><circle cx="115" cy="91" r="3.7"/></g>
  <g fill="none" stroke="${brow}" stroke-width="3.4" stroke-linecap="round"><path d="M77 81c4-4 11-4 15-1M108 80c4-3 11-3 15 1"/></g>
  <g fill="#E8604C" opacity=".16"><circle cx="77" cy="104" r="7"/><circle cx="123" cy="104" r="7"/></g>
  <g fill="${colour}">${inFront[cut]}</g>
  ${glasses ? '<g fill="#fff" fill-opacity=".2" stroke="#2B2F36" stroke-width="3"><circle cx="85" cy="92" r="12"/><circle cx="115" cy="92" r="12"/><path d="M97 91c2-2 4-2 6 0M73 90l-7-2M127 90l7-2" fill="none"/></g>' : ''}
  ${earrings ? '<g fill="#F2C14E"><circle cx="64" cy="106" r="3.4"/><circle cx="136" cy="106" r="3.4"/></g>' : ''}`;
}
