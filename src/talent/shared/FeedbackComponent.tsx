import {memo} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import type {ProfileFeedback} from '@/api/records/freelancers';
import {Avatar} from '@/foundation/controls/display/Avatar';
import {CardStyles, CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';

/** What one employer said about a freelancer's work. */
export const FeedbackComponent = memo(function FeedbackComponent({item}: {item: ProfileFeedback}) {
  return (
    <View style={styles.card}>
      <Avatar address={item.EmployerImage} size={48} />
      <View style={styles.text}>
        <View style={styles.head}>
          <Text numberOfLines={1} style={[TextStyle.MEDIUM_MEDIUM, CommonStyles.flex]}>
            {item.EmployerScreenName}
          </Text>
          <Text style={styles.grey}>{item.FeedbackDate}</Text>
        </View>
        {!!item.FeedbackComments && <Text style={styles.grey}>{item.FeedbackComments}</Text>}
        {!!item.JobTitle && (
          <Text style={TextStyle.REGULAR_MEDIUM}>
            For <Text style={TextStyle.MEDIUM_MEDIUM}>{item.JobTitle}</Text>
          </Text>
        )}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  card: {...CardStyles.outlinedCard, flexDirection: 'row', gap: 12, padding: 12},
  text: {flex: 1, gap: 4},
  head: {flexDirection: 'row', alignItems: 'center', gap: 8},
  grey: {...TextStyle.REGULAR_SMALL, lineHeight: 18, color: RuvoColor.GREY400},
});
