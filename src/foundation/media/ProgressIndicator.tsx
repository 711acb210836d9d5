import {StyleSheet, Text, View} from 'react-native';
import {AnimatedView} from '../platform/AnimatedView';
import {RuvoColor, TextStyle} from '../theme/theme';

/** The wave's width, in bars. */
const WAVE = 6;

interface Props {
  count?: number;
  itemWidth?: number;
  itemHeight?: number;
  /** The time for one direction, in milliseconds. */
  duration?: number;
  itemsOffset?: number;
  /** The scale of the tallest bar. */
  topScale?: number;
  borderRadius?: number;
  textToDisplay?: string;
}

/** A row of bars with a wave running back and forth. */
export function ProgressIndicator({
  count = 6,
  itemWidth = 8,
  itemHeight = 8,
  duration = 1000,
  itemsOffset = 4,
  topScale = 2,
  borderRadius = itemWidth / 2,
  textToDisplay,
}: Props) {
  return (
    <View style={styles.box} role="progressbar" aria-label={textToDisplay}>
      <View style={[styles.row, {width: (itemWidth + itemsOffset) * count, height: itemHeight * topScale}]}>
        {Array.from({length: count}, (_, i) => (
          <AnimatedView
            key={i}
            style={[
              styles.bar,
              {width: itemWidth, height: itemHeight, borderRadius},
              {...animation, animationDuration: duration},
              {animationName: stretchAt(i / (count - 1 + WAVE), WAVE / (count - 1 + WAVE), topScale)},
            ]}
          />
        ))}
      </View>
      {!!textToDisplay && <Text style={styles.text}>{textToDisplay}</Text>}
    </View>
  );
}

const animation = {
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
} as const;

/** Peaks in the middle of the wave. `start` and `length` are fractions of one pass. */
function stretchAt(start: number, length: number, topScale: number) {
  const percent = (fraction: number) => `${(100 * fraction).toFixed(1)}%` as const;
  const rest = {transform: [{scaleY: 1}]};
  return {
    from: rest,
    [percent(start)]: rest,
    [percent(start + length / 2)]: {transform: [{scaleY: topScale}]},
    [percent(start + length)]: rest,
    to: rest,
  };
}

const styles = StyleSheet.create({
  box: {flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16},
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  bar: {backgroundColor: RuvoColor.PRIMARY},
  text: {...TextStyle.REGULAR_LARGE, textAlign: 'center'},
});
