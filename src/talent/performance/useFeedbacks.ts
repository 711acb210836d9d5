import {useState} from 'react';
import {FreelancersService} from '@/api/FreelancersService';
import {mapRows, usePagedList} from '@/api/hooks/usePagedList';
import {hasFailed} from '@/api/http/clients';
import {unwrap} from '@/api/http/guards';

/** The feedback of an open profile. Nothing is requested until `getFreelancerFeedbacks` is first called. */
export function useFeedbacks(ruvoId: number) {
  const [isWanted, setIsWanted] = useState(false);
  const {items, total, hasMore, isLoadingMore, listProps} = usePagedList(
    async (page, cancelToken) => {
      const answer = unwrap(await FreelancersService.getFreelancerFeedbacks(ruvoId, page, cancelToken));
      if (hasFailed(answer)) return answer;
      // Feedback has no id, and two invoices of one job can get the same words on the same day.
      const items = mapRows(answer.data.LstFeedbacks, (feedback, index) => ({...feedback, key: `${page}/${index}`}));
      return {items, total: answer.data.TotalFeedbackCount};
    },
    {keyOf: ({key}) => key, deps: [ruvoId], enabled: isWanted},
  );

  return {
    freelancerFeedbacks: {LstFeedbacks: items, TotalFeedbackCount: hasMore ? total : items.length},
    isLoadingFreelancerFeedbacks: listProps.isLoading || isLoadingMore,
    feedbacksError: listProps.error,
    getFreelancerFeedbacks() {
      if (!isWanted) setIsWanted(true);
      else if (listProps.error) listProps.onRetry();
      else listProps.onLoadMore();
    },
  };
}
