import {RecurringFrequency} from '@/api/records/invoices';

const names: Record<number, string | undefined> = {
  [RecurringFrequency.Weekly]: 'Weekly',
  [RecurringFrequency.BiWeekly]: 'BiWeekly',
  [RecurringFrequency.Monthly]: 'Monthly',
};

/** How often a recurring payment is due, from an invoice's `RecurringFrequency`. */
export const frequencyName = (frequency: number) => names[frequency] ?? 'Quarterly';
