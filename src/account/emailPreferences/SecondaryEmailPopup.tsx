/*
 * A sheet form that sends a secondary address together with the choice of who receives mail. The
 * address passes its check before it is sent; after success the caller is told first, through its
 * callback, and then the alert asking for an address is settled. Whether the caller passed an
 * empty address decides between the wording for adding and for editing.
 */
import {SheetFormButtons} from '@/foundation/controls/forms/SheetFormButtons';
import {TestIDType} from '@/foundation/theme/constants';
import {AccountService} from '@/api/AccountService';
import {useSheetForm} from '@/api/hooks/useSheetForm';
import {AlertKey} from '@/api/records/account';
import {useAppDispatch} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';
import {checkEmail, EmailField} from '../shared/EmailField';
import {FormSheet} from '../shared/FormSheet';
import {RecipientChoice} from './RecipientChoice';

interface Props {
  /** The current address; empty when one is being added. */
  secondaryEmail: string;
  /**
   * Called after the server has accepted the address. The message is ready to show, so the caller
   * needn't know whether this was an addition or a change.
   */
  updateSecondaryEmail: (address: string, isOptedToCC: boolean, message: string) => void;
}

/** Adds or changes the secondary address. It always starts on "Both Emails". */
export function SecondaryEmailPopup({secondaryEmail, updateSecondaryEmail}: Props) {
  const dispatch = useAppDispatch();
  const form = useSheetForm({
    initialValues: {SecondaryEmail: secondaryEmail, IsOptedToCC: true},
    checks: {SecondaryEmail: checkEmail},
    send: AccountService.addSecondaryEmail,
    onSuccess(_, {SecondaryEmail, IsOptedToCC}) {
      updateSecondaryEmail(SecondaryEmail, IsOptedToCC, `Email ${secondaryEmail ? 'updated' : 'added'} successfully`);
      dispatch({type: workflowActions.UPDATE_ALERTS, payload: AlertKey.SecondaryEmail});
    },
  });

  return (
    <FormSheet
      title={`${secondaryEmail ? 'Edit' : 'Add'} Secondary Email`}
      actions={
        <SheetFormButtons
          form={form}
          title={secondaryEmail ? 'Update Email' : 'Add Email'}
          testID={TestIDType.Action + 'AddEmail'}
          cancelTestID={TestIDType.Action + 'Cancel'}
        />
      }
    >
      <EmailField label="Secondary Email" {...form.field('SecondaryEmail')} marginTop={12} />
      <RecipientChoice isOptedToCC={form.values.IsOptedToCC} onChange={(IsOptedToCC) => form.set({IsOptedToCC})} />
    </FormSheet>
  );
}
