export {};

declare module '@/foundation/platform/appEvents' {
  interface AppEvents {
    internetNotConnected: undefined;
    /** Never fired: the HTTP clients only check whether the maintenance screen has registered for it. */
    SiteDown: undefined;
  }
}
