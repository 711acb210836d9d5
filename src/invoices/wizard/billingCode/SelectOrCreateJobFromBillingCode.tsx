import {StyleSheet, Text, View} from 'react-native';
import type {PastEmployer} from '@/api/records/createInvoice';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoFlatList} from '@/foundation/controls/lists/RuvoFlatList';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {stepStyles} from '../frame/stepStyles';
import {EmployerSummary, SelectJobItem} from '../jobs/rows';
import {useAwardedJobs} from '../jobs/useAwardedJobs';
import {billingCodeSheet, billingCodeTitle, type OnJobSelected} from './billingCodeSheet';
import {CreateJobFromBillingCode} from './CreateJobFromBillingCode';

type Props = {employer: PastEmployer; onJobSelected: OnJobSelected};

/** Offers a new job of this employer, and those that the freelancer was hired for. */
export function SelectOrCreateJobFromBillingCode({employer, onJobSelected}: Props) {
  const sheet = useBottomSheet();
  const {items, listProps} = useAwardedJobs(0, employer.EmployerID ?? undefined);
  const name = employer.ScreenName ?? '';

  const createJob = () =>
    sheet.open(billingCodeSheet(460, <CreateJobFromBillingCode employer={employer} />, onJobSelected));

  return (
    <SheetFrame title={billingCodeTitle}>
      <RuvoFlatList
        {...listProps}
        // No pull to refresh inside a sheet.
        onRefresh={undefined}
        renderItem={({item}) => <SelectJobItem item={item} onPress={() => sheet.close(item)} />}
        ListHeaderComponent={
          <View style={styles.header}>
            <View style={stepStyles.row}>
              <EmployerSummary employer={employer} />
            </View>
            <View style={stepStyles.group}>
              <Text style={stepStyles.heading}>{`Bill ${name} for a New Job`}</Text>
              <RuvoButton
                title="Create a New Job & Invoice"
                onPress={createJob}
                testID={TestIDType.Action + 'NewJob'}
              />
            </View>
            {items.length > 0 && <Text style={stepStyles.heading}>{`Or select job posted by ${name}`}</Text>}
          </View>
        }
      />
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  header: {gap: 20, paddingHorizontal: 16},
});
