import {getExtension} from '../helpers/links';
import {settings} from '../platform/settings';

const icons: Record<string, string> = {
  'jpg jpeg png gif bmp webp': 'image_gdovws.png',
  'doc docx': 'doc_fj0x5a.png',
  'mp3 wav': 'audio_gxluu6.png',
  'mp4 avi mov mpe mpeg mpg swf flv wmv': 'video_brsbsi.png',
  xlsx: 'xls_iuwmxb.png',
  pdf: 'pdf_noclm8.png',
  'zip rar 7z': 'zip_icon_xz3hxn.png',
  html: 'html_sdhwwy.png',
  'ppt pptx': 'ppt_tqenbo.png',
  txt: 'txt_eki5pw.png',
};

/** The icon for a file name or URL, by extension. Upper-case extensions get the default icon. */
export function FileIconUrl(file?: string | null) {
  const extension = getExtension(file ?? '');
  const kind = Object.keys(icons).find((extensions) => extensions.split(' ').includes(extension));
  const icon = kind ? icons[kind] : 'others_ixu84c.png';
  return `${settings.IMAGE_URL}/${settings.CLOUD_NAME}/image/upload/f_auto/static/workroom//${icon}`;
}
