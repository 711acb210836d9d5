/*
 * Adds two draft services and four pairs of feedback to a world that already holds its freelancers
 * and invoices. seedProfiles runs both steps, which change the world in place and return nothing.
 * The records are found by fixed ids, so they must exist before it is called, and the feedback
 * dates are counted back from the given day.
 */
import {day} from '../state/clock';
import {service, sharedFile} from './freelancers';
import type {World} from './records';

// Nothing here is published, so searches, profiles and ratings are the same with and without it.

function addDrafts({freelancers}: World) {
  // This draft is later tied to a portfolio piece, while the second one has none and carries a
  // person's resource details instead.
  const packaging = service(
    60103,
    'Packaging for small batches',
    'botanical-prints',
    70,
    600,
    ['Packaging', 'Brand Identity', 'Print Design', 'Logo Design', 'Die Lines', 'Foil Stamping'],
    'Labels, sleeves and boxes for roasters, brewers and bakers who make a few hundred of a thing. I design for the printers you can afford: one or two colors, stock sizes, and a label that you can change for the next batch yourself.\n\nYou get the die lines, a printed mock-up by post, and my company on the call with your printer.',
  );
  const designer = service(
    60104,
    'Graphic Designer',
    'brand-guide',
    40,
    0,
    ['Print Design', 'Menu Design', 'Brochures', 'Packaging', 'Logo Design'],
    'Inês has worked beside me for four years and sets most of the menus and brochures that leave the studio. She is quick with long documents, exact with color, and talks to printers in their own language.\n\nShe joins your team for a few days a week, works in your files and your tools, and writes in Portuguese, Spanish and English.',
  );
  // The name shown and the stored path are separate arguments, so the file can appear under a name
  // of its own.
  const resume = sharedFile(96301, 'Inês Carvalho.pdf', 'files/showroom-brief.pdf', 21800);
  // Replaces the whole list, so drafts set earlier for this freelancer would be lost. Throws when
  // the freelancer is missing.
  freelancers.find(({ruvoId}) => ruvoId === 2001)!.drafts = [
    {...packaging, portfolioIds: [70102]},
    {...designer, portfolioIds: [], resource: {name: 'Inês Carvalho', months: 6, resume}},
  ];
}

/** Between Helena and Tomás. The job of 700015 and 700016 is in arbitration. */
function addFeedback({invoices}: World, today: number) {
  // Both sides of an invoice share one verdict, date and status. The statuses are waiting and
  // hidden; the rating figures count published feedback only. A seed set to published would change
  // the ratings of both people.
  const seeds = [
    {
      id: 700109,
      given: {isGood: true, date: today - 2 * day, status: 'waiting'},
      toTomas:
        'We disagreed about the price of the garden plan, never about the plan. Tomás walked the site twice, found room for a terrace where we had seen only a slope, and explained every decision to the builder himself. The drawings were so clear that the quotes we got were within five percent of each other.',
      toHelena:
        'Helena knows what she wants and says so early. She sent photos and measurements before I had asked for them, answered every question the same day, and was fair when we had to sort out the invoice. I would gladly draw for her again.',
    },
    {
      id: 700013,
      given: {isGood: true, date: today - 84 * day, status: 'hidden'},
      toTomas: 'Good, as always.',
      toHelena: '',
    },
    {
      id: 700015,
      given: {isGood: false, date: today - day, status: 'waiting'},
      toTomas: 'The texts came a week late, and half of them were about the wrong lamps.',
      toHelena: 'The list of lamps changed three times after I had started.',
    },
    {
      id: 700016,
      given: {isGood: true, date: today - 33 * day, status: 'hidden'},
      toTomas: 'The second batch was better.',
      toHelena: 'Paid promptly.',
    },
  ] as const;
  for (const {id, given, toTomas, toHelena} of seeds) {
    // A missing invoice makes the next line throw, so the ids must match seeded invoices.
    const invoice = invoices.find((one) => one.id === id)!;
    // Each side gets its own copy of the shared values, so changing one later leaves the other
    // alone. The employer's entry holds the text about the freelancer, and the other way round.
    invoice.feedback = {employer: {...given, comment: toTomas}, freelancer: {...given, comment: toHelena}};
  }
}

/**
 * The two steps do not depend on each other, but both need the world's freelancers and invoices in
 * place.
 */
export function seedProfiles(world: World, today: number) {
  addDrafts(world);
  addFeedback(world, today);
}
