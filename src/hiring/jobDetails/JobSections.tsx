import {StyleSheet, Text, View} from 'react-native';
import {BudgetType} from '@/api/records/jobs';
import {ServiceSkills} from '@/foundation/controls/display/ServiceSkills';
import {SingleTapTouchableOpacity} from '@/foundation/controls/buttons/SingleTapTouchableOpacity';
import {downloadFile} from '@/foundation/media/downloadFile';
import {push} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {Section, LabelledValue} from './Section';
import {PaymentStrip} from './PaymentStrip';
import {skillName, type ShownBudget, type ShownJob, type ShownSkill} from './shownJob';

interface FilesProps {
  title?: string;
  files: NonNullable<ShownJob['Attachments']>;
  canOpen: boolean;
}

export const Files = ({title = 'Attached Files', files, canOpen}: FilesProps) => (
  <Section title={title}>
    {files.map(({FileURL, FileName, FileIconURL}) => (
      <SingleTapTouchableOpacity
        key={FileURL}
        style={styles.file}
        onPress={canOpen ? () => downloadFile(FileURL, FileName) : undefined}
        testID={TestIDType.Action + 'JDFile'}
      >
        <RuvoImage uri={FileIconURL} imgStyle={styles.fileIcon} noBorder />
        <Text numberOfLines={2} style={styles.fileName}>
          {FileName}
        </Text>
      </SingleTapTouchableOpacity>
    ))}
  </Section>
);

interface SkillsProps {
  category?: string;
  subCategory?: string | null;
  skills?: readonly ShownSkill[];
  onPressMore?: () => void;
}

export const Skills = ({category, subCategory, skills, onPressMore}: SkillsProps) => (
  <Section title="Skills">
    <View style={styles.category}>
      <RuvoIcon name="skill" size={20} color={RuvoColor.GREY400} />
      <View style={styles.categoryNames}>
        <Text style={TextStyle.MEDIUM_MEDIUM}>{category}</Text>
        {!!subCategory && (
          <View style={styles.subCategory}>
            <RuvoIcon name="chevron-right" size={16} color={RuvoColor.GREY400} />
            <Text style={styles.subCategoryName}>{subCategory}</Text>
          </View>
        )}
      </View>
    </View>
    {skills && <ServiceSkills Skills={skills.map(skillName)} maxSkills={4} onPressMore={onPressMore} />}
  </Section>
);

const rate = (amount?: number) => amount || 'No rate specified';

export const Payment = ({budget, needsTaxForm}: {budget: ShownBudget; needsTaxForm: boolean}) => (
  <Section title="Payment">
    {budget.BudgetType === BudgetType.NotSure && <LabelledValue label="Payment terms" value="Not Sure" />}
    {budget.BudgetType === BudgetType.FixedPrice && (
      <>
        <LabelledValue label="Payment terms" value="Fixed Price" />
        <LabelledValue label="Budget range" value={budget.BudgetAmountShortDescription} />
      </>
    )}
    {budget.BudgetType === BudgetType.Hourly && (
      <>
        <LabelledValue label="Payment terms" value="Hourly" />
        <LabelledValue label="Job Duration" value={budget.projectDuration} />
        <LabelledValue label="Hours per Week" value={budget.HoursPerWeek} />
        <LabelledValue label="Minimum Rate/Hour" value={rate(budget.MinRate)} />
        <LabelledValue label="Maximum Rate/Hour" value={rate(budget.MaxRate)} />
      </>
    )}
    {needsTaxForm && <LabelledValue label="W9 required" value="Yes" />}
  </Section>
);

export const SimilarJobs = ({job}: {job: ShownJob}) => (
  <Section title="Similar Jobs">
    {job.SimilarProjects?.map(({ProjectID, ProjectName, PostedText, Budget}) => (
      <View key={ProjectID} style={styles.similar}>
        <Text
          role="link"
          style={styles.link}
          onPress={() => push('ViewJobDetails', {ProjectID, CompanyID: job.CompanyId, editJob: true})}
          testID={TestIDType.Action + 'JDSimilar'}
        >
          {ProjectName}
        </Text>
        <PaymentStrip budget={Budget} />
        <Text style={styles.posted}>Posted {PostedText}</Text>
      </View>
    ))}
  </Section>
);

const styles = StyleSheet.create({
  file: {flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 32},
  fileIcon: {width: 24, height: 24},
  fileName: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.PRIMARY, flexShrink: 1},
  category: {flexDirection: 'row', alignItems: 'center', gap: 8},
  categoryNames: {flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 8},
  subCategory: {flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8},
  subCategoryName: {...TextStyle.MEDIUM_MEDIUM, flexShrink: 1},
  similar: {...CardStyles.outlinedCard, gap: 8, padding: 12},
  link: {...TextStyle.MEDIUM_LARGE, color: RuvoColor.PRIMARY},
  posted: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY400},
});
