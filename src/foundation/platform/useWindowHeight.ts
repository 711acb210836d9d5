import {useWindowDimensions} from 'react-native';

/** Includes the area behind the keyboard. */
export const useWindowHeight = () => useWindowDimensions().height;
