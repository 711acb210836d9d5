import {StyleSheet, Text, View} from 'react-native';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {EmptyView} from '@/foundation/controls/status/EmptyView';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoFlatList} from '@/foundation/controls/lists/RuvoFlatList';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {Skeleton} from '@/foundation/controls/status/Skeleton';
import {SplitBoldText} from '@/foundation/controls/display/SplitBoldText';
import {currency} from '@/foundation/helpers/money';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {navigate} from '@/foundation/platform/navigation';
import {isEmployer, TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, TextStyle} from '@/foundation/theme/theme';
import {BottomBar} from '@/foundation/controls/forms/BottomBar';
import {SheetBody} from '../shared/SheetBody';
import {siteHost} from '../shared/site';
import {textStyles} from '../shared/textStyles';
import {HistoryCard, HistoryCardSkeleton} from './HistoryCard';
import {useCashAccountHistory} from './useCashAccountHistory';

/** The balance of the user's cash account, and everything that moved it. */
export function CashAccountHistory() {
  const {account, listProps, canExport, filterCount, chooseFilter, chooseExport} = useCashAccountHistory();
  return (
    <View style={[CommonStyles.flex, CommonStyles.flatList]}>
      <BackButtonHeader
        title="Cash Account"
        rightOptions={[
          canExport && {icon: 'download', onPress: chooseExport, testID: TestIDType.Action + 'HeaderDownload'},
          {icon: 'filter', onPress: chooseFilter, badgeCount: filterCount, testID: TestIDType.Action + 'HeaderFilters'},
        ]}
      />
      <RuvoFlatList
        {...listProps}
        ListHeaderComponent={account || listProps.isLoading ? <Balance amount={account?.balance} /> : null}
        renderItem={({item, index}) => <HistoryCard item={item} index={index} />}
        skeleton={<HistoryCardSkeleton />}
        ListEmptyComponent={<EmptyView icon="cash-account" title="No cash account history to display." />}
        testID={TestIDType.List + 'CashAcc'}
      />
      {isEmployer && (
        <BottomBar>
          <RuvoButton
            title="Add Funds"
            disabled={!account?.id}
            onPress={() => account && navigate('AddFundsInCashAccount', {cashAccountId: account.id})}
            testID={TestIDType.Action + 'AddFunds'}
          />
        </BottomBar>
      )}
    </View>
  );
}

function Balance({amount}: {amount?: number}) {
  const sheet = useBottomSheet();
  return (
    <View style={styles.balance}>
      <View style={styles.figure}>
        <Text style={textStyles.note}>Cash Account Balance:</Text>
        {amount === undefined ? (
          <View testID={TestIDType.View + 'Loader'}>
            <Skeleton levelone={[{attributes: {width: 130, height: 28}}]} />
          </View>
        ) : (
          <Text style={TextStyle.SEMIBOLD_XXLARGE} testID={TestIDType.Text + 'CashAccBal'}>
            {currency(amount)}
          </Text>
        )}
      </View>
      <RuvoOutlineButton
        title="Withdraw"
        height={40}
        paddingStart={16}
        paddingEnd={16}
        onPress={() => sheet.open({height: 200, content: <WithdrawNotice />})}
        testID={TestIDType.Text + 'Withdraw'}
      />
    </View>
  );
}

const WithdrawNotice = () => (
  <SheetBody>
    <Text role="heading" style={TextStyle.BOLD_XLARGE}>
      Withdraw Funds
    </Text>
    <SplitBoldText
      text={`We are still working on processing cash withdraw requests from the app. Meanwhile, please sign in to **${siteHost}** and withdraw.`}
      normalTextStyle={TextStyle.REGULAR_LARGE}
      boldTextStyle={TextStyle.BOLD_LARGE}
    />
  </SheetBody>
);

const styles = StyleSheet.create({
  balance: {flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16},
  figure: {flex: 1, gap: 4},
});
