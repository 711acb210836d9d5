import {useEffect, useRef, useState} from 'react';
import {Pressable, ScrollView, StyleSheet, Text} from 'react-native';
import {ChoiceMark} from '@/foundation/controls/ChoiceMark';
import {Loader} from '@/foundation/controls/Loader';
import {RuvoLoadingButton} from '@/foundation/controls/RuvoLoadingButton';
import {RuvoOutlineButton} from '@/foundation/controls/RuvoOutlineButton';
import {RuvoTextInput} from '@/foundation/controls/RuvoTextInput';
import {SheetFrame} from '@/foundation/controls/SheetFrame';
import {useForm} from '@/foundation/controls/useForm';
import {useNewestAnswer} from '@/api/hooks/requests';
import {useKeyboardHeight} from '@/foundation/platform/useKeyboardHeight';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {TestIDType} from '@/foundation/theme/constants';
import {LoaderStyle, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {errorText, hasFailed} from '@/api/http/clients';
import {FreelancersService} from '@/api/FreelancersService';
import type {ReportReason} from '@/api/records/freelancers';

interface Props {
  JobId: number;
  onReported: () => void;
}

/** Reports a job to the marketplace. */
export function ReportJob({JobId, onReported}: Props) {
  const sheet = useBottomSheet();
  const snackBar = useSnackBar();
  const reasons = useReasons();
  const page = useRef<ScrollView>(null);
  const keyboard = useKeyboardHeight();

  const form = useForm({
    values: {reasonId: 0, text: ''},
    async submit({reasonId, text}) {
      const answer = await FreelancersService.reportJob({jobID: JobId, reasonID: reasonId, otherReason: text});
      if (hasFailed(answer)) {
        snackBar.show({message: errorText(answer)});
        return;
      }
      sheet.close();
      onReported();
    },
  });

  // Keeps the text field, which is at the end, above the keyboard.
  useEffect(() => {
    if (!keyboard) return;
    const timer = setTimeout(() => page.current?.scrollToEnd(), 100);
    return () => clearTimeout(timer);
  }, [keyboard]);

  return (
    <SheetFrame
      title="Report this Job"
      actions={
        reasons && (
          <>
            <RuvoOutlineButton
              title="Cancel"
              disabled={form.isSubmitting}
              onPress={() => sheet.close()}
              testID={TestIDType.Action + 'RJCancel'}
            />
            <RuvoLoadingButton
              title="Continue"
              disabled={!form.values.reasonId}
              isLoading={form.isSubmitting}
              onPress={form.submit}
              testID={TestIDType.Action + 'RJContinue'}
            />
          </>
        )
      }
    >
      <Text style={styles.question}>Please select a reason for reporting this job</Text>
      {reasons ? (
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
      ) : (
        <Loader size="large" style={LoaderStyle} />
      )}
    </SheetFrame>
  );
}

/** Undefined while they load. */
function useReasons() {
  const ask = useNewestAnswer();
  const [reasons, setReasons] = useState<ReportReason[]>();
  useEffect(() => {
    ask((token) => FreelancersService.getReportJobReasons(token)).then((answer) => {
      if (answer) setReasons(hasFailed(answer) ? [] : answer.data.filter(({Details}) => Details !== null));
    });
  }, [ask]);
  return reasons;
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
