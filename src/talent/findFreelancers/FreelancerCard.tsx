import {memo} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import type {FreelancerSearchRow} from '@/api/records/freelancers';
import {Avatar} from '@/foundation/controls/display/Avatar';
import {ServiceSkills} from '@/foundation/controls/display/ServiceSkills';
import {decodeEntities} from '@/foundation/helpers/entities';
import {formatPlace} from '@/foundation/helpers/formatPlace';
import {TestIDType} from '@/foundation/theme/constants';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {CategoryLine} from '@/widgets/CategoryLine';
import {Earnings, Feedback} from '../shared/badges';
import {ServiceRate} from '../shared/ServiceRate';

interface Props {
  freelancer: FreelancerSearchRow;
  index: number;
  onItemClicked: (freelancer: FreelancerSearchRow) => void;
}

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
        <Avatar address={freelancer.Thumbnail} size={72} of="freelancer" />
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

const Service = ({row}: {row: FreelancerSearchRow}) => (
  <>
    <Text style={TextStyle.MEDIUM_LARGE}>{row.ServiceName}</Text>
    <ServiceRate service={row} />
    {!!row.ServiceDescriptionShort && (
      <Text numberOfLines={3} style={styles.grey}>
        {decodeEntities(row.ServiceDescriptionShort)}
      </Text>
    )}
    <CategoryLine category={row.Category?.Key} subCategory={row.SubCategory?.Key} />
    {!!row.Skills?.length && <ServiceSkills Skills={row.Skills} maxSkills={4} style={styles.skills} />}
  </>
);

const styles = StyleSheet.create({
  card: {...CardStyles.elavatedCard, marginHorizontal: 16, marginBottom: 12},
  profile: {flexDirection: 'row', gap: 12, padding: 16, borderBottomWidth: 1, borderColor: RuvoColor.GREY200},
  who: {flex: 1, gap: 4},
  grey: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  badges: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginTop: 2},
  tags: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, rowGap: 4, paddingHorizontal: 16, paddingVertical: 12},
  tag: {...TextStyle.REGULAR_SMALL, maxWidth: '100%', color: RuvoColor.GREY400},
  service: {gap: 8, padding: 16},
  underTags: {paddingTop: 0},
  skills: {marginTop: -5},
});
