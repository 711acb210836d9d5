import {Pressable, StyleSheet, Text, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed, type Answer} from '@/api/http/clients';
import {PaymentsService} from '@/api/PaymentsService';
import {PayMethodStatus, PayMethodType} from '@/api/records/payments';
import {useIsIgnoringTaps} from '@/foundation/controls/buttons/secondTap';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {fireEvent, type AppEvents} from '@/foundation/platform/appEvents';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon, type IconName} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {MethodSummary} from '../methods/MethodSummary';
import type {PaymentMethod} from '../methods/paymentMethods';

type Props = {item: PaymentMethod; paymentMethodCount: number; onEdit: () => void};

/** What can be done with one method; content of a sheet. */
export function PaymentMethodOptionsMenu({item, paymentMethodCount, onEdit}: Props) {
  const sheet = useBottomSheet();
  const modal = useModal();
  const showError = useShowError();
  const {bottom} = useSafeAreaInsets();
  const isCard = item.PayMethodType === PayMethodType.Card;
  const canEdit = isCard && (item.Status === PayMethodStatus.Verified || item.Status === PayMethodStatus.Disabled);

  async function send(request: Promise<Answer>, change: AppEvents['updateAllAvailablePayMethods']) {
    const answer = await withProgress(modal, request);
    if (hasFailed(answer)) return showError(answer);
    fireEvent('updateAllAvailablePayMethods', undefined, change);
    sheet.close();
  }

  const makePrimary = () =>
    send(PaymentsService.makePrimaryPaymentMethod(item.PayMethodID), isCard ? undefined : {ChangedPrimary: true, item});

  // Only the server knows which method becomes the primary one next.
  const needsReload = item.IsPrimaryMethod && paymentMethodCount > 1;
  const remove = () =>
    send(PaymentsService.removePaymentMethod(item.PayMethodID), needsReload ? undefined : {IsRemove: true, item});

  return (
    <View style={{paddingTop: 8, paddingBottom: bottom + 8}}>
      <MethodSummary item={item} />
      {item.IsPrimaryMethod && <Option title="Primary" icon="check-circle" />}
      {item.ShowMakePrimary && <Option title="Make Primary" icon="check-circle" onPress={makePrimary} />}
      {canEdit && <Option title="Edit Credit Card" icon="edit" onPress={onEdit} />}
      {item.HasPendingWithdrawl === 'FALSE' && <Option title="Remove" icon="delete-outline" onPress={remove} />}
    </View>
  );
}

/** A row of the menu. Without `onPress` it is a status line, not a button. */
function Option({title, icon, onPress}: {title: string; icon: IconName; onPress?: () => void}) {
  const isIgnoringTaps = useIsIgnoringTaps();
  const color = onPress ? RuvoColor.PRIMARY : RuvoColor.LIGHT_GREEN;
  return (
    <Pressable
      role={onPress && 'button'}
      disabled={!onPress}
      pointerEvents={isIgnoringTaps ? 'none' : undefined}
      onPress={() => onPress?.()}
      style={({pressed}) => [styles.option, pressed && styles.pressed]}
      testID={TestIDType.Action + title.replaceAll(' ', '')}
    >
      <RuvoIcon name={icon} size={22} color={color} />
      <Text style={[TextStyle.REGULAR_LARGE, {color}]}>{title}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 52,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: RuvoColor.GREY200,
  },
  pressed: {backgroundColor: RuvoColor.GREY100},
});
