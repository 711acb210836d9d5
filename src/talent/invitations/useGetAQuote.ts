import {Alert} from 'react-native';
import {FreelancersService} from '@/api/FreelancersService';
import {useRequest} from '@/api/hooks/useRequest';
import {useSheetForm} from '@/api/hooks/useSheetForm';
import {errorText, hasFailed, wasCanceled} from '@/api/http/clients';
import {unwrapList} from '@/api/http/guards';
import {JobsService} from '@/api/JobsService';
import type {OpenJob} from '@/api/records/jobs';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {navigate} from '@/foundation/platform/navigation';
import {useFreelancerProfile} from '../profile/profileContext';

export interface Invitation {
  RuvoId: number;
  freelancerScreenName: string;
  /** Hires the freelancer for the job instead of asking for a quote. */
  isRehire: boolean;
  fromFavorite: boolean;
}

export function useGetAQuote(invitation: Invitation, onQuoteSent: (isJobApproved: boolean) => void) {
  const {RuvoId, isRehire} = invitation;
  const profile = useFreelancerProfile();
  const sheet = useBottomSheet();
  const modal = useModal();

  const jobs = useRequest(
    async (cancelToken) => unwrapList(await FreelancersService.getExistingJobs({isRehire, RuvoId}, cancelToken)),
    {deps: [isRehire, RuvoId]},
  );

  // The submit button is disabled until there is a job.
  const form = useSheetForm({
    initialValues: {job: undefined as OpenJob | undefined, Message: ''},
    send: ({job, Message}) =>
      FreelancersService.inviteFreelancerToQuote({...job!, FreelancerIds: [RuvoId], Message, isRehire}),
    onSuccess: (_, {job}) => onQuoteSent(job!.Approved),
    // Android cuts an alert's title after two lines, and with it the warning.
    onFailure: (failure) =>
      failure.Error.isInDoubt ? Alert.alert('Rehire', errorText(failure)) : Alert.alert(errorText(failure)),
  });

  async function createJob() {
    const answer = await withProgress(modal, JobsService.isQualifiedEmployer());
    if (wasCanceled(answer)) return;
    if (hasFailed(answer)) return Alert.alert(errorText(answer));
    // One after the other: iOS cannot dismiss a modal together with the one that it presents.
    sheet.updateOptions({
      onClose() {
        profile.close();
        if (answer.data) navigate('PostJob', {fromGetAQuote: true, ...invitation});
        else navigate('UnqualifiedEmployer', {RuvoId});
      },
    });
    sheet.close();
  }

  return {jobs, form, createJob};
}
