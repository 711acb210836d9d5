import {VerificationMode} from '@/foundation/tables/codes';
import {RuvoColor} from '@/foundation/theme/theme';
import {VerificationOptions} from '../session/signInRules';
import type {VerifyIdentityOption} from './VerifyIdentity';

/** The SMS and WhatsApp options for a masked number. `Id` is the server's verification mode. */
export function phoneMethods(maskedNumber: string, {hasSms, hasWhatsapp}: {hasSms: boolean; hasWhatsapp: boolean}) {
  const Description = `Send code to ${maskedNumber}`;
  const methods: VerifyIdentityOption[] = [];
  if (hasSms)
    methods.push({
      Id: VerificationMode.Sms,
      Key: VerificationOptions.SMS,
      Description,
      Icon: 'icon-message',
      IconColor: RuvoColor.PRIMARY,
      IconSize: 21,
    });
  if (hasWhatsapp)
    methods.push({
      Id: VerificationMode.WhatsApp,
      Key: VerificationOptions.WHATSAPP,
      Description,
      Icon: 'whatsapp',
      IconColor: RuvoColor.TILE_GREEN,
      IconSize: 19,
    });
  return methods;
}
