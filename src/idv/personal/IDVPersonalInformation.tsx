import {useRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ErrorBanner} from '@/foundation/controls/status/ErrorBanner';
import {fieldStyles} from '@/foundation/controls/fields/fieldLook';
import {RuvoCheckBox} from '@/foundation/controls/fields/RuvoCheckBox';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {RuvoRadioButton} from '@/foundation/controls/fields/RuvoRadioButton';
import {TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {AddressComponent} from '@/widgets/address/AddressComponent';
import type {AddressHandle} from '@/widgets/address/useAddress';
import {IDVRejectedReason} from '../shared/IDVRejectedReason';
import {StepFrame, stepStyles, StepTitle} from '../shared/StepFrame';
import {useReveal} from '../shared/useReveal';
import {forbiddenCharactersText} from './personalDetails';
import {usePersonalInformation, type FormPart} from './usePersonalInformation';

type Step = ReturnType<typeof usePersonalInformation>;

const subTitle = 'Confirm the name and address for your account';

export function IDVPersonalInformation() {
  const {page, trackPart, reveal} = useReveal<FormPart>();
  const address = useRef<AddressHandle>(null);
  const step = usePersonalInformation(address, reveal);
  const {form, addressSource} = step;
  const {isCompany, isSameAsRegistered, hasAcknowledged} = form.values;
  const {StreetAddress, City, Zip, CountryID, StateID} = addressSource.details;

  return (
    <StepFrame
      ref={page}
      title="Verify ID - Contact Information"
      step={2}
      button={{onPress: form.submit, isLoading: form.isSubmitting}}
    >
      <IDVRejectedReason type="personal details" message={step.rejection} />
      <StepTitle title="Personal Details" note={subTitle} />
      <AccountTypeChoice {...step} />
      {isCompany ? <CompanyOwner {...step} /> : <AccountInfoChoice {...step} />}
      {!isSameAsRegistered && (
        <>
          <View style={stepStyles.group} {...trackPart('names')}>
            {isCompany && <Heading title="Personal Details" />}
            <Names {...step} />
          </View>
          <View style={styles.address} {...trackPart('address')}>
            <StepTitle title="Address" note={subTitle} />
            <AddressComponent
              key={addressSource.key}
              ref={address}
              marginTop={16}
              defaultStreet={StreetAddress}
              defaultCity={City}
              defaultZip={Zip}
              onCountryLoaded={() =>
                CountryID ? {countryCode: CountryID, stateCode: StateID ?? undefined} : undefined
              }
            />
          </View>
        </>
      )}
      <View style={stepStyles.group} {...trackPart('terms')}>
        <ErrorBanner text={form.messages.hasAcknowledged} />
        <RuvoCheckBox
          title="I acknowledge that the above information is the same as in the government issued ID and address proof that I will submit as part of this verification process."
          isSelected={hasAcknowledged}
          onPress={() => form.set({hasAcknowledged: !hasAcknowledged})}
          checkBoxTextStyle={styles.termsMark}
          testID={TestIDType.CheckBox + 'Terms'}
        />
      </View>
      <Text style={stepStyles.note}>
        Note: The information shared above will be used to update your current profile info.
      </Text>
    </StepFrame>
  );
}

const Heading = ({title}: {title: string}) => (
  <Text role="heading" style={TextStyle.MEDIUM_LARGE}>
    {title}
  </Text>
);

const AccountTypeChoice = ({form, chooseIndividual, chooseCompany}: Step) => (
  <View style={stepStyles.group}>
    <Heading title="Account Type" />
    <View role="radiogroup" style={styles.accountTypes}>
      <RuvoRadioButton
        title="Individual"
        isSelected={!form.values.isCompany}
        onPress={chooseIndividual}
        testID={TestIDType.RadioButton + 'Individual'}
      />
      <RuvoRadioButton
        title="Company"
        isSelected={form.values.isCompany}
        onPress={chooseCompany}
        testID={TestIDType.RadioButton + 'Company'}
      />
    </View>
  </View>
);

const AccountInfoChoice = ({form, chooseAccountInfo}: Step) => (
  <View style={stepStyles.group}>
    <Heading title="Account Info" />
    <View role="radiogroup" style={styles.accountInfo}>
      <RuvoRadioButton
        title="Use existing account info"
        isSelected={form.values.accountInfo === 'existing'}
        onPress={() => chooseAccountInfo('existing')}
        testID={TestIDType.RadioButton + 'UseExisting'}
      />
      <RuvoRadioButton
        title="Enter new account info"
        isSelected={form.values.accountInfo === 'new'}
        onPress={() => chooseAccountInfo('new')}
        testID={TestIDType.RadioButton + 'NewAccInfo'}
      />
    </View>
  </View>
);

const CompanyOwner = ({form, registeredDetails, toggleSameAsRegistered}: Step) => (
  <>
    {!!registeredDetails && (
      <View style={stepStyles.group}>
        <Heading title="Registered Details" />
        <Text style={TextStyle.REGULAR_MEDIUM}>{registeredDetails}</Text>
      </View>
    )}
    <View style={stepStyles.group}>
      <View>
        <Heading title="Account Owner Details" />
        <Text style={stepStyles.note}>(Needed For Verification Only)</Text>
      </View>
      {!!registeredDetails && (
        <RuvoCheckBox
          title="Same as Registered Details"
          isSelected={form.values.isSameAsRegistered}
          onPress={toggleSameAsRegistered}
          testID={TestIDType.CheckBox + 'CompanyRegDetails'}
        />
      )}
    </View>
  </>
);

/** The two name fields. The long message about forbidden characters is shown once, under both. */
function Names({form}: Step) {
  function field(name: 'firstName' | 'lastName') {
    const {errorMsg, ...input} = form.field(name);
    return {...input, marginTop: 0, ...(errorMsg === forbiddenCharactersText ? {isError: true} : {errorMsg})};
  }
  return (
    <>
      <View style={styles.names}>
        <View style={CommonStyles.flex}>
          <RuvoLabelTextInput
            label="First Name"
            {...field('firstName')}
            autoComplete="given-name"
            testID={TestIDType.TextInput + 'FirstName'}
          />
        </View>
        <View style={CommonStyles.flex}>
          <RuvoLabelTextInput
            label="Last Name"
            {...field('lastName')}
            autoComplete="family-name"
            testID={TestIDType.TextInput + 'LastName'}
          />
        </View>
      </View>
      {Object.values(form.messages).includes(forbiddenCharactersText) && (
        <Text aria-live="polite" style={fieldStyles.error} testID={TestIDType.Error + 'InvalidName'}>
          {forbiddenCharactersText}
        </Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  accountTypes: {flexDirection: 'row', gap: 32},
  accountInfo: {gap: 16},
  names: {flexDirection: 'row', gap: 12},
  address: {paddingTop: 24, borderTopWidth: 1, borderTopColor: RuvoColor.GREY200},
  termsMark: {alignSelf: 'flex-start'},
});
