import {PayReasonType, type CheckoutRecord} from '@/api/records/payments';
import {getRoundOffValue} from '@/foundation/helpers/money';
import {splitHandlingFee, sum, toEntries} from '../shared/amounts';
import {decodeCheckoutMethods} from './checkoutMethods';

export type CheckoutData = ReturnType<typeof prepareCheckout>;

/** Works out what is owed and which of the employer's funds can pay it. */
export function prepareCheckout(reason: number, record: CheckoutRecord) {
  const info = record.PayMethodSummaryInfo ?? {};
  const isInvoices = reason === PayReasonType.Invoices;
  const EMPHandlingFeePercent = isInvoices ? Math.max(record.EMPHandlingFeePercent ?? 0, 0) : 0;
  const {items, total, fee} = splitHandlingFee(toEntries(record.ItemSummary), EMPHandlingFeePercent);

  // Vaultra pays invoices only. A funding also comes with its summaries, but no request could spend them.
  const accounts = isInvoices ? toEntries(info.VaultraAccountSummaries) : [];
  const accountOf = (key: string) => accounts.find(({Key}) => Key === key)?.Value;
  const vaultra = sum(
    info.IsSameVaultra && accounts.length
      ? [accounts[0].Value.VaultraBalance]
      : items.map(({Key, Value}) => Math.min(accountOf(Key)?.VaultraBalance ?? 0, Value)),
  );
  const UseVaultra = vaultra > 0 && accounts.every(({Value}) => Value.IsVaultraAllowed);
  const HasMoreThanOneVaultraAccount = isInvoices && !!info.HasMoreThanOneVaultraAccount;
  const JobVaultraSummaries = (info.JobVaultraSummaries ?? []).map((job) => {
    const InvoiceAmountById = toEntries(job.InvoiceAmountById);
    const TotalVaultraAmount = sum(InvoiceAmountById.map(({Key}) => accountOf(Key)?.InvoiceAmountPayable ?? 0));
    return {...job, InvoiceAmountById, TotalVaultraAmount};
  });

  // A balance below zero is a debt of its own; it does not raise what this checkout charges.
  const balance = reason === PayReasonType.CashAccount ? 0 : (info.CashAccountSummary?.CashAccountBalance ?? 0);
  const cash = Math.max(getRoundOffValue(balance), 0);
  const UsePayMethods = !isInvoices || total >= 1;

  return {
    PayMethodList: decodeCheckoutMethods(record.PayMethodList ?? []),
    CashbackPercent: record.CashbackPercent ?? 0,
    ItemSummary: items,
    TotalPayableAmount: total,
    EMPHandlingFeePercent,
    EMPHandlingFeeAmount: fee,
    /** Invoices under $1 can only be paid from funds. */
    UsePayMethods,
    cannotBePaid: !UsePayMethods && sum([UseVaultra ? vaultra : 0, cash]) < total,

    VaultraAccountSummaries: accounts,
    JobVaultraSummaries,
    HasMoreThanOneVaultraAccount,
    VaultraValuePayable: vaultra,
    UseVaultra,
    appliesVaultra:
      UseVaultra && !HasMoreThanOneVaultraAccount && accounts.every(({Value}) => Value.IsAutoApplyVaultra),

    CashAccountID: info.CashAccountSummary?.CashAccountID ?? 0,
    CashAccountBalance: cash,
    ShowCashAccount: cash > 0,
    ShowApplyFunds: cash > 0 || UseVaultra,
  };
}
