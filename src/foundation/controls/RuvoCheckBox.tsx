import type {StyleProp, TextStyle} from 'react-native';
import {ChoiceRow, type ChoiceProps} from './ChoiceRow';

interface Props extends ChoiceProps {
  /** Presses do nothing; the look stays. */
  disabled?: boolean;
  marginEnd?: number;
  /** Laid over the mark. */
  checkBoxTextStyle?: StyleProp<TextStyle>;
}

export const RuvoCheckBox = ({marginEnd, checkBoxTextStyle, ...choice}: Props) => (
  <ChoiceRow kind="checkbox" {...choice} style={{marginEnd}} iconStyle={checkBoxTextStyle} />
);
