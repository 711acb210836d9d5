/*
 * Turns a job from the server into the texts of its card, wording the hiring date by its distance
 * from the present.
 */
import type {AwardedProject} from '@/api/records/createInvoice';
import {AgreementType, AgreementTypes} from '@/api/records/invoices';
import {timeAgo} from '@/foundation/helpers/dates';
import {withCommaBeforeYear, wordsOfDay} from '../billingDays';

function whenHired({AwardedDate, AwardedDateUTC}: AwardedProject) {
  const [year, month, ...rest] = (AwardedDateUTC ?? '').split('-').map(Number);
  // `Date.UTC` counts months from 0, so March, sent as 3, must be passed as 2.
  const moment = new Date(Date.UTC(year, month - 1, ...rest));
  const inWords = (now: Date) =>
    moment.getFullYear() === now.getFullYear()
      ? wordsOfDay(AwardedDate).slice(0, 2).join(', ')
      : withCommaBeforeYear(AwardedDate);
  return timeAgo(moment, 0, inWords) || withCommaBeforeYear(AwardedDate);
}

/** Adds the texts of a job's card. Call it once for each row that the server sent. */
export function prepareAwardedProject(job: AwardedProject): AwardedProject {
  const hired = whenHired(job);
  // `AwardedDate` is overwritten, so a second call would take "Hired ..." for a date.
  return {
    ...job,
    AwardedDate: hired && `Hired ${hired}`,
    AgreementTitle: AgreementTypes[job.AgreementType ?? AgreementType.None],
  };
}
