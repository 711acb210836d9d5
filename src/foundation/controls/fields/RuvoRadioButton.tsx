import type {StyleProp, ViewStyle} from 'react-native';
import {ChoiceRow, type ChoiceProps} from './ChoiceRow';

interface Props extends ChoiceProps {
  radioStyle?: StyleProp<ViewStyle>;
}

export const RuvoRadioButton = ({radioStyle, ...choice}: Props) => (
  <ChoiceRow kind="radio" {...choice} style={radioStyle} />
);
