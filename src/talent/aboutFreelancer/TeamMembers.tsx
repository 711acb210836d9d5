import {StyleSheet, Text, View} from 'react-native';
import type {ProfileTeamMember} from '@/api/records/freelancers';
import {thumbnail} from '@/foundation/helpers/pictures';
import {DefaultImages, TestIDType} from '@/foundation/theme/constants';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {Section} from '../profile/Section';
import {inPairs} from '../shared/lists';

export const TeamMembers = ({members}: {members: ProfileTeamMember[]}) =>
  members.length > 0 && (
    <Section title="Meet the Team" style={styles.team} testID={TestIDType.View + 'AbTeams'}>
      {inPairs(members).map(([left, right], row) => (
        <View key={row} style={styles.row}>
          <Member member={left} />
          <Member member={right} />
        </View>
      ))}
    </Section>
  );

const Member = ({member}: {member?: ProfileTeamMember}) => (
  <View style={CommonStyles.flex}>
    {!!member?.Name && (
      <>
        <RuvoImage
          uri={thumbnail(member.ImagePath)}
          fallbackImage={DefaultImages.freelancer128SizedDefaultScreenIcon}
          imgStyle={styles.photo}
        />
        <Text numberOfLines={1} style={TextStyle.MEDIUM_MEDIUM}>
          {member.Name}
        </Text>
        <Text numberOfLines={1} style={styles.title}>
          {member.Title}
        </Text>
      </>
    )}
  </View>
);

const styles = StyleSheet.create({
  team: {gap: 0},
  row: {flexDirection: 'row', gap: 16, paddingVertical: 8},
  photo: {width: '100%', height: 171, marginBottom: 8, borderRadius: 8},
  title: {...TextStyle.REGULAR_SMALL, marginTop: 2, color: RuvoColor.GREY400},
});
