import type {CustomTagRendererRecord} from '@native-html/render';
import {View, type TextProps} from 'react-native';
import {loadWhenNeeded} from '../helpers/loadWhenNeeded';

export interface HtmlProps {
  /** The maximum width of images, videos and iframes. */
  contentWidth: number;
  source: {html: string};
  /** Custom renderers by tag, such as `a`. Those for videos and iframes cannot be overridden. */
  renderers?: CustomTagRendererRecord;
  /** A list's rows are reused: it keeps here, for each text, which strangers' pages the reader has opened. */
  openedPages?: Set<string>;
  /** Only the beginning of the text is visible, so a stranger's page cannot be opened in it. */
  isCut?: boolean;
  /** Applied to every text node. With `numberOfLines: 1` the whole HTML becomes one line, and loads nothing. */
  defaultTextProps?: Pick<TextProps, 'style' | 'numberOfLines' | 'ellipsizeMode' | 'selectable'>;
}

// The library is large and not needed for the first screen.
const HtmlRenderer = loadWhenNeeded<HtmlProps>(async () => (await import('./HtmlRenderer')).default);

export const prepareHtml = HtmlRenderer.prepare;

/** Taller than the longest text that `cleanHtml` lets through, so only HTML that is styled to take up room is cut. */
const MAX_HEIGHT = 50_000;

/** Renders untrusted HTML as native views. Scripts never run. */
export const RenderHtmlComponent = (props: HtmlProps) => (
  // Clip the content, whatever its inline styles say.
  <View style={{maxHeight: MAX_HEIGHT, overflow: 'hidden'}}>
    <HtmlRenderer {...props} />
  </View>
);
