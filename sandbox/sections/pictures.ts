/*
 * Issues signatures for profile picture uploads, accepts the uploads, and handles the moderation
 * check and deletion that follow. Asking for a signature records the permitted values in
 * market.pictureUploads; the upload has to repeat them and uses the record up. Later calls
 * identify a picture by its address, which readPictureAddress takes apart.
 */
import {filled, id, text} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import {originMark} from '../state/accounts';
import {newKey, readPictureAddress} from '../state/files';

/** The image service has its own error format. */
const refuseUpload = (message: string) => refuse({error: {message}});

/**
 * The order matters for a name that holds both words: the first match wins, so 'explicit' is
 * reported.
 */
const labels = ['explicit', 'violence'];

export const pictureRoutes = [
  route(
    'GET account/getcloudinarysignature',
    {who: 'user', query: {timestamp: id, uploadPreset: text, source: text, publicId: text}},
    ({market, account, query}) => {
      // Drops the extension and turns each run of other characters into one hyphen: 'My photo
      // (1).png' becomes 'My-photo-1-'.
      const name = query.publicId.replace(/\.\w+$/, '').replace(/[^\w-]+/g, '-');
      const allowed = {
        signature: newKey(),
        timestamp: query.timestamp,
        preset: query.uploadPreset,
        publicId: `${newKey()}-${name}`,
        folder: `ruvo/media/profile/users/${account.id}`,
      };
      market.pictureUploads.push(allowed);
      // The client gets the values by position, so their order must stay.
      return [allowed.signature, 'local-key', allowed.publicId, allowed.folder];
    },
  ),

  route(
    'POST pictures/v1_1/{cloud}/image/upload',
    {
      who: 'open',
      path: {cloud: text},
      body: {
        file: filled,
        upload_preset: text,
        folder: text,
        source: text,
        signature: text,
        timestamp: id,
        public_id: text,
        api_key: text,
      },
    },
    ({market, path, body}) => {
      const allowed = market.pictureUploads.find(({signature}) => signature === body.signature);
      // For an unknown signature `allowed` is undefined and the first comparison already fails,
      // which is why the later ones can read its fields directly.
      const isSigned =
        allowed?.timestamp === body.timestamp &&
        allowed.preset === body.upload_preset &&
        allowed.publicId === body.public_id &&
        allowed.folder === body.folder;
      if (!isSigned) return refuseUpload('Invalid Signature');
      // Without a match the empty array leaves `content` undefined. The captured type becomes the
      // extension in the returned address.
      const [, type, content] = body.file.match(/^data:image\/(png|jpe?g|gif|webp);base64,(.+)$/s) ?? [];
      if (!content) return refuseUpload('Invalid image file');
      // The signature is spent here, after the image check, so a refused image can be followed by
      // another try with the same signature.
      market.pictureUploads = market.pictureUploads.filter((one) => one !== allowed);
      // The public id begins with a generated key, so the storage key is not taken from the start
      // of the user's file name.
      market.files.write(allowed.publicId.slice(0, 32), Buffer.from(content, 'base64'));
      return {
        url: `${originMark}/pictures/${path.cloud}/image/upload/${allowed.folder}/${allowed.publicId}.${type}`,
        folder: allowed.folder,
      };
    },
  ),

  // Moderation is simulated: the file name decides the result.
  route('POST account/moderationcelebritycheck/true', {who: 'user', body: filled}, ({body}) => {
    // An address that cannot be read gives an empty name, and with it no celebrity, confidence 0
    // and an empty label.
    const name = readPictureAddress(body)?.name.toLowerCase() ?? '';
    const IsCelebrity = name.includes('celebrity');
    return {
      IsCelebrity,
      Confidence: IsCelebrity ? 98 : 0,
      Label: labels.find((label) => name.includes(label)) ?? '',
    };
  }),

  route('POST profile/deleteImageFileCloudinary', {who: 'user', body: {URL: filled}}, ({market, account, body}) => {
    const picture = readPictureAddress(body.URL);
    // An unreadable address or somebody else's picture is passed over without an error.
    if (picture?.ownerId === account.id) market.files.remove(picture.key);
  }),
];
