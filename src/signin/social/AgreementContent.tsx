import {useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {RuvoButton} from '@/foundation/controls/RuvoButton';
import {RuvoOutlineButton} from '@/foundation/controls/RuvoOutlineButton';
import {SheetFrame} from '@/foundation/controls/SheetFrame';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {TestIDType} from '@/foundation/theme/constants';
import {ConsentLine} from '../shared/ConsentLine';
import {PolicyConsent} from '../shared/PolicyConsent';

export interface Agreement {
  wantsMails: boolean;
}

interface Props {
  /** Closes the sheet around it, with what was agreed to or without anything. */
  close: (agreement?: Agreement) => void;
}

/** What somebody agrees to before a network's profile becomes an account. */
export function AgreementContent({close}: Props) {
  const snackBar = useSnackBar();
  const [agrees, setAgrees] = useState(false);
  const [wantsMails, setWantsMails] = useState(false);

  function agree(isTicked: boolean) {
    setAgrees(isTicked);
    // It asks for this tick, and lies over the buttons.
    snackBar.dismiss();
  }

  function proceed() {
    if (agrees) close({wantsMails});
    else snackBar.show({message: 'Please review and agree to our terms and conditions and policies.'});
  }

  return (
    <SheetFrame
      title="Terms & Conditions"
      actions={
        <>
          <RuvoOutlineButton title="Cancel" onPress={() => close()} testID={TestIDType.Action + 'Cancel'} />
          <RuvoButton title="Continue" onPress={proceed} testID={TestIDType.Action + 'Continue'} />
        </>
      }
    >
      <ScrollView contentContainerStyle={styles.lines}>
        <PolicyConsent isTicked={agrees} onChange={agree} names={['Terms', 'SPP', 'STerms', 'SIPP']} />
        <ConsentLine
          isTicked={wantsMails}
          onChange={setWantsMails}
          label="Send me useful emails to help me get the most out of Ruvo."
          name="EmailConsent"
        />
      </ScrollView>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  lines: {paddingHorizontal: 16},
});
