import {Skeleton} from '@/foundation/controls/status/Skeleton';
import {CardStyles} from '@/foundation/theme/theme';

const row = {flexDirection: 'row', gap: 8} as const;
const chip = {height: 28, borderRadius: 24} as const;

/** Loading placeholder for a `QuoteListItem`. */
export const QuoteListSkeleton = () => (
  <Skeleton
    root={{...CardStyles.elavatedCard, height: 305, gap: 16, marginHorizontal: 16, marginBottom: 12, padding: 16}}
    levelone={[
      {attributes: {...row, gap: 12}, primary_key: 1},
      {attributes: row, primary_key: 2},
      {attributes: {height: 1}},
      {attributes: {height: 56}},
      {attributes: {width: 120, height: 20}},
    ]}
    leveltwo={[
      {attributes: {width: 72, height: 72}, belongs_to: 1},
      {attributes: {flex: 1, gap: 10}, primary_key: 1, belongs_to: 1},
      {attributes: {...chip, width: 92}, belongs_to: 2},
      {attributes: {...chip, width: 76}, belongs_to: 2},
      {attributes: {...chip, width: 104}, belongs_to: 2},
    ]}
    levelthree={[
      {attributes: {width: '60%', height: 18}, belongs_to: 1},
      {attributes: {width: '45%', height: 14}, belongs_to: 1},
      {attributes: {width: '35%', height: 14}, belongs_to: 1},
    ]}
  />
);
