/**
 * Draws payment tiles and security code hints as SVG strings, put together while the module loads.
 * Backgrounds come first and take the finished content as a string, which lands on top. Text is
 * centred on x, with y as its baseline; the default of 48 is the middle of a tile 96 wide.
 */
const label = (text: string, size: number, colour: string, y: number, x = 48) =>
  `<text x="${x}" y="${y}" text-anchor="middle" font-family="sans-serif" font-weight="700" font-size="${size}" fill="${colour}">${text}</text>`;

const tile = (colour: string, content: string) => `<rect width="96" height="64" rx="8" fill="${colour}"/>${content}`;

/**
 * The font size is set by hand to fit the name: six letters take 17, four take 22 or 24.
 */
const card = (colour: string, name: string, size: number) =>
  tile(colour, `<rect x="10" y="11" width="16" height="12" rx="3" fill="#F3D27A"/>${label(name, size, '#fff', 50)}`);

/**
 * Ends at y = 39, which leaves room for a label below. Closing a column returns to its start, so
 * each step of 13 counts from the previous column's left edge: 32, 45, 58.
 */
const bank = `<path d="M48 7 68 18H28ZM32 21h6v12h-6zm13 0h6v12h-6zm13 0h6v12h-6zM28 35h40v4H28z" fill="#fff"/>`;

/** Plain tiles with the name of each kind of method, not the companies' logos. Drawn in a box of 96 × 64. */
export const paymentIcons = {
  ic_amex_card: card('#1F8FB0', 'AMEX', 22),
  ic_master_card: card('#C8502B', 'MASTER', 17),
  ic_visa_card: card('#27408B', 'VISA', 24),
  ic_echeck: tile('#3A8A4C', bank + label('eCheck', 15, '#fff', 56)),
  ic_paypal: tile('#E5F2FF', label('PayPal', 21, '#1D5FA3', 39)),
  ic_payoneer: tile('#FFEBD9', label('Payoneer', 16, '#A8500B', 38)),
};

const face = (content: string) => `<rect width="160" height="100" rx="9" fill="#BED6EE"/>${content}`;

/**
 * Takes the same x and y as the label and builds the outline around them: (127, 57) puts the
 * rectangle at (106, 42).
 */
const code = (digits: string, x: number, y: number) =>
  `<rect x="${x - 21}" y="${y - 15}" width="42" height="21" rx="10.5" fill="#fff" stroke="#F45757" stroke-width="2.5"/>${label(digits, 12, '#111', y, x)}`;

const bar = (x: number, y: number, width: number, height = 7) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="2" fill="#fff"/>`;

/** Where a card's security code is. Drawn in a box of 160 × 100. */
export const securityCodeHelp = {
  'cvv-help-back': face(
    `<rect y="14" width="160" height="18" fill="#293246"/>${bar(12, 45, 90, 16)}${code('123', 127, 57)}${bar(12, 76, 60, 5)}`,
  ),
  'cvv-help-front': face(
    `<rect x="14" y="24" width="24" height="18" rx="4" fill="#F3D27A"/>${code('1234', 127, 40)}${bar(14, 58, 32)}${bar(54, 58, 46)}${bar(108, 58, 38)}${bar(14, 78, 60, 5)}`,
  ),
};
