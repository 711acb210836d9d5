import {useEffect, useState} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {DropDownPicker} from '@/foundation/controls/DropDownPicker';
import {Loader} from '@/foundation/controls/Loader';
import {RuvoLabelTextInput} from '@/foundation/controls/RuvoLabelTextInput';
import {RuvoLoadingButton} from '@/foundation/controls/RuvoLoadingButton';
import {RuvoOutlineButton} from '@/foundation/controls/RuvoOutlineButton';
import {SheetFrame} from '@/foundation/controls/SheetFrame';
import {fireEvent} from '@/foundation/platform/appEvents';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {TestIDType} from '@/foundation/theme/constants';
import {LoaderStyle, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {errorText, hasFailed} from '@/api/http/clients';
import {JobsService} from '@/api/JobsService';
import type {OpenJob} from '@/api/records/jobs';
import type {JobInfo} from '../shared/jobInfo';
import type {QuoteInfo} from '../shared/quoteInfo';
import {useHireForm} from './useHireForm';

interface Props {
  /** The job of the open quote. */
  jobInfo: JobInfo;
  quoteInfo: QuoteInfo;
  /** Shows the success message on the screen below. */
  showMessage: () => void;
}

/** Hires the quote's freelancer for another of the employer's jobs. */
export function HireForPrevJobComponent({jobInfo, quoteInfo, showMessage}: Props) {
  const snackBar = useSnackBar();
  const [jobs, setJobs] = useState<OpenJob[]>();

  const {ProjectID} = jobInfo;
  const {RuvoId} = quoteInfo;
  useEffect(() => {
    JobsService.getAllPreviousJobs(RuvoId, ProjectID!).then((answer) => {
      if (hasFailed(answer)) snackBar.show({message: errorText(answer)});
      setJobs((!hasFailed(answer) && answer.data.Data) || []);
    });
  }, [RuvoId, ProjectID, snackBar]);

  const form = useHireForm<{job?: OpenJob; message: string}, unknown>({
    values: {message: ''},
    checks: {job: (job) => !job && 'Please select a job'},
    send: ({job, message}) =>
      JobsService.hireForPrevJob({
        JobID: job!.ProjectID,
        isJobApproved: true,
        Message: message,
        FreelancerIds: [RuvoId],
      }),
    onDone() {
      fireEvent('LoadHireJobs');
      showMessage();
    },
  });
  const {job, message} = form.values;

  return (
    <SheetFrame
      title={`Hire ${jobInfo.Title} for a Previous Job`}
      titleTestID={TestIDType.Text + 'HFPTitle'}
      actions={
        <>
          <RuvoOutlineButton
            title="Cancel"
            disabled={!jobs || form.isSubmitting}
            onPress={form.close}
            testID={TestIDType.Action + 'HFPCancel'}
          />
          <RuvoLoadingButton
            title="Hire"
            disabled={!jobs}
            isLoading={form.isSubmitting}
            onPress={form.submit}
            testID={TestIDType.Action + 'HFPHire'}
          />
        </>
      }
    >
      {jobs ? (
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
            label="Add a message"
            marginTop={20}
            placeholder="Type your message..."
            value={message}
            onChangeText={(text) => form.set({message: text})}
            multiline
            maxLength={5000}
            textAlignVertical="top"
            style={styles.message}
            testID={TestIDType.TextInput + 'HFPMsg'}
          />
        </ScrollView>
      ) : (
        <Loader size="large" style={LoaderStyle} />
      )}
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
