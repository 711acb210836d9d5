import {navigate} from '@/foundation/platform/navigation';
import {settings} from '@/foundation/platform/settings';

/** Opens the form for a new quote, or for the one that the freelancer has already sent for this job. */
export const openQuoteForm = (JobId: number, projectTitle: string) =>
  navigate('SendQuote', {sendQuoteWebUrl: `${settings.BASE}/work/detail/${JobId}?apply=true`, projectTitle, JobId});
