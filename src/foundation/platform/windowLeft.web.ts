import type {windowLeft as Native} from './windowLeft';

export const windowLeft: typeof Native = () => document.getElementById('root')?.offsetLeft ?? 0;
