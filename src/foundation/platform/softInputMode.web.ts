import type {setSoftInputMode as Native} from './softInputMode';

export const setSoftInputMode: typeof Native = () => {};
