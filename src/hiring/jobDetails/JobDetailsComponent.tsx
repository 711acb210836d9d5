import {Pressable, ScrollView, StyleSheet, Text, View} from 'react-native';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {LoadFailed} from '@/foundation/controls/status/LoadFailed';
import {Loader} from '@/foundation/controls/status/Loader';
import {RuvoDot} from '@/foundation/controls/display/RuvoDot';
import {SubTitleProgress} from '@/foundation/controls/headers/SubTitleProgress';
import {isEmployer, isFreelancer, TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon, type IconName} from '@/foundation/theme/RuvoIcon';
import {CommonStyles, LoaderStyle, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {useApplicantsSheet} from '../applicants/useApplicantsSheet';
import type {EmployerSummary} from '../employerSummary/employerSummary';
import {Description} from './Description';
import {Section, LabelledValue} from './Section';
import {JobActions, type JobActionsProps} from './JobActions';
import {Files, Payment, SimilarJobs, Skills} from './JobSections';
import {PostedBy} from './PostedBy';
import type {ShownBudget, ShownJob, ShownSkill} from './shownJob';
import {FreelancerTitle, EmployerTitle} from './TitleBlock';

interface Props extends JobActionsProps {
  headerTitle?: string;
  showBackButton?: boolean;
  showRightOptions?: boolean;
  rightIcon?: IconName;
  onPressRightIcon?: () => void;
  /** The last step of the post-job wizard; attachments cannot be opened there. */
  isJobPreview?: boolean;
  /** A spinner under the header instead of everything else. */
  showLoader?: boolean;
  /** Shows the failure view instead of the job or the spinner. */
  loadError?: string;
  onRetry?: () => void;

  jobInfo: ShownJob;
  budget: ShownBudget;
  isFeatured?: boolean;
  categoryName?: string;
  subCategoryName?: string | null;
  skills?: readonly ShownSkill[];
  /** Shows all skills. */
  onPressMore?: () => void;
  jobVisibility?: string;
  /** False hides location, dates and employer, for a job addressed to one freelancer. */
  notFromGetAQuote?: boolean;
  locations?: readonly {Key: string}[];
  timezones?: readonly string[];
  showExpiresDate?: boolean;
  showCloseQuotes?: boolean;

  showqna?: boolean;
  unanswereQnaCount?: number;
  onPressJobQnA?: () => void;

  employerDetails?: EmployerSummary;
  showEmployerSummary?: () => void;
  isFavorite?: boolean;
  onToggleWatchList?: () => void;
}

/** Renders a job, for `ViewJobDetails` and for the preview in the post-job wizard. */
export default function JobDetailsComponent(props: Props) {
  const {jobInfo, budget, showLoader, isJobPreview = false} = props;
  // Called here, not in the title block, so that its cache survives a reload of the job.
  const showApplicants = useApplicantsSheet();
  return (
    <View style={styles.screen}>
      <BackButtonHeader
        title={props.headerTitle}
        showBackButton={props.showBackButton}
        subTitle={
          isJobPreview
            ? () => <SubTitleProgress totalStep={6} step={6} />
            : jobInfo.JobId
              ? `Job ID: ${jobInfo.JobId}`
              : undefined
        }
        rightOptions={[
          props.showRightOptions && {
            icon: props.rightIcon,
            onPress: props.onPressRightIcon,
            testID: TestIDType.Action + 'HeaderMore',
          },
        ]}
      />
      {props.loadError ? (
        <LoadFailed error={props.loadError} onRetry={props.onRetry} />
      ) : showLoader ? (
        <Loader size="large" style={LoaderStyle} />
      ) : (
        <>
          {props.showqna && <QuestionBar unanswered={props.unanswereQnaCount} onPress={props.onPressJobQnA} />}
          {props.showCloseQuotes && (
            <View style={styles.closed}>
              <RuvoDot style={{backgroundColor: RuvoColor.ORANGE}} />
              <Text style={TextStyle.MEDIUM_MEDIUM}>Closed for Quotes</Text>
            </View>
          )}
          <ScrollView style={CommonStyles.flex} contentContainerStyle={styles.page}>
            {isJobPreview && <Text style={TextStyle.BOLD_XLARGE}>Preview your Job</Text>}
            {isEmployer && <EmployerTitle job={jobInfo} isFeatured={!!props.isFeatured} />}
            {isFreelancer && <FreelancerTitle {...props} job={jobInfo} showApplicants={showApplicants} />}
            {!!jobInfo.JobDescriptionHtml && <Description html={jobInfo.JobDescriptionHtml} />}
            {!!jobInfo.Attachments?.length && <Files files={jobInfo.Attachments} canOpen={!isJobPreview} />}
            <Skills
              category={props.categoryName}
              subCategory={props.subCategoryName}
              skills={props.skills}
              onPressMore={props.onPressMore}
            />
            <Payment budget={budget} needsTaxForm={isEmployer && !!jobInfo.W9RequiredText?.trim()} />
            <Preferences {...props} />
            {props.notFromGetAQuote !== false && !!jobInfo.SimilarProjects?.length && <SimilarJobs job={jobInfo} />}
          </ScrollView>
          <JobActions {...props} />
        </>
      )}
    </View>
  );
}

const QuestionBar = ({unanswered = 0, onPress}: {unanswered?: number; onPress?: () => void}) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={({pressed}) => [styles.questions, pressed && {opacity: 0.6}]}
    testID={TestIDType.Action + 'JDQnA'}
  >
    <Text style={TextStyle.MEDIUM_MEDIUM}>Job Q&amp;A</Text>
    {unanswered > 0 && (
      <View style={styles.bubble}>
        <Text style={styles.count}>{unanswered}</Text>
      </View>
    )}
    <RuvoIcon name="chevron-right" size={20} color={RuvoColor.PRIMARY} style={styles.atEnd} />
  </Pressable>
);

function Preferences({notFromGetAQuote = true, ...props}: Props) {
  const {jobInfo, locations = [], timezones = [], employerDetails} = props;
  const places = [...locations.map(({Key}) => Key), ...timezones];
  return (
    <Section title="Preferences">
      <LabelledValue
        label={notFromGetAQuote ? 'Visible to' : 'Visible to other Freelancers'}
        value={props.jobVisibility}
      />
      {notFromGetAQuote && (
        <>
          <LabelledValue label="Location" value={jobInfo.LocationTypeStr} />
          {places.length > 0 && (
            <View style={styles.places}>
              {places.map((place) => (
                <Text key={place} style={TextStyle.REGULAR_MEDIUM}>
                  {place}
                </Text>
              ))}
            </View>
          )}
          {!!jobInfo.DatePostedStr && <LabelledValue label="Posted" value={jobInfo.DatePostedStr} />}
          {props.showExpiresDate && (
            <LabelledValue label={isEmployer ? 'Get quotes till' : 'Send before'} value={jobInfo.ToDateStr} />
          )}
          {employerDetails && <PostedBy employer={employerDetails} onPress={props.showEmployerSummary} />}
        </>
      )}
    </Section>
  );
}

const bar = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: 8,
  paddingHorizontal: 16,
  borderBottomWidth: 1,
  borderBottomColor: RuvoColor.GREY200,
} as const;

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: RuvoColor.WHITE},
  questions: {...bar, minHeight: 48},
  bubble: {
    minWidth: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 5,
    borderRadius: 10,
    backgroundColor: RuvoColor.PRIMARY,
  },
  count: {...TextStyle.BOLD_SMALL, color: RuvoColor.WHITE},
  atEnd: {marginStart: 'auto'},
  closed: {...bar, minHeight: 40, backgroundColor: RuvoColor.LIGHT_ORANGE},
  page: {gap: 24, padding: 16, paddingBottom: 32},
  places: {gap: 6, padding: 12, borderRadius: 4, backgroundColor: RuvoColor.GREYF6},
});
