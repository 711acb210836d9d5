import {useRef} from 'react';
import {Pressable, StyleSheet, Text, View, type ScrollView} from 'react-native';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {fieldStyles} from '@/foundation/controls/fields/fieldLook';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {RuvoTextInput} from '@/foundation/controls/fields/RuvoTextInput';
import {navigate, type ScreenProps} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {textStyles} from '../shared/textStyles';
import {useReportIssue} from './useReportIssue';

/** The server numbers them from 1 in this order. */
const categories = ['Finding Freelancer', 'Viewing Quotes', 'Hiring', 'Messages', 'Cash Account', 'Invoice', 'Payment'];

const MIN_LENGTH = 25;
const MAX_LENGTH = 1000;

function getHint(length: number) {
  if (length >= MAX_LENGTH) return 'You’ve reached limit of 1,000 characters';
  return length > 0 && length < MIN_LENGTH ? 'Please enter a minimum of 25 characters' : '';
}

/** Reports a problem with the app to the support team. */
export function ReportIssue({route}: ScreenProps<'ReportIssue'>) {
  const form = useReportIssue(route.key);
  const page = useRef<ScrollView>(null);
  const {IssueCategory, text} = form.values;
  const {length} = text.trim();

  return (
    <FormFrame
      ref={page}
      header={
        <BackButtonHeader
          title="Report an issue"
          showBackButton={false}
          rightOptions={[{icon: 'cross', onPress: () => navigate('Feed'), testID: TestIDType.Action + 'HeaderCross'}]}
        />
      }
      actions={
        <RuvoLoadingButton
          title="Report"
          disabled={length < MIN_LENGTH}
          isLoading={form.isSubmitting}
          onPress={form.submit}
          testID={TestIDType.Action + 'Report'}
        />
      }
    >
      <Text role="heading" style={TextStyle.BOLD_LARGE}>
        What are you facing a problem with?
      </Text>
      <View role="radiogroup" style={styles.chips}>
        {categories.map((title, i) => (
          <Chip
            key={title}
            title={title}
            isSelected={IssueCategory === i + 1}
            onPress={() => form.set({IssueCategory: i + 1})}
            testID={`${TestIDType.Action}Cat${i}`}
          />
        ))}
      </View>
      {IssueCategory > 0 && (
        <>
          <Text role="heading" style={textStyles.heading}>
            Specify the issue
          </Text>
          <RuvoTextInput
            {...form.field('text')}
            aria-label="Specify the issue"
            placeholder="Start typing..."
            multiline
            numberOfLines={7}
            textAlignVertical="top"
            maxLength={MAX_LENGTH}
            containerStyle={styles.input}
            // Wait for the keyboard to open before scrolling.
            onFocus={() => setTimeout(() => page.current?.scrollToEnd(), 100)}
            testID={TestIDType.TextInput + 'Issue'}
          />
          <View style={styles.underline}>
            <Text aria-live="polite" style={fieldStyles.error} testID={TestIDType.Error + 'Issue'}>
              {getHint(length)}
            </Text>
            <Text style={[textStyles.note, styles.count]} testID={TestIDType.Text + 'IssueCharCount'}>
              Characters: {length}/1,000
            </Text>
          </View>
        </>
      )}
    </FormFrame>
  );
}

interface ChipProps {
  title: string;
  isSelected: boolean;
  onPress: () => void;
  testID: string;
}

const Chip = ({title, isSelected, onPress, testID}: ChipProps) => (
  <Pressable
    role="radio"
    aria-checked={isSelected}
    onPress={onPress}
    style={[styles.chip, isSelected && styles.chosenChip]}
    testID={testID}
  >
    <Text style={[textStyles.note, isSelected && styles.chosenTitle]}>{title}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  chips: {flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 16},
  chip: {paddingVertical: 10, paddingHorizontal: 16, borderWidth: 1, borderColor: RuvoColor.GREY300, borderRadius: 22},
  chosenChip: {borderColor: RuvoColor.PRIMARY, backgroundColor: RuvoColor.PRIMARY},
  chosenTitle: {color: RuvoColor.WHITE},
  input: {marginTop: 16},
  underline: {flexDirection: 'row', justifyContent: 'space-between', gap: 8, marginTop: 4},
  count: {flexShrink: 0},
});
