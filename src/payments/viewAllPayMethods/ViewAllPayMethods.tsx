import {StyleSheet, Text, View} from 'react-native';
import {useSelector} from 'react-redux';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {navigate} from '@/foundation/platform/navigation';
import {isEmployer, TestIDType} from '@/foundation/theme/constants';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {selectUser} from '@/shell/store/slices';
import {CashbackBadge} from '../methods/MethodBadge';
import {PaymentLockedBanner} from '../methods/PaymentLockedBanner';
import {PaymentMethodComponent} from '../methods/PaymentMethodComponent';
import type {PaymentMethod} from '../methods/paymentMethods';
import {PayMethodErrorPopup} from '../methods/PayMethodErrorPopup';
import {SectionHeading} from '../shared/SectionHeading';
import {textStyles} from '../shared/textStyles';
import {transferTerms} from '../shared/transferTerms';
import {PaymentMethodOptionsMenu} from './PaymentMethodOptionsMenu';
import {PendingAutoFunds} from './PendingAutoFunds';
import {useAddMethod} from './useAddMethod';
import {usePayMethods} from './usePayMethods';

/** The methods that an employer pays with, or a freelancer is paid to. */
export function ViewAllPayMethods() {
  const user = useSelector(selectUser);
  const isLocked = !!(user?.IsAccountLocked || user?.IsVerifyPayment);
  const {methods, autoFunds} = usePayMethods();
  const {isAdding, add} = useAddMethod(methods.data ?? []);
  const hasMethods = !!methods.data?.length;

  const addButton = (
    <RuvoLoadingButton
      title="Add Payment Method"
      icon="add"
      isLoading={isAdding}
      onPress={add}
      testID={TestIDType.Action + 'AddPayMethod'}
    />
  );

  return (
    <FormFrame
      backgroundColor={RuvoColor.GREY100}
      header={<BackButtonHeader title={isEmployer ? 'Payment Methods' : 'Transfer Methods'} />}
      actions={!isLocked && hasMethods && addButton}
    >
      <WhenLoaded request={methods}>
        {(list) => (
          <View style={styles.column} testID={TestIDType.List + 'PayMethods'}>
            {isLocked && <PaymentLockedBanner />}
            {(hasMethods || !isLocked) && <SectionHeading title="Your Payment Methods" />}
            <MethodList methods={list} isLocked={isLocked} />
            {!hasMethods && !isLocked && (
              <>
                <View style={styles.empty} testID={TestIDType.View + 'NoPayMethods'}>
                  <Text style={styles.emptyText}>
                    You have not added any payment methods yet. Please start with adding a payment method.
                  </Text>
                  {addButton}
                </View>
                {!!autoFunds.data?.length && <PendingAutoFunds items={autoFunds.data} onDisabled={autoFunds.reload} />}
              </>
            )}
            {isEmployer && <OtherPaymentMethods />}
          </View>
        )}
      </WhenLoaded>
    </FormFrame>
  );
}

function MethodList({methods, isLocked}: {methods: PaymentMethod[]; isLocked: boolean}) {
  const sheet = useBottomSheet();

  function explain(item: PaymentMethod) {
    if (!item.PayMethodAdditionalText) return navigate('PaymentMethodVerificationFailed', {item});
    sheet.open({
      height: item.ErrorBottomSheetHeight,
      content: <PayMethodErrorPopup payMethod={item} isError={item.IsError} showButtons={false} />,
    });
  }

  const openOptions = (item: PaymentMethod) =>
    sheet.open({
      dynamicHeight: true,
      content: (
        <PaymentMethodOptionsMenu item={item} paymentMethodCount={methods.length} onEdit={() => sheet.close(true)} />
      ),
      onClose: (isEditing) => isEditing && navigate('AddCreditCard', {item}),
    });

  return methods.map((item, index) => (
    <PaymentMethodComponent
      key={item.PayMethodID}
      item={item}
      index={index}
      isUserPaymentLocked={isLocked}
      onPress={item.IsPressable ? () => explain(item) : undefined}
      onOptionsMenuClicked={() => openOptions(item)}
    />
  ));
}

const OtherPaymentMethods = () => (
  <View style={[styles.column, styles.others]} testID={TestIDType.View + 'OtherMethods'}>
    <SectionHeading title="Other Methods">
      <CashbackBadge />
    </SectionHeading>
    {Object.entries({'Wire Transfer': transferTerms.wire, Check: transferTerms.check}).map(([title, terms]) => (
      <View key={title} style={styles.other}>
        <Text style={TextStyle.MEDIUM_LARGE}>{title}</Text>
        <Text style={textStyles.note}>{terms}</Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  column: {gap: 12},
  empty: {...CardStyles.outlinedCard, gap: 16, padding: 24},
  emptyText: {...TextStyle.REGULAR_LARGE, textAlign: 'center'},
  others: {marginTop: 16},
  other: {...CardStyles.outlinedCard, gap: 4, padding: 16},
});
