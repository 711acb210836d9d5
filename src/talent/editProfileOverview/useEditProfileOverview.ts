import {useRef, useState} from 'react';
import type {ScrollView} from 'react-native';
import {useSelector} from 'react-redux';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed} from '@/api/http/clients';
import {ProfileService} from '@/api/ProfileService';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {useUnsavedWork} from '@/foundation/overlays/unsavedWork';
import {fireEvent} from '@/foundation/platform/appEvents';
import {errorFacts, Sentry} from '@/foundation/platform/crashReports';
import {closeScreen, type ScreenProps} from '@/foundation/platform/navigation';
import {selectUser} from '@/shell/store/slices';
import {useCheckedSave} from '../profileEditing/useCheckedSave';
import {
  aboutText,
  checkBio,
  hasNewContent,
  lacksMemberName,
  textToCheck,
  toDraft,
  type OverviewDraft,
  type TeamMemberDraft,
} from './overviewDraft';
import {buildOverviewUpdate, summarizeUpdate} from './overviewUpdate';

export function useEditProfileOverview({key, params}: ScreenProps<'EditProfileOverview'>['route']) {
  const {RuvoID} = useSelector(selectUser);
  const snackBar = useSnackBar();
  const showError = useShowError();
  const {busyButton, checkAndSave} = useCheckedSave();
  const scrollView = useRef<ScrollView>(null);

  const [stored] = useState(params);
  const [draft, setDraft] = useState(() => toDraft(stored));
  const [bioError, setBioError] = useState<string>();
  const [confirmClicked, setConfirmClicked] = useState(false);
  const [unchanged] = useState(draft);
  useUnsavedWork(hasNewContent(draft, unchanged));
  const change = (fields: Partial<OverviewDraft>) => setDraft((old) => ({...old, ...fields}));

  function setIsCompany(isCompany: boolean) {
    if (isCompany !== draft.isCompany) setBioError(undefined);
    change({isCompany});
  }

  function setAboutText(text: string) {
    change(draft.isCompany ? {companyHistory: text} : {bio: text});
    if (bioError) setBioError(checkBio(text));
  }

  function reportUnreadableFile(error: unknown) {
    Sentry.captureEvent({
      message: 'Issue caught while updating profile overview',
      fingerprint: ['ProfileOverview'],
      extra: {error: errorFacts(error)},
    });
    snackBar.show({message: 'A photo or resume could not be read. Please select it again.'});
  }

  async function save() {
    const update = await buildOverviewUpdate(draft, stored, RuvoID!).catch(reportUnreadableFile);
    if (!update) return;
    const answer = await ProfileService.updateProfile(update);
    if (hasFailed(answer)) return showError(answer);
    fireEvent('UpdateEditProfile', undefined, {type: 1, data: summarizeUpdate(update)});
    closeScreen(key);
  }

  function confirm() {
    const error = checkBio(aboutText(draft).trim());
    setConfirmClicked(true);
    setBioError(error);
    if (error) scrollView.current?.scrollTo({y: 0});
    else if (lacksMemberName(draft)) scrollView.current?.scrollToEnd();
    else void checkAndSave('Confirm', textToCheck(draft), save);
  }

  return {
    scrollView,
    draft,
    bioError,
    confirmClicked,
    isSaving: !!busyButton,
    change,
    setIsCompany,
    setAboutText,
    changeTeam: (update: (team: TeamMemberDraft[]) => TeamMemberDraft[]) =>
      setDraft((old) => ({...old, team: update(old.team)})),
    confirm,
  };
}
