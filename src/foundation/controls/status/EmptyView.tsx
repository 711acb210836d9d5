/*
 * Stacks an optional icon in a tinted circle, a title and any children in one centred column,
 * which is announced as a status.
 */
import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {RuvoIcon, type IconName} from '../../theme/RuvoIcon';
import {LoaderStyle, RuvoColor, TextStyle} from '../../theme/theme';

interface Props {
  icon?: IconName;
  title: string;
  /** An action, such as a button. */
  children?: ReactNode;
  /**
   * Goes on the whole view, while `titleTestID` finds just the text.
   */
  testID?: string;
  titleTestID?: string;
}

/** The centred message of an empty list. */
export const EmptyView = ({icon, title, children, testID, titleTestID}: Props) => (
  <View role="status" style={styles.view} testID={testID}>
    {icon && (
      <View style={styles.picture}>
        <RuvoIcon name={icon} size={48} color={RuvoColor.PRIMARY} />
      </View>
    )}
    <Text style={styles.title} testID={titleTestID}>
      {title}
    </Text>
    {children}
  </View>
);

/**
 * `LoaderStyle` is spread first, so the gap and padding here win over its own. The picture is
 * round because its radius of 56 is half of 112.
 */
const styles = StyleSheet.create({
  view: {...LoaderStyle, gap: 16, padding: 24},
  picture: {
    width: 112,
    height: 112,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 56,
    backgroundColor: RuvoColor.LIGHT_BLUE,
  },
  title: {...TextStyle.REGULAR_LARGE, textAlign: 'center'},
});
