/*
 * Shows a form in which the employer describes a problem with a freelancer and sends it to the
 * server. The form hook holds the comment and the submission state, which enable or block the two
 * buttons. A success is recorded in the shared profile details before the opener is told, while a
 * failure shows an alert and leaves the form open.
 */
import {Alert, ScrollView, StyleSheet, Text} from 'react-native';
import {FreelancersService} from '@/api/FreelancersService';
import {useSheetForm} from '@/api/hooks/useSheetForm';
import {errorText} from '@/api/http/clients';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {RuvoOutlineLoadingButton} from '@/foundation/controls/buttons/RuvoOutlineLoadingButton';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {useFreelancerProfile} from './profileContext';

interface Props {
  RuvoId: number;
  ScreenName: string;
  /**
   * Called after a successful report, not after a cancel or a failure.
   */
  onReported: () => void;
}

/**
 * Must be rendered within the profile context: the id and name come as props, but the details to
 * update come from there.
 */
export function ReportFreelancer({RuvoId, ScreenName, onReported}: Props) {
  const {setFreelancersDetails} = useFreelancerProfile();
  const form = useSheetForm({
    initialValues: {comment: ''},
    // The comment goes out as typed, including spaces at either end.
    send: ({comment}) =>
      FreelancersService.reportFreelancer({RuvoID: RuvoId, ReportedFromPage: 1, UserComments: comment}),
    onSuccess() {
      // Clearing `CanReport` is what stops a second report from the same open profile. The
      // function form builds on the latest details, so a change made while the request was running
      // is kept.
      setFreelancersDetails((details) => ({...details, CanReport: false}));
      onReported();
    },
    // The comment is left alone, so pressing Report again sends the same text.
    onFailure: (failure) => Alert.alert(errorText(failure)),
  });

  return (
    <SheetFrame
      title="Report this Freelancer"
      actions={
        <>
          <RuvoOutlineButton
            title="Cancel"
            disabled={form.isSubmitting}
            onPress={form.cancel}
            testID={TestIDType.Action + 'CancelReportFL'}
          />
          <RuvoOutlineLoadingButton
            title="Report"
            buttonColor={RuvoColor.MILD_RED}
            disabled={!form.values.comment}
            isLoading={form.isSubmitting}
            onPress={form.submit}
            testID={TestIDType.Action + 'ReportFL'}
          />
        </>
      }
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
        <Text style={styles.label}>Selected Freelancer</Text>
        <Text style={TextStyle.BOLD_LARGE} testID={TestIDType.Text + 'ReportFLScreenName'}>
          {ScreenName}
        </Text>
        <RuvoLabelTextInput
          {...form.field('comment')}
          label="Share additional details that will help us review this Freelancer"
          placeholder="Type here..."
          multiline
          numberOfLines={8}
          textAlignVertical="top"
          maxLength={1000}
          testID={TestIDType.TextInput + 'ReportFL'}
        />
      </ScrollView>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  body: {paddingHorizontal: 16, paddingVertical: 12},
  label: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400, marginBottom: 4},
});
