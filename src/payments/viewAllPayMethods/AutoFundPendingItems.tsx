import {Pressable, StyleSheet, Text, View} from 'react-native';
import {useSheetForm} from '@/api/hooks/useSheetForm';
import {PaymentsService} from '@/api/PaymentsService';
import type {PendingAutoFundItem} from '@/api/records/payments';
import {ChoiceMark} from '@/foundation/controls/fields/ChoiceMark';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {TestIDType} from '@/foundation/theme/constants';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {AmountRow} from '../shared/AmountRow';
import {SheetBody} from '../shared/SheetBody';
import {textStyles} from '../shared/textStyles';

/** Ends the ticked requests for automatic funding; content of a sheet. */
export function AutoFundPendingItems({items, onDisabled}: {items: PendingAutoFundItem[]; onDisabled: () => void}) {
  const form = useSheetForm({
    initialValues: {ticked: [] as number[]},
    send: ({ticked}) => PaymentsService.disableAutoFund(ticked),
    onSuccess: onDisabled,
  });
  const {ticked} = form.values;
  const toggle = (id: number) =>
    form.set({ticked: ticked.includes(id) ? ticked.filter((other) => other !== id) : [...ticked, id]});

  return (
    <SheetBody
      actions={
        <RuvoLoadingButton
          title="Disable AutoFund"
          buttonColor={RuvoColor.MILD_RED}
          disabled={!ticked.length}
          isLoading={form.isSubmitting}
          onPress={form.submit}
          testID={TestIDType.Action + 'DisableAutoFund'}
        />
      }
    >
      <Text role="heading" style={TextStyle.BOLD_XLARGE}>
        Manage AutoFund Requests
      </Text>
      <Text style={TextStyle.MEDIUM_MEDIUM}>Pending AutoFund</Text>
      {items.map((item, index) => (
        <AutoFundItem key={index} item={item} isTicked={ticked.includes(item.WorkroomID)} onToggle={toggle} />
      ))}
    </SheetBody>
  );
}

type ItemProps = {item: PendingAutoFundItem; isTicked: boolean; onToggle: (workRoomId: number) => void};

const AutoFundItem = ({item, isTicked, onToggle}: ItemProps) => (
  <Pressable
    role="checkbox"
    aria-checked={isTicked}
    onPress={() => onToggle(item.WorkroomID)}
    style={styles.item}
    testID={`${TestIDType.CheckBox}AutoFund${item.WorkroomID}`}
  >
    <ChoiceMark kind="checkbox" isSelected={isTicked} />
    <View style={styles.lines}>
      <AmountRow title={item.FreelancerName ?? ''} amount={item.Amount} tone="total" />
      <Text style={TextStyle.REGULAR_MEDIUM}>{item.JobTitle}</Text>
      <Text style={textStyles.note}>Created: {item.DateCreated}</Text>
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  item: {...CardStyles.outlinedCard, flexDirection: 'row', gap: 12, padding: 16},
  lines: {flex: 1, gap: 4},
});
