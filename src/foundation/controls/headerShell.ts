import {createContext} from 'react';

/** What the headers of the tabs need of the signed-in app around them. */
export interface HeaderShell {
  /** Address of the user's picture. */
  userPicture?: string;
  hasAlerts: boolean;
  openDrawer: () => void;
  onPressPostAJob: () => void;
}

/** The drawer fills it. */
export const HeaderShellContext = createContext<HeaderShell>({
  hasAlerts: false,
  openDrawer: () => {},
  onPressPostAJob: () => {},
});
