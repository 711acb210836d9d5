import {StyleSheet, Text, View} from 'react-native';
import {Image} from '@/foundation/platform/Image';
import {modalContainerStyle} from '@/foundation/overlays/ModalLayer';
import {TextStyle} from '@/foundation/theme/theme';

const sides = [
  {label: 'Back', picture: require('../../../assets/payments/cvv-help-back.png')},
  {label: 'Front', picture: require('../../../assets/payments/cvv-help-front.png')},
];

/** Modal content that shows where a card's security code is. */
export const SecurityCodeHelp = () => (
  <View style={styles.panel}>
    <Text style={styles.text}>
      Your CVV will either be 3 digits on the back of the card or 4 digits on the front of the card
    </Text>
    <View style={styles.sides}>
      {sides.map(({label, picture}) => (
        <View key={label} style={styles.side}>
          <Image source={picture} style={styles.picture} />
          <Text style={TextStyle.MEDIUM_MEDIUM}>{label}</Text>
        </View>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  panel: {...modalContainerStyle, gap: 20, padding: 20},
  // Leaves room for the modal's close button.
  text: {...TextStyle.REGULAR_LARGE, marginEnd: 28},
  sides: {flexDirection: 'row', justifyContent: 'center', gap: 16},
  side: {flex: 1, maxWidth: 200, alignItems: 'center', gap: 8},
  picture: {width: '100%', aspectRatio: 1.6},
});
