import type {PaymentMethod} from './methods/paymentMethods';

declare module '@/foundation/platform/appEvents' {
  interface AppEvents {
    /** The cash account was funded, so its history reloads. */
    AddFundsCash: undefined;
    /** The methods screen has closed after a change, so an open checkout reloads. */
    PayMethodsUpdated: undefined;
    /** What changed about one of the user's methods. Without a payload the list reloads. */
    updateAllAvailablePayMethods:
      (({IsReplace: true} | {ChangedPrimary: true} | {IsRemove: true}) & {item: PaymentMethod}) | undefined;
  }
}
