import {hasFailed, unexpectedAnswer, wasCanceled, type ApiErrorResult} from '@/api/http/clients';
import {KycService} from '@/api/KycService';
import {PaymentsService} from '@/api/PaymentsService';
import {AddCardPermission, type KycStatus} from '@/api/records/kyc';
import {PayMethodStatus, PayMethodType, type PaymentMethodRecord} from '@/api/records/payments';
import {isSameId} from '@/foundation/helpers/ids';
import {withProgress} from '@/foundation/overlays/dialogs';
import type {ModalService} from '@/foundation/overlays/host';
import {resetStack, type RouteEntry} from '@/foundation/platform/navigation';
import {isEmployer} from '@/foundation/theme/constants';
import {getCardExpiry} from '@/payments/methods/methodFacts';
import {processPaymentMethods, type PaymentMethod} from '@/payments/methods/paymentMethods';
import {stepsUpTo} from '../flow/routes';

const {Pending, PendingAfterMiss, Verified, AlsoVerified, VerificationFailed, Disabled} = PayMethodStatus;
const verifiedStatuses: unknown[] = [Verified, AlsoVerified];
const usableStatuses = [...verifiedStatuses, Pending, PendingAfterMiss, Disabled];

const afterVerifiedCard: RouteEntry = isEmployer ? {name: 'IDVReviewSubmission'} : {name: 'IDVCardVerified'};

/** The user's cards that have not expired and can serve for the verification. */
async function getPaymentMethods(includeFailed = false): Promise<PaymentMethod[] | ApiErrorResult> {
  const answer = await PaymentsService.getAllAvailablePayMethods();
  if (hasFailed(answer)) return answer;
  const methods = answer.data ?? [];
  if (!Array.isArray(methods)) return unexpectedAnswer();

  const isUsable = ({Status}: PaymentMethodRecord) =>
    usableStatuses.includes(Status) || (includeFailed && Status === VerificationFailed);
  const cards = methods.filter(isUsable).flatMap((method) => {
    const card = method.PayMethodType === PayMethodType.Card && method.CreditCardDetails;
    if (!card || card.IsFailedCC) return [];
    const {isExpired, text} = getCardExpiry(card);
    return isExpired ? [] : [{...method, ExpiryDate: text}];
  });
  return processPaymentMethods(cards);
}

/** If it cannot be read, the server still enforces the limit when a card is added. */
async function getPermission() {
  const answer = await KycService.getAddCCPermitStatus();
  if (!hasFailed(answer)) return Number(answer.data) || AddCardPermission.Allowed;
  // Cancelled: the session has ended, and the cards that were read in it must not open in the next user's flow.
  return wasCanceled(answer) ? answer : AddCardPermission.Allowed;
}

function chooseOrAddCard(
  creditCardList: PaymentMethod[],
  permission: number | ApiErrorResult,
): RouteEntry | ApiErrorResult {
  if (typeof permission === 'object') return permission;
  return !creditCardList.length && permission === AddCardPermission.Allowed
    ? {name: 'IDVAddCreditCard'}
    : {name: 'IDVSelectCreditCards', params: {creditCardList, IsAddCreditCardPermitted: permission}};
}

/** The card can be newer than the status, whose reload may have failed. */
function continueWithCard(item: PaymentMethod): RouteEntry {
  if (verifiedStatuses.includes(item.Status)) return afterVerifiedCard;
  return item.PaymentVerificationFailed
    ? {name: 'IDVPaymentMethodVerificationFailed', params: {item}}
    : {name: 'IDVPaymentMethodVerification', params: {item}};
}

async function loadCardChoice() {
  const [cards, permission] = await Promise.all([getPaymentMethods(), getPermission()]);
  return Array.isArray(cards) ? chooseOrAddCard(cards, permission) : cards;
}

async function loadLinkedCard(status: KycStatus) {
  const cards = await getPaymentMethods(status.PayMethodStatus === VerificationFailed);
  if (!Array.isArray(cards)) return cards;
  const linked = cards.find(({PayMethodID}) => isSameId(PayMethodID, status.PayMethodId));
  if (linked) return continueWithCard(linked);
  const others = cards.filter(({Status}) => Status !== VerificationFailed);
  return chooseOrAddCard(others, await getPermission());
}

async function findNextScreen(status: KycStatus, modal: ModalService, card?: PaymentMethod) {
  if (!status.PayMethodId) return withProgress(modal, loadCardChoice());
  if (verifiedStatuses.includes(status.PayMethodStatus)) return afterVerifiedCard;
  return card ? continueWithCard(card) : withProgress(modal, loadLinkedCard(status));
}

/** A card screen always sits directly above the address proof step, replacing the previous card screen. */
const navigateToRoute = (route: RouteEntry) => resetStack([...stepsUpTo('IDVAddressProof'), route]);

let isCheckingNavigation = false;

/**
 * Opens the card screen that the status calls for; a call during another one is ignored. If the cards cannot be read
 * it opens nothing and returns the failure: an empty list would make the user add a card a second time.
 */
async function checkForNavigation(status: KycStatus, modal: ModalService, card?: PaymentMethod) {
  if (isCheckingNavigation) return undefined;
  isCheckingNavigation = true;
  try {
    const next = await findNextScreen(status, modal, card);
    return 'name' in next ? void navigateToRoute(next) : next;
  } finally {
    isCheckingNavigation = false;
  }
}

export const IDVFLPaymentNavigation = {checkForNavigation, getPaymentMethods, navigateToRoute};
