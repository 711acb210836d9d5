import {getDayLabel, getMessageTime, getQuestionTime} from './timeLabels';

const at = (text: string) => new Date(text).getTime();

test.each([
  // now, the message, its label in the list, in a thread and on a board
  ['2023-03-07T18:00', '2023-03-07T15:07', '3:07 PM', 'Today', '3:07 PM'],
  ['2023-03-07T00:01', '2023-03-06T23:59', 'Yesterday', 'Yesterday', 'Yesterday'],
  ['2023-03-01T23:59', '2023-02-28T00:01', 'Yesterday', 'Yesterday', 'Yesterday'],
  ['2023-03-07T00:01', '2023-03-05T23:59', 'Mar 05', 'Sun, Mar 5', 'Sun, Mar 5'],
  ['2023-03-07T12:00', '2023-02-07T12:00', 'Feb 07', 'Tue, Feb 7', 'Tue, Feb 7'],
  ['2023-01-01T00:01', '2022-12-31T23:59', '31/12/2022', 'Sat, Dec 31 2022', 'Sat, Dec 31 2022'],
  ['2023-03-05T12:00', '2022-03-05T12:00', '5/03/2022', 'Sat, Mar 5 2022', 'Sat, Mar 5 2022'],
])('on %s a message of %s', (now, sent, ...labels) => {
  const label = (format: typeof getDayLabel) => format(String(at(sent)), at(now));
  expect([getMessageTime, getDayLabel, getQuestionTime].map(label)).toEqual(labels);
});
