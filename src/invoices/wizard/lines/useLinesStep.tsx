import {useRef, useState} from 'react';
import {Keyboard, type ScrollView} from 'react-native';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {navigate} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';

/** What the three kinds of lines step share. `findError` checks the lines, and returns "" to go on. */
export function useLinesStep(findError: () => string) {
  const ref = useRef<ScrollView>(null);
  const [banner, setBanner] = useState('');

  /** The banner is at the top, out of sight under a long list of lines. */
  function showBanner(text: string) {
    setBanner(text);
    if (text) ref.current?.scrollTo({y: 0});
  }

  function goOn() {
    Keyboard.dismiss();
    const error = findError();
    showBanner(error);
    if (!error) navigate('CreateInvoiceAttachments');
  }

  const button = <RuvoButton title="Continue" onPress={goOn} testID={TestIDType.Action + 'Continue'} />;
  return {showBanner, stepProps: {step: 2 as const, ref, banner, button}};
}
