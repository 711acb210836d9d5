import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {Loader} from '@/foundation/controls/status/Loader';
import type {ScreenProps} from '@/foundation/platform/navigation';
import {LoaderStyle} from '@/foundation/theme/theme';
import {ActiveSecurity} from './ActiveSecurity';
import {ChooseSecurity} from './ChooseSecurity';
import {useEditAccountSecurity} from './useEditAccountSecurity';

/** Shows and changes the second factor. Every change needs a verified phone number first. */
export function EditAccountSecurity({route}: ScreenProps<'EditAccountSecurity'>) {
  const security = useEditAccountSecurity(route.key);
  const header = <BackButtonHeader title="Account Security" />;

  if (!security) {
    return (
      <FormFrame header={header}>
        <Loader size="large" style={LoaderStyle} />
      </FormFrame>
    );
  }
  const {method, isPhoneVerified, backupCodes} = security;
  return method ? (
    <ActiveSecurity {...{header, method, isPhoneVerified, backupCodes}} />
  ) : (
    <ChooseSecurity {...{header, isPhoneVerified}} />
  );
}
