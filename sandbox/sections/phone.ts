/*
 * Serves phone verification and the WhatsApp contact settings that let an employer reach a
 * freelancer. Sending a code stores the number on the account as unverified, and the verify call
 * then checks the code against that stored number, so sending has to come first. The channel that
 * carried the code decides whether WhatsApp counts as verified. The consent flag on the account is
 * set by the verify call or by the freelancer's own setting, and connecting reads it on both
 * sides.
 */
import {z} from 'zod';
import {flag, flagText, id, phoneNumber, text} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import type {Account} from '../state/accounts';
import {acceptCode, sendCode, channelOf} from '../state/codes';
import {blockedForSMS} from '../state/places';
import {freelancerOf} from '../world/people';

/**
 * The employer's route returns this object bare, while the freelancer's route wraps it in Data.
 */
const whatsAppStatus = (account: Account) => ({
  IsWhatsAppVerified: account.isWhatsAppVerified,
  IsWhatsAppConnectAllowed: account.allowsWhatsApp,
});

/**
 * The position is part of the answer: the key is index + 1, so 'Discuss a job' has key 1. Add new
 * topics at the end to keep the existing keys.
 */
const topics = ['Discuss a job', 'Ask about a quote', 'Ask about availability', 'Follow up on earlier work'];

export const phoneRoutes = [
  route('GET accounts/getbannedcountrylist', {who: 'user'}, () =>
    ['CU', 'IR', 'KP', 'SY'].map((Abbreviation) => ({Abbreviation})),
  ),
  route('GET accounts/getsmsblockedcountries', {who: 'user'}, () => blockedForSMS.map((code) => code.toLowerCase())),
  route('GET accounts/getUserCountryCodeByIPAddress', {who: 'user'}, () => ({Data: {CountryCode: 'US'}})),

  route(
    'POST accounts/sendphoneverificationcode',
    {
      who: 'user',
      body: {
        countryAbbreviation: z.string().length(2),
        verificationMode: z.literal([2, 4]),
        phone: phoneNumber,
        resend: z.int().min(1),
        phoneCode: z.string().regex(/^\d{1,4}$/),
        processType: z.literal(2),
        whatsappConnectAllowed: flag.nullish(),
      },
    },
    ({market, account, body}) => {
      // The number is stored after sendCode returns, so a refusal here leaves the previous number
      // and its verified state as they were.
      sendCode(market, 'phone', body.phone, channelOf(body.verificationMode), () =>
        refuse('Too many failed attempts', 500),
      );
      account.phone = body.phone;
      // Applies even when the same number is sent again: it has to be confirmed anew.
      account.isPhoneVerified = false;
    },
  ),

  route(
    'POST accounts/verifyphonenumber',
    {who: 'user', body: {processType: z.literal(2), verificationCode: text, isConnectAllowed: flag.nullish()}},
    ({state, account, body}) => {
      // The request carries no number, so the code is matched with the one that the last
      // successful send stored.
      const code = acceptCode(state, 'phone', account.phone, body.verificationCode, () =>
        refuse('Too many failed attempts', 500),
      );
      if (!code) return refuse('Invalid code');
      account.isPhoneVerified = true;
      // A code that came another way verifies the phone but resets this to false, even if it was
      // true before.
      account.isWhatsAppVerified = code.way === 'by WhatsApp';
      // A missing or null flag counts as a refusal of contact and overwrites an earlier consent.
      account.allowsWhatsApp = !!body.isConnectAllowed;
    },
  ),

  route('GET whatsapp/getwhatsappverificationstatus/', {who: 'employer'}, ({account}) => whatsAppStatus(account)),
  route('GET whatsapp/getwhatsappconnectstatus', {who: 'freelancer'}, ({account}) => ({Data: whatsAppStatus(account)})),
  route(
    'PUT whatsapp/updatewhatsappconnectstatus/{allowed}',
    {who: 'freelancer', path: {allowed: flagText}},
    ({account, path}) => {
      account.allowsWhatsApp = path.allowed;
    },
  ),
  route('GET whatsapp/getwhatsappdiscussiontopics/1/0', {who: 'employer'}, () => ({
    Data: topics.map((Value, index) => ({Key: index + 1, Value})),
  })),
  route(
    'POST whatsapp/connectfreelancer',
    {who: 'employer', body: {DiscussionTopic: text, JobID: id, FreelancerID: id, ConnectFrom: z.literal([0, 1])}},
    ({market, state, account, body}) => {
      const freelancer = freelancerOf(state, body.FreelancerID);
      // The employer needs both a verified number and consent; for the freelancer consent is
      // enough.
      if (!account.isWhatsAppVerified || !account.allowsWhatsApp) refuse('Verify your WhatsApp number first.');
      if (!freelancer.allowsWhatsApp) refuse('This freelancer cannot be reached by WhatsApp.');
      market.say(`WhatsApp to ${account.userName}: how to reach ${freelancer.name}. ${body.DiscussionTopic}`);
    },
  ),
];
