import {Skeleton} from '@/foundation/controls/status/Skeleton';
import {cardStyles} from '../shared/cardStyles';

const line = {flexDirection: 'row', gap: 8} as const;

/** Loading placeholder for a `FindJobItem`. */
export const FindJobSkeleton = () => (
  <Skeleton
    root={{...cardStyles.frame, ...cardStyles.content}}
    levelone={[
      {attributes: line, primary_key: 1},
      {attributes: {width: '85%', height: 20}},
      {attributes: {width: '55%', height: 16}},
      {attributes: {height: 80}},
      {attributes: {width: '65%', height: 20}},
      {attributes: line, primary_key: 2},
      {attributes: {width: 56, height: 14}},
      {attributes: {...line, gap: 12}, primary_key: 3},
    ]}
    leveltwo={[
      {attributes: {width: 64, height: 20}, belongs_to: 1},
      {attributes: {width: 130, height: 20}, belongs_to: 1},
      ...[84, 64, 76].map((width) => ({attributes: {width, height: 30}, belongs_to: 2})),
      {attributes: {width: 72, height: 72}, belongs_to: 3},
      {attributes: {justifyContent: 'space-around'}, belongs_to: 3, primary_key: 4},
    ]}
    levelthree={[120, 80, 140].map((width) => ({attributes: {width, height: 14}, belongs_to: 4}))}
  />
);
