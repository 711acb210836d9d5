/*
 * Frames the feedback screen with a header, a tab bar for freelancers and the body of the chosen
 * tab. The feedback list reports the average rating upwards through a setter, and the header shows
 * it beside the title.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import type {HeaderOptions} from '@/foundation/controls/headers/RightOptions';
import {RuvoTabView} from '@/foundation/controls/tabs/RuvoTabView';
import {isEmployer, TestIDType} from '@/foundation/theme/constants';
import {RuvoColor} from '@/foundation/theme/theme';
import {ManageFeedback} from './ManageFeedback';
import {Testimonials} from './Testimonials';

const tabs = [
  {key: 'feedback', title: 'Feedback ', testID: TestIDType.Tab + 'Feedback'},
  {key: 'testimonials', title: 'Testimonials ', testID: TestIDType.Tab + 'Testimonials'},
];

/** The feedback that the user has received and, for a freelancer, their testimonials. */
export function FeedbackTestimonials() {
  // Kept here and not in the list, because choosing the testimonials tab unmounts `ManageFeedback`
  // while the header goes on showing the rating. Zero doubles as "nothing to show": the rating
  // appears at 92 but not at 0.
  const [average, setAvgFeedback12] = useState(0);
  // An employer gets no tab bar, so this stays 0 and the feedback list is what they see.
  const [tabIndex, setTabIndex] = useState(0);
  const color = RuvoColor.GREY400;
  const rating: HeaderOptions = [
    {icon: 'thumbs-up', size: 20, color},
    {text: `${average}%`, color},
  ];

  return (
    <View style={styles.screen}>
      <BackButtonHeader
        title="Manage Feedback"
        rightOptions={average ? rating : undefined}
        rightOptionsContainerStyle={styles.rating}
        bottomBorder={isEmployer}
      />
      {!isEmployer && (
        <RuvoTabView
          routes={tabs}
          activeTabIndex={tabIndex}
          onTabPressed={setTabIndex}
          scrollEnabled={false}
          marginBottom={0}
        />
      )}
      {tabIndex === 0 ? <ManageFeedback setAvgFeedback12={setAvgFeedback12} /> : <Testimonials />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: RuvoColor.WHITE},
  rating: {padding: 0, marginStart: 4},
});
