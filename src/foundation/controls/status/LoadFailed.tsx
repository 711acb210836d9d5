import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {TestIDType} from '../../theme/constants';
import {RuvoIcon} from '../../theme/RuvoIcon';
import {CommonStyles, RuvoColor, TextStyle} from '../../theme/theme';
import {Loader} from './Loader';
import {RuvoOutlineButton} from '../buttons/RuvoOutlineButton';

interface Props {
  /** The reason, in the server's words where it gave any. */
  error: string;
  onRetry?: () => void;
}

/** Takes the place of a list, tab, sheet or screen whose first load failed. */
export const LoadFailed = ({error, onRetry}: Props) => (
  <View role="alert" style={styles.view} testID={TestIDType.View + 'LoadFailed'}>
    <RuvoIcon name="alert" size={40} color={RuvoColor.GREY400} />
    <Text style={styles.title}>This could not be loaded</Text>
    <Text numberOfLines={5} style={styles.reason} testID={TestIDType.Error + 'LoadFailed'}>
      {error}
    </Text>
    {onRetry && (
      <View style={[CommonStyles.row, styles.retry]}>
        <RuvoOutlineButton
          title="Try again"
          paddingStart={24}
          paddingEnd={24}
          onPress={onRetry}
          testID={TestIDType.Action + 'TryAgain'}
        />
      </View>
    )}
  </View>
);

interface LoadedProps<Data> {
  /** What `useRequest` returns. */
  request: {data?: Data; error?: string; reload: () => unknown};
  /** Shown instead of the spinner. */
  skeleton?: ReactNode;
  children: (data: Data) => ReactNode;
}

/** Renders its children once the request has its data; until then a spinner, or `LoadFailed`. */
export function WhenLoaded<Data>({request: {data, error, reload}, skeleton, children}: LoadedProps<Data>) {
  if (data !== undefined) return children(data);
  if (error) return <LoadFailed error={error} onRetry={reload} />;
  return skeleton ?? <Loader size="large" style={styles.view} />;
}

const styles = StyleSheet.create({
  // Fills a screen, and keeps its own height inside a scroll view.
  view: {flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 24},
  title: {...TextStyle.MEDIUM_LARGE, textAlign: 'center'},
  reason: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400, textAlign: 'center'},
  retry: {marginTop: 8},
});
