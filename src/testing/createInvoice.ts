import {fireEvent, screen} from '@testing-library/react-native';
import type {AwardedProject, JobMilestone} from '@/api/records/createInvoice';
import {navigationRef} from '@/foundation/platform/navigation';
import {press, settle, type} from './showScreen';

export const hiredJob = (changes: AwardedProject = {}): AwardedProject => ({
  ProjectID: 51,
  ProjectTitle: 'Logo',
  EmployerName: 'Helena',
  AwardedDate: 'Mar 5 2024',
  AwardedDateUTC: '2024-3-5-14-30-0',
  AgreementType: 1,
  CategoryID: 200,
  ...changes,
});

/** $400 and a job fee of 2.5 %, without an invoice. */
export const jobMilestone = (changes: Partial<JobMilestone> = {}): JobMilestone => ({
  MilestoneID: 3,
  MilestoneName: 'Final files',
  FormattedAmount: '$400.00',
  DueDate: 'Mar 20',
  CompletionPercentage: 40,
  TotalAmount: 410,
  EmpJobFeePercent: 2.5,
  ...changes,
});

export const currentStep = () => navigationRef.getCurrentRoute()?.name;

export const tap = (testID: string) => settle(() => fireEvent.press(screen.getAllByTestId(testID).at(-1)!));

/** Fills in the lines step: the 10th to the 17th of this month, and one line. */
export async function writeLine(rate: string) {
  for (const text of ['From Date', '10', 'To Date', '17']) await press(text);
  await type('Description', 'Sketches');
  await type('Rate', rate);
}
