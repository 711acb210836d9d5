import {memo} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import type {FreelancerSearchRow} from '@/api/records/freelancers';
import {ServiceSkills} from '@/foundation/controls/ServiceSkills';
import {DefaultImages, TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {formatPlace} from '@/hiring/shared/quoteInfo';
import {Earnings, Feedback} from '../shared/badges';
import {ServiceRate} from '../shared/ServiceRate';
import {thumbnail} from '../shared/thumbnail';

interface Props {
  freelancer: FreelancerSearchRow;
  index: number;
  onItemClicked: (freelancer: FreelancerSearchRow) => void;
}

const defaultPhoto = thumbnail(DefaultImages.freelancerDefaultScreenIcon);

/** A freelancer in the search results, with the employer's tags and the service that matches best. */
export const FreelancerCard = memo(function FreelancerCard({freelancer, index, onItemClicked}: Props) {
  const tags = freelancer.objMyRuvo?.Tags ?? [];
  return (
    <Pressable
      role="button"
      onPress={() => onItemClicked(freelancer)}
      style={styles.card}
      testID={`${TestIDType.View}FL${index}`}
    >
      <View style={styles.profile}>
        <RuvoImage uri={thumbnail(freelancer.Thumbnail)} fallbackImage={defaultPhoto} imgStyle={styles.photo} />
        <View style={styles.who}>
          <Text numberOfLines={1} style={TextStyle.BOLD_LARGE}>
            {freelancer.ScreenName}
          </Text>
          <Text numberOfLines={2} style={styles.grey}>
            {formatPlace(freelancer)}
          </Text>
          <View style={styles.badges}>
            <Earnings earningThisYear={freelancer.Revenue12} />
            <Feedback rating={freelancer.AvgFeedback12} />
          </View>
        </View>
      </View>
      {tags.length > 0 && (
        <View style={styles.tags}>
          {tags.map(({Key, Value}) => (
            <Text key={Value} style={styles.tag}>
              #{Key}
            </Text>
          ))}
        </View>
      )}
      <View style={[styles.service, tags.length > 0 && styles.underTags]}>
        {freelancer.IsDummyService ? <Text style={styles.grey}>No services added</Text> : <Service row={freelancer} />}
      </View>
    </Pressable>
  );
});

const breakAfterAmpersand = (name: string) => name.replace(/& ?/, '&\n');

const Service = ({row}: {row: FreelancerSearchRow}) => (
  <>
    <Text style={TextStyle.MEDIUM_LARGE}>{row.ServiceName}</Text>
    <ServiceRate service={row} />
    {!!row.ServiceDescriptionShort && (
      <Text numberOfLines={3} style={styles.grey}>
        {row.ServiceDescriptionShort}
      </Text>
    )}
    {!!row.Category?.Key && (
      <View style={styles.category}>
        <RuvoIcon name="skill" size={20} color={RuvoColor.GREY400} />
        <Text style={styles.categoryName}>{breakAfterAmpersand(row.Category.Key)}</Text>
        {!!row.SubCategory?.Key && (
          <>
            <RuvoIcon name="chevron-right" size={14} color={RuvoColor.GREY400} />
            <Text style={styles.categoryName}>{breakAfterAmpersand(row.SubCategory.Key)}</Text>
          </>
        )}
      </View>
    )}
    {!!row.Skills?.length && <ServiceSkills Skills={row.Skills} maxSkills={4} style={styles.skills} />}
  </>
);

const styles = StyleSheet.create({
  card: {...CardStyles.elavatedCard, marginHorizontal: 16, marginBottom: 12},
  profile: {flexDirection: 'row', gap: 12, padding: 16, borderBottomWidth: 1, borderColor: RuvoColor.GREY200},
  photo: {width: 72, height: 72, borderRadius: 6, borderWidth: 1, borderColor: RuvoColor.GREY200},
  who: {flex: 1, gap: 4},
  grey: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  badges: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginTop: 2},
  tags: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, rowGap: 4, paddingHorizontal: 16, paddingVertical: 12},
  tag: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY400},
  service: {gap: 8, padding: 16},
  underTags: {paddingTop: 0},
  category: {flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 4},
  categoryName: {...TextStyle.MEDIUM_SMALL, flexShrink: 1},
  skills: {marginTop: -5},
});
