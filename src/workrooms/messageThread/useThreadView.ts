import {useCallback, useMemo, useState} from 'react';
import {toSingleLine} from '@/foundation/helpers/text';
import {findAll} from '../shared/findAll';
import {foldEntries, type ThreadEntry} from './threadEntries';

/** "expanded" shows the first of a message's files, "allFiles" every one. */
export type Expansion = 'collapsed' | 'expanded' | 'allFiles';

/** The occurrence that a search is showing. Every step is a new object, also within one message. */
export interface Visit {
  /** The entry's key for each occurrence, oldest first. */
  hits: string[];
  at: number;
  /** Counts the steps of all searches. */
  step: number;
}

const findHits = (entries: ThreadEntry[], text: string) =>
  entries.flatMap((entry) =>
    entry.kind === 'message' ? findAll(toSingleLine(entry.message.Message), text).map(() => entry.key) : [],
  );

/** How the user looks at a thread: what is folded, expanded and searched. Rows are reused, so none of it lives in them. */
export function useThreadView(entries: ThreadEntry[]) {
  const [showAllMessages, setShowAllMessages] = useState(false);
  const [expansions, setExpansions] = useState<Record<string, Expansion>>({});
  const [visit, setVisit] = useState<Visit>();

  // A message starts expanded when it is the newest, and stays so when another one follows.
  const newestKey = entries.at(-1)?.key;
  if (newestKey && !expansions[newestKey]) setExpansions({...expansions, [newestKey]: 'expanded'});

  function goTo(hits: string[], at: number) {
    setShowAllMessages(true);
    setExpansions({[newestKey!]: 'collapsed', [hits[at]]: 'expanded'});
    setVisit({hits, at, step: (visit?.step ?? 0) + 1});
  }

  return {
    shownEntries: useMemo(() => (showAllMessages ? entries : foldEntries(entries)), [entries, showAllMessages]),
    unfold: () => setShowAllMessages(true),
    expansions,
    expand: useCallback((key: string, to: Expansion) => setExpansions((now) => ({...now, [key]: to})), []),
    visit,
    search: {
      /** Begins at the newest occurrence. */
      onSearch(text: string) {
        const hits = findHits(entries, text);
        if (hits.length) goTo(hits, hits.length - 1);
        else setVisit(undefined);
      },
      allSearchCount: visit?.hits.length ?? 0,
      onPrevSearch: visit?.hits[visit.at - 1] ? () => goTo(visit.hits, visit.at - 1) : undefined,
      onNextSearch: visit?.hits[visit.at + 1] ? () => goTo(visit.hits, visit.at + 1) : undefined,
    },
  };
}
