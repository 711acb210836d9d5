import {resetKeychain} from '@/foundation/platform/secureSlots';
import {setItem} from '@/foundation/platform/storage';

/** Deletes the credentials kept for biometric sign-in and turns it off, for example once they are out of date. */
export async function removeBiometricLogIn() {
  await Promise.allSettled([resetKeychain(), setItem('_deviceAuthEnabled', 'false')]);
}
