/*
 * Shows what can be billed under the selected job's agreement and lets the user mark one milestone
 * or one task before continuing. The data, the choice and the actions come from `useInvoiceKind`;
 * this component only lays them out. Work outside the agreement has a button of its own, which
 * needs no choice and leaves the step at once.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Loader} from '@/foundation/controls/status/Loader';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor} from '@/foundation/theme/theme';
import {InvoiceStep} from '../frame/InvoiceStep';
import {stepStyles} from '../frame/stepStyles';
import {MilestoneRow, TaskRow} from './choiceRows';
import {useInvoiceKind} from './useInvoiceKind';

/** What to bill in a job with an agreement: a milestone, a task, or work outside the agreement. */
export function SelectInvoiceToCreate() {
  // `choose` replaces the whole choice, so picking a task drops the milestone and the reverse.
  // `milestone` and `task` are looked up in the loaded rows, which is why a task can be compared
  // by identity.
  const {choices, milestone, task, choose, isLoadingTasks, loadMoreTasks, submit, isSubmitting, billMiscellaneous} =
    useInvoiceKind();

  // While a submit runs, the rows and the miscellaneous button are disabled, so the choice can't
  // change under it. The loader takes the place of "Load More", which keeps the same page from
  // being requested twice. The miscellaneous block stands outside `WhenLoaded` and waits only for
  // loading to end, so it is there even if the request failed or there is nothing to choose.
  return (
    <InvoiceStep
      step={1}
      button={
        <RuvoLoadingButton
          title="Continue"
          disabled={!milestone && !task}
          isLoading={isSubmitting}
          onPress={submit}
          testID={TestIDType.Action + 'Continue'}
        />
      }
    >
      <WhenLoaded request={choices}>
        {({milestones, tasks, taskPage, taskPageCount}) => (
          <>
            {milestones.length > 0 && (
              <View style={stepStyles.group}>
                <Text style={stepStyles.heading}>Select the milestone</Text>
                {milestones.map((item, index) => (
                  <MilestoneRow
                    key={index}
                    item={item}
                    isSelected={item.MilestoneID === milestone?.MilestoneID}
                    disabled={isSubmitting}
                    onPress={() => choose({MilestoneID: item.MilestoneID})}
                  />
                ))}
              </View>
            )}
            {tasks.length > 0 && (
              <View style={stepStyles.group}>
                <Text style={stepStyles.heading}>Select a task</Text>
                {tasks.map((item) => (
                  <TaskRow
                    key={item.TaskID}
                    item={item}
                    isSelected={item === task}
                    disabled={isSubmitting}
                    onPress={() => choose({TaskID: item.TaskID})}
                  />
                ))}
                {isLoadingTasks ? (
                  <Loader style={styles.loader} />
                ) : (
                  taskPage < taskPageCount && <TextLink title="Load More" name="LoadMore" onPress={loadMoreTasks} />
                )}
              </View>
            )}
          </>
        )}
      </WhenLoaded>
      {!choices.isLoading && (
        <View style={styles.miscellaneous}>
          <View>
            <Text style={stepStyles.heading}>Billing for work outside your agreement?</Text>
            <Text style={stepStyles.note}>Create a miscellaneous invoice</Text>
          </View>
          <RuvoOutlineButton
            title="Create Invoice"
            disabled={isSubmitting}
            onPress={billMiscellaneous}
            testID={TestIDType.Action + 'MiscellaneousInvoice'}
          />
        </View>
      )}
    </InvoiceStep>
  );
}

const styles = StyleSheet.create({
  loader: {height: 44, justifyContent: 'center'},
  miscellaneous: {gap: 12, padding: 16, borderRadius: 8, backgroundColor: RuvoColor.BLUE_BACKGROUND},
});
