import {fireEvent as user, screen} from '@testing-library/react-native';
import {getDocumentAsync} from 'expo-document-picker';
import {hasUnsavedWork} from '@/foundation/overlays/unsavedWork';
import {fireEvent} from '@/foundation/platform/appEvents';
import {navigationRef} from '@/foundation/platform/navigation';
import {fakeServer, later, lost, ok, refused} from '@/testing/fakeServer';
import {bankAccount, card} from '@/testing/payments';
import {press, settle, showScreen, type} from '@/testing/showScreen';

jest.mock('expo-document-picker', () => ({getDocumentAsync: jest.fn()}));
jest.mock('@/foundation/platform/WebView', () => ({WebView: require('react-native').View}));

const list = 'GET payments/paymentmethods/getuserpaymethods';
const limits = 'GET paymethods/checkuserpaymentmethodaddlimit';

function serve(routes: Parameters<typeof fakeServer>[0]) {
  const {requests} = fakeServer({
    'GET accounts/getcountrylist': ok([{Id: 4, Name: 'Germany'}]),
    'GET accounts/getstatelistforcountry': ok([{Id: 41, Name: 'Berlin'}]),
    'GET paymethods/getcreditcardcurrency': ok([{Key: 'EUR', Value: 'Euro'}]),
    'GET paymethods/getcreditcardcurrencybycountry/Germany': ok({Key: 'EUR', Value: 'Euro'}),
    'GET kyc/getuseraddress': refused('Not now'),
    'GET accounts/getbannedcountrylist': ok([{Abbreviation: 'KP'}]),
    'GET accounts/getUserCountryCodeByIPAddress': ok({Data: {CountryCode: 'US'}}),
    ...routes,
  });
  return (start: string) => requests.filter(({route}) => route.startsWith(start));
}

const fill = (name: string, text: string) => settle(() => user.changeText(screen.getByTestId(`Input${name}`), text));
const currentRoute = () => navigationRef.getCurrentRoute()?.name;

describe('the list', () => {
  test('follows a new primary method, keeps a method that could not be removed, and empties on reload', async () => {
    serve({
      [list]: [ok([card(1, {IsPrimaryMethod: true}), bankAccount(2)]), ok([])],
      'PUT paymethods/markpaymethodasprimary/2': ok(),
      'DELETE paymethods/removepaymethod/1': ok(false),
    });
    await showScreen('ViewAllPayMethods');
    await user.press(screen.getByLabelText('Options of Aspen Savings - 7730'));
    await press('Make Primary');
    expect(screen.getByTestId('ViewPayMethod0')).toHaveTextContent(/Primary/);

    await user.press(screen.getByLabelText('Options of Visa - 0001'));
    await press('Remove');
    expect(screen.getByText('Something went wrong')).toBeVisible();
    expect(screen.getByText('Make Primary')).toBeVisible();
    await settle(() => fireEvent('updateAllAvailablePayMethods'));
    expect(screen.getByTestId('ViewNoPayMethods')).toBeOnTheScreen();
  });

  test.each([
    {reply: ok({IsAddingCCPermitted: 1}), shown: /Please remove existing credit card/},
    {reply: lost, shown: 'Card Details'},
  ])('with limits answered $reply.status, adding a card shows $shown', async ({reply, shown}) => {
    serve({[list]: ok([]), [limits]: reply});
    await showScreen('ViewAllPayMethods');
    await press('Add Payment Method');
    await press('Credit Card');
    await press('Continue');
    expect(await screen.findByText(shown)).toBeVisible();
  });
});

test('only a refusal uses up one of the two attempts to verify a card', async () => {
  const verify = 'PUT paymethods/verifypaymethod';
  const sent = serve({
    [list]: ok([card(1, {Status: 5, VerifyAttempts: 0}, {UserCurrencyCode: 'EUR', UserCurrency: 'Euro'})]),
    [verify]: [refused('Oops', 500), refused('Slow down', 429), refused('No match')],
  });
  await showScreen('ViewAllPayMethods');
  await press('Verify Credit Card');
  await type('Amount', '1,050');
  await press('Verify');
  expect(screen.getByText('Please enter valid amount')).toBeVisible();
  await type('Amount', '4.37');
  await press('Verify');
  await press('Verify');
  expect(screen.getByText('Slow down')).toBeVisible();
  expect(screen.queryByText('1 Attempt Left')).toBeNull();
  await press('Verify');
  expect(screen.getByLabelText('Amount')).toHaveDisplayValue('');

  await press('Cancel');
  await press('Verify Credit Card');
  expect(screen.getByText('1 Attempt Left')).toBeVisible();
  await press('Authorization Code');
  await type('Authorization code', 'A1B2C3');
  await type('Amount', '3.9');
  await press('Verify');
  expect(
    sent(verify)
      .map(({body}) => body)
      .slice(2),
  ).toEqual([
    {PayMethodId: 1, PayMethodType: 1, Amount1: '4.37', Amount2: 0, AuthCode: null, IsCCUserCurrency: true},
    {PayMethodId: 1, PayMethodType: 1, Amount1: '3.9', Amount2: 0, AuthCode: 'A1B2C3', IsCCUserCurrency: true},
  ]);
  expect(currentRoute()).toBe('PaymentMethodVerificationFailed');
  await press('Close');
  expect(screen.getByTestId('ViewPayMethod0')).toHaveTextContent(/Verification Failed/);
});

test.each([
  {now: {Status: 6}, shown: 'Credit Card is Verified'},
  {now: {Status: 7, VerifyAttempts: 2}, shown: /exhausted your attempts/},
])('after a try whose answer was lost, a refusal counts as the card stands: $now', async ({now, shown}) => {
  serve({
    [list]: [ok([card(1, {Status: 5, VerifyAttempts: 0})]), ok([card(1, now)])],
    'PUT paymethods/verifypaymethod': [lost, refused('Not waiting to be verified')],
  });
  await showScreen('ViewAllPayMethods');
  await press('Verify Credit Card');
  await type('Amount', '4.37');
  await press('Verify');
  await press('Verify');
  expect(screen.getByText(shown)).toBeVisible();
});

describe('the card form', () => {
  const status = (number: string) => `GET paymethods/getcreditcardstatus/${btoa(number)}`;
  const billing = {CityName: 'Berlin', ProvinceID: 41, CountryID: 4, PostalCode: '10115', IsCorporateCard: false};
  const saved = {...billing, Name: 'Mia', Street: 'Torstr. 1', CompanyCardName: '', UserAddedPhone: '+4930901820'};

  test('late answers change neither what was typed nor the verdict on another number', async () => {
    const [address, firstCard] = [later(), later()];
    const sent = serve({
      'GET kyc/getuseraddress': address.promise,
      [status('4000000000000002')]: firstCard.promise,
      [status('378282246310005')]: ok({Value: false}),
      'POST paymethods/addcreditcard': ok({PayMethodID: 9}),
    });
    await showScreen('AddCreditCard');
    await fill('CardNo', '4000000000000002');
    await settle(() => user(screen.getByTestId('InputCardNo'), 'blur'));
    await fill('CardNo', '3782 822463 10005');
    await fill('ExpDate', '1240');
    await fill('CVV', '1234');
    await fill('CardHolderName', ' Mia ');
    await fill('Street', 'Torstr. 1');
    const own = {
      Name: 'Other',
      StreetAdreess: 'Other',
      City: 'Berlin',
      PostalZone: '10115',
      CountryCode: 4,
      StateCode: 41,
    };
    await settle(() => {
      firstCard.answer(ok({Value: true}));
      address.answer(ok({Data: {result: {...own, Phone: '+49 030 901820', CountryPhoneCode: '+49'}}}));
    });
    await settle();
    await press('Continue');
    expect(sent('POST paymethods/addcreditcard')[0].body).toEqual({
      ...saved,
      CardNo: '378282246310005',
      CardExpireMonth: 12,
      CardExpireYear: 2040,
      IsPrimaryMethod: false,
      CardType: 1,
      CardCVVCode: '1234',
      UserCurrencyCode: 'EUR',
    });
  });

  test('an edit waits for the check of the card, and sends no number and no code', async () => {
    const stored = {...saved, CardExpireMonth: 3, CardExpireYear: 2040};
    const sent = serve({
      [status('1111111111111111')]: [lost, ok({Value: false})],
      'PUT paymethods/updatecreditcard': ok(),
    });
    await showScreen('AddCreditCard', {item: card(1, {IsPrimaryMethod: true}, stored)});
    expect(hasUnsavedWork()).toBe(false);
    await press('Continue');
    expect(screen.getByTestId('ErrorBanner')).toHaveTextContent(/Check your connection/);
    await press('Continue');
    expect(sent('PUT paymethods/updatecreditcard').map(({body}) => body)).toEqual([
      {...stored, CardNo: '1111111111111111', IsPrimaryMethod: true, PayMethodID: 1},
    ]);
    expect(currentRoute()).not.toBe('AddCreditCard');
  });
});

describe('the bank form', () => {
  const lookUp = 'GET paymethods/getvirtualroutingnumberdetails/';

  test('only the answer for the routing number in the field names the bank', async () => {
    const slow = later();
    serve({[`${lookUp}111`]: slow.promise, [`${lookUp}222`]: ok([{RoutingNumber: '222', BankName: 'Second Bank'}])});
    await showScreen('AddBankAccount');
    await type('Routing Number', '111');
    await type('Routing Number', '222');
    await settle(() => slow.answer(ok([{RoutingNumber: '111', BankName: 'First Bank'}])));
    expect(screen.getByLabelText('Routing Number')).toHaveDisplayValue('222');
    expect(screen.getByText('Second Bank')).toBeVisible();

    await type('Routing Number', '');
    await type('Account Number', '12345678');
    await type('Confirm Account Number', '12345678 ');
    await press('Add Bank Account');
    for (const text of [
      /a valid routing number/,
      /numbers do not match/,
      /enter phone number/,
      /^please upload a copy/,
    ])
      expect(screen.getByText(text)).toBeVisible();
  });

  test.each([
    {size: 5 * 1024 * 1024, message: 'Invalid File Type'},
    {size: 5 * 1024 * 1024 + 1, message: 'File size exceeds 5 MB. Please upload a different file.'},
  ])('a statement of $size bytes that is not taken says: $message', async ({size, message}) => {
    serve({'POST kyc/uploadattachment': ok({Data: {result: [{errorMessage: 'Invalid File Type'}]}})});
    const file = {uri: 'file:///a.pdf', name: 'a.pdf', size, lastModified: 0};
    jest.mocked(getDocumentAsync).mockResolvedValue({canceled: false, assets: [file]});
    await showScreen('AddBankAccount');
    await press('Upload');
    await press('Select Pdf');
    await settle();
    await settle();
    expect(screen.getByTestId('ErrorUpload')).toHaveTextContent(message);
  });
});

test.each([
  {query: '?action=2&token=EC-1_a', confirmed: ['POST paymethods/addreplacepaypalaccount/EC-1_a/true']},
  {query: '?action=3&token=../removepaymethod', confirmed: []},
  {query: '', confirmed: []},
])("PayPal's way back with $query counts once", async ({query, confirmed}) => {
  const returnUrl = 'https://ruvo.test/back';
  const sent = serve({'POST paymethods/addreplacepaypalaccount/EC-1_a/true': ok()});
  await showScreen('PayPalWebViewScreen', {url: 'https://paypal.test', returnUrl, title: 'PayPal'});
  const mayLoad = screen.getByTestId('ViewPayPal').props.onShouldStartLoadWithRequest;
  const loads = [`https://paypal.test/?next=${returnUrl}`, returnUrl + query, returnUrl + query];
  await settle(() => expect(loads.map((url) => mayLoad({url}))).toEqual([true, false, false]));
  expect(sent('POST paymethods').map(({route}) => route)).toEqual(confirmed);
  expect(currentRoute()).not.toBe('PayPalWebViewScreen');
});
