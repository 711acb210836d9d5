import {StyleSheet, Text} from 'react-native';
import {SingleTapTouchableOpacity} from '@/foundation/controls/buttons/SingleTapTouchableOpacity';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

interface Props {
  title?: string | null;
  /** The icon of the file's type; without one the row is a video. */
  iconUrl?: string;
  onPress: () => unknown;
  testID: string;
}

/** A file or video of a profile or a portfolio. */
export const AttachmentLink = ({title, iconUrl, onPress, testID}: Props) => (
  <SingleTapTouchableOpacity onPress={() => onPress()} style={styles.row} testID={testID}>
    {iconUrl ? (
      <RuvoImage uri={iconUrl} resizeMode="contain" imgStyle={styles.icon} noBorder />
    ) : (
      <RuvoIcon name="video-filled" color={RuvoColor.PRIMARY} />
    )}
    <Text numberOfLines={1} style={styles.title}>
      {title || 'File'}
    </Text>
  </SingleTapTouchableOpacity>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44},
  icon: {width: 24, height: 24},
  title: {...TextStyle.MEDIUM_MEDIUM, flex: 1, color: RuvoColor.PRIMARY},
});
