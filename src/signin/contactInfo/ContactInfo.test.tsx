/*
 * Tests the contact form from the screen down to the requests it sends, with a fake server, a
 * mocked location module and the real store. Each test chooses its own position result and
 * overrides single routes of the shared server table. Answers made with later() stay open until
 * the test gives them, which is how late positions, country lists and state lists are played in a
 * fixed order.
 */
import {fireEvent, screen} from '@testing-library/react-native';
import * as Location from 'expo-location';
import {Alert, AppState, Linking} from 'react-native';
import {fakeServer, later, lost, ok, refused} from '@/testing/fakeServer';
import {press, settle, showScreen, type} from '@/testing/showScreen';
import {selectIsLoggedIn, setUserDetail} from '@/shell/store/slices';
import {store} from '@/shell/store/store';
import {workflowActions} from '@/shell/store/workflows';

// Permission is granted by default, so a test that says nothing about it gets as far as asking for
// the position.
jest.mock('expo-location', () => ({
  Accuracy: {},
  requestForegroundPermissionsAsync: jest.fn(async () => ({granted: true})),
  enableNetworkProviderAsync: async () => {},
  getCurrentPositionAsync: jest.fn(),
}));
const position = jest.mocked(Location.getCurrentPositionAsync);
const found = {coords: {latitude: 45.5, longitude: -73.5}} as Location.LocationObject;

/**
 * Builds one address component with its own type first and 'political' second.
 */
const part = (type: string, LongName: string) => ({Types: [type, 'political'], LongName});
/**
 * The accents and the extra country are deliberate test data. 'France' has 'country' as its second
 * type and comes before 'Canada', so a search that accepted the type at any place in the list
 * would pick the wrong country.
 */
const montreal = {
  AddressComponents: [
    part('street_number', '12'),
    part('route', 'Rue de l’Église'),
    part('locality', 'Montréal'),
    part('administrative_area_level_1', 'Québec'),
    {Types: ['political', 'country'], LongName: 'France'},
    part('country', 'Canada'),
    part('postal_code', 'H2X 1Y4'),
  ],
};

/**
 * Answers by method and route. The state lists differ per country, and the place route carries the
 * same coordinates as the position in found.
 */
const server = {
  'GET accounts/getcountrylist': ok([
    {Id: 1, Name: 'United States'},
    {Id: 2, Name: 'Canada'},
  ]),
  'GET accounts/getstatelistforcountry?countryId=1': ok([{Id: 101, Name: 'Texas'}]),
  'GET accounts/getstatelistforcountry?countryId=2': ok([
    {Id: 201, Name: 'Ontario'},
    {Id: 202, Name: 'Québec'},
  ]),
  'GET jobs/timezones': ok({Data: [{TimezoneID: 35, DisplayName: 'Montreal'}]}),
  'GET /ruvoutility/getplacedetails?lat=45.5&lng=-73.5': ok(montreal),
};

beforeEach(async () => {
  // Without a position the form starts empty; tests that need one replace this result before they
  // show the screen.
  position.mockRejectedValue(new Error('Location is unavailable'));
  // The store is shared by all tests here, so each begins with a log-out and then sets the name
  // that the saved profile must contain.
  await settle(() => store.dispatch({type: workflowActions.LOGOUT}));
  store.dispatch(setUserDetail({FirstName: 'Emil', LastName: 'Sørensen'}));
});

test('says what is missing, sends nothing, and takes each message away once it is settled', async () => {
  const {requests} = fakeServer(server);
  await showScreen('ContactInfo');
  // No country is chosen yet, so the state field has to ask for one instead of offering a list.
  await press('Select State');
  expect(screen.getByText('Please select country first')).toBeVisible();
  // Spaces alone must count as a missing street.
  await type('Street', '   ');
  await press('Continue');
  for (const text of [
    'Contact information is required.',
    'Please select country',
    'Please enter street',
    'Please select timezone',
  ]) {
    expect(screen.getByText(text)).toBeVisible();
  }
  // Typing a real street removes that field's message without another press on Continue.
  await type('Street', 'Main St');
  expect(screen.queryByText('Please enter street')).toBeNull();
  expect(requests.some(({route}) => route === 'PUT accounts/Update')).toBe(false);
});

test('the place where the phone is fills the form; a refused address stays there and is sent again', async () => {
  position.mockResolvedValue(found);
  // Keeps the country list open, so that the address arrives before there is any country to match
  // it with.
  const countries = later();
  const {requests} = fakeServer({
    ...server,
    'GET accounts/getcountrylist': countries.promise,
    // Opening the dropdown retries the request.
    'GET jobs/timezones': [lost, server['GET jobs/timezones']],
    'PUT accounts/Update': [refused('We can not bill this address.'), ok({Data: true})],
    'GET accounts/freelancer/getfreelancerdetails/1001': ok({RuvoID: 1001}),
    'GET payments/getcashaccountbalance': ok({Data: {CashAccountBalance: 0}}),
    'GET accounts/contactus/accountinfo': ok({Data: {}}),
  });
  await showScreen('ContactInfo');
  // The street is joined from number and route, and 'Église' has become 'Eglise'. It shows
  // although the countries are still loading.
  expect(screen.getByDisplayValue('12, Rue de l’Eglise')).toBeVisible();
  // Once the list arrives, the country and then its state are matched by name. 'Québec' keeps its
  // accent here, as it does in the state list.
  await settle(() => countries.answer(server['GET accounts/getcountrylist']));
  expect(screen.getByText('Canada')).toBeVisible();
  expect(screen.getByText('Québec')).toBeVisible();

  await press('Select Timezones');
  await press('Montreal');
  await press('Continue');
  expect(screen.getByText('We can not bill this address.')).toBeVisible();
  // The second press follows without any typing, which proves that the refusal left the form
  // filled.
  await press('Continue');
  const sent = requests.filter(({route}) => route === 'PUT accounts/Update').map(({body}) => body);
  expect(sent).toHaveLength(2);
  // Names have turned into ids: Canada is 2 and Québec is 202. The time zone's number 35 is sent
  // as the string '35'.
  expect(sent[1]).toEqual({
    FirstName: 'Emil',
    LastName: 'Sørensen',
    CountryID: 2,
    Street: '12, Rue de l’Eglise',
    CityName: 'Montreal',
    StateID: 202,
    PostalCode: 'H2X 1Y4',
    TimeZoneID: '35',
  });
  expect(selectIsLoggedIn(store.getState())).toBe(true);
});

test('a position that is found late leaves what the user has begun to type', async () => {
  // The search stays open until after the user has typed.
  const search = later<Location.LocationObject>();
  position.mockReturnValue(search.promise);
  fakeServer(server);
  await showScreen('ContactInfo');
  await type('City', 'Rome');
  await settle(() => search.answer(found));
  expect(screen.getByDisplayValue('Rome')).toBeVisible();
  // The found place must not be mixed in either: with a city typed, the country stays unchosen.
  expect(screen.getByText('Select Country')).toBeVisible();
});

test('somebody who did not let the app know the place can change that in the settings', async () => {
  const permission = jest.mocked(Location.requestForegroundPermissionsAsync);
  const allow = (granted: boolean) => permission.mockResolvedValue({granted} as Location.LocationPermissionResponse);
  allow(false);
  position.mockResolvedValue({coords: {latitude: 45.5, longitude: -73.5}} as Location.LocationObject);
  // Replaces the dialog, so the test can reach its buttons through the recorded call.
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  // Records the listeners while still registering them, which lets comeBack call them as if the
  // app had become active.
  const listen = jest.spyOn(AppState, 'addEventListener');
  fakeServer(server);
  await showScreen('ContactInfo');
  const comeBack = () => settle(() => listen.mock.calls.forEach(([, listener]) => listener('active')));
  // Access is granted before the first return, so the missing address below can only be due to the
  // settings not having been opened from the dialog.
  allow(true);
  // Returning from any other app does not repeat the look-up.
  await comeBack();
  expect(screen.queryByDisplayValue('Montreal')).toBeNull();
  // The third argument of Alert.alert is the list of buttons. Pressing 'Yes' marks the trip to the
  // settings, and the next return looks the address up again.
  alert.mock.lastCall![2]!.find(({text}) => text === 'Yes')!.onPress!();
  await comeBack();
  expect(screen.getByDisplayValue('Montreal')).toBeVisible();
});

test('a failed place search does not claim that there is no such place', async () => {
  const suggestions = ok({Suggestions: [{Key: 'p1', Value: '12 Main St, Austin'}]});
  // The first search gets the lost answer and the second one the suggestions.
  fakeServer({...server, 'GET /ruvoutility/getplacesuggestions': [lost, suggestions]});
  await showScreen('ContactInfo');
  await settle(() => fireEvent.press(screen.getByTestId('ActionInputSearchAddress')));
  await fireEvent.changeText(screen.getByPlaceholderText('Search Address'), 'main');
  await settle();
  await press('Try again');
  expect(screen.getByText('12 Main St, Austin')).toBeVisible();
});

test('states belong to the country that is chosen now', async () => {
  const ofCanada = 'GET accounts/getstatelistforcountry?countryId=2';
  // Canada's states are held back until another country has been chosen.
  const states = later();
  fakeServer({...server, [ofCanada]: states.promise});
  await showScreen('ContactInfo');
  await type('Zip Code', '1234');
  await press('Select Country');
  await press('Canada');
  // Choosing a country clears the zip code that was typed before it.
  expect(screen.queryByDisplayValue('1234')).toBeNull();
  // The field now shows 'Canada', so pressing that text opens the list again.
  await press('Canada');
  await press('United States');
  // Canada's states arrive after the switch to the United States and must not replace Texas.
  await settle(() => states.answer(server[ofCanada]));
  await press('Select State');
  expect(screen.getByText('Texas')).toBeVisible();
  expect(screen.queryByText('Ontario')).toBeNull();
});
