/*
 * Builds illustrations as strings of SVG markup while the module loads. Small helpers return
 * fragments placed by coordinates, and the larger constants nest those fragments in template
 * strings, so the exports are finished text and nothing is drawn later. The fragments have no svg
 * element of their own; whoever uses them must supply one with a matching box. SVG paints in
 * document order, so the order of the pieces in a string is also their layering. The one piece of
 * changing state is the counter behind the clip ids of the portraits.
 */
import {drawPerson, people} from './people';

/**
 * The palette stands above the drawings because these are evaluated from top to bottom during
 * loading: a template that read a colour before its declaration would throw.
 */
const blue = '#2677C5';
const sky = '#E5F2FF';
const pale = '#BED6EE';
const navy = '#293246';
const green = '#4BAE4F';
const orange = '#E99A3D';

/**
 * The strokes start at x = 80, to the right of the mark's tile, which ends at 60. The last circle
 * reaches 229 + 16 + 5.5 = 250.5, half the stroke included, and so stays inside the logo's width
 * of 256. Wider strokes or letters would be cut off there.
 */
const letters = (colour: string) =>
  `<g fill="none" stroke="${colour}" stroke-width="11" stroke-linecap="round" stroke-linejoin="round"><path d="M80 60V13.5h15a14 14 0 0 1 0 28H80M96 41.5L111 60M127 28v17a13.5 13.5 0 0 0 27 0V28M154 45v15M170 28l14 32 14-32"/><circle cx="229" cy="44" r="16"/></g>`;

/** The logo's mark: two overlapping rings around a dot. */
const mark = `<g fill="none" stroke="#fff" stroke-width="4"><circle cx="25" cy="32" r="12"/><circle cx="39" cy="32" r="12"/></g><circle cx="32" cy="32" r="2" fill="#fff"/>`;
/** The mark and the name, 256 × 68. */
export const logo = `<rect x="4" y="7" width="56" height="56" rx="16" fill="${blue}"/><g transform="translate(0 3)">${mark}</g>${letters(blue)}`;

/**
 * `ground` is a colour passed in here and hides the constant of the same name further down, which
 * holds scenery. The body ends at y = 200, flush with the edge of the box.
 */
const silhouette = (ground: string, shape: string) =>
  `<rect width="200" height="200" fill="${ground}"/><g fill="${shape}"><circle cx="100" cy="80" r="36"/><path d="M30 200c0-44 28-66 70-66s70 22 70 66z"/></g>`;

/**
 * Both are drawn in 200 × 200, like the portraits. The employer's windows and door are painted in
 * the background's colour, so they look like holes in the building; a new background has to be
 * changed in both places. The three values of y give three rows of two windows.
 */
export const defaultAvatars = {
  freelancer: silhouette('#DCE9F6', '#7FA9D2'),
  employer: `<rect width="200" height="200" fill="#E4E8EE"/><g fill="#8695AB"><path d="M44 60a8 8 0 0 1 8-8h56a8 8 0 0 1 8 8v108H44zM122 92h28a8 8 0 0 1 8 8v68h-36z"/></g><g fill="#E4E8EE">${[70, 96, 122].map((y) => `<rect x="58" y="${y}" width="16" height="14" rx="2"/><rect x="86" y="${y}" width="16" height="14" rx="2"/>`).join('')}<rect x="133" y="106" width="14" height="12" rx="2"/><rect x="133" y="130" width="14" height="12" rx="2"/><path d="M72 168v-18h16v18z"/></g>`,
};

/**
 * An id must be unique within a document, since a clip path is looked up by it. Counting across
 * the whole module keeps the ids of portraits distinct, even when several slides end up in the
 * same document.
 */
let clips = 0;
/** A portrait in a circle. */
function face(name: string, x: number, y: number, radius: number) {
  // Counting up comes first, so the first portrait gets c1. A portrait is 200 wide, hence the
  // division by 100: radius 25 at (40, 42) gives a shift to (15, 17) and a scale of 0.25, which
  // puts the centre (100, 100) back at (40, 42). The clip circle sits inside the scaled group and
  // therefore keeps radius 100. The name must be a key of `people`; an unknown one makes
  // drawPerson throw during loading.
  const clip = `c${++clips}`;
  return `<g transform="translate(${x - radius} ${y - radius}) scale(${radius / 100})"><clipPath id="${clip}"><circle cx="100" cy="100" r="100"/></clipPath><g clip-path="url(#${clip})">${drawPerson(people[name])}</g></g>`;
}
/**
 * Stands in for a line of text. The corner radius is half the height, so the ends are round at any
 * thickness: height 8 gives radius 4. The colour comes before the height, so a caller that changes
 * the height has to pass a colour too.
 */
const bar = (x: number, y: number, width: number, colour = '#DCE5EF', height = 10) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${height / 2}" fill="${colour}"/>`;
/**
 * `content` is placed relative to the card's corner: a face at (40, 42) on a card at (42, 128)
 * lands at (82, 170). The shadow is the same rectangle, 6 lower and painted first. Content isn't
 * clipped, so a coloured header must round its own upper corners to the card's radius, as the one
 * with radius 18 does.
 */
const card = (x: number, y: number, width: number, height: number, content = '', radius = 16) =>
  `<g transform="translate(${x} ${y})"><rect y="6" width="${width}" height="${height}" rx="${radius}" fill="#1D3B5C" opacity=".1"/><rect width="${width}" height="${height}" rx="${radius}" fill="#fff" stroke="#DDE6F0" stroke-width="2"/>${content}</g>`;
const tick = (x: number, y: number, radius: number, colour = green) =>
  `<g transform="translate(${x} ${y}) scale(${radius / 20})"><circle r="20" fill="${colour}"/><path d="M-9 0l6 7L9-6" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/></g>`;
/**
 * (x, y) is the middle of the star, not a corner. It is about 18 wide, which the spacing of a row
 * relies on.
 */
const star = (x: number, y: number, colour = orange) =>
  `<path transform="translate(${x} ${y})" fill="${colour}" d="M0-9l2.700 5.700 6.200.800-4.600 4.300 1.200 6.200L0 5l-5.500 3 1.200-6.200-4.600-4.300 6.200-.800z"/>`;
/**
 * Draws five stars whatever the count, and greys those from `count` on: with 4, the indexes 0 to 3
 * are orange and the fifth is grey. `x` is the middle of the first star, so the row's middle is x
 * + 40; 49 centres it on a card 178 wide.
 */
const stars = (x: number, y: number, count = 5) =>
  Array.from({length: 5}, (_, i) => star(x + i * 20, y, i < count ? orange : '#DCE5EF')).join('');
/**
 * `size` is a scale relative to 20, not the exact height. The vertical line is 23 units long, so
 * size 15 makes it 17.25.
 */
const dollar = (x: number, y: number, size: number, colour: string) =>
  `<path transform="translate(${x} ${y}) scale(${size / 20})" fill="none" stroke="${colour}" stroke-width="3.600" stroke-linecap="round" d="M6-5.500C5-8-5.500-9-6-4.500-6.400 0 6.400-.500 6 4.500 5.500 9-5 8-6 5M0-11.500v23"/>`;
/**
 * (x, y) is the centre of the upper face; the darker ellipse 8 below shows as the rim. A pile must
 * be drawn from the bottom up, with falling y, so that a coin covers the one beneath it.
 */
const coin = (x: number, y: number) =>
  `<ellipse cx="${x}" cy="${y + 8}" rx="34" ry="12" fill="#C97F27"/><ellipse cx="${x}" cy="${y}" rx="34" ry="12" fill="#F4B65C"/><ellipse cx="${x}" cy="${y}" rx="23" ry="7" fill="none" stroke="#DB9339" stroke-width="3"/>`;
/**
 * (x, y) is where the leaves meet. The pot is painted after them and hides their lower ends. It
 * reaches 34 below y, so y = 404 stands it at 438, the middle of the floor's ellipse.
 */
const plant = (x: number, y: number) =>
  `<g transform="translate(${x} ${y})"><g fill="${green}"><path d="M0 0c-34-14-40-46-34-70C-8-58 4-30 0 0z" opacity=".75"/><path d="M0 0c30-18 34-52 24-82C-4-62-8-26 0 0z"/></g><path d="M-20-4h40l-6 38h-28z" fill="${orange}"/></g>`;
/**
 * Goes first in a slide, because it would cover anything painted before it. The floor is centred
 * on x = 300.
 */
const ground = `<path fill="${sky}" d="M92 110C150 30 268 62 352 42s182 42 196 150-18 196-132 214-262 22-330-52S44 178 92 110z"/><ellipse cx="300" cy="438" rx="236" ry="14" fill="#D3E4F5"/>`;

/** Each edition's app icon, 64 × 64. */
const appIcon = (ground: string) => `<rect width="64" height="64" fill="${ground}"/>${mark}`;
/**
 * The mark is drawn around (32, 32), so it is centred in this box without a shift. The background
 * has square corners.
 */
export const appIcons = {employer: appIcon(navy), freelancer: appIcon(blue)};
/** A silhouette, which the system tints with the app's colour. */
export const notificationIcon = `<g transform="translate(-16 -16) scale(1.500)">${mark}</g>`;

/**
 * The cables are painted before the plug and the socket, which hide their round ends. Their paths
 * end at (79, 72) and (147, 208), the origins of those two groups, so moving a half means moving
 * the end of its cable as well.
 */
const cable = (path: string) =>
  `<path d="${path}" fill="none" stroke="${navy}" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"/>`;
/** A plug pulled from its socket, 226 × 290. */
export const maintenance = `<circle cx="113" cy="142" r="104" fill="${sky}"/><ellipse cx="113" cy="274" rx="82" ry="8" fill="#D3E4F5"/>
  ${cable('M113 12v26c0 16-34 12-34 28v6')}${cable('M113 262v-18c0-16 34-12 34-28v-8')}
  <g transform="translate(79 72)"><path d="M-26 54h52v-28a26 26 0 0 0-52 0z" fill="${blue}"/><path d="M-12 54v20M12 54v20" stroke="${navy}" stroke-width="8" stroke-linecap="round"/></g>
  <g transform="translate(147 208)"><path d="M-26-54h52v28a26 26 0 0 1-52 0z" fill="${orange}"/><path d="M-12-46v10M12-46v10" stroke="${navy}" stroke-width="8" stroke-linecap="round"/></g>
  <g stroke="${orange}" stroke-width="6" stroke-linecap="round"><path d="M134 116l10-16M154 130l18-8M92 176l-12 14M72 160l-18 6"/></g>`;

/** The welcome pager's illustrations; both editions use them, with different titles. */
export const slides = {
  'post-job': `${ground}
    <g transform="translate(196 44)"><rect width="208" height="390" rx="30" fill="${navy}"/><rect x="10" y="10" width="188" height="370" rx="21" fill="#fff"/><path d="M10 31a21 21 0 0 1 21-21h146a21 21 0 0 1 21 21v39H10z" fill="${blue}"/>${bar(28, 36, 92, '#fff', 12)}<circle cx="176" cy="42" r="9" fill="#fff" opacity=".5"/>
      ${bar(28, 92, 56, pale, 8)}<rect x="28" y="108" width="152" height="34" rx="8" fill="#F4F8FC" stroke="#D5E2EF" stroke-width="2"/>${bar(40, 121, 96, '#7D8CA3', 8)}
      ${bar(28, 160, 72, pale, 8)}<rect x="28" y="176" width="152" height="78" rx="8" fill="#F4F8FC" stroke="#D5E2EF" stroke-width="2"/>${bar(40, 190, 124)}${bar(40, 208, 112)}${bar(40, 226, 68)}
      <rect x="28" y="270" width="66" height="26" rx="13" fill="${sky}" stroke="${pale}" stroke-width="2"/>${bar(41, 279, 40, blue, 8)}<rect x="102" y="270" width="54" height="26" rx="13" fill="${sky}" stroke="${pale}" stroke-width="2"/>${bar(115, 279, 28, blue, 8)}
      <rect x="28" y="318" width="152" height="42" rx="10" fill="${blue}"/>${bar(70, 334, 68, '#fff')}</g>
    ${card(42, 128, 184, 84, `${face('aiko', 40, 42, 25)}${bar(76, 24, 74, '#7D8CA3')}${stars(83, 54)}`)}
    ${card(380, 190, 184, 84, `${face('samuel', 40, 42, 25)}${bar(76, 24, 62, '#7D8CA3')}${stars(83, 54)}`)}
    ${card(66, 286, 150, 68, `<circle cx="34" cy="34" r="19" fill="#EDF7ED"/>${dollar(34, 34, 15, green)}${bar(66, 20, 62, '#7D8CA3')}${bar(66, 39, 44)}`)}
    <g transform="translate(454 122) rotate(14)"><path d="M-10-52h20v78H-10z" fill="${orange}"/><path d="M-10 26h20L0 48z" fill="#F9DDBB"/><path d="M-4 39h8l-4 9z" fill="${navy}"/><path d="M-10-62a10 10 0 0 1 20 0v10h-20z" fill="#E2737B"/></g>
    ${plant(472, 404)}`,
  'find-and-hire': `${ground}
    ${card(66, 150, 178, 216, `${face('lena', 89, 62, 38)}${bar(44, 114, 90, '#7D8CA3')}${stars(49, 144, 4)}${bar(30, 168, 118)}${bar(48, 186, 82)}`)}
    ${card(356, 150, 178, 216, `${face('jack', 89, 62, 38)}${bar(44, 114, 90, '#7D8CA3')}${stars(49, 144, 4)}${bar(30, 168, 118)}${bar(48, 186, 82)}`)}
    ${card(190, 74, 220, 318, `<path d="M0 18A18 18 0 0 1 18 0h184a18 18 0 0 1 18 18v70H0z" fill="${blue}"/><circle cx="110" cy="92" r="57" fill="#fff"/>${face('tomas', 110, 92, 51)}${bar(52, 164, 116, navy, 12)}${stars(70, 198)}${bar(34, 220, 152)}${bar(58, 238, 104)}<rect x="34" y="264" width="152" height="36" rx="10" fill="${green}"/>${bar(80, 277, 60, '#fff')}`, 18)}
    ${tick(374, 122, 25)}
    <g transform="translate(446 352)"><path d="M28 28l44 46" stroke="${navy}" stroke-width="17" stroke-linecap="round"/><circle r="45" fill="#fff" fill-opacity=".74" stroke="${navy}" stroke-width="10"/><path d="M-25-6c3-11 11-18 22-19" stroke="#fff" stroke-width="7" stroke-linecap="round" fill="none"/></g>
    ${plant(116, 404)}`,
  'manage-and-pay': `${ground}
    ${card(178, 44, 236, 370, `${bar(26, 30, 84, blue, 14)}<circle cx="196" cy="38" r="18" fill="${sky}"/>${bar(26, 58, 52)}<path d="M26 88h184" stroke="#E3EBF3" stroke-width="2"/>${[108, 138, 168].map((y, i) => bar(26, y, 104 - i * 14) + bar(170, y, 40, '#7D8CA3')).join('')}<path d="M26 200h184" stroke="#E3EBF3" stroke-width="2"/>${bar(26, 220, 56, navy, 14)}${bar(146, 220, 64, blue, 14)}<rect x="26" y="302" width="184" height="42" rx="10" fill="${blue}"/>${bar(84, 318, 68, '#fff')}<path d="M26 266h184" stroke="#E3EBF3" stroke-width="10" stroke-linecap="round"/><path d="M26 266h132" stroke="${green}" stroke-width="10" stroke-linecap="round"/>`, 18)}
    <g transform="translate(352 214) rotate(-9)"><rect y="6" width="196" height="122" rx="14" fill="#1D3B5C" opacity=".14"/><rect width="196" height="122" rx="14" fill="${navy}"/><path d="M0 26h196v24H0z" fill="#465473"/><rect x="18" y="66" width="34" height="24" rx="5" fill="#F4B65C"/>${bar(18, 102, 76, '#8796B3', 8)}<path d="M146 84h32M146 96h22" stroke="#8796B3" stroke-width="6" stroke-linecap="round"/></g>
    <g transform="translate(124 214)"><path d="M0-62c20 14 38 18 56 18 0 52-14 88-56 110-42-22-56-58-56-110 18 0 36-4 56-18z" fill="${green}"/><path d="M0-62c20 14 38 18 56 18 0 52-14 88-56 110z" fill="#000" opacity=".09"/><path d="M-22 2l15 17L23-14" fill="none" stroke="#fff" stroke-width="11" stroke-linecap="round" stroke-linejoin="round"/></g>
    ${[418, 404, 390].map((y) => coin(140, y)).join('')}${[418, 404, 390, 376, 362].map((y) => coin(464, y)).join('')}`,
};
