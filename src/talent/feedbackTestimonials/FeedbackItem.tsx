/*
 * Draws one row of received feedback: its author, the comment cut to three lines, the payment, a
 * link to the job and, for satisfied feedback, the publishing controls. The row keeps no state of
 * its own. Presses go up through the callbacks, and the controls are worked out afresh from the
 * feedback record on each render. A choice therefore shows here once the parent passes in a
 * changed record, not at the moment of the press.
 */
import {StyleSheet, Text, View} from 'react-native';
import type {ReceivedFeedback} from '@/api/records/account';
import {Avatar} from '@/foundation/controls/display/Avatar';
import {RuvoSwitch} from '@/foundation/controls/fields/RuvoSwitch';
import {SmallLink} from '@/foundation/controls/buttons/SmallLink';
import {navigate} from '@/foundation/platform/navigation';
import {ReadMore} from '@/foundation/platform/ReadMore';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {counterpartOf, formatAutoPublish, formatPayment, isUndecided} from './feedbackRules';

interface ControlProps {
  feedbackItem: ReceivedFeedback;
  /** True to publish, false to hide. */
  onValueChange: (isPublished: boolean) => void;
}

interface Props extends ControlProps {
  index: number;
  /** Only positive feedback can be published or hidden. */
  isSatisfied: boolean;
  onPressUserName: () => void;
  onPressShowMore: () => void;
}

export function FeedbackItem({
  feedbackItem,
  index,
  isSatisfied,
  onValueChange,
  onPressUserName,
  onPressShowMore,
}: Props) {
  const {ScreenIcon, Comments, ProjectTitle, ProjectID, CompanyID} = feedbackItem;
  // The side shown depends on who uses the app: an employer sees the freelancer's name, a
  // freelancer sees the employer's. `kind` goes to the avatar so that it matches the name.
  const {name, kind} = counterpartOf(feedbackItem);
  return (
    <View style={styles.row} testID={`${TestIDType.View}Feedback${index}`}>
      <Avatar address={ScreenIcon} size={40} of={kind} />
      <View style={styles.body}>
        <SmallLink title={name} name="UserDetail" onPress={onPressUserName} />
        {!!Comments && (
          <ReadMore
            lines={3}
            more={<SmallLink title="See More" name="SeeMore" onPress={onPressShowMore} />}
            style={TextStyle.REGULAR_MEDIUM}
          >
            {Comments}
          </ReadMore>
        )}
        <Text style={styles.note}>{formatPayment(feedbackItem)}</Text>
        <SmallLink
          title={ProjectTitle ?? ''}
          name="JobTitle"
          onPress={() => navigate('ViewJobDetails', {ProjectID, ViewOnly: true, CompanyID})}
        />
        {isSatisfied && <Controls feedbackItem={feedbackItem} onValueChange={onValueChange} />}
      </View>
    </View>
  );
}

function Controls({feedbackItem, onValueChange}: ControlProps) {
  const {IsHidden, IsJobInArbitration} = feedbackItem;
  // Arbitration is tested first because it overrides the other two states. Visible feedback can
  // still be hidden, but hidden feedback gets just the label, so it cannot be published from here
  // during arbitration.
  if (IsJobInArbitration) {
    return (
      <View style={styles.controls}>
        {!IsHidden && <SmallLink title="Hide Feedback" name="Hide" onPress={() => onValueChange(false)} />}
        <Text style={styles.arbitration}>In Arbitration</Text>
      </View>
    );
  }
  // Hidden feedback does not count as undecided, even with status 1. After "Hide" the row has
  // status 1 and `IsHidden` true, so it skips this branch and gets the switch, turned off.
  if (isUndecided(feedbackItem)) {
    return (
      <View style={styles.waiting}>
        <Text style={styles.note}>{formatAutoPublish(feedbackItem)}</Text>
        <View style={styles.links}>
          <SmallLink title="Publish Now" name="PublishNow" onPress={() => onValueChange(true)} />
          <Text style={styles.bar}>|</Text>
          <SmallLink title="Hide" name="Hide" onPress={() => onValueChange(false)} />
        </View>
      </View>
    );
  }
  // What remains is either published or hidden, so one switch covers both. Its value comes from
  // the record: status 2 and not hidden gives on, hidden gives off.
  return (
    <View style={styles.controls}>
      <Text style={TextStyle.REGULAR_MEDIUM}>Publish</Text>
      <RuvoSwitch
        label="Publish"
        value={!IsHidden}
        onValueChange={onValueChange}
        testID={TestIDType.RadioButton + 'Switch'}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 12, padding: 16, borderBottomWidth: 1, borderBottomColor: RuvoColor.GREY200},
  body: {flex: 1, gap: 8},
  note: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY400},
  controls: {flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 8},
  arbitration: {...TextStyle.MEDIUM_MEDIUM, color: RuvoColor.MILD_RED, marginStart: 'auto'},
  waiting: {gap: 8, marginTop: 8},
  links: {flexDirection: 'row', gap: 12},
  bar: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY300},
});
