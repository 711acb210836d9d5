import {isWebAddress} from '@/foundation/helpers/links';
import {settings} from '@/foundation/platform/settings';
import {RuvoColor} from '@/foundation/theme/theme';
import {AlertKey, type DashboardAlert} from '@/api/records/account';

/** Alerts that the user can hide on this device. */
const cancellable = [AlertKey.VerifyPhone, AlertKey.CancellableVerifyIdentity, AlertKey.Success];

/** Adds the display properties that the alert's card needs. */
export function completeAlert(alert: DashboardAlert) {
  const isSuccess = alert.Key === AlertKey.Success;
  return {
    ...alert,
    /** The card has its own text for this alert, with a link to add funds. */
    fundCash: alert.Alert.includes('fund your cash account'),
    isCancellable: cancellable.includes(alert.Key),
    bgcolor: isSuccess ? RuvoColor.PALE_GREEN : RuvoColor.LIGHT_ORANGE,
    icon: isSuccess ? ('check' as const) : ('report' as const),
    iconColor: isSuccess ? RuvoColor.GREEN : RuvoColor.DARK_ORANGE,
  };
}
export type CompletedAlert = ReturnType<typeof completeAlert>;

/** Announcements link to the site by path. A link that is neither a path nor a web URL is ignored. */
export function getAnnouncementPage(href: string) {
  if (isWebAddress(href)) return href;
  const isPath = !!href && !href.startsWith('#') && !/^[^/?#]*:/.test(href);
  return isPath ? `${settings.BASE}/${href.replace(/^\/+/, '')}` : undefined;
}
