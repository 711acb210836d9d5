/*
 * Shows the received feedback as a paged list under two pills that choose between satisfied and
 * not satisfied. The hook `useManageFeedback` owns the data, the filter and the server calls, and
 * this component passes its actions to the rows, bound to the item of each row. A long comment
 * opens in a bottom sheet, which needs no request because the row already holds the full text.
 */
import {Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import type {ReceivedFeedback} from '@/api/records/account';
import {Avatar} from '@/foundation/controls/display/Avatar';
import {EmptyView} from '@/foundation/controls/status/EmptyView';
import {RuvoFlatList} from '@/foundation/controls/lists/RuvoFlatList';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {FeedbackItem} from './FeedbackItem';
import {counterpartOf} from './feedbackRules';
import {FeedbackSkeleton} from './skeletons';
import {useManageFeedback} from './useManageFeedback';

/** The feedback list. `setAvgFeedback12` gets the user's average with every page. */
export function ManageFeedback({setAvgFeedback12}: {setAvgFeedback12: (percent: number) => void}) {
  const sheet = useBottomSheet();
  // Sets the height of the comment sheet to half the window: a window 800 high gives a sheet of
  // 400.
  const {height} = useWindowDimensions();
  const {bottom} = useSafeAreaInsets();
  // The rest object gathers the two row actions, `setPublished` and `showCounterpart`. The hook
  // also receives the parent's setter, so the average reaches the header without passing through
  // this component's state.
  const {listProps, counts, isSatisfied, setIsSatisfied, ...actions} = useManageFeedback(setAvgFeedback12);

  // This return must stay below the hooks above, since React needs them called in the same order
  // on each render. While it applies, the skeleton stands in for the pills as well as the list.
  if (listProps.isLoading) return <FeedbackSkeleton />;
  return (
    <>
      <View style={styles.top}>
        <Text style={styles.intro}>Manage the feedback you’ve received for your past jobs.</Text>
        <View role="radiogroup" style={styles.filters}>
          <Filter satisfied count={counts.satisfied} isChosen={isSatisfied} onChoose={setIsSatisfied} />
          <Filter satisfied={false} count={counts.notSatisfied} isChosen={!isSatisfied} onChoose={setIsSatisfied} />
        </View>
      </View>
      <RuvoFlatList
        {...listProps}
        paddingBottom={bottom}
        renderItem={({item, index}) => (
          <FeedbackItem
            feedbackItem={item}
            index={index}
            isSatisfied={isSatisfied}
            onValueChange={(isPublished) => actions.setPublished(item, isPublished)}
            onPressUserName={() => actions.showCounterpart(item)}
            onPressShowMore={() => sheet.open({height: height / 2, content: <WholeComment feedback={item} />})}
          />
        )}
        ListEmptyComponent={<EmptyView title="No feedback to show." />}
      />
    </>
  );
}

interface FilterProps {
  satisfied: boolean;
  count: number;
  isChosen: boolean;
  /**
   * Receives the pill's own `satisfied` value and not a toggle, so both pills can share one setter
   * and pressing the chosen pill again changes nothing.
   */
  onChoose: (satisfied: boolean) => void;
}

/**
 * Both pills use the same thumbs-up icon, turned by 180 degrees for the negative one. With
 * `satisfied` false and a count of 3 the label reads "Not Satisfied (3)". The role and
 * `aria-checked` let a screen reader announce the pair as radio buttons inside the group above.
 */
function Filter({satisfied, count, isChosen, onChoose}: FilterProps) {
  const color = isChosen ? RuvoColor.WHITE : RuvoColor.BLACK;
  return (
    <Pressable
      role="radio"
      aria-checked={isChosen}
      onPress={() => onChoose(satisfied)}
      style={[styles.pill, isChosen && styles.chosenPill]}
      testID={TestIDType.RadioButton + (satisfied ? 'Satisfied' : 'NotSatisfied')}
    >
      <RuvoIcon name="thumbs-up" size={16} color={color} style={!satisfied && styles.upsideDown} />
      <Text style={[TextStyle.REGULAR_MEDIUM, {color}]}>{`${satisfied ? '' : 'Not '}Satisfied (${count})`}</Text>
    </Pressable>
  );
}

/**
 * Scrolls inside the sheet, because a comment can be longer than half the window. It repeats the
 * avatar and name, as the sheet can cover the row that they belong to.
 */
function WholeComment({feedback}: {feedback: ReceivedFeedback}) {
  const {name, kind} = counterpartOf(feedback);
  return (
    <SheetFrame title="Feedback">
      <ScrollView contentContainerStyle={styles.comment}>
        <View style={styles.author}>
          <Avatar address={feedback.ScreenIcon} size={40} of={kind} />
          <Text style={[TextStyle.MEDIUM_LARGE, CommonStyles.flex]}>{name}</Text>
        </View>
        <Text style={TextStyle.REGULAR_MEDIUM}>{feedback.Comments}</Text>
      </ScrollView>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  top: {gap: 12, padding: 16, borderBottomWidth: 1, borderBottomColor: RuvoColor.GREY200},
  intro: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  filters: {flexDirection: 'row', flexWrap: 'wrap', gap: 8},
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 40,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: RuvoColor.GREY300,
  },
  chosenPill: {backgroundColor: RuvoColor.PRIMARY, borderColor: RuvoColor.PRIMARY},
  upsideDown: {transform: [{rotate: '180deg'}]},
  comment: {gap: 12, padding: 16, paddingTop: 4},
  author: {flexDirection: 'row', alignItems: 'center', gap: 12},
});
