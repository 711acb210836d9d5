import {Pressable, StyleSheet, Text, View} from 'react-native';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed, type Answer} from '@/api/http/clients';
import {KycService} from '@/api/KycService';
import type {KycStatus} from '@/api/records/kyc';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {useForm} from '@/foundation/controls/forms/useForm';
import {showProgressModal} from '@/foundation/overlays/dialogs';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {CardStyles, CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {lastFour} from '@/payments/methods/methodFacts';
import {PaymentIcon} from '@/payments/methods/PaymentIcon';
import type {PaymentMethod} from '@/payments/methods/paymentMethods';
import {useIDV} from '../flow/IDVProvider';

/** The link that deletes the linked card, so that the user can verify another one. */
export function IDVRemoveCCOption({card}: {card: PaymentMethod}) {
  const sheet = useBottomSheet();
  const snackBar = useSnackBar();
  const {setKycStatus, openCardStep} = useIDV();
  if (card.HasPendingWithdrawl !== 'FALSE') return null;

  function onClose(newStatus?: Answer<KycStatus>) {
    if (!newStatus) return;
    snackBar.show({message: 'Card removed successfully from your account.'});
    if (hasFailed(newStatus)) return;
    setKycStatus(newStatus.data);
    void openCardStep(newStatus.data);
  }

  return (
    <Pressable
      role="button"
      onPress={() => sheet.open({height: 350, content: <RemoveCard card={card} />, onClose})}
      style={styles.link}
      testID={TestIDType.Action + 'RemoveCC'}
    >
      <RuvoIcon name="delete-outline" size={16} color={RuvoColor.MILD_RED} />
      <Text style={styles.linkText}>Remove</Text>
    </Pressable>
  );
}

/** Once the card is removed, the sheet closes with the answer to a new status request. */
function RemoveCard({card}: {card: PaymentMethod}) {
  const sheet = useBottomSheet();
  const modal = useModal();
  const showError = useShowError();
  const title = card.PayMethodTitle ?? '';

  const {submit} = useForm({
    values: {},
    async submit() {
      showProgressModal(modal);
      const removal = await KycService.removePaymentMethodFromKyc(card.PayMethodID);
      if (hasFailed(removal)) showError(removal);
      else sheet.close(await KycService.getKycStatus());
      modal.close();
    },
  });

  return (
    <SheetFrame
      title="Remove Card"
      actions={
        <>
          <RuvoOutlineButton title="Cancel" onPress={sheet.close} testID={TestIDType.Action + 'Cancel'} />
          <RuvoButton title="Confirm" onPress={submit} testID={TestIDType.Action + 'Confirm'} />
        </>
      }
    >
      <View style={styles.body}>
        <Text style={TextStyle.REGULAR_LARGE}>Are you sure you want to remove this Transfer Method?</Text>
        <View style={styles.card}>
          <PaymentIcon iconType={card.iconType} />
          <View>
            <Text style={TextStyle.MEDIUM_LARGE}>{title.split('-')[0].trim()}</Text>
            <Text style={styles.digits}>xxxx - {lastFour(title)}</Text>
          </View>
        </View>
      </View>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  link: {...CommonStyles.touchTarget, flexDirection: 'row', alignItems: 'center', gap: 4},
  linkText: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.MILD_RED},
  body: {gap: 24, paddingHorizontal: 16},
  card: {...CardStyles.outlinedCard, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16},
  digits: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
});
