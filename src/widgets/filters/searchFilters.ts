import type {CategoryCount, Place} from '@/api/records/freelancers';
import {ALL_CATEGORIES, type Category} from '@/foundation/tables/categories';

export interface CategoryChoice {
  category: Category;
  subCategory?: CategoryCount;
  subSubCategory?: CategoryCount;
  /** The level at which the sheet reopens: categories, sub-categories or skills. */
  level?: 0 | 1 | 2;
  subCategories?: CategoryCount[];
  subSubCategories?: CategoryCount[];
  /** False for "Any Category". */
  isSelected?: boolean;
}

export interface SearchLocation extends Omit<Place, 'Value'> {
  /** Its segment in the search path. */
  Value?: string;
  isChecked?: boolean;
}

/** The search filters. The screen owns them; each chip reads one key and reports that key's new value. */
export interface SearchFilters {
  categoryFilters: CategoryChoice;
  locationFilters: {locations: SearchLocation[]};
  /** The chosen thresholds, such as {emps: "7+"}. */
  statsFilters: Record<string, string>;
  moreFilters: string[];
  /** Tag names. */
  tagsFilters: string[];
  statusFilters: {index: number; filter?: 'hired' | 'nothired'};
}

export interface ChipProps<Key extends keyof SearchFilters> {
  filters: Pick<SearchFilters, Key>;
  disabled?: boolean;
  onApplyFilter: (change: Pick<SearchFilters, Key>) => void;
}

export const anyCategory = (): CategoryChoice => ({category: ALL_CATEGORIES[0]});
