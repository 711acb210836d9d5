import {StyleSheet, View} from 'react-native';
import {Image} from '@/foundation/platform/Image';
import {getPaymentIcon} from './paymentMethods';

/** Keeps its space without a picture too, so that the titles of a list stay in line. */
export function PaymentIcon({iconType}: {iconType?: number}) {
  const source = getPaymentIcon(iconType);
  return source ? <Image source={source} style={styles.icon} /> : <View style={styles.icon} />;
}

const styles = StyleSheet.create({icon: {width: 48, height: 32}});
