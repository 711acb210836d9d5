import {StyleSheet, Text, View} from 'react-native';
import {IconBadge} from '@/foundation/controls/display/IconBadge';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {SplitBoldText} from '@/foundation/controls/display/SplitBoldText';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {SheetBody} from '../shared/SheetBody';
import {isUsableDespiteProblem} from './methodFacts';
import type {PaymentMethod} from './paymentMethods';

interface Props {
  payMethod: Partial<PaymentMethod>;
  onConfirm?: () => void;
  close?: () => void;
  notSelectable?: boolean;
  /** Red instead of orange. By default a method that failed before and can be tried again is an error. */
  isError?: boolean;
  cancelText?: string;
  showButtons?: boolean;
}

/** Explains why a method needs attention; content of a sheet. */
export function PayMethodErrorPopup(props: Props) {
  const {payMethod, onConfirm, close, notSelectable, cancelText = 'Cancel', showButtons = true} = props;
  const isUsable = isUsableDespiteProblem(payMethod);
  return (
    <SheetBody
      actions={
        showButtons && (
          <>
            <RuvoOutlineButton title={cancelText} onPress={close} testID={TestIDType.Action + 'PMCancel'} />
            {isUsable && !notSelectable && (
              <RuvoButton title="Use This Method" onPress={onConfirm} testID={TestIDType.Action + 'PMUse'} />
            )}
          </>
        )
      }
    >
      <View style={styles.notice}>
        <IconBadge icon="alert" backgroundColor={(props.isError ?? isUsable) ? RuvoColor.MILD_RED : RuvoColor.ORANGE} />
        {!!payMethod.PayMethodErrorTitle && (
          <Text role="heading" style={styles.title}>
            {payMethod.PayMethodErrorTitle}
          </Text>
        )}
        <SplitBoldText
          text={payMethod.PayMethodAdditionalText ?? ''}
          normalTextStyle={styles.text}
          boldTextStyle={TextStyle.BOLD_MEDIUM}
        />
      </View>
    </SheetBody>
  );
}

const styles = StyleSheet.create({
  notice: {alignItems: 'center', gap: 12},
  title: {...TextStyle.BOLD_XLARGE, textAlign: 'center'},
  text: {...TextStyle.REGULAR_MEDIUM, textAlign: 'center'},
});
