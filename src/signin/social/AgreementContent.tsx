/*
 * Collects consent in a sheet and hands it back through close; nothing is registered here. Two
 * ticks live in local state: the terms tick gates Continue, while the e-mail tick just travels
 * along as wantsEmails. Cancel calls close without an argument, so the caller tells the two
 * endings apart by whether an agreement arrives.
 */
import {useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {TestIDType} from '@/foundation/theme/constants';
import {ConsentLine} from '../shared/ConsentLine';
import {PolicyConsent} from '../shared/PolicyConsent';

/**
 * Its presence already means that the terms were accepted, so it carries just the optional choice.
 */
export interface Agreement {
  wantsEmails: boolean;
}

interface Props {
  /** Closes the sheet, with the agreement or, on cancel, without. */
  close: (agreement?: Agreement) => void;
}

/** The terms to accept before a social profile is registered as an account. */
export function AgreementContent({close}: Props) {
  const snackBar = useSnackBar();
  const [agrees, setAgrees] = useState(false);
  const [wantsEmails, setWantsEmails] = useState(false);

  function agree(isTicked: boolean) {
    setAgrees(isTicked);
    // The snack bar asks for this tick and covers the buttons.
    snackBar.dismiss();
  }

  // Without the terms tick the sheet stays open and a message asks for it, which agree() takes
  // away again. The e-mail tick is not required: left alone, the result is {wantsEmails: false}.
  function proceed() {
    if (agrees) close({wantsEmails});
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
          isTicked={wantsEmails}
          onChange={setWantsEmails}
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
