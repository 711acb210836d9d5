import {useRef, type ReactNode} from 'react';
import {StyleSheet, Text, View, type ScrollView} from 'react-native';
import {CardType} from '@/api/records/payments';
import {DropDownPicker} from '@/foundation/controls/fields/DropDownPicker';
import {ErrorBanner} from '@/foundation/controls/status/ErrorBanner';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {InlineLink} from '@/foundation/controls/buttons/InlineLink';
import {RuvoCheckBox} from '@/foundation/controls/fields/RuvoCheckBox';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {openRuvoWebSite} from '@/foundation/helpers/site';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {useUnsavedWork} from '@/foundation/overlays/unsavedWork';
import {settings} from '@/foundation/platform/settings';
import {TestIDType} from '@/foundation/theme/constants';
import {CommonStyles} from '@/foundation/theme/theme';
import {AddressComponent} from '@/widgets/address/AddressComponent';
import type {AddressHandle} from '@/widgets/address/useAddress';
import {MethodFormHeader} from '../methods/MethodFormHeader';
import {PaymentIcon} from '../methods/PaymentIcon';
import {PhoneField} from '../methods/PhoneField';
import {textStyles} from '../shared/textStyles';
import {CreditCardValidation, formatExpiry} from './CreditCardValidation';
import {SecurityCodeHelp} from './SecurityCodeHelp';
import {useCreditCardForm, type CardFormOptions} from './useCreditCardForm';

interface Props extends CardFormOptions {
  /** Replaces the form's own title and close button. */
  header?: ReactNode;
}

const openHelp = () =>
  openRuvoWebSite({url: `${settings.BASE}/help/employer/add-credit-card/`, title: 'Help - Add Credit Card'});

/** The whole page that adds or edits a card, for the app's stack and for that of identity verification. */
export function CreditCardForm({header, ...options}: Props) {
  const modal = useModal();
  const address = useRef<AddressHandle>(null);
  const scrollView = useRef<ScrollView>(null);
  const {form, banner, currencies, ...actions} = useCreditCardForm(options, address, scrollView);
  const {cardNumber, expDate, cvv, isCorporate, currency} = form.values;
  const isNew = !options.item;
  const stored = options.item?.CreditCardDetails;
  const hasEntries = !!(cardNumber || expDate || cvv);
  // The fields of a stored card are filled from the start.
  useUnsavedWork(isNew && hasEntries);
  const cardType = CreditCardValidation.getCardType(cardNumber);

  return (
    <FormFrame
      ref={scrollView}
      header={
        header ?? <MethodFormHeader title={isNew ? 'Add Credit Card' : 'Edit Credit Card'} hasEntries={hasEntries} />
      }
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
        Card Details
      </Text>
      <ErrorBanner text={banner} marginTop={16} />
      {isNew && (
        <View>
          <RuvoLabelTextInput
            label="Card Number"
            {...form.field('cardNumber')}
            onChangeText={actions.changeCardNumber}
            onBlur={actions.checkCardNumber}
            keyboardType="number-pad"
            autoComplete="cc-number"
            testID={TestIDType.TextInput + 'CardNo'}
          />
          <View style={styles.brand}>
            <PaymentIcon iconType={cardType} />
          </View>
        </View>
      )}
      <View style={styles.pair}>
        <View style={CommonStyles.flex}>
          <RuvoLabelTextInput
            label="Expiry Date"
            placeholder="MM/YY"
            {...form.field('expDate')}
            onChangeText={(text) => form.set({expDate: formatExpiry(text, expDate)})}
            keyboardType="number-pad"
            maxLength={5}
            testID={TestIDType.TextInput + 'ExpDate'}
          />
        </View>
        {isNew && (
          <View style={CommonStyles.flex}>
            <RuvoLabelTextInput
              label="Security Code(CVV)"
              {...form.field('cvv')}
              secureTextEntry
              keyboardType="number-pad"
              autoComplete="cc-csc"
              maxLength={cardType === CardType.Unknown || cardType === CardType.Amex ? 4 : 3}
              rightIcon="question"
              rightIconPress={() => modal.open({content: <SecurityCodeHelp />})}
              testID={TestIDType.TextInput + 'CVV'}
            />
          </View>
        )}
      </View>
      <RuvoLabelTextInput
        label="Card Holder’s Name"
        placeholder="Enter Name"
        {...form.field('accountName')}
        maxLength={50}
        autoComplete="cc-name"
        testID={TestIDType.TextInput + 'CardHolderName'}
      />
      <RuvoCheckBox
        title="This is a Corporate Card"
        marginTop={24}
        isSelected={isCorporate}
        onPress={() => form.set({isCorporate: !isCorporate, companyName: ''})}
        testID={TestIDType.CheckBox + 'Corporate'}
      />
      {isCorporate && (
        <RuvoLabelTextInput
          label="Company Name on Card"
          placeholder="Enter Name"
          {...form.field('companyName')}
          testID={TestIDType.TextInput + 'CompanyName'}
        />
      )}

      <Text role="heading" style={[textStyles.heading, styles.billing]}>
        Billing Information
      </Text>
      <AddressComponent
        ref={address}
        marginTop={16}
        defaultStreet={stored?.Street ?? ''}
        defaultCity={stored?.CityName ?? ''}
        defaultZip={stored?.PostalCode ?? ''}
        onCountryLoaded={actions.applyBillingCountry}
      />
      <PhoneField {...form.phone} />
      {isNew && (
        <>
          <Text style={textStyles.label}>Currency</Text>
          <DropDownPicker
            aria-label="Currency"
            placeholder="Select Currency"
            data={currencies.data}
            labelField="Label"
            valueField="Key"
            defaultValue={currency}
            onChange={({Key}) => form.set({currency: Key})}
            onOpen={currencies.error ? currencies.reload : undefined}
            emptyListText={currencies.error ?? 'Loading…'}
            errorMsg={form.messages.currency}
            testID={TestIDType.DropDown + 'Currency'}
          />
          <Text style={[textStyles.note, styles.note]}>
            For verification purposes we will charge your card a random amount of up to $10.00. You will need to enter
            the exact amount on Ruvo to verify your card.{' '}
            <InlineLink title="Learn more" onPress={openHelp} name="LearnMore" />
          </Text>
        </>
      )}
    </FormFrame>
  );
}

const styles = StyleSheet.create({
  // Centres the card's logo vertically in the field, below its label.
  brand: {position: 'absolute', top: 60, end: 8, pointerEvents: 'none'},
  pair: {flexDirection: 'row', gap: 12},
  billing: {marginTop: 32},
  note: {marginTop: 24},
});
