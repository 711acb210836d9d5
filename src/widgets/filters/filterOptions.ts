interface Common {
  /** Heads the group in a grey band. */
  title?: string;
  hide?: boolean;
}
export interface InputOption extends Common {
  type: 'input';
  placeholder?: string;
  text?: string;
}
export interface SingleOption extends Common {
  type: 'single';
  options: string[];
  /** Place of the chosen row; the first one is shown when it is absent. */
  filterType?: number;
}
export interface MultipleOption extends Common {
  type: 'multiple';
  options: string[];
  /** Places of the ticked rows, in the order in which they were ticked. */
  filterType?: number[];
}
export interface DateRangeOption extends Common {
  type: 'daterange';
  /** Local dates at midnight. */
  fromDate?: Date | null;
  toDate?: Date | null;
}

/** One group of a filter sheet. The screen owns it and reads the user's choice from it: the sheet writes it there. */
export type FilterOption = InputOption | SingleOption | MultipleOption | DateRangeOption;
