import {useEffect} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {useRequest} from '@/api/hooks/useRequest';
import {unwrap} from '@/api/http/guards';
import {JobsService} from '@/api/JobsService';
import type {JobDetailsRecord} from '@/api/records/jobs';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {IconBadge} from '@/foundation/controls/display/IconBadge';
import {Loader} from '@/foundation/controls/status/Loader';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {navigate, type ScreenProps} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {LoaderStyle, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {JobType, type JobInfo} from '@/hiring/shared/jobInfo';
import {TickList} from '../shared/TickList';

const toJobInfo = (job: JobDetailsRecord): JobInfo => ({
  ProjectID: job.JobId,
  TotalQuotes: job.NumQuotes,
  Title: job.JobTitle,
  JobType: job.JobType,
  Status: job.IsApproved ? '' : job.IsJobRejected ? 'Not Approved' : 'Under Review',
  IsSystemArchived: job.IsSystemArchived,
});

/** Closes this screen too, so that going back from the next one does not return here. */
const showPostedJobs = () => navigate('Hire');

function openDetails(job: JobDetailsRecord) {
  showPostedJobs();
  navigate('ViewJobDetails', {ProjectID: job.JobId, jobInfo: toJobInfo(job), editJob: true});
}

function openQuotes(job: JobDetailsRecord) {
  showPostedJobs();
  navigate('EmpQuoteList', {jobInfo: toJobInfo(job)});
}

/** Says what became of the job that was just sent, and offers the next step. */
export function PostJobSubmission({route}: ScreenProps<'PostJobSubmission'>) {
  const {jobId, isEditJob = false} = route.params ?? {};
  // The job is saved whatever happens here, and the list of posted jobs shows it.
  const {data: job} = useRequest(async (cancelToken) => unwrap(await JobsService.viewJobDetails(jobId!, cancelToken)), {
    deps: [jobId],
    enabled: !!jobId,
    onFailed: showPostedJobs,
  });
  useEffect(() => {
    if (!jobId) showPostedJobs();
  }, [jobId]);

  const header = (
    <BackButtonHeader
      title={isEditJob ? 'Job Edited Successfully' : 'Job Submitted Successfully'}
      increaseMiddleSpace
      showBackButton={false}
      subTitle={() => (
        <Text style={styles.note}>
          Job ID:{' '}
          <Text
            role="link"
            style={styles.link}
            onPress={job && (() => openDetails(job))}
            testID={TestIDType.Action + 'JobId'}
          >
            {jobId}
          </Text>
        </Text>
      )}
      rightOptions={[{icon: 'cross', onPress: showPostedJobs, testID: TestIDType.Action + 'HeaderCross'}]}
    />
  );

  return (
    <FormFrame
      header={header}
      contentStyle={styles.page}
      actions={
        job?.NumQuotes ? <RuvoOutlineButton title="Back to Quotes" onPress={() => openQuotes(job)} /> : undefined
      }
    >
      {job ? (
        <>
          <Status job={job} isEditJob={isEditJob} />
          {job.JobType === JobType.Featured && <FeaturedBenefits />}
          {!job.NumQuotes && <Invitation />}
        </>
      ) : (
        <Loader size="large" style={LoaderStyle} />
      )}
    </FormFrame>
  );
}

const statusTexts = {
  waiting: ['Your Job is under review', 'You can start receiving quotes once it’s approved.'],
  posted: ['Your Job has been posted', 'You will soon start receiving Quotes from Freelancers'],
  edited: ['Job edits have been published', ''],
};

function Status({job, isEditJob}: {job: JobDetailsRecord; isEditJob: boolean}) {
  const [status, outlook] = statusTexts[!job.IsApproved ? 'waiting' : isEditJob ? 'edited' : 'posted'];
  return (
    <View style={styles.status}>
      {job.JobType === JobType.Featured ? (
        <IconBadge icon="check" />
      ) : (
        <IconBadge icon="waiting" backgroundColor={RuvoColor.ORANGE} />
      )}
      <Text role="heading" style={styles.statusTitle}>
        {status}
      </Text>
      {!!outlook && <Text style={[styles.note, styles.centred]}>{outlook}</Text>}
    </View>
  );
}

const FeaturedBenefits = () => (
  <View style={styles.featured}>
    <Text style={TextStyle.MEDIUM_LARGE}>Upgraded to a &quot;Featured Job&quot;</Text>
    <Text style={TextStyle.REGULAR_MEDIUM}>
      Job postings from Enterprise customers are featured, free of cost, with the following benefits:
    </Text>
    <TickList lines={['Higher Visibility', '50% More Quotes', 'Quotes from Top Quality Freelancers']} />
  </View>
);

const Invitation = () => (
  <View style={styles.invitation}>
    <Text role="heading" style={TextStyle.MEDIUM_LARGE}>
      Invite Freelancers to Send Quotes
    </Text>
    <Text style={styles.note}>
      Find top Freelancers using our &quot;Find Freelancers&quot; tool and request Quotes from Freelancers you like.
    </Text>
    <RuvoOutlineButton title="Find Freelancers" marginTop={8} onPress={() => navigate('Find Talent')} />
  </View>
);

const styles = StyleSheet.create({
  page: {gap: 24},
  note: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  link: {color: RuvoColor.PRIMARY},
  centred: {textAlign: 'center'},
  status: {alignItems: 'center', gap: 8, paddingTop: 24, paddingBottom: 8},
  statusTitle: {...TextStyle.BOLD_XLARGE, textAlign: 'center', marginTop: 8},
  featured: {
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: RuvoColor.PRIMARY,
    backgroundColor: RuvoColor.BLUE_BACKGROUND,
  },
  invitation: {gap: 8, paddingTop: 24, borderTopWidth: 1, borderTopColor: RuvoColor.GREY200},
});
