import type {CustomTagRendererRecord} from '@native-html/render';
import {View, type TextProps} from 'react-native';
import {loadWhenNeeded} from '../helpers/loadWhenNeeded';

export interface HtmlProps {
  /** The maximum width of images, videos and iframes. */
  contentWidth: number;
  source: {html: string};
  /** Custom renderers by tag, such as `a`. Those for videos and iframes cannot be overridden. */
  renderers?: CustomTagRendererRecord;
  /** Applied to every text node. */
  defaultTextProps?: Pick<TextProps, 'style' | 'numberOfLines' | 'ellipsizeMode' | 'selectable'>;
}

// The library is large and not needed for the first screen.
const HtmlRenderer = loadWhenNeeded<HtmlProps>(async () => (await import('./HtmlRenderer')).default);

export const prepareHtml = HtmlRenderer.prepare;

/** Renders untrusted HTML as native views. Scripts never run. */
export const RenderHtmlComponent = (props: HtmlProps) => (
  // Clip the content, whatever its inline styles say.
  <View style={{overflow: 'hidden'}}>
    <HtmlRenderer {...props} />
  </View>
);
