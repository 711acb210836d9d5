/*
 * Answers read-only look-ups from fixed lists: countries and states, places, choices for the job
 * form, categories and skills. The handlers change no state; they filter or map imported arrays or
 * the local address table and give the fields the names used in the reply. Finding a place can
 * take two calls: the suggestions hand out a key such as place-3, and the details turn that key,
 * or a position, back into an address. Skill searches run in two directions, looking either for
 * the query in a skill's name or for a skill's words in a longer text.
 */
import {id, text} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import {countries, states, timeZones} from '../state/places';
import {budgets, durations, weeklyHours} from '../world/budgets';
import {findSkill, skills, subCategories} from '../world/categories';

/** The addresses known to the place look-up: number, street, city, state, country, postal code, position. */
const addresses = [
  ['412', 'Congress Avenue', 'Austin', 'Texas', 'United States', '78701', 30.27, -97.74],
  ['1801', 'Blake Street', 'Denver', 'Colorado', 'United States', '80202', 39.75, -105],
  ['60', 'Beacon Street', 'Boston', 'Massachusetts', 'United States', '02108', 42.36, -71.06],
  ['350', 'Fifth Avenue', 'New York', 'New York', 'United States', '10118', 40.75, -73.99],
  ['28', 'Gokomachi-dori', 'Kyoto', 'Kyoto', 'Japan', '604-8062', 35, 135.77],
  ['44', 'Lange Reihe', 'Hamburg', 'Hamburg', 'Germany', '20099', 53.56, 10.01],
  ['120', 'Rua das Flores', 'Porto', 'Porto', 'Portugal', '4050-265', 41.14, -8.61],
  ['31', 'Capel Street', 'Dublin', 'Leinster', 'Ireland', 'D01 K2F7', 53.35, -6.27],
] as const;

/**
 * Builds the line that is both searched and shown, such as "60 Beacon Street, Boston,
 * Massachusetts, United States". The postal code is left out, so typing 02108 suggests nothing.
 */
const written = ([number, street, city, state, country]: (typeof addresses)[number]) =>
  `${number} ${street}, ${city}, ${state}, ${country}`;

/**
 * Runs parallel to the first six columns of an address, because the details route pairs them by
 * index: index 5 gives postal_code and 78701 for Austin. Reordering one list alone would mislabel
 * the parts.
 */
const types = ['street_number', 'route', 'locality', 'administrative_area_level_1', 'country', 'postal_code'];

/**
 * Ignores case and trims the searched words. Blank words match every name, since any string
 * contains the empty one.
 */
const has = (name: string, words: string) => name.toLowerCase().includes(words.trim().toLowerCase());

/** What people type, and what the marketplace calls that skill. */
const betterNames = new Map([
  ['js', 'JavaScript'],
  ['reactjs', 'React'],
  ['logo', 'Logo Design'],
  ['branding', 'Brand Identity'],
  ['accounting', 'Bookkeeping'],
]);

/**
 * The matchingskills route searches the keyword for words of the skill's name, skipping words of
 * three letters or fewer: "New logo for a bakery" finds a skill named "Logo Design" through
 * "logo".
 */
export const lookupRoutes = [
  route('GET accounts/getcountrylist', {who: 'user'}, () => countries.map(({Id, Name}) => ({Id, Name}))),
  route('GET accounts/getstatelistforcountry', {who: 'user', query: {countryId: id}}, ({query}) =>
    states.filter(({countryId}) => countryId === query.countryId).map(({Id, Name}) => ({Id, Name})),
  ),

  route('GET ruvoutility/getplacesuggestions', {who: 'user', query: {query: text}}, ({query}) => ({
    Suggestions: addresses.flatMap((address, index) =>
      has(written(address), query.query) ? [{Key: `place-${index + 1}`, Value: written(address)}] : [],
    ),
  })),
  route(
    'GET ruvoutility/getplacedetails',
    {who: 'user', query: {placeId: text.optional(), lat: text.optional(), lng: text.optional()}},
    ({query: {placeId, lat, lng}}) => {
      // Compares plain degrees, which is enough for ranking. Without lat or lng the result is NaN,
      // which sort treats as a tie, so the first address wins.
      const distance = ([, , , , , , y, x]: (typeof addresses)[number]) => Math.hypot(Number(lat) - y, Number(lng) - x);
      // Keys count from 1, so place-3 becomes index 2, the Boston entry. The table is copied
      // before sorting because sort works in place and would change which address a key means.
      const address = placeId
        ? addresses[Number(placeId.replace('place-', '')) - 1]
        : [...addresses].sort((one, other) => distance(one) - distance(other))[0];
      // Reached with a key outside the table, such as place-9, or one without a number.
      if (!address) return refuse('placeId: there is no such place');
      return {AddressComponents: types.map((type, index) => ({Types: [type], LongName: address[index]}))};
    },
  ),

  route('GET jobs/timezones', {who: 'user'}, () => ({Data: timeZones})),
  route('GET jobs/projectbudget', {who: 'employer'}, () => ({Data: budgets})),
  route('GET jobs/projectduration', {who: 'employer'}, () => ({Data: durations})),
  route('GET jobs/hoursperweek', {who: 'employer'}, () => ({Data: weeklyHours})),

  route(
    'PUT jobs/matchingskills/',
    {who: 'user', body: {CategoryId: id, SubCategoryId: id, Keyword: text}},
    ({body}) => ({
      Data: skills
        .filter(({name}) => name.split(' ').some((word) => word.length > 3 && has(body.Keyword, word)))
        .slice(0, 10)
        .map(({name, id: skillId}) => ({Key: name, Value: String(skillId)})),
    }),
  ),
  route('GET MS/search/services/allsubcategory/{categoryId}', {who: 'user', path: {categoryId: id}}, ({path}) => ({
    Data: subCategories
      .filter(({categoryId}) => categoryId === path.categoryId)
      .map(({id: Id, name}) => ({Id, Key: name})),
  })),
  route(
    'GET MS/search/services/allsubsubcategory/{categoryId}/{subCategoryId}',
    {who: 'user', path: {categoryId: id, subCategoryId: id}},
    ({path}) => ({
      Data: skills
        .filter(({subCategoryId}) => subCategoryId === path.subCategoryId)
        .map(({id: Id, name}) => ({Id, Key: name})),
    }),
  ),
  route('GET MS/search/services/jobsuggestedskills', {who: 'user', query: {query: text}}, ({query}) => ({
    Data: skills
      .filter(({name}) => has(name, query.query))
      .slice(0, 10)
      .map(({name, id: skillId}) => ({Key: name, Value: skillId})),
  })),
  route('GET search/reassignedmatchingskill', {who: 'user', query: {query: text}}, ({query}) => {
    // Aliases are matched trimmed and in lower case, so " JS " becomes JavaScript; other queries
    // go to findSkill as typed.
    const skill = findSkill(betterNames.get(query.query.trim().toLowerCase()) ?? query.query);
    return skill ? {Key: skill.name, Value: skill.id} : {};
  }),
];
