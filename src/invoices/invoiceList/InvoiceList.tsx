import {useState} from 'react';
import {View} from 'react-native';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoFlatList} from '@/foundation/controls/lists/RuvoFlatList';
import {RuvoTabView} from '@/foundation/controls/tabs/RuvoTabView';
import {RuvoTitleHeader} from '@/foundation/controls/headers/RuvoTitleHeader';
import {navigate} from '@/foundation/platform/navigation';
import {isFreelancer, TestIDType} from '@/foundation/theme/constants';
import {bottomButtonViewStyle, CommonStyles} from '@/foundation/theme/theme';
import {InvoiceFilterButton} from './InvoiceFilterButton';
import {InvoiceListItem} from './InvoiceListItem';
import {InvoiceSkeleton} from './InvoiceSkeleton';
import {NoInvoices} from './NoInvoices';
import {useInvoiceList} from './useInvoiceList';

const openInvoice = (invoiceId: number) => navigate('InvoiceDetails', {invoiceId});

/** The tab "Payments": the invoices that an employer received or a freelancer sent. */
export function InvoiceList() {
  const {tab, archiveCount, filter, selection, listProps, chooseTab, openMore} = useInvoiceList();
  const [showHeader, setShowHeader] = useState(true);
  const canFilter = listProps.isLoading || listProps.data.length > 0 || filter.count > 0;

  return (
    <View style={[CommonStyles.flex, CommonStyles.flatList]}>
      {selection.isActive ? (
        <BackButtonHeader
          title={`${selection.ids.length} Selected`}
          onBackPress={selection.end}
          bottomBorder={!showHeader}
        />
      ) : (
        <RuvoTitleHeader
          title="Invoices"
          bottomBorder={!showHeader}
          rightOptions={[
            isFreelancer && {
              icon: 'add',
              label: 'Create Invoice',
              onPress: () => navigate('CreateInvoice'),
              testID: TestIDType.Action + 'CreateInvoice',
            },
            {icon: 'more', onPress: openMore, testID: TestIDType.Action + 'InvoicesMore'},
          ]}
        />
      )}
      <RuvoFlatList
        {...listProps}
        header={
          <>
            <RuvoTabView
              activeTabIndex={tab}
              routes={[
                {key: 'all', title: 'All Invoices ', testID: TestIDType.Tab + 'AllInvoices'},
                {key: 'archive', title: `Archive (${archiveCount}) `, testID: TestIDType.Tab + 'Archive'},
              ]}
              onTabPressed={chooseTab}
            />
            {canFilter && (
              <InvoiceFilterButton count={filter.count} isLoading={listProps.isLoading} onPress={filter.open} />
            )}
          </>
        }
        showHeader={showHeader}
        setShowHeader={setShowHeader}
        renderItem={({item}) => (
          <InvoiceListItem
            item={item}
            isSelecting={selection.isActive}
            isSelected={selection.ids.includes(item.InvoiceId)}
            onPress={selection.isActive ? selection.toggle : openInvoice}
          />
        )}
        skeleton={<InvoiceSkeleton />}
        ListEmptyComponent={<NoInvoices />}
      />
      {selection.isActive && (
        <View style={bottomButtonViewStyle}>
          <RuvoButton
            title="Pay Selected Invoices"
            disabled={!selection.ids.length}
            onPress={() => navigate('PayInvoices', {invoiceIds: selection.ids})}
            testID={TestIDType.Action + 'PaySelected'}
          />
        </View>
      )}
    </View>
  );
}
