/*
 * Shows controls and helpers for photos, uploads, picking, cropping, downloads and file icons.
 * Where a helper works in the background, a small component starts it on a press; for picking and
 * cropping it waits for the outcome and puts it in state, to be shown as text or as a picture. The
 * download example goes the other way and turns a text held here into a file with an address. The
 * other entries are drawn from constant props.
 */
import {useState} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Avatar} from '@/foundation/controls/display/Avatar';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {AttachmentOptionsComponent, openMediaPickerSelection} from '@/foundation/media/AttachmentOptions';
import {downloadFile} from '@/foundation/media/downloadFile';
import {FileIconUrl} from '@/foundation/media/fileIcons';
import {pickDocuments, pickImages, type PickResult} from '@/foundation/media/pickFiles';
import {ProgressIndicator} from '@/foundation/media/ProgressIndicator';
import {SupportedFileTypesComponent} from '@/foundation/media/SupportedFileTypesComponent';
import {UploadProfileImage} from '@/widgets/photo/UploadProfileImage';
import {FileRow} from '@/widgets/uploads/FileRow';
import {cropPhoto} from '@/foundation/platform/cropPhoto';
import {pickPhoto} from '@/foundation/platform/pickers';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {DefaultImages} from '@/foundation/theme/constants';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {UploadSources} from '@/api/KycService';
import {UploadAttachment} from '@/widgets/uploads/UploadAttachment';
import type {Entry} from '../../App';

const styles = StyleSheet.create({photo: {width: 200, height: 200}, icons: {flexDirection: 'row', gap: 8}});

/** Accepts any photo. */
function Photo({start, borderRadius}: {start: string; borderRadius?: number}) {
  // Reads start at mount only; after that the path follows what the upload control reports.
  const [path, setPath] = useState<string | undefined>(start);
  return (
    <UploadProfileImage
      path={path}
      uploadProfileImage={({LocalPath}) => setPath(LocalPath)}
      borderRadius={borderRadius}
    />
  );
}

function Attach() {
  const sheet = useBottomSheet();
  const [result, setResult] = useState<PickResult>();
  // Waits for a pick that has already begun. One that resolves to undefined is stored too, so it
  // clears the files or error code of the pick before.
  const pick = async (picked: Promise<PickResult | undefined>) => setResult(await picked);
  // Hands over functions, not promises, so a picker opens only once its option is chosen. Both end
  // in pick and so share one result. Both set the same maxSize, but only the image picker is given
  // a limit on how many.
  const choose = () =>
    openMediaPickerSelection(
      sheet,
      () => pick(pickImages({mediaType: 'mixed', selectionLimit: 10, maxSize: 5})),
      () => pick(pickDocuments({allowMultiSelection: true, maxSize: 5})),
    );
  // The error code and the files are drawn independently, so a result with both shows both. The
  // uri is the key and has to differ between files.
  return (
    <>
      <RuvoOutlineButton title="Attach files" onPress={choose} />
      {result?.errorCode && <Text>Refused: {result.errorCode}</Text>}
      {result?.files?.map(({uri, name, size}) => (
        <Text key={uri}>{`${name}, ${size} bytes`}</Text>
      ))}
    </>
  );
}

function Crop() {
  const [path, setPath] = useState<string>();
  async function crop() {
    const photo = await pickPhoto('library');
    // No photo means no change, so an earlier picture stays. A crop that returns nothing gives an
    // undefined path instead, which takes the earlier picture away.
    if (photo) setPath((await cropPhoto(photo.path))?.path);
  }
  return (
    <>
      <RuvoOutlineButton title="Choose and cut" onPress={crop} />
      {path && <Image source={{uri: path}} style={styles.photo} />}
    </>
  );
}

/** Two pages, each with a bar and a line. */
const pdf = `%PDF-1.4
1 0 obj<</Type/Catalog/Pages 2 0 R>>endobj
2 0 obj<</Type/Pages/Kids[3 0 R 5 0 R]/Count 2/MediaBox[0 0 595 842]>>endobj
3 0 obj<</Type/Page/Parent 2 0 R/Contents 4 0 R>>endobj
4 0 obj<</Length 44>>stream
0.15 0.47 0.77 rg 60 700 300 60 re f 60 640 475 4 re f
endstream endobj
5 0 obj<</Type/Page/Parent 2 0 R/Contents 4 0 R>>endobj
trailer<</Root 1 0 R>>`;

function Download({content, name}: {content: string; name: string}) {
  const bottomSheet = useBottomSheet();
  // Wraps the text in a blob and passes on its object URL, so the example needs no server. The
  // blob is given no type, so just the name and the bytes tell what the file is.
  const download = () =>
    downloadFile(URL.createObjectURL(new Blob([content])), name, {showPreview: true, openPdfViewer: true, bottomSheet});
  return <RuvoOutlineButton title="Download and show" onPress={download} />;
}

/**
 * The names double as keys and must differ. The last has no extension, so the icon lookup also
 * meets a name that tells it nothing.
 */
const icons = ['a.png', 'a.docx', 'a.mp3', 'a.mp4', 'a.xlsx', 'a.pdf', 'a.zip', 'a.html', 'a.ppt', 'a.txt', 'a'];

/**
 * Shared by the three upload states, which add their own props after the spread. The response
 * handler does nothing, so a finished upload does not change these props.
 */
const documentBox = {title: 'Upload front side of ID', source: UploadSources.Document, onResponse() {}};

/**
 * The long file name repeats 13 characters 8 times and adds .pdf, 108 in all, far more than a row
 * can show on one line of a phone. The second download pairs plain text with a .pdf name that has
 * folder parts in front, so name and content disagree.
 */
export default [
  {
    name: 'UploadProfileImage',
    states: {
      'stand-in': <Photo start={DefaultImages.defaultUserImg} />,
      photo: <Photo start={DefaultImages.logo} borderRadius={64} />,
    },
  },
  {
    name: 'UploadAttachment',
    states: {
      empty: <UploadAttachment {...documentBox} errorMsg="Please upload your ID" />,
      picture: <UploadAttachment {...documentBox} fileURL={DefaultImages.logo} />,
      PDF: <UploadAttachment {...documentBox} fileURL="statement.pdf" fileName="Bank statement.pdf" />,
    },
  },
  {name: 'openMediaPickerSelection', states: {normal: <Attach />}},
  {
    name: 'AttachmentOptionsComponent',
    states: {
      normal: (
        <AttachmentOptionsComponent
          title="Upload from"
          options={[
            {label: 'Gallery', onPress() {}},
            {label: 'Camera', onPress() {}},
          ]}
        />
      ),
    },
  },
  {name: 'cropPhoto', states: {normal: <Crop />}},
  {
    name: 'ProgressIndicator',
    states: {
      normal: <ProgressIndicator textToDisplay="Please wait while we check your image" />,
      'other measures': <ProgressIndicator count={10} itemWidth={4} itemHeight={16} topScale={3} />,
    },
  },
  {
    name: 'downloadFile',
    states: {
      PDF: <Download content={pdf} name="Two pages.pdf" />,
      'no PDF': <Download content="text" name="../../Text.pdf" />,
    },
  },
  {
    name: 'FileIconUrl',
    states: {
      normal: (
        <View style={styles.icons}>
          {icons.map((file) => (
            <RuvoImage key={file} uri={FileIconUrl(file)} imgStyle={{width: 24, height: 24}} />
          ))}
        </View>
      ),
    },
  },
  {
    name: 'FileRow',
    states: {
      uploading: <FileRow file={{FileName: `${'A long name, '.repeat(8)}.pdf`}} onRemove={() => {}} />,
      uploaded: <FileRow file={{FileName: 'logo.png', FileURL: DefaultImages.logo}} onRemove={() => {}} />,
    },
  },
  {
    name: 'Avatar',
    states: {photo: <Avatar address={DefaultImages.logo} size={48} />, missing: <Avatar size={48} of="freelancer" />},
  },
  {name: 'SupportedFileTypesComponent', states: {normal: <SupportedFileTypesComponent />}},
] satisfies Entry[];
