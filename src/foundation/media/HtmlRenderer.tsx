import RenderHtml, {
  HTMLContentModel,
  HTMLElementModel,
  useContentWidth,
  useInternalRenderer,
  type CustomBlockRenderer,
  type MixedStyleDeclaration,
} from '@native-html/render';
import {createContext, use, useMemo, type ComponentProps} from 'react';
import {Linking, StyleSheet, Text, type GestureResponderEvent} from 'react-native';
import {ErrorBoundary} from '../controls/status/ErrorBoundary';
import {getLinkAddress, isWebAddress} from '../helpers/links';
import {getPlayerAddress} from '../helpers/videoLinks';
import {RuvoColor, TextStyle} from '../theme/theme';
import {cleanHtml} from './cleanHtml';
import type {HtmlProps} from './RenderHtmlComponent';
import {StrangersPage} from './StrangersPage';

/** What the renderers of single tags have to know of the whole text. */
const TextContext = createContext({pictures: new Map<string, string>(), openedPages: new Set<string>(), isCut: false});

/** The URL is untrusted, so only http(s) pages are embedded. */
function getEmbedUrl(address = '') {
  const whole = getLinkAddress(address);
  return whole && isWebAddress(whole) ? whole : undefined;
}

function Page({uri, style}: Pick<ComponentProps<typeof StrangersPage>, 'uri' | 'style'>) {
  const {openedPages, isCut} = use(TextContext);
  return <StrangersPage uri={uri} style={style} openedPages={openedPages} isCut={isCut} />;
}

const Video: CustomBlockRenderer = ({tnode}) => {
  const address = getEmbedUrl(tnode.attributes.src);
  return address ? <Page uri={getPlayerAddress(address)} style={{width: '100%', height: 200}} /> : null;
};

const Frame: CustomBlockRenderer = ({tnode}) => {
  const available = useContentWidth();
  const {src, width = '', height = ''} = tnode.attributes;
  const address = getEmbedUrl(src);
  if (!address) return null;
  const ownWidth = (!width.endsWith('%') && parseInt(width, 10)) || available;
  const ownHeight = (!height.endsWith('%') && parseInt(height, 10)) || (ownWidth * 9) / 16;
  const scale = Math.min(1, available / ownWidth);
  return <Page uri={address} style={{width: ownWidth * scale, height: ownHeight * scale}} />;
};

const Picture: CustomBlockRenderer = (props) => {
  const {pictures} = use(TextContext);
  const {Renderer, rendererProps} = useInternalRenderer('img', props);
  const {uri = ''} = rendererProps.source;
  return <Renderer {...rendererProps} source={{uri: pictures.get(uri) ?? uri}} />;
};

const block = (tagName: string) =>
  HTMLElementModel.fromCustomModel({tagName, contentModel: HTMLContentModel.block, isOpaque: true});
const models = {iframe: block('iframe'), video: block('video')};

function openLink(_: GestureResponderEvent, __: string, attributes: Record<string, string>) {
  const address = getLinkAddress(attributes.href);
  if (address) Linking.openURL(address).catch(() => {});
}
/** Keeps a list's bullet or number from touching the text. */
const list = {markerBoxStyle: {paddingEnd: 6}};
const rendererOptions = {a: {onPress: openLink}, ul: list, ol: list};

const {fontFamily, fontSize, lineHeight} = TextStyle.REGULAR_MEDIUM;
const baseStyle = {fontFamily, fontSize, lineHeight, color: RuvoColor.BLACK};
const bold = {fontFamily: TextStyle.BOLD_MEDIUM.fontFamily, fontWeight: 'bold'} as const;
const fonts = [fontFamily!, bold.fontFamily!].map((family) => family.split(',')[0]);
const tagStyles: Record<string, MixedStyleDeclaration> = {
  p: {marginBottom: 0, paddingBottom: 0},
  ul: {marginBottom: 0},
  ol: {marginBottom: 0},
  // A picture's own height is known only once it has loaded.
  img: {marginBottom: 0, maxHeight: 3000},
  // Pasted tables are as wide as the page they came from.
  table: {maxWidth: '100%'},
  a: {color: RuvoColor.PRIMARY, textDecorationColor: RuvoColor.PRIMARY},
  ...Object.fromEntries(['b', 'strong', 'th'].map((tag) => [tag, bold])),
  // These have a font size of their own, which the inherited line height may not fit.
  h1: {...bold, lineHeight: 34},
  h2: {...bold, lineHeight: 26},
  ...Object.fromEntries(['h3', 'h4', 'h5', 'h6'].map((tag) => [tag, {...bold, lineHeight: 20}])),
  big: {lineHeight: 23},
};

export default function HtmlRenderer(props: HtmlProps) {
  const {contentWidth, source, renderers, defaultTextProps, openedPages, isCut = false} = props;
  const {html} = source;
  // Callers pass these inline; compare them by value to avoid rebuilding the render tree.
  const texts = JSON.stringify({...defaultTextProps, style: StyleSheet.flatten(defaultTextProps?.style)});
  const {style, ...textProps} = useMemo(() => JSON.parse(texts), [texts]);
  const allRenderers = useMemo(() => ({...renderers, img: Picture, iframe: Frame, video: Video}), [renderers]);
  const isOneLine = defaultTextProps?.numberOfLines === 1;
  // Any text of the server's can be null.
  const clean = useMemo(() => cleanHtml(html ?? '', isOneLine), [html, isOneLine]);
  const context = useMemo(
    () => ({pictures: clean.pictures, openedPages: openedPages ?? new Set<string>(), isCut}),
    [clean, openedPages, isCut],
  );
  const rendered = useMemo(
    () => (
      <ErrorBoundary
        resetKey={clean}
        fallback={
          <Text {...textProps} style={[baseStyle, style]}>
            {clean.text}
          </Text>
        }
      >
        <RenderHtml
          contentWidth={contentWidth}
          source={{html: clean.html}}
          customHTMLElementModels={models}
          renderers={allRenderers}
          renderersProps={rendererOptions}
          systemFonts={fonts}
          // As the base style it is inherited, so that bold text and links keep their own styles.
          baseStyle={{...baseStyle, ...style}}
          tagsStyles={tagStyles}
          defaultTextProps={textProps}
        />
      </ErrorBoundary>
    ),
    // eslint-disable-next-line react-hooks/exhaustive-deps -- `style` and `textProps` are made from `texts`
    [contentWidth, clean, allRenderers, texts],
  );
  return <TextContext value={context}>{rendered}</TextContext>;
}
