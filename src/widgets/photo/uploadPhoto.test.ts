import {Alert} from 'react-native';
import ImageCropPicker, {type Image} from 'react-native-image-crop-picker';
import {fakeServer, lost, ok, refused} from '@/testing/fakeServer';
import {settings} from '@/foundation/platform/settings';
import {processUpload} from './uploadPhoto';

const cropper = jest.mocked(ImageCropPicker.openCropper);

const photo = {path: 'file:///a/me.x.jpg', width: 800, height: 600, size: 5242880, mime: 'image/jpeg', data: 'QUJD'};
const url = 'https://pictures/me.jpg';
const cropped = {path: 'file:///cut.jpg', cropRect: {x: 10, y: 20, width: 300, height: 400}};

const steps = {
  'GET account/getcloudinarysignature': ok(['signature', 'key', 'id', 'folder']),
  [`POST ${settings.IMAGE_UPLOAD_URL}/v1_1/ruvo/image/upload`]: ok({url, folder: 'a/b/c/d/2001/e'}),
  'POST account/moderationcelebritycheck/true': ok({IsCelebrity: false, Confidence: 0, Label: ''}),
  'POST profile/deleteImageFileCloudinary': ok(),
};
const [sign, send, check, remove] = Object.keys(steps);

async function upload(changes: Partial<typeof photo> = {}, answers = {}, options = {}) {
  const {requests} = fakeServer({...steps, ...answers});
  const messages: string[] = [];
  const alert = jest.spyOn(Alert, 'alert').mockImplementation((title, text) => void messages.push(`${title} ${text}`));
  let onClose: ((value?: unknown) => void) | undefined;
  const sheet = {
    open: jest.fn((options) => (onClose = options.onClose)),
    close: jest.fn((value?: unknown) => {
      onClose?.(value);
      onClose = undefined;
    }),
  };
  const save = jest.fn();
  const retry = jest.fn();
  const snackBar = {show: ({message}: {message: string}) => void messages.push(message)};
  await processUpload({...photo, ...changes}, {sheet, snackBar, retry, save, uploadedByFlag: false, ...options});
  await jest.advanceTimersByTimeAsync(0);
  const isDeleted = () => requests.some(({route}) => route === remove);
  return {requests, messages, alert, save, retry, isDeleted, isBusy: () => !!onClose};
}

beforeEach(() => cropper.mockResolvedValue(cropped as Image));

test('a valid photo is uploaded, cropped and passed on for saving', async () => {
  const {requests, messages, save, isDeleted, isBusy} = await upload();
  expect(requests[0].route).toContain('publicId=me.x');
  expect(requests[1].body).toMatchObject({file: 'data:image/jpeg;base64,QUJD', public_id: 'id', api_key: 'key'});
  expect(save.mock.calls[0][0]).toEqual({
    UserID: '2001',
    ProfilePicturePage: '1',
    FilePath: url,
    FileName: 'me.x.jpg',
    Size: 5242880,
    CustomCoordinates: '10,20,400,300',
    LocalPath: cropped.path,
    UploadBy: 1,
  });
  expect([messages, isDeleted(), isBusy()]).toEqual([[], false, false]);
  // Without an answer the account may use the photo.
  save.mock.calls[0][1]({Error: {}});
  await jest.advanceTimersByTimeAsync(0);
  expect([messages.splice(0), isDeleted()]).toEqual([['No answer from Ruvo. Check your connection.'], false]);
  save.mock.calls[0][1]({Error: {ErrorCode: 400, ErrorMessage: 'Not saved'}});
  await jest.advanceTimersByTimeAsync(0);
  expect([messages, isDeleted()]).toEqual([['Not saved'], true]);
});

test.each([
  [{width: 199, size: 9e9}, 'Attention!! Please upload a larger image (Min 200 x 200 px)'],
  [{size: 5242881}, 'Attention!! File size 5 MB exceeds maximum allowed (5 MB)'],
  [{size: 60 * 1024 * 1024}, 'Attention!! File size 60 MB exceeds maximum allowed (5 MB)'],
  [{height: 10_001}, 'Attention!! Please upload a smaller image (Max 10000 x 10000 px)'],
])('a photo with %j is not uploaded', async (changes, reason) => {
  const {requests, messages, alert, retry} = await upload(changes);
  expect([requests, messages]).toEqual([[], [reason]]);
  alert.mock.lastCall![2]![1].onPress!();
  expect(retry).toHaveBeenCalled();
});

test('the caller sets the size limits and the uploader key', async () => {
  const options = {minWidth: 300, maxHeight: 700, uploadedByFlag: true};
  expect((await upload({width: 299}, {}, options)).messages).toEqual([expect.stringContaining('(Min 300 x 200 px)')]);
  expect((await upload({height: 701}, {}, options)).messages).toEqual([
    expect.stringContaining('(Max 10000 x 700 px)'),
  ]);
  const [record] = (await upload({width: 300, height: 200}, {}, options)).save.mock.calls[0];
  expect([record.UploadedBy, record.UploadBy]).toEqual([1, undefined]);
});

const nudity = 'Attention!! The image has been rejected as we detected nudity. Please select another image.';
const violence =
  'Attention!! The image has been rejected due to violence content detected. Please select another image.';
const celebrity = 'Attention!! We do not allow use of celebrity images. Please upload another image.';

test.each([
  {step: sign, answer: lost, messages: ['No answer from Ruvo. Check your connection.'], wasUploaded: false},
  {step: sign, answer: ok(null), messages: ['Something went wrong'], wasUploaded: false},
  {
    step: send,
    answer: {status: 400, body: {error: {message: 'Bad picture'}}},
    messages: ['Bad picture'],
    wasUploaded: false,
  },
  {step: send, answer: ok({}), messages: ['Something went wrong'], wasUploaded: false},
  {step: check, answer: refused('Try later'), messages: ['Try later'], wasUploaded: true},
  {step: check, answer: ok({IsCelebrity: true, Confidence: 1}), messages: [celebrity], wasUploaded: true},
  {
    step: check,
    answer: ok({IsCelebrity: true, Confidence: 0, Label: 'Explicit'}),
    messages: [nudity],
    wasUploaded: true,
  },
  {step: check, answer: ok({Label: 'Violence'}), messages: [violence], wasUploaded: true},
])('refused by $step with $answer.body, the photo is not kept', async ({step, answer, messages, wasUploaded}) => {
  const run = await upload({}, {[step]: answer});
  expect([run.messages, run.save.mock.calls, run.isBusy()]).toEqual([messages, [], false]);
  expect(run.isDeleted()).toBe(wasUploaded);
});

test('cancelling the crop deletes the uploaded photo', async () => {
  cropper.mockRejectedValue(new Error('User cancelled image selection'));
  const {messages, save, isDeleted, isBusy} = await upload();
  expect([messages, save.mock.calls, isDeleted(), isBusy()]).toEqual([[], [], true, false]);
});
