/** The public questions about a job and the employer's answers. */
export interface QuestionBoard {
  /** Oldest first. */
  ProjectMessages: QnAMessage[];
  CanSendProjectMessage: boolean;
  /** HTML, or empty. */
  QuestionBlockedReason: string;
}

export interface QnAMessage {
  SenderType: 'Freelancer' | 'Employer';
  /** On an answer this is the job's `CompanyId`. */
  SenderId: number;
  SenderScreenName: string;
  /** HTML. */
  Message: string;
  /** Unique within a board, so it serves as the key. */
  DatePosted: number;
}

export enum ConversationType {
  /** Between the employer and one freelancer. */
  Job = 2,
  QuestionBoard = 3,
}

/** Milliseconds since 1970, as a number or as its digits. */
type Moment = number | string;

/** A row of the inbox, the archive or a search. */
export interface MessageSummary {
  JobId: number;
  JobTitle: string | null;
  /** The other party's id. `RuvoID` (for employers) and `CompanyID` (for freelancers) take precedence. */
  SenderId: number;
  RuvoID?: number | null;
  CompanyID?: number | null;
  SenderName: string | null;
  SenderImageUrl: string | null;
  ConversationType: ConversationType;
  /** The archive may leave it out. */
  IsMessageRead?: boolean | null;
  UnviewedMessageCount: number;
  /** The latest message, HTML for a board; in a search the whole message that matched. */
  MessageSnippet: string | null;
  LastMessageDate: Moment | null;
  /** In search results, the date of the message that matched. */
  DatePosted?: Moment | null;
}

export interface MessageFile {
  FileURL: string;
  FileName: string;
}

/** Only the sender's `…Identity` and `…ScreenIcon` are filled. */
export interface Message {
  /** Tells the messages of a thread apart. */
  FormattedDatePosted: Moment;
  /** HTML. */
  Message: string | null;
  FreelancerIdentity?: string | null;
  EmployerIdentity?: string | null;
  AdminIdentity?: string | null;
  FreelancerScreenIcon?: string | null;
  EmployerScreenIcon?: string | null;
  AdminScreenIcon?: string | null;
  AttachmentFileCount: number;
  Attachments: MessageFile[] | null;
}

export interface MessageThreadData {
  /** The whole conversation, oldest first. */
  ProjectMessages: Message[] | null;
  /** Says that a message costs bids; or empty. */
  ChargableMessageString: string | null;
  CanSendProjectMessage: boolean;
  /** HTML: why the user cannot write. */
  BlockedText: string | null;
  /** The job has file folders. */
  IsWorkroomCreated: boolean;
  /** False once the employer has ended the discussion. */
  IsConversationOpen: boolean;
  /** Sets the cost of a charged message: 5 bids for type 2, 4 bids for type 3, otherwise 3. */
  MembershipType: number;
  BidsAvailable: boolean;
}

export interface SentAttachment extends MessageFile {
  FileID: number;
  DateCreated: Moment | null;
  /** Year, month, day, hour, minute and second, joined by "-". */
  DateSent: string | null;
  SenderName: string | null;
}

export interface SentAttachments {
  AttachmentInfo: {Attachments: SentAttachment[] | null} | null;
  TotalCount: number;
}

/** A file in a job's private or public folder. A message sends it back whole, with the fields not listed here. */
export interface FolderFile extends MessageFile {
  PersonalFolderID: number;
}

export interface FolderFiles {
  result: {FileList: FolderFile[] | null; TotalFiles: number} | null;
}

export interface CopyFilesBody {
  filesDTO: {FileList: (SentAttachment & {DateUploaded: string})[]};
  ruvoIDs: [];
  isPersonalFolderIncluded: boolean;
  isSharedFolderIncluded: boolean;
  projectID: number;
}

export interface ConversationKey {
  ProjectID: number;
  SenderUserID: number;
  Type: ConversationType;
}
