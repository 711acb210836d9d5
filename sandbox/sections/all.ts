import type {Route} from '../frame/route';
import {accountRoutes} from './account';
import {billableWorkRoutes} from './billableWork';
import {cashAccountRoutes} from './cashAccount';
import {checkoutRoutes} from './checkout';
import {testEndpoints} from './testEndpoints';
import {favouriteRoutes} from './favourites';
import {fileRoutes} from './files';
import {hiringRoutes} from './hiring';
import {identityRoutes} from './identity';
import {invoiceActionRoutes} from './invoiceActions';
import {invoiceRoutes} from './invoices';
import {invoiceWritingRoutes} from './invoiceWriting';
import {lookupRoutes} from './lookups';
import {messageRoutes} from './messages';
import {ownProfileRoutes} from './ownProfile';
import {ownServiceRoutes} from './ownServices';
import {payMethodRoutes} from './payMethods';
import {phoneRoutes} from './phone';
import {pictureRoutes} from './pictures';
import {postedJobRoutes} from './postedJobs';
import {postJobRoutes} from './postJob';
import {profileRoutes} from './profiles';
import {purchaseOrderRoutes} from './purchaseOrders';
import {receivedFeedbackRoutes} from './receivedFeedback';
import {receivedQuoteRoutes} from './receivedQuotes';
import {searchRoutes} from './search';
import {securityRoutes} from './security';
import {sentQuoteRoutes} from './sentQuotes';
import {signUpRoutes} from './signUp';
import {tokenRoutes} from './tokens';
import {workRoomRoutes} from './workRooms';

/** Every endpoint of the marketplace. */
export const routes: Route[] = [
  ...tokenRoutes,
  ...signUpRoutes,
  ...securityRoutes,
  ...phoneRoutes,
  ...accountRoutes,
  ...lookupRoutes,
  ...postedJobRoutes,
  ...postJobRoutes,
  ...receivedQuoteRoutes,
  ...hiringRoutes,
  ...fileRoutes,
  ...pictureRoutes,
  ...messageRoutes,
  ...profileRoutes,
  ...ownProfileRoutes,
  ...ownServiceRoutes,
  ...receivedFeedbackRoutes,
  ...favouriteRoutes,
  ...searchRoutes,
  ...sentQuoteRoutes,
  ...workRoomRoutes,
  ...invoiceRoutes,
  ...invoiceActionRoutes,
  ...billableWorkRoutes,
  ...invoiceWritingRoutes,
  ...purchaseOrderRoutes,
  ...cashAccountRoutes,
  ...checkoutRoutes,
  ...payMethodRoutes,
  ...identityRoutes,
  ...testEndpoints,
];
