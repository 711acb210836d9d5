import {Alert, Pressable, ScrollView, StyleSheet, Text, View} from 'react-native';
import {useSheetForm} from '@/api/hooks/useSheetForm';
import {errorText} from '@/api/http/clients';
import {InvoicesService} from '@/api/InvoicesService';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {SheetFormButtons} from '@/foundation/controls/forms/SheetFormButtons';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

interface Props {
  feedbackInvoiceID: number;
  /** The other party, in both editions. */
  freelancerScreenName: string;
  onSent: (isPositive: boolean) => void;
}

export function LeaveFeedbackComponent({feedbackInvoiceID, freelancerScreenName, onSent}: Props) {
  const form = useSheetForm({
    initialValues: {isPositive: true, comment: ''},
    send: ({isPositive, comment}) => InvoicesService.leaveFeedback(feedbackInvoiceID, isPositive, comment),
    onSuccess: (_, {isPositive}) => onSent(isPositive),
    onFailure: (failure) => Alert.alert(errorText(failure)),
  });
  const {isPositive} = form.values;

  return (
    <SheetFrame
      title="Leave Feedback"
      actions={<SheetFormButtons form={form} title="Submit" testID={TestIDType.Action + 'SubmitFeedback'} />}
    >
      <ScrollView contentContainerStyle={styles.body} keyboardShouldPersistTaps="handled">
        <Text style={styles.intro}>Tell us about your experience working with {freelancerScreenName}</Text>
        <View role="radiogroup" style={styles.verdicts}>
          <Verdict kind="good" isChosen={isPositive} onPress={() => form.set({isPositive: true})} />
          <Verdict kind="bad" isChosen={!isPositive} onPress={() => form.set({isPositive: false})} />
        </View>
        <Text style={styles.expiry}>Option expires in 60 days</Text>
        <RuvoLabelTextInput
          {...form.field('comment')}
          label={
            isPositive
              ? 'Please share some words of appreciation'
              : `Please describe your experience of working with ${freelancerScreenName}`
          }
          marginTop={16}
          placeholder="Type here..."
          multiline
          numberOfLines={5}
          textAlignVertical="top"
          maxLength={3000}
          testID={TestIDType.TextInput + 'Feedback'}
        />
      </ScrollView>
    </SheetFrame>
  );
}

const verdicts = {
  good: {title: 'I am Satisfied', icon: 'thumb-up', color: RuvoColor.PRIMARY, name: 'Satisfied'},
  bad: {title: 'I am not Satisfied', icon: 'thumb-down', color: RuvoColor.MILD_RED, name: 'NotSatisfied'},
} as const;

function Verdict({kind, isChosen, onPress}: {kind: keyof typeof verdicts; isChosen: boolean; onPress: () => void}) {
  const {title, icon, color, name} = verdicts[kind];
  return (
    <Pressable
      role="radio"
      aria-checked={isChosen}
      onPress={onPress}
      style={[styles.verdict, isChosen && {borderColor: color, backgroundColor: color}]}
      testID={TestIDType.RadioButton + name}
    >
      <RuvoIcon name={icon} color={isChosen ? RuvoColor.WHITE : color} />
      <Text style={[styles.verdictTitle, isChosen && {color: RuvoColor.WHITE}]}>{title}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  body: {paddingHorizontal: 16, paddingBottom: 16},
  intro: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  verdicts: {flexDirection: 'row', gap: 12, marginTop: 16},
  verdict: {
    flex: 1,
    alignItems: 'center',
    gap: 6,
    paddingVertical: 12,
    borderWidth: 1,
    borderColor: RuvoColor.GREY300,
    borderRadius: 6,
  },
  verdictTitle: {...TextStyle.MEDIUM_MEDIUM, textAlign: 'center'},
  expiry: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY400, textAlign: 'right', marginTop: 8},
});
