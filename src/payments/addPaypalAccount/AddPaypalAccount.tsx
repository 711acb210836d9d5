import {useRef} from 'react';
import {StyleSheet, Text, type ScrollView} from 'react-native';
import {hasFailed, unexpectedAnswer} from '@/api/http/clients';
import {PaymentsService, PayPalAction} from '@/api/PaymentsService';
import {ErrorBanner} from '@/foundation/controls/status/ErrorBanner';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {isWebAddress} from '@/foundation/helpers/links';
import {replaceScreen, type ScreenProps} from '@/foundation/platform/navigation';
import {settings} from '@/foundation/platform/settings';
import {TestIDType} from '@/foundation/theme/constants';
import {MethodFormHeader} from '../methods/MethodFormHeader';
import {PhoneField} from '../methods/PhoneField';
import {required, useMethodForm} from '../methods/useMethodForm';
import {textStyles} from '../shared/textStyles';

const title = 'Add PayPal Account';
const returnUrl = `${settings.BASE}/paymethods/add-replace-paypal-account`;

/** Takes the holder's name and phone number, then replaces itself with PayPal's approval page. */
export function AddPaypalAccount({route}: ScreenProps<'AddPaypalAccount'>) {
  const scrollView = useRef<ScrollView>(null);
  const form = useMethodForm({
    initialValues: {name: '', phoneNumber: ''},
    checks: {name: required('Please enter account name')},
    scrollView,
    async submit({name}, {number, country}) {
      const holder = await PaymentsService.addPayPalInfo({Name: name.trim(), Phone: number, Country: country.name});
      if (hasFailed(holder)) return holder;
      // Agreeing and cancelling return to the same URL; the server knows which it was.
      const ReturnUrl = `${returnUrl}?action=${route.params?.isReplace ? PayPalAction.Replace : PayPalAction.Add}`;
      const page = await PaymentsService.initializePayPalAgreement({ReturnUrl, CancelUrl: ReturnUrl});
      if (hasFailed(page)) return page;
      if (!isWebAddress(page.data)) return unexpectedAnswer();
      replaceScreen(route.key, 'PayPalWebViewScreen', {url: page.data, returnUrl, title});
    },
  });

  return (
    <FormFrame
      ref={scrollView}
      header={<MethodFormHeader title={title} />}
      actions={
        <RuvoLoadingButton
          title="Continue"
          isLoading={form.isSubmitting}
          onPress={form.submit}
          testID={TestIDType.Action + 'Continue'}
        />
      }
    >
      <Text role="heading" style={textStyles.heading}>
        Account Holder Info
      </Text>
      <ErrorBanner text={form.banner} marginTop={16} />
      <RuvoLabelTextInput
        label="Account Holder Name"
        {...form.field('name')}
        maxLength={50}
        autoComplete="name"
        testID={TestIDType.TextInput + 'AccHolder'}
      />
      <PhoneField {...form.phone} />
      <Text style={styles.note}>
        {
          'By clicking "Continue" you will be directed to Paypal to authenticate the account and choose any available options.'
        }
      </Text>
    </FormFrame>
  );
}

const styles = StyleSheet.create({note: {...textStyles.note, marginTop: 24}});
