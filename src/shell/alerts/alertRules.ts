import {isWebAddress} from '@/foundation/helpers/links';
import {settings} from '@/foundation/platform/settings';
import {RuvoColor} from '@/foundation/theme/theme';
import type {DashboardAlert} from '@/api/records/account';

/** Good news, in green. */
const SUCCESS = 8;
/** The user may hide these on this phone. */
const cancellable = [4, 6, SUCCESS];

/** With what its card needs. */
export function completeAlert(alert: DashboardAlert) {
  const isGood = alert.Key === SUCCESS;
  return {
    ...alert,
    /** The card words it itself, with a link to the page where funds are added. */
    fundCash: alert.Alert.includes('fund your cash account'),
    isCancellable: cancellable.includes(alert.Key),
    bgcolor: isGood ? RuvoColor.PALE_GREEN : RuvoColor.LIGHT_ORANGE,
    icon: isGood ? ('check' as const) : ('report' as const),
    iconColor: isGood ? RuvoColor.GREEN : RuvoColor.DARK_ORANGE,
  };
}
export type CompletedAlert = ReturnType<typeof completeAlert>;

/** Announcements name pages of the site by their path. Links that are neither a path nor a web address lead nowhere. */
export function getAnnouncementPage(href: string) {
  if (isWebAddress(href)) return href;
  const isPath = !!href && !href.startsWith('#') && !/^[^/?#]*:/.test(href);
  return isPath ? `${settings.BASE}/${href.replace(/^\/+/, '')}` : undefined;
}
