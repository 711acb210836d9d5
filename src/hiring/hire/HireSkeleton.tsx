import {Skeleton} from '../../foundation/controls/Skeleton';
import {CardStyles} from '../../foundation/theme/theme';

const card = {...CardStyles.elavatedCard, gap: 12, marginHorizontal: 16, marginBottom: 12, padding: 16} as const;
const line = {flexDirection: 'row', gap: 8} as const;

/** Five cards in the shape of `HireJobItem`. */
export const HireSkeleton = () => (
  <Skeleton
    levelone={Array(5).fill({attributes: card, primary_key: 1})}
    leveltwo={[
      {attributes: line, primary_key: 1, belongs_to: 1},
      {attributes: {width: '80%', height: 20}, belongs_to: 1},
      {attributes: {...line, justifyContent: 'space-between'}, primary_key: 2, belongs_to: 1},
    ]}
    levelthree={[
      {attributes: {width: 76, height: 24}, belongs_to: 1},
      {attributes: {width: 64, height: 24}, belongs_to: 1},
      {attributes: {width: 110, height: 14}, belongs_to: 2},
      {attributes: {width: 150, height: 14}, belongs_to: 2},
    ]}
  />
);
