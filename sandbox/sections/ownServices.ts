/*
 * Lets freelancers read, create and edit the services they offer, and pick portfolio items and
 * resource titles for them. A profile holds services in two lists, `services` for published ones
 * and `drafts` for the others, and the list a service is in is the sole record of its state.
 * Creating and editing share `saveService`: it checks the request, builds a complete new record
 * and then puts it in the list that SaveAsDraft asks for. An edit replaces the whole record, with
 * the old one lending its id and, where nothing new was uploaded, its picture and resume.
 */
import {z} from 'zod';
import {filled, flag, id, text} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import {keepAddress, originMark, type Account} from '../state/accounts';
import {checkOwnGroup, filesOfGroup} from '../state/files';
import type {State} from '../state/state';
import {attachedPortfolio} from '../world/freelancers';
import {newId, pageOf} from '../world/jobRules';
import {toHtml} from '../world/jobs';
import {matchesSearch, ownProfile} from '../world/people';
import type {Freelancer, PortfolioItem, Service} from '../world/records';
import {picture} from './account';
import {Classification, readClassification, skillRows} from './classification';

const resourceTitles = [
  'Art Director',
  'Bookkeeper',
  'Brand Designer',
  'Copywriter',
  'Graphic Designer',
  'Illustrator',
  'Interior Designer',
  'Mobile Developer',
  'Packaging Designer',
  'Project Manager',
  'Video Editor',
  'Virtual Assistant',
  'Web Designer',
  'Web Developer',
];

/**
 * Shared by saving and updating; the update route adds ServiceID. IndustryIds has to be sent but
 * can only be an empty array, since no value satisfies `never`.
 */
const serviceFields = {
  ...Classification,
  Description: text.min(300),
  DescriptionGroupID: id,
  DescriptionHtml: filled,
  FreelancerID: id,
  IndustryIds: z.array(z.never()),
  PortfolioIds: z.array(id),
  Rate: z.number().min(5),
  SaveAsDraft: flag,
  ServiceName: filled,
  ServiceThumbnail: z
    .strictObject({FileUploadDTO: z.strictObject(picture).omit({LocalPath: true, UploadBy: true})})
    .nullable(),
  MinBudget: z.number().min(25).optional(),
  IsDedicatedResource: z.literal(true).optional(),
  DedicatedResource: z
    .strictObject({
      DedicatedResourceName: filled,
      MinimumHiringDuration: z.literal([0, 3, 6, 12]),
      AttachmentGroupId: id,
    })
    .optional(),
};
type SentService = z.output<z.ZodObject<typeof serviceFields>>;

/**
 * Covers published services and drafts alike, but only those of the given profile, so somebody
 * else's service is refused as if it did not exist.
 */
const ownService = ({services, drafts}: Freelancer, serviceId: number) =>
  [...services, ...drafts].find((one) => one.id === serviceId) ?? refuse('This service does not exist.');

function readResource(
  state: State,
  account: Account,
  sent: NonNullable<SentService['DedicatedResource']>,
  old?: Service,
) {
  // Ownership is checked before the group is read, so a resume cannot be taken from another
  // account's upload.
  checkOwnGroup(state, account, sent.AttachmentGroupId, 'AttachmentGroupId');
  // The last file of the group wins. With no file there, the resume of the edited service stays; a
  // new service has none to fall back on and is refused below.
  const resume = filesOfGroup(state, sent.AttachmentGroupId).at(-1) ?? old?.resource?.resume;
  return {
    name: sent.DedicatedResourceName,
    months: sent.MinimumHiringDuration,
    resume: resume ?? refuse('A dedicated resource needs a resume.'),
  };
}

/** `old` is the stored service when one is being edited. */
function saveService(state: State, account: Account, origin: string, sent: SentService, old?: Service) {
  // Without `old` this creates a service. On an update, `old` must be the very object held in the
  // profile, because it is found again below by identity.
  const profile = ownProfile(state, account);
  if (sent.FreelancerID !== account.id) refuse('This profile belongs to somebody else.');
  // A service is either a dedicated resource, with both of its fields, or has a minimum budget.
  // MinBudget 25 alone passes; adding DedicatedResource to it, or sending neither, is refused.
  if (!sent.IsDedicatedResource !== !sent.DedicatedResource || !sent.DedicatedResource === !sent.MinBudget)
    refuse('body: needs either MinBudget, or IsDedicatedResource with DedicatedResource');
  if (sent.Skills.length < 5) refuse('Please select at least 5 skills.');
  // One foreign or unknown portfolio id refuses the whole request.
  if (sent.PortfolioIds.some((itemId) => !profile.portfolio.some((item) => item.id === itemId)))
    refuse('PortfolioIds: there is no such item');
  checkOwnGroup(state, account, sent.DescriptionGroupID, 'DescriptionGroupID');

  const thumbnail = sent.ServiceThumbnail?.FileUploadDTO.FilePath;
  // A missing picture or resume refuses while this object is being built, before either list is
  // touched. The id comes last, so such a refusal uses up no new one. The server's own address is
  // swapped for a mark in the html.
  const service: Service = {
    ...readClassification(sent),
    name: sent.ServiceName,
    description: sent.Description,
    html: sent.DescriptionHtml.replaceAll(origin, originMark),
    hourlyRate: sent.Rate,
    minimumBudget: sent.MinBudget ?? 0,
    cover: thumbnail ? keepAddress(thumbnail, origin) : (old?.cover ?? refuse('A service needs a picture.')),
    portfolioIds: sent.PortfolioIds,
    resource: sent.DedicatedResource && readResource(state, account, sent.DedicatedResource, old),
    id: old?.id ?? newId(state),
  };

  // The first list receives the service and the second must no longer hold it.
  const [list, otherList] = sent.SaveAsDraft ? (['drafts', 'services'] as const) : (['services', 'drafts'] as const);
  profile[otherList] = profile[otherList].filter((one) => one !== old);
  const place = profile[list].findIndex((one) => one === old);
  // An edit within the same list keeps its position. A new service, or one that moves between the
  // lists, is not found there (place -1) and goes to the end: publishing a draft with three
  // services listed puts it at index 3.
  profile[list][place < 0 ? profile[list].length : place] = service;
}

/**
 * One row shape for both the portfolio list and the items attached to a service.
 */
const portfolioRow = (item: PortfolioItem) => ({
  PortfolioID: item.id,
  PortfolioName: item.name,
  PortfolioCoverImage: item.cover,
});

export const ownServiceRoutes = [
  route('GET profile/getservicedetails/{id}', {who: 'freelancer', path: {id}}, ({state, account, path}) => {
    const profile = ownProfile(state, account);
    const service = ownService(profile, path.id);
    // The three resource keys are left out of the answer altogether when the service has no
    // dedicated resource.
    const {resource} = service;
    return {
      Data: {
        ServiceName: service.name,
        Description: service.description,
        DescriptionHtml: service.html ?? toHtml(service.description),
        CategoryID: service.categoryId,
        SubCategoryID: service.subCategoryId,
        MinRate: service.hourlyRate,
        MinBudget: service.minimumBudget,
        ServiceCoverImage: service.cover,
        IsPublished: profile.services.includes(service),
        Skills: skillRows(service.skills),
        PortfolioDetails: attachedPortfolio(profile, service).map(portfolioRow),
        ...(resource && {
          DedicatedResourceName: resource.name,
          MinimumHiringDuration: resource.months,
          ResumeFile: resource.resume,
        }),
      },
    };
  }),

  route('POST profile/saveservice', {who: 'freelancer', body: serviceFields}, ({state, account, origin, body}) =>
    saveService(state, account, origin, body),
  ),

  route(
    'POST profile/updateservice',
    {who: 'freelancer', body: {...serviceFields, ServiceID: id}},
    ({state, account, origin, body}) =>
      saveService(state, account, origin, body, ownService(ownProfile(state, account), body.ServiceID)),
  ),

  route(
    'GET profile/portfolios/{ruvoId}/{page}/10',
    {who: 'freelancer', path: {ruvoId: id, page: id}, query: {visibility: z.literal('1')}},
    ({state, account, path}) => {
      if (path.ruvoId !== account.id) refuse('This profile belongs to somebody else.');
      const {portfolio} = ownProfile(state, account);
      // The count covers the whole portfolio, not just the page that was asked for, so a client
      // can tell how many pages there are.
      return {
        PublishedCount: portfolio.length,
        PublishedPortfolios: pageOf(portfolio, path.page, 10).map(portfolioRow),
      };
    },
  ),

  route('GET profile/getresourcetitles', {who: 'freelancer', query: {query: text}}, ({query}) => ({
    Data: resourceTitles.filter((title) => matchesSearch(title, query.query)).map((Key) => ({Key})),
  })),
];
