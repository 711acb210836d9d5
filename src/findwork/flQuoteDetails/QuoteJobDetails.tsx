import {Pressable, ScrollView, StyleSheet, Text, View} from 'react-native';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {SkillsModal} from '@/foundation/controls/display/SkillsModal';
import {BottomSheetKeyboardAvoidingWrapper} from '@/foundation/overlays/keyboard';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {share} from '@/foundation/platform/share';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {bottomButtonViewStyle, CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {Description} from '@/hiring/jobDetails/Description';
import {Files, Payment, Skills} from '@/hiring/jobDetails/JobSections';
import {skillName} from '@/hiring/jobDetails/shownJob';
import type {QuotedJob} from './quotedJob';

interface Props {
  jobDetails: QuotedJob;
  onPressQnA: () => void;
}

/** Sheet content: the job that a quote is for. */
export function QuoteJobDetails({jobDetails: job, onPressQnA}: Props) {
  const modal = useModal();
  const showAllSkills = () =>
    modal.open({content: <SkillsModal freelancerScreenName={job.JobTitle} skills={job.Skills.map(skillName)} />});

  return (
    <BottomSheetKeyboardAvoidingWrapper>
      <ScrollView contentContainerStyle={styles.page}>
        <Text role="heading" style={styles.title}>
          {job.JobTitle}
        </Text>
        {!!job.JobDescriptionHtml && <Description html={job.JobDescriptionHtml} />}
        {job.Attachments.length > 0 && <Files title="Attached files" files={job.Attachments} canOpen />}
        <Skills
          category={job.JobCategory}
          subCategory={job.ProjectSubCategory}
          skills={job.Skills}
          onPressMore={showAllSkills}
        />
        <QuestionBoardEntry jobDetails={job} onPressQnA={onPressQnA} />
        <Payment budget={job.Budget} needsTaxForm={!!job.W9RequiredText?.trim()} />
      </ScrollView>
      <View style={bottomButtonViewStyle}>
        <RuvoOutlineButton
          title="Share Job"
          onPress={() => void share(job.JobTinyUrl, `View job ${job.JobTitle} on Ruvo`)}
          testID={TestIDType.Action + 'ShareJob'}
        />
      </View>
    </BottomSheetKeyboardAvoidingWrapper>
  );
}

const QuestionBoardEntry = ({jobDetails: {showQna, qnaCount, QuestionBlockedReason}, onPressQnA}: Props) =>
  showQna ? (
    <Pressable
      role="button"
      onPress={onPressQnA}
      style={({pressed}) => [styles.board, pressed && styles.pressed]}
      testID={TestIDType.Action + 'JobQnA'}
    >
      <Text style={styles.boardTitle}>Job Q&amp;A</Text>
      <Text style={styles.grey}>{qnaCount}</Text>
      <RuvoIcon name="chevron-right" size={20} color={RuvoColor.PRIMARY} />
    </Pressable>
  ) : (
    <View style={styles.unavailable}>
      <Text style={TextStyle.MEDIUM_MEDIUM}>Q&amp;A is unavailable</Text>
      {!!QuestionBlockedReason && <Text style={styles.grey}>{QuestionBlockedReason}</Text>}
    </View>
  );

const styles = StyleSheet.create({
  page: {gap: 24, paddingHorizontal: 16, paddingBottom: 24},
  title: {...TextStyle.BOLD_XLARGE, lineHeight: 26},
  board: {...CardStyles.outlinedCard, flexDirection: 'row', alignItems: 'center', gap: 8, padding: 12},
  pressed: {opacity: 0.6},
  boardTitle: {...TextStyle.MEDIUM_MEDIUM, flex: 1},
  grey: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  unavailable: {gap: 4, padding: 12, borderRadius: 4, backgroundColor: RuvoColor.GREYF6},
});
