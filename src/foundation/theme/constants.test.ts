function load(USER_TYPE: string | undefined, OS = 'ios', Release = '') {
  jest.resetModules();
  const {Platform} = require('react-native');
  jest.replaceProperty(Platform, 'OS', OS as 'ios');
  jest.spyOn(Platform, 'constants', 'get').mockReturnValue({Release});
  process.env.USER_TYPE = USER_TYPE;
  if (USER_TYPE === undefined) delete process.env.USER_TYPE;
  return require('./constants') as typeof import('./constants');
}

test('only "1" is the employer edition', () => {
  const editions = ['1', '2', '01', '1 ', undefined].map((type) => load(type).isEmployer);
  expect(editions).toEqual([true, false, false, false, false]);
  expect(load('1').DefaultImages.defaultUserImg).toContain(
    '/ruvo/image/upload/f_auto,w_48,h_48,dpr_2/static/ScreenIcon/employer',
  );
});

test('Android 12 does not use the native driver', () => {
  const uses = ['12', '12.1', '13'].map((release) => load('1', 'android', release).UseNativeDriver);
  expect(uses).toEqual([false, true, true]);
});
