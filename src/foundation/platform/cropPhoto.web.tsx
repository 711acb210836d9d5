import {useState} from 'react';
import {createRoot} from 'react-dom/client';
import {Modal, Pressable, StyleSheet, Text, View} from 'react-native';
import Cropper, {type Area} from 'react-easy-crop';
import type {CroppedPhoto, cropPhoto as Native} from './cropPhoto';

export const cropPhoto: typeof Native = (path) =>
  new Promise((resolve) => {
    const host = document.body.appendChild(document.createElement('div'));
    const root = createRoot(host);
    function finish(cut?: Area) {
      root.unmount();
      host.remove();
      resolve(cut && cutOut(path, cut).catch(() => undefined));
    }
    root.render(<CropDialog uri={path} onDone={finish} />);
  });

async function cutOut(path: string, cropRect: Area): Promise<CroppedPhoto | undefined> {
  const photo = Object.assign(new Image(), {src: path});
  await photo.decode();
  const canvas = Object.assign(document.createElement('canvas'), {width: 400, height: 400});
  const {x, y, width, height} = cropRect;
  canvas.getContext('2d')!.drawImage(photo, x, y, width, height, 0, 0, 400, 400);
  const blob = await new Promise<Blob | null>((done) => canvas.toBlob(done, 'image/jpeg'));
  return blob ? {path: URL.createObjectURL(blob), mime: blob.type, cropRect} : undefined;
}

function CropDialog({uri, onDone}: {uri: string; onDone: (cut?: Area) => void}) {
  const [crop, setCrop] = useState({x: 0, y: 0});
  const [zoom, setZoom] = useState(1);
  const [cut, setCut] = useState<Area>();
  return (
    <Modal onRequestClose={() => onDone()}>
      <View style={styles.window}>
        <View style={styles.photo}>
          <Cropper
            image={uri}
            aspect={1}
            crop={crop}
            zoom={zoom}
            onCropChange={setCrop}
            onZoomChange={setZoom}
            onCropComplete={(_, pixels) => setCut(pixels)}
            mediaProps={{onError: () => onDone()}}
          />
        </View>
        <View style={styles.bar}>
          <Pressable role="button" onPress={() => onDone()} style={styles.button}>
            <Text style={styles.title}>Cancel</Text>
          </Pressable>
          <Pressable role="button" disabled={!cut} onPress={() => onDone(cut)} style={styles.button}>
            <Text style={styles.title}>Choose</Text>
          </Pressable>
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  window: {flex: 1, backgroundColor: 'black'},
  photo: {flex: 1},
  bar: {flexDirection: 'row', justifyContent: 'space-between', padding: 8},
  button: {padding: 12},
  title: {color: 'white', fontFamily: 'Roboto', fontSize: 18},
});
