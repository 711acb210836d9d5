/*
 * Feeds very long and very deeply nested HTML to the renderer inside a scroll view.
 */
import {ScrollView} from 'react-native';
import {RenderHtmlComponent} from '@/foundation/media/RenderHtmlComponent';
import type {Entry} from '../../App';

const Html = ({html}: {html: string}) => (
  <ScrollView>
    <RenderHtmlComponent contentWidth={358} source={{html}} />
  </ScrollView>
);

/**
 * A paragraph repeats three words 33 times, so it has 99, and 1,000 of them make 99,000, which the
 * label rounds up.
 */
export default [
  {
    name: 'RenderHtmlComponent with a huge text',
    height: 300,
    states: {
      '100,000 words in 1,000 paragraphs': <Html html={`<p>${'a few words '.repeat(33)}</p>`.repeat(1000)} />,
      '500 nested blocks': <Html html={`${'<div>'.repeat(500)}deep${'</div>'.repeat(500)}`} />,
    },
  },
] satisfies Entry[];
