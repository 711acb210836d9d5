import {StyleSheet, View} from 'react-native';
import {RuvoIcon, type IconName} from '../../theme/RuvoIcon';
import {RuvoColor} from '../../theme/theme';

interface Props {
  icon: IconName;
  size?: number;
  backgroundColor?: string;
}

/** The round icon above a notice's text. */
export const IconBadge = ({icon, size = 32, backgroundColor = RuvoColor.TILE_GREEN}: Props) => (
  <View style={[styles.badge, {backgroundColor}]}>
    <RuvoIcon name={icon} size={size} color={RuvoColor.WHITE} />
  </View>
);

const styles = StyleSheet.create({
  badge: {width: 56, height: 56, alignItems: 'center', justifyContent: 'center', borderRadius: 28},
});
