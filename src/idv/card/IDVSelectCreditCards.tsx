import {Pressable, StyleSheet, Text, View} from 'react-native';
import {useSelector} from 'react-redux';
import {AddCardPermission} from '@/api/records/kyc';
import {ErrorBanner} from '@/foundation/controls/status/ErrorBanner';
import {useForm} from '@/foundation/controls/forms/useForm';
import {isSameId} from '@/foundation/helpers/ids';
import {navigate, type ScreenProps} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {ContactUsLink, PaymentLockedBanner, RestrictionBanner} from '@/payments/methods/PaymentLockedBanner';
import {PaymentMethodComponent} from '@/payments/methods/PaymentMethodComponent';
import type {PaymentMethod} from '@/payments/methods/paymentMethods';
import {selectUser} from '@/shell/store/slices';
import {useIDV} from '../flow/IDVProvider';
import {sections} from '../shared/sections';
import {StepFrame, stepStyles} from '../shared/StepFrame';
import {useReveal} from '../shared/useReveal';
import {CardPrivacyNote} from './CardPrivacyNote';
import {useLinkCard} from './useLinkCard';

export function IDVSelectCreditCards({route}: ScreenProps<'IDVSelectCreditCards'>) {
  const {creditCardList, IsAddCreditCardPermitted: permission} = route.params;
  const {kycStatus, openCardStep} = useIDV();
  const linkCard = useLinkCard();
  const {page, trackPart, reveal} = useReveal<'cards'>();

  const form = useForm<{card?: PaymentMethod}>({
    values: {},
    async submit({card}) {
      if (!card) return;
      if (isSameId(card.PayMethodID, kycStatus.PayMethodId)) await openCardStep(kycStatus, card);
      else await linkCard(card.PayMethodID, card);
    },
  });
  const chosen = form.values.card;
  const canAddCard = permission === AddCardPermission.Allowed && !form.isSubmitting;

  function choose(card: PaymentMethod) {
    if (form.isSubmitting) return;
    form.set({card});
    if (card.Fraud) reveal('cards');
  }

  return (
    <StepFrame
      ref={page}
      title="CC Verification - Add Card"
      step={6}
      button={{onPress: form.submit, isLoading: form.isSubmitting, disabled: !chosen || chosen.Fraud}}
    >
      <Restriction permission={permission} />
      <View style={stepStyles.group} {...trackPart('cards')} testID={TestIDType.List + 'PayMethods'}>
        <Text style={TextStyle.MEDIUM_LARGE}>{sections.card.subTitle}</Text>
        <ErrorBanner
          text={chosen?.Fraud && 'This Credit Card is not eligible for use. Please contact us for more information.'}
        />
        {creditCardList.map((card, index) => (
          <PaymentMethodComponent
            key={card.PayMethodID}
            item={card}
            index={index}
            isSelectable
            isSelected={card.PayMethodID === chosen?.PayMethodID}
            isUserPaymentLocked
            isFromIDVFlow
            onPress={() => choose(card)}
          />
        ))}
      </View>
      <Pressable
        role="button"
        disabled={!canAddCard}
        onPress={() => navigate('IDVAddCreditCard')}
        style={[styles.addCard, !canAddCard && styles.disabled]}
        testID={TestIDType.Action + 'AddCard'}
      >
        <RuvoIcon name="add" size={20} color={RuvoColor.PRIMARY} />
        <Text style={styles.addCardText}>Add another card</Text>
      </Pressable>
      <CardPrivacyNote />
    </StepFrame>
  );
}

/** Why the account is restricted, or no further card can be added. */
function Restriction({permission}: {permission: number}) {
  const {IsAccountLocked, IsVerifyPayment} = useSelector(selectUser);
  if (IsAccountLocked || IsVerifyPayment) return <PaymentLockedBanner name="ErrorBanner" />;
  if (permission === AddCardPermission.Allowed) return null;
  return (
    <RestrictionBanner name="ErrorBanner">
      You have exceeded the maximum number of credit cards you can add. Please{' '}
      {permission === AddCardPermission.RemoveOneFirst ? (
        'remove existing credit card(s) to add a new one'
      ) : (
        <ContactUsLink />
      )}
      .
    </RestrictionBanner>
  );
}

const styles = StyleSheet.create({
  addCard: {...CommonStyles.touchTarget, alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', gap: 8},
  addCardText: {...TextStyle.MEDIUM_LARGE, color: RuvoColor.PRIMARY},
  disabled: {opacity: 0.6},
});
