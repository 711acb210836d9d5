import {useState} from 'react';
import {Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useSelector} from 'react-redux';
import {useShowError} from '@/api/hooks/useShowError';
import type {ApiErrorResult} from '@/api/http/clients';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import type {VideoSource} from '@/foundation/helpers/videoLinks';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {EmbeddedPage} from '@/foundation/platform/EmbeddedPage';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {selectUserDetail} from '@/shell/store/slices';
import {AddEmbeddedVideo} from './AddEmbeddedVideo';
import {getEmbedAddress} from './embedAddress';

/** Sets the profile's video. The stored one is not loaded: a video shows only once it was saved here. */
export function About() {
  const {Name} = useSelector(selectUserDetail);
  const {bottom} = useSafeAreaInsets();
  const sheet = useBottomSheet();
  const showError = useShowError();
  const [video, setVideo] = useState<VideoSource>();

  function setEmbeddedCode(outcome: VideoSource | ApiErrorResult) {
    if ('url' in outcome) return setVideo(outcome);
    setVideo(undefined);
    showError(outcome);
  }
  const openSheet = () =>
    sheet.open({height: 420, avoidKeyboard: true, content: <AddEmbeddedVideo setEmbeddedCode={setEmbeddedCode} />});

  return (
    <View style={styles.screen}>
      <BackButtonHeader title="Edit Profile" />
      <ScrollView contentContainerStyle={{paddingBottom: bottom + 20}}>
        <Pressable role="button" onPress={openSheet} style={styles.name} testID={TestIDType.Action + 'Name'}>
          <Text style={TextStyle.MEDIUM_XLARGE}>{Name}</Text>
        </Pressable>
        {video && <Video source={video} />}
      </ScrollView>
    </View>
  );
}

function Video({source}: {source: VideoSource}) {
  const {width} = useWindowDimensions();
  const address = getEmbedAddress(source);
  if (!address) return null;
  return (
    <View style={styles.videoArea}>
      <View style={[styles.player, source.type !== 'youtube' && styles.border, {height: (width * 9) / 17.2}]}>
        <EmbeddedPage uri={address} style={styles.page} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: RuvoColor.WHITE},
  name: {padding: 16, paddingBottom: 20},
  videoArea: {minHeight: 300},
  player: {marginHorizontal: 16, borderRadius: 10, overflow: 'hidden'},
  border: {borderWidth: 1, borderColor: RuvoColor.GREY300},
  page: {flex: 1},
});
