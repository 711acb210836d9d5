import {Suspense, type ReactElement} from 'react';

/** The layout of every screen: it stays empty while its file is on its way. */
export const waiting = ({children}: {children: ReactElement}) => <Suspense fallback={null}>{children}</Suspense>;
