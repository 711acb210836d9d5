export {};

declare module '@/foundation/platform/appEvents' {
  interface AppEvents {
    /** The user tried to dismiss the description editor's sheet; the editor knows whether that would lose changes. */
    ClosePostJobDesc: undefined;
  }
}
