import {StyleSheet, Text, View} from 'react-native';
import {RatingChip} from '@/foundation/controls/display/RatingChip';
import {SeparatorDot} from '@/foundation/controls/display/SeparatorDot';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {EmployerSummary} from './employerSummary';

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
  line: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6},
});
