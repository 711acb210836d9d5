/**
 * Draws file icons as SVG fragments: a coloured page with a folded corner, spanning 20 to 78
 * across and 2 to 94 down, and a white sign on it. The sign inherits white strokes of 5 without
 * fill from its group, and overrides them where it needs to, such as the filled video triangle.
 * Lines of length 0.1 come out as dots, because their round ends are all that shows.
 */
const sheet = (colour: string, sign: string) =>
  `<path d="M20 8a6 6 0 0 1 6-6h32l20 20v66a6 6 0 0 1-6 6H26a6 6 0 0 1-6-6z" fill="${colour}"/><path d="M58 2l20 20H62a4 4 0 0 1-4-4z" fill="#fff" opacity=".45"/><g fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" stroke-linejoin="round">${sign}</g>`;

/** Attachment icons, by their names at the image service. */
export const fileIcons = {
  image_gdovws: sheet('#2E9E8F', '<path d="M30 74l13-17 9 10 6-6 10 13z"/><circle cx="60" cy="45" r="4"/>'),
  doc_fj0x5a: sheet('#2677C5', '<path d="M33 44h32M33 56h32M33 68h20"/>'),
  audio_gxluu6: sheet(
    '#8E5BC0',
    '<path d="M43 72V44l20-5v27"/><circle cx="38" cy="72" r="5"/><circle cx="58" cy="66" r="5"/>',
  ),
  video_brsbsi: sheet('#D5475F', '<path d="M41 43l21 14-21 14z" fill="#fff"/>'),
  xls_iuwmxb: sheet('#3A962B', '<path d="M32 42h34v32H32zM32 53h34M32 64h34M45 42v32"/>'),
  pdf_noclm8: sheet(
    '#DF4B32',
    '<path d="M32 74c8-4 18-20 17-33-1-5-6-3-5 2 2 12 12 22 22 23 5 0 4-5-1-5-10-1-24 4-33 13z" stroke-width="4"/>',
  ),
  zip_icon_xz3hxn: sheet(
    '#E8AE1B',
    '<path d="M49 36v4M49 48v4M49 60v2"/><rect x="43" y="66" width="12" height="12" rx="2"/>',
  ),
  html_sdhwwy: sheet('#E8743B', '<path d="M40 47L30 58l10 11M58 47l10 11-10 11"/>'),
  ppt_tqenbo: sheet('#DE7A1F', '<path d="M47 44a15 15 0 1 0 15 15H47z"/><path d="M55 40a13 13 0 0 1 11 11"/>'),
  txt_eki5pw: sheet('#6B7A90', '<path d="M33 44h32M49 44v30"/>'),
  others_ixu84c: sheet('#9AA6B5', '<path d="M38 58h.100M49 58h.100M60 58h.100" stroke-width="7"/>'),
};
