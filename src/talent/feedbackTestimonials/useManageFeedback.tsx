/*
 * Supplies the feedback screen with its pages, its filter and the actions on a row. A page load
 * also passes the average to the caller and refreshes the counts on the pills. Publishing or
 * hiding waits for the server and then patches the loaded rows, so the list is not fetched again.
 * Pressing a name opens a sheet about the other party, built from the row for a freelancer and
 * from a request for an employer.
 */
import {useState} from 'react';
import {AccountService} from '@/api/AccountService';
import {useNewestAnswer} from '@/api/hooks/requests';
import {usePagedList} from '@/api/hooks/usePagedList';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed} from '@/api/http/clients';
import type {ReceivedFeedback} from '@/api/records/account';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {isEmployer} from '@/foundation/theme/constants';
import {decorateEmployerSummary} from '@/hiring/employerSummary/employerSummary';
import {EmployerSummarySheet} from '@/hiring/employerSummary/EmployerSummarySheet';
import {FreelancerProfileProvider} from '../profile/FreelancerProfileProvider';
import {withPublication} from './feedbackRules';

export function useManageFeedback(setAvgFeedback12: (percent: number) => void) {
  const sheet = useBottomSheet();
  const modal = useModal();
  const showError = useShowError();
  const ask = useNewestAnswer();
  const [isSatisfied, setIsSatisfied] = useState(true);
  const [counts, setCounts] = useState({satisfied: 0, notSatisfied: 0});

  const {listProps, changeItems} = usePagedList(
    async (page, cancelToken) => {
      // The chosen pill becomes the server's filter number. `isSatisfied` is also listed in `deps`
      // below, so that a change of filter starts the list afresh.
      const answer = await AccountService.getFeedback(isSatisfied ? 4 : 3, page, cancelToken);
      // Handing the failure back before the setters run leaves the average and counts at their
      // last good values.
      if (hasFailed(answer)) return answer;
      const {AvgFeedback12, FeedbackCountPositive, FeedbackCountNegative, TotalFeedbackCount, ListTemplate} =
        answer.data;
      setAvgFeedback12(AvgFeedback12 ?? 0);
      setCounts({satisfied: FeedbackCountPositive ?? 0, notSatisfied: FeedbackCountNegative ?? 0});
      return {items: ListTemplate ?? [], total: TotalFeedbackCount};
    },
    {keyOf: (feedback) => feedback.ID, deps: [isSatisfied]},
  );

  async function setPublished({ID}: ReceivedFeedback, isPublished: boolean) {
    const send = isPublished ? AccountService.publishFeedback : AccountService.hideFeedback;
    const answer = await withProgress(modal, send(ID));
    if (hasFailed(answer)) return showError(answer);
    // Runs on the rows present when the answer arrives and matches by ID. If the filter has
    // changed meanwhile and the row is gone, nothing is altered.
    changeItems((rows) => rows.map((row) => (row.ID === ID ? withPublication(row, isPublished) : row)));
  }

  // Opens without waiting, since the row already has the ID, name and picture that the card needs.
  function showFreelancer({FreelancerID, FreelancerScreenName, ScreenIcon}: ReceivedFeedback) {
    const card = {RuvoId: FreelancerID, ScreenName: FreelancerScreenName ?? '', Thumbnail: ScreenIcon};
    sheet.open({content: <FreelancerProfileProvider Freelancer={card} />});
  }

  async function showEmployer({CompanyID}: ReceivedFeedback) {
    const answer = await ask((token) => withProgress(modal, AccountService.getUserInfo(CompanyID, 1, 5, token)));
    // An empty result means there is nothing to show or report, so it ends quietly. A failure, by
    // contrast, is shown to the user.
    if (!answer) return;
    if (hasFailed(answer)) return showError(answer);
    sheet.open({content: <EmployerSummarySheet employer={decorateEmployerSummary(answer.data)} />});
  }

  return {
    listProps,
    counts,
    isSatisfied,
    setIsSatisfied,
    setPublished,
    showCounterpart: isEmployer ? showFreelancer : showEmployer,
  };
}
