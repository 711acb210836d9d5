const names: Record<number, string | undefined> = {1: 'Weekly', 2: 'BiWeekly', 3: 'Monthly'};

/** How often a recurring payment is due, from an invoice's `RecurringFrequency`. */
export const frequencyName = (frequency: number) => names[frequency] ?? 'Quarterly';
