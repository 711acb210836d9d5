import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {fireEvent} from '@/foundation/platform/appEvents';
import {navigate} from '@/foundation/platform/navigation';
import {isEmployer, TestIDType} from '@/foundation/theme/constants';
import {CardStyles, TextStyle} from '@/foundation/theme/theme';
import type {Blockers} from './blockers';

const JOBS_WITH_VAULTRA_FUNDS = 2;

function openFundedJobs() {
  // A list that is already mounted does not re-read its parameters.
  fireEvent('FilterWorkRoomList', undefined, JOBS_WITH_VAULTRA_FUNDS);
  navigate(isEmployer ? 'Manage' : 'Jobs', {jobType: JOBS_WITH_VAULTRA_FUNDS});
}

export const BlockerList = ({hasVaultra, hasCashAccount, hasTransaction}: Blockers) => (
  <>
    <Text role="heading" style={TextStyle.BOLD_LARGE}>
      Please complete the following before deleting the account:
    </Text>
    {hasVaultra && (
      <Blocker
        name="Vaultra"
        text={
          isEmployer
            ? 'Approve work to pay the Freelancer or request a refund of Vaultra funds.'
            : 'Ask the Employer to approve work for payment or issue a refund to the Employer.'
        }
      >
        <TextLink
          size="medium"
          title="Manage Vaultra Requests"
          icon="external-link"
          onPress={openFundedJobs}
          name="Vaultra"
          style={styles.link}
        />
      </Blocker>
    )}
    {hasCashAccount && (
      <Blocker name="CashAccount" text="Transfer all funds out of your Cash Account">
        <TextLink
          size="medium"
          title="Go to Cash Account"
          icon="external-link"
          onPress={() => navigate('CashAccountHistory')}
          name="CashAccount"
          style={styles.link}
        />
      </Blocker>
    )}
    {hasTransaction && (
      <Blocker name="Txn" text="There shouldn't be any withdrawals or fund transfer requests under process." />
    )}
  </>
);

const Blocker = ({name, text, children}: {name: string; text: string; children?: ReactNode}) => (
  <View style={styles.blocker} testID={TestIDType.View + name}>
    <Text style={TextStyle.REGULAR_LARGE}>{text}</Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  blocker: {...CardStyles.outlinedCard, marginTop: 16, padding: 16},
  // The link's touch target reaches into the card's padding.
  link: {marginBottom: -12},
});
