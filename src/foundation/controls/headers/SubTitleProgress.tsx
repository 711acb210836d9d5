import {StyleSheet, View} from 'react-native';
import {RuvoColor} from '../../theme/theme';

const WIDTH = 96;

/** A wizard's progress bar, below its header's title. */
export const SubTitleProgress = ({totalStep = 1, step = 0}: {totalStep?: number; step?: number}) => (
  <View role="progressbar" aria-valuemin={0} aria-valuemax={totalStep} aria-valuenow={step} style={styles.track}>
    <View style={[styles.fill, {width: (step * WIDTH) / totalStep}]} />
  </View>
);

const styles = StyleSheet.create({
  track: {
    width: WIDTH,
    height: 8,
    marginTop: 8,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: RuvoColor.GREY200,
  },
  fill: {height: 8, borderRadius: 10, backgroundColor: RuvoColor.TILE_GREEN},
});
