import {useRef} from 'react';
import {StyleSheet, Text, View, type ScrollView} from 'react-native';
import {APIErrorBanner} from '@/foundation/controls/status/APIErrorBanner';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import type {ScreenProps} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {AccountSecurityHeader} from '../shared/AccountSecurityHeader';
import {QuestionSlot} from './QuestionSlot';
import {useSecurityQuestions} from './useSecurityQuestions';

/** Chooses the questions that protect the account: while signing in, or later from the settings. */
export function SetupSecurityQuestions({route}: ScreenProps<'SetupSecurityQuestions'>) {
  const isEditing = !!route.params?.IsEditAccount;
  const page = useRef<ScrollView>(null);
  const form = useSecurityQuestions(route.params ?? {}, () => page.current?.scrollTo({y: 0}));

  const confirm = <RuvoButton title="Confirm" onPress={form.confirm} testID={TestIDType.Action + 'Continue'} />;

  return (
    <FormFrame
      ref={page}
      header={
        isEditing ? (
          <BackButtonHeader title="Setup Security Questions" onBackPress={form.leave} />
        ) : (
          <AccountSecurityHeader />
        )
      }
      actions={
        isEditing &&
        form.questions.data && (
          <>
            <RuvoOutlineButton title="Cancel" onPress={form.leave} testID={TestIDType.Action + 'Cancel'} />
            {confirm}
          </>
        )
      }
    >
      <WhenLoaded request={form.questions}>
        {({lists}) => (
          <>
            {form.mustChange && (
              <View style={styles.notice} testID={TestIDType.View + 'ChangeSQ'}>
                <Text style={TextStyle.MEDIUM_MEDIUM}>Change your security questions before proceeding</Text>
              </View>
            )}
            <APIErrorBanner
              isAPISuccess={!form.error}
              errorMsgForUnsuccessfulAPI={form.error?.message}
              testID={TestIDType.Error + 'Banner'}
            />
            {!isEditing && (
              <View style={styles.heading}>
                <Text style={TextStyle.SEMIBOLD_XXLARGE} accessibilityRole="header">
                  Account Security
                </Text>
                <Text style={styles.subtitle}>Answer security questions only known by you</Text>
              </View>
            )}
            {lists.map((questions, i) => (
              <QuestionSlot
                key={i}
                position={i + 1}
                slot={form.slots[i]}
                questions={questions}
                onChange={(change) => form.change(i, change)}
                hasQuestionError={!!form.error?.questions[i]}
                hasAnswerError={!!form.error?.answers[i]}
                onDone={i === form.slots.length - 1 ? form.confirm : undefined}
              />
            ))}
            {!isEditing && <View style={styles.submit}>{confirm}</View>}
          </>
        )}
      </WhenLoaded>
    </FormFrame>
  );
}

const styles = StyleSheet.create({
  notice: {backgroundColor: RuvoColor.LIGHT_ORANGE, borderRadius: 4, padding: 12, marginBottom: 12},
  heading: {gap: 12, marginTop: 16},
  subtitle: {...TextStyle.REGULAR_LARGE, color: RuvoColor.GREY400},
  submit: {flexDirection: 'row', marginTop: 32},
});
