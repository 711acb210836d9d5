/*
 * Plays the two sides of the marketplace, employer helena and freelancer tomas, against the
 * message routes and checks what one side sees after the other has acted. A marketplace is opened
 * before each test and closed after it, and the small helpers hide the paths and form fields that
 * differ by side. Steps within a test build on each other, since reading a thread, writing and
 * archiving all change what later calls return.
 */
import {openMarketplace} from '../testing';

let market: Awaited<ReturnType<typeof openMarketplace>>;
let helena: string;
let tomas: string;
beforeEach(async () => {
  market = await openMarketplace();
  [helena, tomas] = [await market.tokenOf('helena'), await market.tokenOf('tomas')];
});
afterEach(() => market.close());

type Row = Record<string, any>;
/**
 * Unwraps Data from the reply, so a refused request shows up here as a missing value and not as an
 * error status.
 */
const get = async (token: string, path: string) => (await market.call(`GET ${path}`, {token})).body.Data;
/**
 * The side is told from the token: anything other than helena's goes to the freelancer route.
 */
const inbox = (token: string, page = 1): Promise<Row[]> =>
  get(token, `${token === helena ? 'employer' : 'freelancer'}/jobs/messages/inboxsent/internal/${page}/20`);
/**
 * Serves both sides through the same path. Calling it also moves the reader's read mark, so it is
 * a step of the test and not just a query.
 */
const thread = (token: string, job: number, ruvoId = 2001) =>
  get(token, `employer/jobs/${job}/messages/freelancer/${ruvoId}/-1`);

/**
 * Sends the multipart form of either side. Because further is spread last, it can replace a
 * default such as the empty FileList. For a freelancer, ruvoId must be the id behind the token, or
 * the server refuses.
 */
function write(token: string, job: number, Message: string, further: Record<string, string> = {}, ruvoId = 2001) {
  const body = new FormData();
  const fields = {freelancerId: ruvoId, projectId: job, Message, attachmentGroupId: 0, FileList: '[]', ...further};
  for (const [name, value] of Object.entries(fields)) body.append(name, String(value));
  const path =
    token === helena ? `employer/jobs/${job}/messages/freelancers/${ruvoId}` : `freelancer/jobs/${job}/messages/send`;
  return market.call(`POST ${path}`, {token, body});
}

test('a message is new for the other side until the conversation is read', async () => {
  // Moves Tomas's read mark past the existing messages, so that the count below is exactly 1.
  await thread(tomas, 50009);
  const file = {FileID: 7, FileName: 'plan.pdf', FileURL: 'http://localhost/plan.pdf', PersonalFolderID: 3};
  expect((await write(helena, 50009, '<p>It <b>did</b>!</p>', {FileList: JSON.stringify([file])})).status).toBe(200);
  const [row] = await inbox(tomas);
  expect(row).toMatchObject({JobId: 50009, SenderId: 1001, UnviewedMessageCount: 1, MessageSnippet: 'It did!'});
  expect((await thread(tomas, 50009)).ProjectMessages.at(-1)).toMatchObject({
    EmployerIdentity: 'Brandt Interiors',
    Attachments: [{FileName: 'plan.pdf'}],
  });
  // Zero because fetching the thread just before marked it as read.
  expect((await inbox(tomas))[0]).toMatchObject({IsMessageRead: true, UnviewedMessageCount: 0});
});

test('an ended discussion is closed for the freelancer until the employer writes again', async () => {
  // The path holds the freelancer, the job and then whether the conversation is open, so false
  // ends it.
  await market.call('PUT employer/changeconversationstatus/2001/50009/false', {token: helena});
  expect(await thread(tomas, 50009)).toMatchObject({CanSendProjectMessage: false, IsConversationOpen: false});
  expect((await write(tomas, 50009, 'Hello?')).status).toBe(400);
  await write(helena, 50009, 'Sorry, wrong button.');
  expect((await write(tomas, 50009, 'No harm done.')).status).toBe(200);
});

test('until the employer has written, messages cost bids; strangers cannot write', async () => {
  expect((await thread(tomas, 50103)).ChargableMessageString).toMatch(/4 bids/);
  await write(tomas, 50103, 'One question about the bear');
  // The 4 bids quoted above have been taken by now: 42 - 4 = 38.
  expect((await get(tomas, 'jobs/50103/details')).FreelancerAvailableBids).toBe(38);
  expect((await thread(tomas, 50009)).ChargableMessageString).toBe('');
  expect((await write(tomas, 50203, 'Hi')).body.Message).toMatch(/once you have sent a quote/);
});

test('archived conversations and boards leave the inbox, and a new message brings them back', async () => {
  const [talk, board] = [2, 3].map((type) => ({ProjectID: 50001, SenderUserID: type === 2 ? 2001 : 3002, Type: type}));
  // Reports where the conversation and the board are, in that order. An entry found in both lists
  // would read "inboxarchive", so the exact comparisons also catch duplicates.
  const places = async () => {
    const isHere = (rows: Row[], type: number) =>
      rows.some((row) => row.JobId === 50001 && row.ConversationType === type && (type === 3 || row.SenderId === 2001));
    const archive = await get(helena, 'messages/getarchivedmessagesummary/1/20');
    // Two pages are read because the row may lie beyond the first one.
    const rows = [...(await inbox(helena)), ...(await inbox(helena, 2))];
    return [2, 3].map((type) => `${isHere(rows, type) ? 'inbox' : ''}${isHere(archive, type) ? 'archive' : ''}`);
  };
  expect(await places()).toEqual(['inbox', 'inbox']);
  await market.call('PUT messages/archiveunarchiveconversation/true', {token: helena, body: [talk, board]});
  expect(await places()).toEqual(['archive', 'archive']);
  await write(tomas, 50001, 'Friday it is.');
  // The message revives the conversation alone; the board has its own list of archivers and stays
  // put until it is unarchived below.
  expect(await places()).toEqual(['inbox', 'archive']);
  await market.call('PUT messages/archiveunarchiveconversation/false', {token: helena, body: [board]});
  expect(await places()).toEqual(['inbox', 'inbox']);
});

test('questions and answers are public, and each has a unique timestamp', async () => {
  const ask = (token: string, message: string) => market.call('POST jobs/50001/qna', {token, body: {message}});
  // Sent together to land in the same millisecond; their order is up to the server.
  await Promise.all([ask(tomas, '<p>One?</p>'), ask(tomas, '<p>Two?</p>')]);
  await ask(helena, '<p>Yes.</p>');
  const {ProjectMessages} = await get(await market.tokenOf('aiko'), 'jobs/50001/qna/all/');
  expect(ProjectMessages.slice(-1)).toMatchObject([{SenderType: 'Employer', SenderId: 1001}]);
  const dates = ProjectMessages.map(({DatePosted}: Row) => DatePosted);
  expect(new Set(dates).size).toBe(dates.length);
  // The pattern matches only if the markup was removed, because the stored notice has a closing
  // link tag between "upgrade" and "your".
  expect((await ask(await market.tokenOf('jack'), '<p>Me?</p>')).body.Message).toMatch(/upgrade your membership/);
});
