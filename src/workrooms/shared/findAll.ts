/** "İ" is the one letter that grows in lower case, which would shift every position behind it. */
const lowerCase = (text: string) => text.replaceAll('İ', 'i').toLowerCase();

/** Where the search text begins in the text, whatever their case. Occurrences may overlap: "aa" is twice in "aaa". */
export function findAll(text: string, searchText: string) {
  const [whole, part] = [lowerCase(text), lowerCase(searchText)];
  const positions: number[] = [];
  if (!part) return positions;
  for (let at = whole.indexOf(part); at >= 0; at = whole.indexOf(part, at + 1)) positions.push(at);
  return positions;
}
