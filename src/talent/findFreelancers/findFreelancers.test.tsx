import {fireEvent, screen} from '@testing-library/react-native';
import {Base64} from 'js-base64';
import {navigate} from '@/foundation/platform/navigation';
import {fakeServer, later, ok, page, refused} from '@/testing/fakeServer';
import {press, settle, showScreen} from '@/testing/showScreen';
import {ada, results} from '@/testing/talent';

jest.mock('@/foundation/platform/settings', () => ({
  settings: {...jest.requireActual('@/foundation/platform/settings').settings, USER_TYPE: '1'},
}));

const SEARCH = 'GET search/services/';
const FAVORITES = `GET search/services/myruvo/${Base64.encode('/d/freelancers/')}`;
const SUGGESTIONS = 'GET search/services/suggestedskills';
const TAGS = 'GET search/common/myruvo/tags/all';

const pathsOf = (requests: {route: string}[]) =>
  requests.flatMap(({route}) =>
    route.startsWith(`${SEARCH}?`) ? Base64.decode(decodeURIComponent(route.split('query=')[1])) : [],
  );
const rows = (first: number, length: number) =>
  results(...Array.from({length}, (_, i) => ({RuvoId: first + i, ScreenName: `Freelancer ${first + i}`})));
async function type(text: string) {
  await fireEvent.changeText(screen.getByTestId('InputSearch'), text);
  await settle();
}
const submit = () => settle(() => fireEvent(screen.getByTestId('InputSearch'), 'submitEditing'));

test('a card shows the figures, tags and leading service, or says that there is none', async () => {
  fakeServer({
    [SEARCH]: results(
      {
        ...ada,
        Revenue12: 12345.6,
        AvgFeedback12: 97.5,
        objMyRuvo: {Tags: [{Key: 'Web', Value: 1}]},
        ServiceRate: 1250,
        ServiceMinBudget: 1500,
        ServiceDescriptionShort: 'Menus &amp; signs',
        Skills: ['A', 'B', 'C', 'D', 'E', 'F'],
      },
      {RuvoId: 8, ScreenName: 'Bo', City: null, Country: 'Ghana', Revenue12: 0, AvgFeedback12: 0, IsDummyService: true},
    ),
  });
  await showScreen('Find Talent');
  for (const text of [
    '12,346/yr',
    '97.5%',
    '#Web',
    '$1,250/hr',
    'Starting at $1500',
    'Menus & signs',
    '+ 2 more Skills',
  ]) {
    expect(screen.getByText(text)).toBeVisible();
  }
  expect(screen.getByTestId('ViewFL1')).toHaveTextContent('BoGhanaNo services added');
});

test('a full page is followed by another, and a shorter one is the last', async () => {
  const {requests} = fakeServer({[SEARCH]: [rows(1, 20), rows(21, 19)]});
  await showScreen('Find Talent');
  for (let i = 0; i < 3; i++) await settle(() => fireEvent(screen.getByTestId('ListRuvo'), 'endReached'));
  expect(pathsOf(requests)).toEqual(['/d/freelancers/', '/d/freelancers/pg/2/']);
});

test('only the newest text gets suggestions, and a chosen one is searched for once', async () => {
  const slow = later();
  const suggest = (Key: string) => ok({Data: [{Key, Value: 'unused'}]});
  const {requests} = fakeServer({[SEARCH]: results(ada), [SUGGESTIONS]: [slow.promise, suggest('Logo Design')]});
  await showScreen('Find Talent');
  await type('l');
  await type('logo');
  await settle(() => slow.answer(suggest('Legal Writing')));
  expect(screen.queryByText('Legal Writing')).toBeNull();

  await press('Logo Design');
  await submit();
  expect(pathsOf(requests)).toEqual(['/d/freelancers/', '/d/freelancers/skill/Logo-Design/']);
});

test('a text that names a category becomes that category; a redirect that would loop is a failure', async () => {
  const redirect = refused('/d/freelancers/c/legal/', 301);
  const {requests} = fakeServer({[SEARCH]: [results(ada), redirect], [SUGGESTIONS]: ok({Data: []})});
  await showScreen('Find Talent');
  await type('Legal');
  await submit();
  await settle();
  expect(pathsOf(requests).slice(1)).toEqual(['/d/freelancers/skill/Legal/', '/d/freelancers/c/legal/']);
  expect(screen.getByTestId('InputSearch')).toHaveDisplayValue('');
  expect(screen.getByTestId('ViewLoadFailed')).toHaveTextContent(/Something went wrong/);
  expect(screen.getByTestId('ActionCategory')).toBeEnabled();
});

test('`isFavorite` opens the favourites on that visit only', async () => {
  fakeServer({
    [SEARCH]: results(ada),
    [FAVORITES]: results(),
    [TAGS]: ok({Data: []}),
    'GET employer/GetJobsForHire/': page(),
  });
  await showScreen('Find Talent', {isFavorite: true});
  await settle();
  await settle();
  expect(screen.getByText("You haven't added any Freelancers in this list.")).toBeVisible();
  expect(screen.queryByTestId('ActionTags')).toBeNull();

  await settle(() => navigate('Hire'));
  await press('Find Talent');
  await settle();
  await settle();
  expect(screen.getByTestId('TabAll')).toBeSelected();
});
