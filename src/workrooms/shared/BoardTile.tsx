import {StyleSheet, Text, View} from 'react-native';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

/** The icon of a question board, where a conversation shows a picture. */
export const BoardTile = ({size}: {size: number}) => (
  <View aria-hidden style={[styles.tile, {width: size, height: size}]}>
    <View>
      <RuvoIcon name="messages" size={32} color={RuvoColor.PRIMARY} />
      <Text allowFontScaling={false} style={styles.mark}>
        ?
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  tile: {alignItems: 'center', justifyContent: 'center', borderRadius: 4, backgroundColor: RuvoColor.LIGHT_BLUE},
  // Centres the mark in the glyph's upper bubble.
  mark: {...TextStyle.BOLD_TINY, position: 'absolute', top: 4, left: 10, color: RuvoColor.PRIMARY},
});
