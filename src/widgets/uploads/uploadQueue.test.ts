import {FilesService} from '@/api/FilesService';
import type {ApiErrorResult} from '@/api/http/clients';
import {fakeServer, later, ok, refused} from '@/testing/fakeServer';
import {isPending, makeUploadQueue, type StoredFile, type Uploaded, type UploadOptions} from './uploadQueue';

const MB = 1024 * 1024;
const file = (name: string, size?: number) => ({uri: `file:///${name}`, name, size});
const stored = (FileID: number, groupId?: number) => ({FileID, FileURL: `https://files/${FileID}`, groupId});
const flush = () => jest.advanceTimersByTimeAsync(0);

function setUp(own: Partial<UploadOptions> = {}, storedFiles: StoredFile[] = []) {
  const started: {name?: string; groupId: number; answer: (answer: Uploaded | ApiErrorResult) => void}[] = [];
  const onError = jest.fn();
  const queue = makeUploadQueue({
    maxSize: 25,
    onError,
    upload({name}, groupId) {
      const {promise, answer} = later<Uploaded | ApiErrorResult>();
      started.push({name, groupId, answer});
      return promise;
    },
    ...own,
  });
  queue.actions.reset(storedFiles);
  return {
    ...queue.actions,
    onError,
    started: () => started.map(({name, groupId}) => `${name} into ${groupId}`),
    names: () => queue.actions.read().files.map(({FileName}) => FileName),
    async finish(answer: Uploaded | ApiErrorResult) {
      await flush();
      started.at(-1)!.answer(answer);
      await flush();
    },
  };
}

test('files go up one at a time into one group, within the budget', async () => {
  const queue = setUp();
  const left = queue.add([file('a', 20 * MB), file('b', 10 * MB), file('c'), file('d', 5 * MB)]);
  expect(left).toEqual({tooLarge: [file('b', 10 * MB)], withoutSize: [file('c')]});
  expect(queue.add([file('e', 1)]).tooLarge).toHaveLength(1);
  await flush();
  expect(queue.started()).toEqual(['a into 0']);

  await queue.finish(stored(1, 70));
  await queue.finish({Error: {ErrorCode: 400, ErrorMessage: 'Invalid File Type'}});
  expect(queue.started()).toEqual(['a into 0', 'd into 70']);
  expect(queue.read()).toMatchObject({groupId: 70, files: [{FileName: 'a', FileID: 1}]});
  expect(queue.onError).toHaveBeenCalledTimes(1);
});

test('an upload asks again for a group that could not be had, and fails without one', async () => {
  fakeServer({'GET files/getgroupid': [refused('Busy'), refused('Busy'), ok({Data: 7})]});
  const queue = setUp({requestGroup: FilesService.getGroupIdForPostJob});
  queue.add([file('a', 1), file('b', 1)]);
  await flush();
  expect(queue.started()).toEqual(['b into 7']);
  expect(queue.names()).toEqual(['b']);
  expect(queue.onError).toHaveBeenCalledTimes(1);
});

describe('after an upload that may have arrived unseen', () => {
  const timedOut = {Error: {ErrorCode: 504}};
  const groups = () => ({'GET files/getgroupid': [7, 8, 9].map((Data) => ok({Data}))});

  test.each([
    {failure: timedOut, requestGroup: FilesService.getGroupIdForPostJob, into: [7, 7, 8, 8]},
    {failure: {Error: {}}, requestGroup: undefined, into: [0, 7, 0, 8]},
  ])(
    "the shown files go up again into a new group, the record's own stay: $into",
    async ({failure, requestGroup, into}) => {
      fakeServer(groups());
      const queue = setUp({requestGroup}, [{...stored(9), FileName: 'old'}]);
      queue.add([file('a', 1), file('b', 1), file('c', 1)]);
      await queue.finish(stored(1, 7));
      await queue.finish(failure);
      expect(queue.read().files.map(isPending)).toEqual([false, true, true]);

      await queue.finish(stored(2, 8));
      await queue.finish(stored(3, 8));
      expect(queue.started()).toEqual(['a', 'b', 'a', 'c'].map((name, i) => `${name} into ${into[i]}`));
      expect(queue.read()).toMatchObject({
        groupId: 8,
        files: [{FileID: 9}, {FileID: 2}, {FileID: 3}],
        removedFiles: [],
      });
      expect(queue.onError).toHaveBeenCalledTimes(1);
    },
  );

  test('a file that fails again leaves the list, and its group is given up too', async () => {
    fakeServer(groups());
    const queue = setUp({requestGroup: FilesService.getGroupIdForPostJob});
    queue.add([file('a', 1), file('b', 1), file('c', 1)]);
    for (const answer of [stored(1), stored(2), timedOut, stored(3), timedOut, stored(4)]) await queue.finish(answer);
    expect(queue.started().slice(3)).toEqual(['a into 8', 'b into 8', 'a into 9']);
    expect(queue.read()).toMatchObject({groupId: 9, files: [{FileName: 'a', FileID: 4}]});
    expect(queue.onError).toHaveBeenCalledTimes(2);
  });

  test('a removed file stays removed, although the old group keeps it', async () => {
    const deletion = later();
    fakeServer({'POST files/deletefile': deletion.promise});
    const queue = setUp();
    queue.add([file('a', 1), file('b', 1)]);
    await queue.finish(stored(1, 7));
    queue.remove(queue.read().files[0]);
    await queue.finish(timedOut);
    const waiting = queue.waitForDeletions();
    deletion.answer(refused('Not now'));
    expect(await waiting).toBe(true);
    expect(queue.read()).toMatchObject({groupId: 0, files: []});
  });

  test('a discard half-way deletes the copies in both groups, and uploads no more', async () => {
    const {requests} = fakeServer({'POST files/deletefile': ok()});
    const queue = setUp();
    queue.add([file('a', 1), file('b', 1), file('c', 1), file('d', 1)]);
    for (const answer of [stored(1, 7), stored(2, 7), timedOut, stored(3, 8)]) await queue.finish(answer);
    expect(requests).toEqual([]);
    queue.discard();
    await queue.finish(stored(4, 8));
    expect(requests.map(({body}) => body)).toEqual([1, 2, 3]);
    expect(queue.started().at(-1)).toBe('b into 8');
    expect(queue.read()).toMatchObject({groupId: 0, files: []});
  });
});

test.each([
  {reply: ok(), maySend: true, names: ['b']},
  {reply: refused('Not now'), maySend: false, names: ['a', 'b']},
])('a save waits for a deletion: $reply.status', async ({reply, maySend, names}) => {
  const deletion = later();
  const {requests} = fakeServer({'POST files/deletefile': deletion.promise});
  const queue = setUp({}, [{...stored(9), FileName: 'old'}]);
  queue.add([file('a', 1), file('b', 1)]);
  await queue.finish(stored(1, 70));
  // "b" is still uploading, and stays.
  queue.read().files.forEach(queue.remove);
  const waiting = queue.waitForDeletions();
  await flush();
  expect(queue.names()).toEqual(['b']);

  deletion.answer(reply);
  expect(await waiting).toBe(maySend);
  expect(queue.names()).toEqual(names);
  expect(requests.map(({body}) => body)).toEqual([1]);
  expect(queue.read().removedFiles).toMatchObject([{FileID: 9}]);
});

test('an upload that answers after a reset does not reach the next record', async () => {
  const queue = setUp();
  queue.add([file('a', 1), file('b', 1)]);
  await flush();
  queue.reset();
  await queue.finish(stored(1, 70));
  expect(queue.read()).toMatchObject({files: [], groupId: 0});
  expect(queue.started()).toEqual(['a into 0']);
});
