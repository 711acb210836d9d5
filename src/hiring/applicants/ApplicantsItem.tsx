import {StyleSheet, Text, View} from 'react-native';
import {RatingChip} from '@/foundation/controls/display/RatingChip';
import {SeparatorDot} from '@/foundation/controls/display/SeparatorDot';
import {thumbnail} from '@/foundation/helpers/pictures';
import {DefaultImages} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {ApplicantInfo} from './applicants';

const placeholder = thumbnail(DefaultImages.freelancerDefaultScreenIcon);

export const ApplicantsItem = ({applicant, isFirst}: {applicant: ApplicantInfo; isFirst: boolean}) => (
  <View style={[styles.row, !isFirst && styles.line]}>
    <View style={applicant.IsMember && styles.member}>
      <RuvoImage uri={applicant.ScreenIcon} placeholder={placeholder} resizeMode="contain" imgStyle={styles.picture} />
      {applicant.IsMember && (
        <View style={styles.tagAnchor}>
          <Text style={styles.tag}>MEMBER</Text>
        </View>
      )}
    </View>
    <View style={styles.facts}>
      <View style={styles.nameLine}>
        <Text numberOfLines={2} style={styles.name}>
          {applicant.ScreenName}
        </Text>
        <Text style={styles.date}>{applicant.dateText}</Text>
      </View>
      <Text numberOfLines={2} style={TextStyle.REGULAR_MEDIUM}>
        {applicant.FLAddress}
      </Text>
      <View style={styles.credential}>
        {applicant.IsPendingIcon ? (
          <View style={styles.pending}>
            <RuvoIcon name={applicant.Icon} size={16} color={RuvoColor.WHITE} />
          </View>
        ) : (
          <RuvoIcon name={applicant.Icon} size={20} color={applicant.IconColor} />
        )}
        <Text style={TextStyle.MEDIUM_MEDIUM}>{applicant.PaymentText}</Text>
        {!!applicant.FeedbackText && (
          <>
            <SeparatorDot />
            <RatingChip text={applicant.FeedbackText} />
          </>
        )}
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 12, marginHorizontal: 16, paddingVertical: 16},
  line: {borderTopWidth: 1, borderTopColor: RuvoColor.GREY200},
  member: {paddingBottom: 12},
  picture: {
    width: 72,
    height: 72,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: RuvoColor.GREY300,
    backgroundColor: RuvoColor.WHITE,
  },
  tagAnchor: {position: 'absolute', top: 62, left: 0, right: 0, alignItems: 'center'},
  tag: {
    ...TextStyle.REGULAR_TINY,
    color: RuvoColor.GREY400,
    paddingHorizontal: 6,
    paddingVertical: 3,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: RuvoColor.GREY200,
  },
  facts: {...CommonStyles.flex, gap: 4},
  nameLine: {flexDirection: 'row', justifyContent: 'space-between', gap: 8},
  name: {...TextStyle.BOLD_MEDIUM, flexShrink: 1},
  date: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY400, marginTop: 3},
  credential: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6},
  pending: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: RuvoColor.PRIMARY,
  },
});
