/*
 * A sheet form for changing the employer's screen name. A name is first checked on the phone, then
 * the server is asked whether it is taken, and only a free name is saved and put in the store.
 * Check, request and store update all use the trimmed text and fall back to the stored name, so
 * they have to stay in step.
 */
import {useSelector} from 'react-redux';
import {APIErrorBanner} from '@/foundation/controls/status/APIErrorBanner';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {SheetFormButtons} from '@/foundation/controls/forms/SheetFormButtons';
import {isIOS, TestIDType} from '@/foundation/theme/constants';
import {AccountService} from '@/api/AccountService';
import {AuthService} from '@/api/AuthService';
import {useSheetForm} from '@/api/hooks/useSheetForm';
import {useShowError} from '@/api/hooks/useShowError';
import {errorText, hasFailed} from '@/api/http/clients';
import {failUnless} from '@/api/http/guards';
import {selectUser, setUser} from '@/shell/store/slices';
import {useAppDispatch} from '@/shell/store/store';
import {FormSheet} from '../shared/FormSheet';

/**
 * Used both to create the failure and to recognise it later by its text, so both places must share
 * this constant.
 */
const nameIsTaken = 'Name is already taken. Please select a different name.';

/**
 * Expects a trimmed name and returns the message of the first rule broken, or false when the name
 * is fine. Length comes first: ' Bra ' arrives as 'Bra', has 3 characters and gets the length
 * message.
 */
function checkScreenName(name: string, current: string) {
  if (name.length < 4) return 'Screen name must have atleast 4 characters';
  if (name === current) return 'This is your current screen name';
  return /[|"]/.test(name) && 'Please remove | and " characters';
}

async function saveIfFree(name: string) {
  // A failed request and a taken name both come out as a failed answer, so one test below stops
  // the save in either case.
  const check = await failUnless(AuthService.checkScreenNameExists(name), ({data: isTaken}) => !isTaken, nameIsTaken);
  return hasFailed(check) ? check : AccountService.updateEmpScreenName(name);
}

/** Closes with true once the name is saved. */
export function ChangeScreenNameComponent() {
  const dispatch = useAppDispatch();
  const showError = useShowError();
  // An empty string stands in until a name is stored, so the checks can compare and measure it.
  const current = useSelector(selectUser).ScreenName ?? '';

  // The field follows the stored name, which may arrive late, until the user types.
  const form = useSheetForm<{name?: string}, unknown>({
    initialValues: {},
    checks: {name: (name = current) => checkScreenName(name.trim(), current)},
    // An undefined name means that the user hasn't typed. With 'Brandt' stored, an untouched form
    // is therefore checked as 'Brandt' and refused as the current name.
    send: ({name = current}) => saveIfFree(name.trim()),
    // Stores the same trimmed text that was sent: ' Lind ' is saved and shown as 'Lind'.
    onSuccess: (_, {name = current}) => dispatch(setUser({ScreenName: name.trim()})),
    // A taken name is something the user can correct here, so its message is handed back to the
    // form. Other failures go to the general error display.
    onFailure: (failure) => (errorText(failure) === nameIsTaken ? nameIsTaken : showError(failure)),
  });

  return (
    <FormSheet
      title="Change Screen Name"
      actions={
        <SheetFormButtons
          form={form}
          title="Confirm"
          canCancelWhileSending
          testID={TestIDType.Action + 'Confirm'}
          cancelTestID={TestIDType.Action + 'Cancel'}
        />
      }
    >
      <APIErrorBanner {...form.banner} testID={TestIDType.Error + 'Banner'} />
      <RuvoLabelTextInput
        label="Screen Name"
        {...form.field('name')}
        value={form.values.name ?? current}
        placeholder="Enter screen name..."
        maxLength={35}
        marginTop={12}
        keyboardType={isIOS ? 'ascii-capable' : 'visible-password'}
        autoCorrect={false}
        onSubmitEditing={form.submit}
        testID={TestIDType.TextInput + 'ScreenName'}
      />
    </FormSheet>
  );
}
