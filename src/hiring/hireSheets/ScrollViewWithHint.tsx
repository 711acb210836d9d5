import {useRef, useState} from 'react';
import {ScrollView, StyleSheet, type ScrollViewProps} from 'react-native';
import {TestIDType} from '@/foundation/theme/constants';
import {ScrollPill} from '@/foundation/controls/buttons/ScrollPill';

/** The last checkbox counts as visible while no more than this is below the fold. */
const END_ZONE = 80;

/** Shows `hint` in a floating button while the end of the content is out of sight; a press scrolls there. */
export function ScrollViewWithHint({hint, ...props}: ScrollViewProps & {hint?: string}) {
  const scrollView = useRef<ScrollView>(null);
  const metrics = useRef({viewport: Infinity, content: 0, offset: 0});
  const [isEndHidden, setIsEndHidden] = useState(false);

  function measure(change: Partial<typeof metrics.current>) {
    const {viewport, content, offset} = Object.assign(metrics.current, change);
    setIsEndHidden(content - viewport - offset > END_ZONE);
  }

  return (
    <>
      <ScrollView
        {...props}
        ref={scrollView}
        scrollEventThrottle={50}
        onLayout={({nativeEvent}) => measure({viewport: nativeEvent.layout.height})}
        onContentSizeChange={(_, content) => measure({content})}
        onScroll={({nativeEvent}) => measure({offset: nativeEvent.contentOffset.y})}
      />
      {!!hint && isEndHidden && (
        <ScrollPill
          icon="arrow-down"
          title={hint}
          onPress={() => scrollView.current?.scrollToEnd()}
          style={styles.pill}
          testID={TestIDType.Action + 'ScrollHint'}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({pill: {bottom: 8}});
