import {Alert} from 'react-native';
import ImageCropPicker, {type Image} from 'react-native-image-crop-picker';
import {fakeServer, lost, ok, refused} from '@/testing/fakeServer';
import {settings} from '@/foundation/platform/settings';
import {processUpload} from './uploadPhoto';

const cropper = jest.mocked(ImageCropPicker.openCropper);

const photo = {path: 'file:///a/me.x.jpg', width: 800, height: 600, size: 5242880, mime: 'image/jpeg', data: 'QUJD'};
const url = 'https://pictures/me.jpg';
const cut = {path: 'file:///cut.jpg', cropRect: {x: 10, y: 20, width: 300, height: 400}};

const steps = {
  'GET account/getcloudinarysignature': ok(['signature', 'key', 'id', 'folder']),
  [`POST ${settings.IMAGE_UPLOAD_URL}/v1_1/ruvo/image/upload`]: ok({url, folder: 'a/b/c/d/2001/e'}),
  'POST account/moderationcelebritycheck/true': ok({IsCelebrity: false, Confidence: 0, Label: ''}),
  'POST profile/deleteImageFileCloudinary': ok(),
};
const [sign, send, check, remove] = Object.keys(steps);

async function upload(changes: Partial<typeof photo> = {}, answers = {}) {
  const {requests} = fakeServer({...steps, ...answers});
  const told: string[] = [];
  const alert = jest.spyOn(Alert, 'alert').mockImplementation((title, text) => void told.push(`${title} ${text}`));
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
  const snackBar = {show: ({message}: {message: string}) => void told.push(message)};
  await processUpload({...photo, ...changes}, {sheet, snackBar, retry, save});
  await jest.advanceTimersByTimeAsync(0);
  const isDeleted = () => requests.some(({route}) => route === remove);
  return {requests, told, alert, save, retry, isDeleted, isBusy: () => !!onClose};
}

beforeEach(() => cropper.mockResolvedValue(cut as Image));

test('a valid photo is uploaded, cropped and passed on for saving', async () => {
  const {requests, told, save, isDeleted, isBusy} = await upload();
  expect(requests[0].route).toContain('publicId=me.x');
  expect(requests[1].body).toMatchObject({file: 'data:image/jpeg;base64,QUJD', public_id: 'id', api_key: 'key'});
  expect(save.mock.calls[0][0]).toEqual({
    UserID: '2001',
    ProfilePicturePage: '1',
    FilePath: url,
    FileName: 'me.x.jpg',
    Size: 5242880,
    CustomCoordinates: '10,20,400,300',
    LocalPath: cut.path,
    UploadBy: 1,
  });
  expect([told, isDeleted(), isBusy()]).toEqual([[], false, false]);
  save.mock.calls[0][1]({Error: {ErrorMessage: 'Not saved'}});
  await jest.advanceTimersByTimeAsync(0);
  expect([told, isDeleted()]).toEqual([['Not saved'], true]);
});

test.each([
  [{width: 199, size: 9e9}, 'Attention!! Please upload a larger image (Min 200 x 200 px)'],
  [{size: 5242881}, 'Attention!! File size 5 MB exceeds maximum allowed (5 MB)'],
  [{size: 60 * 1024 * 1024}, 'Attention!! File size 60 MB exceeds maximum allowed (5 MB)'],
  [{height: 10_001}, 'Attention!! Please upload a smaller image (Max 10000 x 10000 px)'],
])('a photo with %j is not uploaded', async (changes, reason) => {
  const {requests, told, alert, retry} = await upload(changes);
  expect([requests, told]).toEqual([[], [reason]]);
  alert.mock.lastCall![2]![1].onPress!();
  expect(retry).toHaveBeenCalled();
});

const nudity = 'Attention!! The image has been rejected as we detected nudity. Please select another image.';
const violence =
  'Attention!! The image has been rejected due to violence content detected. Please select another image.';
const celebrity = 'Attention!! We do not allow use of celebrity images. Please upload another image.';

test.each([
  {step: sign, answer: lost, told: [], isLeft: false},
  {step: send, answer: {status: 400, body: {error: {message: 'Bad picture'}}}, told: ['Bad picture'], isLeft: false},
  {step: send, answer: ok({}), told: [], isLeft: false},
  {step: check, answer: refused('Try later'), told: ['Try later'], isLeft: true},
  {step: check, answer: ok({IsCelebrity: true, Confidence: 1}), told: [celebrity], isLeft: true},
  {step: check, answer: ok({IsCelebrity: true, Confidence: 0, Label: 'Explicit'}), told: [nudity], isLeft: true},
  {step: check, answer: ok({Label: 'Violence'}), told: [violence], isLeft: true},
])('refused by $step with $answer.body, the photo is not kept', async ({step, answer, told, isLeft}) => {
  const run = await upload({}, {[step]: answer});
  expect([run.told, run.save.mock.calls, run.isBusy()]).toEqual([told, [], false]);
  expect(run.isDeleted()).toBe(isLeft);
});

test('cancelling the crop deletes the uploaded photo', async () => {
  cropper.mockRejectedValue(new Error('User cancelled image selection'));
  const {told, save, isDeleted, isBusy} = await upload();
  expect([told, save.mock.calls, isDeleted(), isBusy()]).toEqual([[], [], true, false]);
});
