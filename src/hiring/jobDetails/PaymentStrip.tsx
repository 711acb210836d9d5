import {Fragment} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {BudgetType} from '@/api/records/jobs';
import {CustomLinearGradient} from '@/foundation/controls/display/CustomLinearGradient';
import {SeparatorDot} from '@/foundation/controls/display/SeparatorDot';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {ShownBudget} from './shownJob';

function paymentFacts({BudgetType: type, ...budget}: ShownBudget) {
  if (!type) return ['Fixed Price or Hourly'];
  if (type === BudgetType.FixedPrice) return ['Fixed Price', budget.BudgetAmountShortDescription];
  return ['Hourly', budget.RateText, budget.HoursPerWeek, budget.projectDuration];
}

/** The payment terms in one horizontally scrolling line. */
export const PaymentStrip = ({budget, note}: {budget: ShownBudget; note?: string | null}) => (
  <View>
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.line}>
      {[...paymentFacts(budget), note?.trim()].filter(Boolean).map((fact, index) => (
        <Fragment key={index}>
          {index > 0 && <SeparatorDot />}
          <Text style={TextStyle.MEDIUM_MEDIUM}>{fact}</Text>
        </Fragment>
      ))}
    </ScrollView>
    <CustomLinearGradient
      colorCombination={[RuvoColor.TRANSPARENT, RuvoColor.WHITE]}
      startCoordinates={{x: 0, y: 0}}
      endCoordinates={{x: 1, y: 0}}
      customStyles={styles.fade}
    />
  </View>
);

const styles = StyleSheet.create({
  line: {alignItems: 'center', gap: 8, paddingEnd: 40},
  fade: {position: 'absolute', top: 0, bottom: 0, right: 0, width: 40, pointerEvents: 'none'},
});
