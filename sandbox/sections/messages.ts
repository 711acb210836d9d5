/*
 * Handles the talk around a job: private conversations, the public question board, attached files,
 * job folders, archiving and read marks. Conversations and boards are brought into one Thread
 * shape, from which the inbox, the archive and the search build their rows. A message passes the
 * ownership and permission checks first, then is stored with addMessage, and the result goes to
 * notifyReceiver, which announces the last message. Read marks and archive lists are kept per
 * account id in the shared state, so one side's reading or archiving leaves the other side's view
 * alone.
 */
import {z} from 'zod';
import {filled, flag, flagText, id, text} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import {type Account, keepAddress} from '../state/accounts';
import {now} from '../state/clock';
import type {Marketplace} from '../state/marketplace';
import {filesOfGroup} from '../state/files';
import {sendPush} from '../state/pushes';
import type {State} from '../state/state';
import {
  nextTimestamp,
  changeStanding,
  findConversation,
  findJob,
  isInvited,
  isOpen,
  newId,
  ownJob,
  pageOf,
  quotesOf,
  addMessage,
  standingOf,
} from '../world/jobRules';
import {escaped} from '../world/jobs';
import {employerOf, freelancerOf, matchesSearch, withoutMarkup} from '../world/people';
import type {Conversation, Job, Message, SharedFile} from '../world/records';

/**
 * Both numbers are part of the interface: rows report them as ConversationType, and archive
 * requests send them back as Type.
 */
const boardType = 3;
const conversationType = 2;

/** The other party of a conversation, as the reader's lists, push messages and requests identify it. */
function counterpart(state: State, reader: Account, job: Job, ruvoId: number) {
  const isEmployer = reader.edition === 'employer';
  const {name, picture} = isEmployer ? freelancerOf(state, ruvoId) : employerOf(state, job.employerId);
  // For employer 1001 and freelancer 2001, the employer's row has SenderId and RuvoID 2001, while
  // the freelancer's has SenderId and CompanyID 1001.
  const SenderId = isEmployer ? ruvoId : job.employerId;
  return {SenderId, [isEmployer ? 'RuvoID' : 'CompanyID']: SenderId, SenderName: name, SenderImageUrl: picture};
}

/**
 * Common shape of a conversation and a question board, as seen by one reader. Messages run from
 * oldest to newest and must not be empty, because sorting and the row builder read the last one. A
 * readUntil of 0 means the reader has not opened the thread yet.
 */
interface Thread {
  job: Job;
  ruvoId: number;
  type: typeof boardType | typeof conversationType;
  isArchived: boolean;
  readUntil: number;
  messages: {date: number; isOwn: boolean; html: string}[];
}

/**
 * Collects what concerns the reader and computes isOwn, isArchived and readUntil from that
 * reader's side, so a result must not be reused for another account. Archived threads are
 * included; callers pick the ones they want.
 */
function threadsOf(state: State, reader: Account): Thread[] {
  const isEmployer = reader.edition === 'employer';
  const conversations = state.conversations
    .filter(({jobId, ruvoId}) => (isEmployer ? findJob(state, jobId).employerId === reader.id : ruvoId === reader.id))
    .map(({jobId, ruvoId, messages, read, archivedBy}) => ({
      job: findJob(state, jobId),
      ruvoId,
      type: conversationType as Thread['type'],
      isArchived: archivedBy.includes(reader.id),
      readUntil: read[reader.id] ?? 0,
      messages: messages.map(({date, from, html}) => ({date, isOwn: from === reader.edition, html})),
    }));
  // An employer gets the boards of their own jobs once something is posted there, a freelancer the
  // boards they have posted on. Employer posts are stored with ruvoId 0, which is why isOwn
  // compares with 0 for employers. The length check also keeps questions[0] and the last message
  // defined.
  const boards = state.jobs
    .filter(({employerId, questions}) =>
      isEmployer ? employerId === reader.id && questions.length : questions.some(({ruvoId}) => ruvoId === reader.id),
    )
    .map((job) => ({
      job,
      ruvoId: job.questions[0].ruvoId,
      type: boardType as Thread['type'],
      isArchived: job.boardArchivedBy.includes(reader.id),
      readUntil: job.boardRead[reader.id] ?? 0,
      messages: job.questions.map(({date, ruvoId, html}) => ({
        date,
        isOwn: ruvoId === (isEmployer ? 0 : reader.id),
        html,
      })),
    }));
  const lastDate = ({messages}: Thread) => messages[messages.length - 1].date;
  // Newest activity first. The spread makes a new array, so sorting leaves the order in the state
  // untouched.
  return [...conversations, ...boards].sort((a, b) => lastDate(b) - lastDate(a));
}

/**
 * Builds one list row. The snippet of a board keeps its HTML, while that of a conversation is
 * reduced to text.
 */
function conversationRow(state: State, reader: Account, {job, ruvoId, type, readUntil, messages}: Thread) {
  const last = messages[messages.length - 1];
  // Own messages do not count, and a date equal to the mark is already read. With readUntil 500,
  // messages of the other side at 480 and 510 and an own one at 520 give 1.
  const unread = messages.filter(({date, isOwn}) => !isOwn && date > readUntil).length;
  return {
    JobId: job.id,
    JobTitle: job.title,
    ...counterpart(state, reader, job, ruvoId),
    ConversationType: type,
    IsMessageRead: !unread,
    UnviewedMessageCount: unread,
    MessageSnippet: type === boardType ? last.html : withoutMarkup(last.html),
    LastMessageDate: last.date,
  };
}

/**
 * The archive filter comes before paging; the other way round, pages would have gaps wherever a
 * thread of the other kind was dropped.
 */
const listConversations = (state: State, reader: Account, isArchive: boolean, page: number) => ({
  Data: pageOf(
    threadsOf(state, reader).filter(({isArchived}) => isArchived === isArchive),
    page,
  ).map((thread) => conversationRow(state, reader, thread)),
});

/**
 * The author's role becomes part of the field names: a message from the employer carries
 * EmployerIdentity and EmployerScreenIcon, and the fields of the other roles are absent.
 */
function message(state: State, job: Job, ruvoId: number, {date, from, html, files}: Message) {
  const name = {freelancer: 'Freelancer', employer: 'Employer', admin: 'Admin'}[from];
  // Functions are used so that just the chosen author is looked up, not the freelancer and the
  // employer for every message.
  const author = {
    freelancer: () => freelancerOf(state, ruvoId),
    employer: () => employerOf(state, job.employerId),
    admin: () => ({name: 'Ruvo', picture: ''}),
  }[from]();
  return {
    FormattedDatePosted: date,
    Message: html,
    [`${name}Identity`]: author.name,
    [`${name}ScreenIcon`]: author.picture,
    AttachmentFileCount: files.length,
    Attachments: files,
  };
}

/**
 * Any membership other than Basic and Basic+ counts as type 3.
 */
const membershipType = ({membership}: Account) => ({Basic: 1, 'Basic+': 2})[membership] ?? 3;
/**
 * Keyed by membership type, so Basic+ gives type 2 and a price of 5 bids. The non-null assertion
 * holds because membershipType returns nothing but 1, 2 or 3.
 */
const bidsForMessage = (account: Account) => ({1: 3, 2: 5, 3: 4})[membershipType(account)]!;

/** Whether the user may write, and at what cost: freelancers pay with bids until the employer has written. */
function mayWrite(state: State, account: Account, job: Job, ruvoId: number) {
  if (account.edition === 'employer') return {blocked: '', bids: 0};
  const conversation = findConversation(state, job.id, ruvoId);
  const quote = quotesOf(state, job.id).find((one) => one.ruvoId === ruvoId);
  // Undefined when there is no conversation yet, which the checks below treat like false.
  const hasWritten = conversation?.messages.some(({from}) => from === 'employer');
  // Must come before the checks on hasWritten: an employer who wrote and then ended the discussion
  // would otherwise leave it open to free replies.
  if (conversation?.isEnded) return {blocked: 'The employer has ended this discussion.', bids: 0};
  // One of three things opens the way: a quote, an earlier message from the employer or an open
  // invitation.
  if (!quote && !hasWritten && !isInvited(standingOf(state, job.id, ruvoId)))
    return {blocked: 'You can write to this employer once you have sent a quote.', bids: 0};
  // Writing is also free with a quote of status 3 or 5, even if the employer has not written.
  return {blocked: '', bids: hasWritten || quote?.status === 3 || quote?.status === 5 ? 0 : bidsForMessage(account)};
}

/** Both apps identify a conversation by its job and freelancer. */
function ownConversation(state: State, account: Account, jobId: number, ruvoId: number) {
  // An employer is checked through the job and may name any freelancer; a freelancer must name
  // their own id. The routes use the returned job, so the check cannot be skipped by accident.
  if (account.edition === 'employer') return ownJob(state, account, jobId);
  return ruvoId === account.id ? findJob(state, jobId) : refuse('This conversation belongs to somebody else.');
}

/**
 * Loose, so that FileID and FileSize get through unchecked and can be converted with Number later.
 * Further keys, such as PersonalFolderID, are dropped when the file is rebuilt.
 */
const FolderFile = z.looseObject({FileName: filled, FileURL: filled});

const kept = (file: SharedFile, origin: string) => ({...file, FileURL: keepAddress(file.FileURL, origin)});

/** Files from the job's folders attached to a message, sent as a JSON string. */
const pickedFiles = text.transform((value, context): SharedFile[] => {
  // Covers JSON.parse as well as the schema, so broken JSON and entries without a name or address
  // end in the same message. The text "[]" is valid and gives no files.
  try {
    return z
      .array(FolderFile)
      .parse(JSON.parse(value))
      .map(({FileName, FileURL, FileID, FileSize}) => ({
        FileID: Number(FileID),
        FileName,
        FileSize: Number(FileSize) || 0,
        FileURL,
      }));
  } catch {
    // Adding the issue is what fails the validation; z.NEVER merely satisfies the return type.
    context.addIssue('must be the JSON text of folder entries');
    return z.NEVER;
  }
});

/**
 * Takes sender and text from the last message, so it must run after addMessage. The push goes to
 * the other side and shows the sender's name and picture; FreelancerId stays the same in both
 * directions.
 */
function notifyReceiver(market: Marketplace, job: Job, {ruvoId, messages}: Conversation) {
  const {state} = market;
  const last = messages[messages.length - 1];
  const isForEmployer = last.from === 'freelancer';
  const receiver = isForEmployer ? job.employerId : ruvoId;
  const {name, picture} = isForEmployer ? freelancerOf(state, ruvoId) : employerOf(state, job.employerId);
  sendPush(market, receiver, 'IncomingMessage', name, withoutMarkup(last.html), {
    JobId: job.id,
    JobName: job.title,
    SenderId: isForEmployer ? ruvoId : job.employerId,
    SenderName: name,
    SenderImageUrl: picture,
    FreelancerId: ruvoId,
  });
}

/** "Y-M-D-h-m-s", the date format of the attachment list. */
const formatDashedDate = (date: number) => new Date(date).toISOString().slice(0, 19).split(/\D/).map(Number).join('-');

/**
 * The literals accept a single page size and sorting. The size has to agree with the 15 passed to
 * pageOf, or the client's page numbers would no longer fit.
 */
const FolderQuery = {pagenumber: id, pagesize: z.literal('15'), sortingOption: z.literal('2')};

/**
 * Admits the job's employer and freelancers who have a room for this job. A quote or a
 * conversation alone is not enough.
 */
function ownFolder(state: State, account: Account, jobId: number) {
  const job = findJob(state, jobId);
  const isInRoom = state.rooms.some((room) => room.jobId === jobId && room.ruvoId === account.id);
  if (job.employerId !== account.id && !isInRoom) refuse('You are not part of this work room.');
  return job;
}

/**
 * Lists the files of one owner within a job, where owner 0 stands for the shared folder and an
 * account id for that person's private one. TotalFiles counts the whole folder, not just the page.
 */
const folder = (state: State, jobId: number, ownerId: number, page: number) => {
  const files = state.folderFiles.filter((file) => file.jobId === jobId && file.ownerId === ownerId);
  return {
    result: {
      FileList: pageOf(files, page, 15).map(({id: PersonalFolderID, added, file}) => ({
        PersonalFolderID,
        ...file,
        DateUploaded: new Date(added).toISOString(),
      })),
      TotalFiles: files.length,
    },
  };
};

export const messageRoutes = [
  ...(['employer', 'freelancer'] as const).map((who) =>
    route(`GET ${who}/jobs/messages/inboxsent/internal/{page}/20`, {who, path: {page: id}}, ({state, account, path}) =>
      listConversations(state, account, false, path.page),
    ),
  ),
  route('GET messages/getarchivedmessagesummary/{page}/20', {who: 'user', path: {page: id}}, ({state, account, path}) =>
    listConversations(state, account, true, path.page),
  ),
  route(
    'GET messages/getsearchmessages/{archive}/{page}/20',
    {who: 'user', path: {archive: flagText, page: id}, query: {searchText: filled}},
    ({state, account, path, query}) => {
      // Gives one row per matching message, so two hits in a thread make two rows. Each shows the
      // matching text instead of the thread's last message, and is sorted by its own date. Markup
      // is removed before matching, so a search for "strong" does not find tags.
      const found = threadsOf(state, account)
        .filter(({isArchived}) => isArchived === path.archive)
        .flatMap((thread) =>
          thread.messages
            .filter(({html}) => matchesSearch(withoutMarkup(html), query.searchText))
            .map(({date, html}) => ({
              ...conversationRow(state, account, thread),
              MessageSnippet: withoutMarkup(html),
              DatePosted: date,
            })),
        )
        .sort((a, b) => b.DatePosted - a.DatePosted);
      return {Data: pageOf(found, path.page)};
    },
  ),

  route(
    'GET employer/jobs/{jobId}/messages/freelancer/{freelancerId}/-1',
    {who: 'user', path: {jobId: id, freelancerId: id}},
    ({state, account, path}) => {
      // Comes before the read mark is set, so a request for somebody else's conversation changes
      // nothing.
      const job = ownConversation(state, account, path.jobId, path.freelancerId);
      const conversation = findConversation(state, job.id, path.freelancerId);
      // Opening the thread is what marks it as read, so this GET changes state. Without a
      // conversation there is nothing to mark, and the reply has an empty list and counts as open.
      if (conversation) conversation.read[account.id] = now(state);
      // The sending route asks the same function, so the price announced here is the one charged
      // as long as nothing changes in between.
      const {blocked, bids} = mayWrite(state, account, job, path.freelancerId);
      return {
        Data: {
          ProjectMessages: (conversation?.messages ?? []).map((one) => message(state, job, path.freelancerId, one)),
          CanSendProjectMessage: !blocked,
          BlockedText: blocked,
          ChargableMessageString: bids
            ? `Sending a message costs ${bids} bids until the employer has written to you.`
            : '',
          IsWorkroomCreated: state.rooms.some(({jobId, ruvoId}) => jobId === job.id && ruvoId === path.freelancerId),
          IsConversationOpen: !conversation?.isEnded,
          MembershipType: membershipType(account),
          BidsAvailable: account.bids >= bids,
        },
      };
    },
  ),

  route(
    'POST employer/jobs/{jobId}/messages/freelancers/{freelancerId}',
    {
      who: 'employer',
      path: {jobId: id, freelancerId: id},
      sent: 'multipart',
      body: {freelancerId: id, projectId: id, Message: text, attachmentGroupId: id, FileList: pickedFiles},
    },
    ({market, state, account, path, body, origin}) => {
      // The ids arrive both in the path and in the form. The code below works with the path, so a
      // differing form is refused instead of silently ignored.
      if (body.freelancerId !== path.freelancerId) refuse('freelancerId: differs from the path');
      if (body.projectId !== path.jobId) refuse('projectId: differs from the path');
      const job = ownJob(state, account, path.jobId);
      const files = [
        ...filesOfGroup(state, body.attachmentGroupId),
        ...body.FileList.map((file) => kept(file, origin)),
      ];
      // Markup without text counts as empty, but a message consisting of files alone is allowed.
      if (!withoutMarkup(body.Message) && !files.length) refuse('Please write a message.');
      const conversation = addMessage(state, job.id, path.freelancerId, 'employer', body.Message, files);
      // A message from the employer reopens an ended discussion, which lets the freelancer write
      // again.
      conversation.isEnded = false;
      notifyReceiver(market, job, conversation);
    },
  ),
  route(
    'POST freelancer/jobs/{jobId}/messages/send',
    {
      who: 'freelancer',
      path: {jobId: id},
      sent: 'multipart',
      body: z.union([
        z.strictObject({freelancerId: id, projectId: id, Message: text, attachmentGroupId: id, FileList: pickedFiles}),
        z.strictObject({freelancerId: id, projectId: id, Message: filled, isDeclined: z.literal('true')}),
      ]),
    },
    ({market, state, account, path, body, origin}) => {
      if (body.freelancerId !== account.id) refuse('freelancerId: must be your own id');
      if (body.projectId !== path.jobId) refuse('projectId: differs from the path');
      const job = findJob(state, path.jobId);
      // Both form shapes are strict, so isDeclined cannot come together with the attachment
      // fields, and its presence is enough to tell them apart.
      if ('isDeclined' in body) {
        // Declining needs an open invitation but skips mayWrite, so it costs no bids. The check
        // has to precede changeStanding, which records the refusal. The reason is escaped and
        // wrapped in a paragraph because messages are stored as HTML.
        if (!isInvited(standingOf(state, job.id, account.id))) refuse('There is no open invitation to this job.');
        changeStanding(state, job.id, account.id, {hasDeclined: true});
        notifyReceiver(
          market,
          job,
          addMessage(state, job.id, account.id, 'freelancer', `<p>${escaped(body.Message)}</p>`),
        );
        return;
      }
      const {blocked, bids} = mayWrite(state, account, job, account.id);
      if (blocked) refuse(blocked);
      // Having exactly the price is enough: with 4 bids left and a price of 4 the message goes out
      // and leaves 0.
      if (bids > account.bids) refuse('You do not have enough bids to send a message.');
      const files = [
        ...filesOfGroup(state, body.attachmentGroupId),
        ...body.FileList.map((file) => kept(file, origin)),
      ];
      if (!withoutMarkup(body.Message) && !files.length) refuse('Please write a message.');
      // Charged after the last check, so a refused message costs nothing.
      account.bids -= bids;
      notifyReceiver(market, job, addMessage(state, job.id, account.id, 'freelancer', body.Message, files));
    },
  ),

  route(
    'GET employer/jobs/{jobId}/messages/internal/freelancer/attachments/{freelancerId}',
    {who: 'user', path: {jobId: id, freelancerId: id}, query: {...FolderQuery, filter: z.literal('0')}},
    ({state, account, path, query}) => {
      const job = ownConversation(state, account, path.jobId, path.freelancerId);
      const names = {
        freelancer: freelancerOf(state, path.freelancerId).name,
        employer: employerOf(state, job.employerId).name,
        admin: 'Ruvo',
      };
      // Flattens the messages into one row per file, then reverses them so that the newest
      // message's files come first. DateSent is in UTC without leading zeros: 2024-03-05T08:07:09
      // becomes 2024-3-5-8-7-9.
      const files = (findConversation(state, job.id, path.freelancerId)?.messages ?? [])
        .flatMap(({date, from, files: sent}) =>
          sent.map((file) => ({...file, DateCreated: date, DateSent: formatDashedDate(date), SenderName: names[from]})),
        )
        .reverse();
      return {
        Data: {AttachmentInfo: {Attachments: pageOf(files, query.pagenumber, 15)}, TotalCount: files.length},
      };
    },
  ),

  route(
    'GET myfiles/jobs/getsharedfiles/{jobId}',
    {who: 'user', path: {jobId: id}, query: FolderQuery},
    ({state, account, path, query}) => folder(state, ownFolder(state, account, path.jobId).id, 0, query.pagenumber),
  ),
  route(
    'GET myfiles/jobs/getprivatefiles/{jobId}',
    {who: 'user', path: {jobId: id}, query: FolderQuery},
    ({state, account, path, query}) =>
      folder(state, ownFolder(state, account, path.jobId).id, account.id, query.pagenumber),
  ),
  route(
    'POST myfiles/jobs/copymessagefiles',
    {
      who: 'user',
      body: {
        filesDTO: z.strictObject({
          FileList: z
            .array(
              z.looseObject({
                FileID: id,
                FileName: filled,
                FileURL: filled,
                DateUploaded: z.string().regex(/^\d+-\d+-\d+T\d+:\d+:\d+$/, 'must be Y-M-DTh:m:s'),
              }),
            )
            .min(1),
        }),
        ruvoIDs: z.array(z.never()),
        isPersonalFolderIncluded: flag,
        isSharedFolderIncluded: flag,
        projectID: id,
      },
    },
    ({state, account, body, origin}) => {
      const job = ownFolder(state, account, body.projectID);
      // With both flags set, each file is stored twice, once per folder; with neither, nothing is
      // copied.
      const owners = [
        ...(body.isSharedFolderIncluded ? [0] : []),
        ...(body.isPersonalFolderIncluded ? [account.id] : []),
      ];
      // Each copy gets its own id and the current time. The DateUploaded sent by the client is
      // checked for its form but not stored.
      for (const ownerId of owners)
        for (const {FileID, FileName, FileURL, FileSize} of body.filesDTO.FileList)
          state.folderFiles.push({
            id: newId(state),
            jobId: job.id,
            ownerId,
            added: now(state),
            file: kept({FileID, FileName, FileURL, FileSize: Number(FileSize) || 0}, origin),
          });
    },
  ),

  route(
    'PUT messages/archiveunarchiveconversation/{archive}',
    {
      who: 'user',
      path: {archive: flagText},
      body: z
        .array(z.strictObject({ProjectID: id, SenderUserID: id, Type: z.literal([conversationType, boardType])}))
        .min(1),
    },
    ({state, account, path, body}) => {
      for (const {ProjectID, SenderUserID, Type} of body) {
        // Conversations are filed under the freelancer's id. For an employer that is the other
        // party; a freelancer's own id is used whatever SenderUserID says.
        const ruvoId = account.edition === 'employer' ? SenderUserID : account.id;
        const job = findJob(state, ProjectID);
        const conversation = findConversation(state, ProjectID, ruvoId);
        // A board needs no conversation, so a missing one matters for the other type alone. This
        // check is also what makes the non-null assertion below hold.
        if (Type === conversationType && !conversation) refuse('SenderUserID: there is no such conversation');
        const readers = Type === boardType ? job.boardArchivedBy : conversation!.archivedBy;
        // Removing the reader first and adding them back when archiving makes the request
        // repeatable: archiving twice still leaves one entry, so a single unarchive is enough.
        if (readers.includes(account.id)) readers.splice(readers.indexOf(account.id), 1);
        if (path.archive) readers.push(account.id);
      }
    },
  ),

  route(
    'PUT employer/changeconversationstatus/{freelancerId}/{jobId}/{open}',
    {who: 'employer', path: {freelancerId: id, jobId: id, open: flagText}},
    ({state, account, path}) => {
      ownJob(state, account, path.jobId);
      const conversation = findConversation(state, path.jobId, path.freelancerId);
      if (!conversation) return refuse('There is no such conversation.');
      // Only the flag changes; the messages stay readable for both sides, and the employer can
      // still write.
      conversation.isEnded = !path.open;
    },
  ),

  route('GET jobs/{jobId}/qna/all/', {who: 'user', path: {jobId: id}}, ({state, account, path}) => {
    const job = findJob(state, path.jobId);
    const blocked = questionRefusal(state, account, job);
    // Reading the board marks it as read for this account, even for somebody who has not posted
    // and may not ask.
    job.boardRead[account.id] = now(state);
    return {
      Data: {
        ProjectMessages: job.questions.map(({date, ruvoId, html}) => ({
          SenderType: ruvoId ? 'Freelancer' : 'Employer',
          SenderId: ruvoId || job.employerId,
          SenderScreenName: ruvoId ? freelancerOf(state, ruvoId).name : employerOf(state, job.employerId).name,
          Message: html,
          DatePosted: date,
        })),
        CanSendProjectMessage: !blocked,
        QuestionBlockedReason: blocked || moderationNotice(state, account),
      },
    };
  }),
  route(
    'POST jobs/{jobId}/qna',
    {who: 'user', path: {jobId: id}, body: {message: filled}},
    ({state, account, path, body}) => {
      const job = findJob(state, path.jobId);
      const blocked = questionRefusal(state, account, job);
      // The reasons are HTML for the board page, whereas an error message is plain text, so the
      // markup goes.
      if (blocked) refuse(withoutMarkup(blocked));
      // Passes the date of the last question, or an empty list on a new board, so that posts
      // arriving in the same millisecond still get different timestamps.
      const date = nextTimestamp(
        state,
        job.questions.slice(-1).map((one) => one.date),
      );
      // Stores 0 as the author for the employer, the value the board's readers test to tell the
      // two sides apart.
      job.questions.push({date, ruvoId: account.edition === 'freelancer' ? account.id : 0, html: body.message});
      // Sets the mark to the post's own date, so posting also counts as having read everything
      // before it.
      job.boardRead[account.id] = date;
      // Emptied for everybody, so a new post brings the board back into the inbox of each person
      // who had archived it.
      job.boardArchivedBy = [];
    },
  ),

  route(
    'POST __test/message',
    {
      who: 'open',
      body: {
        job: id,
        freelancer: id,
        from: z.enum(['employer', 'freelancer']),
        html: filled,
        times: z.int().min(1).default(1),
      },
    },
    ({market, state, body}) => {
      const write = () => addMessage(state, body.job, body.freelancer, body.from, body.html);
      // Writes all but the last message, which is written below and is the one that triggers a
      // push. With times 3 the loop runs twice, and the receiver gets three messages but one
      // notification.
      for (let i = 1; i < body.times; i++) write();
      notifyReceiver(market, findJob(state, body.job), write());
    },
  ),
  route(
    'POST __test/board',
    {who: 'open', body: {freelancer: id, decision: z.enum(['removed', 'removedAgain', 'restored'])}},
    ({state, body}) => {
      // Replaces an earlier decision for the same freelancer and keeps those of others. Spreading
      // works even while boardModeration is still undefined.
      state.boardModeration = {...state.boardModeration, [body.freelancer]: body.decision};
    },
  ),
];

/**
 * Declared below the routes that use it, which works because the handlers run on a request, after
 * the module has loaded.
 */
const moderationNotices = {
  removed: '<p>Unfortunately, we had to remove a recent post of yours.</p>',
  removedAgain: '<p>This seems to have happened before! You cannot post for now.</p>',
  restored: '<p><b>Good news!</b> You have access to the Q&amp;A again.</p>',
};

/**
 * Gives the notice for the latest decision, or "" without one. The board shows it just when
 * posting is not blocked, so "removed" and "restored" inform without preventing questions.
 */
function moderationNotice(state: State, account: Account) {
  const decision = state.boardModeration?.[account.id];
  return decision ? moderationNotices[decision] : '';
}

/** Why somebody may not write on a job's question board; "" when they may. */
function questionRefusal(state: State, account: Account, job: Job) {
  // Employers are judged by ownership alone and return here, so a closed job or a moderation
  // decision does not stop them from answering on their own board.
  if (account.edition === 'employer') return job.employerId === account.id ? '' : 'This job belongs to somebody else.';
  // Comes before the check for an open job, so a banned freelancer learns about the ban even on a
  // closed one.
  if (state.boardModeration?.[account.id] === 'removedAgain') return moderationNotices.removedAgain;
  if (!isOpen(state, job)) return '<p>This job no longer takes questions.</p>';
  // An invitation or a quote for this job lets a freelancer with Basic membership ask; other
  // memberships do not need either.
  const isInvolved =
    !!standingOf(state, job.id, account.id).invited ||
    quotesOf(state, job.id).some(({ruvoId}) => ruvoId === account.id);
  return account.membership === 'Basic' && !isInvolved
    ? '<p>Please <a href="/pro/profilebuild.aspx?tab=8">upgrade</a> your membership to ask questions.</p>'
    : '';
}
