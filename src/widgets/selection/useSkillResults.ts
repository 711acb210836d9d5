import {useEffect, useState} from 'react';
import {useNewestAnswer} from '@/api/hooks/requests';
import {hasFailed} from '@/api/http/clients';
import {unwrapList} from '@/api/http/guards';
import {JobsService} from '@/api/JobsService';
import {toSkillOption, type SkillOption} from './skillLists';

const TYPING_PAUSE = 250;

/** Searches all skills of the marketplace while the user types. A search that finds nothing keeps the last results. */
export function useSkillResults() {
  const ask = useNewestAnswer();
  const [text, setText] = useState('');
  const [results, setResults] = useState<SkillOption[]>([]);

  useEffect(() => {
    const timer = setTimeout(async () => {
      // An empty text goes through `ask` too, which drops the answer that is still on its way.
      const answer = await ask(async () => (text ? unwrapList(await JobsService.searchJobSkills(text)) : undefined));
      if (!text) setResults((shown) => (shown.length ? [] : shown));
      else if (answer && !hasFailed(answer) && answer.data.length) setResults(answer.data.map(toSkillOption));
    }, TYPING_PAUSE);
    return () => clearTimeout(timer);
  }, [text, ask]);

  return {results, searchSkills: setText};
}
