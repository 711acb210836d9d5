import {Pressable, StyleSheet, Text, View} from 'react-native';
import {PayMethodType} from '@/api/records/payments';
import {ChoiceMark} from '@/foundation/controls/fields/ChoiceMark';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {navigate} from '@/foundation/platform/navigation';
import {isEmployer, TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {CashbackBadge, MethodBadge} from './MethodBadge';
import {PaymentIcon} from './PaymentIcon';
import type {PaymentMethod} from './paymentMethods';

interface Props {
  item: PaymentMethod;
  index: number;
  /** Hides the options button. */
  isUserPaymentLocked?: boolean;
  onPress?: () => void;
  onOptionsMenuClicked?: () => void;
  /** Shows a radio mark. */
  isSelectable?: boolean;
  isSelected?: boolean;
  /** Shows `ExpiryDate` in place of the state, and no verify button. */
  isFromIDVFlow?: boolean;
}

/** One card, bank account or PayPal account in a list. */
export function PaymentMethodComponent(props: Props) {
  const {item, index, onPress, isSelectable, isSelected = false, isFromIDVFlow} = props;
  const subTitle = isFromIDVFlow ? item.ExpiryDate : item.PayMethodSubTitle;
  const Body = onPress ? Pressable : View;

  return (
    <View style={styles.card} testID={`${TestIDType.View}PayMethod${index}`}>
      <Body
        {...(onPress && {onPress, role: isSelectable ? 'radio' : 'button'})}
        aria-checked={isSelectable ? isSelected : undefined}
        style={styles.body}
      >
        {isSelectable && <ChoiceMark kind="radio" isSelected={isSelected} style={styles.mark} />}
        <PaymentIcon iconType={item.iconType} />
        <View style={styles.lines}>
          <Text style={TextStyle.MEDIUM_LARGE}>{item.PayMethodTitle}</Text>
          {!!subTitle && (
            <Text style={[styles.note, !isFromIDVFlow && {color: item.PayMethodSubTitleColor}]}>{subTitle}</Text>
          )}
          <Badges item={item} />
          {item.CreditCardDetails?.IsFailedCC && <Text style={styles.failed}>Failed</Text>}
          {item.BankAccountDetails?.IsPaymentRestricted && (
            <Text style={styles.note}>Withdrawals Only (add associated card for purchases)</Text>
          )}
          {item.IsPendingVerification && !isFromIDVFlow && (
            <RuvoOutlineButton
              title={item.PayMethodType === PayMethodType.Card ? 'Verify Credit Card' : 'Verify Account'}
              height={40}
              marginTop={4}
              paddingStart={12}
              paddingEnd={12}
              onPress={() => navigate('PaymentMethodVerification', {item})}
              testID={`${TestIDType.Action}Verify${index}`}
            />
          )}
        </View>
      </Body>
      {!props.isUserPaymentLocked && (
        <Pressable
          role="button"
          aria-label={`Options of ${item.PayMethodTitle}`}
          onPress={props.onOptionsMenuClicked}
          style={styles.options}
          testID={`${TestIDType.Action}PayMethodMore${index}`}
        >
          <RuvoIcon name="more" size={24} color={RuvoColor.PRIMARY} />
        </Pressable>
      )}
    </View>
  );
}

function Badges({item}: {item: PaymentMethod}) {
  const hasCashback = isEmployer && item.PayMethodType === PayMethodType.BankAccount;
  const isVirtual = item.BankAccountDetails?.IsVirtual;
  if (!hasCashback && !isVirtual && !item.IsPrimaryMethod) return null;
  return (
    <View style={styles.badges}>
      {hasCashback && <CashbackBadge testID={TestIDType.View + 'PMCB'} />}
      {isVirtual && <MethodBadge title="Virtual" tone="neutral" testID={TestIDType.View + 'PMVirtual'} />}
      {item.IsPrimaryMethod && <MethodBadge title="Primary" tone="primary" testID={TestIDType.View + 'PMPrimary'} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {...CardStyles.outlinedCard, flexDirection: 'row', alignItems: 'flex-start'},
  body: {flex: 1, flexDirection: 'row', gap: 12, padding: 16, paddingEnd: 8},
  mark: {marginTop: 6},
  lines: {flex: 1, alignItems: 'flex-start', alignSelf: 'center', gap: 4},
  note: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  failed: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.MILD_RED},
  badges: {flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 4},
  options: {width: 44, height: 64, alignItems: 'center', justifyContent: 'center'},
});
