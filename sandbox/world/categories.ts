/**
 * Turns one compact tree of names into three flat lists of categories, subcategories and skills.
 * Children point to their parent by id, and slugs are derived from the names. Only the category
 * ids are written out; the others are counted from the position in the tree, so inserting or
 * moving a name changes the ids of its later neighbors. New names therefore belong at the end of
 * their list.
 */
interface Level {
  id: number;
  name: string;
  /** Its segment in a search path. */
  slug: string;
}
export interface Skill extends Level {
  subCategoryId: number;
}
export interface SubCategory extends Level {
  categoryId: number;
}

/**
 * Accents are split from their letters and dropped together with apostrophes, so that a word stays
 * in one piece; any other run of characters becomes one hyphen. "Photography & Retouching" gives
 * "photography-retouching". Since runs are already joined, removing one hyphen at each end is
 * enough.
 */
export const slugOf = (name: string) =>
  name
    .normalize('NFD')
    .replace(/[\u0300-\u036f']/g, '')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');

/** The category tree, in the order of a search response's `CategoryCounts`. */
const tree: [id: number, name: string, subCategories: Record<string, string>][] = [
  [
    100,
    'Programming & Development',
    {
      'Web Development': 'HTML, CSS, JavaScript, TypeScript, React, WordPress, PHP, Web Accessibility',
      'Mobile Apps': 'iOS, Android, Swift, Kotlin, React Native',
      'E-Commerce': 'Shopify, WooCommerce, Online Payments',
      'Data & Databases': 'SQL, Python, Data Cleaning, Dashboards',
    },
  ],
  [
    200,
    'Design & Art',
    {
      'Graphic Design': 'Logo Design, Brand Identity, Packaging, Print Design, Menu Design, Brochures',
      Illustration: 'Character Design, Watercolor, Botanical Illustration, Book Covers, Pattern Design',
      'Interior Design': 'Space Planning, 3D Rendering, Mood Boards, Furniture Selection, Lighting Design',
      'Photography & Retouching': 'Photo Retouching, Product Photography, Color Correction',
      'Video & Animation': 'Video Editing, Motion Graphics, Subtitles, Color Grading, Sound Design',
    },
  ],
  [
    500,
    'Writing & Translation',
    {
      Copywriting: 'Web Copy, Product Descriptions, Newsletters, Slogans',
      'Editing & Proofreading': 'Proofreading, Copy Editing, Fact Checking',
      Translation: 'French Translation, German Translation, Spanish Translation, Portuguese Translation',
    },
  ],
  [
    1300,
    'Administrative & Secretarial',
    {
      'Virtual Assistance': 'Calendar Management, E-Mail Handling, Travel Planning',
      'Data Entry': 'Spreadsheets, Transcription, Inventory Lists',
    },
  ],
  [
    1400,
    'Business & Finance',
    {
      Accounting: 'Bookkeeping, Payroll, Sales Tax, Financial Statements',
      'Business Planning': 'Business Plans, Market Research, Pricing',
    },
  ],
  [
    1200,
    'Sales & Marketing',
    {
      'Digital Marketing': 'Social Media, Search Engine Optimization, Advertising Campaigns, E-Mail Marketing',
      'Public Relations': 'Press Releases, Event Promotion',
    },
  ],
  [
    1700,
    'Engineering & Architecture',
    {
      Architecture: 'Floor Plans, Building Permits, Landscape Design',
      'Product Engineering': 'CAD Drawing, Prototyping, Joinery Drawings',
    },
  ],
  [
    1500,
    'Legal',
    {'Contracts & Agreements': 'Contract Review, Terms of Service', 'Intellectual Property': 'Trademarks'},
  ],
  [
    2000,
    'Education & Training',
    {'Course Design': 'E-Learning, Workshops', Tutoring: 'Language Lessons, Software Training'},
  ],
  [1900, 'Other', {}],
];

export const categories: Level[] = tree.map(([id, name]) => ({id, name, slug: slugOf(name).replace('-and-', '-')}));

/**
 * Counts from one within each category: "Mobile Apps", the second in category 100, gets 102. A
 * category without subcategories adds nothing.
 */
export const subCategories: SubCategory[] = tree.flatMap(([categoryId, , subs]) =>
  Object.keys(subs).map((name, index) => ({id: categoryId + index + 1, name, slug: slugOf(name), categoryId})),
);

/**
 * Two digits for the place follow the subcategory's id: "Packaging", third in subcategory 201,
 * gets 20102. A subcategory can thus hold a hundred skills before its ids run into the next one.
 * Names are split at a comma and a space, so a skill's name cannot contain these.
 */
export const skills: Skill[] = tree.flatMap(([categoryId, , subs]) =>
  Object.values(subs).flatMap((names, index) =>
    names.split(', ').map((name, place) => ({
      id: (categoryId + index + 1) * 100 + place,
      name,
      slug: slugOf(name),
      subCategoryId: categoryId + index + 1,
    })),
  ),
);

/**
 * An unknown id gives an empty name instead of an error.
 */
export const nameOf = (levels: Level[], id: number) => levels.find((level) => level.id === id)?.name ?? '';
/**
 * Compares the whole name without regard to case. An unknown skill gives undefined, which the
 * caller has to handle.
 */
export const findSkill = (name: string) => skills.find((skill) => skill.name.toLowerCase() === name.toLowerCase());
