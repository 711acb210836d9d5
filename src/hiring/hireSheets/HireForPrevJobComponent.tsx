import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {useRequest} from '@/api/hooks/useRequest';
import {useSheetForm} from '@/api/hooks/useSheetForm';
import {unwrapList} from '@/api/http/guards';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import {SheetFormButtons} from '@/foundation/controls/forms/SheetFormButtons';
import {DropDownPicker} from '@/foundation/controls/fields/DropDownPicker';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {fireEvent} from '@/foundation/platform/appEvents';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {JobsService} from '@/api/JobsService';
import type {OpenJob} from '@/api/records/jobs';
import type {QuoteInfo} from '../shared/quoteInfo';
import type {TitledJob} from '../shared/useJobTitle';

interface Props {
  /** The job of the open quote. */
  jobInfo: TitledJob;
  quoteInfo: QuoteInfo;
  /** Shows the success message on the screen below. */
  showMessage: () => void;
}

/** Hires the quote's freelancer for another of the employer's jobs. */
export function HireForPrevJobComponent({jobInfo, quoteInfo, showMessage}: Props) {
  const {RuvoId} = quoteInfo;
  const previousJobs = useRequest(async (cancelToken) =>
    unwrapList(await JobsService.getAllPreviousJobs(RuvoId, jobInfo.ProjectID!, cancelToken)),
  );

  const form = useSheetForm({
    initialValues: {job: undefined as OpenJob | undefined, message: ''},
    checks: {job: (job) => !job && 'Please select a job'},
    send: ({job, message}) =>
      JobsService.hireForPrevJob({
        JobID: job!.ProjectID,
        isJobApproved: true,
        Message: message,
        FreelancerIds: [RuvoId],
      }),
    onSuccess() {
      fireEvent('LoadHireJobs');
      showMessage();
    },
    onInDoubt: () => fireEvent('LoadHireJobs'),
  });
  const {job} = form.values;

  return (
    <SheetFrame
      title={`Hire ${jobInfo.Title} for a Previous Job`}
      titleTestID={TestIDType.Text + 'HFPTitle'}
      actions={
        <SheetFormButtons
          form={form}
          title="Hire"
          disabled={!previousJobs.data}
          testID={TestIDType.Action + 'HFPHire'}
          cancelTestID={TestIDType.Action + 'HFPCancel'}
        />
      }
    >
      <WhenLoaded request={previousJobs}>
        {(jobs) => (
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
            <Text style={TextStyle.REGULAR_MEDIUM} testID={TestIDType.Text + 'HFPSubtitle'}>
              {quoteInfo.ScreenName} will be added to the WorkRoom:{' '}
              <Text style={TextStyle.MEDIUM_MEDIUM}>{(job ?? jobInfo).Title}</Text>
            </Text>
            <View style={styles.field}>
              <Text style={TextStyle.MEDIUM_MEDIUM}>
                Select Job<Text style={styles.star}> *</Text>
              </Text>
              <DropDownPicker
                data={jobs.map((one) => ({label: `${one.Title} (${one.ProjectID})`, value: one.ProjectID}))}
                defaultValue={job?.ProjectID}
                onChange={({value}) => form.set({job: jobs.find((one) => one.ProjectID === value)})}
                placeholder="Select an existing Job"
                emptyListText="You don't have any other existing jobs to choose from"
                errorMsg={form.messages.job}
                style={styles.picker}
                testID={TestIDType.DropDown + 'ExistingJobs'}
              />
            </View>
            <RuvoLabelTextInput
              {...form.field('message')}
              label="Add a message"
              marginTop={20}
              placeholder="Type your message..."
              multiline
              maxLength={5000}
              textAlignVertical="top"
              style={styles.message}
              testID={TestIDType.TextInput + 'HFPMsg'}
            />
          </ScrollView>
        )}
      </WhenLoaded>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  body: {paddingHorizontal: 16, paddingBottom: 24},
  field: {gap: 8, marginTop: 24},
  star: {color: RuvoColor.MILD_RED},
  picker: {backgroundColor: RuvoColor.GREYF6},
  message: {height: 100},
});
