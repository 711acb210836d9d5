import {Pressable, StyleSheet, Text, View} from 'react-native';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {date} from '@/foundation/helpers/dates';
import {currency} from '@/foundation/helpers/money';
import {goBack, navigate, type ScreenProps} from '@/foundation/platform/navigation';
import {settings} from '@/foundation/platform/settings';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {Bullet} from '../shared/Bullet';
import {SectionHeading} from '../shared/SectionHeading';
import {textStyles} from '../shared/textStyles';
import {transferTerms} from '../shared/transferTerms';
import {WireTransferLink} from '../shared/WireTransferKnowMore';
import {TransferView} from './TransferView';

const questions = {
  'When can I expect the Cash Account to be funded?':
    'Wire and ACH transfers are normally applied to your account within 2-5 business days. Checks will be applied to your account within 3 business days after receipt.',
  'Can I use the money in the Cash Account to pay other invoices?':
    'If you have not specified where funds should be directed or if extra funds are sent, you can use funds in your Cash Account to pay other invoices.',
  'Do I have to wire transfer the exact amount?':
    'To account for bank fees, please add $20 to your total if you are sending funds from a bank outside the US. Add $10 if you are sending funds from a US bank.',
};

type Params = ScreenProps<'WireTransferResultScreen'>['route']['params'];

/** How to send the money that a checkout has announced. */
export function WireTransferResultScreen({route: {params}}: ScreenProps<'WireTransferResultScreen'>) {
  const referenceId = params.referenceId || '(please contact us)';
  const isPartlyPaid = params.partiallyPaidAmount > 0;

  return (
    <FormFrame
      backgroundColor={RuvoColor.GREY100}
      header={
        <>
          <BackButtonHeader
            title="Transfer Details"
            subTitle={`Reference ID: ${referenceId}`}
            showBackButton={false}
            increaseMiddleSpace
            rightOptions={[{icon: 'cross', onPress: goBack, testID: TestIDType.Action + 'Cross'}]}
          />
          {isPartlyPaid && <PaidBanner {...params} />}
        </>
      }
    >
      <View style={styles.column} testID={TestIDType.List + 'WT'}>
        <View style={styles.intro} testID={TestIDType.View + (isPartlyPaid ? 'PartialyPaid' : 'NotPaid')}>
          {!isPartlyPaid && <Text style={textStyles.heading}>Your transaction is not yet complete</Text>}
          <Text style={TextStyle.REGULAR_MEDIUM}>
            To complete your transaction, we must receive your transfer of{' '}
            <Text style={TextStyle.MEDIUM_MEDIUM}>{currency(params.amountToPay)}</Text> in our bank account by{' '}
            {date(params.payDate, 'shortDate')} to fund your Cash Account.
          </Text>
        </View>
        <WaysToSend referenceId={referenceId} />
        <View style={styles.note}>
          <Text style={TextStyle.MEDIUM_MEDIUM}>Note:</Text>
          <Bullet>
            Include Reference Id: {referenceId} in the reference or remarks section when initiating the transfer.
          </Bullet>
          <Bullet>Funds received by Ruvo will be added to your Cash Account and applied as specified.</Bullet>
          <WireTransferLink title="What happens next?" />
        </View>
        <SectionHeading title="FAQs" />
        {Object.entries(questions).map(([question, answer]) => (
          <TransferView key={question} title={question}>
            <Text style={TextStyle.REGULAR_MEDIUM}>{answer}</Text>
          </TransferView>
        ))}
      </View>
    </FormFrame>
  );
}

function PaidBanner({partiallyPaidAmount, BatchID, ReasonType}: Params) {
  return (
    <Pressable
      role={BatchID ? 'button' : undefined}
      disabled={!BatchID}
      onPress={() => BatchID && navigate('CashAccountTxnDetails', {IsExternalReceipt: false, ReasonType, BatchID})}
      style={styles.banner}
      testID={TestIDType.Action + 'PartialyPaid'}
    >
      <Text style={styles.bannerText}>
        Payment of {currency(partiallyPaidAmount)} received.
        {!!BatchID && <Text style={styles.bannerLink}> Click here to view details</Text>}
      </Text>
    </Pressable>
  );
}

function WaysToSend({referenceId}: {referenceId: string}) {
  const reference = <Fact label="Reference ID" value={`${referenceId} (To be included in the remarks)`} />;
  const routing = <Fact label="Routing" value={settings.TRANSFER_ROUTING_NUMBER} />;
  const account = <Fact label="Account Number" value={settings.TRANSFER_ACCOUNT_NUMBER} />;
  return (
    <>
      <TransferView title="Wire Transfers" subTitle={transferTerms.wire}>
        {reference}
        <Fact label="Account Holder" value={settings.TRANSFER_ACCOUNT_HOLDER} />
        <Fact label="Bank Name" value={settings.TRANSFER_BANK_NAME} />
        {routing}
        <Fact label="SWIFT" value={settings.TRANSFER_SWIFT_CODE} />
        {account}
        <Fact label="Bank Address" value={settings.TRANSFER_BANK_ADDRESS} />
        <Text style={textStyles.note}>
          Please ensure the Wire Transfer fee is added to the total amount before initiating transfer.
        </Text>
      </TransferView>
      <TransferView title="ACH" subTitle={transferTerms.ach}>
        {reference}
        {routing}
        {account}
      </TransferView>
      <TransferView title="Check" subTitle={transferTerms.check}>
        <Bullet>Make all checks payable to {settings.TRANSFER_ACCOUNT_HOLDER}</Bullet>
        <Bullet>Make sure to include Reference ID: {referenceId} in the memo area</Bullet>
        <Bullet>Mailing Address</Bullet>
        <Text selectable style={styles.address}>
          Attn: Accounts Receivable{'\n'}
          {settings.OPERATOR_ADDRESS}
        </Text>
        <Bullet>There is a $35 charge for returned checks</Bullet>
      </TransferView>
    </>
  );
}

const Fact = ({label, value}: {label: string; value: string}) => (
  <View style={styles.fact}>
    <Text style={styles.label}>{label}</Text>
    <Text selectable style={styles.value}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  column: {gap: 12},
  intro: {gap: 8, marginBottom: 4},
  banner: {paddingHorizontal: 16, paddingVertical: 12, backgroundColor: RuvoColor.LIGHT_BLUE},
  bannerText: {...TextStyle.REGULAR_MEDIUM, textAlign: 'center'},
  bannerLink: {color: RuvoColor.PRIMARY},
  note: {
    gap: 8,
    marginBottom: 12,
    padding: 16,
    paddingBottom: 4,
    borderRadius: 4,
    backgroundColor: RuvoColor.LIGHT_BLUE,
  },
  address: {...TextStyle.MEDIUM_MEDIUM, paddingStart: 24},
  fact: {flexDirection: 'row', gap: 8},
  label: {...textStyles.note, width: 110},
  value: {...TextStyle.MEDIUM_MEDIUM, flex: 1},
});
