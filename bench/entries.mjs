// What the benchmark measures in the browser, and the goals. A goal is a ratio to the same figure of the blank app,
// unless it is `absolute`. The blank app has no taps, so the figures of a tap are not compared with it.

const byId = (testID) => `[data-testid=${testID}]`;
const longConversation = 'text=Then Bob goes to meals';

const signedInStart = {code: {max: 2.2}, time: {max: 1.6}, heapAtRest: {max: 1.6}};
const scrolling = {frames: {min: 0.95}, blank: {max: 0, absolute: true}, heapAfterScrolling: {max: 2.5}};

/**
 * `way` is tapped before the measurement and `tap` starts it; without `tap` it starts with the page. It ends when
 * `ready` is on the screen. With `scrollTo`, the list is then scrolled to that row, its 200th, or to its end.
 */
export const entries = {
  blank: {
    title: 'blank app',
    build: 'floor',
    ready: byId('row'),
    scrollTo: 'text=Row 199 with',
  },
  welcome: {
    title: 'start to the welcome screen',
    ready: byId('ActionLogin'),
    goals: {code: {max: 1.3}, time: {max: 1}, longTasks: {max: 1}},
  },
  employer: {
    title: 'signed-in start to the first freelancer',
    user: 'helena',
    ready: byId('ViewFL0'),
    scrollTo: byId('ViewFL199'),
    goals: {...signedInStart, ...scrolling},
  },
  freelancer: {
    title: 'signed-in start to the first job',
    edition: 'freelancer',
    user: 'tomas',
    ready: byId('ViewJob0'),
    scrollTo: byId('ViewJob199'),
    goals: {...signedInStart, ...scrolling},
  },
  talent: {
    title: 'tap on "Find Talent" to the first freelancer',
    user: 'helena',
    way: [byId('TabHire')],
    tap: byId('TabFindTalent'),
    ready: byId('ViewFL0'),
  },
  profile: {
    title: 'tap on a freelancer to the first service',
    user: 'helena',
    tap: byId('ViewFL0'),
    ready: byId('ViewSRItem0'),
  },
  jobs: {
    title: 'tap on "Hire" to the first posted job',
    user: 'helena',
    tap: byId('TabHire'),
    ready: byId('ViewJob0'),
  },
  quotes: {
    title: 'tap on a job to the first of its 200 quotes',
    user: 'helena',
    way: [byId('TabHire')],
    tap: 'text=Menu and sign for Café Éloïse',
    ready: byId('ViewQuote0'),
    scrollTo: byId('ViewQuote199'),
    goals: scrolling,
  },
  thread: {
    title: 'tap on a conversation to the newest of its 500 messages',
    edition: 'freelancer',
    user: 'jack',
    way: [byId('TabMessages')],
    tap: longConversation,
    ready: `${byId('ListThread')} [data-group] > :last-child ${byId('TextParagraph')}`,
  },
  unfolded: {
    title: 'tap that unfolds the 500 messages',
    edition: 'freelancer',
    user: 'jack',
    way: [byId('TabMessages'), longConversation],
    tap: byId('ActionShowAllMessages'),
    // A folded thread has seven rows at most.
    ready: `${byId('ListThread')} [data-group] > :nth-child(8)`,
    scrollTo: `${byId('ListThread')} [data-group] >> nth=20`,
    goals: scrolling,
  },
  cards: {
    title: "the blank app's cards in our own list",
    build: 'gallery',
    path: '/#bench/List',
    ready: byId('row'),
    scrollTo: 'text=Row 199 with',
    goals: scrolling,
  },
  screens: {
    title: 'opening and closing 30 screens three times',
    user: 'helena',
    ready: byId('ViewFL0'),
    screens: 30,
    goals: {heapGrowth: {max: 5, absolute: true}},
  },
};

export const phoneGoals = {bytecode: {max: 4.5}, startModules: {max: 1000, absolute: true}};
