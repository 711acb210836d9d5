import Svg, {Circle, Path} from 'react-native-svg';

/** The bulleted and numbered list icons, which the icon font lacks. */
export const ListGlyph = ({color, isNumbered}: {color: string; isNumbered?: boolean}) => (
  <Svg width={24} height={24} fill="none" stroke={color} strokeWidth={isNumbered ? 1.2 : 2} strokeLinecap="round">
    {isNumbered ? (
      <Path d="M3.5 4.5 5 3.5v5M3.5 10.5q2.5-1 2 .8L3.5 14H6M3.5 16.5h2.3L4.6 18q2 .5 1 2-.8.7-2.1.1" />
    ) : (
      [6, 12, 18].map((y) => <Circle key={y} cx={4.5} cy={y} r={1} fill={color} stroke="none" />)
    )}
    <Path strokeWidth={2} d="M9 6h12M9 12h12M9 18h12" />
  </Svg>
);
