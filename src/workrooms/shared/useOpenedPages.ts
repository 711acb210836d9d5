import {useState} from 'react';

/** Keeps the strangers' pages that the reader has opened in each message of a list, whose rows are reused. */
export function useOpenedPages() {
  const [byMessage] = useState(() => new Map<string, Set<string>>());
  return (key: string) => {
    const pages = byMessage.get(key) ?? new Set<string>();
    byMessage.set(key, pages);
    return pages;
  };
}
