import {useState} from 'react';
import {Keyboard, StyleSheet, View} from 'react-native';
import {RuvoTextInput} from '@/foundation/controls/fields/RuvoTextInput';
import {SmallLink} from '@/foundation/controls/buttons/SmallLink';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {DescriptionInputView} from '@/widgets/description/DescriptionInputView';
import {SeeExamples} from '../profileEditing/SeeExamples';
import {ResumeBox} from './resume';
import {ContinueButton, Field, StepFrame} from './stepParts';
import {TitleSuggestions} from './TitleSuggestions';
import {useBasicsStep, type BasicsStep} from './useBasicsStep';
import {useTitleSuggestions} from './useTitleSuggestions';

const bullets = (...items: string[]) => `<ul>${items.map((item) => `<li>${item}</li>`).join('')}</ul>`;

const exampleTitles = bullets(
  'Mobile and Web Application Development',
  'Full Stack Web Development',
  'Creative, Content and Technical Writing',
);
const idealDescription = `<p>An ideal description</p>${bullets(
  'Is at least 300 characters',
  'Describes the service you offer',
  'Includes skill based keywords',
  'Mentions your differentiators',
)}`;
const descriptionHint = 'Describe service in detail and help Employers understand your capabilities.';

/** The first step: the item's texts and, for a dedicated resource, its resume. */
export function AddEditService() {
  const {scrollView, ...step} = useBasicsStep();
  return (
    <StepFrame ref={scrollView} actions={<ContinueButton onPress={step.onContinue} />}>
      {step.forService ? <ServiceFields {...step} /> : <ResourceFields {...step} />}
    </StepFrame>
  );
}

function ServiceFields({textField, onBlurTitle, description}: BasicsStep) {
  const sheet = useBottomSheet();

  function showExamples() {
    Keyboard.dismiss();
    sheet.open({height: 220, content: <SeeExamples title="Example Service Title" htmlText={exampleTitles} />});
  }

  return (
    <>
      <Field title="Service Title" hint="Mention the exact skill that you offer.">
        <RuvoTextInput
          {...textField('Title')}
          aria-label="Service Title"
          placeholder="Empty Field Text..."
          maxLength={40}
          onBlur={onBlurTitle}
          testID={TestIDType.TextInput + 'Title'}
        />
        <SmallLink title="See Examples" name="SeeExamples" onPress={showExamples} />
      </Field>
      <Field title="Service Description" hint={descriptionHint}>
        <DescriptionInputView
          {...description}
          placeholder={idealDescription}
          richEditorTitle="Service Description"
          richEditorSubtitle={descriptionHint}
        />
      </Field>
    </>
  );
}

function ResourceFields({textField, onBlurTitle, description, resume}: BasicsStep) {
  const titles = useTitleSuggestions();
  const [isPositionFocused, setIsPositionFocused] = useState(false);
  const position = textField('Title');

  return (
    <>
      <Field title="Name of Dedicated Resource">
        <RuvoTextInput
          {...textField('DedicatedResourceName')}
          aria-label="Name of Dedicated Resource"
          placeholder="Empty Field Text..."
          maxLength={80}
          testID={TestIDType.TextInput + 'Title'}
        />
      </Field>
      <Field title="Title/Position">
        <RuvoTextInput
          {...position}
          aria-label="Title/Position"
          placeholder="Search Titles"
          maxLength={60}
          onChangeText={(text) => {
            position.onChangeText(text);
            titles.onChangeText(text);
          }}
          onFocus={() => setIsPositionFocused(true)}
          onBlur={() => {
            setIsPositionFocused(false);
            onBlurTitle();
          }}
          testID={TestIDType.TextInput + 'DedicatedResource'}
        />
      </Field>
      <View style={styles.belowPosition}>
        <Field title="Summary">
          <DescriptionInputView
            {...description}
            placeholder="<p>Briefly summarize the background of the dedicated resource along with their key expertise.</p>"
            richEditorTitle="Summary"
          />
        </Field>
        <ResumeBox {...resume} />
        {isPositionFocused && titles.suggestions.length > 0 && (
          <TitleSuggestions
            suggestions={titles.suggestions}
            onSelect={({Key}) => {
              position.onChangeText(Key);
              titles.clear();
            }}
          />
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  // Extends up to the input: on Android the suggestions get touches only inside their parent.
  belowPosition: {gap: 24, marginTop: -20, paddingTop: 20},
});
