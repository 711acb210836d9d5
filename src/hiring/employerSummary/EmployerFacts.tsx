import {StyleSheet, Text, View} from 'react-native';
import {transformCloudinaryImg} from '@/foundation/helpers/pictures';
import {DefaultImages} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {RatingChip} from '../shared/RatingChip';
import {SeparatorDot} from '../shared/SeparatorDot';
import type {EmployerSummary} from './employerSummary';

const thumbnail = (address: string) => transformCloudinaryImg(address, ['w_96', 'h_96', 'f_auto', 'dpr_2']);

interface AvatarProps {
  address: string | null;
  size: number;
  of?: 'employer' | 'freelancer';
}

export const Avatar = ({address, size, of = 'employer'}: AvatarProps) => (
  <RuvoImage
    uri={thumbnail(address ?? '')}
    fallbackImage={thumbnail(DefaultImages[`${of}DefaultScreenIcon`])}
    imgStyle={[styles.picture, {width: size, height: size}]}
  />
);

/** Total spend (or the ID-verified mark) and the share of positive feedback. */
export const EmployerStats = ({employer}: {employer: EmployerSummary}) => (
  <View style={styles.line}>
    {employer.ShowPayment ? (
      <>
        <RuvoIcon name="dollar" size={20} color={RuvoColor.BLACK} />
        <Text style={TextStyle.MEDIUM_MEDIUM}>{employer.PaymentText}</Text>
      </>
    ) : (
      !!employer.IDVStatus && <RuvoIcon name="check-circle-filled" size={20} color={RuvoColor.GREEN} />
    )}
    {employer.ShowAvgFeedback && (
      <>
        {employer.ShowRatingsDot && <SeparatorDot />}
        <RatingChip text={employer.AverageFeedbackText} />
      </>
    )}
  </View>
);

const styles = StyleSheet.create({
  picture: {borderRadius: 4, borderWidth: 1, borderColor: RuvoColor.GREY300},
  line: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6},
});
