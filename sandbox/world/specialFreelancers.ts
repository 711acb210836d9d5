import {pictureAddress} from '../state/accounts';
import {day} from '../state/clock';
import {emptyProfile, service, sharedFile, work} from './freelancers';
import type {Freelancer, PortfolioItem} from './records';

const document = (FileName: string, file: string): PortfolioItem['files'][number] => ({
  type: 'excel',
  FileURL: pictureAddress(`files/${file}`),
  FileName,
  FileType: 'pdf',
});
const text = (html: string): PortfolioItem['files'][number] => ({
  type: 'text',
  FileURL: html,
  FileName: '',
  FileType: '',
});

const studioSkills = [
  'Brand Identity',
  'Logo Design',
  'Packaging',
  'Print Design',
  'Brochures',
  'Menu Design',
  'Mood Boards',
];

/** Each line is one service, one piece of work, and a client who left feedback and a testimonial. */
const studioProjects = [
  [
    'A whole brand from one workshop',
    'brand-guide',
    'Fjellstue mountain lodge',
    'They asked better questions than our bank did.',
  ],
  ['Signs and wayfinding', 'cafe-identity', 'Bryggen coffee house', 'Nobody asks for the way to the terrace any more.'],
  [
    'Labels for small batches',
    'botanical-prints',
    'Hardanger cider',
    'The first batch sold out, and we blame the label.',
  ],
  ['Annual reports', 'monthly-figures', 'Vestland ferries', 'Our board read it. All of it.'],
  ['Magazines and catalogues', 'travel-magazine', 'Kystliv magazine', 'Four issues, four times on time.'],
  ['A look for your shop', 'web-shop', 'Ull & Lin knitwear', 'Calm people, bold work.'],
  ['Icons and app screens', 'booking-app', 'Sauna by the hour', 'They drew forty icons that look like one family.'],
  ['Mascots', 'fox-story', 'Revebo kindergarten', 'The children have given the fox a name.'],
  ['Showroom graphics', 'living-room', 'Bjerke furniture', 'Measured twice, printed once.'],
  ['Titles for films', 'product-film', 'Nordvind pictures', 'The titles got their own applause.'],
  [
    'A check-up for your brand',
    'brand-guide',
    'Solberg opticians',
    'They told us to keep our old logo, and were right.',
  ],
];

/** A company with the longest screen name there can be, and a second page of everything. */
function makeStudio(today: number): Freelancer {
  const portfolio = studioProjects.map(([, cover, client], index) =>
    work(73901 + index, cover, client, index < 3 ? studioSkills.slice(0, 2) : ['Book Covers']),
  );
  portfolio[0].files.push(
    text('<h3>From a trail map to a sign</h3><p>The lodge’s mark is the contour line at <b>1,100 metres</b>.</p>'),
    document('Brand guide.pdf', 'logo-guide.pdf'),
  );
  return {
    ...emptyProfile(3901),
    name: 'Nordlys Design and Lettering Studio',
    picture: pictureAddress('work/brand-guide.png'),
    city: 'Bergen',
    region: 'Vestland',
    country: 'Norway',
    timeZoneId: 7,
    isVerified: true,
    membership: 'Business',
    allowsWhatsApp: true,
    joined: today - 2900 * day,
    tagline: 'Three designers, one long table, plenty of rain to work in',
    bio: 'We met at art school and never found a reason to part.\n\nWe take four projects at a time, so that each of them has all three of us.',
    workTerms: 'A third at the start, a third at the first draft, a third at the end.<br />We are closed in July.',
    isCompany: true,
    since: 2012,
    team: [
      ['Sigrid Aune', 'Founder, lettering'],
      ['Emeka Obi', 'Art direction'],
      ['Marta Wrona', 'Print production'],
    ].map(([Name, Title], index) => ({
      ID: 93901 + index,
      Name,
      Title,
      ImagePath: pictureAddress(`people/person${index + 1}.png`),
    })),
    files: [
      sharedFile(96901, 'Price list.pdf', 'files/price-list.pdf', 20000),
      sharedFile(96902, 'Our studio.png', 'work/living-room.png', 9100),
    ],
    video: 'https://www.youtube.com/watch?v=nordlys0000',
    website: 'nordlys.example',
    linkedIn: 'https://www.linkedin.com/company/nordlys-example',
    facebook: 'http://www.facebook.com/nordlys.example',
    skills: studioSkills,
    services: studioProjects.map(([name, cover], index) =>
      service(
        63901 + index,
        name,
        cover,
        110,
        1500 + index * 250,
        index ? studioSkills.slice(2, 5) : studioSkills,
        'We begin with a day at your place, and listen.\n\nTwo weeks later you see two directions, side by side, in the sizes in which people will meet them.\n\nYou get every file, and a guide that fits on four pages.',
      ),
    ),
    portfolio,
    testimonials: studioProjects.map(([, , name, message], index) => ({id: 83901 + index, name, message})),
    earlier: {lastYear: 128400, allTime: 912700, employers: 86, invoices: 1204, highest: 64300, feedback: 98},
    earlierReviews: studioProjects.map(([job, , employer, comment], index) => ({
      employer,
      picture: pictureAddress(`people/person${(index % 9) + 1}.png`),
      job,
      comment,
      date: today - (20 + index * 31) * day,
    })),
  };
}

/** Joined yesterday and has filled nothing in. */
const makeNewcomer = (today: number): Freelancer => ({
  ...emptyProfile(3902),
  name: 'Wren Newcomb',
  picture: pictureAddress('ScreenIcon/freelancer.png'),
  city: 'Austin',
  region: 'Texas',
  country: 'United States',
  timeZoneId: 3,
  membership: 'Basic+',
  joined: today - day,
});

const attack = "top.document.title='hacked'";
const harmfulHtml = `<p>Nothing to see here.</p><script>${attack}</script><img src="x" onerror="${attack}"><iframe src="javascript:${attack}"></iframe><p><a href="javascript:${attack}">Click me</a></p>`;

/** Has a script or a path wherever a freelancer can type one. */
const makeAttacker = (today: number): Freelancer => ({
  ...makeNewcomer(today),
  ruvoId: 3903,
  name: 'Mallory Markup',
  membership: 'Professional',
  bio: `<script>${attack}</script>`,
  website: `javascript:${attack}`,
  files: [sharedFile(96903, '../x', 'files/price-list.pdf', 20000)],
  services: [
    {
      ...service(63921, 'Harmless logos', 'brand-guide', 5, 5, ['Logo Design'], 'Nothing to see here.'),
      html: harmfulHtml,
    },
  ],
  portfolio: [
    {
      ...work(73921, 'brand-guide', 'Harmless work', ['Logo Design']),
      files: [text(harmfulHtml), document('../../y.pdf', 'price-list.pdf')],
    },
  ],
});

/** Profiles that show what the generated ones don't. They have no account, and have sent no quotes. */
export const makeSpecialFreelancers = (today: number) => [makeStudio(today), makeNewcomer(today), makeAttacker(today)];
