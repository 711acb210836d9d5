import {StyleSheet, Text} from 'react-native';
import {TestIDType} from '../../theme/constants';
import {RuvoColor, TextStyle} from '../../theme/theme';
import {SingleTapTouchableOpacity} from './SingleTapTouchableOpacity';

interface Props {
  title: string;
  onPress?: () => void;
  /** The suffix of the test IDs. */
  name: string;
}

/** A link that takes the room of a line of body text; its touch target reaches beyond that. */
export const SmallLink = ({title, onPress, name}: Props) => (
  <SingleTapTouchableOpacity onPress={onPress} style={styles.link} testID={TestIDType.Action + name}>
    <Text numberOfLines={2} style={styles.title} testID={TestIDType.Text + name}>
      {title}
    </Text>
  </SingleTapTouchableOpacity>
);

const styles = StyleSheet.create({
  link: {alignSelf: 'flex-start', flexShrink: 1, maxWidth: '100%', paddingVertical: 8, marginVertical: -8},
  title: {...TextStyle.MEDIUM_MEDIUM, color: RuvoColor.PRIMARY},
});
