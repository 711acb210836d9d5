import {settings} from '@/foundation/platform/settings';
import {isEmployer, isIOS} from '@/foundation/theme/constants';
import {authClient, type CancelToken} from './http/clients';
import type {Enveloped} from './records/answers';
import type {QuestionBoard} from './records/messages';

const api = settings.BASE_API_URL;

type Id = number | string;

/** An iPhone sends the form under the client's own headers: the server finds the boundary in the form itself. */
const formHeaders = isIOS ? undefined : {headers: {'Content-Type': 'multipart/form-data', Accept: 'application/json'}};

/** Conversations, and the board of questions that each job has. */
export const MessagesService = {
  /**
   * The form holds `freelancerId`, `projectId` and `Message`, and then what belongs to a message (`attachmentGroupId`,
   * `FileList`) or `isDeclined`, which turns an invitation down.
   */
  sendMessage: (jobId: Id, freelancerId: Id, form: FormData) =>
    authClient.post(
      api +
        (isEmployer
          ? `employer/jobs/${jobId}/messages/freelancers/${freelancerId}`
          : `freelancer/jobs/${jobId}/messages/send`),
      form,
      {headers: formHeaders},
    ),

  getQnAMessages: (jobId: Id, cancelToken?: CancelToken) =>
    authClient.get<Enveloped<QuestionBoard>>(`${api}jobs/${jobId}/qna/all/`, {cancelToken}),
};
