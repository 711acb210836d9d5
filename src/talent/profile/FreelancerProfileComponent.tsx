/*
 * Lays out the open profile: a header with picture, name and location, then the tabs, then the
 * quote or rehire buttons. The header reads just Freelancer, while the buttons get
 * freelancerDetails, which can still be undefined. The profile data comes from the context and not
 * from props, so this has to be rendered inside its provider.
 */
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {Avatar} from '@/foundation/controls/display/Avatar';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {FavoriteIcon} from '../favorites/FavoriteIcon';
import {FreelancerProfileTabs} from './FreelancerProfileTabs';
import {useFreelancerProfile} from './profileContext';
import {useProfileMenu} from './useProfileMenu';

export function FreelancerProfileComponent() {
  const {Freelancer, freelancerDetails, getGetAQuoteRehireButtons} = useFreelancerProfile();
  // The context supplies the button renderer, but the sheet and the snack bar are looked up here
  // and passed in, so the buttons use the ones that surround this component.
  const sheet = useBottomSheet();
  const snackBar = useSnackBar();
  const openMenu = useProfileMenu();

  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <Avatar address={Freelancer.Thumbnail} size={56} of="freelancer" />
        <View style={styles.who}>
          <Text
            role="heading"
            numberOfLines={2}
            style={TextStyle.BOLD_XLARGE}
            testID={TestIDType.Text + 'FPScreenName'}
          >
            {Freelancer.ScreenName}
          </Text>
          <Text numberOfLines={2} style={styles.location} testID={TestIDType.Text + 'FPLocation'}>
            {Freelancer.Location}
          </Text>
        </View>
        <View style={styles.actions}>
          <FavoriteIcon ScreenName={Freelancer.ScreenName} />
          <Pressable
            role="button"
            aria-label="More"
            onPress={openMenu}
            style={CommonStyles.touchTarget}
            testID={TestIDType.Action + 'FPMore'}
          >
            <RuvoIcon name="more" size={20} color={RuvoColor.GREY400} />
          </Pressable>
        </View>
      </View>
      <FreelancerProfileTabs />
      {getGetAQuoteRehireButtons(freelancerDetails, sheet, snackBar)}
    </View>
  );
}

/**
 * The name and location take the width that the picture and the actions leave, which lets long
 * text wrap instead of pushing the icons off the edge.
 */
const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: RuvoColor.GREY100},
  header: {flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, paddingBottom: 12},
  who: {flex: 1, gap: 4},
  location: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  actions: {flexDirection: 'row', gap: 24},
});
