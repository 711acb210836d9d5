interface Common {
  /** The group's heading, on a grey band. */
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
  /** The index of the chosen row; defaults to the first. */
  filterType?: number;
}
export interface MultipleOption extends Common {
  type: 'multiple';
  options: string[];
  /** The indexes of the ticked rows, in the order in which they were ticked. */
  filterType?: number[];
}
export interface DateRangeOption extends Common {
  type: 'daterange';
  /** Local dates at midnight. */
  fromDate?: Date | null;
  toDate?: Date | null;
}

/** One group of a filter sheet. The screen owns the object, and the sheet mutates it to record the user's choice. */
export type FilterOption = InputOption | SingleOption | MultipleOption | DateRangeOption;
