/**
 * Lays out text as a PDF in one string, then encodes it. String lengths serve as stream lengths
 * and file offsets, so each character must become one byte; `literal` replaces those outside
 * Latin-1 with `?`.
 */
const linesPerPage = 48;

/** The built-in fonts know Latin-1 only. */
const literal = (text: string) => `(${text.replace(/[^ -ÿ]/g, '?').replace(/[\\()]/g, '\\$&')})`;

/** A plain PDF file: a title and lines of text, on as many pages as they need. */
export function textPdf(title: string, lines: string[]) {
  const pageCount = Math.max(1, Math.ceil(lines.length / linesPerPage));
  const pages = Array.from({length: pageCount}, (_, page) => {
    // The `'` operator moves down a line before it shows its text.
    const rows = lines.slice(page * linesPerPage, (page + 1) * linesPerPage).map((line) => `${literal(line)} '`);
    const content = `BT /F1 18 Tf 50 740 Td ${literal(title)} Tj /F1 10 Tf 14 TL T* ${rows.join(' ')} ET`;
    return [
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 612 792] /Resources << /Font << /F1 3 0 R >> >> /Contents ${5 + page * 2} 0 R >>`,
      `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    ];
  });
  // Position sets the object number that references use: 49 lines make two pages, objects 4 and 6,
  // with contents 5 and 7.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pageCount} /Kids [${pages.map((_, page) => `${4 + page * 2} 0 R`).join(' ')}] >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
    ...pages.flat(),
  ];
  let file = '%PDF-1.4\n';
  let index = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n`;
  objects.forEach((object, place) => {
    // Taken before the object is appended, so the first offset is 9, the header's length.
    index += `${String(file.length).padStart(10, '0')} 00000 n \n`;
    file += `${place + 1} 0 obj\n${object}\nendobj\n`;
  });
  const trailer = `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
  return Buffer.from(file + index + trailer, 'latin1');
}
