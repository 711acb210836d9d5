import {Dimensions, Platform} from 'react-native';
import {settings} from '../platform/settings';

/** "1" is the employer edition, anything else the freelancer edition. */
export const UserType = settings.USER_TYPE;
export const isEmployer = UserType === '1';
export const isFreelancer = !isEmployer;

export const isIOS = Platform.OS === 'ios';
/** Also true in the browser, which takes Android's part everywhere, in requests too. */
export const isAndroid = !isIOS;

/** Taken once at the start; they do not follow the window. */
export const {width: windowWidth, height: windowHeight} = Dimensions.get('window');

/** Whether animations may run on the system's own thread: Android 12 loses them there, and a browser has none. */
export const UseNativeDriver = isIOS || (Platform.OS === 'android' && String(Platform.constants.Release) !== '12');

/** The code of a cancelled request: whoever sees it changes nothing. */
export const ErrorCodeCanceled = 1;

/** Beginnings of test identifiers: `TestIDType.Action + 'Login'`. */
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

/** What the file picker offers unless told otherwise. */
export const documentTypes: string[] = Object.values(DocTypes);

export const ServicesTabUrl = `${settings.BASE}/pro/profilebuild.aspx?tab=2`;

const picture = (file: string, ...sizes: string[]) =>
  `${settings.IMAGE_URL}/${settings.CLOUD_NAME}/image/upload/${['f_auto', ...sizes].join(',')}/static/${file}`;
const avatar = (edition: string, size: number) =>
  picture(`ScreenIcon/${edition}.png`, `w_${size}`, `h_${size}`, 'dpr_2');

const freelancerDefaultScreenIcon = avatar('freelancer', 48);
const employerDefaultScreenIcon = avatar('employer', 48);

/** Pictures kept at the image service. An address with "static/ScreenIcon/" is a stand-in, not a photo of the user. */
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
  defaultUserImg: isEmployer ? employerDefaultScreenIcon : freelancerDefaultScreenIcon,
};
