import {fireEvent, render, screen} from '@testing-library/react-native';
import {OverlayProvider} from '@/foundation/overlays/OverlayProvider';
import {SnackBarProvider} from '@/foundation/overlays/SnackBar';
import {fakeServer, later, ok} from '@/testing/fakeServer';
import {press, settle} from '@/testing/showScreen';
import {AddressComponent} from './AddressComponent';

test('a search that opened before the countries had loaded fills in country and state', async () => {
  const countries = later();
  fakeServer({
    'GET accounts/getcountrylist': countries.promise,
    'GET accounts/getstatelistforcountry?countryId=1': ok([{Id: 101, Name: 'Texas'}]),
    'GET /ruvoutility/getplacesuggestions': ok({Suggestions: [{Key: 'p1', Value: '12 Main St, Austin'}]}),
    'GET /ruvoutility/getplacedetails?placeId=p1': ok({
      AddressComponents: [
        {Types: ['locality'], LongName: 'Austin'},
        {Types: ['administrative_area_level_1'], LongName: 'Texas'},
        {Types: ['country'], LongName: 'United States'},
      ],
    }),
  });
  await render(
    <SnackBarProvider>
      <OverlayProvider>
        <AddressComponent />
      </OverlayProvider>
    </SnackBarProvider>,
  );
  await press('Search Address');
  await settle(() => countries.answer(ok([{Id: 1, Name: 'United States'}])));
  await fireEvent.changeText(screen.getByPlaceholderText('Search Address'), 'main');
  await settle();
  await press('12 Main St, Austin');
  expect(screen.getByDisplayValue('Austin')).toBeVisible();
  expect(screen.getByText('United States')).toBeVisible();
  expect(screen.getByText('Texas')).toBeVisible();
});
