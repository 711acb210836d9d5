import Svg, {Circle, G, Path, Rect} from 'react-native-svg';
import {RuvoColor} from '@/foundation/theme/theme';

const {PRIMARY, PALE_BLUE, LIGHT_BLUE, WHITE, ORANGE} = RuvoColor;

/** A card, a message and a folder falling into a waste bin. */
export const DeletedDrawing = () => (
  <Svg width={200} height={200} viewBox="0 0 200 200" strokeLinecap="round" strokeLinejoin="round" aria-hidden>
    <Circle cx={100} cy={100} r={100} fill={LIGHT_BLUE} />
    <G transform="rotate(-20 54 76)">
      <Rect x={32} y={62} width={44} height={29} rx={4} fill={PRIMARY} />
      <Path d="M33 70h42M39 83h12" stroke={WHITE} strokeWidth={3} strokeLinecap="butt" />
    </G>
    <Path d="M86 26h30a6 6 0 0 1 6 6v18a6 6 0 0 1-6 6h-16l-10 9v-9h-4a6 6 0 0 1-6-6V32a6 6 0 0 1 6-6z" fill={WHITE} />
    <Path d="M89 37h24M89 46h15" stroke={PALE_BLUE} strokeWidth={3} />
    <Path
      transform="rotate(18 146 76)"
      d="M128 60h11l5 5h20a3 3 0 0 1 3 3v21a3 3 0 0 1-3 3h-36a3 3 0 0 1-3-3V63a3 3 0 0 1 3-3z"
      fill={ORANGE}
    />
    <Path d="M70 112h60l-6 60a6 6 0 0 1-6 5H82a6 6 0 0 1-6-5z" fill={PRIMARY} />
    <Rect x={62} y={102} width={76} height={12} rx={4} fill={RuvoColor.SECONDARY} />
    <Path d="M86 127l2 37M100 127v37M114 127l-2 37" stroke={PALE_BLUE} strokeWidth={4} />
  </Svg>
);
