import {useEffect, useState} from 'react';
import {FreelancersService} from '@/api/FreelancersService';
import {getCancelToken, hasFailed} from '@/api/http/clients';
import {unwrapList} from '@/api/http/guards';
import {withoutBrokenCharacters} from '@/foundation/helpers/displayText';
import {containsOnlySpecialChar} from '@/foundation/helpers/text';
import {fireEvent} from '@/foundation/platform/appEvents';
import type {SkillSuggestion} from './SkillSuggestions';
import {useSearchSubmit} from './useSearchSubmit';

const TYPING_PAUSE = 250;

interface Options {
  /** The tag of the screen's search box. */
  eventTag: string;
  /** Gets the trimmed text, "" when the box was cleared. The same text can come twice. */
  onSearch: (text: string) => void;
  /** Which field of a chosen suggestion is searched for. The box always shows `Key`. */
  searchBy?: keyof SkillSuggestion;
}

/**
 * A search box with skill suggestions:
 *
 *     const search = useSkillSearch({eventTag: 'FindJob', onSearch: setSearchText});
 *     <RuvoSearchHeader {...search.headerProps} />
 *     <RuvoFlatList onScrollBeginDrag={search.dismiss} … />
 *     <SkillSuggestions {...search.suggestionProps} />
 */
export function useSkillSearch({eventTag, onSearch, searchBy = 'Key'}: Options) {
  const submitIfValid = useSearchSubmit(onSearch);
  /** The text that is waiting for suggestions. Changing it cancels the timer and the request. */
  const [query, setQuery] = useState('');
  const [suggestions, setSuggestions] = useState<SkillSuggestion[]>();

  useEffect(() => {
    if (!query) return;
    const {token, cancel} = getCancelToken();
    const timer = setTimeout(async () => {
      const answer = unwrapList(await FreelancersService.getSearchSkillsSuggestions(query, token));
      if (!token.aborted && !hasFailed(answer)) setSuggestions(answer.data);
    }, TYPING_PAUSE);
    return () => {
      clearTimeout(timer);
      cancel();
    };
  }, [query]);

  function dismiss() {
    setQuery('');
    setSuggestions(undefined);
  }

  function type(text: string) {
    if (!text.trim()) dismiss();
    else setQuery(containsOnlySpecialChar(text.trim()) ? '' : withoutBrokenCharacters(text));
  }

  function submit(text: string) {
    dismiss();
    submitIfValid(text);
  }

  function choose(suggestion: SkillSuggestion) {
    fireEvent('setSearchString', eventTag, suggestion.Key);
    submit(suggestion[searchBy]);
  }

  return {
    headerProps: {eventTag, placeholder: 'Search', onChangeText: type, onSearch: submit},
    suggestionProps: {suggestions, onChoose: choose},
    /** Hides the suggestions, and drops those that are still on their way. */
    dismiss,
    /** Like `dismiss`, but also empties the box. `onSearch` is not called. */
    clear() {
      dismiss();
      fireEvent('setSearchString', eventTag, '');
    },
  };
}
