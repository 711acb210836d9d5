import type {StyleProp, TextStyle} from 'react-native';
import {ChoiceRow, type ChoiceProps} from './ChoiceRow';

interface Props extends ChoiceProps {
  /** Ignores presses without changing the appearance. */
  disabled?: boolean;
  marginEnd?: number;
  /** The style of the check mark. */
  checkBoxTextStyle?: StyleProp<TextStyle>;
}

export const RuvoCheckBox = ({marginEnd, checkBoxTextStyle, ...choice}: Props) => (
  <ChoiceRow kind="checkbox" {...choice} style={{marginEnd}} iconStyle={checkBoxTextStyle} />
);
