const tableParts = 'table, caption, thead, tbody, tfoot, tr, th, td';
const blocks = 'p, div, h1, h2, h3, h4, h5, h6, ul, ol, li, blockquote, pre';

/**
 * The editor has no tables, and would run their cells together. Each row becomes a paragraph: "Signs | 2 | 40". Needs
 * a DOM, so it runs only inside `RichEditor`.
 */
export function flattenTables(html: string) {
  // A template loads and runs nothing, and accepts rows that were copied without their table.
  const template = document.createElement('template');
  template.innerHTML = html;
  const rows = [...template.content.querySelectorAll('tr')];
  if (!rows.length) return html;

  // Inner tables first.
  for (const row of rows.reverse()) {
    // E-mails are laid out with rows of one cell, which keep their paragraphs and lists.
    if (row.cells.length > 1) joinCells(row);
  }
  for (const part of template.content.querySelectorAll(tableParts)) replaceTag(part, 'div');
  return template.innerHTML;
}

function joinCells(row: HTMLTableRowElement) {
  for (const cell of [...row.cells].slice(1)) cell.before(' | ');
  for (const block of row.querySelectorAll(`${tableParts}, ${blocks}`))
    block.replaceWith(' ', ...block.childNodes, ' ');
  replaceTag(row, 'p');
}

function replaceTag(element: Element, tag: string) {
  // Moved to the page's own document, a picture would load and its `onerror` would run.
  const replacement = element.ownerDocument.createElement(tag);
  replacement.append(...element.childNodes);
  element.replaceWith(replacement);
}
