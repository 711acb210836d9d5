import {fireEvent} from '@/foundation/platform/appEvents';
import {goBack, navigationRef, type Routes} from '@/foundation/platform/navigation';
import type {QuoteInfo} from '../shared/quoteInfo';

/** Reloads the quote list and returns to it, unless the user navigated elsewhere during the request. */
export function leaveQuote({QuoteId}: QuoteInfo) {
  fireEvent('fetchQuoteList');
  if (isQuoteFocused(QuoteId)) goBack();
}

export function isQuoteFocused(quoteId: number) {
  const route = navigationRef.getCurrentRoute();
  return route?.name === 'QuoteDetails' && (route.params as Routes['QuoteDetails']).quoteInfo.QuoteId === quoteId;
}
