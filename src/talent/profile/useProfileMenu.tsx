import {Alert} from 'react-native';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {useActionMenu} from '@/foundation/overlays/useActionMenu';
import {settings} from '@/foundation/platform/settings';
import {share} from '@/foundation/platform/share';
import {ManageTags} from '../favorites/ManageTags';
import {useFreelancerProfile} from './profileContext';
import {ReportFreelancer} from './ReportFreelancer';

/** Returns the function that opens the profile's "more" menu. */
export function useProfileMenu() {
  const {Freelancer, freelancerDetails: details, showGetAQuoteAction} = useFreelancerProfile();
  const {RuvoId, ScreenName} = Freelancer;
  const sheet = useBottomSheet();
  const snackBar = useSnackBar();
  const openMenu = useActionMenu();

  const manageTags = () =>
    sheet.open({
      avoidKeyboard: true,
      content: <ManageTags flId={RuvoId} onAssignTags={(message) => snackBar.show({message})} />,
    });

  function shareProfile() {
    if (!details) return;
    const link = settings.BASE + (details.FreelancerSeoURL ?? '');
    share(`Check out this profile I found on Ruvo\n${link}`, 'View my profile on Ruvo');
  }

  function report() {
    if (!details) return;
    if (!details.CanReport) {
      return Alert.alert(
        'Report this Freelancer',
        'You have already reported this Freelancer. We are reviewing your report and will take the required action after evaluation.',
      );
    }
    const onReported = () => snackBar.show({message: 'We will review the report submitted.'});
    sheet.open({height: 600, avoidKeyboard: true, content: <ReportFreelancer {...{RuvoId, ScreenName, onReported}} />});
  }

  const canRehire = details?.IsFavorite && !!details.LastHiredJobName;
  return () =>
    openMenu([
      canRehire && {title: 'Rehire', onPress: () => showGetAQuoteAction(true, sheet, snackBar)},
      details?.IsFavorite && {title: 'Manage Tags', onPress: manageTags},
      {title: 'Share Profile', onPress: shareProfile},
      {title: 'Report Freelancer', onPress: report, isDestructive: true},
    ]);
}
