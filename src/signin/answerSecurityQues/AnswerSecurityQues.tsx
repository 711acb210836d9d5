import {useSelector} from 'react-redux';
import {type ScreenProps} from '@/foundation/platform/navigation';
import {selectAccountSecurityDetails} from '@/shell/store/slices';
import {AuthComponent} from '../shared/AuthComponent';
import {useChallenge} from '../shared/useChallenge';
import {useSecurityAnswer} from './useSecurityAnswer';

export function AnswerSecurityQues({route}: ScreenProps<'AnswerSecurityQues'>) {
  const {SecurityQuestionDetails} = useSelector(selectAccountSecurityDetails);
  const {startOver} = useChallenge();
  const answer = useSecurityAnswer(route.params);

  return (
    <AuthComponent
      title="More Authentication Needed"
      descriptionText="For security reasons, please verify your identity by answering the security question below."
      showAPIErrorBanner={answer.isWrong}
      errorMsg="Incorrect response. Please try again."
      showTextInput
      autoFocus
      headerTitle={SecurityQuestionDetails?.Question}
      placeholderText="Enter security answer"
      maxLength={500}
      value={answer.value}
      setTextInput={answer.type}
      showSubmitButton
      submitButtonText="Continue"
      isLoading={answer.isBusy}
      onPressSubmitButton={answer.submit}
      showBottomView
      showSeparator
      showBottomViewButton1
      bottomViewButton1Title="Verify by email"
      onPressBottomViewButton1={answer.verifyByEmail}
      showBottomViewButton2
      bottomViewButton2Title="Go Back"
      onPressBottomViewButton2={startOver}
    />
  );
}
