/*
 * Builds the job postings that a new sandbox world starts with, each dated backwards from the
 * `today` that is passed in. `makeJobs` ties that one time to `makeJob`, which turns a few
 * differing facts into a whole record by way of the category tables, `toHtml` and a set of
 * defaults. The hand-written jobs of three employers come first; the texts in `earlier` are then
 * appended with ages and states worked out from their position and with values drawn from one
 * random generator. Order therefore matters in both lists, and `moneySeed.ts` relies on it when it
 * picks jobs to charge for.
 */
import {day, hour} from '../state/clock';
import {findSkill, subCategories} from './categories';
import {makeRandom} from './random';
import {sharedFile} from './freelancers';
import type {Job} from './records';

/**
 * Employer ids, stored as `employerId` on the jobs and compared with account ids in `roomsOf`. The
 * number for Helena is written a second time in `moneySeed.ts`, which looks up her jobs by it, so
 * the two must change together.
 */
const helena = 1001;
const marcus = 1002;
const priya = 1003;

type Budget = Job['budget'];
/**
 * The budget with nothing decided, and also the base that `fixed` and `hourly` spread, so that the
 * fields which don't apply to a kind are 0 rather than absent. `makeJob` stores the object it is
 * given, without a copy: jobs 50004, 50014, 50015, 50016 and 50019 all point to this one, and
 * changing it in place through one of them would change the others.
 */
export const unsure: Budget = {type: 0, rangeId: 0, durationId: 0, hoursId: 0, minRate: 0, maxRate: 0};
/**
 * Sets only the range: `fixed(4)` gives type 1 and rangeId 4, with both rates, the hours and the
 * duration left at 0.
 */
export const fixed = (rangeId: number): Budget => ({...unsure, type: 1, rangeId});
/**
 * The hours id comes before the duration id, although `unsure` lists them the other way round. All
 * four parameters are plain numbers, so the compiler does not notice a swap. `hourly(15, 25, 1,
 * 4)` means rates from 15 to 25, hoursId 1 and durationId 4.
 */
export const hourly = (minRate: number, maxRate: number, hoursId: number, durationId: number): Budget => ({
  ...unsure,
  type: 2,
  minRate,
  maxRate,
  hoursId,
  durationId,
});

/** Escapes text for HTML. */
export const escaped = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');

/** Blank lines separate paragraphs; list items begin with "- ". */
export const toHtml = (text: string) =>
  text
    .split('\n\n')
    .map((part) =>
      part.startsWith('- ')
        ? `<ul>${part
            .split('\n')
            .map((point) => `<li>${point.slice(2)}</li>`)
            .join('')}</ul>`
        : `<p>${part}</p>`,
    )
    .join('');

/**
 * Rounds a time down to a whole multiple of `day`: 2.75 days becomes 2 days, and a time that is
 * already a whole multiple stays as it is. For `makeJob` this means that jobs whose computed
 * expiry falls within the same day get the same `expires`, whatever hour they were posted at.
 */
export const endOfDay = (date: number) => Math.floor(date / day) * day;

/**
 * Makes a complete record from what differs between jobs. `skills` is one string separated by a
 * comma and a space, and its first name decides the category. `text` follows the small format that
 * `toHtml` reads. `special` takes fields of the finished record, which win over the defaults, plus
 * `openFor`, the number of days from posting to expiry. Nothing checks that `id` is unique, so
 * callers keep their number ranges apart.
 */
export function makeJob(
  today: number,
  id: number,
  employerId: number,
  daysAgo: number,
  title: string,
  skills: string,
  budget: Budget,
  text: string,
  special: Partial<Job> & {openFor?: number} = {},
): Job {
  // Splitting an empty string would give a list with one empty name, so a job without skills is
  // handled apart and gets an empty list. The separator includes the space: "React,CSS" would stay
  // a single name.
  const names = skills ? skills.split(', ') : [];
  // Only the first skill is looked up, so the order within the string matters: "Menu Design, Logo
  // Design, Print Design" is filed by Menu Design alone. If the skill or its subcategory isn't
  // found, this is undefined, and the record falls back to category 1900 and subcategory 0.
  const subCategory = subCategories.find((one) => one.id === findSkill(names[0] ?? '')?.subCategoryId);
  // Besides the whole days, the id takes off another 0 to 8 hours, so that jobs of the same day
  // don't share one time and yet get the same offset in each run. Job 50001 with 9 days: 50001 *
  // 37 = 1850037, which leaves 6 when divided by 9, so it was posted 9 days and 6 hours before
  // `today`. The offset is never negative, so a job with 0 days isn't posted in the future either.
  const posted = today - daysAgo * day - ((id * 37) % 9) * hour;
  // `openFor` is no field of a job. It is taken out here so that the spread of `rest` at the end
  // doesn't carry it into the record. The default of 30 days applies only when it is left out or
  // undefined.
  const {openFor = 30, ...rest} = special;
  // `rest` is spread last, so whatever the caller gave replaces the value above it, a key that is
  // present but undefined included. `action` follows from the type, 3 for type 1 and 4 for type 2,
  // yet job 50011 gives its own 1 and keeps it. `touched` and `expires` come from the computed
  // posting time, so a `posted` in `special` would not move them. For job 50001, 25 days after
  // posting is 15 days and 18 hours after `today`, which `endOfDay` then rounds down.
  return {
    id,
    employerId,
    title,
    html: toHtml(text),
    categoryId: subCategory?.categoryId ?? 1900,
    subCategoryId: subCategory?.id ?? 0,
    skills: names,
    files: [],
    type: 0,
    posted,
    touched: posted,
    expires: endOfDay(posted + openFor * day),
    review: 'approved',
    isClosed: false,
    isArchived: false,
    isSystemArchived: false,
    budget,
    privacy: 0,
    countries: [],
    timeZoneIds: [],
    action: rest.type === 1 ? 3 : rest.type === 2 ? 4 : 0,
    needsTaxForm: false,
    questions: [],
    boardRead: {},
    boardArchivedBy: [],
    ...rest,
  };
}

/** One employer's older jobs, to make the lists realistically long. */
const earlier: [title: string, skills: string, text: string][] = [
  [
    'Floor plan for a dental practice',
    'Space Planning, Floor Plans',
    'Four treatment rooms, one reception and a waiting room that does not feel like one. Measurements are there.',
  ],
  [
    'Mood boards for a hotel lobby in Marfa',
    'Mood Boards, Furniture Selection',
    'Three directions: desert, modern, and a mix that nobody regrets in five years.',
  ],
  [
    'Retouch photos of the Hill Country house',
    'Photo Retouching',
    'Twenty-six photos. Please remove the ladder in the hallway, it haunts me.',
  ],
  [
    'Brochure for kitchen clients',
    'Brochures, Print Design',
    'Eight pages on how a kitchen project works, from the first call to the last drawer.',
  ],
  [
    'French translation of our care guide',
    'French Translation',
    'Eleven pages about oiling wood and cleaning linen, for clients in Montréal.',
  ],
  ['Render a reading corner for a library', '3D Rendering', 'One view from the door, one from a child’s height.'],
  [
    'Spreadsheet for fabric orders',
    'Spreadsheets',
    'We order from nine mills in three currencies. One sheet should tell us what is late.',
  ],
  ['Logo for the Saturday workshop', 'Logo Design', 'We teach people to choose colors. The logo may have some.'],
  [
    'Lighting plan for a wine bar',
    'Lighting Design',
    'Warm at the tables, bright at the counter, invisible everywhere else.',
  ],
  ['Newsletter for spring', 'Newsletters', 'Four short pieces and a subject line that people open.'],
  [
    'Joinery drawings for a window seat',
    'Joinery Drawings, CAD Drawing',
    'Oak, 2.80 m wide, with drawers. The carpenter needs sections at 1:5.',
  ],
  [
    'Edit a two-minute tour of the studio',
    'Video Editing',
    'Footage from one afternoon. Cut out the dog. Or keep the dog.',
  ],
  [
    'Product texts for 30 lamps',
    'Product Descriptions',
    'Sixty words each. They should make one want to switch the lamp on.',
  ],
  [
    'Permit drawings for a garden room',
    'Building Permits, Floor Plans',
    'The city wants a site plan and two sections.',
  ],
  [
    'Pattern for linen curtains',
    'Pattern Design',
    'Something with olive branches that repeats without looking as if it did.',
  ],
  [
    'Press release for the new showroom',
    'Press Releases',
    'One page for local papers, with a quote that I would really say.',
  ],
  ['Find 20 makers of handmade tiles', 'Market Research', 'A list with prices, delivery times and a photo each.'],
  ['Product photos of vases', 'Product Photography', 'Fourteen vases, white ground, soft shadow.'],
  ['Proofread our portfolio book', 'Proofreading', 'Ninety pages, mostly captions. Fresh eyes wanted.'],
  [
    'Render three versions of a bathroom',
    '3D Rendering',
    'Green tiles, white tiles, and the ones the client saw on vacation.',
  ],
  [
    'Set up an online form for first calls',
    'JavaScript, HTML',
    'Name, room, budget, date. It should land in our calendar.',
  ],
  [
    'Furniture list for a beach house',
    'Furniture Selection',
    'Nothing that minds sand. Budget per room is in the file.',
  ],
  ['Posters for the open house', 'Print Design', 'Two sizes, one idea, the date larger than our name.'],
  ['Type up notes from 12 client meetings', 'Transcription', 'My handwriting is better than my colleagues say.'],
  [
    'Color correction for a magazine story',
    'Color Correction',
    'The walls are sage, not mint. The magazine prints on Thursday.',
  ],
  ['Planting plan for a roof terrace', 'Landscape Design', 'Full sun, strong wind, a client who travels.'],
  [
    'German translation of 40 product names',
    'German Translation',
    'Short, natural, and please tell me if one of them is rude.',
  ],
  [
    'Review a contract with a furniture maker',
    'Contract Review',
    'Six pages. I want to know what happens when they deliver late.',
  ],
  ['Social media posts for October', 'Social Media', 'Twelve posts from photos that we have, with captions.'],
  [
    'Draw our studio as a paper cut',
    'Watercolor, Character Design',
    'For the holiday card. Four people, one dog, too many samples.',
  ],
  ['Floor plans for a row house', 'Floor Plans', 'Three floors, measured last week, to be drawn properly.'],
  ['Labels for paint samples', 'Packaging, Print Design', 'Fifty names, one system, readable from a step away.'],
  ['Sales tax question for two states', 'Sales Tax', 'We deliver to New Mexico now. What changes?'],
  [
    'Move our old photos into folders',
    'Data Cleaning, Inventory Lists',
    'About 9,000 files named “IMG”. They deserve better.',
  ],
  [
    'Render a yoga studio',
    '3D Rendering, Lighting Design',
    'Morning light from the east, cork floor, very little else.',
  ],
  [
    'Price list as a PDF form',
    'Spreadsheets, Print Design',
    'Clients tick what they want, the sum appears at the end.',
  ],
  ['Book cover for “Small Rooms”', 'Book Covers', 'A book about living on forty square meters.'],
  [
    'Search terms for our website',
    'Search Engine Optimization',
    'People find us when they look for brandy. We would like to change that.',
  ],
  ['Subtitles for three talks', 'Subtitles', 'English and Spanish, forty minutes each.'],
  ['Plan a trade fair trip', 'Travel Planning', 'Four people to Milan in April, hotels near the fair, one vegetarian.'],
  ['Drawings for a folding table', 'CAD Drawing, Prototyping', 'It folds in my head. Now it has to fold in plywood.'],
  ['Business plan for a second shop', 'Business Plans', 'The bank wants twelve pages and three years of figures.'],
  [
    'Portrait photos retouched lightly',
    'Photo Retouching',
    'Five people who would like to look rested, not different.',
  ],
  ['Workshop slides about color', 'Workshops', 'Thirty slides from my notes. Little text, large pictures.'],
];

/**
 * Returns Helena's, Marcus's and Priya's written jobs in that order, followed by Helena's older
 * ones. The ids lie in separate ranges, from 50001, 50101, 50201 and 49001, and a new job has to
 * stay within its own range without repeating a number. Pass the same `today` that the rest of the
 * seed uses, since the booking dates in `moneySeed.ts` are counted back from it too.
 */
export function makeJobs(today: number): Job[] {
  // Takes the parameters of `makeJob` without the first, so that no entry below has to repeat
  // `today`. Because the type is derived, a changed signature is checked at each call, and
  // `special` remains optional. Should the first parameter stop being a number, the type becomes
  // `never` and the calls no longer compile.
  const job = (...rest: Parameters<typeof makeJob> extends [number, ...infer Rest] ? Rest : never) =>
    makeJob(today, ...rest);
  // These three are made once and then listed by several jobs or one: the brief by 50002 and
  // 50006, the photo by 50001 and 50002, the price list by 50009. A job that shares a file holds
  // the same value as the other, not a file of its own with a new id.
  const brief = sharedFile(95001, 'Showroom brief.pdf', 'files/showroom-brief.pdf', 38400);
  const photo = sharedFile(95002, 'living-room.png', 'work/living-room.png', 9800);
  const prices = sharedFile(95003, 'Price list.pdf', 'files/price-list.pdf', 30100);

  // The entries differ on purpose in state as well as text. Those with `review` set to "rejected"
  // also carry a `rejection` with id, reason and detail. A `touched` given here is counted from
  // `today` and has to lie after the posting time, as with job 50002, posted 6 days ago and
  // touched 2 hours ago. Expiry is separate from `isClosed`: job 50020 is 34 days old with the
  // usual 30 days, so its expiry has passed while `isClosed` is still false. Helena's first 18
  // entries also get upgrade payments in `moneySeed.ts`, so inserting or moving one changes her
  // booking history.
  const jobs = [
    job(
      50001,
      helena,
      9,
      'Menu and sign for Café Éloïse',
      'Menu Design, Logo Design, Print Design',
      fixed(4),
      'We are doing the interior of a small café on East 6th Street. Now the owner, Éloïse, needs a menu, a sign over the door and stickers for the cups.\n\nThe room has oak, brass and a very green wall. The menu should look as if it had always been there.\n\n- Menu on one sheet, printed on both sides\n- Sign, 1.80 m wide, cut from metal\n- Sticker, 5 cm, one color\n\nPlease show us one thing you made for a place where people eat.',
      {type: 1, openFor: 25, files: [photo]},
    ),
    job(
      50002,
      helena,
      6,
      '3D renderings of a lakeside living room and kitchen',
      '3D Rendering, Lighting Design, Furniture Selection',
      fixed(5),
      'A family on Lake Travis wants to see the living room and the kitchen before we order anything.\n\nWe have floor plans, a furniture list and photos of the view. We need four views by day and one in the evening, with the lake where it really is.\n\nDeadline is the client meeting in three weeks.',
      {type: 2, files: [photo, brief], touched: today - 2 * hour},
    ),
    job(
      50003,
      helena,
      4,
      'Retouch 40 photos of finished rooms',
      'Photo Retouching, Color Correction',
      fixed(3),
      'Forty photos from three houses. Straight lines, true colors, no cables. Please do not make the windows glow.\n\nA few before-and-after examples say more than a long letter.',
    ),
    job(
      50004,
      helena,
      1,
      'Wallpaper pattern with Texas wildflowers',
      'Pattern Design, Botanical Illustration, Watercolor',
      unsure,
      'Bluebonnets, Indian paintbrush and whatever else grows along the road to Fredericksburg. The pattern repeats every 64 cm and gets printed in five colors.',
    ),
    job(
      50005,
      helena,
      12,
      'Someone patient who can measure, photograph and list about 600 fabric samples, label them in English and German, and set up a simple search for the people in our showroom',
      'Inventory Lists, Product Photography, Spreadsheets',
      hourly(18, 30, 2, 2),
      'The samples fill eleven boxes. The boxes fill my office. Help.',
    ),
    job(
      50006,
      helena,
      64,
      'Website for our new showroom',
      'React, WordPress, Web Accessibility',
      fixed(6),
      'Opening hours, directions, forty pictures, and a page where people book an hour with us. We have texts and photos; we lack someone who makes a site of them.',
      {isClosed: true, files: [brief], touched: today - 5 * hour},
    ),
    job(
      50007,
      helena,
      140,
      'Monthly bookkeeping for a design studio',
      'Bookkeeping, Sales Tax, Financial Statements',
      fixed(1),
      'About 120 receipts a month, two bank accounts, one card that everybody uses. We would like to know where we stand before the month is forgotten.',
      {isClosed: true, touched: today - 3 * day},
    ),
    job(
      50008,
      helena,
      15,
      'Short film about the making of a walnut table',
      'Video Editing, Color Grading, Sound Design',
      fixed(4),
      'Our carpenter Luis made a table for fourteen people, and a friend filmed him for a week. There are nine hours of footage. We would like two minutes that smell of wood.',
      {touched: today - 20 * hour, needsTaxForm: true},
    ),
    job(
      50009,
      helena,
      38,
      'New look for Brandt Interiors',
      'Brand Identity, Logo Design, Brochures',
      fixed(6),
      'After ten years we still have the logo that my brother drew on a napkin. We want to keep its spirit and lose the coffee stain.\n\n- Logo and colors\n- Letterhead, cards, invoice\n- A short guide for everyone who makes things for us',
      {isClosed: true, files: [prices], touched: today - 3 * hour},
    ),
    job(
      50010,
      helena,
      3,
      'Texts for the showroom website',
      'Web Copy, Slogans',
      fixed(2),
      'Six pages. We are friendly, a little dry, and we never say “space” when we mean “room”.',
    ),
    job(
      50011,
      helena,
      2,
      'Quiet project: renderings for a private client',
      '3D Rendering, Space Planning',
      fixed(5),
      'The client does not want to see the house on the internet before it is built. We sent this to a few people whose work we know.',
      {privacy: 2, action: 1},
    ),
    job(
      50012,
      helena,
      0,
      'Illustrated map of our neighborhood',
      'Watercolor, Character Design',
      fixed(3),
      'Twenty shops, two parks and the good taco truck, for the wall behind our counter. About 2 × 1.20 m.',
      {review: 'waiting'},
    ),
    job(
      50013,
      helena,
      0,
      'Assistant for showroom appointments',
      'Calendar Management, E-Mail Handling',
      hourly(15, 25, 1, 4),
      'Ten hours a week, mornings in Austin. You answer mail, keep the calendar free of miracles and remind me of lunch.',
      {review: 'waiting', timeZoneIds: [3]},
    ),
    job(
      50014,
      helena,
      5,
      'Try-out design for a restaurant',
      'Space Planning',
      unsure,
      'Please send a finished design first. We pay the one that we like best.',
      {
        review: 'rejected',
        rejection: {id: 2, reason: 'Unpaid work', detail: 'The job asks for finished work before anybody is hired.'},
      },
    ),
    job(50015, helena, 8, 'Help wanted', 'Spreadsheets', unsure, 'Need help. Details later.', {
      review: 'rejected',
      rejection: {id: 14, reason: 'Not enough information', detail: 'Please say what has to be done, and by when.'},
    }),
    job(
      50016,
      helena,
      21,
      'Sell our old samples for a share of the profit',
      'Advertising Campaigns',
      unsure,
      'You sell them, you keep twenty percent.',
      {
        review: 'rejected',
        rejection: {
          id: 1,
          reason: 'Commission only',
          detail: 'Freelancers need a price that does not depend on sales.',
        },
      },
    ),
    job(
      50017,
      helena,
      7,
      'On-site measuring of a ranch house',
      'Floor Plans, CAD Drawing',
      hourly(40, 70, 1, 1),
      'Near Dripping Springs, an hour from Austin. Bring a laser and boots.',
      {countries: ['United States'], privacy: 1},
    ),
    job(
      50018,
      helena,
      10,
      'German translation for a furniture catalog',
      'German Translation, Proofreading',
      fixed(3),
      'Sixty-four pages, mostly short texts. The catalog goes to Stuttgart, where people notice mistakes.',
      {countries: ['Germany', 'Austria', 'Switzerland']},
    ),
    job(
      50019,
      helena,
      28,
      'Lamp made from 300 paper birds',
      'Prototyping, Lighting Design',
      unsure,
      'Yes, three hundred. We need a frame that holds them, drawings for the workshop, and someone who says early if it cannot work.',
      {openFor: 29},
    ),
    job(
      50020,
      helena,
      34,
      'Social media for the opening week',
      'Social Media, Event Promotion',
      fixed(2),
      'Two posts a day for seven days, from photos that we take on the spot.',
    ),
    job(
      50021,
      helena,
      2,
      'Care labels for linen, in five languages',
      'Print Design, Packaging',
      fixed(1),
      'A label of 4 × 9 cm that says how to wash linen without making it sad.',
    ),
    job(
      50022,
      helena,
      11,
      'E-learning course: choosing colors at home',
      'E-Learning, Workshops',
      hourly(35, 60, 2, 3),
      'My Saturday workshop as an online course: eight lessons, ten minutes each, with exercises.',
    ),

    job(
      50101,
      marcus,
      5,
      'Product texts for 25 tents and sleeping bags',
      'Product Descriptions, Search Engine Optimization',
      fixed(3),
      'Our texts were written by engineers. They are correct, and nobody reads them. Sixty to ninety words each, in a voice that has slept outside.',
    ),
    job(
      50102,
      marcus,
      8,
      'Campaign film from a week in the Rockies',
      'Video Editing, Motion Graphics, Color Grading',
      fixed(5),
      'Four people, one tent, six hours of footage and a marmot. One film of ninety seconds, three short ones for phones.',
      {type: 1},
    ),
    job(
      50103,
      marcus,
      3,
      'Icons for a trail map',
      'Logo Design, Print Design',
      fixed(2),
      'Water, shelter, viewpoint, bear. Twenty-two icons that can be read on a wet sheet of paper.',
    ),
    job(
      50104,
      marcus,
      14,
      'Shop page that works on a bad connection',
      'Shopify, React, CSS',
      hourly(50, 95, 3, 3),
      'Our customers stand on mountains. The shop should open there too.',
      {type: 2},
    ),
    job(
      50105,
      marcus,
      1,
      'Spanish translation of safety instructions',
      'Spanish Translation',
      fixed(2),
      'Stoves, ropes and carabiners. Every sentence matters, so we also want a second reader.',
    ),
    job(
      50106,
      marcus,
      41,
      'Returns: find out why people send jackets back',
      'Data Cleaning, Dashboards, SQL',
      fixed(4),
      'Eleven thousand returns with free-text reasons. We suspect the sleeves.',
      {isClosed: true},
    ),
    job(
      50107,
      marcus,
      19,
      'Drawings of 12 alpine flowers for enamel mugs',
      'Botanical Illustration, Watercolor',
      fixed(3),
      'Two colors each, lines not thinner than 0.4 mm, edelweiss optional.',
      {touched: today - 2 * day},
    ),
    job(
      50108,
      marcus,
      6,
      'Bookkeeping for a pop-up store',
      'Bookkeeping, Payroll',
      fixed(1),
      'Ten weeks in Boulder, three people on the payroll, many small receipts.',
    ),

    job(
      50201,
      priya,
      4,
      'Patient leaflet that people understand',
      'Copy Editing, Proofreading',
      fixed(2),
      'Four pages about high blood pressure. Our doctors wrote it for doctors. Please bring it to the level of a good newspaper.',
    ),
    job(
      50202,
      priya,
      7,
      'Appointment app for three clinics',
      'React Native, TypeScript, SQL',
      hourly(60, 120, 4, 4),
      'Patients pick a time, get a reminder and can cancel without a phone call. We have designs and a backend that behaves most of the time.',
      {type: 1, privacy: 1},
    ),
    job(
      50203,
      priya,
      2,
      'Short animations that explain a blood test',
      'Motion Graphics, Character Design',
      fixed(4),
      'Three films of forty seconds for children between six and ten. No needles in close-up.',
    ),
    job(
      50204,
      priya,
      16,
      'Payroll for 9 employees',
      'Payroll, Sales Tax',
      fixed(1),
      'Two states, one deadline. Our bookkeeper retires in May.',
      {touched: today - 4 * day},
    ),
    job(
      50205,
      priya,
      9,
      'Portuguese translation of our intake forms',
      'Portuguese Translation',
      fixed(2),
      'Seven forms for patients from Brazil and the Azores. It has to sound right to both.',
    ),
    job(
      50206,
      priya,
      30,
      'Brochure for a free health day',
      'Brochures, Event Promotion',
      fixed(2),
      'Sunday in the park, twelve stands, free checks for everyone.',
      {openFor: 45},
    ),
    job(
      50207,
      priya,
      52,
      'Review of our privacy notice',
      'Terms of Service, Contract Review',
      hourly(90, 180, 1, 1),
      'Eleven pages that nobody can finish. Shorter would be lovely, correct is a must.',
      {isClosed: true},
    ),
  ];

  // One generator serves the whole loop, and its starting number is fixed. Each draw uses up a
  // step, so an added, removed or reordered draw can change what all later jobs receive.
  const random = makeRandom(3);
  // The pool from which each older job draws. The seven objects are made before the loop and not
  // copied, so jobs that draw the same entry share one budget object. The last one is an hourly
  // budget with both rates at 0, a case that no written job above has.
  const budgets = [fixed(1), fixed(2), fixed(3), fixed(4), unsure, hourly(25, 60, 1, 2), hourly(0, 0, 2, 3)];
  // The position in `earlier` decides the id, the age, the archive flag and the place in the
  // sequence of draws. A text added at the end leaves the others as they were; one inserted in the
  // middle shifts everything after it.
  earlier.forEach(([title, skills, text], index) => {
    // Every second entry is archived, beginning with the second, so the 44 texts give 22 archived
    // jobs and 22 that are not.
    const isArchived = index % 2 === 1;
    // Two age scales, so that archived jobs are old from the start. The others run from 3 days at
    // index 0 to 171 at index 42, in steps of 8. The archived ones run from 74 days at index 1 to
    // 662 at index 43, in steps of 28. Since `openFor` is at most 60 days, the unarchived jobs
    // from index 16 on, 67 days old, have expired in any case.
    const daysAgo = isArchived ? 60 + index * 14 : 3 + index * 4;
    // The budget is drawn first, as an argument before the object, then `isClosed`, `openFor` and
    // `type`. For an archived job the `||` skips the draw for `isClosed`, so it uses three draws
    // and the others four. An archived job is thus closed in every case. The limit of 200 days is
    // first passed at index 11 with 214 days, as index 9 has only 186. A `type` of 1 also gives
    // the job action 3 in `makeJob`.
    jobs.push(
      job(49001 + index, helena, daysAgo, title, skills, random.oneOf(budgets), text, {
        isArchived,
        isSystemArchived: isArchived && daysAgo > 200,
        isClosed: isArchived || random.happens(0.2),
        openFor: random.oneOf([21, 30, 45, 60]),
        type: random.happens(0.15) ? 1 : 0,
      }),
    );
  });
  // With the older jobs at the end, a search for Helena's first jobs meets the written ones before
  // these, which `seedBookings` needs when it takes 18 of them.
  return jobs;
}
