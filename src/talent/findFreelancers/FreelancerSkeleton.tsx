import {Skeleton} from '@/foundation/controls/status/Skeleton';
import {CardStyles} from '@/foundation/theme/theme';

type Bar = [height: number, width: number, left: number, top: number, borderRadius?: number];

// The bars of a block stand in one row; `left` and `top` move each from there to its place.
const profileBars: Bar[] = [
  [72, 72, 16, 12],
  [20, 49, 30, 12],
  [20, 138, -18, 36],
  [18, 18, -157, 60, 9],
  [16, 61, -153, 61],
  [16, 16, -94, 62],
  [16, 35, -90, 62],
];
const serviceBars: Bar[] = [
  [20, 106.5, 15, 30],
  [20, 42, -92, 55],
  [20, 100, -72, 55],
  [80, 324, -230, 95],
  [19, 19, -550, 205],
  [28, 87, -545, 202],
  [28, 87, -525, 202],
  [14, 39, -730, 255],
  [14, 123, -700, 255],
  [14, 70, -670, 255],
  [14, 180, -970, 290],
];

const bars = [profileBars, serviceBars].flatMap((block, belongs_to) =>
  block.map(([height, width, left, top, borderRadius = 6]) => ({
    attributes: {height, width, left, top, borderRadius},
    belongs_to,
  })),
);

/** Loading placeholder for a `FreelancerCard`. */
export const FreelancerSkeleton = () => (
  <Skeleton
    root={{...CardStyles.elavatedCard, height: 430, marginHorizontal: 16, marginBottom: 12, overflow: 'hidden'}}
    levelone={[100, 340].map((height, primary_key) => ({attributes: {flexDirection: 'row', height}, primary_key}))}
    leveltwo={bars}
  />
);
