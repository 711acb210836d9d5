import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Avatar} from '@/foundation/controls/display/Avatar';
import {useShowError} from '@/api/hooks/useShowError';
import {Loader} from '@/foundation/controls/status/Loader';
import {SeparatorDot} from '@/foundation/controls/display/SeparatorDot';
import {date} from '@/foundation/helpers/dates';
import {useNewestAnswer} from '@/api/hooks/requests';
import {getUniqueListBy} from '@/foundation/helpers/text';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {CardStyles, CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {hasFailed} from '@/api/http/clients';
import {AccountService} from '@/api/AccountService';
import {EmployerStats} from './EmployerFacts';
import {prepareFeedbacks, type EmployerSummary, type ShownFeedback} from './employerSummary';

interface Props {
  /** Not read while `loading`. */
  empDetails?: EmployerSummary;
  loading?: boolean;
  /** The name of the company instead of the screen name. */
  showDisplayName?: boolean;
}

/** An employer's profile, stats and feedback. The parent provides the scroll view. */
export const EmpSummaryTab = ({empDetails, loading = false, showDisplayName = false}: Props) =>
  loading || !empDetails ? (
    <Loader size="large" style={styles.spinner} />
  ) : (
    <Summary employer={empDetails} name={showDisplayName ? empDetails.DisplayName : empDetails.ScreenName} />
  );

const PAGE_SIZE = 5;

/** Page 1 is part of the employer record; "Load More" appends the others. */
function useFeedbacks(employer: EmployerSummary) {
  const showError = useShowError();
  const ask = useNewestAnswer();
  const [isLoading, setIsLoading] = useState(false);
  const [laterPages, setLaterPages] = useState({of: employer, page: 1, rows: [] as ShownFeedback[]});
  const {page, rows} = laterPages.of === employer ? laterPages : {page: 1, rows: []};
  // New feedback shifts the pages, so a row can arrive twice.
  const feedbacks = getUniqueListBy([...employer.Feedbacks, ...rows], 'ID');

  async function getMoreFeedbacks() {
    setIsLoading(true);
    const answer = await ask((token) => AccountService.getUserInfo(employer.CompanyID, page + 1, PAGE_SIZE, token));
    if (!answer) return;
    setIsLoading(false);
    if (hasFailed(answer)) return showError(answer);
    setLaterPages({of: employer, page: page + 1, rows: [...rows, ...prepareFeedbacks(answer.data.Feedbacks)]});
  }
  return {
    feedbacks,
    hasMore: page * PAGE_SIZE < employer.TotPublishedFeedBacks,
    isLoading,
    getMoreFeedbacks,
  };
}

function Summary({employer, name}: {employer: EmployerSummary; name: string}) {
  const {feedbacks, hasMore, isLoading, getMoreFeedbacks} = useFeedbacks(employer);
  return (
    <View style={styles.page}>
      <View style={styles.head}>
        <Avatar address={employer.ScreenIcon} size={72} />
        <View style={styles.facts}>
          <Text numberOfLines={1} style={TextStyle.BOLD_LARGE} testID={TestIDType.Text + 'ESName'}>
            {name}
          </Text>
          <View style={styles.place}>
            <Text numberOfLines={2} style={styles.address}>
              {employer.EmpAddress}
            </Text>
            {employer.HasVerifiedPaymentMethod && <RuvoIcon name="check-circle" size={20} color={RuvoColor.GREEN} />}
          </View>
          <EmployerStats employer={employer} />
        </View>
      </View>

      <Text role="heading" style={styles.heading}>
        Stats
      </Text>
      <View style={styles.stats}>
        <View style={CommonStyles.row}>
          <Stat title="Jobs Posted" value={employer.JobsPosted} />
          <Stat title="Jobs Paid" value={employer.JobsPaidText} />
          <Stat title="Invoices Paid" value={employer.InvoicesPaidText} />
        </View>
        <View style={CommonStyles.row}>
          <Stat title={'Invoices\nOutstanding'} value={employer.InvoicesOutstanding} />
          <Stat title={'Average Pay\nTime Lag'} value={employer.AveragePaytimeLag} />
          <Stat title={'\nMember Since'} value={date(employer.MemberSinceDate, 'shortDate')} />
        </View>
      </View>

      {employer.ShowFeedback && (
        <Text role="heading" style={styles.heading}>
          Feedback
        </Text>
      )}
      {feedbacks.map((feedback) => (
        <FeedbackCard key={feedback.ID} feedback={feedback} />
      ))}
      {hasMore &&
        (isLoading ? (
          <Loader style={styles.more} />
        ) : (
          <Text
            role="button"
            onPress={getMoreFeedbacks}
            style={[styles.more, styles.link]}
            testID={TestIDType.Action + 'ESLoadMore'}
          >
            Load More
          </Text>
        ))}
    </View>
  );
}

const Stat = ({title, value}: {title: string; value: string | number}) => (
  <View style={styles.stat}>
    <Text style={styles.statTitle}>{title}</Text>
    <Text style={TextStyle.BOLD_MEDIUM}>{value}</Text>
  </View>
);

const FeedbackCard = ({feedback}: {feedback: ShownFeedback}) => (
  <View style={styles.card}>
    <Avatar address={feedback.ScreenIcon} size={44} of="freelancer" />
    <View style={styles.facts}>
      <View style={styles.nameLine}>
        <Text numberOfLines={1} style={styles.name}>
          {feedback.FreelancerScreenName}
        </Text>
        <Text style={styles.small}>{feedback.FeedbackDateText}</Text>
      </View>
      <Text style={styles.small}>{feedback.Comments}</Text>
      <Text style={TextStyle.REGULAR_MEDIUM}>
        For <Text style={TextStyle.MEDIUM_MEDIUM}>{feedback.ProjectTitle}</Text>
      </Text>
      <View style={styles.bill}>
        <Text style={TextStyle.REGULAR_SMALL}>${feedback.InvoiceAmountReceived} paid</Text>
        <SeparatorDot />
        <Text style={TextStyle.REGULAR_SMALL}>ID: {feedback.BillID}</Text>
      </View>
    </View>
  </View>
);

const small = {...TextStyle.REGULAR_SMALL, lineHeight: 18, color: RuvoColor.GREY400};

const styles = StyleSheet.create({
  spinner: {marginTop: 40},
  page: {paddingHorizontal: 16, paddingBottom: 24},
  head: {flexDirection: 'row', gap: 12},
  facts: {flex: 1, gap: 4},
  place: {flexDirection: 'row', alignItems: 'center', gap: 6},
  address: {...TextStyle.REGULAR_MEDIUM, flexShrink: 1, minWidth: 0},
  heading: {...TextStyle.BOLD_LARGE, marginTop: 24, marginBottom: 12},
  stats: {...CardStyles.outlinedCard, paddingVertical: 16, gap: 20},
  stat: {flex: 1, alignItems: 'center', gap: 6, paddingHorizontal: 4},
  statTitle: {...small, textAlign: 'center'},
  card: {...CardStyles.outlinedCard, flexDirection: 'row', gap: 12, padding: 12, marginBottom: 12},
  nameLine: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8},
  name: {...TextStyle.BOLD_MEDIUM, flexShrink: 1},
  small,
  bill: {flexDirection: 'row', alignItems: 'center', gap: 6},
  more: {alignSelf: 'center', padding: 12},
  link: {...TextStyle.MEDIUM_MEDIUM, color: RuvoColor.PRIMARY},
});
