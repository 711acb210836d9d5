import {StyleSheet, Text, View} from 'react-native';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {replaceScreen, type ScreenProps} from '@/foundation/platform/navigation';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {SquareBox} from './SquareBox';

const afterwards = ['Verification processed in 1 business day.', 'Post future jobs for free instantly.'];

/** Shown instead of the wizard to an employer who may not post yet. */
export const UnqualifiedEmployer = ({route}: ScreenProps<'UnqualifiedEmployer'>) => (
  <FormFrame header={<BackButtonHeader title="Post a Job" />} contentStyle={styles.page}>
    <Text style={styles.note}>To get you started, let’s ensure your account is setup for posting jobs.</Text>
    <View style={styles.heading}>
      <Text role="heading" style={TextStyle.BOLD_XLARGE}>
        Get Verified to Post Jobs <Text style={styles.note}>(free)</Text>
      </Text>
      <Text style={styles.note}>Processed in 1 business day</Text>
    </View>
    <SquareBox
      title="3X Exposure Boost"
      titleColor={RuvoColor.LIGHT_GREEN}
      subTitle="Verify Your Identity"
      subTexts={['Submit documents and complete your ID Verification.', ...afterwards]}
      subTextKeyPrefix="VerifyIdentity"
      buttonTitle="Start Verification"
      onPress={() => replaceScreen(route.key, 'IDV', {routeName: 'UnqualifiedEmployer'})}
    />
    <SquareBox
      title="2X Exposure Boost"
      titleColor={RuvoColor.GREY400}
      subTitle="Verify a Payment Method"
      subTexts={['Verify a bank Account (U.S.), credit card, or PayPal account.', ...afterwards]}
      subTextKeyPrefix="VerifyPayment"
      buttonTitle="Add a Payment Method"
      onPress={() => replaceScreen(route.key, 'ViewAllPayMethods')}
    />
  </FormFrame>
);

const styles = StyleSheet.create({
  page: {gap: 16},
  heading: {gap: 4, marginTop: 8},
  note: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
});
