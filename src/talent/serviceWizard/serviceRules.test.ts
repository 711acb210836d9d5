import {findMessages} from '@/foundation/controls/forms/useForm';
import {durationDDItems, textToCheck, toServiceRecord, toServiceSave, type ServiceRecord} from './serviceRecord';
import {checkTitleError, priceChecks} from './stepChecks';

const stored = {
  ServiceName: 'Signs',
  Description: ' Text ',
  DescriptionHtml: '<p>Text</p>',
  CategoryID: 200,
  MinRate: 40,
  MinBudget: 250,
  ServiceCoverImage: 'https://images.test/old.png',
  DedicatedResourceName: 'Ada Quill',
  MinimumHiringDuration: 0,
};

const finished = (change: Partial<ServiceRecord> = {}, forService = true) => ({
  forService,
  serviceDetails: {...toServiceRecord(stored, 9, forService), SubCategory: {Id: 201, Key: 'Graphics'}, ...change},
  selectedSkills: [
    {Id: 11, Key: 'Logos'},
    {Id: -2, Key: 'Gilding'},
  ],
  portfolios: [{PortfolioID: 1}, {PortfolioID: 2, IsSelected: true}],
});
const ids = {ruvoId: 7, descriptionGroupID: 70, resumeGroupId: 71};

const unchanged = {
  CategoryID: 200,
  Description: ' Text ',
  DescriptionGroupID: 70,
  DescriptionHtml: '<p>Text</p>',
  FreelancerID: 7,
  IndustryIds: [],
  PortfolioIds: [2],
  Rate: 40,
  SaveAsDraft: true,
  ServiceName: 'Signs',
  ServiceThumbnail: null,
  Skills: [
    {key: 11, value: 'Logos'},
    {key: -1, value: 'Gilding'},
  ],
  SubCategoryID: 201,
  MinBudget: 250,
  ServiceID: 9,
};
const uncropped = {
  UserID: '7',
  ProfilePicturePage: '1',
  FilePath: 'new.png',
  FileName: 'new.png',
  Size: 9,
  CustomCoordinates: '',
} as const;

test.each<[string, Partial<ServiceRecord>, boolean, object]>([
  ['a draft', {}, false, {}],
  ['a published service', {IsPublished: true}, false, {SaveAsDraft: false}],
  ['a new service, to be published', {ServiceID: undefined}, true, {ServiceID: undefined, SaveAsDraft: false}],
  ['a service without a sub-category', {SubCategory: undefined}, false, {SubCategoryID: undefined}],
  [
    'a new picture without a crop rectangle',
    {ImageDetails: {...uncropped, LocalPath: '/cache/new.jpg'}},
    false,
    {ServiceThumbnail: {FileUploadDTO: uncropped}},
  ],
])('what is sent for %s', (_, change, publishes, difference) => {
  expect(toServiceSave(finished(change), {...ids, publishes})).toEqual({...unchanged, ...difference});
});

test('a dedicated resource has a name, a duration and a resume instead of a budget', () => {
  expect(toServiceSave(finished({}, false), {...ids, publishes: false})).toEqual({
    ...unchanged,
    MinBudget: undefined,
    IsDedicatedResource: true,
    DedicatedResource: {DedicatedResourceName: 'Ada Quill', MinimumHiringDuration: 0, AttachmentGroupId: 71},
  });
  expect(textToCheck(finished({}, false))).toBe('Ada Quill  Signs  Text  Logos  Gilding');
});

test.each([
  ['  ', 'This field is required.'],
  ['Art  ', 'Please use at least 4 characters.'],
  ['Web\\App', 'Use of \\ is not allowed.'],
  [`${'a'.repeat(26)} b`, 'The text entered is too long.'],
  [`${'a'.repeat(25)} b`, undefined],
])('the title %j: %s', (title, message) => {
  expect(checkTitleError(title)).toBe(message);
});

test.each([
  [true, {HrlyRate: '4', MinBudget: '24'}, {HrlyRate: 'Minimum amount $5.', MinBudget: 'Minimum amount $25.'}],
  [true, {HrlyRate: '5', MinBudget: '25'}, {}],
  [
    false,
    {HrlyRate: '', MinBudget: ''},
    {HrlyRate: 'This field is required.', HiringDuration: 'This field is required.'},
  ],
  [false, {HrlyRate: '5', MinBudget: '', HiringDuration: durationDDItems[3]}, {}],
])('prices (for a service: %s) %j', (forService, prices, messages) => {
  expect(findMessages(priceChecks(forService), prices)).toEqual(messages);
});
