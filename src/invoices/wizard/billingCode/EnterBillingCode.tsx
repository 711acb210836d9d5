import {useRef, useState} from 'react';
import {Keyboard, ScrollView, Text, View} from 'react-native';
import {useSelector} from 'react-redux';
import {CreateInvoiceService} from '@/api/CreateInvoiceService';
import {useRequest} from '@/api/hooks/useRequest';
import {errorText, hasFailed, isRefusal, wasCanceled} from '@/api/http/clients';
import type {PastEmployer} from '@/api/records/createInvoice';
import {APIErrorBanner} from '@/foundation/controls/status/APIErrorBanner';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {isNumberOnly} from '@/foundation/helpers/text';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {selectUser} from '@/shell/store/slices';
import {stepStyles} from '../frame/stepStyles';
import {PastEmployerItem} from '../jobs/rows';
import {billingCodeSheet, billingCodeTitle, type OnJobSelected} from './billingCodeSheet';
import {SelectOrCreateJobFromBillingCode} from './SelectOrCreateJobFromBillingCode';

interface Props {
  /** Cached by the opener between openings of the sheet. */
  pastEmployerList?: PastEmployer[];
  setPastEmployerList: (list: PastEmployer[]) => void;
  onJobSelected: OnJobSelected;
}

/** Finds the employer to bill, by a typed code or among the past ones. */
export function EnterBillingCode({pastEmployerList, setPastEmployerList, onJobSelected}: Props) {
  const sheet = useBottomSheet();
  const {RuvoID = 0} = useSelector(selectUser);
  const request = useRequest((cancelToken) => CreateInvoiceService.getEmployerListByRuvoId(RuvoID, cancelToken), {
    enabled: !pastEmployerList && !!RuvoID,
    onLoaded: setPastEmployerList,
  });
  const employers = pastEmployerList ?? request.data;

  const [code, setCode] = useState('');
  const [isCodeMissing, setCodeMissing] = useState(false);
  const [lookUpError, setLookUpError] = useState('');
  const [isLookingUp, setLookingUp] = useState(false);
  const isBusy = useRef(false);

  function changeCode(text: string) {
    if (text && !isNumberOnly(text)) return;
    setCode(text);
    setCodeMissing(false);
  }

  function showJobsOf(employer: PastEmployer) {
    Keyboard.dismiss();
    const content = <SelectOrCreateJobFromBillingCode employer={employer} onJobSelected={onJobSelected} />;
    sheet.open(billingCodeSheet(540, content, onJobSelected));
  }

  async function lookUp(BillingCode: string) {
    if (!BillingCode) return setCodeMissing(true);
    isBusy.current = true;
    setLookingUp(true);
    setLookUpError('');
    changeCode(BillingCode);
    const answer = await CreateInvoiceService.getEmployerInfoFromBillingCode(BillingCode);
    isBusy.current = false;
    setLookingUp(false);

    if (wasCanceled(answer)) return;
    // Only a refusal means that the code is wrong; any other failure shows its own text.
    if (hasFailed(answer) && !isRefusal(answer)) return setLookUpError(errorText(answer));
    const found = hasFailed(answer) ? null : answer.data;
    if (!found?.EmployerID) return setLookUpError("We couldn't find any employers with that billing code.");
    const {EmployerID} = found;
    if (employers)
      setPastEmployerList(employers.map((row) => (row.BillingCode === BillingCode ? {...row, EmployerID} : row)));
    showJobsOf({...found, BillingCode});
  }

  function choose(employer: PastEmployer) {
    if (isBusy.current) return;
    if (employer.EmployerID) showJobsOf(employer);
    else void lookUp(employer.BillingCode ?? '');
  }

  const submit = () => void (isBusy.current || lookUp(code));

  return (
    <SheetFrame
      title={billingCodeTitle}
      actions={
        <RuvoLoadingButton
          title="Continue"
          isLoading={isLookingUp}
          onPress={submit}
          testID={TestIDType.Action + 'LookUpCode'}
        />
      }
    >
      <ScrollView contentContainerStyle={stepStyles.sheetBody} keyboardShouldPersistTaps="handled">
        <APIErrorBanner
          isAPISuccess={!isCodeMissing}
          errorMsgForUnsuccessfulAPI={
            employers?.length ? 'Please enter a billing code or select a past employer' : 'Please enter a billing code'
          }
        />
        <View>
          <RuvoLabelTextInput
            label="Enter Billing Code"
            marginTop={0}
            autoFocus
            keyboardType="number-pad"
            returnKeyType="done"
            maxLength={15}
            value={code}
            onChangeText={changeCode}
            errorMsg={lookUpError}
            testID={TestIDType.TextInput + 'BillingCode'}
          />
        </View>
        {!!RuvoID && (
          <WhenLoaded request={{...request, data: employers}}>
            {(rows) =>
              rows.length > 0 && (
                <View>
                  <Text style={stepStyles.heading}>Or choose from your past employers</Text>
                  <View style={stepStyles.edgeToEdge}>
                    {rows.map((employer, index) => (
                      <PastEmployerItem key={index} item={employer} onPress={() => choose(employer)} />
                    ))}
                  </View>
                </View>
              )
            }
          </WhenLoaded>
        )}
      </ScrollView>
    </SheetFrame>
  );
}
