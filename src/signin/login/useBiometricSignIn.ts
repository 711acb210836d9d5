import {useEffect, useEffectEvent, useState} from 'react';
import {askForBiometry, probeBiometricSensor} from '@/foundation/platform/biometry';
import {errorFacts, Sentry} from '@/foundation/platform/crashReports';
import {fetchKeyChain, supportedBiometryType} from '@/foundation/platform/secureSlots';
import {getItem} from '@/foundation/platform/storage';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {isAndroid} from '@/foundation/theme/constants';

const report = (error: unknown) =>
  Sentry.captureEvent({message: 'Abort SIGABRT', fingerprint: ['tgkill'], extra: {error: errorFacts(error)}});

interface Credentials {
  username: string;
  password: string;
}

const probePhone = async () => ({
  /** What can guard a stored log-in. */
  storageType: await supportedBiometryType(),
  sensor: await probeBiometricSensor(),
});
type Phone = Partial<Awaited<ReturnType<typeof probePhone>>>;

/** Signs in with what an earlier log-in left behind the phone's biometry, and lets the user ask for that. */
export function useBiometricSignIn(signIn: (credentials: Credentials) => void) {
  const snackBar = useSnackBar();
  const [isOn, setIsOn] = useState(false);
  const [{storageType, sensor}, setPhone] = useState<Phone>({});

  const signInAtOnce = useEffectEvent(() => {
    setIsOn(true);
    fetchKeyChain().then(
      (credentials) => credentials && signIn(credentials),
      () => setIsOn(false),
    );
  });

  useEffect(() => {
    probePhone().then(setPhone, report);
    getItem('_deviceAuthEnabled').then((isEnabled) => {
      if (isEnabled === 'true') signInAtOnce();
    });
  }, []);

  /** Nothing is stored yet: the next successful log-in does that. */
  async function toggle() {
    if (isOn) {
      setIsOn(false);
    } else if (storageType) {
      try {
        setIsOn(await askForBiometry('Authentication Needed'));
      } catch (error) {
        report(error);
        snackBar.show({message: 'Verification failed! Try again later.'});
      }
    } else {
      snackBar.show({
        message: sensor?.state === 'notEnrolled' ? 'No Fingerprint found.' : 'No FaceId or Touchid found.',
      });
    }
  }

  return {
    isOn,
    isOffered: !!sensor && sensor.state !== 'none',
    type: storageType ?? sensor?.type ?? (isAndroid ? 'Fingerprint' : 'FaceId'),
    toggle,
  };
}
