import {StyleSheet} from 'react-native';
import {DefaultImages} from '../../theme/constants';
import {RuvoImage} from '../../theme/RuvoImage';
import {HeaderFrame} from './HeaderFrame';

/** The logo header of the signed-out screens. */
export const AuthHeader = () => (
  <HeaderFrame rowStyle={styles.row}>
    <RuvoImage uri={DefaultImages.logo} resizeMode="contain" imgStyle={styles.logo} />
  </HeaderFrame>
);

const styles = StyleSheet.create({
  row: {paddingHorizontal: 16},
  logo: {width: 120, height: 32},
});
