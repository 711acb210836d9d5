/*
 * Tells the user that no attempts are left to verify a card or bank account, and what can be done
 * next. The type of `item` picks both the wording and the advice, while the layout stays the same.
 * The two buttons leave the page or lead on to the contact form. Nothing is loaded or changed
 * here, so the caller must pass the item it wants shown.
 */
import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {PayMethodType} from '@/api/records/payments';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {ErrorBanner} from '@/foundation/controls/status/ErrorBanner';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {goBack, navigate} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {MethodSummary} from '../methods/MethodSummary';
import type {PaymentMethod} from '../methods/paymentMethods';
import {textStyles} from '../shared/textStyles';

/**
 * The blank line in the string separates two paragraphs inside a single `Text`. Only cards get the
 * second one, about adding a different card.
 */
const cardAdvice =
  'For your protection, we only allow two attempts. We request you to contact us with the correct amount to continue.\n\nYou can also add a different credit card. If your credit card is based outside of the U.S., you can select the currency of the credit card at the time of adding it. You will then receive the amount in that currency.';
/**
 * States the limit of two attempts as fixed text, as the card's advice does. If the limit changes,
 * both have to be edited.
 */
const bankAdvice =
  'For your protection, we only allow 2 attempts to verify your bank account. Please contact us for help.';

/** The whole page for a method whose attempts are used up. `titleAction` is rendered beside the method's title. */
export function VerificationFailed({item, titleAction}: {item: PaymentMethod; titleAction?: ReactNode}) {
  // Anything that is not a card is worded as a bank account, so a further type of method would
  // need a case of its own here. Close goes back to the screen before, while Contact Us opens its
  // screen through `navigate`.
  const isCard = item.PayMethodType === PayMethodType.Card;
  return (
    <FormFrame
      backgroundColor={RuvoColor.GREY100}
      header={<BackButtonHeader title="Verification Failed" />}
      actions={
        <>
          <RuvoOutlineButton title="Close" onPress={goBack} testID={TestIDType.Action + 'Close'} />
          <RuvoButton title="Contact Us" onPress={() => navigate('ContactUs')} testID={TestIDType.Action + 'Contact'} />
        </>
      }
    >
      <View style={styles.column}>
        <MethodSummary item={item} action={titleAction} style={CardStyles.outlinedCard} />
        <ErrorBanner text="The amount or code entered is incorrect." />
        <Text role="heading" style={textStyles.heading} testID={TestIDType.Text + 'Exhausted'}>
          You have exhausted your attempts to verify your {isCard ? 'credit card' : 'bank account'}
        </Text>
        <Text style={TextStyle.REGULAR_MEDIUM} testID={TestIDType.Text + 'Desc'}>
          {isCard ? cardAdvice : bankAdvice}
        </Text>
      </View>
    </FormFrame>
  );
}

/**
 * The gap spaces the summary, banner, heading and advice evenly, so none of them needs a margin.
 */
const styles = StyleSheet.create({column: {gap: 16}});
