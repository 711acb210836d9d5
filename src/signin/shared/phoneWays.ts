import {VerificationMode} from '@/foundation/tables/codes';
import {RuvoColor} from '@/foundation/theme/theme';
import {VerificationOptions} from '../session/signInRules';
import type {VerifyIdentityOption} from './VerifyIdentity';

/** What can carry a code to the phone with this masked number. The marketplace knows each way by its `Id`. */
export function phoneWays(maskedNumber: string, {hasSms, hasWhatsapp}: {hasSms: boolean; hasWhatsapp: boolean}) {
  const Description = `Send code to ${maskedNumber}`;
  const ways: VerifyIdentityOption[] = [];
  if (hasSms)
    ways.push({
      Id: VerificationMode.Sms,
      Key: VerificationOptions.SMS,
      Description,
      Icon: 'icon-message',
      IconColor: RuvoColor.PRIMARY,
      IconSize: 21,
    });
  if (hasWhatsapp)
    ways.push({
      Id: VerificationMode.WhatsApp,
      Key: VerificationOptions.WHATSAPP,
      Description,
      Icon: 'whatsapp',
      IconColor: RuvoColor.TILE_GREEN,
      IconSize: 19,
    });
  return ways;
}
