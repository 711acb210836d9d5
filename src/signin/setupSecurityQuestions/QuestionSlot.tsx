import {useRef} from 'react';
import {StyleSheet, Text, View, type TextInput} from 'react-native';
import {DropDownPicker} from '@/foundation/controls/fields/DropDownPicker';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {RuvoTextInput} from '@/foundation/controls/fields/RuvoTextInput';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {SecurityQuestion} from '@/api/records/signIn';
import {emptySlot, isCustom, type Slot} from './questionSlots';

interface Props {
  /** 1-based. */
  position: number;
  slot: Slot;
  questions: SecurityQuestion[];
  onChange: (change: Partial<Slot>) => void;
  hasQuestionError: boolean;
  hasAnswerError: boolean;
  /** Called by the keyboard's "done" key on the last answer. */
  onDone?: () => void;
}

export function QuestionSlot({position, slot, questions, onChange, hasQuestionError, hasAnswerError, onDone}: Props) {
  const answerField = useRef<TextInput>(null);
  const {question, customText, answer, storedAnswer} = slot;
  return (
    <View style={styles.slot}>
      <Text style={styles.label}>Question {position}</Text>
      {isCustom(slot) ? (
        <RuvoTextInput
          aria-label={`Question ${position}`}
          autoFocus={storedAnswer === undefined}
          autoCapitalize="none"
          value={customText}
          onChangeText={(text) => onChange({customText: text})}
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => answerField.current?.focus()}
          isError={hasQuestionError}
          rightIcon="cross"
          rightIconColor={RuvoColor.BLACK}
          rightIconPress={() => onChange({...emptySlot, question: undefined, storedAnswer: undefined})}
          rightIconTestID={TestIDType.Action + 'Cross' + position}
          testID={TestIDType.TextInput + 'Question' + position}
        />
      ) : (
        <DropDownPicker
          data={questions}
          labelField="Question"
          valueField="QuestionID"
          defaultValue={question ?? null}
          aria-label={`Question ${position}`}
          placeholder="Select or enter a question"
          onChange={(chosen) => onChange({question: chosen, answer: '', storedAnswer: undefined})}
          isError={hasQuestionError}
          testID={TestIDType.DropDown + 'Question' + position}
        />
      )}
      <RuvoLabelTextInput
        ref={answerField}
        label={`Answer ${position}`}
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
        // A masked stored answer cannot be edited, only replaced.
        onFocus={() => answer && answer === storedAnswer && onChange({answer: ''})}
        onBlur={() => !answer && storedAnswer && onChange({answer: storedAnswer})}
        testID={TestIDType.TextInput + 'Answer' + position}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  slot: {marginTop: 24},
  label: {...TextStyle.MEDIUM_MEDIUM, marginBottom: 8},
});
