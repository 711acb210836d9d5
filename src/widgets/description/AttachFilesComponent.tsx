import type {ReactNode} from 'react';
import {AddLinkComponent} from '@/foundation/media/AddLinkComponent';
import {AttachmentOptionsComponent, type AttachmentOption} from '@/foundation/media/AttachmentOptions';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';

interface Props {
  insertVideo?: boolean;
  insertLink: (title: string, address: string) => void;
  /** Picks, uploads and inserts a photo. */
  insertPhoto: () => void;
  insertVideoURL: (address: string) => void;
}

/** The editor's "Add Media" sheet. */
export function AttachFilesComponent({insertVideo, insertLink, insertPhoto, insertVideoURL}: Props) {
  const sheet = useBottomSheet();
  const showForm = (content: ReactNode, height: number) => sheet.open({content, height, avoidKeyboard: true});

  const link: AttachmentOption = {
    label: 'Add a link',
    icon: 'link',
    onPress: () => showForm(<AddLinkComponent onAddLinkPress={insertLink} />, 280),
  };
  const photo: AttachmentOption = {
    label: insertVideo ? 'Attach Photo' : 'Attach Media',
    icon: 'image',
    onPress() {
      sheet.close();
      // iOS won't present a picker while the sheet is still closing.
      setTimeout(insertPhoto, 500);
    },
  };
  const video: AttachmentOption = {
    label: 'Attach Video',
    icon: 'video-filled',
    onPress: () => showForm(<AddLinkComponent addVideo onAddLinkPress={insertVideoURL} />, 220),
  };

  return <AttachmentOptionsComponent title="Add Media" options={insertVideo ? [link, photo, video] : [link, photo]} />;
}
