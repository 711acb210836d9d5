// TypeScript's libraries, Node and browsers all offer these, so nothing but a phone would notice that they are missing.

const browserGlobals = `
  window document navigator location history screen localStorage sessionStorage indexedDB crypto matchMedia
  getComputedStyle getSelection addEventListener removeEventListener open close confirm prompt DOMParser Image Audio
  Notification Worker BroadcastChannel IntersectionObserver MutationObserver ResizeObserver`;
/**
 * These stay apart from the browser globals because their report differs: those names are sent to
 * a .web file, while these get the plain notOnPhones message. A name added here after a blank
 * becomes one more entry of no-restricted-globals.
 */
const missingGlobals = 'Iterator FinalizationRegistry WebAssembly SharedArrayBuffer Atomics Buffer';
/**
 * Each value is a blank-separated list of members that the rule below flattens into object and
 * property pairs: Promise gives one pair for try and one for withResolvers. The object is matched
 * by its written name, as in Object.groupBy.
 */
const missingStatics = {
  Array: 'fromAsync',
  Intl: 'DisplayNames DurationFormat ListFormat Locale PluralRules RelativeTimeFormat Segmenter supportedValuesOf',
  Map: 'groupBy',
  Object: 'groupBy',
  Promise: 'try withResolvers',
  RegExp: 'escape',
};

/**
 * Trimming comes first because browserGlobals starts with a line break, which would otherwise give
 * an empty first name. 'try withResolvers' becomes ['try', 'withResolvers'].
 */
const words = (list) => list.trim().split(/\s+/);
/**
 * Stands alone as a message and also opens the toSorted one, so it must remain a whole sentence.
 */
const notOnPhones = 'Hermes does not have it.';
/**
 * Used for Date.parse and for new Date with one template literal as its argument. A variable or a
 * quoted string in that place is not matched.
 */
const useParseDate = 'Hermes parses only ISO and RFC dates: use parseDate from foundation/helpers.';

/** Rules for the code that runs on Hermes. */
module.exports = {
  files: ['src/**', 'index.ts'],
  // The rich-text editor is a DOM component: it runs in a web view.
  ignores: ['**/*.web.*', '**/*.test.*', 'src/testing/**', '**/RichEditor.tsx', '**/flattenTables.ts'],
  rules: {
    'no-restricted-globals': [
      'error',
      ...words(browserGlobals).map((name) => ({name, message: 'Browser APIs belong in a .web file of platform.'})),
      ...words(missingGlobals).map((name) => ({name, message: notOnPhones})),
    ],
    'no-restricted-properties': [
      'error',
      {property: 'toSorted', message: `${notOnPhones} Use [...list].sort().`},
      {object: 'Date', property: 'parse', message: useParseDate},
      ...Object.entries(missingStatics).flatMap(([object, names]) =>
        words(names).map((property) => ({object, property, message: notOnPhones})),
      ),
    ],
    'no-restricted-syntax': [
      'error',
      {
        // map.values().filter(…), but not Object.values(record).filter(…)
        selector:
          'MemberExpression[property.name=/^(drop|every|filter|find|flatMap|forEach|map|reduce|some|take|toArray)$/]' +
          '[object.callee.property.name=/^(entries|keys|matchAll|values)$/]:not([object.callee.object.name="Object"])',
        message: 'Hermes has no iterator helpers: spread the iterator into an array first.',
      },
      {selector: 'Literal[regex.flags=/v/]', message: 'Hermes does not have the v flag.'},
      {
        selector: 'NewExpression[callee.name="Date"][arguments.length=1] > TemplateLiteral',
        message: useParseDate,
      },
    ],
  },
};
