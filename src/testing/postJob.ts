import type {EditableJobRecord} from '@/api/records/jobs';
import {ok} from './fakeServer';

export const description = 'A sign for our bakery. '.repeat(5).trim();

/** A job that passes every step of the post-job wizard as it is. */
export const editableJob = (change: Partial<EditableJobRecord> = {}): EditableJobRecord => ({
  JobType: 0,
  JobTitle: 'Shop sign',
  JobDescription: description,
  JobDescriptionHtml: `<p>${description}</p>`,
  Attachments: null,
  CategoryID: 200,
  SubCategoryID: 201,
  Budget: {BudgetType: '1', BudegtID: 2, projectDuration: 0, HoursPerWeek: 0, MinRate: 0, MaxRate: 0},
  PrivacySetting: 0,
  JobLocations: null,
  TimeZones: null,
  DateExpires: Date.UTC(2099, 2, 1),
  JobSkills: null,
  ...change,
});

const list = (...Data: object[]) => ok({Data});

export const lookUps = {
  'GET jobs/timezones': list({TimezoneID: 1, DisplayName: 'Pacific'}, {TimezoneID: 6, DisplayName: 'Lisbon'}),
  'GET jobs/projectbudget': list({ID: 1, Name: 'Under $250'}, {ID: 2, Name: 'Under $500'}),
  'GET jobs/projectduration': list({ID: 3, Description: 'A week'}, {ID: 4, Description: 'A month'}),
  'GET jobs/hoursperweek': list({ID: 5, Hours: '10'}, {ID: 6, Hours: '20'}),
};

/** For `fakeServer`: all that the wizard reads. `jobId` is the job that it may edit or repost. */
export const postJobRoutes = (jobId: number, job = editableJob()) => ({
  ...lookUps,
  [`GET jobs/edit/${jobId}/details`]: ok({Data: job}),
  'GET files/getgroupid': ok({Data: 70}),
  'GET employer/jobs/hashiredfreelancers': ok({Data: false}),
  'PUT jobs/matchingskills/': list(),
  'GET search/services/allsubcategory/200': list(
    {Id: 0, Key: 'Any'},
    {Id: 201, Key: 'Graphics'},
    {Id: 202, Key: 'Video'},
  ),
  'GET search/services/allsubsubcategory/200/201': list({Id: 11, Key: 'Logos'}, {Id: 12, Key: 'Print'}),
  'GET search/services/allsubsubcategory/200/202': list({Id: 21, Key: 'Subtitles'}),
});
