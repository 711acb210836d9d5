import {transformCloudinaryImg} from '@/foundation/helpers/pictures';

/** The address of a person's picture, scaled down for a card. */
export const thumbnail = (uri?: string | null) =>
  transformCloudinaryImg(uri ?? '', ['w_96', 'h_96', 'f_auto', 'dpr_2']);
