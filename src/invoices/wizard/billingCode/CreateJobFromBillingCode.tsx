import {useState} from 'react';
import {ScrollView, View} from 'react-native';
import type {AwardedProject, PastEmployer} from '@/api/records/createInvoice';
import {AgreementType, AgreementTypes} from '@/api/records/invoices';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {stepStyles} from '../frame/stepStyles';
import {EmployerSummary} from '../jobs/rows';
import {billingCodeTitle} from './billingCodeSheet';

function titleError(title: string) {
  if (title.length < 5) return 'Please use atleast 5 characters';
  if (title.includes('\\')) return 'Use of \\ is not allowed.';
  return title.split(' ')[0].length > 25 ? 'The text entered is too long.' : '';
}

/** Takes the title of a job that the marketplace creates together with its first invoice. */
export function CreateJobFromBillingCode({employer}: {employer: PastEmployer}) {
  const sheet = useBottomSheet();
  const [title, setTitle] = useState('');
  const [error, setError] = useState('');

  function confirm() {
    const found = titleError(title);
    setError(found);
    if (found) return;
    sheet.close({
      ProjectTitle: title,
      BillingCode: employer.BillingCode ?? undefined,
      EmployerName: employer.ScreenName,
      EmployerScreenIcon: employer.ScreenImage,
      AgreementTitle: AgreementTypes[AgreementType.None],
    } satisfies AwardedProject);
  }

  return (
    <SheetFrame
      title={billingCodeTitle}
      actions={<RuvoButton title="Confirm" onPress={confirm} testID={TestIDType.Action + 'ConfirmJobTitle'} />}
    >
      <ScrollView contentContainerStyle={stepStyles.sheetBody} keyboardShouldPersistTaps="handled">
        <View style={stepStyles.row}>
          <EmployerSummary employer={employer} />
        </View>
        <View>
          <RuvoLabelTextInput
            label="Enter New Job Title"
            marginTop={4}
            autoFocus
            autoCapitalize="none"
            maxLength={40}
            value={title}
            onChangeText={setTitle}
            errorMsg={error}
            testID={TestIDType.TextInput + 'JobTitle'}
          />
        </View>
      </ScrollView>
    </SheetFrame>
  );
}
