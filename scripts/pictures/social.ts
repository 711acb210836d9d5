/*
 * Builds logos as strings of SVG shapes without an outer svg element, on a square of 256 units.
 * Some come from an icon package, read synchronously when the module loads, with their svg wrapper
 * swapped for a group that sets the fill; the rest are composed from stroked arcs and plain
 * shapes.
 */
import {readFileSync} from 'node:fs';

/** 256 × 256. */
const glyph = (name: string, colour: string) =>
  readFileSync(`node_modules/@phosphor-icons/core/assets/fill/${name}-logo-fill.svg`, 'utf8').replace(
    /^<svg[^>]*>(.*)<\/svg>\s*$/s,
    `<g fill="${colour}">$1</g>`,
  );

/** An arc, in degrees clockwise from the right. */
function arc(from: number, to: number, colour: string, width = 42) {
  // Cosine gives x and sine gives y around the centre 128,128. SVG's y axis points down, so
  // growing angles run clockwise: 0 gives "208.0 128.0" and 90 gives "128.0 208.0".
  const at = (degrees: number) =>
    [Math.cos, Math.sin].map((f) => (128 + 80 * f((degrees * Math.PI) / 180)).toFixed(1)).join(' ');
  // The large-arc flag is 0, so a span must stay under 180 degrees.
  return `<path d="M${at(from)}A80 80 0 0 1 ${at(to)}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;
}

/** Logos of the social sign-in providers. */
export const socialLogos = {
  apple: glyph('apple', '#111'),
  facebook: glyph('facebook', '#1877F2'),
  linkedin: glyph('linkedin', '#0A66C2'),
  google: `${arc(45, 135, '#34A853')}${arc(134, 208, '#FBBC05')}${arc(207, 318, '#EA4335')}${arc(0, 46, '#4285F4')}<path d="M130 108h99v40h-99z" fill="#4285F4"/>`,
};

/** Logos of the browsers in the list of devices. */
export const browserLogos = {
  chrome: `${arc(30, 151, '#34A853', 88)}${arc(150, 271, '#EA4335', 88)}${arc(270, 391, '#FBBC05', 88)}<circle cx="128" cy="128" r="52" fill="#4285F4" stroke="#fff" stroke-width="14"/>`,
  safari: `<circle cx="128" cy="128" r="124" fill="#1B88E5"/><path d="M200 56l-52 92-40-40z" fill="#FF3B30"/><path d="M56 200l52-92 40 40z" fill="#fff"/>`,
};
