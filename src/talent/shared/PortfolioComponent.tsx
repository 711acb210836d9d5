import {memo} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {CardStyles, TextStyle} from '@/foundation/theme/theme';

interface Props<Item> {
  item: Item;
  index: number;
  /** The cover image. */
  uri?: string | null;
  /** Any width makes the card 175 wide; without one two cards share a row. */
  width?: number;
  onPress: (item: Item) => void;
}

const Card = <Item extends {PortfolioName: string}>({item, index, uri, width, onPress}: Props<Item>) => (
  <Pressable
    role="button"
    aria-label={item.PortfolioName}
    onPress={() => onPress(item)}
    style={({pressed}) => [
      CardStyles.outlinedCard,
      width ? styles.fixed : index % 2 ? styles.right : styles.left,
      pressed && styles.pressed,
    ]}
    testID={`${TestIDType.View}PFItem${index}`}
  >
    <RuvoImage uri={uri} imgStyle={styles.cover} resizeMode="cover" noBorder />
    <View style={styles.name}>
      <Text numberOfLines={2} style={TextStyle.REGULAR_MEDIUM}>
        {item.PortfolioName}
      </Text>
    </View>
  </Pressable>
);

/** The card of a portfolio piece. */
export const PortfolioComponent = memo(Card) as typeof Card;

const styles = StyleSheet.create({
  fixed: {width: 175, marginEnd: 4},
  left: {flex: 1, marginEnd: 4},
  right: {flex: 1, marginStart: 4},
  pressed: {opacity: 0.6},
  cover: {width: '100%', height: 116, borderTopStartRadius: 3, borderTopEndRadius: 3},
  // Always two lines high, so that neighbouring cards align.
  name: {height: 50, justifyContent: 'center', paddingHorizontal: 8},
});
