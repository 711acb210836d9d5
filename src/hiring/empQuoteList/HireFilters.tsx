import {StyleSheet} from 'react-native';
import {FilterStrip} from '@/widgets/filters/FilterStrip';
import {LocationFilterButton} from '@/widgets/filters/LocationFilterButton';
import {MoreFiltersButton} from '@/widgets/filters/MoreFiltersButton';
import type {SearchLocation} from '@/widgets/filters/searchFilters';
import {StatsFilterButton} from '@/widgets/filters/StatsFilterButton';
import {RuvoColor} from '@/foundation/theme/theme';
import {
  HiringStatusFilterButton,
  PaymentTermsFilterButton,
  QuoteTypeFilterButton,
  SkillsFilterButton,
  type QuoteChipProps,
  type TopSkill,
} from './quoteFilterButtons';

interface Props extends QuoteChipProps {
  topSkills: readonly TopSkill[];
  /** Shows the skills chip while the skills load, so that the other chips don't shift. */
  isLoading: boolean;
  topLocations: readonly SearchLocation[];
}

const moreFilters = [
  {Key: 'Verified Freelancers', Value: 'verification=1'},
  {Key: 'Freelancers with WhatsApp', Value: 'WhatsappConnectAllowedStatus=1'},
];

/** The filter chips. They are controlled: the selection lives in `filters`. */
export const HireFilters = ({topSkills, isLoading, topLocations, ...chip}: Props) => (
  <FilterStrip style={styles.strip}>
    {(isLoading || topSkills.length > 0) && <SkillsFilterButton {...chip} topSkills={topSkills} />}
    <LocationFilterButton {...chip} topLocations={topLocations} eventTag="QuotesLocFilter" />
    <QuoteTypeFilterButton {...chip} />
    <PaymentTermsFilterButton {...chip} />
    <StatsFilterButton {...chip} fromQuotes />
    <HiringStatusFilterButton {...chip} />
    <MoreFiltersButton {...chip} showOnlyFilters={moreFilters} />
  </FilterStrip>
);

const styles = StyleSheet.create({
  strip: {marginBottom: 12, backgroundColor: RuvoColor.WHITE},
});
