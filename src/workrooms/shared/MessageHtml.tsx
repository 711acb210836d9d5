import type {CustomBlockRenderer, CustomMixedRenderer} from '@native-html/render';
import {useWindowDimensions, type TextProps} from 'react-native';
import {RenderHtmlComponent} from '@/foundation/media/RenderHtmlComponent';
import {RuvoColor} from '@/foundation/theme/theme';
import {handleHyperlink} from './messageLinks';

const Anchor: CustomMixedRenderer = ({TDefaultRenderer, ...props}) => {
  const open = handleHyperlink(props.tnode.attributes);
  return <TDefaultRenderer {...props} onPress={open} style={{...props.style, ...(open ? link : plainText)}} />;
};

/** The first line stands right under the sender's name, so that a collapsed message shows two whole lines. */
const Paragraph: CustomBlockRenderer = ({TDefaultRenderer, ...props}) => (
  <TDefaultRenderer {...props} style={{...props.style, marginTop: props.renderIndex ? 8 : 0}} />
);

const renderers = {a: Anchor, p: Paragraph};
const link = {color: RuvoColor.PRIMARY, textDecorationLine: 'underline'} as const;
const plainText = {color: RuvoColor.BLACK, textDecorationLine: 'none'} as const;

/** The picture beside a message, and the margins. */
const BESIDE_TEXT = 92;

interface Props extends Pick<TextProps, 'style'> {
  html: string | null;
}

/** The body of a message or a question. */
export function MessageHtml({html, style}: Props) {
  const {width} = useWindowDimensions();
  return (
    !!html && (
      <RenderHtmlComponent
        contentWidth={width - BESIDE_TEXT}
        source={{html}}
        renderers={renderers}
        defaultTextProps={{style: [{lineHeight: 20}, style]}}
      />
    )
  );
}
