import type {RefObject} from 'react';
import type {ScrollView} from 'react-native';
import type {AddressHandle} from './useAddress';

/** For a page that begins with the address form: shows the half with the first error, once that has been laid out. */
export function scrollToMissingField(page: RefObject<ScrollView | null>, {country, street, city}: AddressHandle) {
  const isMissingAbove = !country || !street.trim() || !city.trim();
  requestAnimationFrame(() => (isMissingAbove ? page.current?.scrollTo({y: 0}) : page.current?.scrollToEnd()));
}
