// The marketplace's records, as plain JSON. Dates are milliseconds, amounts are US dollars. Employers and freelancers
// are referred to by account id (`employerId`, `ruvoId`).

export interface SharedFile {
  FileID: number;
  FileName: string;
  FileSize: number;
  FileURL: string;
}

export interface Service {
  id: number;
  name: string;
  description: string;
  /** Set only when the description has markup of its own. */
  html?: string;
  categoryId: number;
  subCategoryId: number;
  skills: string[];
  hourlyRate: number;
  minimumBudget: number;
  cover: string;
  /** Defaults to the portfolio items that share a skill with the service. */
  portfolioIds?: number[];
  /** Makes it a dedicated resource, whose position is `name`. `months` is the minimum hire; 0 is ongoing. */
  resource?: {name: string; months: number; resume: SharedFile};
}

export interface PortfolioItem {
  id: number;
  name: string;
  cover: string;
  files: {type: 'image' | 'text' | 'music' | 'excel'; FileURL: string; FileName: string; FileType: string}[];
  skills: string[];
}

/** Earnings from before the stored invoices, so that nobody starts at zero. */
interface EarlierWork {
  lastYear: number;
  allTime: number;
  employers: number;
  invoices: number;
  highest: number;
  /** Percent; 0 while nobody has left feedback. */
  feedback: number;
}

export interface Freelancer {
  ruvoId: number;
  /** For a freelancer with an account, its name, picture, location and verification override these. */
  name: string;
  picture: string;
  city: string;
  region: string;
  country: string;
  timeZoneId: number;
  isVerified: boolean;
  membership: string;
  allowsWhatsApp: boolean;
  joined: number;
  tagline: string;
  bio: string;
  workTerms: string;
  isCompany: boolean;
  since: number;
  team: {ID: number; Name: string; Title: string; ImagePath: string; ResumePath?: string}[];
  files: SharedFile[];
  video: string;
  website: string;
  linkedIn?: string;
  facebook?: string;
  skills: string[];
  services: Service[];
  /** Unpublished services, which only their owner sees. */
  drafts: Service[];
  portfolio: PortfolioItem[];
  testimonials: {id: number; name: string; message: string}[];
  earlier: EarlierWork;
  /** Feedback on work from before the stored invoices. */
  earlierReviews?: {employer: string; picture: string; job: string; comment: string; date: number}[];
}

interface Question {
  date: number;
  /** The freelancer who asks, or 0 for the employer's answer. */
  ruvoId: number;
  html: string;
}

export interface Job {
  id: number;
  employerId: number;
  title: string;
  html: string;
  categoryId: number;
  /** 0 in the category "Other". */
  subCategoryId: number;
  skills: string[];
  files: SharedFile[];
  /** 0 standard, 1 featured, 2 advantage. */
  type: 0 | 1 | 2;
  posted: number;
  /** Time of the last activity, for sorting by "recent activity". */
  touched: number;
  /** Midnight UTC of the last day for quotes. */
  expires: number;
  review: 'waiting' | 'approved' | 'rejected';
  rejection?: {id: number; reason: string; detail: string};
  isClosed: boolean;
  isArchived: boolean;
  /** Archived by the marketplace after 90 days, its quotes cleared. */
  isSystemArchived: boolean;
  /** Ids of the look-up lists, 0 for none. */
  budget: {type: 0 | 1 | 2; rangeId: number; durationId: number; hoursId: number; minRate: number; maxRate: number};
  /** 0 everyone, 1 the marketplace's freelancers, 2 invited only. */
  privacy: 0 | 1 | 2;
  /** Names of countries, or of places that end in one; empty for anywhere. */
  countries: string[];
  timeZoneIds: number[];
  /** How it was posted: 0 new, 1 to invite, 2 to rehire, 3 featured, 4 advantage, 5 billing code, 6 by a freelancer. */
  action: number;
  needsTaxForm: boolean;
  questions: Question[];
  /** By reader id: the time up to which the question board was read. */
  boardRead: Record<number, number>;
  boardArchivedBy: number[];
}

/** A freelancer's relation to a job, apart from a quote. */
export interface Standing {
  jobId: number;
  ruvoId: number;
  invited?: number;
  hasDeclined?: boolean;
  watched?: number;
  match?: 'top' | 'good';
  isLeadRemoved?: boolean;
  isViewed?: boolean;
  isReported?: boolean;
}

export type AgreementKind = 'fixed_price' | 'hrly' | 'task_based' | 'recurring_price' | 'placeholder_bid';

export interface Terms {
  kind: AgreementKind;
  fees: 'fairSplit' | 'empAll';
  isVaultraRequired: boolean;
  /** Per week for hourly and task-based terms, in total for a fixed price. */
  vaultraMinimum: number;
  autopayDays: number;
  milestones: {MilestoneName: string; Amount: number; DueDate: string; BillingEndDate: string}[];
  team: {TeamMemberName: string; HoursPerWeek: number; RatePerHour: number; DueDate: string; BillingEndDate: string}[];
  payments: {
    Description: string;
    Frequency: 'Weekly' | 'BiWeekly' | 'Monthly' | 'Quarterly';
    Amount: number;
    DueDate: string;
    BillingEndDate: string;
  }[];
  scope: string;
  workIds: number[];
  files: SharedFile[];
  isPrivate: boolean;
}

export interface Quote {
  id: number;
  jobId: number;
  ruvoId: number;
  /** 3 hire accepted, 4 sent, 5 hired and not yet accepted, 15 hire cancelled, 17 declined by the freelancer. */
  status: 3 | 4 | 5 | 15 | 17;
  /**
   * What the freelancer is told instead: 2 job deleted, 7 declined, 20 job closed, 21 accepted automatically, 22 the
   * employer has left.
   */
  shownStatus?: 2 | 7 | 20 | 21 | 22;
  /** The member of the freelancer's team who sent it; by default the freelancer. */
  submitter?: {id: number; name: string};
  sent: number;
  /** Time of the last reply or change. */
  touched: number;
  selected?: number;
  accepted?: number;
  cancelled?: number;
  declined?: number;
  terms: Terms;
  isPremium: boolean;
  isNew: boolean;
  isShortlisted: boolean;
  isArchivedByEmployer: boolean;
  isPriority: boolean;
  isArchivedByFreelancer: boolean;
  notes: {date: number; authorId: number; text: string}[];
}

export interface Message {
  date: number;
  from: 'freelancer' | 'employer' | 'admin';
  html: string;
  files: SharedFile[];
}

export interface Conversation {
  jobId: number;
  ruvoId: number;
  messages: Message[];
  /** By reader id: the time up to which it was read. */
  read: Record<number, number>;
  archivedBy: number[];
  isEnded: boolean;
}

interface Milestone {
  id: number;
  name: string;
  amount: number;
  due: number;
  percentDone: number;
}

/** Created when a hire is accepted. */
export interface WorkRoom {
  jobId: number;
  ruvoId: number;
  quoteId: number;
  opened: number;
  touched: number;
  vaultra: number;
  /** The Vaultra funding that the freelancer requested. */
  requested: number;
  milestones: Milestone[];
  tasks: {id: number; title: string; due: number; isDone: boolean}[];
  /** Unread counts for each side. */
  news: Record<'employer' | 'freelancer', {messages: number; tasks: number; files: number}>;
  isCompleted: boolean;
  /** How it came to an end, other than by completing the work. */
  ending?: 'jobRemoved' | 'arbitration' | 'employerLeft';
  /** Somebody else of the employer's team works in it, so it is not among "WorkRooms I'm In". */
  isRunByColleague?: boolean;
  isDisputed: boolean;
  archivedBy: number[];
}

export interface InvoiceLine {
  ItemID: number;
  ItemDescription: string;
  Quantity: number;
  RatePerItem: number;
  Amount: number;
}

/** One team member's time on an hourly invoice. Hours are decimal: 1.5 is 1:30. */
export interface TrackedTime {
  memberId: number;
  name: string;
  picture: string;
  rate: number;
  /** What is billed. The freelancer may set it to something else than the sum of the tasks. */
  hours: number;
  maxHoursPerWeek: number;
  /** `day` 0 is Sunday. */
  tasks: {title: string; day: number; hours: number}[];
}

export interface Invoice {
  id: number;
  jobId: number;
  ruvoId: number;
  employerId: number;
  /** 0 miscellaneous, 1 milestones, 2 hourly, 4 recurring, 5 task based. */
  kind: 0 | 1 | 2 | 4 | 5;
  createdBy: 'freelancer' | 'employer';
  title: string;
  /** Defaults to the job's category. */
  categoryId?: number;
  /** The milestone or task that it bills. */
  milestoneId?: number;
  taskId?: number;
  /** A milestone's invoice that the freelancer has not sent yet: in no list, and only the freelancer can read it. */
  isDraft?: boolean;
  /** Kinds 1 and 4: the first line is the milestone or the recurring payment. Kind 2: one line for each of `team`. */
  lines: InvoiceLine[];
  team?: TrackedTime[];
  /** It carries forward the rest of this invoice, which was paid in part. The lines are the same. */
  parentId?: number;
  /** What was paid on the invoices that it carries forward; taken off the total. */
  previouslyPaid?: number;
  discount: number;
  /** The marketplace's fee on the line items, paid by the employer. */
  feePercent: number;
  handlingPercent: number;
  from: number;
  to: number;
  sent: number;
  autopay?: number;
  hasExtended?: boolean;
  /** The freelancer has declared the work delivered: the date can no longer be extended. */
  isAutopayLocked?: boolean;
  /** Why auto-pay did not happen: 1 too little in Vaultra, 2 identity not verified, 3 the payment failed. */
  autopayMiss?: 1 | 2 | 3;
  paid?: {date: number; amount: number; isAutomatic: boolean};
  /** A bank or wire transfer that has not arrived yet. */
  pending?: {date: number; amount: number};
  refunded?: number;
  /** The `RefundStatusID` of an arbitration: 3 blocks payment, 7 and 8 released the money. */
  arbitration?: 3 | 5 | 7 | 8 | 9;
  /** Rejected by the employer; the freelancer may send it again. */
  isRejected: boolean;
  /** Deleted by the employer who had created it; it stays in both lists. */
  isDeleted: boolean;
  /** Deleted by the freelancer: gone for both sides. Its milestone or task counts as billed. */
  isWithdrawn?: boolean;
  isDisputed: boolean;
  isPrivate: boolean;
  note: string;
  files: SharedFile[];
  purchaseOrder?: {id: number; number: string; files: SharedFile[]};
  archivedBy: number[];
  feedback: Partial<
    Record<
      'employer' | 'freelancer',
      {isGood: boolean; comment: string; date: number; status: 'waiting' | 'published' | 'hidden'}
    >
  >;
}

interface Tag {
  id: number;
  employerId: number;
  name: string;
  ruvoIds: number[];
}

export interface World {
  freelancers: Freelancer[];
  jobs: Job[];
  standings: Standing[];
  quotes: Quote[];
  conversations: Conversation[];
  rooms: WorkRoom[];
  invoices: Invoice[];
  favourites: {employerId: number; ruvoId: number; added: number}[];
  tags: Tag[];
  /** Files in work room folders; `ownerId` 0 is the folder shared by both sides. */
  folderFiles: {id: number; jobId: number; ownerId: number; added: number; file: SharedFile}[];
  /** By freelancer: the moderators' last decision about their posts on question boards. */
  boardModeration?: Record<number, 'removed' | 'removedAgain' | 'restored'>;
  profileReports: {employerId: number; ruvoId: number; comment: string}[];
  /** Employers who have to qualify before they can post another job. */
  unqualified: number[];
  /** Employers whose jobs need no review. */
  approvedAtOnce: number[];
}
