import {Skeleton} from '@/foundation/controls/status/Skeleton';
import {RuvoColor} from '@/foundation/theme/theme';
import {cardStyles} from '../shared/cardStyles';

const line = {flexDirection: 'row', gap: 8} as const;

/** Loading placeholder for a `QuoteItem`. */
export const QuoteListSkeleton = () => (
  <Skeleton
    root={{...cardStyles.frame, ...cardStyles.content}}
    levelone={[
      {attributes: line, primary_key: 1},
      {attributes: {width: '85%', height: 20}},
      {attributes: {width: '60%', height: 16}},
      {attributes: {gap: 12, padding: 12, borderRadius: 4, backgroundColor: RuvoColor.GREYF6}, primary_key: 2},
    ]}
    leveltwo={[
      ...[76, 60].map((width) => ({attributes: {width, height: 18}, belongs_to: 1})),
      {attributes: line, belongs_to: 2, primary_key: 3},
      {attributes: {height: 32}, belongs_to: 2},
    ]}
    levelthree={[
      {attributes: {width: 72, height: 18, marginEnd: 'auto'}, belongs_to: 3},
      ...[56, 68].map((width) => ({attributes: {width, height: 18}, belongs_to: 3})),
    ]}
  />
);
