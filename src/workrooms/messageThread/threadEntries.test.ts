import {buildEntries, foldEntries} from './threadEntries';

const now = new Date(2023, 2, 8, 12).getTime();

test.each([
  {days: [8, 8, 8], shown: ['Today', '1', '2', '3']},
  {days: [8, 8, 8, 8], shown: ['Today', '1', '2', '+ 1 Messages', '4']},
  {days: [6, 6, 6, 7, 7, 7, 7, 8, 8, 8], shown: ['Mon, Mar 6', '1', '2', '+ 7 Messages', 'Today', '10']},
  {days: [6, 7, 7, 7, 7], shown: ['Mon, Mar 6', '1', 'Yesterday', '2', '+ 2 Messages', '5']},
])('messages of the days $days fold to $shown', ({days, shown}) => {
  // Messages of the same day get the same timestamp.
  const messages = days.map((day, i) => ({
    FormattedDatePosted: String(new Date(2023, 2, day).getTime()),
    Message: String(i + 1),
    AttachmentFileCount: 0,
    Attachments: null,
  }));
  const entries = foldEntries(buildEntries(messages, now));
  const texts = entries.map((one) =>
    one.kind === 'message' ? one.message.Message : one.kind === 'day' ? one.mDate : one.remainingMessages,
  );
  expect(texts).toEqual(shown);
  expect(new Set(entries.map(({key}) => key)).size).toBe(shown.length);
});
