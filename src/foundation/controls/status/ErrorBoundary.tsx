import {Component, type ErrorInfo, type ReactElement, type ReactNode} from 'react';
import {ScrollView, StyleSheet, Text, View, type StyleProp, type ViewStyle} from 'react-native';
import {Sentry} from '../../platform/crashReports';
import {TestIDType} from '../../theme/constants';
import {RuvoIcon} from '../../theme/RuvoIcon';
import {RuvoColor, TextStyle} from '../../theme/theme';
import {RuvoButton} from '../buttons/RuvoButton';
import {RuvoOutlineButton} from '../buttons/RuvoOutlineButton';

interface ViewProps {
  /** A button that leaves the crashed screen or overlay. */
  exit?: {title: string; onPress: () => void};
  style?: StyleProp<ViewStyle>;
}

interface Props extends ViewProps {
  /** When this changes, the children get another try. */
  resetKey?: unknown;
  /** Shown instead of `CrashView`. */
  fallback?: ReactNode;
  children: ReactNode;
}

interface State {
  hasCrashed: boolean;
  resetKey?: unknown;
}

/** Reports an error thrown while its children render, and shows `CrashView` in their place. */
export class ErrorBoundary extends Component<Props, State> {
  state: State = {hasCrashed: false};

  static getDerivedStateFromProps({resetKey}: Props, state: State) {
    return Object.is(resetKey, state.resetKey) ? null : {hasCrashed: false, resetKey};
  }

  static getDerivedStateFromError() {
    return {hasCrashed: true};
  }

  componentDidCatch(error: unknown, {componentStack}: ErrorInfo) {
    Sentry.captureException(error, {componentStack});
  }

  render() {
    const {children, fallback, exit, style} = this.props;
    if (!this.state.hasCrashed) return children;
    return fallback ?? <CrashView exit={exit} style={style} onRetry={() => this.setState({hasCrashed: false})} />;
  }
}

interface ScreenLayoutProps {
  route: {params?: object};
  navigation: {canGoBack: () => boolean; goBack: () => void};
  children: ReactElement;
}

/** The `screenLayout` of every navigator: a crash costs only the screen that it happened in. */
export const withErrorBoundary = ({route, navigation, children}: ScreenLayoutProps) => (
  <ErrorBoundary
    resetKey={route.params}
    exit={navigation.canGoBack() ? {title: 'Go back', onPress: navigation.goBack} : undefined}
  >
    {children}
  </ErrorBoundary>
);

/** The fallback after a render error. It scrolls, because a sheet can be shorter than this view. */
export const CrashView = ({exit, style, onRetry}: ViewProps & {onRetry: () => void}) => (
  <ScrollView
    role="alert"
    style={[styles.view, style]}
    contentContainerStyle={styles.content}
    testID={TestIDType.View + 'Crashed'}
  >
    <RuvoIcon name="alert" size={40} color={RuvoColor.GREY400} />
    <Text style={styles.title}>Sorry, this could not be shown.</Text>
    <View style={styles.buttons}>
      {exit && <RuvoOutlineButton {...exit} paddingStart={24} paddingEnd={24} testID={TestIDType.Action + 'Exit'} />}
      <RuvoButton
        title="Try again"
        paddingStart={24}
        paddingEnd={24}
        onPress={onRetry}
        testID={TestIDType.Action + 'TryAgain'}
      />
    </View>
  </ScrollView>
);

const styles = StyleSheet.create({
  view: {backgroundColor: RuvoColor.WHITE},
  content: {flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 24},
  title: {...TextStyle.MEDIUM_LARGE, textAlign: 'center'},
  buttons: {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 12, marginTop: 8},
});
