import {StyleSheet, Text, View} from 'react-native';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {currency} from '@/foundation/helpers/money';
import {TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';
import {LabelledText} from '../shared/LabelledText';
import {SheetBody} from '../shared/SheetBody';
import type {CheckoutData} from './checkoutData';
import {checkoutStyles} from './checkoutStyles';

type Props = {vaultraAccounts: CheckoutData['JobVaultraSummaries']; close: () => void};

/** The Vaultra funds of each job in a payment; content of a sheet. */
export const MultiVaultraAccountDetails = ({vaultraAccounts, close}: Props) => (
  <SheetBody actions={<RuvoOutlineButton title="Close" onPress={close} />} testID={TestIDType.List + 'MultiVaultra'}>
    <Text role="heading" style={TextStyle.BOLD_XLARGE}>
      Vaultra Accounts
    </Text>
    {vaultraAccounts.map((job, index) => (
      <View key={index} style={checkoutStyles.box}>
        <LabelledText label="Freelancer" text={job.FreelancerScreenName} />
        <LabelledText label="Job Title" text={job.JobTitle} />
        <View style={styles.columns}>
          <View style={styles.invoices}>
            {job.InvoiceAmountById.map(({Key, Value}) => (
              <LabelledText key={Key} label="Invoice(s)" text={`${Key} (${currency(Value)})`} />
            ))}
          </View>
          <LabelledText label="Vaultra Available" text={currency(job.VaultraBalance)} align="right" />
        </View>
      </View>
    ))}
  </SheetBody>
);

const styles = StyleSheet.create({
  columns: {flexDirection: 'row', gap: 12},
  invoices: {flex: 1, gap: 12},
});
