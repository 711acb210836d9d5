import {fakeServer, ok} from '@/testing/fakeServer';
import {AccountService} from './AccountService';
import {AuthService} from './AuthService';
import {FilesService} from './FilesService';
import {FreelancersService} from './FreelancersService';
import {JobsService} from './JobsService';

jest.mock('@/foundation/platform/filePart', () => ({
  appendFile: async (form: FormData, field: string, {name, type}: {name: string; type: string}) =>
    form.append(field, `${name} as ${type}`),
}));

test.each([
  {
    why: 'an address of any form stays one piece of the path',
    ask: () => AuthService.checkForEmail('a+b/c@ruvo.example'),
    route: 'GET accounts/emailexists/a%2Bb%2Fc@ruvo.example/',
  },
  {
    why: 'a name of digits stays a text',
    ask: () => AccountService.updateEmpScreenName('2026'),
    route: 'PUT account/screenidentity/name',
    text: '"2026"',
  },
  {
    why: 'a new password travels in Base64 of its UTF-8 bytes',
    ask: () => AuthService.resetPassword('a@b.c', 'Pässwort'),
    route: 'POST accounts/forgotpassword/resetpassword',
    text: '{"Email":"YUBiLmM=","NewPassword":"UMOkc3N3b3J0"}',
  },
  {
    why: 'a "+" of Base64 would be read as a blank behind the "?"',
    ask: () => JobsService.fetchJobs(0, 1, 'c>>', 2),
    route: 'GET employer/GetJobsForHire/?keyword=Yz4%2B&sortType=1&pageNumber=2&jobType=0',
  },
  {
    why: 'without a keyword there is no filter',
    ask: () => JobsService.fetchJobs(1, 0, '', 1),
    route: 'GET employer/GetJobsForHire/?sortType=0&pageNumber=1&jobType=1',
  },
  {
    why: 'favourites are searched in the path',
    ask: () => FreelancersService.getFreelancers('/d/freelancers/', true),
    route: 'GET search/services/myruvo/L2QvZnJlZWxhbmNlcnMv',
  },
  {why: 'closing is 0', ask: () => JobsService.closeReOpenQuotes(7), route: 'POST employer/jobs/7/0'},
  {why: 'reopening is 1', ask: () => JobsService.closeReOpenQuotes(7, false), route: 'POST employer/jobs/7/1'},
  {
    why: 'a quote leaves the shortlist',
    ask: () => JobsService.toggleShortlistQuote({projectId: 7, quoteId: 9, toTurnOff: false}),
    route: 'DELETE employer/jobs/7/quotes/favorite',
    text: '[9]',
  },
  {
    why: 'the last tag is taken off',
    ask: () => FreelancersService.assignUnassignTags(5, []),
    route: 'POST search/common/myruvo/tags/assignunassigntagstofreelancer/5/false',
    text: '[]',
  },
  {
    why: 'the watch list takes the id in Base64',
    ask: () => FreelancersService.removeFromWatchlist('123'),
    route: 'DELETE freelancer/jobs/removeFromWatchlist/',
    text: '{"JobIds":"MTIz"}',
  },
  {
    why: 'a reset code by WhatsApp counts as one by phone',
    ask: () => AuthService.submitOtp('a@b.c', 4, '123456'),
    route: 'POST accounts/forgotpassword/otp/verify',
    text: '{"Email":"a@b.c","VerificationCode":"123456","RecoveryOption":2}',
  },
])('$why', async ({ask, route, text = null}) => {
  const {requests} = fakeServer({[route]: ok()});
  await ask();
  expect(requests).toMatchObject([{route, text}]);
});

test('uploads name each file and declare it as an image with its extension', async () => {
  const {requests} = fakeServer({'POST files/group': ok()});
  const files = [
    {uri: 'file:///a/Plan.PDF'},
    {uri: 'file:///a/1', name: 'notes'},
    {uri: 'file:///a/2', name: 'x.tar.gz'},
  ];
  await FilesService.uploadFilesToGroup({files, resourceType: 'Project', groupId: 12});
  expect([...requests[0].body]).toEqual([
    ['resourcetype', 'Project'],
    ['mediaId', '12'],
    ['file-0', 'Plan.PDF as image/PDF'],
    ['file-1', 'notes as application/octet-stream'],
    ['file-2', 'x.tar.gz as image/gz'],
  ]);
});
