/*
 * Turns the device's position into an address and hands it to the caller. The look-up runs on
 * mount, and once more when the app becomes active after a trip to the settings that began in the
 * dialog here.
 */
import {useEffect, useEffectEvent, useRef} from 'react';
import {Alert, AppState, Linking} from 'react-native';
import {useNewestAnswer} from '@/api/hooks/requests';
import {findPosition} from '@/foundation/platform/position';
import {onPlaceSelected, type PlaceAddress} from '@/widgets/address/places';

/** Looks up the address at the device's position. Offers to open the settings when location access is denied. */
export function useCurrentAddress(onAddress: (place: PlaceAddress) => void) {
  const ask = useNewestAnswer();
  const isInSettings = useRef(false);

  const offerSettings = () =>
    Alert.alert('Confirmation!!', 'Do you want to allow access to location permissions now?', [
      {text: 'No', style: 'destructive'},
      {
        text: 'Yes',
        onPress: () => {
          // Set before the settings open, and taken back if they can't be opened, so an unrelated
          // return starts no look-up.
          isInSettings.current = true;
          Linking.openSettings().catch(() => (isInSettings.current = false));
        },
      },
    ]);

  // As an effect event it calls the newest onAddress, although the effect below runs with an empty
  // dependency list.
  const lookUp = useEffectEvent(async () => {
    // A failed search becomes undefined and ends quietly; 'refused' alone leads to the dialog.
    const position = await ask(() => findPosition().catch(() => undefined));
    if (position === 'refused') offerSettings();
    else if (position) {
      const place = await ask(() => onPlaceSelected(position));
      if (place) onAddress(place);
    }
  });

  useEffect(() => {
    void lookUp();
    const listener = AppState.addEventListener('change', (state) => {
      if (state !== 'active' || !isInSettings.current) return;
      // Reset first, so one trip causes one look-up.
      isInSettings.current = false;
      void lookUp();
    });
    return () => listener.remove();
  }, []);
}
