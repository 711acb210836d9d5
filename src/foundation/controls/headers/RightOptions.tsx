import {StyleSheet, Text, View, type StyleProp, type ViewStyle} from 'react-native';
import {Image, type ImageSource} from '../../platform/Image';
import {RuvoIcon, type IconName} from '../../theme/RuvoIcon';
import {RuvoColor, TextStyle} from '../../theme/theme';
import {SingleTapTouchableOpacity} from '../buttons/SingleTapTouchableOpacity';

/** A button on the right of a header. Shows its text, else its icon, else its image. */
export interface HeaderOption {
  text?: string;
  icon?: IconName;
  /** What a screen reader says, unless it is the text or the icon's name. */
  label?: string;
  image?: ImageSource;
  color?: string;
  size?: number;
  disable?: boolean;
  onPress?: () => void;
  testID?: string;
  badgeCount?: number;
}

/** Empty entries are skipped, so that a screen can write `canShare && {icon: 'share', …}`. */
export type HeaderOptions = readonly (HeaderOption | null | undefined | false)[];

const iconLabels: Partial<Record<IconName, string>> = {
  cross: 'Close',
  download: 'Download',
  filter: 'Filter',
  more: 'More Options',
};

function spokenLabel({label, text, icon, badgeCount}: HeaderOption) {
  const name = label ?? text ?? (icon && (iconLabels[icon] ?? icon.replaceAll('-', ' ')));
  return badgeCount ? `${name}, ${badgeCount}` : name;
}

export const RightOptions = ({
  options = [],
  containerStyle,
}: {
  options?: HeaderOptions;
  containerStyle?: StyleProp<ViewStyle>;
}) => (
  <View style={styles.row}>
    {options.map(
      (option, i) =>
        option && (
          <SingleTapTouchableOpacity
            key={i}
            aria-label={spokenLabel(option)}
            hitSlop={5}
            disabled={option.disable}
            onPress={option.onPress}
            style={[styles.option, containerStyle]}
            testID={option.testID}
          >
            <Face {...option} />
            {!!option.badgeCount && option.badgeCount > 0 && (
              <View style={styles.badge}>
                <Text style={styles.count}>{option.badgeCount}</Text>
              </View>
            )}
          </SingleTapTouchableOpacity>
        ),
    )}
  </View>
);

function Face({text, icon, image, color = RuvoColor.PRIMARY, size = 24, disable}: HeaderOption) {
  if (text) return <Text style={[TextStyle.REGULAR_MEDIUM, {color}]}>{text}</Text>;
  if (icon) return <RuvoIcon name={icon} size={size} color={disable ? RuvoColor.PALE_BLUE : color} />;
  return <Image source={image} style={styles.image} />;
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center'},
  option: {padding: 5, marginStart: 10},
  image: {width: 24, height: 24},
  badge: {
    position: 'absolute',
    top: 0,
    end: 0,
    minWidth: 12,
    height: 12,
    paddingHorizontal: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: RuvoColor.DARK_RED,
  },
  count: {...TextStyle.BOLD_XXTINY, color: RuvoColor.WHITE},
});
