import {useRef, useState} from 'react';
import {StyleSheet, View, type TextInput} from 'react-native';
import {RuvoButton} from '../controls/buttons/RuvoButton';
import {RuvoTextInput} from '../controls/fields/RuvoTextInput';
import {SheetFrame} from '../controls/forms/SheetFrame';
import {getLinkAddress} from '../helpers/links';
import {getVideoUrl} from '../helpers/videoLinks';
import {useBottomSheet} from '../overlays/OverlayProvider';
import {useSnackBar} from '../overlays/SnackBar';
import {TestIDType} from '../theme/constants';

type Props =
  | {addVideo?: false; onAddLinkPress: (title: string, address: string) => void}
  | {addVideo: true; onAddLinkPress: (address: string) => void};

/** Sheet content that asks for a link (height 280) or a video (height 220). Open it with `avoidKeyboard`. */
export function AddLinkComponent(props: Props) {
  const sheet = useBottomSheet();
  const snackBar = useSnackBar();
  const titleField = useRef<TextInput>(null);
  const [address, setAddress] = useState('');
  const [title, setTitle] = useState('');
  const [isInvalid, setIsInvalid] = useState(false);

  function add() {
    if (props.addVideo) {
      const video = getVideoUrl(address);
      if (!video) return snackBar.show({message: 'Please enter a valid video URL'});
      sheet.close();
      props.onAddLinkPress(video);
    } else {
      const link = getLinkAddress(address);
      if (!link) return setIsInvalid(true);
      sheet.close();
      props.onAddLinkPress(title.trim(), link);
    }
  }

  return (
    <SheetFrame
      title={props.addVideo ? 'Paste link to the video' : 'Add a Link'}
      actions={<RuvoButton title={props.addVideo ? 'Add Video' : 'Add Link'} onPress={add} />}
    >
      <View style={styles.fields}>
        <RuvoTextInput
          autoFocus
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="off"
          inputMode="url"
          placeholder="Insert or Paste URL"
          value={address}
          onChangeText={(text) => {
            setAddress(text);
            setIsInvalid(false);
          }}
          errorMsg={isInvalid ? 'Please enter a valid link' : undefined}
          submitBehavior="submit"
          onSubmitEditing={() => (titleField.current ? titleField.current.focus() : add())}
          testID={TestIDType.TextInput + 'Url'}
        />
        {!props.addVideo && (
          <RuvoTextInput
            ref={titleField}
            placeholder="Link title (Not Mandatory)"
            value={title}
            onChangeText={setTitle}
            onSubmitEditing={add}
            testID={TestIDType.TextInput + 'Title'}
          />
        )}
      </View>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({fields: {paddingHorizontal: 16, gap: 12}});
