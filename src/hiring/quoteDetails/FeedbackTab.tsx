import {StyleSheet, Text, View} from 'react-native';
import {date} from '@/foundation/helpers/dates';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {PerformanceRecord} from '@/api/records/freelancers';
import {FeedbackComponent} from '@/talent/shared/FeedbackComponent';

/** What other employers say about the freelancer. */
export function FeedbackTab({feedback}: {feedback: PerformanceRecord}) {
  if (!feedback.Reviews?.length) {
    return (
      <Text style={styles.empty} testID={TestIDType.Text + 'NoFeedbacks'}>
        No feedback received yet
      </Text>
    );
  }
  return (
    <View style={styles.page} testID={TestIDType.View + 'Feedbacks'}>
      {feedback.Reviews.map((review, index) => (
        <FeedbackComponent
          key={index}
          item={{
            EmployerImage: review.ImageUrl,
            EmployerScreenName: review.EmployerName,
            FeedbackDate: date(review.DatePosted, 'shortDate'),
            FeedbackComments: review.ReviewComment,
            JobTitle: review.JobName,
          }}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  empty: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400, textAlign: 'center', paddingVertical: 48},
  page: {gap: 12, paddingHorizontal: 16, paddingVertical: 24},
});
