import type {ReactNode} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon, type IconName} from '@/foundation/theme/RuvoIcon';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {CompletedAlert} from './alertRules';

interface FrameProps {
  icon: IconName;
  iconColor: string;
  bgcolor: string;
  children: ReactNode;
  /** Dismisses the card. */
  onCancel?: () => void;
  cancelTestID?: string;
}

export const CardFrame = ({icon, iconColor, bgcolor, children, onCancel, cancelTestID}: FrameProps) => (
  <View style={[styles.card, {backgroundColor: bgcolor}]}>
    <RuvoIcon name={icon} size={20} color={iconColor} />
    <View style={[CommonStyles.flex, styles.body]}>{children}</View>
    {onCancel && (
      <Pressable
        role="button"
        aria-label="Hide"
        hitSlop={10}
        style={styles.cross}
        onPress={onCancel}
        testID={cancelTestID}
      >
        <RuvoIcon name="cross" size={16} color={RuvoColor.GREY400} />
      </Pressable>
    )}
  </View>
);

interface Props {
  data: CompletedAlert;
  onPressAction: () => void;
  /** Opens the page for adding funds to the cash account. */
  getCashAccId: () => void;
  onCancel: () => void;
}

export function AlertCard({data, onPressAction, getCashAccId, onCancel}: Props) {
  const {Key, Alert, Action, fundCash, isCancellable, icon, iconColor, bgcolor} = data;
  return (
    <CardFrame
      {...{icon, iconColor, bgcolor}}
      onCancel={isCancellable ? onCancel : undefined}
      cancelTestID={TestIDType.Action + 'Cancel' + Key}
    >
      {fundCash ? (
        <Text style={TextStyle.REGULAR_MEDIUM}>
          Your cash account balance is below zero. Please
          <Text role="link" style={styles.link} onPress={getCashAccId} testID={TestIDType.Action + 'Key' + Key}>
            {' fund your cash account '}
          </Text>
          at the earliest.
        </Text>
      ) : (
        <Text style={TextStyle.REGULAR_MEDIUM}>{Alert}</Text>
      )}
      {!!Action && (
        <Pressable
          role="button"
          hitSlop={10}
          style={styles.action}
          onPress={onPressAction}
          testID={TestIDType.Action + 'Key' + Key}
        >
          <Text style={styles.actionText}>{Action}</Text>
          <RuvoIcon name="chevron-right" size={16} color={RuvoColor.DARK_ORANGE} />
        </Pressable>
      )}
    </CardFrame>
  );
}

const styles = StyleSheet.create({
  card: {flexDirection: 'row', gap: 12, padding: 16, borderRadius: 8},
  body: {gap: 8},
  cross: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: RuvoColor.WHITE,
  },
  link: {color: RuvoColor.PRIMARY},
  action: {flexDirection: 'row', alignItems: 'center', gap: 4, alignSelf: 'flex-start'},
  actionText: {...TextStyle.MEDIUM_MEDIUM, color: RuvoColor.DARK_ORANGE, flexShrink: 1},
});
