/*
 * Shows a row of buttons that lead out of the profile: the intro video in a modal, WhatsApp, and
 * web pages in a bottom sheet. Which of them appear depends on the details, and with none the row
 * is left out. The video button takes the width the others leave and fits its text to it.
 */
import {useState} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import type {FreelancerProfileDetails} from '@/api/records/freelancers';
import {isValidVideoUrl} from '@/foundation/helpers/videoLinks';
import {CustomWebView} from '@/foundation/media/CustomWebView';
import {YoutubeVimeoPlayerModal} from '@/foundation/media/YoutubeVimeoPlayerModal';
import {useBottomSheet, useModal} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {FreelancerProfile} from './profileContext';
import {ProfileWhatsappIcon} from './ProfileWhatsappIcon';
import {getWebLinks} from './webLinks';

/** The intro video, WhatsApp and the freelancer's pages elsewhere. */
export function ProfileLinks({
  freelancer,
  details,
}: {
  freelancer: FreelancerProfile;
  details: FreelancerProfileDetails;
}) {
  const sheet = useBottomSheet();
  // Holds the address itself if it is a valid video link; otherwise it is falsy and the button is
  // left out.
  const video = isValidVideoUrl(details.ProfileVideoURL) && details.ProfileVideoURL;
  const links = getWebLinks(details);
  // Returning early also avoids the row's top margin of 24 with nothing under it.
  if (!video && !details.IsWhatsAppConnectAllowed && !links.length) return null;

  // The box-none setting lets touches between the buttons pass to whatever is under the row, while
  // the buttons still take theirs.
  return (
    <View pointerEvents="box-none" style={styles.row} testID={TestIDType.View + 'SHLinks'}>
      {!!video && <IntroVideoButton url={video} />}
      {details.IsWhatsAppConnectAllowed && <ProfileWhatsappIcon freelancer={freelancer} style={styles.button} />}
      {links.map(({url, icon, label, name}) => (
        <Pressable
          key={name}
          role="button"
          aria-label={label}
          onPress={() => sheet.open({minusHeight: 75, content: <CustomWebView url={url} />})}
          style={({pressed}) => [styles.button, pressed && styles.pressed]}
          testID={TestIDType.Action + name}
        >
          <RuvoIcon name={icon} size={20} color={RuvoColor.PRIMARY} />
        </Pressable>
      ))}
    </View>
  );
}

function IntroVideoButton({url}: {url: string}) {
  const modal = useModal();
  // The short text shows until layout has measured the button. In a row 358 wide, four web links
  // of 38 and four gaps of 8 leave 174, enough for the long text; five links leave 128, and the
  // short one stays.
  const [isWide, setIsWide] = useState(false);
  return (
    <Pressable
      role="button"
      onPress={() => modal.open({content: <YoutubeVimeoPlayerModal url={url} />, showCloseButton: false})}
      onLayout={({nativeEvent}) => nativeEvent.layout.width >= 155 && setIsWide(true)}
      style={({pressed}) => [styles.button, styles.video, pressed && styles.pressed]}
      testID={TestIDType.Action + 'SHIntroVideo'}
    >
      <RuvoIcon name="video-filled" size={20} color={RuvoColor.PRIMARY} />
      <Text numberOfLines={1} style={styles.videoText} testID={TestIDType.Text + 'SHIntroVideoText'}>
        {isWide ? 'Watch Intro video' : 'Intro video'}
      </Text>
    </Pressable>
  );
}

/**
 * The shared button style sets a minimum width, not a fixed one, so the video button can stretch
 * with flex.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 8, marginTop: 24},
  button: {
    minWidth: 38,
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: RuvoColor.GREY300,
    borderRadius: 4,
    backgroundColor: RuvoColor.WHITE,
  },
  pressed: {opacity: 0.6},
  video: {flex: 1, flexDirection: 'row', gap: 6},
  videoText: {...TextStyle.MEDIUM_MEDIUM, flexShrink: 1, color: RuvoColor.PRIMARY},
});
