import {useState} from 'react';
import {Keyboard} from 'react-native';
import type {BudgetType} from '@/api/records/jobs';
import {isSameId} from '@/foundation/helpers/ids';
import {isNumberOnly} from '@/foundation/helpers/text';
import {navigate} from '@/foundation/platform/navigation';
import {selectHoursPerWeek, selectProjectBudget, selectProjectDuration} from '@/shell/store/slices';
import type {Budget} from '../wizard/postJobData';
import {usePostJob} from '../wizard/PostJobProvider';
import {hasErrors, onlyChosenType, validateBudget, type BudgetErrors} from './stepRules';
import {useLookUp} from './useLookUp';
import {useScrollingPage} from './useScrollingPage';

export type BudgetStep = Omit<ReturnType<typeof useBudgetStep>, 'page'>;

const findRow = <Row extends {Id: number}>(rows: Row[], id?: number) => rows.find(({Id}) => isSameId(Id, id));

/** The step's own copy of the budget, which reaches the job only through "Continue". */
export function useBudgetStep() {
  const {mode, jobData, setParitalJobData} = usePostJob();
  const ranges = useLookUp('GET_PROJECT_BUDGET', selectProjectBudget);
  const durations = useLookUp('GET_PROJECT_DURATION', selectProjectDuration);
  const hours = useLookUp('GET_HOURS_PER_WEEK', selectHoursPerWeek);
  const {page, showEnd} = useScrollingPage();
  const [entered, setEntered] = useState(jobData.Budget);
  const [errors, setErrors] = useState<BudgetErrors>({});

  // A loaded job's ids count only where the employer has not chosen anything.
  const budget: Budget = {
    ...entered,
    BudegtRange: entered.BudegtRange ?? findRow(ranges.rows, entered.BudegtRangeId),
    ProjectDuration: entered.ProjectDuration ?? findRow(durations.rows, entered.ProjectDurationId),
    HoursPerWeek: entered.HoursPerWeek ?? findRow(hours.rows, entered.HoursPerWeekId),
  };

  function enter(change: Partial<Budget>, mended: keyof BudgetErrors) {
    setEntered((old) => ({...old, ...change}));
    setErrors((old) => ({...old, [mended]: undefined}));
  }

  function enterRate(field: 'MinRate' | 'MaxRate', text: string) {
    if (!text || isNumberOnly(text)) enter({[field]: text}, 'rates');
  }

  function chooseType(type: BudgetType) {
    setEntered((old) => ({...old, BudgetType: type}));
    setErrors({});
  }

  function onPressContinue() {
    const found = validateBudget(budget);
    setErrors(found);
    Keyboard.dismiss();
    if (found.range || found.duration) page.current?.scrollTo({y: 0});
    else if (found.hours || found.rates) showEnd();
    if (hasErrors(found)) return;
    setParitalJobData({Budget: onlyChosenType(budget)});
    navigate(mode === 'getAQuote' ? 'PostJobPreview' : 'PostJobVisibilitySelection');
  }

  return {page, budget, errors, ranges, durations, hours, enter, enterRate, chooseType, onPressContinue};
}
