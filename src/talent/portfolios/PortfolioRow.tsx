import {StyleSheet, View} from 'react-native';
import type {PortfolioSummary} from '@/api/records/freelancers';
import {PortfolioComponent} from '../shared/PortfolioComponent';

interface Props {
  pair: readonly (PortfolioSummary | undefined)[];
  /** The place of the left card in the whole list. */
  firstIndex?: number;
  onPress: (portfolio: PortfolioSummary) => void;
}

/** Two cards side by side. A missing one leaves its half empty. */
export const PortfolioRow = ({pair, firstIndex = 0, onPress}: Props) => (
  <View style={styles.row}>
    {pair.map((item, place) => (
      <View key={place} style={styles.half}>
        {!!item?.PortfolioId && (
          <PortfolioComponent item={item} index={firstIndex + place} uri={item.CoverImage} onPress={onPress} />
        )}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', marginBottom: 8},
  half: {flex: 1, flexDirection: 'row'},
});
