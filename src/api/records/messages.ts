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
  /** Of an answer: the job's `CompanyId`. */
  SenderId: number;
  SenderScreenName: string;
  /** HTML. */
  Message: string;
  /** Tells the messages of a board apart. */
  DatePosted: number;
}
