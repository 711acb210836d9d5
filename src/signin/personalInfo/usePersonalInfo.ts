import {useEffect, useRef, useState} from 'react';
import type {ScrollView} from 'react-native';
import {useSelector} from 'react-redux';
import {useShowError} from '@/api/hooks/useShowError';
import {useNewestAnswer} from '@/api/hooks/requests';
import {isProfileImageAdded} from '@/widgets/photo/UploadProfileImage';
import type {SavePhoto} from '@/widgets/photo/uploadPhoto';
import {navigate} from '@/foundation/platform/navigation';
import {hasFailed} from '@/api/http/clients';
import {AuthService} from '@/api/AuthService';
import {selectUserDetail} from '@/shell/store/slices';
import {validateScreenName} from './screenNameRules';

export function usePersonalInfo() {
  const {ScreenName, ProfilePictureURL} = useSelector(selectUserDetail);
  const showError = useShowError();
  const ask = useNewestAnswer();
  const page = useRef<ScrollView>(null);
  const [screenName, setScreenName] = useState(ScreenName ?? '');
  const [photo, setPhoto] = useState(ProfilePictureURL ?? '');
  const [error, setError] = useState<ReturnType<typeof validateScreenName>>();
  const [isIncomplete, setIsIncomplete] = useState(false);
  const [isChecking, setIsChecking] = useState(false);

  const name = screenName.trim();
  const hasPhoto = isProfileImageAdded(photo);

  // With the keyboard open the page does not fit: the field error is at the bottom, the banner at the top.
  useEffect(() => {
    if (error) page.current?.scrollToEnd();
  }, [error]);
  function showMissing() {
    setIsIncomplete(true);
    page.current?.scrollTo({y: 0});
  }

  function typeScreenName(text: string) {
    // Cancel the availability check of the previous name.
    void ask(async () => {});
    setScreenName(text);
    setError(undefined);
    setIsIncomplete(false);
    setIsChecking(false);
  }

  const savePhoto: SavePhoto = async (record, onError) => {
    const answer = await AuthService.uploadProfilePicture(record);
    if (hasFailed(answer)) return onError(answer);
    setPhoto(answer.data);
    setIsIncomplete(false);
  };

  async function proceed() {
    const found = name ? validateScreenName(name) : undefined;
    setError(found);
    if (!name) showMissing();
    if (!name || found) return;

    setIsChecking(true);
    const answer = await ask(() => AuthService.checkScreenNameExists(name));
    if (!answer) return;
    setIsChecking(false);
    if (hasFailed(answer)) showError(answer);
    else if (answer.data) setError({message: 'Name is already taken. Please select a different name.'});
    else if (hasPhoto) navigate('ContactInfo', {screenName: name});
    else showMissing();
  }

  return {
    page,
    screenName,
    typeScreenName,
    error,
    photo,
    savePhoto,
    isChecking,
    proceed,
    /** The banner text; empty when nothing is missing. */
    missing: !isIncomplete
      ? ''
      : name
        ? 'Profile Photo is required'
        : hasPhoto
          ? 'Screen Name is required'
          : 'Profile Photo and Screen Name are required.',
  };
}
