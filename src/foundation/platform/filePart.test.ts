import {appendFile} from './filePart';

const NativeFormData = require('react-native/Libraries/Network/FormData').default;

test('file names and types go out as a browser sends them', async () => {
  const form = new NativeFormData();
  form.append('mediaId', '7');
  await appendFile(form, 'file-0', {uri: 'file:///a', name: 'Café menu 100%.pdf', type: 'image/pdf'});
  await appendFile(form, 'file-1', {uri: 'file:///b', name: '../a"\r\nb\\.png'});

  expect(form.getParts().map(({headers}: {headers: object}) => headers)).toEqual([
    {'content-disposition': 'form-data; name="mediaId"'},
    {'content-disposition': 'form-data; name="file-0"; filename="Café menu 100%.pdf"', 'content-type': 'image/pdf'},
    {
      'content-disposition': 'form-data; name="file-1"; filename=".._a%22%0D%0Ab_.png"',
      'content-type': 'application/octet-stream',
    },
  ]);
});
