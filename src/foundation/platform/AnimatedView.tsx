import Animated from 'react-native-reanimated';

/** A view that supports CSS-style keyframe animations and transitions in its style; times are in milliseconds. */
export const AnimatedView = Animated.View;
