import {fireEvent} from '@/foundation/platform/appEvents';
import {goBack, navigationRef, type Routes} from '@/foundation/platform/navigation';
import type {QuoteInfo} from '../shared/quoteInfo';

/** Reloads the quote list and returns to it, unless the user navigated elsewhere during the request. */
export function leaveQuote({QuoteId}: QuoteInfo) {
  fireEvent('fetchQuoteList');
  if (isQuoteFocused(QuoteId)) goBack();
}

/** For a hire or its cancelling that may have gone through: the list must not show the old state until it has loaded. */
export const reloadQuotes = () => fireEvent('fetchQuoteList', undefined, {isOutdated: true});

export function isQuoteFocused(quoteId: number) {
  const route = navigationRef.getCurrentRoute();
  return route?.name === 'QuoteDetails' && (route.params as Routes['QuoteDetails']).quoteInfo.QuoteId === quoteId;
}
