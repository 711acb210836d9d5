export interface Category {
  Key: string;
  /** The slug in search paths; null for "Any Category". */
  Value: string | null;
  Id: number;
  /** The result count of the last search. */
  Count?: number;
}

/** The marketplace's categories, in the order of a search response's `CategoryCounts`. */
export const ALL_CATEGORIES: Category[] = [
  {Key: 'Any Category', Value: null, Id: 10},
  {Key: 'Programming & Development', Value: 'programming-development', Id: 100},
  {Key: 'Design & Art', Value: 'design-art', Id: 200},
  {Key: 'Writing & Translation', Value: 'writing-translation', Id: 500},
  {Key: 'Administrative & Secretarial', Value: 'administrative-secretarial', Id: 1300},
  {Key: 'Business & Finance', Value: 'business-finance', Id: 1400},
  {Key: 'Sales & Marketing', Value: 'sales-marketing', Id: 1200},
  {Key: 'Engineering & Architecture', Value: 'engineering-architecture', Id: 1700},
  {Key: 'Legal', Value: 'legal', Id: 1500},
  {Key: 'Education & Training', Value: 'education-training', Id: 2000},
  {Key: 'Other', Value: 'other', Id: 1900},
];

/** Stores a search response's `CategoryCounts` for the category sheet. Missing counts keep their old value. */
export function setCategoryCounts(counts: readonly (number | null)[]) {
  counts.slice(0, ALL_CATEGORIES.length).forEach((count, i) => {
    if (count !== null) ALL_CATEGORIES[i].Count = count;
  });
}

/** The category in the path to which a search was redirected: ".../c/design-art/...". */
export function categoryOfPath(path: string) {
  const name = /\/c\/([^/?#]+)/.exec(path)?.[1];
  return ALL_CATEGORIES.find(({Value}) => Value && Value === name);
}
