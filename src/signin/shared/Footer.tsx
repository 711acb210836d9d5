import {StyleSheet, Text, View} from 'react-native';
import {TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';
import {TextLink} from '@/foundation/controls/buttons/TextLink';

interface Props {
  footerText?: string;
  footerButtonText?: string;
  onPressFooterButton?: () => void;
  /** Test id suffix of the link. */
  footerButtonName?: string;
}

/** "Already have an account? Log In" */
export const Footer = ({
  footerText = '',
  footerButtonText = '',
  onPressFooterButton,
  footerButtonName = 'Footer',
}: Props) => (
  <View style={styles.line} testID={TestIDType.View + 'Footer'}>
    <Text style={TextStyle.REGULAR_LARGE} testID={TestIDType.Text + 'FooterLabel'}>
      {footerText.trimEnd()}{' '}
    </Text>
    <TextLink title={footerButtonText} onPress={onPressFooterButton} name={footerButtonName} textName="FooterButton" />
  </View>
);

const styles = StyleSheet.create({
  line: {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', alignItems: 'center'},
});
