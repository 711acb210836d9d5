import type {JobDetailsRecord} from '@/api/records/jobs';
import type {ShownJob} from '../jobDetails/shownJob';
import {prepareJob} from './jobRecord';

const hourly = (MinRate: number, MaxRate: number) => ({Budget: {BudgetType: 2, HoursPerWeek: 20, MinRate, MaxRate}});
const withRates = (RateText: string) => ({Budget: {RateText, HoursPerWeek: '20 hrs/wk'}}) as ShownJob;

test.each<[object, ShownJob]>([
  [hourly(0, 0), withRates('')],
  [hourly(12.5, 0), withRates('Min $13')],
  [hourly(0, 40), withRates('Max $40')],
  [hourly(12, 40), withRates('$12 - $40')],
  // Tests run in New York: there it is still the evening of the 4th.
  [
    {DatePosted: 1704412800, DateExpires: 1704412800000},
    {DatePostedStr: 'Jan 04, 2024', ToDateStr: 'Jan 05, 2024'},
  ],
  [{TimeZones: ['Eastern Time'], Locations: []}, {LocationTypeStr: 'By Timezone'}],
])('a job with %j shows %j', (job, shown) => {
  expect(prepareJob({Budget: {}, ...job} as JobDetailsRecord)).toMatchObject(shown);
});
