/*
 * Draws the part of the profile above the tabs: badges, links, skills and tags. These come from
 * three sources and appear at different times. The badges use the freelancer in the context, the
 * links and tags wait for the loaded details, and the skills have a request of their own with a
 * skeleton meanwhile.
 */
import {memo} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {FreelancersService} from '@/api/FreelancersService';
import {useRequest} from '@/api/hooks/useRequest';
import {unwrapList} from '@/api/http/guards';
import type {Tag} from '@/api/records/freelancers';
import {CustomLinearGradient} from '@/foundation/controls/display/CustomLinearGradient';
import {Skeleton} from '@/foundation/controls/status/Skeleton';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {Earnings, Feedback} from '../shared/badges';
import {FreelancerSkills} from '../shared/FreelancerSkills';
import {useFreelancerProfile} from './profileContext';
import {ProfileLinks} from './ProfileLinks';

/** Lies over the active tab. Whatever is not a control lets touches through, so that a drag on it scrolls the tab. */
export function ScrollableHeader() {
  // `freelancerDetails` is undefined until loaded and after a failure; the links and tags are then
  // left out while the rest still renders.
  const {Freelancer, freelancerDetails} = useFreelancerProfile();
  const {RuvoId, ScreenName, MembershipType} = Freelancer;
  // Runs again when the id changes. The header reads just the loading flag and the data, so a
  // failed request shows no message here.
  const skills = useRequest(
    async (cancelToken) => unwrapList(await FreelancersService.getFreelancerSkills(RuvoId, cancelToken)),
    {deps: [RuvoId]},
  );
  // Null, empty and exactly "Basic" give no tile. Any other text counts as a membership, so
  // "Basic+" does show it.
  const isMember = !!MembershipType && MembershipType !== 'Basic';

  // With `box-none` a view ignores touches on itself but its children still get them. With `none`
  // the children are excluded too, which suits the badges and the skeleton, as they hold nothing
  // to press.
  return (
    <View pointerEvents="box-none" style={styles.header}>
      <View pointerEvents="box-none" style={styles.grey}>
        <View pointerEvents="none" style={styles.badges}>
          <View style={styles.membership}>
            {isMember && (
              <View style={styles.tile} testID={TestIDType.View + 'SHMember'}>
                <Text style={styles.tileText}>MEMBER</Text>
              </View>
            )}
          </View>
          <Earnings earningThisYear={Freelancer.Revenue12} />
          <Feedback rating={Freelancer.AvgFeedback12} />
        </View>
        {freelancerDetails && <ProfileLinks freelancer={Freelancer} details={freelancerDetails} />}
      </View>
      {skills.isLoading && <SkillsSkeleton />}
      <FreelancerSkills Skills={skills.data} freelancerScreenName={ScreenName} style={styles.skills} />
      {!!freelancerDetails?.Tags?.length && <TagsRow tags={freelancerDetails.Tags} />}
    </View>
  );
}

/**
 * Makes the placeholder chips of one row. `line` has to equal the `primary_key` of a row in the
 * skeleton: `chips(1, [88, 104, 72])` puts three chips in row 1. The radius of 16 is half the
 * height, which rounds the ends fully.
 */
const chips = (line: number, widths: number[]) =>
  widths.map((width) => ({attributes: {width, height: 32, borderRadius: 16}, belongs_to: line}));

const SkillsSkeleton = () => (
  <View pointerEvents="none">
    <Skeleton
      root={styles.skeleton}
      levelone={[1, 2].map((primary_key) => ({attributes: {flexDirection: 'row', gap: 8}, primary_key}))}
      leveltwo={[...chips(1, [88, 104, 72]), ...chips(2, [96, 80])]}
    />
  </View>
);

/**
 * The tags array stays the same object when other details change, for example when `CanReport` is
 * cleared by a spread copy, so `memo` skips those renders. `Value` is the React key and must be
 * unique within the list; `Key` is the text shown.
 */
const TagsRow = memo(function TagsRow({tags}: {tags: Tag[]}) {
  // The tags scroll beneath a fixed icon and fade. The icon takes 16 + 20 = 36 points and the fade
  // 12, which together make the list's start padding of 48, so the first tag rests just after the
  // fade. Change these numbers together. The cover ignores touches, so a drag that starts on it
  // still scrolls the tags.
  return (
    <View style={styles.tags} testID={TestIDType.View + 'SHTags'}>
      <ScrollView horizontal tabIndex={0} showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tagList}>
        {tags.map(({Key, Value}) => (
          <Text key={Value} style={styles.tag}>
            #{Key}
          </Text>
        ))}
      </ScrollView>
      <View pointerEvents="none" style={styles.tagsStart}>
        <View style={styles.tagIcon}>
          <RuvoIcon name="tag" size={20} color={RuvoColor.GREY300} />
        </View>
        <CustomLinearGradient
          colorCombination={[RuvoColor.WHITE, RuvoColor.TRANSPARENT]}
          startCoordinates={{x: 0, y: 0}}
          endCoordinates={{x: 1, y: 0}}
          customStyles={styles.fade}
        />
      </View>
    </View>
  );
});

/**
 * The badges' margin of -16 cancels the grey area's padding, and the membership column adds the 16
 * back inside its 84 points. That leaves 68 for the tile, which is at least 56 wide.
 */
const styles = StyleSheet.create({
  // The last 8 points stay visible above the tab bar once the header has collapsed.
  header: {paddingBottom: 12, backgroundColor: RuvoColor.WHITE},
  grey: {paddingHorizontal: 16, paddingBottom: 16, backgroundColor: RuvoColor.GREY100},
  badges: {flexDirection: 'row', alignItems: 'center', marginStart: -16},
  // As wide as the photo above with its margins, so that the badges start under the name.
  membership: {width: 84, paddingStart: 16, alignItems: 'flex-start'},
  tile: {minWidth: 56, paddingVertical: 3, borderRadius: 4, backgroundColor: RuvoColor.TILE_GREEN},
  tileText: {...TextStyle.BOLD_TINY, color: RuvoColor.WHITE, textAlign: 'center'},
  skills: {paddingHorizontal: 16, paddingTop: 7},
  skeleton: {gap: 9, paddingHorizontal: 16, paddingTop: 16},
  tags: {marginTop: 8},
  tagList: {gap: 12, paddingStart: 48, paddingEnd: 16, paddingVertical: 8},
  tag: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY400},
  tagsStart: {position: 'absolute', top: 0, bottom: 0, start: 0, flexDirection: 'row'},
  tagIcon: {justifyContent: 'center', paddingStart: 16, backgroundColor: RuvoColor.WHITE},
  fade: {width: 12},
});
