import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {APIErrorBanner} from '@/foundation/controls/status/APIErrorBanner';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';

interface Props {
  /** Stays in view above the scrolling list, so that an error in it is always seen. */
  top: ReactNode;
  children: ReactNode;
  /** Without it there is no bottom bar. */
  onContinue?: () => void;
}

/** The body of a wizard step that offers a list to choose from. */
export const SelectionFrame = ({top, children, onContinue}: Props) => (
  <FormFrame
    header={<View style={styles.top}>{top}</View>}
    contentStyle={styles.list}
    actions={onContinue && <RuvoButton title="Continue" onPress={onContinue} testID={TestIDType.Action + 'Continue'} />}
  >
    {children}
  </FormFrame>
);

export const SelectionTitle = ({title, onClear}: {title: string; onClear?: () => void}) => (
  <View style={styles.line}>
    <Text role="heading" style={[TextStyle.MEDIUM_LARGE, CommonStyles.flex]}>
      {title}
    </Text>
    {onClear && <TextLink title="Clear" name="ClearSelection" onPress={onClear} style={styles.clear} />}
  </View>
);

export const SelectionError = ({message}: {message?: string | false}) => (
  <APIErrorBanner
    isAPISuccess={!message}
    errorMsgForUnsuccessfulAPI={message || undefined}
    testID={TestIDType.Error + 'Selection'}
  />
);

interface EarlierChoiceProps {
  label: string;
  value: string;
  onClear: () => void;
  /** The suffix of the link's test ID. */
  name: string;
}

/** What was chosen on an earlier step, with a link that clears it. */
export const EarlierChoice = ({label, value, onClear, name}: EarlierChoiceProps) => (
  <View style={styles.earlier}>
    <Text style={styles.label}>{label}</Text>
    <View style={styles.line}>
      <Text numberOfLines={1} style={[TextStyle.REGULAR_LARGE, CommonStyles.flex]}>
        {value}
      </Text>
      <TextLink title="Clear" name={name} onPress={onClear} style={styles.clear} />
    </View>
  </View>
);

const divider = {borderBottomWidth: 1, borderBottomColor: RuvoColor.GREY200};

/** Styles for the `ChoiceRow`s in the list. */
export const rowStyles = StyleSheet.create({
  row: {...divider, minHeight: 48, paddingVertical: 8, gap: 12},
  title: TextStyle.REGULAR_LARGE,
});

const styles = StyleSheet.create({
  top: {gap: 12, padding: 16, paddingBottom: 4},
  list: {paddingTop: 0},
  line: {flexDirection: 'row', alignItems: 'center', gap: 12},
  // Keeps its 44-point target without making the line higher.
  clear: {marginVertical: -12},
  earlier: {...divider, gap: 2, paddingBottom: 12},
  label: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
});
