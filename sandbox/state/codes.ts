import {createHmac, randomBytes, randomInt} from 'node:crypto';
import {refuse} from '../frame/refuse';
import {day, now} from './clock';
import type {Marketplace} from './marketplace';
import type {State} from './state';

export type Purpose = 'signup' | 'reset' | 'phone' | 'secondFactor' | 'security';

export type Channel = 'by mail' | 'by SMS' | 'by WhatsApp';

/** The request's mode: 1 e-mail, 2 SMS, 4 WhatsApp. */
export const channelOf = (mode: number): Channel => (mode === 1 ? 'by mail' : mode === 2 ? 'by SMS' : 'by WhatsApp');

export interface SentCode {
  purpose: Purpose;
  /** The e-mail address, phone number or user name that it belongs to, in lower case. */
  owner: string;
  value: string;
  way: Channel;
  sends: number;
  wrongTries: number;
  sentAt: number;
}

const limitText = 'You have exceeded the maximum number of attempts. Please contact support for further assistance.';

const maxSends = 5;
const maxTries = 5;

export const findCode = (state: State, purpose: Purpose, owner: string) =>
  state.codes.find(
    (code) => code.purpose === purpose && code.owner === owner.toLowerCase() && code.sentAt > now(state) - day,
  );

/** Sends a new code, replacing the last one. Refuses with `refusal` after a few in one day. */
export function sendCode(
  {state, say}: Marketplace,
  purpose: Purpose,
  owner: string,
  way: Channel,
  refusal = () => refuse(limitText),
) {
  const last = findCode(state, purpose, owner);
  if (last && (last.sends >= maxSends || last.wrongTries >= maxTries)) refusal();
  state.codes = state.codes.filter((code) => code !== last);
  const value = String(randomInt(100_000, 1_000_000));
  state.codes.push({
    purpose,
    owner: owner.toLowerCase(),
    value,
    way,
    sends: (last?.sends ?? 0) + 1,
    wrongTries: last?.wrongTries ?? 0,
    sentAt: now(state),
  });
  say(`Code ${value} for ${owner}, ${way}`);
}

/** Returns and uses up the code if it is right. After too many wrong tries, refuses any code with `refusal`. */
export function acceptCode(
  state: State,
  purpose: Purpose,
  owner: string,
  value: string,
  refusal = () => refuse(limitText),
) {
  const code = findCode(state, purpose, owner);
  if (code && code.wrongTries >= maxTries) refusal();
  if (code?.value === value) {
    state.codes = state.codes.filter((other) => other !== code);
    return code;
  }
  if (code) code.wrongTries += 1;
  return undefined;
}

const base32 = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567';

export const makeAuthenticatorKey = () => Array.from(randomBytes(32), (byte) => base32[byte % 32]).join('');

/** What an authenticator app shows for this key at this time (RFC 6238: six digits, 30 seconds). */
export function authenticatorCode(key: string, time: number) {
  const bits = [...key].map((letter) => base32.indexOf(letter).toString(2).padStart(5, '0')).join('');
  const bytes = (bits.match(/.{8}/g) ?? []).map((byte) => parseInt(byte, 2));
  const counter = Buffer.alloc(8);
  counter.writeBigUInt64BE(BigInt(Math.floor(time / 30_000)));
  const hash = createHmac('sha1', Buffer.from(bytes)).update(counter).digest();
  const digits = (hash.readUInt32BE(hash[19] & 15) & 0x7fffffff) % 1_000_000;
  return String(digits).padStart(6, '0');
}

/** The neighbouring codes count too: clocks differ and typing takes time. */
export const isAuthenticatorCode = (key: string, time: number, pin: string) =>
  [-30_000, 0, 30_000].some((shift) => authenticatorCode(key, time + shift) === pin);
