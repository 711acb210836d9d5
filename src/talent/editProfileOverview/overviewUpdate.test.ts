import {nameCroppedPhoto} from './memberPhoto';
import {toDraft, type OverviewDraft, type ProfileOverviewParams} from './overviewDraft';
import {buildOverviewUpdate} from './overviewUpdate';

jest.mock('react-native-image-crop-picker', () => ({}));
jest.mock('react-native-blob-util', () => ({fs: {readFile: async (path: string) => `content of ${path}`}}));

const company: ProfileOverviewParams = {
  ScreenName: 'Quill',
  IsCompany: true,
  Tagline: 'Signs',
  BioOrAboutCompany: 'Since long',
  WorkTerm: 'Half up front',
  OpratingSince: '2005',
  TeamMember: [
    {
      ID: 1,
      Name: 'Ada',
      Title: null,
      ImagePath: 'https://files.test/ada.png',
      ResumePath: 'https://files.test/ada.pdf',
    },
    {ID: 2, Name: 'Bob', Title: 'Print', ImagePath: null},
  ],
};
const [ada, bob] = toDraft(company).team;
const photo = {uri: 'file:///cache/1.jpg', name: 'cy.jpg'};
const resume = {uri: 'file:///cache/My%20CV.pdf', name: 'My CV.pdf'};
const Picture = {key: 'cy.jpg', value: 'content of /cache/1.jpg'};
const Resume = {key: 'My CV.pdf', value: 'content of /cache/My CV.pdf'};

test.each<[string, Partial<OverviewDraft>, object]>([
  ['nothing', {}, {}],
  ['only spaces, and the same year as a number', {tagline: ' Signs ', operatingSince: 2005}, {}],
  [
    'the texts',
    {tagline: 'Menus ', companyHistory: ' New', workTerms: '  '},
    {Tagline: 'Menus', BioOrAboutCompany: 'New', WorkTerm: ''},
  ],
  ['the year', {operatingSince: 1999}, {OpratingSince: 1999}],
  ['a cleared year', {operatingSince: ''}, {OpratingSince: ''}],
  [
    'the account type, whatever became of the company',
    {isCompany: false, bio: 'Since long', operatingSince: '', team: []},
    {IsCompany: false, BioOrAboutCompany: 'Since long'},
  ],
  ['an emptied team', {team: []}, {DeletedStaffMember: [1, 2]}],
  [
    'members',
    {
      team: [
        {...ada, Name: ' ', Resume: resume},
        {...bob, Title: '', Image: photo},
      ],
    },
    {
      UpdatedFeaturedStaff: [
        {staffID: 1, Name: '', Resume},
        {staffID: 2, Title: '', Picture},
      ],
    },
  ],
  [
    'new members',
    {
      team: [
        bob,
        {key: 'a', Name: ' Cy ', Title: '', Image: photo},
        {key: 'b', Name: 'Di', Title: 'Web', Image: photo, Resume: resume},
      ],
    },
    {
      DeletedStaffMember: [1],
      FeaturedStaff: [
        {Name: 'Cy', Title: '', Picture},
        {Name: 'Di', Title: 'Web', Picture, Resume},
      ],
    },
  ],
])('what is sent after changing %s', async (_, change, sent) => {
  const update = await buildOverviewUpdate({...toDraft(company), ...change}, company, 7);
  expect(update).toEqual({ScreenName: 'Quill', FreelancerID: 7, IsCompany: true, ...sent});
});

test.each([
  ['me.at.work.heic', {path: '/cache/1.png', mime: 'image/jpeg'}, 'me.at.work.jpg'],
  ['me.heic', {path: '/cache/1.gif'}, 'me.gif'],
  ['me.heic', {path: '/com.app/1'}, 'me.heic'],
  ['me', {path: '/cache/1.png', mime: 'image/png'}, 'me'],
  [undefined, {path: '/cache/1', mime: 'image/webp'}, 'photo.webp'],
])('the photo %s, cropped to %j, is named %s', (picked, cropped, name) => {
  expect(nameCroppedPhoto(picked, cropped)).toBe(name);
});
