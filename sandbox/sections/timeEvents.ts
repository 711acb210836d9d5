import type {Marketplace} from '../state/marketplace';
import {closeBillingPeriod, publishFeedback} from '../world/billing';
import {receiveWireTransfers, runAutoPay} from '../world/payments';

/** What the marketplace does by itself as time passes; `POST /__test/time {event}` makes it happen now. */
export const timeEvents: Record<string, (market: Marketplace) => void> = {
  autopay: runAutoPay,
  billing: closeBillingPeriod,
  feedback: publishFeedback,
  wire: receiveWireTransfers,
};
