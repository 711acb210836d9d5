import {useEffect, useRef, useState} from 'react';
import {useNewestAnswer} from '@/api/hooks/requests';
import {hasFailed} from '@/api/http/clients';
import {unwrapList} from '@/api/http/guards';
import {ProfileService} from '@/api/ProfileService';

const TYPING_PAUSE = 500;
const MIN_LENGTH = 3;

/** Job titles for a dedicated resource, suggested while the user types. */
export function useTitleSuggestions() {
  const ask = useNewestAnswer();
  const [suggestions, setSuggestions] = useState<{Key: string}[]>([]);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const lastSearched = useRef('');
  useEffect(() => () => clearTimeout(timer.current), []);

  async function search(text: string) {
    // A shorter text is searched once more after a long one, so that the long one's suggestions don't stay.
    if (text.length < MIN_LENGTH && lastSearched.current.length < MIN_LENGTH) return;
    lastSearched.current = text;
    const answer = await ask(async (token) =>
      unwrapList(await ProfileService.getDedicatedResourceNameSuggestions(text, token)),
    );
    if (answer) setSuggestions(hasFailed(answer) ? [] : answer.data);
  }

  function clear() {
    clearTimeout(timer.current);
    // Cancels the request in flight.
    void ask(async () => {});
    setSuggestions([]);
  }

  function onChangeText(text: string) {
    if (!text) return clear();
    clearTimeout(timer.current);
    timer.current = setTimeout(() => search(text), TYPING_PAUSE);
  }

  return {suggestions, onChangeText, clear};
}
