import {StyleSheet} from 'react-native';
import {RuvoColor} from '@/foundation/theme/theme';

const GAP = 16;

/** The cells of the header and of every row. */
export const columns = StyleSheet.create({
  tick: {width: 52, alignItems: 'center', justifyContent: 'center'},
  device: {width: 235},
  status: {width: 84, alignItems: 'center'},
  details: {width: 300},
  twoFactor: {width: 60},
  remembered: {width: 125},
});

export const TABLE_WIDTH = Object.values(columns).reduce((sum, {width}) => sum + GAP + width, -GAP);

export const {tableRow} = StyleSheet.create({
  tableRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GAP,
    borderBottomWidth: 1,
    borderBottomColor: RuvoColor.GREY200,
  },
});
