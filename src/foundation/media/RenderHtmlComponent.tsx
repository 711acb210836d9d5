import type {CustomTagRendererRecord} from '@native-html/render';
import {View, type TextProps} from 'react-native';
import {loadWhenNeeded} from '../helpers/loadWhenNeeded';

export interface HtmlProps {
  /** Pictures, films and embedded pages are fitted to it. */
  contentWidth: number;
  source: {html: string};
  /** Own drawings of single tags, such as `a`; films and embedded pages are always drawn here. */
  renderers?: CustomTagRendererRecord;
  /** The look and the number of lines of every text. */
  defaultTextProps?: Pick<TextProps, 'style' | 'numberOfLines' | 'ellipsizeMode' | 'selectable'>;
}

// The library is large, and most texts are read on later screens.
const HtmlRenderer = loadWhenNeeded<HtmlProps>(async () => (await import('./HtmlRenderer')).default);

export const prepareHtml = HtmlRenderer.prepare;

/** HTML that other people wrote, drawn as the app's own texts. Nothing in it can run. */
export const RenderHtmlComponent = (props: HtmlProps) => (
  // Nothing is drawn beside the block, whatever its styles say.
  <View style={{overflow: 'hidden'}}>
    <HtmlRenderer {...props} />
  </View>
);
