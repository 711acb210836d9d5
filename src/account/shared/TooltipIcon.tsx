import {useRef} from 'react';
import {Pressable, View} from 'react-native';
import {useTooltip} from '@/foundation/overlays/Tooltip';
import {RuvoIcon, type IconName} from '@/foundation/theme/RuvoIcon';
import {CommonStyles} from '@/foundation/theme/theme';

interface Props {
  content: string;
  icon: IconName;
  color: string;
  size: number;
  testID?: string;
}

/** A tooltip's `y` lies 20 points below its top edge; 5 more leave a gap to the glyph. */
const TOOLTIP_OFFSET = 25;

/** A glyph that explains itself in a tooltip below it. */
export function TooltipIcon({content, icon, color, size, testID}: Props) {
  const tooltip = useTooltip();
  const glyph = useRef<View>(null);
  const explain = () =>
    glyph.current?.measureInWindow((x, y, _, height) => tooltip.show({content, x, y: y + height + TOOLTIP_OFFSET}));

  return (
    <Pressable role="button" aria-label={content} onPress={explain} style={CommonStyles.touchTarget} testID={testID}>
      <View ref={glyph} collapsable={false}>
        <RuvoIcon name={icon} size={size} color={color} />
      </View>
    </Pressable>
  );
}
