import {processJobItem, type JobInfo} from './jobInfo';

test.each<[JobInfo, JobInfo]>([
  [{}, {quoteText: 'No Quotes', isNew: false, isFeatured: false, postedDateText: ''}],
  [
    {TotalQuotes: 1, NewQuotes: 2},
    {quoteText: '1 Quote', isNew: false},
  ],
  [
    {TotalQuotes: 2, NewQuotes: 1, JobType: 1},
    {quoteText: '2 Quotes', isNew: true, isFeatured: true},
  ],
  // Tests run in New York: there it is still the evening of the 4th.
  [
    {DatePosted: Date.UTC(2024, 0, 5), DateExpiry: Date.UTC(2024, 0, 5)},
    {postedDateText: 'Jan 04, 2024', expiryDateText: 'Jan 05, 2024'},
  ],
])('the card of the job %j shows %j', (job, shown) => {
  processJobItem(job);
  expect(job).toMatchObject(shown);
});
