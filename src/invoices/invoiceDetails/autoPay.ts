/*
 * Turns an invoice's auto-pay data into the date, the lateness and the notice that the panel
 * shows. describeAutoPay is the way in and settles the cases in order: no panel, custom contracts,
 * a missed date, then the notice for the viewer's side. The current time and the user come in
 * through `viewer`, so the result depends on its arguments and not on a clock read here.
 */
import {AgreementType, AutoPayMissReason, type ExtendAutoPayInfo, type InvoiceRecord} from '@/api/records/invoices';
import {date, getFormattedDate} from '@/foundation/helpers/dates';
import {parseDate} from '@/foundation/helpers/parseDate';
import {releaseRequestUrl, type Viewer} from './viewer';

/**
 * Each field may be absent; an empty notice leaves the panel with just its date and perhaps the
 * link to extend it.
 */
interface Notice {
  description?: string;
  extendExplanation?: string;
  /** The work-room page that the explanation links to. */
  explanationUrl?: string;
}

export interface AutoPay extends Notice {
  /** "Mar 05" */
  autoPayDateStr: string;
  isLate: boolean;
  /** The employer may move the date by a week. */
  extendLink: boolean;
}

/**
 * Wording for a date that passed without payment, by the recorded reason. A reason added here is
 * picked up by missedNotice with no other change.
 */
const missed: Record<number, Notice> = {
  [AutoPayMissReason.InsufficientFunds]: {
    description: 'Missed AutoPay Date',
    extendExplanation: 'This invoice could not be automatically paid because of insufficient Vaultra funds.',
  },
  [AutoPayMissReason.IdentityNotVerified]: {
    description: 'Payment on Hold',
    extendExplanation: 'This invoice cannot be paid until ID Verification is complete.',
  },
  [AutoPayMissReason.PaymentFailed]: {
    description: 'Unable to process payment',
    extendExplanation: 'For more information Contact Us.',
  },
};

/** A missing or unknown reason counts as insufficient funds. */
const missedNotice = ({AutoPaymentMissReason: reason}: ExtendAutoPayInfo) =>
  missed[reason ?? AutoPayMissReason.InsufficientFunds] ?? missed[AutoPayMissReason.InsufficientFunds];

/**
 * Shared by both sides, which differ only in the question they open with; explanationUrl makes the
 * second line a link.
 */
const releaseRequest = (description: string, invoice: InvoiceRecord, viewer: Viewer): Notice => ({
  description,
  extendExplanation: 'Create a Vaultra Release Request.',
  explanationUrl: releaseRequestUrl(invoice, viewer),
});

/**
 * The first match wins: a locked date hides the news of an extension, and that in turn hides the
 * offer of a release request.
 */
function employerNotice(info: ExtendAutoPayInfo, invoice: InvoiceRecord, viewer: Viewer): Notice {
  if (info.IsAutoPayDateLocked) {
    return {
      description: 'You cannot extend the AutoPay date.',
      extendExplanation: 'Your ruvo indicated they delivered the work as agreed, so this date has been locked. ',
    };
  }
  if (!info.IsEmployerInExtendWindow) {
    // If no date comes out, `again` is falsy and the explanation is left out, instead of a
    // sentence with a gap in it.
    const again = date(info.ExtensionAvailableDate, 'shortDate');
    return {
      description: 'AutoPay Date Extended',
      extendExplanation: again && `You will have the option to extend it again on ${again}.`,
    };
  }
  // A locked account or one with a payment to verify gets no release link. A viewer without a user
  // passes this test, as neither flag is set.
  if (viewer.user?.IsAccountLocked || viewer.user?.IsVerifyPayment) return {};
  return releaseRequest('Need to stop this payment permanently?', invoice, viewer);
}

function freelancerNotice(info: ExtendAutoPayInfo, invoice: InvoiceRecord, viewer: Viewer): Notice {
  // Tested before the lock, the other way round from the employer's notice: a date that is both
  // extended and locked still tells the freelancer of the extension.
  if (info.HasEmployerExtended) {
    return {
      description: 'AutoPay Date Extended',
      extendExplanation:
        'Your employer has extended the AutoPay date. If payment is due, you can create a Vaultra Release Request. ' +
        'From here you can submit the case to our arbitration team, if needed.',
    };
  }
  return info.IsAutoPayDateLocked ? {} : releaseRequest('Want to see other distribution options?', invoice, viewer);
}

/** The auto-pay panel; there is none without a date, or while a payment is under way. */
export function describeAutoPay(invoice: InvoiceRecord, viewer: Viewer): AutoPay | undefined {
  const {AutopayDate} = invoice;
  if (!AutopayDate || invoice.IsPaymentPending) return undefined;
  // Negated, so that a date that cannot be read counts as passed.
  const isLate = !(parseDate(AutopayDate).getTime() >= viewer.now);
  // Spread into each of the results below, so the date and its lateness are the same whichever
  // notice is chosen. A date equal to viewer.now is not late yet.
  const when = {autoPayDateStr: getFormattedDate(AutopayDate, 'MMM DD'), isLate};

  // Custom contracts leave here, before ExtendAutoPayInfo is read: they have no extension and no
  // reason for a miss, just the due date or the missed text.
  if (invoice.AgreementType === AgreementType.CustomContractBased) {
    const due = `This invoice will be automatically paid ${date(AutopayDate, 'shortDate')}.`;
    return {...when, extendLink: false, description: isLate ? 'Missed AutoPay Date' : due};
  }

  const info = invoice.ExtendAutoPayInfo ?? {};
  // Both flags are needed, and the viewer must be the employer. A notice has no extendLink of its
  // own, so spreading one afterwards leaves this value alone, even on a late date.
  const extendLink = viewer.isEmployer && !!info.CanEmployerExtend && !!info.IsEmployerInExtendWindow;
  if (isLate) return {...when, extendLink, ...missedNotice(info)};
  // Picks the function for the viewer's side first and then calls it; both take the same
  // arguments.
  return {...when, extendLink, ...(viewer.isEmployer ? employerNotice : freelancerNotice)(info, invoice, viewer)};
}
