import {Text, type StyleProp, type TextStyle as TextLook} from 'react-native';
import {TestIDType} from '../../theme/constants';
import {TextStyle} from '../../theme/theme';
import {RuvoTextInput, type RuvoTextInputProps} from './RuvoTextInput';

interface Props extends RuvoTextInputProps {
  label?: string;
  /** The label's margins. */
  marginTop?: number;
  marginBottom?: number;
  textStyle?: StyleProp<TextLook>;
}

export const RuvoLabelTextInput = ({
  label,
  marginTop = 24,
  marginBottom = 8,
  textStyle,
  testID = '',
  ...field
}: Props) => (
  <>
    <Text style={[TextStyle.MEDIUM_MEDIUM, {marginTop, marginBottom}, textStyle]} testID={TestIDType.Text + testID}>
      {label}
    </Text>
    <RuvoTextInput aria-label={label} {...field} testID={testID} />
  </>
);
