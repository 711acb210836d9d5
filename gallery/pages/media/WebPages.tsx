import {Loader} from '@/foundation/controls/status/Loader';
import {CustomWebView} from '@/foundation/media/CustomWebView';
import {WebViewScreen} from '@/foundation/media/WebViewScreen';
import {settings} from '@/foundation/platform/settings';
import {RuvoColor} from '@/foundation/theme/theme';
import type {Entry} from '../../App';

const params = {
  url: `${settings.BASE}/help/employer/`,
  title: 'Help Center with a title that is too long for the header',
  preventCookieConsent: true,
};

export default [
  {
    name: 'Loader',
    states: {
      small: <Loader />,
      'large, with a message': <Loader size="large" color={RuvoColor.BLUE500} message="Loading your invoices" />,
    },
  },
  {
    name: 'CustomWebView',
    height: 300,
    states: {
      'a page of our site': <CustomWebView url={`${settings.BASE}/privacy-policy/`} />,
    },
  },
  {
    name: 'WebViewScreen',
    height: 500,
    states: {normal: <WebViewScreen route={{key: '', name: 'WebViewScreen', params}} />},
  },
] satisfies Entry[];
