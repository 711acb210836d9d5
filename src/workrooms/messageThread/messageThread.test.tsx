import {fireEvent, screen} from '@testing-library/react-native';
import {getDocumentAsync} from 'expo-document-picker';
import {launchImageLibraryAsync} from 'expo-image-picker';
import {Alert, Linking} from 'react-native';
import {fireEvent as fireAppEvent, registerEvent, removeEvent} from '@/foundation/platform/appEvents';
import {saveFile} from '@/foundation/platform/downloads';
import {goBack, navigate, navigationRef} from '@/foundation/platform/navigation';
import {fakeServer, later, lost, ok, refused} from '@/testing/fakeServer';
import {press, pressTwice, settle, showScreen} from '@/testing/showScreen';

jest.mock('@/foundation/platform/settings', () => ({
  settings: {...jest.requireActual('@/foundation/platform/settings').settings, USER_TYPE: '1'},
}));
jest.mock('expo-document-picker', () => ({getDocumentAsync: jest.fn()}));
jest.mock('expo-image-picker', () => ({
  ...jest.requireActual('expo-image-picker'),
  launchImageLibraryAsync: jest.fn(),
}));
jest.mock('@/foundation/platform/downloads', () => ({saveFile: jest.fn(), openFile: jest.fn()}));

const MB = 1024 * 1024;
const READ = 'GET employer/jobs/1/messages/freelancer/5/-1';
const SEND = 'POST employer/jobs/1/messages/freelancers/5';
const params = {JobId: 1, SenderId: 5, SenderName: 'Tomás', JobTitle: 'Logo', conversionType: 2} as const;

const thread = (...messages: (string | object)[]) =>
  ok({
    Data: {
      ProjectMessages: messages.map((one, i) => ({
        FormattedDatePosted: i + 1,
        ...(typeof one === 'string' ? {Message: one} : one),
      })),
      CanSendProjectMessage: true,
      IsConversationOpen: true,
      IsWorkroomCreated: true,
    },
  });
const file = (id: number) => ({FileID: id, FileName: `${id}.pdf`, FileURL: `https://files.example/${id}.pdf`});
const uploaded = (id: number) => ok({Data: file(id)});

async function open(routes: Parameters<typeof fakeServer>[0], more = {}) {
  const {requests} = fakeServer({
    [READ]: thread(),
    'GET files/getgroupid': [ok({Data: 70}), ok({Data: 71})],
    ...routes,
  });
  await showScreen('MessageThread', {...params, ...more});
  return (route: string) => requests.filter((request) => request.route.startsWith(route)).map(({body}) => body);
}

const pressLabel = (label: string) => settle(() => fireEvent.press(screen.getAllByLabelText(label).at(-1)!));
const editor = () => screen.getByTestId('InputMessage');
const fieldsOf = (form: unknown) => Object.fromEntries((form as Map<string, string>).entries());
const push = (SenderId = '5') => settle(() => fireAppEvent('OnNewMessage', 'MessageThread', {JobId: '1', SenderId}));
const scrollTo = (y: number) =>
  settle(() =>
    fireEvent.scroll(screen.getByTestId('ListThread'), {
      nativeEvent: {contentOffset: {y}, contentSize: {height: 1500}, layoutMeasurement: {height: 500}},
    }),
  );

async function attach(...sizes: number[]) {
  const assets = sizes.map((size) => ({uri: 'file:///a', name: `${size} MB.pdf`, size: size * MB, lastModified: 0}));
  jest.mocked(getDocumentAsync).mockResolvedValueOnce({canceled: false, assets});
  await pressLabel('Attach files');
  await press('My Files');
}

const heard = {read: jest.fn(), update: jest.fn()};
beforeAll(() => {
  registerEvent('MarkConversationRead', 'Test', heard.read);
  registerEvent('UpdateMessageList', 'Test', heard.update);
});
afterAll(() => {
  removeEvent('MarkConversationRead', 'Test');
  removeEvent('UpdateMessageList', 'Test');
});
beforeEach(() => jest.clearAllMocks());

describe('reading', () => {
  test('a failed first read marks nothing as read, and can be repeated', async () => {
    await open({[READ]: [refused('Not now'), thread('Hello')]});
    expect(screen.getByText('Not now')).toBeVisible();
    expect(heard.read).not.toHaveBeenCalled();
    await press('Try again');
    expect(screen.getByText('Hello')).toBeVisible();
    expect(heard.read).toHaveBeenCalledWith({JobId: 1, SenderId: 5});
  });

  test('an older read that answers last does not take a message away', async () => {
    const older = later();
    await open({[READ]: [thread('One'), older.promise, thread('One', 'Two', 'Three')]});
    await push();
    await push();
    await settle(() => older.answer(thread('One', 'Two')));
    expect(screen.getByText('Three')).toBeVisible();
  });

  test('news is counted while the user reads further up, and stays counted when its read fails', async () => {
    const sent = await open({[READ]: [thread('One'), lost, thread('One', 'Two', 'Three')]});
    await scrollTo(0);
    for (const sender of ['5', '6', '5']) await push(sender);
    expect(sent(READ)).toHaveLength(1);
    await press('2 New Messages');
    expect(screen.getByText('2 New Messages')).toBeVisible();
    await scrollTo(990);
    expect(screen.getByText('Three')).toBeVisible();
    expect(screen.queryByText(/New Messages/)).toBeNull();
  });

  test("a message's links open invoices, support and safe addresses only", async () => {
    const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
    const anchors = {
      web: 'href="example.com/a" onclick="track()"',
      mail: 'href="mailto:a@example.com"',
      script: 'href="javascript:alert(1)"',
      forged: 'onclick="viewInvoice(../7)"',
      support: `onclick="viewPage('/contact.aspx')"`,
      invoice: 'onclick="viewInvoice(123)"',
    };
    const html = Object.entries(anchors).map(([text, attributes]) => `<a ${attributes}>${text}</a>`);
    await open({
      [READ]: thread(html.join(' ')),
      'GET accounts/contactus/accountinfo': lost,
      'GET Payment/invoices/123/GetInvoiceDetails': lost,
    });
    const routes = [];
    for (const text of Object.keys(anchors)) {
      await press(text);
      const {name, params: given} = navigationRef.getCurrentRoute()!;
      if (name === 'MessageThread') continue;
      routes.push([name, given]);
      await settle(goBack);
    }
    expect(openURL.mock.calls).toEqual([['https://example.com/a'], ['mailto:a@example.com']]);
    expect(routes).toEqual([
      ['ContactUs', undefined],
      ['InvoiceDetails', {invoiceId: 123}],
    ]);
  });

  test("a message's files unfold step by step, and one failed download is told", async () => {
    const alert = jest.spyOn(Alert, 'alert').mockImplementation();
    jest.mocked(saveFile).mockResolvedValue('path').mockRejectedValueOnce(new Error('No room'));
    await open({
      [READ]: thread({Message: 'Files', AttachmentFileCount: 3, Attachments: [1, 2, 3].map(file)}, 'Thanks'),
    });
    const shown = () => screen.queryAllByText(/\.pdf$/).length;
    expect(shown()).toBe(0);
    await press('Files');
    expect(shown()).toBe(1);
    await press('+ 2 Attachments');
    await press('Download all attachments');
    expect(saveFile).toHaveBeenCalledTimes(3);
    expect(alert).toHaveBeenLastCalledWith('Few attachments failed to download');
    await press('Files');
    await press('Files');
    expect(shown()).toBe(1);
  });

  test('files without a name are downloaded under different ones', async () => {
    const alert = jest.spyOn(Alert, 'alert').mockImplementation();
    jest.mocked(saveFile).mockReset().mockResolvedValue('path');
    await open({
      [READ]: thread({AttachmentFileCount: 2, Attachments: [1, 2].map((id) => ({...file(id), FileName: null}))}),
    });
    await press('+ 1 Attachments');
    await press('Download all attachments');
    expect(new Set(jest.mocked(saveFile).mock.calls.map(([, name]) => name)).size).toBe(2);
    expect(alert).toHaveBeenLastCalledWith('All attachments downloaded');
  });

  test("without the other side's name the job's title heads the conversation", async () => {
    await open({}, {SenderName: undefined});
    expect(screen.getByText('Logo')).toBeVisible();
  });

  test('a search unfolds the thread and walks from the newest occurrence up', async () => {
    await open({[READ]: thread('Baaad', '<a href="aa.example">Link</a>', 'Hidden', 'AA', 'R&amp;D')});
    const search = async (text: string) => {
      await fireEvent.changeText(screen.getByTestId('InputHeaderSearch'), text);
      await settle(() => fireEvent(screen.getByTestId('InputHeaderSearch'), 'submitEditing'));
    };
    const visited = () => screen.getByTestId('ViewSearchHit').parent!;
    await pressLabel('Search');
    await search('nowhere');
    expect(screen.queryByText('Hidden')).toBeNull();

    await search('aa');
    expect(screen.getByTestId('TextSearchCount')).toHaveTextContent('3');
    expect(screen.getByText('Hidden')).toBeVisible();
    expect(screen.getByLabelText('Next match')).toBeDisabled();
    expect(visited()).toHaveTextContent(/AA$/);
    await pressLabel('Previous match');
    await pressLabel('Previous match');
    expect(visited()).toHaveTextContent(/Baaad$/);
    expect(screen.getByLabelText('Previous match')).toBeDisabled();
    await search('r&d');
    expect(visited()).toHaveTextContent(/R&D$/);

    await pressLabel('Back');
    expect(screen.queryByTestId('ViewSearchHit')).toBeNull();
    expect(screen.getByText('Hidden')).toBeVisible();
  });
});

describe('writing', () => {
  test('a refused message keeps text and files, is locked while it is sent, and the next one gets a new group', async () => {
    const answer = later();
    const folderFile = {...file(9), PersonalFolderID: 90, Owner: 'kept whole'};
    const sent = await open({
      [SEND]: [refused('Too fast'), answer.promise],
      'POST files/group': uploaded(1),
      'GET myfiles/jobs/getsharedfiles/1?pagenumber=1&pagesize=15&sortingOption=2': ok({
        result: {FileList: [folderFile], TotalFiles: 1},
      }),
    });
    await attach(1);
    await pressLabel('Attach files');
    await press('Public Files');
    await pressLabel('9.pdf');
    await press('Attach Files');
    await fireEvent.changeText(editor(), 'Here');
    await pressTwice(screen.getByLabelText('Send'));
    expect(screen.getByText('Too fast')).toBeVisible();

    await pressTwice(screen.getByLabelText('Send'));
    for (const control of [editor(), screen.getByLabelText('Attach files'), screen.getByLabelText('Remove 9.pdf')])
      expect(control).toBeDisabled();
    await settle(() => answer.answer(ok()));
    expect(editor()).toHaveDisplayValue('');
    await fireEvent.changeText(editor(), 'Bye');
    await pressLabel('Send');

    const form = {
      freelancerId: '5',
      projectId: '1',
      Message: '<p>Here</p>',
      attachmentGroupId: '70',
      FileList: JSON.stringify([folderFile]),
    };
    expect(sent(SEND).map(fieldsOf)).toEqual([
      form,
      form,
      {...form, Message: '<p>Bye</p>', attachmentGroupId: '71', FileList: '[]'},
    ]);
    await settle(goBack);
    expect(heard.update).toHaveBeenCalledTimes(1);
  });

  test('a message whose answer was lost shows in the thread before it can be sent again', async () => {
    const read = later();
    await open({[READ]: [thread(), read.promise, lost], [SEND]: lost});
    await fireEvent.changeText(editor(), 'Here');
    await pressLabel('Send');
    expect(screen.getByText('No answer from Ruvo. Check your connection.')).toBeVisible();
    expect(screen.getByLabelText('Send')).toBeDisabled();
    await settle(() => read.answer(thread('Here')));
    expect(screen.getByText('Here')).toBeVisible();

    // Nobody knows whether there is news.
    await pressLabel('Send');
    expect(screen.queryByTestId('ActionNewMessages')).toBeNull();
    expect(editor()).toHaveDisplayValue('Here');
  });

  test('files fill an empty text, count against 25 MB, and hold the send button while they upload', async () => {
    const upload = later();
    await open({'POST files/group': [upload.promise, refused('Invalid File Type')], 'POST files/deletefile': ok()});
    await attach(20, 10, 5);
    expect(screen.getByText('25.00 of 25 MB Used')).toBeVisible();
    expect(screen.getByText('Limit exceeded. Couldn’t attach some files.')).toBeVisible();
    expect(editor()).toHaveDisplayValue('See attached file(s)');
    expect(screen.getByLabelText('Send')).toBeDisabled();

    await settle(() => upload.answer(uploaded(1)));
    expect(screen.getByText('Invalid File Type')).toBeVisible();
    expect(screen.getByText('20.00 of 25 MB Used')).toBeVisible();
    expect(screen.getByLabelText('Send')).toBeEnabled();
    await pressLabel('Remove 20 MB.pdf');
    expect(editor()).toHaveDisplayValue('');
  });

  test.each([
    {why: 'a photo has no size', pick: async () => ({canceled: false, assets: [{uri: 'a'}]})},
    {why: 'the picker throws', pick: () => Promise.reject(new Error('Cannot load the photo'))},
  ])('a pick of photos that fails says so: $why', async ({pick}) => {
    jest.mocked(launchImageLibraryAsync).mockImplementationOnce(pick as never);
    await open({});
    await pressLabel('Attach files');
    await press('Photos & Videos');
    expect(screen.getByText('Couldn’t attach the selected files.')).toBeVisible();
  });

  test('nothing is sent when a removed file could not be deleted: it is back in the list', async () => {
    const deletion = later();
    const sent = await open({'POST files/group': uploaded(1), 'POST files/deletefile': deletion.promise});
    await fireEvent.changeText(editor(), 'No file');
    await attach(1);
    await pressLabel('Remove 1 MB.pdf');
    await pressLabel('Send');
    await settle(() => deletion.answer(refused('Not deleted')));
    expect(sent(SEND)).toEqual([]);
    expect(screen.getByText('1 MB.pdf')).toBeVisible();
    expect(editor()).toHaveDisplayValue('No file');
  });

  test('a file that the picker hands over during a send is kept for the next message', async () => {
    const [picked, answer] = [later<Awaited<ReturnType<typeof getDocumentAsync>>>(), later()];
    jest.mocked(getDocumentAsync).mockReturnValueOnce(picked.promise);
    const sent = await open({[SEND]: answer.promise, 'POST files/group': uploaded(1)});
    await pressLabel('Attach files');
    await press('My Files');
    await fireEvent.changeText(editor(), 'Hello');
    await pressLabel('Send');
    await settle(() =>
      picked.answer({canceled: false, assets: [{uri: 'a', name: 'Late.pdf', size: 1, lastModified: 0}]}),
    );
    await settle(() => answer.answer(ok()));
    expect(sent('POST files/group').map(fieldsOf)).toMatchObject([{mediaId: '71'}]);
    expect(screen.getByText('Late.pdf')).toBeVisible();
    expect(editor()).toHaveDisplayValue('See attached file(s)');
  });

  test('text and files do not follow into the conversation that a notification opens', async () => {
    await open({
      [READ]: thread('For Tomás'),
      'GET employer/jobs/1/messages/freelancer/6/-1': thread(),
      'POST files/group': uploaded(1),
    });
    await attach(1);
    await settle(() => navigate('MessageThread', {...params, SenderId: 6}));
    expect(screen.queryByText(/For Tomás|MB/)).toBeNull();
    expect(editor()).toHaveDisplayValue('');
  });
});

describe('the menu', () => {
  test('archives the conversation and leaves it; a refusal leaves everything as it was', async () => {
    const route = 'PUT messages/archiveunarchiveconversation/true';
    const sent = await open({[route]: [refused('Not now'), ok()]}, {isArchived: false});
    for (const shown of ['Not now', '1 message has been archived']) {
      await pressLabel('More Options');
      await press('Archive Chat');
      await press('Confirm');
      expect(screen.getByText(shown)).toBeVisible();
    }
    expect(sent(route)[1]).toEqual([{ProjectID: 1, SenderUserID: 5, Type: 2}]);
    expect(navigationRef.getCurrentRoute()?.name).not.toBe('MessageThread');
    expect(heard.update).toHaveBeenCalledTimes(1);
  });

  test('copies ticked attachments into a folder; their list is kept until the thread has news', async () => {
    const list = 'GET employer/jobs/1/messages/internal/freelancer/attachments/5';
    const Attachments = [1, 2].map((id) => ({...file(id), DateSent: '2023-3-5-14-7-9'}));
    const sent = await open({
      [list]: ok({Data: {AttachmentInfo: {Attachments}, TotalCount: 2}}),
      'POST myfiles/jobs/copymessagefiles': ok(),
    });
    const reopen = async () => {
      if (screen.queryByTestId('ActionBSCross'))
        await settle(() => fireEvent.press(screen.getByTestId('ActionBSCross')));
      await pressLabel('More Options');
      expect(screen.queryByText('Archive Chat')).toBeNull();
      await press('View All Attachments');
    };
    await reopen();
    await pressLabel('2.pdf');
    await press('Copy to');
    await press('Private Files');
    expect(screen.getByText('1 File successfully copied')).toBeVisible();
    expect(sent('POST myfiles')).toEqual([
      {
        filesDTO: {FileList: [{...Attachments[1], DateUploaded: '2023-3-5T14:7:9'}]},
        ruvoIDs: [],
        isPersonalFolderIncluded: true,
        isSharedFolderIncluded: false,
        projectID: 1,
      },
    ]);

    await reopen();
    expect(screen.getByLabelText('2.pdf')).not.toBeChecked();
    expect(sent(list)).toHaveLength(1);
    await push();
    await reopen();
    expect(sent(list)).toHaveLength(2);
  });

  test('a sheet and the menu above it do not stay over the screen that a notification opens', async () => {
    await open({
      'GET employer/jobs/1/messages/internal/freelancer/attachments/5': ok({
        Data: {AttachmentInfo: {Attachments: [file(1)]}, TotalCount: 1},
      }),
    });
    await pressLabel('More Options');
    await press('View All Attachments');
    await pressLabel('1.pdf');
    await press('Copy to');
    await settle(() => navigate('WebViewScreen', {url: 'https://example.com'}));
    await settle();
    expect(screen.queryAllByTestId('Overlays', {includeHiddenElements: true})).toHaveLength(0);
  });
});
