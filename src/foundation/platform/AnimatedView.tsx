import Animated from 'react-native-reanimated';

/** A view whose style may hold `animationName` with its keyframes, or transitions; times in milliseconds. */
export const AnimatedView = Animated.View;
