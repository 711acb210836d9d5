import {StyleSheet, View} from 'react-native';
import type {AnimatedView as Native} from './AnimatedView';

interface Step {
  transform?: Record<string, number | string>[];
}

/** Keyframes on the web need the transform as a string: "translateY(10px) scale(0.9)". */
function keyframe({transform, ...rest}: Step) {
  if (!transform) return rest;
  const formatTransform = ([name, value]: [string, number | string]) =>
    `${name}(${value}${name.startsWith('translate') && typeof value === 'number' ? 'px' : ''})`;
  return {...rest, transform: transform.flatMap(Object.entries).map(formatTransform).join(' ')};
}

const inMilliseconds = (time: unknown) => (typeof time === 'number' ? `${time}ms` : time);

/** Uses CSS animations; Reanimated would double the first screen's bundle. */
export const AnimatedView = (({style, ...props}) => {
  const {animationName, animationDuration, transitionDuration, ...others} = StyleSheet.flatten(
    style as object,
  ) as Record<string, unknown> & {animationName?: Record<string, Step>};
  const isMotion = ([name]: [string, unknown]) => name.startsWith('animation');
  const rest = Object.fromEntries(Object.entries(others).filter((entry) => !isMotion(entry)));
  // Keyframes work only through StyleSheet.create; identical ones share a CSS rule.
  const {motion} = StyleSheet.create({
    motion: animationName
      ? ({
          animationKeyframes: Object.fromEntries(
            Object.entries(animationName).map(([moment, step]) => [moment, keyframe(step)]),
          ),
          animationDuration: inMilliseconds(animationDuration),
          ...Object.fromEntries(Object.entries(others).filter(isMotion)),
        } as object)
      : {},
  });
  return (
    <View
      {...(props as object)}
      style={[
        rest,
        transitionDuration !== undefined && {transitionDuration: inMilliseconds(transitionDuration)},
        motion,
      ]}
    />
  );
}) as typeof Native;
