import {findAll} from '../shared/findAll';

const highlight = (text: string) => `**${text}**`;
const MARKS_LENGTH = highlight('').length;
const MAX_DOTS = 4;
/** A stranger's message can repeat a word thousands of times. */
const MAX_HITS = 30;
const dots = (count: number) => '.'.repeat(count);

/** Of hits that overlap only the first can be highlighted. */
function withoutOverlaps(hits: number[], length: number) {
  let end = 0;
  return hits.filter((hit) => {
    if (hit < end) return false;
    end = hit + length;
    return true;
  });
}

/** Takes the first hit off the list, and those after it that fit on the same line. */
function takeGroup(hits: number[], length: number, lineLength: number) {
  let count = 1;
  for (let span = 0; count < hits.length; count++) {
    span += hits[count] + length - hits[count - 1];
    if (span > lineLength) break;
  }
  return hits.splice(0, count);
}

/**
 * Lines of about `lineLength` characters around the hits of the search text, with each hit between "**" for
 * `SplitBoldText`. The text before a hit gets as much of its line as it can; dots stand for what is left out.
 */
export function calculateSentancesToShow(lineLength: number, message: string, searchText: string) {
  const oneLine = message.replace(/\r\n|[\r\n]/g, ' ');
  // The user's own asterisks would be read as marks.
  const text = oneLine.replaceAll('*', '∗');
  const {length} = searchText;
  const hits = withoutOverlaps(findAll(oneLine, searchText), length).slice(0, MAX_HITS);
  if (length >= lineLength) {
    const line = length > lineLength ? `..${text.slice(0, lineLength - 4)}..` : text.slice(0, lineLength);
    return hits.map(() => highlight(line));
  }

  const lines: string[] = [];
  let consumed = 0;
  while (hits.length) {
    const group = takeGroup(hits, length, lineLength);
    const start = group[0];
    const end = group[group.length - 1] + length;
    const core = group
      .map((hit, i) => highlight(text.slice(hit, hit + length)) + text.slice(hit + length, group[i + 1] ?? end))
      .join('');
    if (end - start >= lineLength) {
      lines.push(core);
      consumed = end;
      continue;
    }

    const from = Math.max(consumed, end - lineLength);
    let before = text.slice(from, start);
    if (from !== consumed) before = dots(Math.min(MAX_DOTS, start)) + before.slice(MAX_DOTS);

    const used = before.length + end - start;
    const room = Math.max(0, lineLength - used);
    consumed = room ? end + Math.min(room, text.length - used) : end + group.length * MARKS_LENGTH;
    const after = room ? text.slice(end, consumed) : '';
    const ending = dots(text.length > consumed ? Math.min(MAX_DOTS, consumed - end) : 0);

    if (after.length >= length && hits[0] === end + after.length - length) {
      hits.shift();
      lines.push(before + core + after.slice(0, -length) + highlight(after.slice(-length)) + ending);
    } else lines.push(before + core + after.slice(0, Math.max(0, after.length - ending.length)) + ending);
  }
  return lines;
}
