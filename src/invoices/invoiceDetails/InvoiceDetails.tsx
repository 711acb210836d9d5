/*
 * Puts the invoice screen together: a header with a menu, the scrolling sections, and a bottom bar
 * for the user's side. useInvoiceDetails supplies the request, and WhenLoaded hands the invoice to
 * the sections once it is there. The sections change nothing themselves; they call back into the
 * actions, the purchase order sheet or reload. That one reload is shared by all three, so a change
 * made in any of them refreshes the whole screen.
 */
import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import type {ScreenProps} from '@/foundation/platform/navigation';
import {isEmployer, TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, RuvoColor} from '@/foundation/theme/theme';
import {usePurchaseOrderSheet} from '../purchaseOrder/usePurchaseOrderSheet';
import {BillingFooter} from '../shared/BillingFooter';
import {AmountBox} from './AmountBox';
import {AutoPaySection} from './AutoPaySection';
import {EmployerBottomOptions, FreelancerBottomOptions} from './BottomOptions';
import {DetailsSection} from './DetailsSection';
import {FeedbackLine} from './FeedbackLine';
import {NotesSection} from './NotesSection';
import {Party} from './Party';
import {useInvoiceActions} from './useInvoiceActions';
import {useInvoiceDetails} from './useInvoiceDetails';

/** One invoice, with everything that this edition's user can do with it. */
export function InvoiceDetails({route}: ScreenProps<'InvoiceDetails'>) {
  // Used as padding only when there are no bottom options; the scroll view then reaches the
  // screen's lower edge, and its last lines must stay clear of the system area.
  const {bottom} = useSafeAreaInsets();
  // close goes to the actions alone, while reload also serves the purchase order sheet and the
  // feedback line.
  const {invoiceId, request, reload, close} = useInvoiceDetails(route);
  const {openInvoiceActions, askToDelete, extendAutoPay} = useInvoiceActions({reload, close});
  const openPurchaseOrder = usePurchaseOrderSheet(reload);

  // Held here, so that the sections stay open across a reload.
  const [expanded, setExpanded] = useState({details: false, notes: false, autoPay: false});
  // Builds the two props that a collapsible section needs, to be spread into it: section('notes')
  // gives the state of `notes` and a toggle for it. The key type keeps out names that the state
  // does not have.
  const section = (name: keyof typeof expanded) => ({
    isExpanded: expanded[name],
    // Works from the latest state instead of the rendered one, so that two quick toggles do not
    // undo each other; the spread keeps the other sections as they are.
    onToggle: () => setExpanded((now) => ({...now, [name]: !now[name]})),
  });

  // Read outside WhenLoaded because the header is drawn during loading too, so data may still be
  // undefined here.
  const {data} = request;
  // Once the invoice is loaded the employer has the menu in any case; the freelancer has it only
  // if the invoice can be archived or brought back. Before that the value is falsy, and so is the
  // entry in rightOptions.
  const hasMenu = data && (isEmployer || data.showArchive || data.showUnarchive);

  return (
    <View style={styles.screen}>
      <BackButtonHeader
        title={`Invoice ID: ${invoiceId || ''}`}
        subTitle={data?.ProjectTitle}
        increaseMiddleSpace
        rightOptions={[
          hasMenu && {icon: 'more', onPress: () => openInvoiceActions(data), testID: TestIDType.Action + 'InvoiceMore'},
        ]}
      />
      <WhenLoaded request={request}>
        {(invoice) => (
          <>
            <ScrollView
              style={CommonStyles.flex}
              contentContainerStyle={!invoice.ShowBottomOptions && {paddingBottom: bottom}}
            >
              <View style={styles.summary}>
                <Party invoice={invoice} />
                <AmountBox invoice={invoice} />
                <FeedbackLine invoice={invoice} onSent={reload} />
              </View>
              <DetailsSection
                invoice={invoice}
                onPressPurchaseOrder={() => openPurchaseOrder(invoice)}
                {...section('details')}
              />
              <NotesSection invoice={invoice} {...section('notes')} />
              <AutoPaySection invoice={invoice} onExtend={() => extendAutoPay(invoice)} {...section('autoPay')} />
              <BillingFooter mentionsChecks />
            </ScrollView>
            {invoice.ShowBottomOptions &&
              (isEmployer ? (
                <EmployerBottomOptions invoice={invoice} />
              ) : (
                <FreelancerBottomOptions invoice={invoice} onDelete={() => askToDelete(invoice)} />
              ))}
          </>
        )}
      </WhenLoaded>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: RuvoColor.WHITE},
  summary: {gap: 16, padding: 16, borderBottomWidth: 1, borderBottomColor: RuvoColor.GREY200},
});
