import {act, render} from '@testing-library/react-native';
import {getDocumentAsync} from 'expo-document-picker';
import {launchImageLibraryAsync} from 'expo-image-picker';
import {Alert} from 'react-native';
import Blob from 'react-native-blob-util';
import {ProgressModal} from '../overlays/dialogs';
import {Sentry} from '../platform/crashReports';
import {openFile, saveFile} from '../platform/downloads';
import * as navigation from '../platform/navigation';
import * as constants from '../theme/constants';
import {downloadFile} from './downloadFile';
import {FileIconUrl} from './fileIcons';
import {ErrorCodeExceedMaxSize, ErrorCodeFileSizeNotFound, pickDocuments, pickImages} from './pickFiles';
import {findPlayer} from './YoutubeVimeoPlayerModal';

jest.mock('expo-document-picker', () => ({getDocumentAsync: jest.fn()}));
jest.mock('expo-image-picker', () => ({
  ...jest.requireActual('expo-image-picker'),
  launchImageLibraryAsync: jest.fn(),
}));
jest.mock('../platform/downloads', () => ({saveFile: jest.fn(), openFile: jest.fn()}));

const report = jest.spyOn(Sentry, 'captureEvent').mockImplementation(() => {});
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
const navigate = jest.spyOn(navigation, 'navigate').mockImplementation(() => {});
beforeEach(() => {
  jest.clearAllMocks();
  jest.replaceProperty(constants, 'isIOS', false);
});

const MB = 1024 * 1024;
const large = {errorCode: ErrorCodeExceedMaxSize};

test.each([
  [[5 * MB], {files: [expect.objectContaining({size: 5 * MB})]}],
  [[MB, 6 * MB], large],
  [[undefined, 6 * MB], {errorCode: ErrorCodeFileSizeNotFound}],
  [[6 * MB, undefined], large],
  [[0], {errorCode: ErrorCodeFileSizeNotFound}],
  [null, undefined],
])('photos of %j bytes, with at most 5 MB each', async (sizes, result) => {
  const assets = sizes?.map((fileSize) => ({uri: 'file:///cache/ImagePicker/a', fileSize}));
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({canceled: !assets, assets: assets ?? null} as never);
  expect(await pickImages({selectionLimit: 2, maxSize: 5})).toEqual(result);
  expect(Blob.fs.unlink).toHaveBeenCalledTimes(result && 'errorCode' in result ? sizes!.length : 0);
});

test('documents: too large, cancelled, and a picker that fails', async () => {
  const pick = jest.mocked(getDocumentAsync);
  const uri = 'file:///cache/DocumentPicker/a';
  pick.mockResolvedValueOnce({canceled: false, assets: [{uri, name: 'a', lastModified: 0, size: 6 * MB}]});
  expect(await pickDocuments({maxSize: 5})).toEqual(large);
  expect(Blob.fs.unlink).toHaveBeenCalledWith('/cache/DocumentPicker/a');
  pick.mockResolvedValueOnce({canceled: true, assets: null});
  expect(await pickDocuments()).toBeUndefined();
  expect(report).not.toHaveBeenCalled();
  pick.mockRejectedValueOnce(new Error('no picker'));
  expect(await pickDocuments()).toBeUndefined();
  expect(report).toHaveBeenCalledTimes(1);
});

async function download(...[url, title, options]: Parameters<typeof downloadFile>) {
  const result = downloadFile(url, title, options);
  await jest.advanceTimersByTimeAsync(300);
  return result;
}

test.each([
  ['https://a.com/b.csv?Signature=1', 'Statement', 'Statement.csv', 'text/csv'],
  ['https://a.com/b.csv', undefined, '1704412800.csv', 'text/csv'],
  ['https://a.com/files/download', 'Plan', 'Plan', '*/*'],
  ['https://a.com/b', 'a.constructor', 'a.constructor', '*/*'],
  ['https://a.com/b.PDF?x', '../../x', 'x.PDF', 'application/pdf'],
  ['https://a.com/b.pdf', '../..', '1704412800.pdf', 'application/pdf'],
])('%s titled %s is saved as %s', async (url, title, name, mime) => {
  jest.setSystemTime(Date.UTC(2024, 0, 5));
  jest.mocked(saveFile).mockResolvedValue('/saved');
  expect(await download(url, title)).toBe(true);
  expect(saveFile).toHaveBeenCalledWith(url, name, mime);
  expect(alert.mock.calls).toEqual([['File downloaded successfully']]);
  expect(openFile).toHaveBeenCalledTimes(1);
});

test('a PDF opens in the app when asked for, in the given sheet or on its own screen', async () => {
  jest.mocked(saveFile).mockResolvedValue('/saved');
  const bottomSheet = {open: jest.fn()};
  const options = {showPreview: true, openPdfViewer: true};
  await download('https://a.com/b.pdf', 'Offer.pdf', options);
  expect(navigate.mock.calls).toEqual([['PdfViewer', {title: 'Offer.pdf', pdfUrl: '/saved'}]]);
  await download('https://a.com/b', 'Offer', {...options, isPdf: true, bottomSheet, height: 500});
  expect(bottomSheet.open).toHaveBeenCalledWith(expect.objectContaining({height: 500}));
  await download('https://a.com/b.png', 'Plan', options);
  expect(openFile).toHaveBeenCalledTimes(1);
  await download('https://a.com/b.png', 'Plan', {showAlert: false});
  expect([openFile, alert].map((called) => jest.mocked(called).mock.calls.length)).toEqual([1, 0]);
});

test('a failed download is shown to the user; a failed preview is only reported', async () => {
  jest.mocked(saveFile).mockRejectedValueOnce(new Error('no space'));
  expect(await download('https://a.com/b.png')).toBe(false);
  expect(alert.mock.calls).toEqual([['Error', 'no space']]);
  jest.mocked(saveFile).mockResolvedValue('/saved');
  jest.mocked(openFile).mockRejectedValueOnce(new Error('no viewer'));
  expect(await download('https://a.com/b.png', 'b', {showPreview: true})).toBe(false);
  expect(alert).toHaveBeenCalledTimes(1);
  expect(report.mock.calls.map(([{message, fingerprint}]) => [message, fingerprint])).toEqual([
    ['Error in downloading file', ['FileDownload']],
    ['Error in preview file', ['FilePreview']],
  ]);
});

describe("iOS's own viewer", () => {
  const wait = () => act(() => jest.advanceTimersByTimeAsync(5000));
  beforeEach(() => {
    jest.replaceProperty(constants, 'isIOS', true);
    jest.mocked(saveFile).mockResolvedValue('/saved');
  });

  test('opens once the alert is dismissed, which the caller does not wait for', async () => {
    expect(await downloadFile('https://a.com/b.csv')).toBe(true);
    await wait();
    expect(openFile).not.toHaveBeenCalled();
    const [[title, , buttons]] = alert.mock.calls;
    expect(title).toBe('File downloaded successfully');
    buttons![0].onPress!();
    await wait();
    expect(openFile).toHaveBeenCalledWith('/saved', 'text/csv');
  });

  test('waits for a progress modal to go, and a failure is still reported', async () => {
    jest.mocked(openFile).mockRejectedValueOnce(new Error('document is not supported'));
    const {unmount} = await render(<ProgressModal />);
    await downloadFile('https://a.com/b.csv', 'b', {showPreview: true});
    await wait();
    expect(openFile).not.toHaveBeenCalled();
    await unmount();
    await wait();
    expect(report.mock.calls).toMatchObject([[{message: 'Error in preview file'}]]);
    expect(alert).not.toHaveBeenCalled();
  });
});

test("a file's icon is chosen by its lower-case extension", () => {
  const icons = ['report.xlsx', 'report.xls', 'photo.JPG', 'https://a.com/a.7z?x=.pdf'].map(FileIconUrl);
  expect(icons.map((url) => url.split('/workroom//')[1])).toEqual([
    'xls_iuwmxb.png',
    'others_ixu84c.png',
    'others_ixu84c.png',
    'zip_icon_xz3hxn.png',
  ]);
});

test.each([
  ['https://vimeo.com/123?share=copy', '123'],
  ['https://player.vimeo.com/video/123', '123'],
  ['https://youtu.be/a_B-1?t=3', 'a_B-1'],
  ['https://www.youtube.com/watch?v=old&v=a_B-1', 'a_B-1'],
  ['https://m.youtube.com/embed/a_B-1', 'a_B-1'],
  ['https://youtube.com/shorts/a_B-1', 'a_B-1'],
  ['https://youtube.com/', undefined],
])('%s plays the video %s', (url, videoId) => {
  expect(findPlayer(url).videoId).toBe(videoId);
});
