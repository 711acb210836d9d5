/*
 * Describes the optional e-mails as rows for the screen, and turns a loaded record into the body
 * that saves it. Each row's key is a field of the loaded record, so a row can read and change its
 * flag by that key. The conversion doesn't go by the rows: it sends all five flags, with null or
 * missing ones as false.
 */
import {isFreelancer} from '@/foundation/theme/constants';
import type {EmailPreferenceChanges, EmailPreferences} from '@/api/records/account';

/**
 * Listed for freelancers only. For others the row is absent, but toChanges still sends the stored
 * flag, so saving doesn't switch it off unseen.
 */
const jobMatches = {
  key: 'IsSubscribedToMatchNotifications',
  title: 'Job Matches',
  description: 'Job opportunities straight to your inbox! Receive emails for jobs that match your Ruvo profile.',
  name: 'JobMatches',
} as const;

/** The optional e-mails of this edition. */
export const subscriptions = [
  ...(isFreelancer ? [jobMatches] : []),
  {
    key: 'IsNewServiceContentEnabled',
    title: 'New Service Features',
    description: 'First-in-line announcements about new Ruvo service features as well as minor service changes.',
    name: 'NewService',
  },
  {
    key: 'IsFeaturedContentEnabled',
    title: 'Featured Content',
    description: "Tips about how you can best utilize all of Ruvo's services to your advantage.",
    name: 'Featured',
  },
  {
    key: 'IsSubscribedToRuvoAnnouncements',
    title: 'Promotions',
    description: 'Special offers from Ruvo.',
    name: 'Promotions',
  },
] as const;

/** The server takes three of the flags under other names than it sends them. */
export const toChanges = (preferences: EmailPreferences): EmailPreferenceChanges => ({
  IsOptedToCC: !!preferences.IsOptedToCC,
  EmailNewServiceContent: !!preferences.IsNewServiceContentEnabled,
  EmailFeaturedContent: !!preferences.IsFeaturedContentEnabled,
  IsSubscribedToNews: !!preferences.IsSubscribedToRuvoAnnouncements,
  IsSubscribedToMatchNotifications: !!preferences.IsSubscribedToMatchNotifications,
});
