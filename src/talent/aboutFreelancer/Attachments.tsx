import {StyleSheet} from 'react-native';
import type {AboutAttachment} from '@/api/records/freelancers';
import {isValidVideoUrl} from '@/foundation/helpers/videoLinks';
import {downloadFile} from '@/foundation/media/downloadFile';
import {FileIconUrl} from '@/foundation/media/fileIcons';
import {RenderHtmlComponent} from '@/foundation/media/RenderHtmlComponent';
import {YoutubeVimeoPlayerModal} from '@/foundation/media/YoutubeVimeoPlayerModal';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {FirebaseAnalytics} from '@/foundation/platform/analytics';
import {TestIDType, windowWidth} from '@/foundation/theme/constants';
import {Section} from '../profile/Section';
import {AttachmentLink} from '../shared/AttachmentLink';

interface Props {
  files: AboutAttachment[];
  /** A link, an embed code, or empty. */
  video: string;
}

export function Attachments({files, video}: Props) {
  const modal = useModal();
  const hasVideo = isValidVideoUrl(video);
  if (!files.length && !hasVideo) return null;

  function download({FileAccessDetails, FileName}: AboutAttachment) {
    downloadFile(FileAccessDetails, FileName);
    FirebaseAnalytics.logSpecialClick('WorkAttachments');
  }

  function play() {
    const content = video.startsWith('<iframe') ? (
      <RenderHtmlComponent contentWidth={windowWidth - 16} source={{html: video}} />
    ) : (
      <YoutubeVimeoPlayerModal url={video} />
    );
    modal.open({content, showCloseButton: false});
  }

  return (
    <Section title="Attachments" style={styles.list} testID={TestIDType.View + 'AbAttachments'}>
      {files.map((file, index) => (
        <AttachmentLink
          key={index}
          title={file.FileName}
          iconUrl={FileIconUrl(file.FileName)}
          onPress={() => download(file)}
          testID={`${TestIDType.Action}AbFile${index}`}
        />
      ))}
      {hasVideo && <AttachmentLink title="Media Embed" onPress={play} testID={TestIDType.Action + 'AbEmbedVideo'} />}
    </Section>
  );
}

const styles = StyleSheet.create({
  list: {gap: 0},
});
