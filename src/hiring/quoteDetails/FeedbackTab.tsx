import {StyleSheet, Text, View} from 'react-native';
import {date} from '@/foundation/helpers/dates';
import {DefaultImages, TestIDType} from '@/foundation/theme/constants';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {CardStyles, CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {FreelancerReviews} from '@/api/records/freelancers';

/** What other employers say about the freelancer. */
export function FeedbackTab({feedback}: {feedback: Partial<FreelancerReviews>}) {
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
        <View key={index} style={styles.card}>
          <RuvoImage
            uri={review.ImageUrl}
            fallbackImage={DefaultImages.employerDefaultScreenIcon}
            imgStyle={styles.photo}
          />
          <View style={styles.text}>
            <View style={styles.head}>
              <Text numberOfLines={1} style={[TextStyle.MEDIUM_MEDIUM, CommonStyles.flex]}>
                {review.EmployerName}
              </Text>
              <Text style={styles.grey}>{date(review.DatePosted, 'shortDate')}</Text>
            </View>
            {!!review.ReviewComment && <Text style={styles.grey}>{review.ReviewComment}</Text>}
            <Text style={TextStyle.REGULAR_MEDIUM}>
              For <Text style={TextStyle.MEDIUM_MEDIUM}>{review.JobName}</Text>
            </Text>
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  empty: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400, textAlign: 'center', paddingVertical: 48},
  page: {gap: 12, paddingHorizontal: 16, paddingVertical: 24},
  card: {...CardStyles.outlinedCard, flexDirection: 'row', gap: 12, padding: 12},
  photo: {width: 44, height: 44, borderRadius: 4},
  text: {flex: 1, gap: 4},
  head: {flexDirection: 'row', gap: 8},
  grey: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
});
