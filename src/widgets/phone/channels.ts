import {VerificationMode} from '@/foundation/tables/codes';
import type {Country} from '@/foundation/tables/countries';
import {isEmployer, whatsAppRestrictedCountries} from '@/foundation/theme/constants';
import type {IconName} from '@/foundation/theme/RuvoIcon';
import {RuvoColor} from '@/foundation/theme/theme';

export const WHATSAPP = 1;
const SMS = 2;

export interface ChannelOption {
  id: number;
  title: string;
  description: string;
  icon: IconName;
  iconColor: string;
  isRecommended: boolean;
  isDisabled: boolean;
}

export const modeOf = (channel: number) => (channel === WHATSAPP ? VerificationMode.WhatsApp : VerificationMode.Sms);

export const isWhatsAppRestricted = ({dialCode}: Country) => whatsAppRestrictedCountries.includes(dialCode);

/** The delivery channels for this country; `only` is set when there is no choice. */
export function channelsFor(country: Country, smsBlocked: readonly string[] = []) {
  const whatsapp: ChannelOption = {
    id: WHATSAPP,
    title: 'Whatsapp',
    description: isEmployer
      ? 'Receive security codes and enjoy a more seamless experience across Ruvo including the ability to connect with Freelancers via Whatsapp.'
      : 'Receive security codes and enjoy a more seamless experience across Ruvo',
    icon: 'whatsapp-filled',
    iconColor: RuvoColor.TILE_GREEN,
    isRecommended: true,
    isDisabled: isWhatsAppRestricted(country),
  };
  const sms: ChannelOption = {
    id: SMS,
    title: 'Text/SMS',
    description: 'Receive account security code only.',
    icon: 'icon-message',
    iconColor: RuvoColor.PRIMARY,
    isRecommended: false,
    isDisabled: false,
  };
  if (whatsapp.isDisabled) return {options: [whatsapp, sms], only: SMS};
  if (smsBlocked.includes(country.code)) return {options: [whatsapp], only: WHATSAPP};
  return {options: [whatsapp, sms]};
}
