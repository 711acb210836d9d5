import {StyleSheet, Text, View} from 'react-native';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {RuvoRadioButton} from '@/foundation/controls/fields/RuvoRadioButton';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import type {ScreenProps} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {SeeExamples} from '../profileEditing/SeeExamples';
import {FeaturedTeam} from './FeaturedTeam';
import {aboutText} from './overviewDraft';
import {OverviewInputView} from './OverviewInputView';
import {useEditProfileOverview} from './useEditProfileOverview';
import {YearSelector} from './YearSelector';

const bioField = {
  label: 'Bio',
  placeholder:
    'Tell your story! Include information about your work experience, values, personal anecdotes, hobbies, etc.',
};
const historyField = {
  label: 'Company History',
  placeholder:
    "Tell your company's story! Include information about the individuals that make up the company, as well as the company itself.",
};

const exampleTagline =
  '"Empowering Users with Intuitive, Beautiful, and Accessible Design: Crafting Seamless Digital Experiences as a UX Designer. Expert in User-Centered Design, Interaction, and Empathy-Driven Solutions."';
const workTermsNote =
  'Work Terms can include a broad summary of how your operating procedure, payment preferences, turnaround time, availability, communication channels, etc.';

export function EditProfileOverview({route}: ScreenProps<'EditProfileOverview'>) {
  const sheet = useBottomSheet();
  const {scrollView, draft, change, ...editor} = useEditProfileOverview(route);

  return (
    <FormFrame
      ref={scrollView}
      header={<BackButtonHeader title="Profile Overview" />}
      contentStyle={styles.page}
      actions={
        <RuvoLoadingButton
          title="Confirm"
          isLoading={editor.isSaving}
          onPress={editor.confirm}
          testID={TestIDType.Action + 'Confirm'}
        />
      }
    >
      <AccountType isCompany={draft.isCompany} onChange={editor.setIsCompany} />
      <OverviewInputView
        label="Tagline"
        placeholder="Write a tagline that conveys your mission, your promise, and your brand."
        maxLength={190}
        value={draft.tagline}
        setValue={(tagline) => change({tagline})}
        seeExampleTitle="See Examples"
        onPressSeeExamples={() =>
          sheet.open({height: 240, content: <SeeExamples title="Example Tagline" htmlText={exampleTagline} />})
        }
        testID="Tagline"
      />
      <OverviewInputView
        {...(draft.isCompany ? historyField : bioField)}
        maxLength={3000}
        value={aboutText(draft)}
        setValue={editor.setAboutText}
        errorMsg={editor.bioError}
        testID="Bio"
      />
      {draft.isCompany && (
        <OperatingSince year={draft.operatingSince} onChange={(operatingSince) => change({operatingSince})} />
      )}
      <OverviewInputView
        label="Work Terms"
        placeholder="Hours of operation, payment terms, and preferred communication style, etc."
        maxLength={2000}
        value={draft.workTerms}
        setValue={(workTerms) => change({workTerms})}
        seeExampleTitle="Know More"
        onPressSeeExamples={() => sheet.open({height: 180, content: <SeeExamples htmlText={workTermsNote} />})}
        testID="WorkTerm"
      />
      {draft.isCompany && (
        <FeaturedTeam team={draft.team} changeTeam={editor.changeTeam} confirmClicked={editor.confirmClicked} />
      )}
    </FormFrame>
  );
}

const AccountType = ({isCompany, onChange}: {isCompany: boolean; onChange: (isCompany: boolean) => void}) => (
  <View>
    <Text style={TextStyle.MEDIUM_LARGE}>Account Type</Text>
    <View role="radiogroup" aria-label="Account Type" style={styles.types}>
      {['Individual', 'Company'].map((title) => (
        <RuvoRadioButton
          key={title}
          title={title}
          isSelected={isCompany === (title === 'Company')}
          onPress={() => onChange(title === 'Company')}
          radioStyle={styles.type}
          textStyle={TextStyle.REGULAR_LARGE}
          testID={TestIDType.RadioButton + title}
        />
      ))}
    </View>
  </View>
);

function OperatingSince({year, onChange}: {year: number | string; onChange: (year: number | '') => void}) {
  const modal = useModal();

  function select(chosen: number) {
    modal.close();
    onChange(chosen);
  }
  const openSelector = () =>
    modal.open({
      showCloseButton: false,
      content: (
        <YearSelector minYear={1960} maxYear={new Date().getFullYear()} initialYear={year} onSelectYear={select} />
      ),
    });

  return (
    <View>
      <RuvoLabelTextInput
        label="Operating Since"
        marginTop={0}
        textStyle={TextStyle.MEDIUM_LARGE}
        editable={false}
        value={String(year)}
        onPress={openSelector}
        rightIcon={year ? 'cross' : undefined}
        rightIconColor={RuvoColor.GREY400}
        rightIconPress={() => onChange('')}
        rightIconTestID={TestIDType.Action + 'ClearOpSince'}
        testID={TestIDType.TextInput + 'OpSince'}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: {gap: 24},
  types: {flexDirection: 'row', gap: 32, marginBottom: -12},
  type: {minHeight: 44},
});
