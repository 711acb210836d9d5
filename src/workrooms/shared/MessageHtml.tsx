import type {CustomBlockRenderer, CustomMixedRenderer} from '@native-html/render';
import {Text, useWindowDimensions, type TextProps} from 'react-native';
import {RenderHtmlComponent, type HtmlProps} from '@/foundation/media/RenderHtmlComponent';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {handleHyperlink} from './messageLinks';
import {plainParagraphs} from './plainParagraphs';

const PARAGRAPH_GAP = 8;

const Anchor: CustomMixedRenderer = ({TDefaultRenderer, ...props}) => {
  const open = handleHyperlink(props.tnode.attributes);
  return <TDefaultRenderer {...props} onPress={open} style={{...props.style, ...(open ? link : plainText)}} />;
};

/** The first line stands right under the sender's name, so that a collapsed message shows two whole lines. */
const Paragraph: CustomBlockRenderer = ({TDefaultRenderer, ...props}) => (
  <TDefaultRenderer {...props} style={{...props.style, marginTop: props.renderIndex ? PARAGRAPH_GAP : 0}} />
);

const renderers = {a: Anchor, p: Paragraph};
const link = {color: RuvoColor.PRIMARY, textDecorationLine: 'underline'} as const;
const plainText = {color: RuvoColor.BLACK, textDecorationLine: 'none'} as const;

/** The width taken by the sender's picture and the margins. */
const BESIDE_TEXT = 92;

interface Props extends Pick<TextProps, 'style'>, Pick<HtmlProps, 'openedPages' | 'isCut'> {
  html: string | null;
}

/** The body of a message or a question. */
export function MessageHtml({html, style, ...pages}: Props) {
  const {width} = useWindowDimensions();
  if (!html) return null;

  // Most messages are plain, and the HTML renderer is too slow for a fast scroll through hundreds of them.
  const paragraphs = plainParagraphs(html);
  if (paragraphs) {
    return paragraphs.map((text, i) => (
      <Text
        key={i}
        style={[TextStyle.REGULAR_MEDIUM, i > 0 && {marginTop: PARAGRAPH_GAP}, style]}
        testID={TestIDType.Text + 'Paragraph'}
      >
        {text}
      </Text>
    ));
  }
  return (
    <RenderHtmlComponent
      contentWidth={width - BESIDE_TEXT}
      source={{html}}
      renderers={renderers}
      {...pages}
      defaultTextProps={{style: [{lineHeight: TextStyle.REGULAR_MEDIUM.lineHeight}, style]}}
    />
  );
}
