import {StyleSheet, Text, type StyleProp, type TextStyle} from 'react-native';
import {TestIDType} from '../../theme/constants';
import {RuvoColor} from '../../theme/theme';

type Props = {title: string; onPress: () => void; name: string; style?: StyleProp<TextStyle>};

/** A link inside a sentence. `name` is the test ID suffix. */
export const InlineLink = ({title, onPress, name, style}: Props) => (
  <Text role="link" onPress={onPress} style={[styles.link, style]} testID={TestIDType.Action + name}>
    {title}
  </Text>
);

const styles = StyleSheet.create({link: {color: RuvoColor.PRIMARY}});
