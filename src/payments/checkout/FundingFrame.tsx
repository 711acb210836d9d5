import type {PropsWithChildren} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {ErrorBanner} from '@/foundation/controls/status/ErrorBanner';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {InlineLink} from '@/foundation/controls/buttons/InlineLink';
import {RuvoCheckBox} from '@/foundation/controls/fields/RuvoCheckBox';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {CustomWebView} from '@/foundation/media/CustomWebView';
import {SuccessFailureAlert} from '@/foundation/overlays/dialogs';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {closeScreen} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {termsOfServiceUrl} from '../shared/site';
import {checkoutStyles} from './checkoutStyles';
import {useRuvoPayment} from './RuvoPaymentProvider';
import {useConfirmPayment} from './useConfirmPayment';

/** A checkout on one screen that puts money into an account: header, terms, confirm button and what follows it. */
export function FundingFrame({account, children}: PropsWithChildren<{account: 'Cash Account' | 'Vaultra'}>) {
  const sheet = useBottomSheet();
  const {routeKey, isWireTransfer} = useRuvoPayment();

  const {hasAgreed, toggleAgreement, reminder, button} = useConfirmPayment(() => {
    closeScreen(routeKey);
    sheet.open({
      height: 200,
      hideCrossButton: true,
      content: <SuccessFailureAlert title={`Funds added to ${account}`} />,
    });
  });

  const showTerms = () => sheet.open({content: <CustomWebView url={termsOfServiceUrl} />});

  return (
    <FormFrame
      backgroundColor={RuvoColor.GREY100}
      header={<BackButtonHeader title={`Add Funds to ${account}`} increaseMiddleSpace />}
      actions={
        <View style={styles.foot}>
          <ErrorBanner text={reminder} name="Terms" />
          <View style={[styles.terms, button.isLoading && checkoutStyles.whilePaying]}>
            <RuvoCheckBox
              title="I agree to payment "
              isSelected={hasAgreed}
              onPress={toggleAgreement}
              testID={TestIDType.CheckBox + 'Terms'}
            />
            <Text style={TextStyle.REGULAR_MEDIUM}>
              <InlineLink title="terms and conditions" onPress={showTerms} name="Terms" />
            </Text>
          </View>
          <RuvoLoadingButton
            title={isWireTransfer ? 'Confirm & Get Transfer Details' : 'Confirm'}
            {...button}
            testID={TestIDType.Action + 'Continue'}
          />
        </View>
      }
    >
      <View style={[checkoutStyles.page, button.isLoading && checkoutStyles.whilePaying]}>{children}</View>
    </FormFrame>
  );
}

const styles = StyleSheet.create({
  foot: {flex: 1, gap: 8},
  terms: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', paddingVertical: 8},
});
