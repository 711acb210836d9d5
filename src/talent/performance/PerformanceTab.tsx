/*
 * Shows a freelancer's earnings figures, feedback and testimonials as one tab of the profile. The
 * record and the testimonials are requested independently, while feedback waits until the record
 * has arrived and lists reviews. Feedback state lives in the profile context, so its section reads
 * it there; testimonials come from a local hook whose result is passed down as props.
 */
import {memo} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {FreelancersService} from '@/api/FreelancersService';
import {usePagedList} from '@/api/hooks/usePagedList';
import {useRequest} from '@/api/hooks/useRequest';
import {hasFailed} from '@/api/http/clients';
import {unwrap} from '@/api/http/guards';
import type {ProfileTestimonial} from '@/api/records/freelancers';
import {TestIDType} from '@/foundation/theme/constants';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {PERFORMANCE_TABKEY, useFreelancerProfile} from '../profile/profileContext';
import {SceneFailed, ScenePage} from '../profile/scenes';
import {Section} from '../profile/Section';
import {FeedbackList} from './FeedbackList';
import {LoadMore} from './LoadMore';
import {SkeletonAllTimeTransactionData, SkeletonFeedbacks, SkeletonTestimonials} from './skeletons';
import {TransactionData} from './TransactionData';

export function PerformanceTab() {
  const {Freelancer, getFreelancerFeedbacks} = useFreelancerProfile();
  const {RuvoId} = Freelancer;
  // Null or empty Reviews skip the call to getFreelancerFeedbacks, so a profile without reviews
  // causes no feedback request from here.
  const record = useRequest(
    async (cancelToken) => unwrap(await FreelancersService.getFreelancerPermformanceData(RuvoId, cancelToken)),
    {deps: [RuvoId], onLoaded: ({Reviews}) => Reviews?.length && getFreelancerFeedbacks()},
  );
  const testimonials = useTestimonials(RuvoId);
  // When both requests failed, show one failure view and one "Try again".
  const haveBothFailed = !!record.error && !!testimonials.listProps.error;

  // Runs from the record's failure view. If only the record failed, the testimonials are left
  // alone; if both failed, their own failure view is hidden, so this has to restart them too.
  function retry() {
    record.reload();
    if (haveBothFailed) testimonials.listProps.onRetry();
  }

  return (
    <ScenePage tabKey={PERFORMANCE_TABKEY}>
      {record.isLoading && <SkeletonAllTimeTransactionData />}
      {!!record.error && <SceneFailed error={record.error} onRetry={retry} />}
      {record.data && <TransactionData record={record.data} />}
      <Feedbacks />
      {!haveBothFailed && <Testimonials {...testimonials} />}
    </ScenePage>
  );
}

const useTestimonials = (ruvoId: number) =>
  usePagedList(
    async (page, cancelToken) => {
      const answer = unwrap(await FreelancersService.getFreelancerTestimonials(ruvoId, page, undefined, cancelToken));
      // A failed answer goes back untouched, before the next line reads data from it.
      if (hasFailed(answer)) return answer;
      return {items: answer.data.Testimonials ?? [], total: answer.data.TotalTestimonialCount};
    },
    {keyOf: (testimonial) => testimonial.TestimonialId, deps: [ruvoId]},
  );

function Feedbacks() {
  const {freelancerFeedbacks, isLoadingFreelancerFeedbacks, feedbacksError, getFreelancerFeedbacks} =
    useFreelancerProfile();
  // Without rows or an error the skeleton shows during loading, and otherwise nothing, not even
  // the title. With an error the section is kept, so the failure view appears above any rows
  // already there.
  if (!freelancerFeedbacks.LstFeedbacks.length && !feedbacksError) {
    return isLoadingFreelancerFeedbacks && <SkeletonFeedbacks />;
  }
  return (
    <Section title="Feedback" testID={TestIDType.View + 'PRFeedbacks'}>
      {!!feedbacksError && <SceneFailed error={feedbacksError} onRetry={getFreelancerFeedbacks} />}
      <FeedbackList loadMoreName="PRLoadMoreFeedback" />
    </Section>
  );
}

function Testimonials({items, hasMore, isLoadingMore, listProps}: ReturnType<typeof useTestimonials>) {
  // An empty list that has finished loading gives false here, which React renders as nothing, so
  // no bare title is left.
  if (!items.length && !listProps.error) return listProps.isLoading && <SkeletonTestimonials />;
  return (
    <Section title="Testimonials">
      {!!listProps.error && <SceneFailed error={listProps.error} onRetry={listProps.onRetry} />}
      {items.map((testimonial, index) => (
        <TestimonialsComponent key={listProps.keyExtractor(testimonial, index)} item={testimonial} />
      ))}
      {hasMore && <LoadMore name="PRLoadMoreTestimonials" isLoading={isLoadingMore} onPress={listProps.onLoadMore} />}
    </Section>
  );
}

/**
 * With memo, a card whose item is the same object is not rendered again when the list around it
 * grows.
 */
const TestimonialsComponent = memo(function TestimonialsComponent({item}: {item: ProfileTestimonial}) {
  return (
    <View style={styles.card}>
      <Text style={TextStyle.MEDIUM_MEDIUM}>{item.ReviewerName}</Text>
      <Text style={styles.message}>{item.TestimonialMessage}</Text>
    </View>
  );
});

const styles = StyleSheet.create({
  card: {...CardStyles.outlinedCard, gap: 4, padding: 12},
  message: {...TextStyle.REGULAR_SMALL, lineHeight: 18, color: RuvoColor.GREY400},
});
