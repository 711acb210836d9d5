import {createContext} from 'react';

/** What the tab headers need from the signed-in app. */
export interface HeaderShell {
  /** The avatar's URL. */
  userPicture?: string;
  hasAlerts: boolean;
  openDrawer: () => void;
  onPressPostAJob: () => void;
}

/** Provided by the drawer. */
export const HeaderShellContext = createContext<HeaderShell>({
  hasAlerts: false,
  openDrawer: () => {},
  onPressPostAJob: () => {},
});
