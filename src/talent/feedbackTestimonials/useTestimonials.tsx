/*
 * Loads the signed-in freelancer's testimonials page by page and runs the add, update and delete
 * flows. Each flow goes through a bottom sheet, and a success ends in `showChange`, which tells
 * the user and reloads the list. A failed or abandoned change leaves the list as it was.
 */
import {useSelector} from 'react-redux';
import {AccountService} from '@/api/AccountService';
import {FreelancersService} from '@/api/FreelancersService';
import {usePagedList} from '@/api/hooks/usePagedList';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed} from '@/api/http/clients';
import {unwrap} from '@/api/http/guards';
import type {ProfileTestimonial} from '@/api/records/freelancers';
import {showConfirmationPopup, withProgress} from '@/foundation/overlays/dialogs';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {selectUser} from '@/shell/store/slices';
import {AddTestimonial} from './AddTestimonial';

export function useTestimonials() {
  const {RuvoID} = useSelector(selectUser);
  const sheet = useBottomSheet();
  const modal = useModal();
  const snackBar = useSnackBar();
  const showError = useShowError();

  const {listProps, restart} = usePagedList(
    async (page, cancelToken) => {
      // The server wraps this payload in a `Data` field, and `unwrap` lifts it out so that the
      // testimonials can be read directly from `answer.data`. Six are requested per page.
      const answer = unwrap(await FreelancersService.getFreelancerTestimonials(RuvoID!, page, 6, cancelToken));
      return hasFailed(answer)
        ? answer
        : {items: answer.data.Testimonials ?? [], total: answer.data.TotalTestimonialCount};
    },
    {keyOf: (testimonial) => testimonial.TestimonialId},
  );

  // Starts the list again instead of patching it, so a new testimonial appears with the ID that
  // the server gave it.
  function showChange(change: 'added' | 'updated' | 'removed') {
    snackBar.show({message: `Testimonial ${change} successfully!`});
    restart();
  }

  const openForm = (testimonial?: ProfileTestimonial) =>
    sheet.open({
      height: 550,
      avoidKeyboard: true,
      content: <AddTestimonial testimonialItem={testimonial} />,
      // Closing the form without saving gives no truthy value, so neither the message nor the
      // reload happens. Whether a testimonial was passed in decides between "updated" and "added".
      onClose: (isSaved) => isSaved && showChange(testimonial ? 'updated' : 'added'),
    });

  async function remove({TestimonialId}: ProfileTestimonial) {
    // The confirmation is closed first, so the progress display and any error are not shown along
    // with a question already answered.
    sheet.close();
    const answer = await withProgress(modal, AccountService.deleteTestimonial(TestimonialId));
    if (hasFailed(answer)) showError(answer);
    else showChange('removed');
  }

  // Nothing is sent until the user confirms. The callback keeps the testimonial, so `remove` gets
  // the one whose button was pressed.
  function confirmRemoval(testimonial: ProfileTestimonial) {
    const question = 'Are you sure you want to delete this Testimonial?';
    showConfirmationPopup(sheet, 'Delete Testimonial', question, () => remove(testimonial), 'Delete', 250);
  }

  return {listProps, openForm, confirmRemoval};
}
