/*
 * Builds nested placeholder boxes from up to four flat lists, one per level, and fades them
 * together. `Boxes` calls itself with the next list until a box has nothing inside it.
 */
import {View, type ViewStyle} from 'react-native';
import {AnimatedView} from '../../platform/AnimatedView';
import {RuvoColor} from '../../theme/theme';

/** A placeholder box. `belongs_to` is the `primary_key` of its parent on the level above. */
export interface SkeletonNode {
  /**
   * On a box with others inside it this is the whole style; on an innermost box it is laid over
   * the grey default and can override it.
   */
  attributes: ViewStyle;
  primary_key?: number;
  belongs_to?: number;
}

interface Props {
  root?: ViewStyle;
  levelone: readonly SkeletonNode[];
  leveltwo?: readonly SkeletonNode[];
  levelthree?: readonly SkeletonNode[];
  levelFour?: readonly SkeletonNode[];
}

/** Grey placeholder boxes in the shape of the content that is loading. */
export const Skeleton = ({root, levelone, leveltwo = [], levelthree = [], levelFour = []}: Props) => (
  <AnimatedView aria-hidden style={[root, pulse]}>
    <Boxes nodes={levelone} deeper={[leveltwo, levelthree, levelFour]} />
  </AnimatedView>
);

function Boxes({nodes, deeper: [next = [], ...deeper]}: {nodes: readonly SkeletonNode[]; deeper: Props['levelone'][]}) {
  return nodes.map(({attributes, primary_key}, index) => {
    // Without the `undefined` check, a node with no `belongs_to` would match every parent that has
    // no `primary_key`. A node that matches no parent is not drawn.
    const inside = next.filter(({belongs_to}) => belongs_to !== undefined && belongs_to === primary_key);
    return inside.length ? (
      <View key={index} style={attributes}>
        <Boxes nodes={inside} deeper={deeper} />
      </View>
    ) : (
      <View key={index} style={[{backgroundColor: RuvoColor.GREY200, borderRadius: 4}, attributes]} />
    );
  });
}

/**
 * Each direction takes 800 ms, so a full fade out and back lasts 1600 ms.
 */
const pulse = {
  animationName: {from: {opacity: 1}, to: {opacity: 0.4}},
  animationDuration: 800,
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
  animationTimingFunction: 'ease-in-out',
} as const;
