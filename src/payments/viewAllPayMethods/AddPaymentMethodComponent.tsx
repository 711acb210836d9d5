import {useState} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {PayMethodType} from '@/api/records/payments';
import {ChoiceMark} from '@/foundation/controls/fields/ChoiceMark';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {TestIDType} from '@/foundation/theme/constants';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {CashbackBadge} from '../methods/MethodBadge';
import {PaymentIcon} from '../methods/PaymentIcon';
import {IconType} from '../methods/paymentMethods';
import {SheetBody} from '../shared/SheetBody';
import {textStyles} from '../shared/textStyles';

const kinds = [
  {type: PayMethodType.BankAccount, title: 'Bank Account (US Only)', iconType: IconType.ECheck, hasCashback: true},
  {type: PayMethodType.Card, title: 'Credit Card', iconType: IconType.MasterCard, note: 'Visa, Master Card, AmEx'},
  {type: PayMethodType.PayPal, title: 'PayPal Account', iconType: IconType.PayPal},
];

/** Asks which kind of method to add; content of a sheet. */
export function AddPaymentMethodComponent({onContinue}: {onContinue: (payMethodType: number) => void}) {
  const [chosen, setChosen] = useState<number>();
  return (
    <SheetBody
      actions={
        <RuvoButton
          title="Continue"
          onPress={() => chosen && onContinue(chosen)}
          testID={TestIDType.Action + 'AddMethodContinue'}
        />
      }
    >
      <Text role="heading" style={TextStyle.BOLD_XLARGE}>
        Add a Payment Method
      </Text>
      <Text style={TextStyle.REGULAR_LARGE}>Select a payment method you’d like to add?</Text>
      {kinds.map(({type, title, iconType, note, hasCashback}) => (
        <Pressable
          key={type}
          role="radio"
          aria-checked={type === chosen}
          onPress={() => setChosen(type)}
          style={[styles.choice, type === chosen && styles.chosen]}
          testID={`${TestIDType.RadioButton}AddMethod${type}`}
        >
          <ChoiceMark kind="radio" isSelected={type === chosen} />
          <View style={styles.lines}>
            <Text style={TextStyle.MEDIUM_LARGE}>{title}</Text>
            {note && <Text style={textStyles.note}>{note}</Text>}
            {hasCashback && <CashbackBadge />}
          </View>
          <PaymentIcon iconType={iconType} />
        </Pressable>
      ))}
    </SheetBody>
  );
}

const styles = StyleSheet.create({
  choice: {...CardStyles.outlinedCard, flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 76, padding: 12},
  chosen: {borderColor: RuvoColor.PRIMARY},
  lines: {flex: 1, alignItems: 'flex-start', gap: 4},
});
