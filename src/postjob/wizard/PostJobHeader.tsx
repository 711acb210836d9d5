import {WizardHeader} from '@/foundation/wizard/WizardHeader';
import type {Mode} from './postJobData';
import {usePostJob} from './PostJobProvider';

const titles: Record<Mode, string> = {
  getAQuote: 'Create New Job',
  edit: 'Edit Job Post',
  repost: 'Repost a Job',
  new: 'Post a Job',
};

/** `step` runs from 0 to 5; the bar counts skipped steps too. */
export function PostJobHeader({step}: {step: number}) {
  const {mode, goBack} = usePostJob();
  return <WizardHeader title={titles[mode]} step={step} totalSteps={6} showBackButton={step > 0} onExit={goBack} />;
}
