/*
 * Lets freelancers change their own profile (its texts, team, video and testimonials) and check a
 * text for words the marketplace disallows. Handlers that change something look the profile up by
 * the signed-in account and write to that stored object directly, so there is no separate save
 * step. Team changes are worked out by `changeTeam`, which stores the uploaded files and returns a
 * new list for the route to assign.
 */
import {z} from 'zod';
import {base64, filled, flag, id, text} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import type {Account} from '../state/accounts';
import {isPicture, newGroup, storeFile} from '../state/files';
import type {Marketplace} from '../state/marketplace';
import {newId} from '../world/jobRules';
import {ownProfile} from '../world/people';
import type {Freelancer} from '../world/records';

/** The marketplace wants contact and payment to stay on its own site. */
const disallowedWords = ['e-mail me', 'paypal', 'skype', 'telegram', 'western union'];

const File = z.strictObject({key: filled, value: z.base64().min(1)});
const Staff = z.strictObject({Name: text.max(25), Title: text.max(30), Picture: File, Resume: File.optional()});

/**
 * Optional fields that are left out keep their stored value. The three staff lists must hold at
 * least one entry when sent, so a client with nothing to change there omits them.
 */
const Overview = {
  ScreenName: text,
  FreelancerID: id,
  IsCompany: flag,
  Tagline: text.max(190).optional(),
  BioOrAboutCompany: text.min(300).max(3000).optional(),
  WorkTerm: text.max(2000).optional(),
  OpratingSince: z.union([z.literal(''), id]).optional(),
  FeaturedStaff: z.array(Staff).min(1).optional(),
  DeletedStaffMember: z.array(id).min(1).optional(),
  UpdatedFeaturedStaff: z
    .array(Staff.partial().extend({staffID: id}))
    .min(1)
    .optional(),
};

function changeTeam(
  market: Marketplace,
  account: Account,
  {team}: Freelancer,
  {FeaturedStaff = [], UpdatedFeaturedStaff = [], DeletedStaffMember = []}: z.output<z.ZodObject<typeof Overview>>,
) {
  // Each id is checked before a file is stored or the new list is built, so one unknown member
  // refuses the request with the team unchanged.
  for (const memberId of [...DeletedStaffMember, ...UpdatedFeaturedStaff.map(({staffID}) => staffID)])
    if (!team.some(({ID}) => ID === memberId)) refuse('This team member does not exist.');

  // Each file gets a group of its own, and the team member keeps only the resulting address.
  const store = (name: string, content: string) =>
    storeFile(market, newGroup(market.state, account), {name, type: '', content: Buffer.from(content, 'base64')})
      .FileURL;
  // Returns only the keys that were sent. Spread over a stored member it leaves the rest alone: an
  // update with just a Title keeps Name, ImagePath and ResumePath.
  const read = ({Name, Title, Picture, Resume}: Partial<z.output<typeof Staff>>) => ({
    ...(Name !== undefined && {Name}),
    ...(Title !== undefined && {Title}),
    ...(Picture && {ImagePath: store(isPicture(Picture.key) ? Picture.key : 'photo.jpg', Picture.value)}),
    ...(Resume && {ResumePath: store(Resume.key, Resume.value)}),
  });

  // Deletion wins when an id is both deleted and updated, because the filter runs before the
  // update is looked up. New members go to the end with fresh ids.
  return [
    ...team
      .filter(({ID}) => !DeletedStaffMember.includes(ID))
      .map((member) => ({...member, ...read(UpdatedFeaturedStaff.find(({staffID}) => staffID === member.ID) ?? {})})),
    ...FeaturedStaff.map((member) => ({ID: newId(market.state), Name: '', Title: '', ImagePath: '', ...read(member)})),
  ];
}

const Testimonial = {ReviewerName: filled.min(4).max(50), TestimonialMessage: filled.max(1000)};

/**
 * Searches the given profile only, so the id of another freelancer's testimonial is refused like
 * an unknown one.
 */
const testimonialOf = ({testimonials}: Freelancer, testimonialId: number) =>
  testimonials.find((one) => one.id === testimonialId) ?? refuse('This testimonial does not exist.');

export const ownProfileRoutes = [
  route('PUT profile/updateprofile', {who: 'freelancer', body: Overview}, ({market, state, account, body}) => {
    if (body.FreelancerID !== account.id) refuse('This profile belongs to somebody else.');
    const profile = ownProfile(state, account);
    // Runs before the other assignments because it can refuse; a bad team then leaves the texts as
    // they were.
    profile.team = changeTeam(market, account, profile, body);
    profile.isCompany = body.IsCompany;
    profile.tagline = body.Tagline ?? profile.tagline;
    profile.bio = body.BioOrAboutCompany ?? profile.bio;
    profile.workTerms = body.WorkTerm?.replaceAll('\n', '<br />') ?? profile.workTerms;
    profile.since = Number(body.OpratingSince ?? profile.since);
  }),

  route('PUT profile/updateembeddedvideo', {who: 'freelancer', body: filled.max(500)}, ({state, account, body}) => {
    if (body.includes('private')) refuse('This video is private.');
    ownProfile(state, account).video = body;
  }),

  route('POST profile/finddisallowedwords', {who: 'freelancer', body: base64}, ({body}) => {
    // Hex digits must be upper case, as encodeURIComponent writes them: %2F passes and %2f is
    // refused.
    if (!/^([\w.!~*'()-]|%[\dA-F]{2})*$/.test(body)) refuse('body: must be URI-encoded');
    // The words are plain ASCII, so only their spaces are encoded.
    const checked = body.replaceAll('%20', ' ').toLowerCase();
    // Matches parts of words too, and answers in the order of the list, not of the text:
    // "Skype%20or%20PayPal" gives "paypal, skype".
    return disallowedWords.filter((word) => checked.includes(word)).join(', ');
  }),

  route('POST account/addtestimonial', {who: 'freelancer', body: Testimonial}, ({state, account, body}) => {
    const added = {id: newId(state), name: body.ReviewerName, message: body.TestimonialMessage};
    ownProfile(state, account).testimonials.unshift(added);
  }),

  route(
    'PUT account/updatetestimonial',
    {who: 'freelancer', body: {...Testimonial, ID: id}},
    ({state, account, body}) => {
      const testimonial = testimonialOf(ownProfile(state, account), body.ID);
      // Changing the object in place keeps its id and its position in the list.
      Object.assign(testimonial, {name: body.ReviewerName, message: body.TestimonialMessage});
    },
  ),

  route('DELETE account/deletetestimonial/{id}', {who: 'freelancer', path: {id}}, ({state, account, path}) => {
    const profile = ownProfile(state, account);
    const removed = testimonialOf(profile, path.id);
    profile.testimonials = profile.testimonials.filter((one) => one !== removed);
  }),
];
