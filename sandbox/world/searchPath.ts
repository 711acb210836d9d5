import {refuse} from '../frame/refuse';
import {categories, skills, subCategories} from './categories';

const keys = [
  'c',
  'sc',
  'ssc',
  'earnings',
  'emps',
  'trans',
  'empearn',
  'bud',
  'minspend',
  'maxquotes',
  'show',
  'hiredstatus',
  'tags',
  'skill',
  'pg',
  'srt',
  'leadType',
] as const;
type Key = (typeof keys)[number];

export interface SearchPath {
  /** The values of each key, in path order. */
  values: Partial<Record<Key, string[]>>;
  places: string[];
  text: string;
  page: number;
  /** Set if the path names one. */
  category?: (typeof categories)[number];
  subCategory?: (typeof subCategories)[number];
  skill?: (typeof skills)[number];
}

/** In the path, the spaces of a search text are hyphens. */
const readText = (value: string) =>
  decodeURIComponent(value)
    .replaceAll(/%2f/gi, '/')
    .replaceAll(/%255c/gi, '\\')
    .replace(/--|-/g, (found) => (found === '-' ? ' ' : '-'));

/** Parses "/d/jobs/c/design-art/bud/hrly/skill/logo-design/pg/2/". */
export function readSearchPath(path: string, start: '/d/freelancers' | '/d/jobs'): SearchPath {
  const wrong = (reason: string) => refuse(`query: the search path "${path}" ${reason}`);
  if (!`${path}/`.startsWith(`${start}/`)) wrong(`must begin with ${start}`);
  if (!path.endsWith('/')) wrong('must end with "/"');
  const parts = path
    .slice(start.length + 1, -1)
    .split('/')
    .filter(Boolean);
  const values: SearchPath['values'] = {};
  const places: string[] = [];
  while (parts.length) {
    const part = parts.shift()!;
    if (!(keys as readonly string[]).includes(part)) places.push(part);
    else if (parts.length) (values[part as Key] ??= []).push(parts.shift()!);
    else wrong(`has nothing after "${part}"`);
  }
  if (places.length > 3) wrong('names more than three places');
  const find = <T extends {slug: string}>(rows: T[], key: Key) => {
    const slug = values[key]?.[0];
    return slug === undefined ? undefined : (rows.find((row) => row.slug === slug) ?? wrong(`has no ${key} "${slug}"`));
  };
  const category = find(categories, 'c');
  const subCategory = find(
    subCategories.filter(({categoryId}) => categoryId === category?.id),
    'sc',
  );
  return {
    values,
    places,
    text: readText(values.skill?.[0] ?? ''),
    page: Number(values.pg?.[0] ?? 1),
    category,
    subCategory,
    skill: find(
      skills.filter(({subCategoryId}) => subCategoryId === subCategory?.id),
      'ssc',
    ),
  };
}

/** "25k+" as 25000. */
export const readStep = (code = '0') => Number(code.replace('+', '').replace('k', '000'));
