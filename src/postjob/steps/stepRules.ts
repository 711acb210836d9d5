import {BudgetType, LocationType} from '@/api/records/jobs';
import type {Budget, PostJobData} from '../wizard/postJobData';

// What each step checks when the employer wants to go on.

const required = 'This field is required';

export function validateTitle(typed: string) {
  const title = typed.trim();
  if (!title) return 'This field is required.';
  if (title.length < 5) return 'Please use atleast 5 characters';
  if (title.includes('\\')) return 'Use of \\ is not allowed.';
  if (title.split(' ')[0].length > 25) return 'The text entered is too long.';
  return undefined;
}

export const validateDescription = (plainText: string) =>
  plainText.length < 100 ? 'Minimum 100 characters' : undefined;

export type BudgetErrors = {range?: string; duration?: string; hours?: string; rates?: string};

export function validateBudget(budget: Budget): BudgetErrors {
  if (budget.BudgetType === BudgetType.NotSure) return {};
  if (budget.BudgetType === BudgetType.FixedPrice) return {range: budget.BudegtRange ? undefined : required};
  const {MinRate, MaxRate} = budget;
  const areRatesWrong = !!MinRate && (!MaxRate || Number(MinRate) > Number(MaxRate));
  return {
    duration: budget.ProjectDuration ? undefined : required,
    hours: budget.HoursPerWeek ? undefined : required,
    rates: areRatesWrong ? 'Maximum Rate should be greater than Minimum Rate.' : undefined,
  };
}

/** Drops the entries of the other budget types, which the step keeps for a switch back. */
export function onlyChosenType({BudgetType: type, ...entries}: Budget): Budget {
  const {BudegtRange, HoursPerWeek, ProjectDuration, MinRate, MaxRate} = entries;
  if (type === BudgetType.FixedPrice) return {BudgetType: type, BudegtRange};
  if (type === BudgetType.Hourly) return {BudgetType: type, HoursPerWeek, ProjectDuration, MinRate, MaxRate};
  return {BudgetType: type};
}

export type Visibility = Pick<PostJobData, 'PrivacySetting' | 'LocationType' | 'Locations' | 'TimeZones' | 'ToDate'>;
export type VisibilityErrors = {privacy?: string; location?: string; date?: string};

function validateLocation({LocationType: type, Locations, TimeZones}: Visibility) {
  if (type === LocationType.ByLocation && !Locations.length) return 'Please specify location';
  if (type === LocationType.ByTimezone && !TimeZones.length) return 'Please specify timezone';
  return undefined;
}

export const validateVisibility = (visibility: Visibility, today: Date): VisibilityErrors => ({
  privacy: visibility.PrivacySetting ? undefined : required,
  location: validateLocation(visibility),
  date: visibility.ToDate < today ? 'Date cannot be in the past!' : undefined,
});

export const hasErrors = (errors: Record<string, string | undefined>) => Object.values(errors).some(Boolean);
