import type {StyleProp, TextStyle} from 'react-native';
import {RuvoIcon} from '../../theme/RuvoIcon';
import {RuvoColor} from '../../theme/theme';

interface Props {
  kind: 'radio' | 'checkbox';
  isSelected: boolean;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

/** The radio circle or check box alone. `ChoiceRow` adds a title. */
export const ChoiceMark = ({kind, isSelected, ...icon}: Props) => (
  <RuvoIcon
    {...icon}
    name={`${kind}-${isSelected ? 'on' : 'off'}`}
    size={20}
    color={isSelected ? RuvoColor.PRIMARY : RuvoColor.GREY400}
  />
);
