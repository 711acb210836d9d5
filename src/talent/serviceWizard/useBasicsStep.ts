import {useRef, useState} from 'react';
import type {ScrollView} from 'react-native';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed} from '@/api/http/clients';
import {findMessages, type Messages} from '@/foundation/controls/forms/useForm';
import {pickDocuments} from '@/foundation/media/pickFiles';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {DocTypes} from '@/foundation/theme/constants';
import {useServiceStep} from './AddEditServiceHeader';
import {useAddEditService} from './AddEditServiceProvider';
import {headlineOf, type ServiceRecord} from './serviceRecord';
import {basicsChecks, checkDescriptionLength} from './stepChecks';

export type BasicsStep = Omit<ReturnType<typeof useBasicsStep>, 'scrollView'>;

export function useBasicsStep() {
  const {forService, isEditService, serviceDetails, change, getMatchingSkills, descriptionGroup, files} =
    useAddEditService();
  const {goToNextStep} = useServiceStep();
  const modal = useModal();
  const showError = useShowError();
  const scrollView = useRef<ScrollView>(null);
  const [errors, setErrors] = useState<Messages<ServiceRecord>>({});

  function setField<Name extends keyof ServiceRecord>(name: Name, value: ServiceRecord[Name]) {
    change({[name]: value});
    setErrors((old) => ({...old, [name]: undefined}));
  }

  function onDoneEditing(DescriptionHTML: string, DescriptionPlain: string) {
    setErrors((old) =>
      old.DescriptionPlain ? {...old, DescriptionPlain: checkDescriptionLength(DescriptionPlain)} : old,
    );
    change({DescriptionHTML, DescriptionPlain});
    void getMatchingSkills(headlineOf(serviceDetails, forService), DescriptionPlain);
  }

  async function onPressUploadResume() {
    const file = (await pickDocuments({type: [DocTypes.pdf]}))?.files?.[0];
    if (!file?.uri) return;
    const answer = await withProgress(modal, files.uploadResume(file));
    if (hasFailed(answer)) return showError(answer);
    if (!isEditService) files.discardResume(serviceDetails);
    setField('ResumeFile', answer.data);
  }

  function onContinue() {
    const found = findMessages(basicsChecks(forService), serviceDetails);
    setErrors(found);
    if (!Object.keys(found).length) goToNextStep();
    else if (found.Title || found.DedicatedResourceName) scrollView.current?.scrollTo({y: 0});
    // The message makes the page longer once it has rendered.
    else requestAnimationFrame(() => scrollView.current?.scrollToEnd());
  }

  return {
    scrollView,
    forService,
    resume: {file: serviceDetails.ResumeFile, errorMsg: errors.ResumeFile, onPressUpload: onPressUploadResume},
    textField: (name: 'Title' | 'DedicatedResourceName') => ({
      value: serviceDetails[name],
      onChangeText: (text: string) => setField(name, text),
      errorMsg: errors[name],
    }),
    onBlurTitle: () => void getMatchingSkills(serviceDetails.Title, serviceDetails.DescriptionPlain),
    description: {
      descriptionHTML: serviceDetails.DescriptionHTML,
      descriptionPlain: serviceDetails.DescriptionPlain,
      descriptionError: errors.DescriptionPlain,
      richEditorPlaceholder: 'Typing',
      groupIdRef: descriptionGroup,
      insertVideo: true,
      onDoneEditing,
    },
    onContinue,
  };
}
