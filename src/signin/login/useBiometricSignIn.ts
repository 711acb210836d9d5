/*
 * Runs two independent jobs on mount: it probes the device to decide whether a switch is offered,
 * and reads the stored setting to decide whether to sign in at once. Credentials that are found go
 * to the caller's signIn; the hook itself sends nothing.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {askForBiometry, probeBiometricSensor} from '@/foundation/platform/biometry';
import {errorFacts, Sentry} from '@/foundation/platform/crashReports';
import {fetchKeyChain, supportedBiometryType} from '@/foundation/platform/secureSlots';
import {getItem} from '@/foundation/platform/storage';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {isAndroid} from '@/foundation/theme/constants';

/**
 * The fixed fingerprint makes Sentry group these events together, whatever the error; the details
 * are in extra.
 */
const report = (error: unknown) =>
  Sentry.captureEvent({message: 'Abort SIGABRT', fingerprint: ['tgkill'], extra: {error: errorFacts(error)}});

interface Credentials {
  username: string;
  password: string;
}

const probeDevice = async () => ({
  /** The biometry type that can protect the stored credentials. */
  storageType: await supportedBiometryType(),
  sensor: await probeBiometricSensor(),
});
type Device = Partial<Awaited<ReturnType<typeof probeDevice>>>;

/** Signs in on mount with the credentials in the biometric slot, and manages the switch that enables this. */
export function useBiometricSignIn(signIn: (credentials: Credentials) => void) {
  const snackBar = useSnackBar();
  const [isOn, setIsOn] = useState(false);
  // Empty until the probe succeeds, so isOffered is false at first and stays false if the probe
  // fails.
  const [{storageType, sensor}, setDevice] = useState<Device>({});

  // An effect event sees the current signIn without making the mount effect run again on each
  // render.
  const signInWithKeychain = useEffectEvent(() => {
    setIsOn(true);
    // Finding no credentials leaves the switch on; a failed read turns it off.
    fetchKeyChain().then(
      (credentials) => credentials && signIn(credentials),
      () => setIsOn(false),
    );
  });

  useEffect(() => {
    probeDevice().then(setDevice, report);
    getItem('_deviceAuthEnabled').then((isEnabled) => {
      // The setting is stored as text, so it is compared with 'true'.
      if (isEnabled === 'true') signInWithKeychain();
    });
  }, []);

  /** The credentials are only stored by the next successful log-in. */
  async function toggle() {
    if (isOn) {
      setIsOn(false);
    } else if (storageType) {
      try {
        // A false answer leaves the switch off without a message.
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
