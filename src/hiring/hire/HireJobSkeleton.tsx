import {Skeleton} from '@/foundation/controls/status/Skeleton';
import {CardStyles} from '@/foundation/theme/theme';

const line = {flexDirection: 'row', gap: 8} as const;

/** Loading placeholder for a `HireJobItem`. */
export const HireJobSkeleton = () => (
  <Skeleton
    root={{...CardStyles.elavatedCard, gap: 12, marginHorizontal: 16, marginBottom: 12, padding: 16}}
    levelone={[
      {attributes: line, primary_key: 1},
      {attributes: {width: '80%', height: 20}},
      {attributes: {...line, justifyContent: 'space-between'}, primary_key: 2},
    ]}
    leveltwo={[
      {attributes: {width: 76, height: 24}, belongs_to: 1},
      {attributes: {width: 64, height: 24}, belongs_to: 1},
      {attributes: {width: 110, height: 14}, belongs_to: 2},
      {attributes: {width: 150, height: 14}, belongs_to: 2},
    ]}
  />
);
