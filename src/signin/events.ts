export {};

declare module '@/foundation/platform/appEvents' {
  interface AppEvents {
    /** The social profile could not be linked to the account. */
    SocialError: undefined;
  }
}
