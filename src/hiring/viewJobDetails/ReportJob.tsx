/*
 * Loads the possible reasons for a report, lets the user choose one and add a note, and sends both
 * for the given job. Two states work side by side: the request holds the list and its loading or
 * failure, while the form holds the chosen id and the text. The buttons read the form, and the
 * list marks the reason whose id equals the form's, so at most one can be selected. A successful
 * report ends in onReported.
 */
import {Pressable, ScrollView, StyleSheet, Text} from 'react-native';
import {useRequest} from '@/api/hooks/useRequest';
import {useSheetForm} from '@/api/hooks/useSheetForm';
import {SheetFormButtons} from '@/foundation/controls/forms/SheetFormButtons';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import {ChoiceMark} from '@/foundation/controls/fields/ChoiceMark';
import {RuvoTextInput} from '@/foundation/controls/fields/RuvoTextInput';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {useScrollToEndOnKeyboard} from '@/foundation/overlays/useScrollToEndOnKeyboard';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {hasFailed} from '@/api/http/clients';
import {FreelancersService} from '@/api/FreelancersService';
import type {ReportReason} from '@/api/records/freelancers';

/**
 * onReported runs after the report has been sent successfully, not on Cancel or a failure.
 */
interface Props {
  JobId: number;
  onReported: () => void;
}

/** Reports a job to the marketplace. */
export function ReportJob({JobId, onReported}: Props) {
  // Attached to the ScrollView below, since the text field sits under the reasons, where the
  // keyboard could cover it.
  const page = useScrollToEndOnKeyboard();

  const request = useRequest(async (cancelToken) => {
    const answer = await FreelancersService.getReportJobReasons(cancelToken);
    // A failed answer is passed on as it is, so WhenLoaded can show it. Otherwise reasons with
    // null Details are left out: selecting one would print its name followed by ": null".
    return hasFailed(answer) ? answer : {data: answer.data.filter(({Details}) => Details !== null)};
  });

  // reasonId 0 means that nothing is chosen yet, and it keeps Continue disabled. This relies on no
  // real reason having the id 0. The text is optional and goes out as an empty string if left
  // blank.
  const form = useSheetForm({
    initialValues: {reasonId: 0, text: ''},
    send: ({reasonId, text}) => FreelancersService.reportJob({jobID: JobId, reasonID: reasonId, otherReason: text}),
    onSuccess: onReported,
  });

  // The buttons wait for loading to end. After a failed load there is no reason to choose, so
  // Continue stays disabled while Cancel is still offered.
  return (
    <SheetFrame
      title="Report this Job"
      actions={
        !request.isLoading && (
          <SheetFormButtons
            form={form}
            title="Continue"
            disabled={!form.values.reasonId}
            testID={TestIDType.Action + 'RJContinue'}
            cancelTestID={TestIDType.Action + 'RJCancel'}
          />
        )
      }
    >
      <Text style={styles.question}>Please select a reason for reporting this job</Text>
      <WhenLoaded request={request}>
        {(reasons) => (
          <ScrollView ref={page} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
            {reasons.map((reason) => (
              <Reason
                key={reason.ID}
                reason={reason}
                isSelected={reason.ID === form.values.reasonId}
                onPress={() => form.set({reasonId: reason.ID})}
              />
            ))}
            <Text role="heading" style={styles.heading}>
              Additional Information
            </Text>
            <RuvoTextInput
              {...form.field('text')}
              aria-label="Additional Information"
              placeholder="Explain further..."
              multiline
              numberOfLines={5}
              textAlignVertical="top"
              maxLength={250}
              showCharCount
              testID={TestIDType.TextInput + 'RJText'}
            />
          </ScrollView>
        )}
      </WhenLoaded>
    </SheetFrame>
  );
}

/** The selected reason expands to show its details. */
const Reason = ({reason, isSelected, onPress}: {reason: ReportReason; isSelected: boolean; onPress: () => void}) => (
  <Pressable
    role="radio"
    aria-checked={isSelected}
    onPress={onPress}
    style={styles.reason}
    testID={`${TestIDType.RadioButton}Reason${reason.ID}`}
  >
    <ChoiceMark kind="radio" isSelected={isSelected} />
    <Text style={styles.reasonText}>
      <Text style={TextStyle.MEDIUM_MEDIUM}>{reason.Name}</Text>
      {isSelected && `: ${reason.Details}`}
      {isSelected && !!reason.MoreDetails && <Text style={styles.details}>{`\n\n${reason.MoreDetails}`}</Text>}
    </Text>
  </Pressable>
);

/**
 * `flex: 1` on reasonText makes long details wrap beside the radio mark instead of running past
 * the row's edge.
 */
const styles = StyleSheet.create({
  question: {...TextStyle.REGULAR_MEDIUM, paddingHorizontal: 16, paddingBottom: 12},
  page: {paddingHorizontal: 16, paddingBottom: 24},
  reason: {
    flexDirection: 'row',
    gap: 8,
    paddingVertical: 14,
    borderBottomWidth: 1,
    borderBottomColor: RuvoColor.GREY200,
  },
  reasonText: {...TextStyle.REGULAR_MEDIUM, flex: 1},
  details: {color: RuvoColor.GREY400},
  heading: {...TextStyle.MEDIUM_MEDIUM, marginTop: 24, marginBottom: 8},
});
