import {useEffect, useEffectEvent} from 'react';
import {onSms} from '@/foundation/platform/device';

/** Reports each code that arrives by SMS while mounted. iOS and browsers autofill codes themselves. */
export function useAndroidOTP(onCode: (code: string) => void, length = 6) {
  const read = useEffectEvent((message: string) => {
    const found = new RegExp(`[0-9]{${length}}`).exec(message);
    if (found) onCode(found[0]);
  });
  useEffect(() => onSms((message) => read(message)), []);
}
