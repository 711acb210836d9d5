import {use} from 'react';
import {Pressable, StyleSheet, Text, useWindowDimensions, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useIsIgnoringTaps} from '../controls/buttons/secondTap';
import {AnimatedView} from '../platform/AnimatedView';
import {TestIDType} from '../theme/constants';
import {RuvoColor, TextStyle} from '../theme/theme';
import {HostContext} from './host';
import {CLOSE_DURATION, type LayerOf} from './layers';
import {Mask} from './Mask';
import {fade, slide} from './motion';

/** A list of actions that slides up from the bottom. Inside a sheet it renders above that sheet. */
export const useActionSheet = () => use(HostContext)!.actionSheet;

type Props = {layer: LayerOf<'actionSheet'>; onPressMask: () => void; onChoose: (index: number) => void};

export function ActionSheetLayer({layer, onPressMask, onChoose}: Props) {
  const {title = 'Action', options = [], cancelButtonIndex, destructiveButtonIndex} = layer.options;
  const {height} = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const isIgnoringTaps = useIsIgnoringTaps();

  const choice = (text: string, index: number) => (
    <Pressable
      key={index}
      role="button"
      pointerEvents={isIgnoringTaps ? 'none' : undefined}
      style={({pressed}) => [styles.choice, pressed && styles.pressed]}
      onPress={() => onChoose(index)}
      testID={`${TestIDType.Action}Option${index}`}
    >
      <Text
        style={[
          styles.text,
          index === cancelButtonIndex && styles.cancel,
          index === destructiveButtonIndex && styles.destructive,
        ]}
      >
        {text}
      </Text>
    </Pressable>
  );

  const choices = options.map(choice);
  const cancel = cancelButtonIndex === undefined ? [] : choices.splice(cancelButtonIndex, 1);
  return (
    <View style={styles.window} pointerEvents={layer.isClosing ? 'none' : 'auto'}>
      <AnimatedView style={[StyleSheet.absoluteFill, fade(layer.isClosing, CLOSE_DURATION)]}>
        <Mask onPress={onPressMask} />
      </AnimatedView>
      <AnimatedView
        role="dialog"
        aria-label={title}
        style={[styles.cards, {paddingBottom: insets.bottom + 8}, slide(layer.isClosing, CLOSE_DURATION, height)]}
      >
        <View style={styles.card}>
          <Text style={styles.title}>{title}</Text>
          {choices}
        </View>
        {cancel.length > 0 && <View style={styles.card}>{cancel}</View>}
      </AnimatedView>
    </View>
  );
}

const styles = StyleSheet.create({
  window: {...StyleSheet.absoluteFill, justifyContent: 'flex-end'},
  cards: {gap: 8, paddingHorizontal: 8},
  card: {borderRadius: 13, overflow: 'hidden', backgroundColor: RuvoColor.WHITE},
  title: {...TextStyle.MEDIUM_SMALL, color: RuvoColor.GREY400, textAlign: 'center', padding: 16},
  choice: {
    minHeight: 56,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: RuvoColor.GREY300,
  },
  pressed: {backgroundColor: RuvoColor.GREY_BACKGROUND},
  text: {...TextStyle.REGULAR_XLARGE, color: RuvoColor.PRIMARY, textAlign: 'center'},
  cancel: {...TextStyle.MEDIUM_XLARGE, color: RuvoColor.PRIMARY},
  destructive: {color: RuvoColor.DARK_RED},
});
