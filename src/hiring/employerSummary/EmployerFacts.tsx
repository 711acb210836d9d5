import {StyleSheet, Text, View} from 'react-native';
import {transformCloudinaryImg} from '@/foundation/helpers/pictures';
import {DefaultImages} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {RatingChip} from '../shared/RatingChip';
import {SeparatorDot} from '../shared/SeparatorDot';
import type {EmployerSummary} from './employerSummary';

const avatar = (address: string) => transformCloudinaryImg(address, ['w_96', 'h_96', 'f_auto', 'dpr_2']);

interface PictureProps {
  address: string;
  size: number;
  of?: 'employer' | 'freelancer';
}

export const PersonPicture = ({address, size, of = 'employer'}: PictureProps) => (
  <RuvoImage
    uri={avatar(address)}
    fallbackImage={avatar(DefaultImages[`${of}DefaultScreenIcon`])}
    imgStyle={[styles.picture, {width: size, height: size}]}
  />
);

/** What speaks for the employer: money spent, or a verified identity, and how content freelancers were. */
export const EmployerFigures = ({employer}: {employer: EmployerSummary}) => (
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
