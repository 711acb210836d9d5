/**
 * Adds two events without a payload to the app's event types; the empty export makes this a
 * module, so the block extends the existing declaration instead of replacing it.
 */
export {};

declare module '@/foundation/platform/appEvents' {
  interface AppEvents {
    PhoneVerified: undefined;
    RefreshEditAccountSecurity: undefined;
  }
}
