import {StyleSheet, Text} from 'react-native';
import {CustomWebView} from '@/foundation/media/CustomWebView';
import {settings} from '@/foundation/platform/settings';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor} from '@/foundation/theme/theme';
import {ConsentLine} from './ConsentLine';

interface Props {
  isTicked: boolean;
  onChange: (isTicked: boolean) => void;
  /** Test id suffixes: the checkbox, then the three links. */
  names: [box: string, privacy: string, terms: string, ip: string];
}

/** The checkbox for the policies, each of which opens in a sheet. */
export function PolicyConsent({isTicked, onChange, names: [box, privacy, terms, ip]}: Props) {
  const sheet = useBottomSheet();
  const link = (title: string, page: string, name: string) => (
    <Text
      role="link"
      style={styles.link}
      onPress={() => sheet.open({content: <CustomWebView url={`${settings.BASE}/${page}/`} />})}
      testID={TestIDType.Action + name}
    >
      {title}
    </Text>
  );
  return (
    <ConsentLine
      isTicked={isTicked}
      onChange={onChange}
      label="I agree to the Privacy Policy, Terms of Service and IP Policy."
      name={box}
    >
      I agree to the {link('Privacy Policy', 'privacy-policy', privacy)},{' '}
      {link('Terms of Service', 'terms-of-service', terms)} and {link('IP Policy', 'trademark-copyright-policy', ip)}.
    </ConsentLine>
  );
}

const styles = StyleSheet.create({
  link: {color: RuvoColor.PRIMARY, textDecorationLine: 'underline'},
});
