/*
 * Composes a sample ID and two selfie guides from the shared portraits, as SVG strings made during
 * loading. Portraits pass through `fit`, a nested svg that scales them to cover a box and cuts off
 * the rest, keeping the lower edge. Badges and captions are then added after the portrait, so that
 * they lie on top.
 */
import {drawPerson, people} from './people';

const bar = (x: number, y: number, width: number, height = 9) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="3" fill="#8FA6BF"/>`;
/**
 * `x` is the middle of the words and `y` their baseline, not the top.
 */
const text = (words: string, x: number, y: number, size: number, colour: string) =>
  `<text x="${x}" y="${y}" text-anchor="middle" font-family="sans-serif" font-size="${size}" fill="${colour}">${words}</text>`;

/** A drawing of 200 × 200, cropped to fill the box. */
const fit = (drawing: string, x: number, y: number, width: number, height: number) =>
  `<svg x="${x}" y="${y}" width="${width}" height="${height}" viewBox="0 0 200 200" preserveAspectRatio="xMidYMax slice">${drawing}</svg>`;

/**
 * The dark band runs from y = 18 to 46; the front's title has its baseline at 38 to sit on it.
 */
const card = (content: string) =>
  `<rect width="320" height="200" rx="14" fill="#E5F2FF"/><rect y="18" width="320" height="28" fill="#293246"/>${content}`;

/** The two sides of a made-up ID, in a box of 320 × 200. */
export const samplePapers = {
  'id-front': card(
    text('SAMPLE ID', 160, 38, 16, '#fff') +
      fit(drawPerson(people.person8), 20, 64, 92, 116) +
      [150, 110, 170, 90].map((width, row) => bar(130, 72 + row * 30, width)).join(''),
  ),
  'id-back': card([280, 220, 250, 160].map((width, row) => bar(20, 72 + row * 30, width)).join('')),
};

/**
 * `path` is drawn around the badge's centre. With its border the badge reaches 12 from there, so
 * at 86 it stays within a tile of 100.
 */
const mark = (x: number, y: number, colour: string, path: string) =>
  `<g transform="translate(${x} ${y})"><circle r="11" fill="${colour}" stroke="#fff" stroke-width="2"/><path d="${path}" fill="none" stroke="#fff" stroke-width="2.4" stroke-linecap="round" stroke-linejoin="round"/></g>`;
const tick = (x: number, y: number) => mark(x, y, '#4BAE4F', 'M-5 0l3.5 4L5-4');
const cross = (x: number, y: number) => mark(x, y, '#F45757', 'M-4-4l8 8M4-4l-8 8');

/**
 * Uses the coordinates and the skin of aiko's portrait, so it must be fitted together with it.
 * Filling 100 × 130 scales by 0.65 and cuts about 23 units from either side; the hand starts at
 * 28.5 and just stays in view.
 */
const vSign = `<g stroke="${people.aiko.skin}" stroke-linecap="round" fill="none"><path d="M44 204v-30" stroke-width="20"/><path d="M44 166v2" stroke-width="31"/><path d="M39 156l-6-30M49 156l7-30" stroke-width="10"/></g><path d="M36 162c6-2 14-2 18 2" fill="none" stroke="#000" stroke-opacity=".2" stroke-width="2" stroke-linecap="round"/>`;
const sunglasses = '<path d="M68 83h64v6c0 20-26 20-29 2h-6c-3 18-29 18-29-2z" fill="#15171B"/>';
/**
 * Works on a copy, so the shared entry keeps its ground. Without this, the second person of the
 * group would cover the first with a full square.
 */
const withoutGround = (look: (typeof people)[string]) => drawPerson({...look, ground: 'none'});

/**
 * The keys are printed as captions, and their order decides the tiles' places.
 */
const refused = {
  Scanned: `<rect width="200" height="200" fill="#DADDE2"/><g transform="rotate(-8 100 100)" style="filter:grayscale(1)"><rect x="30" y="26" width="140" height="152" fill="#fff"/>${fit(drawPerson(people.person3), 40, 36, 120, 120)}</g>`,
  'Group shot': `<rect width="200" height="200" fill="#FDEBBF"/>${fit(withoutGround(people.person2), -14, 56, 144, 144)}${fit(withoutGround(people.person1), 72, 60, 140, 140)}`,
  Sunglasses: drawPerson(people.person8) + sunglasses,
  Filter: `<g style="filter:hue-rotate(250deg) saturate(2.4)">${drawPerson(people.person5)}</g>`,
  Blurry: `<rect width="200" height="200" fill="${people.person6.ground}"/><g style="filter:blur(6px)">${withoutGround(people.person6)}</g>`,
};

/** Three tiles above, two centred below. */
const refusedTiles = Object.entries(refused).map(([title, drawing], index) => {
  // Index 4 gives x = 65 + 114 = 179 and y = 128. Both rows are centred on 172, half the box's
  // width of 344; a sixth tile would run past its edge.
  const [x, y] = index < 3 ? [8 + index * 114, 4] : [65 + (index - 3) * 114, 128];
  return fit(drawing, x, y, 100, 100) + cross(x + 86, y + 86) + text(title, x + 50, y + 116, 12, '#707070');
});

type Size = [number, number];

/**
 * `box` is in drawing units. `size` keeps its proportions, at 3 and 2.5 times the box, and has to
 * change along with it.
 */
export const selfieGuidelines = {
  ic_selfie_guidelines_valid: {
    svg: fit(drawPerson(people.aiko) + vSign, 0, 0, 100, 130) + tick(84, 114),
    box: [100, 130] as Size,
    size: [300, 390] as Size,
  },
  ic_selfie_guidelines_invalid: {svg: refusedTiles.join(''), box: [344, 250] as Size, size: [860, 625] as Size},
};
