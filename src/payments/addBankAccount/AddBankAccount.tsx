import {useRef} from 'react';
import {StyleSheet, Text, View, type ScrollView} from 'react-native';
import {UploadSources} from '@/api/KycService';
import {DropDownPicker} from '@/foundation/controls/fields/DropDownPicker';
import {ErrorBanner} from '@/foundation/controls/status/ErrorBanner';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {InlineLink} from '@/foundation/controls/buttons/InlineLink';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {openRuvoWebSite} from '@/foundation/helpers/site';
import {navigate, type ScreenProps} from '@/foundation/platform/navigation';
import {settings} from '@/foundation/platform/settings';
import {useUnsavedWork} from '@/foundation/overlays/unsavedWork';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {UploadAttachment} from '@/widgets/uploads/UploadAttachment';
import {MethodFormHeader} from '../methods/MethodFormHeader';
import {PhoneField} from '../methods/PhoneField';
import {termsOfServiceUrl} from '../shared/site';
import {textStyles} from '../shared/textStyles';
import {RoutingSuggestions} from './RoutingSuggestions';
import {useBankAccountForm} from './useBankAccountForm';

const accountTypes = [
  {value: 1, label: 'Personal Checking'},
  {value: 2, label: 'Corporate Checking'},
  {value: 3, label: 'Corporate Saving'},
  {value: 4, label: 'Personal Saving'},
];

/** The routing number field's height, including its label. */
const routingFieldHeight = 90;

const openTerms = () => openRuvoWebSite({url: termsOfServiceUrl, title: 'Terms of Service'});
const openHelp = () =>
  openRuvoWebSite({url: `${settings.BASE}/help/employer/bank-account-employer/`, title: 'Help - Add Bank Account'});

/** Adds a bank account, or replaces the one that the user holds. */
export function AddBankAccount({route}: ScreenProps<'AddBankAccount'>) {
  const scrollView = useRef<ScrollView>(null);
  const {form, suggestions, uploadError, ...actions} = useBankAccountForm(route, scrollView);
  const {accountType, accountHolderName, routingNumber, bankName, accountNumber, upload} = form.values;
  const hasEntries = !!(accountHolderName || routingNumber || accountNumber);
  useUnsavedWork(hasEntries);

  return (
    <FormFrame
      ref={scrollView}
      header={<MethodFormHeader title="Add Bank Account" hasEntries={hasEntries} />}
      actions={
        <RuvoLoadingButton
          title="Add Bank Account"
          isLoading={form.isSubmitting}
          onPress={form.submit}
          testID={TestIDType.Action + 'Add'}
        />
      }
    >
      <Text role="heading" style={textStyles.heading}>
        Bank Account Info
      </Text>
      <Text style={styles.note}>We support US Bank Accounts and US Based Virtual Bank Accounts.</Text>
      <ErrorBanner text={form.banner} marginTop={16} />
      <Text style={textStyles.label}>Account Type</Text>
      <DropDownPicker
        aria-label="Account Type"
        placeholder="Select Account Type"
        data={accountTypes}
        defaultValue={accountType}
        onChange={({value}) => form.set({accountType: value})}
        testID={TestIDType.DropDown + 'AccountType'}
      />
      <RuvoLabelTextInput
        label="Account Holder Name"
        {...form.field('accountHolderName')}
        maxLength={50}
        autoComplete="name"
        testID={TestIDType.TextInput + 'AccountName'}
      />
      <RuvoLabelTextInput
        label="Routing Number"
        placeholder="9 digit #, starting 0, 1, 2, or 3 "
        {...form.field('routingNumber')}
        onChangeText={actions.changeRoutingNumber}
        keyboardType="number-pad"
        returnKeyType="done"
        testID={TestIDType.TextInput + 'RoutingNo'}
      />
      {suggestions.length > 0 && (
        <RoutingSuggestions
          suggestions={suggestions}
          onChoose={actions.chooseBank}
          // Brings the field to the top, which leaves room for the list above the keyboard.
          onShown={(y) => scrollView.current?.scrollTo({y: y - routingFieldHeight})}
        />
      )}
      {!!bankName && <Text style={styles.bankName}>{bankName}</Text>}
      <Text style={styles.note}>
        Don’t see your bank listed?{' '}
        <InlineLink title="Contact Support" onPress={() => navigate('ContactUs')} name="Contact" />
      </Text>
      <RuvoLabelTextInput
        label="Account Number"
        {...form.field('accountNumber')}
        secureTextEntry
        autoCapitalize="none"
        testID={TestIDType.TextInput + 'AccountNo'}
      />
      <RuvoLabelTextInput
        label="Confirm Account Number"
        {...form.field('confirmAccountNumber')}
        secureTextEntry
        autoCapitalize="none"
        testID={TestIDType.TextInput + 'ConAccountNo'}
      />
      <PhoneField {...form.phone} />
      <View style={styles.statement}>
        <Text style={TextStyle.MEDIUM_MEDIUM}>Upload a copy of recent bank statement or a voided check</Text>
        <Text style={textStyles.note}>This will help us authenticate the account.</Text>
        <UploadAttachment
          title="Upload a copy of your most recent bank statement or a voided check"
          source={UploadSources.Document}
          groupId={upload?.GroupId}
          fileURL={upload?.Fileurl}
          fileName={upload?.Name}
          errorMsg={uploadError}
          onResponse={actions.takeStatement}
        />
      </View>
      <Text style={textStyles.note}>
        {
          'By clicking "Add Bank Account", below you give Ruvo permission to send two small deposits for verification purposes. View the '
        }
        <InlineLink title="Terms of Service" onPress={openTerms} name="Terms" /> and{' '}
        <InlineLink title="Help Center" onPress={openHelp} name="Help" /> to learn more about your transfer method
        choices.
      </Text>
    </FormFrame>
  );
}

const styles = StyleSheet.create({
  note: {...textStyles.note, marginTop: 8},
  bankName: {...TextStyle.MEDIUM_MEDIUM, marginTop: 8, color: RuvoColor.GREEN},
  statement: {gap: 8, marginVertical: 24},
});
