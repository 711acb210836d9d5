import {ALL_CATEGORIES, categoryOfPath, setCategoryCounts} from './categories';
import {CountryCodes, countryByCode, countryByDialCode, countryOfNumber} from './countries';

test('the country list is complete, sorted and has no duplicate codes', () => {
  const names = CountryCodes.map(({name}) => name);
  expect(names).toHaveLength(235);
  expect(names).toEqual([...names].sort(new Intl.Collator('en', {sensitivity: 'base'}).compare));
  expect(new Set(CountryCodes.map(({code}) => code)).size).toBe(235);
  for (const {dialCode} of CountryCodes) expect(dialCode).toMatch(/^\+\d{1,4}$/);
});

test('the first country in the list stands for a shared dial code', () => {
  expect(countryByCode('US')?.name).toBe('United States');
  expect(['+1', '+44', '+7', '+590'].map((code) => countryByDialCode(code)?.code)).toEqual(['CA', 'GG', 'KZ', 'GP']);
  const owners = ['+442071234567', '+16845550100', '+18765550100', '+34911234567', '5550100'].map(countryOfNumber);
  expect(owners.map((country) => country?.code)).toEqual(['GG', 'AS', 'CA', 'ES', undefined]);
});

test("a search response's counts map to the categories by index", () => {
  const counts = () => ALL_CATEGORIES.map(({Count}) => Count);
  expect(counts()).toEqual(Array(11).fill(undefined));
  setCategoryCounts([66, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 99]);
  setCategoryCounts([7, 7]);
  expect(counts()).toEqual([7, 7, 2, 3, 4, 5, 6, 7, 8, 9, 10]);
});

test("a redirect's category is read from its path", () => {
  const found = ['/d/freelancers/c/design-art/skill/logo', '/c/other', '/c/null', '/d/design-art'].map(categoryOfPath);
  expect(found.map((category) => category?.Key)).toEqual(['Design & Art', 'Other', undefined, undefined]);
});
