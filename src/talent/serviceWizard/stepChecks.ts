import type {Checks} from '@/foundation/controls/forms/useForm';
import type {ServiceRecord} from './serviceRecord';

export const REQUIRED = 'This field is required.';
export const MIN_RATE = 5;
export const MIN_BUDGET = 25;

export function checkTitleError(text: string) {
  const title = text.trim();
  if (!title) return REQUIRED;
  if (title.length < 4) return 'Please use at least 4 characters.';
  if (title.includes('\\')) return 'Use of \\ is not allowed.';
  if (title.split(' ')[0].length > 25) return 'The text entered is too long.';
}

export const checkDescriptionLength = (text: string) => (text.length < 300 ? 'Minimum 300 characters' : undefined);

export const basicsChecks = (forService: boolean): Checks<ServiceRecord> => ({
  Title: checkTitleError,
  DescriptionPlain: (text) => (text ? checkDescriptionLength(text) : REQUIRED),
  DedicatedResourceName: (name) => !forService && checkTitleError(name),
  ResumeFile: (resume) => !forService && !resume?.FileURL && REQUIRED,
});

const checkAmount = (text: string, minimum: number) =>
  text ? Number(text) < minimum && `Minimum amount $${minimum}.` : REQUIRED;

export const priceChecks = (
  forService: boolean,
): Checks<Pick<ServiceRecord, 'HrlyRate' | 'MinBudget' | 'HiringDuration'>> => ({
  HrlyRate: (rate) => checkAmount(rate, MIN_RATE),
  MinBudget: (budget) => forService && checkAmount(budget, MIN_BUDGET),
  HiringDuration: (duration) => !forService && !duration && REQUIRED,
});
