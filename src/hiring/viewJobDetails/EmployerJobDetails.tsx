/*
 * Shows a job to an employer: useJob supplies the state, useEmployerActions derives the menu and
 * the edit action from it, and useJobPage turns state and menu into props for the shared view.
 */
import JobDetailsComponent from '../jobDetails/JobDetailsComponent';
import {useJob, type JobParams} from './useJob';
import {useJobPage} from './useJobPage';
import {useEmployerActions} from './useEmployerActions';

export function EmployerJobDetails({params}: {params: JobParams}) {
  const state = useJob(params);
  // Without an edit action the buttons are hidden altogether, as the primary one is off here
  // anyway.
  const {menu, edit} = useEmployerActions(params, state);
  const page = useJobPage(state, menu);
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
