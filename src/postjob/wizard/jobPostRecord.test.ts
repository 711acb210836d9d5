import {BudgetType} from '@/api/records/jobs';
import {editableJob} from '@/testing/postJob';
import {onlyChosenType} from '../steps/stepRules';
import {toEditedJobPost, toNewJobPost, toRepostedJobPost, type FinishedJob} from './jobPostRecord';
import {commonEnums, toJobData, type PostJobData} from './postJobData';

const entries = {
  BudegtRange: {Id: 2, Name: 'Under $500'},
  ProjectDuration: {Id: 3, Description: 'A week'},
  HoursPerWeek: {Id: 5, Hours: '10'},
};
const budget = (type: BudgetType, rates = {}) => ({Budget: onlyChosenType({...entries, ...rates, BudgetType: type})});

const finish = (change: Partial<PostJobData>): FinishedJob => ({
  job: {
    ...toJobData(editableJob({JobTitle: ' Shop sign ', JobDescription: 'Text', JobDescriptionHtml: '<p>Text</p>'})),
    ...budget(BudgetType.NotSure),
    JobId: 7,
    ...change,
  },
  skills: [
    {Id: 11, Key: 'Logos'},
    {Id: -2, Key: 'Gilding'},
    {Id: 12, Key: ''},
  ],
  attachmentGroupID: 70,
  descriptionGroupID: 71,
  removedFiles: [{key: 1, FileID: 9, FileName: 'old.pdf', FileSize: 1, IsLocal: false}],
});

const noBudget = {BudgetID: 0, BudgetType: 0, DurationID: 0, HourPerWeekID: 0, MaxRate: '', MinRate: ''};
const hourly = {...noBudget, BudgetType: 2, DurationID: 3, HourPerWeekID: 5};
const common = {
  AllowIndexing: true,
  AttachmentGroupID: 70,
  CategoryID: 200,
  CloseDate: '2099/3/1',
  Description: 'Text',
  DescriptionHtml: '<p>Text</p>',
  DescriptionGroupID: 71,
  IsUnsignedUser: false,
  JobType: 0,
  PrivacySetting: 0,
  ProjectBudget: noBudget,
  ProjectLocation: [],
  Skills: [
    {key: 11, value: 'Logos'},
    {key: -1, value: 'Gilding'},
  ],
  TimeZones: [],
  Title: 'Shop sign',
};
const ofOldJob = {ProjectID: 7, RemovedAttachments: [{Key: 9, Value: 'old.pdf'}]};

describe.each([
  ['a new job', toNewJobPost, {JobPostingSource: 1, IsExistingUser: true, PPCID: 0}],
  ['an edit', toEditedJobPost, {JobPostingSource: null, ...ofOldJob}],
  ['a repost', toRepostedJobPost, {JobPostingSource: 1, ...ofOldJob}],
])('the body of %s', (_, toBody, ofMode) => {
  test.each<[string, Partial<PostJobData>, object]>([
    ['no budget and no sub-category', {}, {}],
    ['a sub-category', {SubCategory: {Id: 201, Key: 'Graphics'}}, {SubCategoryID: 201}],
    [
      'a fixed price, after rates were typed',
      budget(BudgetType.FixedPrice, {MinRate: '5', MaxRate: '9'}),
      {ProjectBudget: {...noBudget, BudgetType: 1, BudgetID: 2}},
    ],
    ['an hourly budget without rates', budget(BudgetType.Hourly), {ProjectBudget: hourly}],
    [
      'rates as they were typed',
      budget(BudgetType.Hourly, {MinRate: '05', MaxRate: '40'}),
      {ProjectBudget: {...hourly, MinRate: '05', MaxRate: '40'}},
    ],
    ['places', {Locations: [{Id: 8, Key: 'Porto'}]}, {ProjectLocation: [8]}],
    ['time zones', {TimeZones: [{TimezoneID: 6}, {TimezoneID: 1}]}, {TimeZones: [6, 1]}],
    ['limited visibility', {PrivacySetting: commonEnums.PrivacySettings[1]}, {PrivacySetting: 1, AllowIndexing: false}],
    ['a featured job', {JobType: 1}, {JobType: 1}],
  ])('with %s', (__, change, expected) => {
    expect(JSON.parse(JSON.stringify(toBody(finish(change))))).toStrictEqual({...common, ...ofMode, ...expected});
  });
});
