import {BudgetType} from '@/api/records/jobs';
import {validateBudget, validateTitle} from './stepRules';

test.each([
  ['     ', 'This field is required.'],
  [' Logo ', 'Please use atleast 5 characters'],
  ['Logo\\', 'Use of \\ is not allowed.'],
  [` ${'x'.repeat(26)}`, 'The text entered is too long.'],
  [`${'x'.repeat(25)} y`, undefined],
])('the title "%s" gets %s', (title, error) => expect(validateTitle(title)).toBe(error));

test.each([
  ['20', '', false],
  ['30', '20', false],
  ['20', '20', true],
  ['9', '10', true],
  ['', '20', true],
])('rates from "%s" to "%s" pass: %s', (MinRate, MaxRate, passes) => {
  expect(!validateBudget({BudgetType: BudgetType.Hourly, MinRate, MaxRate}).rates).toBe(passes);
});
