import {fireEvent, screen} from '@testing-library/react-native';
import {navigationRef} from '@/foundation/platform/navigation';
import * as pickers from '@/foundation/platform/pickers';
import {setUser} from '@/shell/store/slices';
import {store} from '@/shell/store/store';
import {fakeServer, later, lost, ok, refused} from '@/testing/fakeServer';
import {postJobRoutes} from '@/testing/postJob';
import {press, settle, showScreen, type} from '@/testing/showScreen';

jest.mock('react-native-image-crop-picker', () => ({openCropper: async () => ({path: '/cache/cropped.jpg'})}));
// Every upload succeeds, under the name of the picked file.
jest.mock('@/widgets/photo/uploadPhoto', () => ({
  processUpload: ({path}: {path: string}, {save}: {save: (picture: object) => void}) =>
    save({FilePath: `https://images.test/${path}`, LocalPath: path}),
}));

const DETAILS = 'GET profile/getservicedetails/9';
const SAVE = 'POST profile/updateservice';
const RESUME = 'POST files/';
const DELETE_FILE = 'POST files/deletefile';
const DELETE_PICTURE = 'POST profile/deleteImageFileCloudinary';
const TITLES = 'GET profile/getresourcetitles';
const portfolios = (page: number) => `GET profile/portfolios/7/${page}/10`;

const portfolio = (PortfolioID: number) => ({PortfolioID, PortfolioName: `Work ${PortfolioID}`});
const portfolioPage = (...ids: number[]) => ok({PublishedCount: 3, PublishedPortfolios: ids.map(portfolio)});
const resume = (FileID: number) => ok({Data: {FileID, FileURL: `https://files.test/${FileID}.pdf`, MediaId: 70}});

/** A stored item that is valid on every step, both as a service and as a dedicated resource. */
const stored = {
  ServiceName: 'Signs',
  Description: 'a'.repeat(300),
  DescriptionHtml: '<p>Signs for shops</p>',
  CategoryID: 200,
  SubCategoryID: 201,
  MinRate: 40,
  MinBudget: 250,
  ServiceCoverImage: 'https://images.test/stored.png',
  Skills: [{ID: 11, Name: 'Logos'}, ...['Gilding', 'Neon', 'Enamel', 'Chalk'].map((Name) => ({ID: -1, Name}))],
  PortfolioDetails: [portfolio(2)],
  DedicatedResourceName: 'Ada Quill',
  MinimumHiringDuration: 6,
  ResumeFile: {FileID: 1, FileName: 'stored.pdf', FileURL: 'https://files.test/1.pdf'},
};

/** Returns the requests that were sent to a route. */
async function open(params: {forService?: boolean; serviceID?: number}, routes: Parameters<typeof fakeServer>[0] = {}) {
  const {requests} = fakeServer({
    ...postJobRoutes(0),
    [DETAILS]: ok({Data: stored}),
    [portfolios(1)]: portfolioPage(1, 2),
    'POST profile/finddisallowedwords': ok(''),
    [SAVE]: ok(),
    [RESUME]: [resume(2), resume(3)],
    [DELETE_FILE]: ok(),
    [DELETE_PICTURE]: ok(),
    ...routes,
  });
  await showScreen('AddEditService', params);
  await settle(() => store.dispatch(setUser({RuvoID: 7} as never)));
  return (route: string) => requests.filter((request) => request.route.split('?')[0] === route);
}

const currentStep = () => navigationRef.getCurrentRoute()!.name;
const tap = (testID: string) => settle(() => fireEvent.press(screen.getAllByTestId(testID).at(-1)!));
const ticked = () => screen.queryAllByRole('checkbox', {checked: true}).length;

async function continueTo(step: string) {
  for (let i = 0; i < 6 && currentStep() !== step; i++) await press('Continue');
  expect(currentStep()).toBe(step);
}

async function uploadResume(name: string) {
  jest.spyOn(pickers, 'pickFiles').mockResolvedValueOnce([{uri: `file:///${name}`, name}]);
  await tap('ActionUploadResume');
}

async function uploadPicture(path: string) {
  jest.spyOn(pickers, 'pickPhoto').mockResolvedValueOnce({path} as pickers.PickedPhoto);
  await press('Reupload');
}

async function exit() {
  await tap('ActionHeaderCross');
  await press('Exit');
  expect(currentStep()).not.toMatch(/Service/);
}

test('an empty dedicated resource shows all four messages, and closes without a question', async () => {
  await open({forService: false});
  expect(screen.getByText('Add Dedicated Resource')).toBeOnTheScreen();
  await press('Continue');
  expect(screen.getAllByText('This field is required.')).toHaveLength(4);
  await type('Name of Dedicated Resource', '');
  expect(screen.getAllByText('This field is required.')).toHaveLength(3);
  await tap('ActionHeaderBack');
  expect(currentStep()).not.toMatch(/Service/);
});

test('an item that cannot be loaded closes the wizard with the reason', async () => {
  await open({serviceID: 9}, {[DETAILS]: refused('No such service')});
  expect(screen.getByText('No such service')).toBeOnTheScreen();
  expect(currentStep()).not.toMatch(/Service/);
});

test('a draft stays a draft; while it is saved the cross waits, and a refusal loses nothing', async () => {
  const first = later();
  const sent = await open({serviceID: 9}, {[SAVE]: [first.promise, ok()]});
  expect(sent('PUT jobs/matchingskills/')[0].body.Keyword).toBe(`Signs ${stored.Description}`);
  await type('Service Title', 'Shop signs');
  await continueTo('AddServicePaymentsInfo');
  await type('Hourly rate in dollars', '1500');
  await continueTo('AddServicePreview');
  expect(screen.getByText('$1,500/hour')).toBeOnTheScreen();

  await press('Save');
  await tap('ActionHeaderCross');
  expect(screen.queryByText('Exit')).toBeNull();
  await settle(() => first.answer(refused('Not now')));
  expect(screen.getByText('Not now')).toBeOnTheScreen();
  await press('Save');
  const body = {ServiceName: 'Shop signs', Rate: 1500, SaveAsDraft: true, SubCategoryID: 201, PortfolioIds: [2]};
  expect(sent(SAVE)).toMatchObject([{body}, {body}]);
  expect(screen.getByText('Service edited successfully!')).toBeOnTheScreen();
  expect(currentStep()).not.toMatch(/Service/);
});

describe('uploads', () => {
  test('"Exit" deletes nothing of a stored item', async () => {
    const sent = await open({serviceID: 9, forService: false});
    await exit();
    expect([...sent(DELETE_FILE), ...sent(DELETE_PICTURE)]).toEqual([]);
  });

  test('a replaced picture and "Exit" delete only what this visit uploaded', async () => {
    const sent = await open({serviceID: 9, forService: false});
    await uploadResume('new.pdf');
    expect(screen.getByText('new.pdf')).toBeOnTheScreen();
    await continueTo('AddServiceUploadImage');
    await uploadPicture('first.png');
    await uploadPicture('second.png');
    await exit();
    expect(sent(DELETE_FILE)).toMatchObject([{body: 2}]);
    expect(sent(DELETE_PICTURE).map(({body}) => body.URL)).toEqual([
      'https://images.test/first.png',
      'https://images.test/second.png',
    ]);
  });

  test('while adding, a second resume deletes the first, but a refused one does not', async () => {
    const sent = await open({forService: false}, {[RESUME]: [resume(2), refused('Invalid File Type'), resume(3)]});
    await uploadResume('first.pdf');
    await uploadResume('refused.pdf');
    expect(screen.getByText('first.pdf')).toBeOnTheScreen();
    await uploadResume('second.pdf');
    expect(sent(DELETE_FILE)).toMatchObject([{body: 2}]);
  });

  test('after a save whose answer was lost, "Exit" keeps the picture that the item may use', async () => {
    const sent = await open({serviceID: 9}, {[SAVE]: lost});
    await continueTo('AddServiceUploadImage');
    await uploadPicture('new.png');
    await continueTo('AddServicePreview');
    await press('Save');
    await exit();
    expect(sent(DELETE_PICTURE)).toEqual([]);
  });
});

test('titles are suggested from three characters on, and only for the newest text', async () => {
  const slow = later();
  const titles = (Key: string) => ok({Data: [{Key}]});
  const sent = await open({forService: false}, {[TITLES]: [slow.promise, titles('Web Developer')]});
  await fireEvent(screen.getByLabelText('Title/Position'), 'focus');
  for (const text of ['we', 'we*\ud83c', 'we', 'w']) await type('Title/Position', text);
  await settle(() => slow.answer(titles('Welder')));
  expect(sent(TITLES).map(({route}) => route.split('=')[1])).toEqual(['we%2A', 'we']);
  expect(screen.queryByText('Welder')).toBeNull();

  await press('Web Developer');
  expect(screen.getByLabelText('Title/Position')).toHaveDisplayValue('Web Developer');
  expect(screen.queryByTestId('ListResourceName')).toBeNull();
});

test.each([
  {change: 'another type of work', presses: ['Back', 'Video', 'Continue'], offered: 'Subtitles', selected: 5},
  {change: '"Other"', presses: ['Back', 'Back', 'Other', 'Continue'], offered: undefined, selected: 5},
  {
    change: 'a cleared type of work',
    presses: ['ClearSubCategory', 'Graphics', 'Continue'],
    offered: 'Print',
    selected: 0,
  },
  {change: 'a cleared category', presses: ['ClearCategory', 'Other', 'Continue'], offered: undefined, selected: 0},
  {change: 'an unticked skill', presses: ['Neon'], offered: 'Print', selected: 4},
])('after $change, $selected skills are selected', async ({presses, offered, selected}) => {
  await open({serviceID: 9});
  await continueTo('AddServiceSkillsSelection');
  for (const name of presses)
    await (name === 'Back' ? tap('ActionHeaderBack') : name.startsWith('Clear') ? tap(`Action${name}`) : press(name));
  expect(ticked()).toBe(selected);
  expect(screen.queryByText(/^(Print|Subtitles)$/)?.props.children).toBe(offered);
  await press('Continue');
  expect(currentStep()).toBe(selected < 5 ? 'AddServiceSkillsSelection' : 'AddServicePaymentsInfo');
});

test('a portfolio page that was cancelled or failed is asked for again, and no item is listed twice', async () => {
  await open(
    {serviceID: 9},
    {[portfolios(1)]: [later().promise, portfolioPage(1, 2)], [portfolios(2)]: [refused('Not now'), portfolioPage(3)]},
  );
  await continueTo('AddServicePaymentsInfo');
  await type('Hourly rate in dollars', '99');
  await tap('ActionHeaderBack');
  await press('Continue');
  expect(screen.getByLabelText('Hourly rate in dollars')).toHaveDisplayValue('40');
  await press('Load More');
  await press('Try again');
  expect(screen.getAllByText(/^Work/).map(({props}) => props.children)).toEqual(['Work 2', 'Work 1', 'Work 3']);
  expect(ticked()).toBe(1);
  expect(screen.queryByText('Load More')).toBeNull();
});
