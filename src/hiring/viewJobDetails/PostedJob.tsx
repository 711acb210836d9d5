/*
 * Shows a job to the employer behind it, passing one useJob result through usePostedJob for the
 * actions and through useJobPage for the props of the shared view.
 */
import JobDetailsComponent from '../jobDetails/JobDetailsComponent';
import {useJob, type JobParams} from './useJob';
import {useJobPage} from './useJobPage';
import {usePostedJob} from './usePostedJob';

/** A job for the employer who posted it. */
export function PostedJob({params}: {params: JobParams}) {
  const viewed = useJob(params);
  // `edit` may be absent; the buttons are then hidden, since Edit is the only one enabled here.
  const {menu, edit} = usePostedJob(params, viewed);
  const page = useJobPage(viewed, menu);
  return (
    <JobDetailsComponent
      {...page}
      CompanyDeleted={params.CompanyDeleted}
      showButtons={!!edit}
      showPrimaryButton={false}
      secondaryText="Edit"
      onPressSecondary={edit}
    />
  );
}
