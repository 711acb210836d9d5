/*
 * Sends the typed answer to a security question and decides where the log-in goes next. Success is
 * logged as a form submission and then enters the app. A failure that is no rejection goes to
 * showError, the known wrong-answer text sets isWrong, and any other rejection opens
 * IncorrectSecurityAnswers with the log-in payload. The e-mail route runs beside this and leaves
 * the typed text alone.
 */
import {useState} from 'react';
import {useSelector} from 'react-redux';
import {FirebaseAnalytics} from '@/foundation/platform/analytics';
import {navigate} from '@/foundation/platform/navigation';
import {errorMsgs} from '@/foundation/tables/errorMsgs';
import {useShowError} from '@/api/hooks/useShowError';
import {errorText, hasFailed} from '@/api/http/clients';
import {AuthService} from '@/api/AuthService';
import {selectAccountSecurityDetails} from '@/shell/store/slices';
import type {LoginPayload} from '@/shell/store/workflows';
import {isRejected} from '../shared/refusals';
import {useChallenge} from '../shared/useChallenge';

export function useSecurityAnswer(logIn: LoginPayload) {
  const {SecurityQuestionDetails} = useSelector(selectAccountSecurityDetails);
  const {enterApp, isOpen} = useChallenge();
  const showError = useShowError();
  const [value, setValue] = useState('');
  const [isWrong, setIsWrong] = useState(false);
  const [isBusy, setIsBusy] = useState(false);

  async function submit() {
    // An answer of spaces trims to an empty string, so no request is made and no message appears.
    const Answer = value.trim();
    if (!Answer) return;
    setIsBusy(true);
    const answer = await AuthService.validateSecurityAnswer({
      SequenceOrder: SecurityQuestionDetails?.SequenceOrder ?? 1,
      Answer,
      DeviceInfo: logIn.deviceInfo ?? '',
    });
    // The challenge may have closed during the request; its answer must then neither navigate nor
    // show an error.
    if (!isOpen()) return;
    if (!hasFailed(answer)) {
      FirebaseAnalytics.logFormSubmission({pageTitle: 'SecurityQuestions', formType: 'SecurityQuestionForm'});
      await enterApp();
    } else if (!isRejected(answer)) showError(answer);
    else if (errorText(answer) === errorMsgs.wrongAnswer) setIsWrong(true);
    // Any other rejection means too many wrong answers: the server has e-mailed a security code.
    else navigate('IncorrectSecurityAnswers', logIn);
    setIsBusy(false);
  }

  async function verifyByEmail() {
    // The request starts before the screen changes and is awaited after it, so VerifyByMail opens
    // without waiting for the server.
    const request = AuthService.verifyByEmail();
    navigate('VerifyByMail');
    const answer = await request;
    if (hasFailed(answer) && isOpen()) showError(answer);
  }

  return {
    verifyByEmail,
    value,
    isWrong,
    isBusy,
    submit,
    type(text: string) {
      setValue(text);
      setIsWrong(false);
    },
  };
}
