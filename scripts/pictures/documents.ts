/**
 * Holds short sample documents as HTML fragments, assembled once while the module loads. Two
 * helpers turn arrays into lists and tables, and the documents embed the result between their
 * headings and paragraphs. Strings go into the markup unchanged, so a text with an ampersand or an
 * angle bracket has to be written as HTML already.
 */
const list = (points: string[]) => `<ul>${points.map((point) => `<li>${point}</li>`).join('')}</ul>`;
/**
 * A row is a pair of label and value; the type rejects a row of another length. There is no header
 * row.
 */
const table = (rows: [string, string][]) =>
  `<table>${rows.map((cells) => `<tr>${cells.map((cell) => `<td>${cell}</td>`).join('')}</tr>`).join('')}</table>`;

/** Sample attachments for jobs and messages. */
export const documents = {
  'showroom-brief': `<h1>The new showroom</h1><p>Brandt Interiors, East 6th Street, Austin</p><p>One large room, 140 square meters, daylight from two sides. Visitors should touch things before they read about them.</p>${list(['Entrance with the long oak table', 'Fabric wall with 600 samples', 'Kitchen that works: there will be coffee', 'Corner for quiet talks'])}`,
  'utility-bill': `<h1>City Power and Water</h1><p>A sample bill</p>${table([
    ['Electricity', '$64.20'],
    ['Water', '$18.75'],
  ])}`,
  'price-list': `<h1>Price list</h1>${table([
    ['First visit, one hour', '$120'],
    ['Color concept for a room', '$480'],
    ['Floor plan with furniture', '$650'],
    ['Whole house', 'by agreement'],
  ])}`,
  'logo-guide': `<h1>How to use the logo</h1>${list(['Leave as much room around it as the chair is wide.', 'Terracotta on white, or white on anything dark.', 'Never smaller than 12 mm.', 'Please do not stretch the chair.'])}`,
  'test-site': `<h1>The test site</h1><p>Open test.brandt-interiors.example and have a look around. Everything can be clicked, nothing can break.</p>${list(['Opening hours: click on them to change them', 'Pictures: drag them into a new order', 'Bookings go to a test calendar for now'])}`,
};
