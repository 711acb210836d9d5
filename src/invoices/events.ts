export {};

declare module '@/foundation/platform/appEvents' {
  interface AppEvents {
    InvoiceFeedbackGiven: {invoiceId: number; isPositive: boolean};
    /** An invoice was paid or refunded: the list, the details and an open work room reload. */
    InvoicePayment: undefined;
    /** The list reloads; with true also its count of archived invoices. */
    LoadInvoices: boolean;
    /** The details reload. With an id they show that invoice from now on. */
    UpdateInvoiceDetails: number | undefined;
  }
}
