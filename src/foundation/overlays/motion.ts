const motion = (from: object, to: object, isClosing: boolean, duration: number) => ({
  animationName: isClosing ? {from: to, to: from} : {from, to},
  animationDuration: duration,
  animationTimingFunction: isClosing ? ('ease-in' as const) : ('ease-out' as const),
  animationFillMode: 'forwards' as const,
});

export const fade = (isClosing: boolean, duration: number) => motion({opacity: 0}, {opacity: 1}, isClosing, duration);

/** Fades in after a delay, so that a quick operation does not flash. */
export const fadeInLate = {
  animationName: {from: {opacity: 0}, '50%': {opacity: 0}, to: {opacity: 1}},
  animationDuration: 300,
  animationFillMode: 'forwards' as const,
};

/** Slides in from the bottom edge, and back out. */
export const slide = (isClosing: boolean, duration: number, windowHeight: number) =>
  motion({transform: [{translateY: windowHeight}]}, {transform: [{translateY: 0}]}, isClosing, duration);

/** Slides in from the right edge, like a pushed screen. */
export const slideFromRight = (windowWidth: number) =>
  motion({transform: [{translateX: windowWidth}]}, {transform: [{translateX: 0}]}, false, 250);

/** Fades and scales in and out. */
export const grow = (isClosing: boolean, duration: number) =>
  motion({opacity: 0, transform: [{scale: 0.9}]}, {opacity: 1, transform: [{scale: 1}]}, isClosing, duration);
