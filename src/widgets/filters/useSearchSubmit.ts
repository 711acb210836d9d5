import {withoutBrokenCharacters} from '@/foundation/helpers/displayText';
import {containsOnlySpecialChar} from '@/foundation/helpers/text';
import {useSnackBar} from '@/foundation/overlays/SnackBar';

/** For a search box's `onSearch`: passes on the trimmed text, or refuses one that has only special characters. */
export function useSearchSubmit(onSearch: (text: string) => void) {
  const snackBar = useSnackBar();
  return function submit(typed: string) {
    const text = withoutBrokenCharacters(typed).trim();
    if (containsOnlySpecialChar(text)) snackBar.show({message: 'Invalid search term. Please try again.'});
    else onSearch(text);
  };
}
