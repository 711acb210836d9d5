import type * as Native from './launch';

// The web has no splash screen and no permissions to ask for.
export const keepSplashScreen: typeof Native.keepSplashScreen = () => {};
export const finishLaunch: typeof Native.finishLaunch = () => {};
