import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useEffect, useRef, useState, type ReactNode} from 'react';
import {Pressable, StyleSheet, Text, View, type TextInput} from 'react-native';
import {ChoiceMark} from '@/foundation/controls/fields/ChoiceMark';
import {DollarInputView} from '@/foundation/controls/fields/DollarInputView';
import {ErrorBanner} from '@/foundation/controls/status/ErrorBanner';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {currency} from '@/foundation/helpers/money';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon, type IconName} from '@/foundation/theme/RuvoIcon';
import {CardStyles, CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {toAmount} from '../shared/amounts';
import {SectionHeading} from '../shared/SectionHeading';
import {textStyles} from '../shared/textStyles';
import type {CheckoutData} from './checkoutData';
import {checkoutStyles} from './checkoutStyles';
import {checkFunds, toggleCashAccount, toggleVaultra} from './funds';
import {MultiVaultraAccountDetails} from './MultiVaultraAccountDetails';
import {useRuvoPayment} from './RuvoPaymentProvider';

/** How much of Vaultra and of the cash account goes into the payment. */
export function AvailableFundsComponent({data}: {data: CheckoutData}) {
  const sheet = useBottomSheet();
  const {funds, applyFunds} = useRuvoPayment();
  const {exceedsTotal, exceedsVaultra, exceedsCash} = checkFunds(data, funds);

  const showJobs = () =>
    sheet.open({
      height: 640,
      content: <MultiVaultraAccountDetails vaultraAccounts={data.JobVaultraSummaries} close={sheet.close} />,
    });

  return (
    <View style={checkoutStyles.section} testID={TestIDType.View + 'AvailableFunds'}>
      <SectionHeading title="Apply Available Funds" />
      <ErrorBanner
        text={exceedsTotal && 'The total amount entered cannot exceed the total due amount.'}
        name="AmtExceed"
      />
      <View style={CardStyles.outlinedCard}>
        {data.UseVaultra && (
          <Source
            name="Vaultra"
            title="Vaultra Funds"
            icon="vaultra-icon"
            available={data.VaultraValuePayable}
            value={funds.vaultraValue}
            problem={exceedsVaultra ? 'Insufficient funds in Vaultra' : ''}
            exceedsTotal={exceedsTotal}
            onToggle={() => applyFunds(toggleVaultra(data, funds))}
            onApply={
              data.HasMoreThanOneVaultraAccount ? undefined : (vaultraValue) => applyFunds({...funds, vaultraValue})
            }
            link={
              data.JobVaultraSummaries.length > 1 && (
                <TextLink size="medium" title="See Details" onPress={showJobs} name="SeeDetails" />
              )
            }
          />
        )}
        {data.UseVaultra && data.ShowCashAccount && <View style={checkoutStyles.rule} />}
        {data.ShowCashAccount && (
          <Source
            name="CashAcc"
            title="Cash Account"
            icon="cash-account"
            available={data.CashAccountBalance}
            value={funds.cashAccountValue}
            problem={exceedsCash ? 'Insufficient funds in Cash Account' : ''}
            exceedsTotal={exceedsTotal}
            onToggle={() => applyFunds(toggleCashAccount(data, funds))}
            onApply={(cashAccountValue) => applyFunds({...funds, cashAccountValue})}
          />
        )}
      </View>
    </View>
  );
}

interface SourceProps {
  /** The test ID suffix. */
  name: string;
  title: string;
  icon: IconName;
  available: number;
  /** "" while the source is not ticked. */
  value: string;
  problem: string;
  exceedsTotal: boolean;
  onToggle: () => void;
  /** Without it the amount cannot be edited. */
  onApply?: (value: string) => void;
  link?: ReactNode;
}

function Source({name, title, icon, available, value, onToggle, link, ...field}: SourceProps) {
  return (
    <View style={styles.source} testID={TestIDType.View + name}>
      <View style={styles.head}>
        <Pressable
          role="checkbox"
          aria-checked={!!value}
          onPress={onToggle}
          style={styles.choice}
          testID={TestIDType.CheckBox + name}
        >
          <ChoiceMark kind="checkbox" isSelected={!!value} />
          <RuvoIcon name={icon} size={24} color={RuvoColor.GREY400} />
          <View style={CommonStyles.flex}>
            <Text style={TextStyle.MEDIUM_LARGE}>{title}</Text>
            <Text style={textStyles.note}>{currency(available)} available</Text>
          </View>
        </Pressable>
        {link}
      </View>
      {!!value && <AppliedAmount title={title} value={value} {...field} />}
    </View>
  );
}

function AppliedAmount(props: Pick<SourceProps, 'title' | 'value' | 'problem' | 'exceedsTotal' | 'onApply'>) {
  const {title, value, problem, exceedsTotal, onApply} = props;
  const input = useRef<TextInput>(null);
  /** Present while the amount is being edited. It counts only after "Apply". */
  const [typed, setTyped] = useState<string>();
  const isEditing = typed !== undefined;
  useFocusEffect(useCallback(() => () => setTyped(undefined), []));
  useEffect(() => {
    if (isEditing) input.current?.focus();
  }, [isEditing]);

  // While the total is exceeded the banner shows the error: an existing message stays, but no new one appears.
  const [message, setMessage] = useState('');
  if (problem !== message && !(problem && exceedsTotal)) setMessage(problem);

  function apply() {
    if (typed !== undefined) onApply?.(toAmount(typed).toFixed(2));
    setTyped(undefined);
  }

  return (
    <DollarInputView
      aria-label={`Amount from ${title}`}
      inputRef={input}
      value={typed ?? value}
      editable={isEditing}
      onChangeText={setTyped}
      onSubmitEditing={apply}
      // An applied amount can be longer than one that may be typed.
      maxLength={Math.max(8, value.length)}
      isError={exceedsTotal}
      errorMsg={message}
      testID={TestIDType.TextInput + 'Amount'}
      rightIcon={
        onApply && (
          <TextLink
            size="medium"
            title={isEditing ? 'Apply' : 'Edit'}
            onPress={isEditing ? apply : () => setTyped(value)}
            style={styles.action}
            name="RightIcon"
          />
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  source: {gap: 12, padding: 16},
  head: {flexDirection: 'row', alignItems: 'center', gap: 8},
  choice: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44},
  action: {alignSelf: 'stretch', paddingHorizontal: 16},
});
