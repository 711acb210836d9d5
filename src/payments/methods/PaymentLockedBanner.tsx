import type {PropsWithChildren} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {InlineLink} from '@/foundation/controls/buttons/InlineLink';
import {navigate} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

/** A red banner whose text can hold a `ContactUsLink`. `name` is the test ID suffix. */
export const RestrictionBanner = ({name, children}: PropsWithChildren<{name: string}>) => (
  <View role="alert" style={styles.banner} testID={TestIDType.View + name}>
    <Text style={styles.text}>{children}</Text>
  </View>
);

export const ContactUsLink = () => (
  <InlineLink title="contact us" onPress={() => navigate('ContactUs')} name="PLContactUs" style={styles.link} />
);

export const PaymentLockedBanner = ({name = 'PaymentLocked'}: {name?: string}) => (
  <RestrictionBanner name={name}>
    Certain account features may currently be disabled.{'\n'}Please <ContactUsLink />, so we can get you back up and
    running.
  </RestrictionBanner>
);

const styles = StyleSheet.create({
  banner: {padding: 12, borderRadius: 4, backgroundColor: RuvoColor.MILD_RED},
  text: {...TextStyle.MEDIUM_MEDIUM, color: RuvoColor.WHITE},
  link: {color: RuvoColor.WHITE, textDecorationLine: 'underline'},
});
