/*
 * Checks uploads from end to end: group files with their ownership rules, and pictures that need a
 * signature. Unlike a shared market with resets, each test here opens its own and closes it
 * afterwards, so stored files do not carry over. Uploads go through the market's call helper,
 * while the returned addresses are read with a plain fetch that sends no token.
 */
import {openMarketplace} from '../testing';

let market: Awaited<ReturnType<typeof openMarketplace>>;
beforeEach(async () => {
  market = await openMarketplace();
});
afterEach(() => market.close());

/**
 * The part argument is the form field that holds the file. Its declared type, image/pdf, differs
 * from the application/pdf served later, so the test shows that the declared type is not passed
 * through.
 */
function form(fields: Record<string, string>, part: string, name: string) {
  const body = new FormData();
  for (const [field, value] of Object.entries(fields)) body.append(field, value);
  body.append(part, new Blob(['a price list'], {type: 'image/pdf'}), name);
  return body;
}

test('a file goes into a group, is read without a token, and is gone once deleted by its owner', async () => {
  const token = await market.tokenOf('helena');
  const group = (await market.call('GET files/getgroupid?q=1', {token})).body.Data;
  const send = (as: string, name: string, headers = {}) =>
    market.call('POST files/group', {
      token: as,
      headers,
      body: form({resourcetype: 'Project', mediaId: String(group)}, 'file-0', name),
    });
  const {Data} = (await send(token, 'Preisliste März.pdf')).body;
  expect(Data).toMatchObject({FileName: 'Preisliste März.pdf', FileURL: expect.stringMatching(/\.pdf$/)});
  // iOS can send the wrong content type for the whole form.
  expect((await send(token, 'setup.exe', {'content-type': 'application/json'})).body).toEqual({
    Message: 'Invalid File Type',
  });
  // The group belongs to helena, so an upload into it by tomas is refused even though the file
  // type is fine.
  expect((await send(await market.tokenOf('tomas'), 'mine.pdf')).status).toBe(400);

  const read = async () => {
    const answer = await fetch(Data.FileURL);
    // For a failed answer the third value is false and the body is not read.
    return [answer.status, answer.headers.get('content-type'), answer.ok && (await answer.text())];
  };
  expect(await read()).toEqual([200, 'application/pdf', 'a price list']);
  // Deleting someone else's file raises no error, so the test has to read the file again to see
  // that it is still there.
  await market.call('POST files/deletefile', {token: await market.tokenOf('tomas'), body: Data.FileID});
  expect((await read())[0]).toBe(200);
  await market.call('POST files/deletefile', {token, body: Data.FileID});
  expect((await read())[0]).toBe(404);
});

test.each([
  {name: 'me', answer: {IsCelebrity: false, Label: ''}},
  {name: 'celebrity', answer: {IsCelebrity: true, Confidence: 98}},
  {name: 'explicit', answer: {Label: 'explicit'}},
])('the image "$name" is uploaded with a signature and moderated by its name', async ({name, answer}) => {
  const token = await market.tokenOf('tomas');
  const timestamp = 1_700_000_000_000;
  const [signature, api_key, public_id, folder] = (
    await market.call(
      `GET account/getcloudinarysignature?timestamp=${timestamp}&uploadPreset=p&source=s&publicId=${name}`,
      {token},
    )
  ).body;
  expect(folder.split('/')[4]).toBe('2001');
  const picture = {upload_preset: 'p', source: 's', folder, timestamp, public_id, api_key};
  const send = (sent: string) =>
    market.call('POST pictures/v1_1/ruvo/image/upload', {
      body: {...picture, signature: sent, file: 'data:image/png;base64,aGFsbG8='},
    });
  // The made-up signature goes first, with the same picture fields, so the signature alone makes
  // the difference between the two uploads.
  expect((await send('made up')).body.error.message).toBe('Invalid Signature');
  const {url} = (await send(signature)).body;
  // A resizing step inserted into the path must still lead to the stored picture.
  expect((await fetch(url.replace('/image/upload/', '/image/upload/w_96,h_96/'))).status).toBe(200);
  expect((await market.call('POST account/moderationcelebritycheck/true', {token, body: url})).body).toMatchObject(
    answer,
  );
});
