/*
 * Collects a name and a description for an application and sends them as a request for API access.
 * `useSheetForm` holds the values, runs the checks and sends; the inputs get their props from
 * `form.field` and the buttons work on the same `form`. On success `onSent` takes over, and on
 * failure the form stays open with its texts.
 */
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {SheetFormButtons} from '@/foundation/controls/forms/SheetFormButtons';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {TestIDType} from '@/foundation/theme/constants';
import {AccountService} from '@/api/AccountService';
import {useSheetForm} from '@/api/hooks/useSheetForm';
import {FormSheet} from '../shared/FormSheet';

/**
 * A check returns a message, or `false` when the text is fine. Spaces alone give `whenEmpty`,
 * "123" asks for a letter, and "App 1" passes.
 */
const requireLetter = (whenEmpty: string) => (text: string) =>
  text.trim() ? !/[a-z]/i.test(text) && 'Please include at least one letter' : whenEmpty;

/** The form that asks for API access. */
export function RequestAccess({onSent}: {onSent: () => void}) {
  const snackBar = useSnackBar();
  const form = useSheetForm({
    initialValues: {Name: '', Description: ''},
    checks: {
      Name: requireLetter('Please enter application name'),
      Description: requireLetter('Please enter description'),
    },
    // Only the description is trimmed; the name goes out as typed, so " Books " keeps its spaces.
    send: ({Name, Description}) => AccountService.requestAPIAccess({Name, Description: Description.trim()}),
    onSuccess: onSent,
    // The message is the same for any failure; the server's own reason is not shown.
    onFailure: () => snackBar.show({message: 'Something went wrong. Please try again.'}),
  });

  return (
    <FormSheet
      title="Request API Access"
      actions={
        <SheetFormButtons
          form={form}
          title="Send Request"
          testID={TestIDType.Action + 'SendRequest'}
          cancelTestID={TestIDType.Action + 'Cancel'}
        />
      }
    >
      <RuvoLabelTextInput
        label="Application Name"
        {...form.field('Name')}
        placeholder="Enter Name"
        maxLength={50}
        marginTop={12}
        testID={TestIDType.TextInput + 'ApplicationName'}
      />
      <RuvoLabelTextInput
        label="Describe Your Application"
        {...form.field('Description')}
        placeholder="Enter Description"
        multiline
        numberOfLines={7}
        textAlignVertical="top"
        maxLength={250}
        testID={TestIDType.TextInput + 'Description'}
      />
    </FormSheet>
  );
}
