import {getFormattedTrackedHour} from './getFormattedTrackedHour';

test.each([
  [2, '2:00'],
  ['0.25', '0:15'],
  [7.99, '7:59'],
  [1.999, '2:00'],
  [0, '0'],
  ['', '0'],
  [null, '0'],
])('%p hours read %s', (hours, text) => {
  expect(getFormattedTrackedHour(hours)).toBe(text);
});

test('every minute survives being stored as hundredths of an hour', () => {
  for (let minute = 0; minute < 60; minute++) {
    const stored = 3 + Math.round((minute * 100) / 60) / 100;
    expect(getFormattedTrackedHour(stored)).toBe(`3:${String(minute).padStart(2, '0')}`);
  }
});
