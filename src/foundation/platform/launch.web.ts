import type * as Native from './launch';

// The browser has no splash screen, and nothing of ours to ask for.
export const keepSplashScreen: typeof Native.keepSplashScreen = () => {};
export const finishLaunch: typeof Native.finishLaunch = () => {};
