import {StyleSheet, Text, View} from 'react-native';
import {RuvoIcon, type IconName} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

const marks = {
  open: {icon: undefined, color: RuvoColor.PRIMARY, label: 'To do'},
  done: {icon: 'check', color: RuvoColor.TILE_GREEN, label: 'Done'},
  refused: {icon: 'report', color: RuvoColor.DARK_ORANGE, label: 'Needs an update'},
  waiting: {icon: 'waiting', color: RuvoColor.GREY400, label: 'For review'},
} as const;

export type ItemState = keyof typeof marks;

interface Props {
  title: string;
  subTitle: string;
  state: ItemState;
  /** Shown while the item is open. */
  icon?: IconName;
}

/** One part of the verification, with its state as an icon. */
export function IntroItem({title, subTitle, state, icon}: Props) {
  const mark = marks[state];
  return (
    <View style={styles.row}>
      <View accessible role="img" aria-label={`${title}: ${mark.label}`}>
        <RuvoIcon name={mark.icon ?? icon} size={24} color={mark.color} />
      </View>
      <View style={styles.lines}>
        <Text style={TextStyle.MEDIUM_LARGE}>{title}</Text>
        <Text style={styles.subTitle}>{subTitle}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'flex-start', gap: 16},
  lines: {flex: 1, gap: 4, paddingTop: 2},
  subTitle: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
});
