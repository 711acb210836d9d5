/*
 * Draws a fixed vector picture with the caller's title below it. The picture is hidden from
 * accessibility tools, so the title alone has to say what happened.
 */
import {StyleSheet, Text, View} from 'react-native';
import Svg, {Circle, Path, Rect} from 'react-native-svg';
import {LoaderStyle, RuvoColor, TextStyle} from '@/foundation/theme/theme';

/** The empty state of a search: a page under a magnifying glass with a cross. */
export const NoResults = ({title, testID}: {title: string; testID?: string}) => (
  <View role="status" style={styles.view} testID={testID}>
    <Svg width={85} height={100} viewBox="0 0 85 100" fill="none" strokeLinecap="round" aria-hidden>
      <Rect x={1} y={1} width={66} height={86} rx={6} {...paper} strokeWidth={2} />
      <Path d="M15 19h38M15 32h38M15 45h22M15 58h14" stroke={RuvoColor.GREY200} strokeWidth={4} />
      <Path d="M71 85l11 12" stroke={RuvoColor.GREY500} strokeWidth={5} />
      <Circle cx={57} cy={70} r={19} {...paper} stroke={RuvoColor.GREY500} strokeWidth={3} />
      <Path d="M51 64l12 12M63 64L51 76" stroke={RuvoColor.GREY500} strokeWidth={3} />
    </Svg>
    <Text style={styles.title}>{title}</Text>
  </View>
);

/**
 * Shared by the page and the lens. The lens sets its own `stroke` after the spread, so GREY500
 * wins there over this GREY300; with the spread last, the lens would turn as pale as the page.
 */
const paper = {fill: RuvoColor.WHITE, stroke: RuvoColor.GREY300};

const styles = StyleSheet.create({
  view: {...LoaderStyle, gap: 16, padding: 24},
  title: {...TextStyle.REGULAR_LARGE, lineHeight: 22, color: RuvoColor.GREY400, textAlign: 'center'},
});
