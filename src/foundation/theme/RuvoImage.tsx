import {useState} from 'react';
import {ActivityIndicator, Platform, StyleSheet, Text, View, type StyleProp, type ViewStyle} from 'react-native';
import {Image, type ImageSource} from '../platform/Image';
import {settings} from '../platform/settings';
import {RuvoIcon} from './RuvoIcon';
import {LoaderStyle, RuvoColor, TextStyle} from './theme';

interface Props {
  uri?: string | null;
  /** The style of the image's box, which the placeholder, the spinner and the error tile also fill. */
  imgStyle?: StyleProp<ViewStyle>;
  /** Shown when `uri` cannot be loaded. */
  fallbackImage?: string;
  /** Covers the box while the image loads, and permanently if it fails. */
  placeholder?: ImageSource;
  showLoader?: boolean;
  loaderColor?: string;
  resizeMode?: 'contain' | 'cover';
  noBorder?: boolean;
  /** For identity papers, faces and bank statements: never written to the phone's disk cache. */
  isPrivate?: boolean;
}

// Browsers send a Referer themselves; with custom headers each image would be refetched on every row render.
const headers = Platform.OS === 'web' ? undefined : {Referer: `${settings.BASE}/`};

/** A cached remote image. */
export const RuvoImage = (props: Props) => <Picture key={props.uri} {...props} />;

function Picture({
  uri,
  imgStyle,
  fallbackImage,
  placeholder,
  showLoader,
  loaderColor = RuvoColor.PRIMARY,
  resizeMode,
  noBorder,
  isPrivate,
}: Props) {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const address = uri && state !== 'failed' ? uri : fallbackImage;

  return (
    <View style={[imgStyle, styles.box]}>
      {state === 'failed' && !fallbackImage ? (
        <ErrorTile imgStyle={imgStyle} noBorder={noBorder} />
      ) : (
        <Image
          source={address ? {uri: address, headers} : null}
          contentFit={resizeMode}
          cachePolicy={isPrivate ? 'none' : 'disk'}
          style={StyleSheet.absoluteFill}
          // Loading the fallback does not clear the failure: the placeholder stays on top.
          onLoad={() => setState((before) => (before === 'loading' ? 'loaded' : before))}
          onError={() => setState('failed')}
        />
      )}
      {placeholder && state !== 'loaded' && (
        <Image source={placeholder} contentFit={resizeMode} style={StyleSheet.absoluteFill} />
      )}
      {showLoader && state === 'loading' && (
        <View style={[StyleSheet.absoluteFill, LoaderStyle]}>
          <ActivityIndicator size="small" color={loaderColor} />
        </View>
      )}
    </View>
  );
}

function ErrorTile({imgStyle, noBorder}: Pick<Props, 'imgStyle' | 'noBorder'>) {
  const {width, height, borderRadius} = StyleSheet.flatten(imgStyle) ?? {};
  const isSmall = [width, height].some((side) => typeof side === 'number' && side < 125);
  return (
    <View style={[StyleSheet.absoluteFill, LoaderStyle, styles.tile, {borderRadius}, noBorder && {borderWidth: 0}]}>
      <RuvoIcon name="img-failed" style={{opacity: 0.2}} />
      {!isSmall && <Text style={styles.message}>Error loading this image</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {overflow: 'hidden'},
  tile: {backgroundColor: RuvoColor.GREYF6, borderWidth: 1, borderColor: RuvoColor.BORDER_DE},
  message: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY91, marginTop: 6, textAlign: 'center'},
});
