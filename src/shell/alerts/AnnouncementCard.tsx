import type {CustomBlockRenderer, CustomTextualRenderer} from '@native-html/render';
import {StyleSheet, useWindowDimensions} from 'react-native';
import {openRuvoWebSite} from '@/foundation/helpers/site';
import {RenderHtmlComponent} from '@/foundation/media/RenderHtmlComponent';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor} from '@/foundation/theme/theme';
import {CardFrame} from './AlertCard';
import {getAnnouncementPage} from './alertRules';

const Link: CustomTextualRenderer = ({TDefaultRenderer, ...props}) => {
  const sheet = useBottomSheet();
  const {href} = props.tnode.attributes;
  if (!href) return <TDefaultRenderer {...props} />;
  const url = getAnnouncementPage(href);
  return (
    <TDefaultRenderer
      {...props}
      style={{...props.style, ...styles.link}}
      onPress={url ? () => sheet.close(() => openRuvoWebSite({url, title: 'Blog'})) : undefined}
    />
  );
};

/** The first paragraph sits beside the icon. */
const Paragraph: CustomBlockRenderer = ({TDefaultRenderer, ...props}) => (
  <TDefaultRenderer {...props} style={{...props.style, ...(props.tnode.nodeIndex === 0 && {marginTop: 0})}} />
);
const renderers = {a: Link, p: Paragraph};

/** An HTML announcement from Ruvo. */
export function AnnouncementCard({html, onCancel}: {html: string; onCancel: () => void}) {
  const {width} = useWindowDimensions();
  return (
    <CardFrame
      icon="alert"
      iconColor={RuvoColor.PRIMARY}
      bgcolor={RuvoColor.BLUE_BACKGROUND}
      onCancel={onCancel}
      cancelTestID={TestIDType.Action + 'DelAnnouncement'}
    >
      <RenderHtmlComponent
        contentWidth={width}
        source={{html}}
        renderers={renderers}
        defaultTextProps={{style: {lineHeight: 20}}}
      />
    </CardFrame>
  );
}

const styles = StyleSheet.create({link: {color: RuvoColor.PRIMARY, fontWeight: 500}});
