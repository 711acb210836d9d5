import {StyleSheet, Text} from 'react-native';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor} from '@/foundation/theme/theme';

type Props = {title: string; onPress: () => void; name: string};

/** A link inside a sentence. `name` makes its test identifier. */
export const InlineLink = ({title, onPress, name}: Props) => (
  <Text role="link" onPress={onPress} style={styles.link} testID={TestIDType.Action + name}>
    {title}
  </Text>
);

const styles = StyleSheet.create({link: {color: RuvoColor.PRIMARY}});
