import {View} from 'react-native';
import {isEmbeddable} from '../helpers/links';
import type {EmbeddedPage as Native} from './EmbeddedPage';

export const EmbeddedPage: typeof Native = ({uri, style}) => {
  if (!isEmbeddable(uri)) return null;
  // Players need `allow-same-origin` for their storage, but it would give a same-origin page access to the app's.
  const isOwn = new URL(uri).origin === location.origin;
  return (
    <View style={style} testID="ViewEmbeddedPage">
      <iframe
        title="Embedded page"
        src={uri}
        sandbox={`allow-scripts allow-presentation allow-popups${isOwn ? '' : ' allow-same-origin'}`}
        allow="fullscreen; encrypted-media; picture-in-picture"
        style={{border: 0, width: '100%', height: '100%'}}
      />
    </View>
  );
};
