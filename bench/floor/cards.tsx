import {memo} from 'react';
import {Image, Pressable, StyleSheet, Text, View} from 'react-native';

export const rows = Array.from({length: 1000}, (_, i) => ({
  id: String(i),
  title: `Row ${i} with a title that may wrap on a phone`,
  by: `Person ${i % 37}`,
  price: `${20 + ((i * 7) % 400)} €`,
  text: 'Some words about this row, long enough to fill two lines on a phone and then be cut. '.repeat(1 + (i % 2)),
}));

export const Card = memo(function Card({item}: {item: (typeof rows)[number]}) {
  return (
    <Pressable style={styles.card} testID="row">
      <Image source={require('../../assets/freelancer.png')} style={styles.picture} />
      <View style={styles.body}>
        <Text style={styles.title} numberOfLines={1}>
          {item.title}
        </Text>
        <Text numberOfLines={2}>{item.text}</Text>
        <View style={styles.line}>
          <Text>{item.by}</Text>
          <Text style={styles.strong}>{item.price}</Text>
        </View>
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    padding: 12,
    gap: 12,
    borderBottomWidth: 1,
    borderColor: '#ddd',
    backgroundColor: '#fff',
  },
  picture: {width: 64, height: 64, borderRadius: 8},
  body: {flex: 1, gap: 4},
  title: {fontWeight: '600', fontSize: 16},
  line: {flexDirection: 'row', justifyContent: 'space-between'},
  strong: {fontWeight: '600'},
});
