import {useEffect} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import {RuvoColor, TextStyle} from '../theme/theme';

/** How many bars the wave is wide. */
const WAVE = 6;

interface Props {
  count?: number;
  itemWidth?: number;
  itemHeight?: number;
  /** Of one way of the wave, in milliseconds. */
  duration?: number;
  itemsOffset?: number;
  /** How much the highest bar is stretched. */
  topScale?: number;
  borderRadius?: number;
  textToDisplay?: string;
}

/** A wave that runs to and fro through a row of bars. */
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
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(withRepeat(withTiming(1, {duration, easing: Easing.linear}), -1, true));
  }, [progress, duration]);

  return (
    <View style={styles.box} role="progressbar" aria-label={textToDisplay}>
      <View style={[styles.row, {width: (itemWidth + itemsOffset) * count, height: itemHeight * topScale}]}>
        {Array.from({length: count}, (_, i) => (
          <Bar
            key={i}
            progress={progress}
            start={i / (count - 1 + WAVE)}
            length={WAVE / (count - 1 + WAVE)}
            topScale={topScale}
            look={{width: itemWidth, height: itemHeight, borderRadius}}
          />
        ))}
      </View>
      {!!textToDisplay && <Text style={styles.text}>{textToDisplay}</Text>}
    </View>
  );
}

interface BarProps {
  progress: SharedValue<number>;
  /** When the wave reaches the bar, and how long it lasts, as shares of one way. */
  start: number;
  length: number;
  topScale: number;
  look: {width: number; height: number; borderRadius: number};
}

function Bar({progress, start, length, topScale, look}: BarProps) {
  const stretched = useAnimatedStyle(() => {
    const times = [start, start + length / 2, start + length];
    return {transform: [{scaleY: interpolate(progress.get(), times, [1, topScale, 1], 'clamp')}]};
  });
  return <Animated.View style={[styles.bar, look, stretched]} />;
}

const styles = StyleSheet.create({
  box: {flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16},
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  bar: {backgroundColor: RuvoColor.PRIMARY},
  text: {...TextStyle.REGULAR_LARGE, textAlign: 'center'},
});
