import {useRef} from 'react';
import {StyleSheet, Text, View, type TextInput} from 'react-native';
import {DropDownPicker} from '@/foundation/controls/DropDownPicker';
import {RuvoLabelTextInput} from '@/foundation/controls/RuvoLabelTextInput';
import {RuvoTextInput} from '@/foundation/controls/RuvoTextInput';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {SecurityQuestion} from '@/api/records/signIn';
import {emptySlot, isOwn, type Slot} from './questionSlots';

interface Props {
  /** From 1. */
  place: number;
  slot: Slot;
  questions: SecurityQuestion[];
  onChange: (change: Partial<Slot>) => void;
  hasQuestionError: boolean;
  hasAnswerError: boolean;
  /** The keyboard's "done" after the last answer. */
  onDone?: () => void;
}

export function QuestionSlot({place, slot, questions, onChange, hasQuestionError, hasAnswerError, onDone}: Props) {
  const answerField = useRef<TextInput>(null);
  const {question, ownText, answer, storedAnswer} = slot;
  return (
    <View style={styles.slot}>
      <Text style={styles.label}>Question {place}</Text>
      {isOwn(slot) ? (
        <RuvoTextInput
          aria-label={`Question ${place}`}
          autoFocus={storedAnswer === undefined}
          autoCapitalize="none"
          value={ownText}
          onChangeText={(text) => onChange({ownText: text})}
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => answerField.current?.focus()}
          isError={hasQuestionError}
          rightIcon="cross"
          rightIconColor={RuvoColor.BLACK}
          rightIconPress={() => onChange({...emptySlot, question: undefined, storedAnswer: undefined})}
          rightIconTestID={TestIDType.Action + 'Cross' + place}
          testID={TestIDType.TextInput + 'Question' + place}
        />
      ) : (
        <DropDownPicker
          data={questions}
          labelField="Question"
          valueField="QuestionID"
          defaultValue={question ?? null}
          aria-label={`Question ${place}`}
          placeholder="Select or enter a question"
          onChange={(chosen) => onChange({question: chosen, answer: '', storedAnswer: undefined})}
          isError={hasQuestionError}
          testID={TestIDType.DropDown + 'Question' + place}
        />
      )}
      <RuvoLabelTextInput
        ref={answerField}
        label={`Answer ${place}`}
        marginTop={16}
        placeholder="Your Answer"
        secureTextEntry
        autoCapitalize="none"
        autoComplete="off"
        value={answer}
        onChangeText={(text) => onChange({answer: text})}
        isError={hasAnswerError}
        returnKeyType="done"
        onSubmitEditing={onDone}
        // A hidden answer cannot be corrected, only typed anew.
        onFocus={() => answer && answer === storedAnswer && onChange({answer: ''})}
        onBlur={() => !answer && storedAnswer && onChange({answer: storedAnswer})}
        testID={TestIDType.TextInput + 'Answer' + place}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  slot: {marginTop: 24},
  label: {...TextStyle.MEDIUM_MEDIUM, marginBottom: 8},
});
