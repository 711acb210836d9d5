/*
 * Renders the feedback loaded so far from the profile context and, while that is less than the
 * total, a link that asks the context for more.
 */
import {useFreelancerProfile} from '../profile/profileContext';
import {FeedbackComponent} from '../shared/FeedbackComponent';
import {LoadMore} from './LoadMore';

/** The open profile's feedback, as the children of a `Section`. */
export function FeedbackList({loadMoreName}: {loadMoreName: string}) {
  const {freelancerFeedbacks, isLoadingFreelancerFeedbacks, getFreelancerFeedbacks} = useFreelancerProfile();
  // With 10 of 25 entries loaded the link shows; at 25 it goes.
  const {LstFeedbacks, TotalFeedbackCount} = freelancerFeedbacks;
  return (
    <>
      {LstFeedbacks.map((feedback, index) => (
        <FeedbackComponent key={index} item={feedback} />
      ))}
      {LstFeedbacks.length < TotalFeedbackCount && (
        <LoadMore name={loadMoreName} isLoading={isLoadingFreelancerFeedbacks} onPress={getFreelancerFeedbacks} />
      )}
    </>
  );
}
