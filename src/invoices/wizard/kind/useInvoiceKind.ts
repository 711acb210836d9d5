/*
 * Loads the milestones and tasks of the selected job, keeps the user's choice and turns it into
 * the start of a draft. Each way out calls `reset` with that start and then navigates, so that the
 * lines step finds the new draft. An app event can reload the rows while the step is open, so the
 * chosen row is looked up again on each render.
 */
import {useState} from 'react';
import {CreateInvoiceService} from '@/api/CreateInvoiceService';
import {useRequest} from '@/api/hooks/useRequest';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed} from '@/api/http/clients';
import type {ReviewInvoiceSummary} from '@/api/records/createInvoice';
import {useForm} from '@/foundation/controls/forms/useForm';
import {isSameId} from '@/foundation/helpers/ids';
import {getUniqueListBy} from '@/foundation/helpers/text';
import {useAppEvent} from '@/foundation/platform/appEvents';
import {navigate} from '@/foundation/platform/navigation';
import {useCreateInvoice} from '../CreateInvoiceProvider';
import {milestoneStart, miscellaneousStart, taskStart} from '../invoiceDraft';

/**
 * Joins the three milestone sources, missing ones counting as empty. `taskPage` is 1 because both
 * callers request the first page.
 */
const toChoices = (summary: ReviewInvoiceSummary) => ({
  milestones: [summary.MilestoneBasedInvoices, summary.UnderProgressMilestones, summary.NextDueMilestone].flatMap(
    (rows) => rows ?? [],
  ),
  tasks: summary.TaskList?.LstTasks ?? [],
  taskPage: 1,
  taskPageCount: summary.TaskList?.TotalPageCount ?? 0,
  feePercent: summary.EmpJobFeePercent,
});

/** The job's milestones and tasks, the one that is chosen, and the actions that lead to the lines step. */
export function useInvoiceKind() {
  const {draft, reset, getMilestoneInvoice} = useCreateInvoice();
  const showError = useShowError();
  const projectId = draft.selectedJob.ProjectID!;
  const choices = useRequest(
    async (cancelToken) => {
      const answer = await CreateInvoiceService.getProjectInvoices(projectId, 1, cancelToken);
      return hasFailed(answer) ? answer : {data: toChoices(answer.data)};
    },
    {deps: [projectId]},
  );

  // A reload goes back to the first page of tasks, dropping those added by `loadMoreTasks`. If it
  // fails, the present rows stay.
  useAppEvent('GetProjectInvoices', 'SelectInvoiceToCreate', async () => {
    const answer = await CreateInvoiceService.getProjectInvoices(projectId, 1);
    if (!hasFailed(answer)) choices.changeData(() => toChoices(answer.data));
    return answer;
  });

  const [isLoadingTasks, setLoadingTasks] = useState(false);
  async function loadMoreTasks() {
    // Needs loaded data, which holds because the link is drawn only with it.
    const taskPage = choices.data!.taskPage + 1;
    setLoadingTasks(true);
    const answer = await CreateInvoiceService.getTasksListInvoices(projectId, taskPage);
    setLoadingTasks(false);
    if (hasFailed(answer)) return showError(answer);
    const {LstTasks: rows, TotalPageCount: taskPageCount = 0} = answer.data.taskList ?? {};
    // Without rows the page number stays where it was.
    if (!rows?.length) return;
    choices.changeData((now) =>
      // A reload may have gone back to the first page meanwhile.
      now.taskPage + 1 === taskPage
        ? {...now, taskPage, taskPageCount, tasks: getUniqueListBy([...now.tasks, ...rows], 'TaskID')}
        : now,
    );
  }

  // Only the id is kept: a reload replaces the row, for instance by one that has an invoice.
  const [chosen, choose] = useState<{MilestoneID?: number; TaskID?: number}>({});
  // If a reload no longer contains the chosen id, this is undefined and Continue is disabled.
  const milestone = choices.data?.milestones.find(({MilestoneID}) => isSameId(MilestoneID, chosen.MilestoneID));
  const task = choices.data?.tasks.find(({TaskID}) => isSameId(TaskID, chosen.TaskID));

  const {submit, isSubmitting} = useForm({
    values: {},
    async submit() {
      if (task) {
        // A task takes the fee of the whole summary, as its own row isn't asked for one.
        reset(taskStart(task, choices.data?.feePercent));
        return navigate('CreateTaskOrMiscellaneousInvoice');
      }
      if (!milestone) return;
      // A milestone with an invoice already has what the draft needs; otherwise its invoice row is
      // fetched first. That call can return an error instead of a row, so `Error` is checked
      // before the draft is touched.
      const row = milestone.InvoiceID ? milestone : await getMilestoneInvoice(projectId, milestone.MilestoneID);
      if ('Error' in row) return showError(row);
      // `milestoneStart` takes a fee of 2.5 or 5 % out of the amount, so 102.5 at 2.5 % starts as
      // a line of 100.
      reset(milestoneStart(row));
      navigate('CreateMilestoneOrRecurringInvoice');
    },
  });

  // Ignores any marked row and starts with one empty line and a fee of 0.
  function billMiscellaneous() {
    reset(miscellaneousStart());
    navigate('CreateTaskOrMiscellaneousInvoice');
  }

  return {choices, milestone, task, choose, isLoadingTasks, loadMoreTasks, submit, isSubmitting, billMiscellaneous};
}
