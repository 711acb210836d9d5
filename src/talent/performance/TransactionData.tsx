/*
 * Turns one performance record into either a grid of six figures or a notice that there is no
 * performance data. The earnings of the last 12 months make that choice, and IDVStatus then
 * decides the notice's banner and wording. Nothing is loaded or kept here, so the output follows
 * from the record alone.
 */
import {memo} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import type {PerformanceRecord} from '@/api/records/freelancers';
import {currency} from '@/foundation/helpers/money';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {Section} from '../profile/Section';

/** Only the last 12 months decide whether there are figures to show, whatever was earned before. */
export const TransactionData = memo(function TransactionData({record}: {record: PerformanceRecord}) {
  // A missing value counts as 0, so null, 0 and negative earnings all lead to the notice, even
  // when EarningAllTime is, say, 5000.
  const lastYear = record.Earning12Month ?? 0;
  if (lastYear <= 0) return <NoPerformanceData isVerified={!!record.IDVStatus} />;

  // Each name is both the React key and the end of the test ID, so it must be unique in this list.
  // Missing amounts are formatted as 0, while MemberSince and NoOfEmployerWorkedFor are shown as
  // they come.
  const figures = [
    {label: 'Member Since', value: record.MemberSince, name: 'PRMemberSince'},
    {label: '12 Month Earning', value: currency(lastYear, 0), name: 'PREarnings12'},
    {label: 'All Time Earning', value: currency(record.EarningAllTime ?? 0, 0), name: 'PREarningsAll'},
    {label: 'Employers', value: record.NoOfEmployerWorkedFor, name: 'PRNoOfEmp'},
    {label: 'Invoices Paid', value: currency(record.NoOfPaidInvoices ?? 0, 0, false), name: 'PRInvoicesPaid'},
    {label: 'Largest Employer', value: currency(record.HighestEarningFromEmployer ?? 0, 0), name: 'PRHighEmp'},
  ];
  return (
    <Section title="All-Time Transaction Data" testID={TestIDType.View + 'PRTxnData'}>
      <View style={styles.figures}>
        {figures.map(({label, value, name}) => (
          <View key={name} style={styles.figure}>
            <Text style={styles.label}>{label}</Text>
            <Text style={TextStyle.BOLD_MEDIUM} testID={TestIDType.Text + name}>
              {value}
            </Text>
          </View>
        ))}
      </View>
    </Section>
  );
});

/**
 * The const assertion keeps each icon name a literal type, where a plain object would widen it to
 * string.
 */
const banners = {
  verified: {
    text: 'This Profile is Verified',
    icon: 'check-circle',
    color: RuvoColor.TILE_GREEN,
    backgroundColor: RuvoColor.PALE_GREEN,
  },
  pending: {
    text: 'Verification Pending',
    icon: 'alert',
    color: RuvoColor.MILD_RED,
    backgroundColor: RuvoColor.PALE_RED,
  },
} as const;

/**
 * Any truthy IDVStatus arrives as true, which picks the banner and also adds the second sentence
 * of the note.
 */
function NoPerformanceData({isVerified}: {isVerified: boolean}) {
  const {text, icon, color, backgroundColor} = banners[isVerified ? 'verified' : 'pending'];
  return (
    <Section testID={TestIDType.View + 'PRNoTxnData'}>
      <View style={[styles.banner, {backgroundColor}]}>
        <RuvoIcon name={icon} size={20} color={color} />
        <Text style={TextStyle.MEDIUM_MEDIUM} testID={TestIDType.Text + 'PRIDVText'}>
          {text}
        </Text>
      </View>
      <Text role="heading" style={styles.title}>
        No Performance Data
      </Text>
      <Text style={styles.note} testID={TestIDType.Text + 'PRNoPRText'}>
        The Freelancer is yet to complete their first job.
        {isVerified && '\nHowever, their profile is verified and they are set to begin work.'}
      </Text>
    </Section>
  );
}

/**
 * Three figures of 33.3% take 99.9% of a row, so the six fill two rows. The card's end padding is
 * 6 because each figure adds 6 of its own, which matches the 12 at the start.
 */
const styles = StyleSheet.create({
  figures: {...CardStyles.outlinedCard, flexDirection: 'row', flexWrap: 'wrap', rowGap: 16, padding: 12, paddingEnd: 6},
  figure: {width: '33.3%', justifyContent: 'space-between', gap: 4, paddingEnd: 6},
  label: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY400},
  banner: {flexDirection: 'row', alignItems: 'center', gap: 8, padding: 12, borderRadius: 4},
  title: {...TextStyle.BOLD_LARGE, marginTop: 38, textAlign: 'center'},
  note: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400, textAlign: 'center'},
});
