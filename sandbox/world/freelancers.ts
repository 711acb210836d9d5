/*
 * Builds the freelancers of the sandbox world: a handful written out by hand, followed by 300
 * generated from lists of names, places and trades. The hand-written records are created once,
 * when the module loads, while the generated ones are made anew on each makeFreelancers call, with
 * their joining dates counted back from the day passed in. Both kinds get their services and
 * portfolio pieces from the same two builders, which turn cover names into picture addresses and
 * derive a service's category from its first skill. An empty profile supplies whatever a
 * hand-written record leaves out.
 */
import {pictureAddress} from '../state/accounts';
import {day} from '../state/clock';
import {findSkill, subCategories} from './categories';
import {makeRandom} from './random';
import type {Freelancer, PortfolioItem, Service, SharedFile} from './records';

/** A portfolio piece with one of the bundled cover images. */
export const work = (
  id: number,
  cover: string,
  name: string,
  skills: string[],
  more: string[] = [],
): PortfolioItem => ({
  id,
  name,
  cover: pictureAddress(`work/${cover}.png`),
  files: [cover, ...more].map((file) => ({
    type: 'image',
    FileURL: pictureAddress(`work/${file}.png`),
    FileName: `${file}.png`,
    FileType: 'png',
  })),
  skills,
});

/**
 * The order of `skills` matters: the first one files the service under its category, and the
 * others only describe it. The optional `portfolioIds` is not set here, so attachedPortfolio
 * matches services built this way by skill.
 */
export function service(
  id: number,
  name: string,
  cover: string,
  hourlyRate: number,
  minimumBudget: number,
  skills: string[],
  description: string,
): Service {
  // The lookup runs from the first skill to its subcategory. The `!` rests on a precondition:
  // `skills` is not empty and its first entry is a skill that findSkill knows. Otherwise
  // `subCategory` is undefined and reading its `categoryId` below throws. For the hand-written
  // freelancers that happens while the module loads, so one misspelled first skill stops
  // everything that imports it.
  const subCategory = subCategories.find((one) => one.id === findSkill(skills[0])?.subCategoryId)!;
  // The category is copied from the subcategory rather than passed in, so the two ids cannot
  // disagree. The `skills` array is stored as it is, not copied, and stays shared with the caller.
  return {
    id,
    name,
    description,
    categoryId: subCategory.categoryId,
    subCategoryId: subCategory.id,
    skills,
    hourlyRate,
    minimumBudget,
    cover: pictureAddress(`work/${cover}.png`),
  };
}

/**
 * Picks the portfolio pieces to show with a service, in portfolio order. An explicit
 * `portfolioIds` list decides alone, and an empty one attaches nothing, because `includes` then
 * gives false and `??` only falls through on null or undefined. Without the list, one shared skill
 * is enough: service 60101 (Brand Identity, Logo Design) gets pieces 70101 and 70102, but not
 * 70103, which has only Print Design.
 */
export const attachedPortfolio = ({portfolio}: Freelancer, {portfolioIds, skills}: Service) =>
  portfolio.filter((item) => portfolioIds?.includes(item.id) ?? item.skills.some((skill) => skills.includes(skill)));

/**
 * Here `file` is a whole picture path with folder and extension, unlike the bare cover names that
 * `work` and `service` take. `FileName` is passed separately, so the name shown may differ from
 * the stored file.
 */
export const sharedFile = (FileID: number, FileName: string, file: string, FileSize: number): SharedFile => ({
  FileID,
  FileName,
  FileSize,
  FileURL: pictureAddress(file),
});

/**
 * Shape of a hand-written record: the ten picked fields must be present, and the rest of
 * Freelancer may be left out. makeFreelancers fills those gaps from emptyProfile, so an omitted
 * field ends up empty, zero or false. A field that no record should lack belongs in the picked
 * list, where the type checker will insist on it.
 */
type Written = Pick<
  Freelancer,
  'ruvoId' | 'name' | 'tagline' | 'bio' | 'workTerms' | 'skills' | 'services' | 'portfolio' | 'testimonials' | 'earlier'
> &
  Partial<Freelancer>;

/** Freelancers with an account, which has their name, picture and location. */
const known: Written[] = [
  {
    ruvoId: 2001,
    name: 'Tomás Rivera',
    tagline: 'Brand designer for cafés, shops and small hotels',
    bio: 'I design the things people see before they have tried the coffee: the sign, the cup, the menu. After eight years at an agency in Lisbon I moved home to Porto and now work directly with owners.\n\nMost projects start with a long call about who walks through your door. You get two directions, never ten, and I explain why each one would work for you.',
    workTerms:
      'Half up front, half when you have the final files.<br />Two rounds of changes are included.<br />I answer within a day, Monday to Friday.',
    since: 2016,
    website: 'https://tomasrivera.example',
    skills: ['Logo Design', 'Brand Identity', 'Menu Design', 'Packaging', 'Print Design', 'Mood Boards'],
    services: [
      service(
        60101,
        'Logo and brand identity',
        'brand-guide',
        65,
        900,
        ['Brand Identity', 'Logo Design'],
        'A logo, colors, type and a short guide that your printer and your web developer both understand. Takes three to four weeks.',
      ),
      service(
        60102,
        'Menus and signs for cafés',
        'cafe-identity',
        60,
        400,
        ['Menu Design', 'Print Design', 'Packaging'],
        'Menus that survive a spilled cappuccino and can be changed without me. Signs, cups and stickers on request.',
      ),
    ],
    portfolio: [
      work(70101, 'cafe-identity', 'Café Aurora, Porto', ['Brand Identity', 'Menu Design'], ['brand-guide']),
      work(70102, 'brand-guide', 'Solar do Rio guesthouse', ['Brand Identity', 'Logo Design']),
      work(70103, 'travel-magazine', 'Douro travel guide', ['Print Design'], ['botanical-prints']),
    ],
    testimonials: [
      {
        id: 80101,
        name: 'Marta Carvalho',
        message: 'Tomás listened more than he talked, and it shows. Guests take photos of our sign now.',
      },
      {
        id: 80102,
        name: 'Greg Mullins',
        message: 'Clear price, clear schedule, no surprises. Third project together and counting.',
      },
    ],
    earlier: {lastYear: 38200, allTime: 164500, employers: 31, invoices: 118, highest: 21400, feedback: 99},
  },
  {
    ruvoId: 2002,
    name: 'Aiko Tanaka',
    tagline: 'Illustrator of plants, animals and quiet places',
    bio: 'I paint with watercolor and finish on the computer. My pictures are in two children’s books, on tea tins and on the wall of a dentist who wanted patients to look at something calm.\n\nIf you have a story, tell me the part you like best. I will start there.',
    workTerms: 'Sketches within a week.<br />Rights for print and web are part of the price; merchandise is extra.',
    since: 2018,
    skills: ['Watercolor', 'Botanical Illustration', 'Character Design', 'Book Covers', 'Pattern Design'],
    services: [
      service(
        60201,
        'Botanical illustrations for prints',
        'botanical-prints',
        55,
        300,
        ['Botanical Illustration', 'Watercolor'],
        'Single plants or whole series, painted by hand and delivered as print-ready files up to 70 × 100 cm.',
      ),
      service(
        60202,
        'Characters for children’s books',
        'fox-story',
        55,
        800,
        ['Character Design', 'Book Covers'],
        'One character in five poses, then the spreads. I work from a finished text or together with the author.',
      ),
    ],
    portfolio: [
      work(70201, 'fox-story', 'The Fox Who Counted Stars', ['Character Design', 'Book Covers']),
      work(70202, 'botanical-prints', 'Three Ferns', ['Botanical Illustration'], ['living-room']),
    ],
    testimonials: [
      {id: 80201, name: 'Maren Holt', message: 'My daughter asks for "the fox lady" every evening. Need I say more?'},
    ],
    earlier: {lastYear: 22900, allTime: 71800, employers: 19, invoices: 64, highest: 9800, feedback: 100},
  },
  {
    ruvoId: 2003,
    name: 'Lena Fischer',
    tagline: 'Web developer: fast shops and sites that you can edit yourself',
    bio: 'I build websites for people who have a business to run. They load quickly, work with a keyboard and a screen reader, and you can change the opening hours without calling me.\n\nBefore going freelance I spent six years on the shop of a furniture maker in Hamburg, so I know what happens on Black Friday.',
    workTerms:
      'Hourly, with a written estimate.<br />You see progress on a test site every Friday.<br />Thirty days of free fixes after launch.',
    since: 2015,
    website: 'https://lenafischer.example',
    isCompany: true,
    team: [
      {ID: 90301, Name: 'Lena Fischer', Title: 'Development', ImagePath: pictureAddress('people/lena.png')},
      {
        ID: 90302,
        Name: 'Joris Behrens',
        Title: 'Testing and accessibility',
        ImagePath: pictureAddress('people/person8.png'),
      },
    ],
    skills: ['React', 'TypeScript', 'HTML', 'CSS', 'WordPress', 'Shopify', 'Web Accessibility', 'Online Payments'],
    services: [
      service(
        60301,
        'Online shops',
        'web-shop',
        85,
        2500,
        ['Shopify', 'Online Payments', 'React'],
        'From the first product photo to the first order. Includes taxes, shipping rules and a morning of training.',
      ),
      service(
        60302,
        'Websites for small companies',
        'travel-magazine',
        80,
        1200,
        ['WordPress', 'HTML', 'CSS', 'Web Accessibility'],
        'Five to fifteen pages, written so that people and search engines find what they need.',
      ),
      service(
        60303,
        'Booking pages',
        'booking-app',
        85,
        1800,
        ['React', 'TypeScript'],
        'Appointments, tables or rooms: your customers pick a time, you get a calendar that is right.',
      ),
    ],
    portfolio: [
      work(70301, 'web-shop', 'Lindholm & Søn furniture shop', ['Shopify', 'Online Payments']),
      work(70302, 'booking-app', 'Booking for a yoga studio', ['React', 'TypeScript']),
    ],
    testimonials: [
      {
        id: 80301,
        name: 'Karl Lindholm',
        message: 'Our old shop took nine seconds to open. The new one is there before I have lifted my finger.',
      },
      {id: 80302, name: 'Sunniva Dahl', message: 'Friendly, exact, and honest about what we did not need.'},
    ],
    earlier: {lastYear: 96400, allTime: 402300, employers: 44, invoices: 236, highest: 58700, feedback: 98},
  },
  {
    ruvoId: 2004,
    name: 'Samuel Okafor',
    tagline: 'Copywriter. Short sentences, warm tone, no buzzwords',
    bio: 'I write web pages, newsletters and the little texts on packages that people read while the kettle boils. I was a radio journalist for ten years; I still read every line aloud before I send it.',
    workTerms: 'Fixed prices for pages and newsletters.<br />One free rewrite if I missed the point.',
    since: 2019,
    skills: ['Web Copy', 'Newsletters', 'Product Descriptions', 'Slogans', 'Proofreading'],
    services: [
      service(
        60401,
        'Web copy that sounds like you',
        'travel-magazine',
        40,
        150,
        ['Web Copy', 'Slogans'],
        'We talk for an hour, I write for a week. You get texts for up to six pages and a list of words to avoid.',
      ),
    ],
    portfolio: [work(70401, 'travel-magazine', 'Harmattan magazine, editor’s letter', ['Copy Editing'])],
    testimonials: [],
    earlier: {lastYear: 640, allTime: 780, employers: 3, invoices: 5, highest: 320, feedback: 100},
  },
  {
    ruvoId: 2005,
    name: 'Noor Haddad',
    tagline: 'Video editor for product films and interviews',
    bio: 'Give me three hours of footage and I will give you ninety seconds that people watch to the end. I cut, grade, clean up sound and add subtitles in Arabic, English and French.',
    workTerms: 'First cut within five working days.<br />Footage stays on my disks for six months.',
    since: 2017,
    video: 'https://video.example/noor-haddad-reel',
    skills: ['Video Editing', 'Color Grading', 'Subtitles', 'Motion Graphics', 'Sound Design'],
    services: [
      service(
        60501,
        'Product films up to two minutes',
        'product-film',
        50,
        600,
        ['Video Editing', 'Color Grading', 'Sound Design'],
        'Editing, grading, music and two formats: one for your site, one upright for phones.',
      ),
    ],
    portfolio: [work(70501, 'product-film', 'Desert tents, summer campaign', ['Video Editing', 'Color Grading'])],
    testimonials: [
      {
        id: 80501,
        name: 'Yusuf Mansour',
        message: 'She found the one sentence in our interview that mattered and built the film around it.',
      },
    ],
    earlier: {lastYear: 17300, allTime: 52100, employers: 14, invoices: 47, highest: 12900, feedback: 97},
  },
  {
    ruvoId: 2006,
    name: "Jack O'Brien",
    tagline: 'Bookkeeper for studios and trades. Yes, I like shoeboxes',
    bio: 'Send me your receipts in whatever state they are. I sort, book and reconcile them, and once a month you get one page that says what came in, what went out and what the tax office will want.',
    workTerms: 'A fixed price a month, agreed in advance.<br />Everything is closed by the tenth of the next month.',
    since: 2009,
    skills: ['Bookkeeping', 'Payroll', 'Sales Tax', 'Financial Statements', 'Spreadsheets'],
    services: [
      service(
        60601,
        'Monthly bookkeeping',
        'monthly-figures',
        45,
        200,
        ['Bookkeeping', 'Financial Statements'],
        'Up to 150 receipts a month, bank accounts reconciled, one readable page of figures.',
      ),
      service(
        60602,
        'Payroll for up to ten people',
        'monthly-figures',
        45,
        120,
        ['Payroll'],
        'Pay slips, deductions and deadlines, so that payday is a good day.',
      ),
    ],
    portfolio: [work(70601, 'monthly-figures', 'A month on one page', ['Financial Statements'])],
    testimonials: [
      {
        id: 80601,
        name: 'Deirdre Walsh',
        message: 'Ten years of shoeboxes, sorted in three weeks. He even found money I was owed.',
      },
    ],
    earlier: {lastYear: 31800, allTime: 248900, employers: 27, invoices: 611, highest: 38400, feedback: 99},
  },
];

/**
 * Fifty entries, chosen by position and not at random: freelancer `index` gets entry `index % 50`,
 * so the same first name comes round every fifty freelancers. Reordering the list renames people,
 * and a duplicate entry could produce the same full name twice.
 */
const firstNames =
  'Amara,Anders,Beatriz,Bogdan,Camille,Chidi,Chloé,Dario,Elena,Émile,Farah,Felix,Gabriela,Hassan,Hugo,Ines,Isak,Jasmin,Jonas,Kaito,Katarina,Kwame,Laila,Leon,Lucía,Magnus,Maja,Mateo,Mei,Milan,Nadia,Niklas,Olivia,Omar,Paula,Pavel,Rafael,Renée,Rohan,Sara,Sofia,Søren,Tariq,Théo,Uma,Valentina,Viktor,Wanjiru,Yara,Zoë'.split(
    ',',
  );
/**
 * Also fifty entries, and the count matters. Within a round of fifty the last name moves on by 7,
 * and each new round adds 11 more. Index 0 takes entry 0, while index 50 has the same first name
 * but takes (350 + 11) % 50 = 11. Because 11 and 50 share no factor, a first name would need fifty
 * rounds to meet the same last name again, far beyond the six used here. Check this again before
 * changing the length of either list.
 */
const lastNames =
  'Abreu,Almeida,Andersen,Bakker,Banerjee,Becker,Castillo,Chen,Cohen,Costa,Diallo,Dubois,Eriksen,Farouk,García,Greene,Haas,Horvath,Ibrahim,Ivanov,Jensen,Kaya,Kowalski,Kumar,Laurent,Lopez,Mbeki,Meyer,Moreau,Murphy,Müller,Nakamura,Nguyen,Novak,Nowak,Olsen,Park,Patel,Pereira,Petrov,Quinn,Rossi,Santos,Schmidt,Silva,Tan,Torres,Vargas,Weber,Yilmaz'.split(
    ',',
  );

/**
 * A row is drawn as a whole, so city, region, country and time zone stay consistent with each
 * other. Cities in the same zone repeat the id, as Austin and Chicago do with 3. No row uses 0,
 * which emptyProfile keeps for a profile without a place.
 */
const places: [city: string, region: string, country: string, timeZoneId: number][] = [
  ['Austin', 'Texas', 'United States', 3],
  ['Portland', 'Oregon', 'United States', 1],
  ['Chicago', 'Illinois', 'United States', 3],
  ['Brooklyn', 'New York', 'United States', 4],
  ['Toronto', 'Ontario', 'Canada', 4],
  ['São Paulo', 'São Paulo', 'Brazil', 5],
  ['Lisbon', 'Lisbon', 'Portugal', 6],
  ['Manchester', 'England', 'United Kingdom', 6],
  ['Berlin', 'Berlin', 'Germany', 7],
  ['Warsaw', 'Masovia', 'Poland', 7],
  ['Barcelona', 'Catalonia', 'Spain', 7],
  ['Accra', 'Greater Accra', 'Ghana', 6],
  ['Bengaluru', 'Karnataka', 'India', 11],
  ['Melbourne', 'Victoria', 'Australia', 14],
];

/**
 * The material for one line of work. Generated freelancers combine its parts independently of each
 * other, so every tagline has to make sense next to every bio and every service of the same trade.
 */
interface Trade {
  /**
   * The pool for a freelancer's skills. Whichever skill comes first in the selection also sets the
   * category of the services, so each entry must be known to findSkill, not just the first one
   * listed here.
   */
  skills: string[];
  /**
   * Bare file name, without folder or extension. Services and the portfolio piece of the trade
   * share this picture.
   */
  cover: string;
  /**
   * One is drawn per freelancer, so with 300 freelancers the same line appears many times.
   */
  taglines: string[];
  bios: string[];
  /**
   * Up to two are taken with no cap on the number, unlike for skills, so keep at least two in each
   * trade.
   */
  services: [name: string, description: string][];
  /**
   * Limits for the hourly rate, in the same unit as `hourlyRate`. They are divided by five before
   * the draw.
   */
  rate: [low: number, high: number];
}

/**
 * The order matters. Entry 0 goes to the 200 indexes that are not divisible by three; the other
 * 100 walk through the remaining seven trades in turn: index 0 takes trade 1, index 3 trade 2,
 * index 18 trade 7, and index 21 trade 1 again. Trades 1 and 2 therefore get 15 freelancers each
 * and the others 14. A trade added at the end joins this rotation by itself.
 */
const trades: Trade[] = [
  {
    skills: ['Logo Design', 'Brand Identity', 'Menu Design', 'Print Design', 'Packaging', 'Brochures'],
    cover: 'brand-guide',
    taglines: [
      'Logos that still work at the size of a stamp',
      'Graphic designer with a soft spot for paper',
      'Brand design for small businesses',
      'Menus, posters, labels',
    ],
    bios: [
      'I studied printmaking before I ever opened a design program, and it shows: I like strong shapes, few colors and good paper.',
      'Most of my clients are restaurants and shops in my street. Now I am happy to work for yours.',
      'Twelve years in agencies, four on my own. I sketch by hand first and show you early, so nobody is surprised at the end.',
    ],
    services: [
      ['Logo with all files', 'Three sketches, one finished logo, and the files for print, web and embroidery.'],
      [
        'Menus that can be reprinted',
        'A frame that stays and a page that changes, so that new prices cost you nothing.',
      ],
      ['Posters and flyers', 'One idea, readable from across the street, delivered ready for the printer.'],
      ['A look for your package', 'Labels, boxes or bags that belong together and survive a delivery van.'],
      ['Business cards people keep', 'Good paper, few words, two rounds of changes.'],
    ],
    rate: [25, 90],
  },
  {
    skills: ['Watercolor', 'Character Design', 'Pattern Design', 'Botanical Illustration', 'Book Covers'],
    cover: 'botanical-prints',
    taglines: ['Illustrations with a wink', 'Patterns for fabric and wallpaper', 'I draw what words cannot say'],
    bios: [
      'My sketchbook goes where I go. Half of my book covers began on a train.',
      'I draw for publishers, breweries and one very patient wallpaper maker.',
    ],
    services: [
      ['Spot illustrations', 'Small drawings for articles, packages and menus, in a set that belongs together.'],
      ['Patterns that repeat', 'For fabric, paper or walls, in the number of colors that your printer likes.'],
    ],
    rate: [30, 80],
  },
  {
    skills: ['3D Rendering', 'Space Planning', 'Furniture Selection', 'Lighting Design', 'Mood Boards'],
    cover: 'living-room',
    taglines: [
      'See your room before you paint it',
      'Interior renderings within 48 hours',
      'Floor plans and furniture that fits',
    ],
    bios: [
      'I turn floor plans into pictures that clients understand at once. Trained as an architect, converted by my first rendering.',
      'I work for interior designers who need a second pair of hands when everything is due on Friday.',
    ],
    services: [
      ['Renderings of one room', 'Two views by day, one by night, with your furniture and materials.'],
      ['Floor plans with furniture', 'Drawn to scale from your measurements, with three ways to place the sofa.'],
    ],
    rate: [35, 95],
  },
  {
    skills: ['JavaScript', 'React', 'PHP', 'WordPress', 'CSS', 'Shopify', 'WooCommerce'],
    cover: 'web-shop',
    taglines: [
      'Websites without the headache',
      'Front-end developer who answers e-mails',
      'Shops that sell while you sleep',
    ],
    bios: [
      'I fix what others left half done, and I write down what I did so the next person can carry on.',
      'Ten years of WordPress, five of React. I will tell you which of the two you need.',
      'I run a small studio with my sister. She designs, I build.',
    ],
    services: [
      ['Small websites', 'Up to eight pages with a contact form, ready for phones, online within three weeks.'],
      ['Repairs for old websites', 'I find what is slow or broken, fix it, and write down what I did.'],
      ['A shop in a month', 'Up to fifty products, payment and shipping included, and a morning of training.'],
    ],
    rate: [30, 120],
  },
  {
    skills: ['Web Copy', 'Newsletters', 'Product Descriptions', 'Copy Editing', 'Proofreading'],
    cover: 'travel-magazine',
    taglines: [
      'Words that do their job',
      'Editor with a red pen and a kind heart',
      'Product texts people finish reading',
    ],
    bios: [
      'I used to teach literature. These days I help companies say what they mean in half the words.',
      'Send me the page you are embarrassed by. That is usually where we start.',
    ],
    services: [
      ['Texts for your website', 'Home page, about page and two more, written after a call with you.'],
      ['A newsletter a month', 'You tell me what happened, I write what people want to read about it.'],
    ],
    rate: [20, 70],
  },
  {
    skills: ['Video Editing', 'Motion Graphics', 'Color Grading', 'Subtitles'],
    cover: 'product-film',
    taglines: ['Short films for small screens', 'Editor and motion designer', 'Your footage, finally a film'],
    bios: [
      'I cut wedding films on weekends and product films on weekdays. Both need someone to cry at the right moment.',
      'Former TV editor. I am used to tight deadlines and loud rooms.',
    ],
    services: [
      ['Editing of one short film', 'Up to sixty seconds from your material, with music and subtitles.'],
      ['Subtitles in two languages', 'Checked by a person, timed to the breath.'],
    ],
    rate: [30, 85],
  },
  {
    skills: ['Bookkeeping', 'Spreadsheets', 'Sales Tax', 'Inventory Lists', 'Calendar Management'],
    cover: 'monthly-figures',
    taglines: [
      'Order for your books and your inbox',
      'Virtual assistant for creative people',
      'Spreadsheets that explain themselves',
    ],
    bios: [
      'I keep three design studios on schedule and their receipts in order. There is room for a fourth.',
      'Numbers calm me down. I hope mine will do the same for you.',
    ],
    services: [
      ['Ten hours of help a month', 'Mail, appointments, invoices and whatever else keeps you from your work.'],
      ['Receipts in order', 'Send me the shoebox, get back a list that your tax adviser likes.'],
    ],
    rate: [18, 55],
  },
  {
    skills: ['Photo Retouching', 'Product Photography', 'Color Correction'],
    cover: 'living-room',
    taglines: ['Interiors retouched by hand', 'Photographer and retoucher', 'Clean pictures, natural light'],
    bios: [
      'I remove cables, reflections and the photographer’s foot. The room stays the room.',
      'I photograph furniture, mostly chairs. There are more kinds than you think.',
    ],
    services: [
      ['Retouching of 20 photos', 'Straight lines, clean walls and true colors, back within two days.'],
      ['Product photos on white', 'Soft shadow, exact color, three angles for each piece.'],
    ],
    rate: [25, 75],
  },
];

/** Generated freelancers, enough to fill long lists. */
function generateFreelancers(today: number): Freelancer[] {
  // One generator, set up with a fixed number at each call, serves all the draws below. They are
  // taken in sequence, so adding, removing or moving a draw shifts the values that later draws
  // receive, for this freelancer and for those after. `today` takes no part in the draws and only
  // moves the joining dates.
  const random = makeRandom(7);
  // The callback ignores the empty array slot and works from `index`, 0 to 299. Trade and name
  // follow from the index alone; the other varied details are drawn.
  return Array.from({length: 300}, (_, index) => {
    // Gives 3001 to 3300, clear of the hand-written 2001 to 2006. The service and portfolio ids
    // below are calculated from it, so it must stay unique.
    const ruvoId = 3001 + index;
    // Most share the first trade, to supply the job with the most quotes.
    const trade = index % 3 ? trades[0] : trades[1 + ((index / 3) % (trades.length - 1))];
    const [city, region, country, timeZoneId] = random.oneOf(places);
    // Coprime steps, so that no full name repeats.
    const name = `${firstNames[index % firstNames.length]} ${lastNames[(index * 7 + Math.floor(index / firstNames.length) * 11) % lastNames.length]}`;
    // Asks for three to five skills, capped at what the trade has: the photo trade has just three,
    // so a draw of 5 becomes 3. The resulting array is shared by the freelancer, the services and
    // the portfolio piece, so changing it in place would change all of them.
    const skills = random.some(trade.skills, Math.min(trade.skills.length, random.whole(3, 5)));
    const offers = random.some(trade.services, random.whole(1, 2));
    // Dividing and multiplying by five turns a whole draw into a multiple of five: for a rate of
    // [25, 90] the draw runs from 5 to 18, and 12 gives 60. It is drawn once, so both services of
    // a freelancer cost the same per hour.
    const hourlyRate = random.whole(trade.rate[0] / 5, trade.rate[1] / 5) * 5;
    // About 15 in 100 freelancers start without any invoices. The zero carries through to the
    // earnings, the employers and the feedback below, so a newcomer's figures agree with each
    // other.
    const invoices = random.happens(0.15) ? 0 : random.whole(1, 140);
    // The other figures in `earlier` follow from this total. Ten invoices at 400 make 4000;
    // `employers` becomes ceil(10 / 4) = 3, `highest` 1333, and `lastYear` 1000 if its divisor
    // comes out as 4. That divisor is at least 1, so last year never exceeds the total.
    const allTime = invoices * random.whole(120, 900);
    // About 15 in 100 get the general freelancer icon instead of a portrait. Only nine portraits
    // are numbered, so many freelancers share one. The number is drawn only when a portrait is
    // wanted, which means that freelancers do not all use up the same number of draws.
    const picture = random.happens(0.85) ? `people/person${random.whole(1, 9)}.png` : 'ScreenIcon/freelancer.png';
    // Properties are evaluated from top to bottom, so even swapping two that draw a value changes
    // the generated data. The ids are built from `ruvoId`: 3001 gets services 130010 and 130011
    // and portfolio piece 203001. The factor ten leaves room for ten services before the ids of
    // two neighbors would meet. Every field is given here, since generated freelancers do not pass
    // through emptyProfile.
    return {
      ruvoId,
      name,
      picture: pictureAddress(picture),
      city,
      region,
      country,
      timeZoneId,
      isVerified: random.happens(0.5),
      membership: random.happens(0.3) ? 'Professional' : 'Basic',
      allowsWhatsApp: random.happens(0.3),
      joined: today - random.whole(40, 3000) * day,
      tagline: random.oneOf(trade.taglines),
      bio: random.oneOf(trade.bios),
      workTerms: 'Half of the price when we start, half when you are happy.',
      isCompany: false,
      since: random.whole(2006, 2022),
      team: [],
      files: [],
      video: '',
      website: '',
      skills,
      services: offers.map(([offer, description], place) =>
        service(
          100_000 + ruvoId * 10 + place,
          offer,
          trade.cover,
          hourlyRate,
          random.whole(1, 10) * 100,
          skills,
          description,
        ),
      ),
      drafts: [],
      portfolio: random.happens(0.7) ? [work(200_000 + ruvoId, trade.cover, 'Selected work', skills)] : [],
      testimonials: [],
      earlier: {
        lastYear: Math.round(allTime / random.whole(1, 5)),
        allTime,
        employers: Math.ceil(invoices / 4),
        invoices,
        highest: Math.round(allTime / 3),
        feedback: invoices ? random.whole(84, 100) : 0,
      },
    };
  });
}

/** The profile of a freelancer who has filled nothing in. */
export const emptyProfile = (ruvoId: number): Freelancer => ({
  ruvoId,
  name: '',
  picture: '',
  city: '',
  region: '',
  country: '',
  timeZoneId: 0,
  isVerified: false,
  membership: 'Basic',
  allowsWhatsApp: false,
  joined: 0,
  tagline: '',
  bio: '',
  workTerms: '',
  isCompany: false,
  since: 0,
  team: [],
  files: [],
  video: '',
  website: '',
  skills: [],
  services: [],
  drafts: [],
  portfolio: [],
  testimonials: [],
  earlier: {lastYear: 0, allTime: 0, employers: 0, invoices: 0, highest: 0, feedback: 0},
});

/**
 * The hand-written freelancers come first, then the generated ones. The empty profile has to be
 * spread before the record, or its blanks would overwrite the written values. The merge is
 * shallow: lists such as `services` and `portfolio` are the same arrays on every call, so a change
 * made inside them also shows in the next result. Only generated freelancers depend on `today`;
 * the others keep the `joined` value 0 of the empty profile.
 */
export const makeFreelancers = (today: number): Freelancer[] => [
  ...known.map((one) => ({...emptyProfile(one.ruvoId), ...one})),
  ...generateFreelancers(today),
];
