import {Dimensions, Platform} from 'react-native';
import {settings} from '../platform/settings';

/** "1" is the employer edition, anything else the freelancer edition. */
export const UserType = settings.USER_TYPE;
export const isEmployer = UserType === '1';
export const isFreelancer = !isEmployer;

export const isIOS = Platform.OS === 'ios';
/** Also true on the web, which behaves as Android everywhere, including in requests. */
export const isAndroid = !isIOS;

/** Read once at start-up; not updated on resize. */
export const {width: windowWidth, height: windowHeight} = Dimensions.get('window');

/** The native animation driver is broken on Android 12 and absent on the web. */
export const UseNativeDriver = isIOS || (Platform.OS === 'android' && String(Platform.constants.Release) !== '12');

/** The error code of a cancelled request, which callers ignore. */
export const ErrorCodeCanceled = 1;

/** Test ID prefixes: `TestIDType.Action + 'Login'`. */
export const TestIDType = {
  Action: 'Action',
  Text: 'Text',
  Error: 'Error',
  CheckBox: 'Check',
  RadioButton: 'Radio',
  View: 'View',
  TextInput: 'Input',
  DropDown: 'DD',
  Icon: 'Icon',
  List: 'List',
  Tab: 'Tab',
} as const;

/** Dial codes of countries where WhatsApp is not offered. */
export const whatsAppRestrictedCountries = ['+86', '+90', '+850', '+963', '+974'];

export const DocTypes = {
  plainText: 'text/plain',
  pdf: 'application/pdf',
  csv: 'text/csv',
  audio: 'audio/*',
  doc: 'application/msword',
  docx: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  ppt: 'application/vnd.ms-powerpoint',
  xls: 'application/vnd.ms-excel',
  xlsx: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  zip: 'application/zip',
  images: 'image/*',
} as const;

/** The file picker's default types. */
export const documentTypes: string[] = Object.values(DocTypes);

export const ServicesTabUrl = `${settings.BASE}/pro/profilebuild.aspx?tab=2`;

const picture = (file: string, ...sizes: string[]) =>
  `${settings.IMAGE_URL}/${settings.CLOUD_NAME}/image/upload/${['f_auto', ...sizes].join(',')}/static/${file}`;
const avatar = (edition: string, size: number) =>
  picture(`ScreenIcon/${edition}.png`, `w_${size}`, `h_${size}`, 'dpr_2');

const freelancerDefaultScreenIcon = avatar('freelancer', 48);
const employerDefaultScreenIcon = avatar('employer', 48);

/** Images hosted at the image service. A URL with "static/ScreenIcon/" is a default avatar, not a user's photo. */
export const DefaultImages = {
  freelancerDefaultScreenIcon,
  employerDefaultScreenIcon,
  freelancer128SizedDefaultScreenIcon: avatar('freelancer', 128),
  employer128SizedDefaultScreenIcon: avatar('employer', 128),
  postJob: picture('welcome/post-job.png'),
  findAndHire: picture('welcome/find-and-hire.png'),
  manageAndPay: picture('welcome/manage-and-pay.png'),
  logo: picture('logo.png'),
  maintenance: picture('maintenance.png'),
  employerApp: picture('app/employer.png'),
  freelancerApp: picture('app/freelancer.png'),
  appleLogo: picture('social/apple.png'),
  facebookLogo: picture('social/facebook.png'),
  linkedInLogo: picture('social/linkedin.png'),
  googleLogo: picture('social/google.png'),
  chromeLogo: picture('browsers/chrome.png'),
  safariLogo: picture('browsers/safari.png'),
  defaultUserImg: isEmployer ? employerDefaultScreenIcon : freelancerDefaultScreenIcon,
};
