import type {ComponentProps} from 'react';
import {RuvoLoadingButton} from '../buttons/RuvoLoadingButton';
import {RuvoOutlineButton} from '../buttons/RuvoOutlineButton';

interface Props extends Omit<ComponentProps<typeof RuvoLoadingButton>, 'isLoading' | 'onPress'> {
  form: {isSubmitting: boolean; submit: () => void; cancel: () => void};
  cancelTestID?: string;
  /** The request then completes without the sheet. */
  canCancelWhileSending?: boolean;
}

/** "Cancel" and the submit button of a `useSheetForm`. All other props go to the submit button. */
export const SheetFormButtons = ({form, cancelTestID, canCancelWhileSending, ...submitButton}: Props) => (
  <>
    <RuvoOutlineButton
      title="Cancel"
      disabled={form.isSubmitting && !canCancelWhileSending}
      onPress={form.cancel}
      testID={cancelTestID}
    />
    <RuvoLoadingButton {...submitButton} isLoading={form.isSubmitting} onPress={form.submit} />
  </>
);
