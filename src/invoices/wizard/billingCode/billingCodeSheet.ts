import type {ReactNode} from 'react';
import type {AwardedProject} from '@/api/records/createInvoice';

export const billingCodeTitle = 'Create an Invoice Using a Billing Code';

export type OnJobSelected = (job: AwardedProject) => void;

/** The three contents replace one another in one sheet. Whichever is showing ends the flow with `sheet.close(job)`. */
export const billingCodeSheet = (height: number, content: ReactNode, onJobSelected: OnJobSelected) => ({
  height,
  content,
  avoidKeyboard: true,
  onClose: (job?: AwardedProject) => job && onJobSelected(job),
});
