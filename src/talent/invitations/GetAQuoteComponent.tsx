import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {DropDownPicker} from '@/foundation/controls/fields/DropDownPicker';
import {Loader} from '@/foundation/controls/status/Loader';
import {LoadFailed} from '@/foundation/controls/status/LoadFailed';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {RuvoOutlineIconButton} from '@/foundation/controls/buttons/RuvoOutlineIconButton';
import {SheetFormButtons} from '@/foundation/controls/forms/SheetFormButtons';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {useScrollToEndOnKeyboard} from '@/foundation/overlays/useScrollToEndOnKeyboard';
import {TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, LoaderStyle, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {useGetAQuote, type Invitation} from './useGetAQuote';

interface Props extends Invitation {
  onQuoteSent: (isJobApproved: boolean) => void;
}

/** Invites a freelancer to quote on one of the employer's jobs, or rehires them for it. */
export function GetAQuoteComponent({onQuoteSent, ...invitation}: Props) {
  const {jobs, form, createJob} = useGetAQuote(invitation, onQuoteSent);
  const scrollView = useScrollToEndOnKeyboard(200);
  const title = invitation.isRehire ? 'Rehire' : 'Get a Quote';
  const chosen = form.values.job;

  return (
    <SheetFrame
      title={title}
      titleTestID={TestIDType.Text + 'QuoteTitle'}
      actions={
        <SheetFormButtons
          form={form}
          title={title}
          disabled={!chosen}
          cancelTestID={TestIDType.Action + 'GQCancel'}
          testID={TestIDType.Action + 'GQSubmit'}
        />
      }
    >
      <ScrollView ref={scrollView} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
        <Text style={styles.caption}>Selected Freelancers</Text>
        <Text style={TextStyle.BOLD_LARGE} testID={TestIDType.Text + 'FLName'}>
          {invitation.freelancerScreenName}
        </Text>
        {jobs.isLoading ? (
          <Loader size="large" style={LoaderStyle} />
        ) : (
          <View>
            <Text style={styles.label}>Select a Job</Text>
            {jobs.error ? (
              <LoadFailed error={jobs.error} onRetry={jobs.reload} />
            ) : (
              <DropDownPicker
                aria-label="Select a Job"
                data={jobs.data?.map((job) => ({...job, label: `${job.Title} ( ${job.ProjectID} )`}))}
                valueField="ProjectID"
                defaultValue={chosen?.ProjectID}
                onChange={(job) => form.set({job})}
                placeholder="Select an existing Job"
                emptyListText="You don't have any other existing jobs to choose from"
                disable={form.isSubmitting}
                testID={TestIDType.DropDown + 'ExistingJobs'}
              />
            )}
            <Text style={styles.or}>OR</Text>
            <View style={CommonStyles.row}>
              <RuvoOutlineIconButton
                title="Create New Job"
                icon="add"
                disabled={form.isSubmitting}
                onPress={createJob}
                testID={TestIDType.Action + 'CreateNewJob'}
              />
            </View>
            {chosen && (
              <RuvoLabelTextInput
                {...form.field('Message')}
                label="Send a Message (Optional)"
                multiline
                numberOfLines={9}
                textAlignVertical="top"
                maxLength={5000}
                testID={TestIDType.TextInput + 'Message'}
              />
            )}
          </View>
        )}
      </ScrollView>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  body: {flexGrow: 1, paddingHorizontal: 16, paddingVertical: 12},
  caption: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400, marginBottom: 4},
  label: {...TextStyle.MEDIUM_MEDIUM, marginTop: 24, marginBottom: 8},
  or: {...TextStyle.REGULAR_MEDIUM, marginVertical: 12, color: RuvoColor.GREY400, textAlign: 'center'},
});
