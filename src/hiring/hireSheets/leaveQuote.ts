import {fireEvent} from '@/foundation/platform/appEvents';
import {goBack, navigationRef, type Routes} from '@/foundation/platform/navigation';
import type {QuoteInfo} from '../shared/quoteInfo';

/** The quote has changed: back to the list, unless the user has gone elsewhere while the request was under way. */
export function leaveQuote({QuoteId}: QuoteInfo) {
  fireEvent('fetchQuoteList');
  if (isInFront(QuoteId)) goBack();
}

export function isInFront(quoteId: number) {
  const route = navigationRef.getCurrentRoute();
  return route?.name === 'QuoteDetails' && (route.params as Routes['QuoteDetails']).quoteInfo.QuoteId === quoteId;
}
