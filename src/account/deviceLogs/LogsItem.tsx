import {Pressable, StyleSheet, Text, View} from 'react-native';
import Svg, {Path, Rect} from 'react-native-svg';
import {ChoiceMark} from '@/foundation/controls/fields/ChoiceMark';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {textStyles} from '../shared/textStyles';
import {columns, tableRow} from './columns';
import type {DeviceRow} from './deviceRow';

interface Props {
  item: DeviceRow;
  index: number;
  isSelected: boolean;
  onCheckboxPress: (row: DeviceRow) => void;
  onLogoutPress: (row: DeviceRow) => void;
}

export function LogsItem({item, index, isSelected, onCheckboxPress, onLogoutPress}: Props) {
  const name = `${item.deviceString}, ${item.IP ?? ''}`;
  return (
    <View style={tableRow}>
      {item.showCheckbox ? (
        <Pressable
          role="checkbox"
          aria-label={name}
          aria-checked={isSelected}
          onPress={() => onCheckboxPress(item)}
          style={[columns.tick, styles.tick]}
          testID={TestIDType.CheckBox + index}
        >
          <ChoiceMark kind="checkbox" isSelected={isSelected} />
        </Pressable>
      ) : (
        <View style={columns.tick} testID={TestIDType.CheckBox + index} />
      )}

      <View style={[columns.device, styles.device]}>
        <DevicePicture isDesktop={item.Device === 'Desktop'} />
        <View style={CommonStyles.flex}>
          <View style={styles.line}>
            <Text style={styles.name}>{item.deviceString}</Text>
            {item.IsCurrentDevice && <Text style={styles.current}>CURRENT</Text>}
          </View>
          <Text style={textStyles.note}>{item.IP}</Text>
          {item.CanLoggedOut && (
            <Pressable
              role="button"
              aria-label={`Logout of ${name}`}
              onPress={() => onLogoutPress(item)}
              style={[CommonStyles.touchTarget, styles.logOut]}
              testID={`${TestIDType.Action}LogoutDevices${index}`}
            >
              <Text style={styles.link}>Logout</Text>
            </Pressable>
          )}
        </View>
      </View>

      <View accessible role="img" aria-label={item.statusText} style={columns.status}>
        <RuvoIcon name={item.statusIcon} size={20} color={item.statusColor} />
      </View>

      <View style={columns.details}>
        <View style={styles.line}>
          {item.browserIcon && <RuvoImage uri={item.browserIcon} imgStyle={styles.logo} />}
          <Text numberOfLines={2} style={styles.name}>
            {item.loginDetails}
          </Text>
        </View>
        <Text style={textStyles.note}>Logged In: {item.loggedInTime}</Text>
      </View>

      <Text style={[columns.twoFactor, TextStyle.REGULAR_MEDIUM]}>{item.IsTFADevice ? 'Yes' : 'No'}</Text>
      <Text style={[columns.remembered, TextStyle.REGULAR_MEDIUM]}>{item.IsRemeberedDeveice ? 'Yes' : 'No'}</Text>
    </View>
  );
}

const DevicePicture = ({isDesktop}: {isDesktop: boolean}) => (
  <Svg width={40} height={40} stroke={RuvoColor.GREY400} strokeWidth={2} strokeLinecap="round" aria-hidden>
    <Rect
      {...(isDesktop ? {x: 3, y: 6, width: 34, height: 22} : {x: 11, y: 3, width: 18, height: 34})}
      rx={3}
      fill={RuvoColor.LIGHT_BLUE}
    />
    <Path d={isDesktop ? 'M20 28v6M13 34h14' : 'M18 32h4'} />
  </Svg>
);

const styles = StyleSheet.create({
  tick: {alignSelf: 'stretch'},
  device: {flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12},
  line: {flexDirection: 'row', alignItems: 'center', gap: 6},
  name: {...TextStyle.MEDIUM_MEDIUM, flexShrink: 1},
  current: {
    ...TextStyle.BOLD_TINY,
    paddingVertical: 2,
    paddingHorizontal: 6,
    overflow: 'hidden',
    borderRadius: 4,
    color: RuvoColor.GREEN,
    backgroundColor: RuvoColor.PALE_GREEN,
  },
  logOut: {alignSelf: 'flex-start'},
  link: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.PRIMARY, textDecorationLine: 'underline'},
  logo: {width: 14, height: 14},
});
