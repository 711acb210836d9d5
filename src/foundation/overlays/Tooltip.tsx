import {use, useState} from 'react';
import {Pressable, StyleSheet, Text, useWindowDimensions, View} from 'react-native';
import {AnimatedView} from '../platform/AnimatedView';
import {windowLeft} from '../platform/windowLeft';
import {RuvoColor, TextStyle} from '../theme/theme';
import {HostContext} from './host';
import {CLOSE_DURATION, type LayerOf} from './layers';
import {fade} from './motion';

/** Inside a sheet it renders above that sheet. */
export const useTooltip = () => use(HostContext)!.tooltip;

/** A tooltip at a point in the window, shifted so that it does not overflow the right or bottom edge. */
export function TooltipLayer({layer, onPress}: {layer: LayerOf<'tooltip'>; onPress: () => void}) {
  const {content, y, tooltipStyle, textStyle} = layer.options;
  const x = layer.options.x - windowLeft();
  const window = useWindowDimensions();
  const [box, setBox] = useState({width: 0, height: 0});
  const left = x + box.width > window.width ? window.width - box.width - 30 : x;
  const line = y + box.height > window.height ? window.height - box.height - 10 : y;

  return (
    <AnimatedView style={[StyleSheet.absoluteFill, fade(layer.isClosing, CLOSE_DURATION)]}>
      <Pressable accessible={false} tabIndex={-1} style={StyleSheet.absoluteFill} onPress={onPress} />
      <View
        // Translated rather than positioned: near the right edge a positioned box would shrink.
        style={[styles.box, {transform: [{translateX: left}, {translateY: line - 20}]}, tooltipStyle]}
        onLayout={({nativeEvent: {layout}}) => setBox({width: layout.width, height: layout.height})}
      >
        <Text style={[TextStyle.REGULAR_MEDIUM, textStyle]}>{content}</Text>
      </View>
    </AnimatedView>
  );
}

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    top: 0,
    left: 0,
    maxWidth: 200,
    paddingVertical: 6,
    paddingHorizontal: 8,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: RuvoColor.GREY300,
    backgroundColor: RuvoColor.WHITE,
  },
});
