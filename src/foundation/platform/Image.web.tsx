import {Asset} from 'expo-asset';
import {StyleSheet, View} from 'react-native';
import type {Image as Native, ImageSource} from './Image';

function urlOf(source: ImageSource) {
  if (typeof source === 'number') return Asset.fromModule(source).uri;
  return typeof source === 'string' ? source : source.uri;
}

/** A plain `img`: on the web expo-image renders three times for each picture and forces a layout each time. */
export const Image: typeof Native = ({source, alt, contentFit = 'cover', style, onLoad, onError}) => (
  <View style={[styles.box, style]}>
    {!!source && (
      <img
        key={urlOf(source)}
        src={urlOf(source)}
        alt={alt ?? ''}
        loading="lazy"
        onLoad={onLoad}
        onError={onError}
        style={{position: 'absolute', width: '100%', height: '100%', objectFit: contentFit}}
      />
    )}
  </View>
);

const styles = StyleSheet.create({box: {overflow: 'hidden'}});
