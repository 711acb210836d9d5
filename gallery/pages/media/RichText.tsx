/*
 * Shows the rich text editor with its toolbar, the link form and the HTML renderer. In the editor
 * example one ref joins toolbar and editor, and a change copies the HTML and the length of the
 * plain text into state for a note below. The link form hands its input back through a callback.
 * Editor and renderer share some sample texts, so the same markup can be compared in both.
 */
import {useRef, useState} from 'react';
import {StyleSheet, Text, useWindowDimensions, View} from 'react-native';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {AddLinkComponent} from '@/foundation/media/AddLinkComponent';
import {RenderHtmlComponent, type HtmlProps} from '@/foundation/media/RenderHtmlComponent';
import {RuvoRichEditor, type RichEditorHandle} from '@/foundation/media/RuvoRichEditor';
import {RuvoRichToolbar} from '@/foundation/media/RuvoRichToolbar';
import {settings} from '@/foundation/platform/settings';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {DefaultImages} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {Entry} from '../../App';

/**
 * Takes the props from the component's own first parameter, so the type follows any change there.
 * Partial lets an example name just the props it needs.
 */
type EditorProps = Partial<Parameters<typeof RuvoRichEditor>[0]>;
type BarProps = Partial<Parameters<typeof RuvoRichToolbar>[0]>;

/**
 * The given props are spread first, so the refs, content and change handler set here win over
 * them. The initial content is taken out because it also starts the ref and the note, and bar goes
 * to the toolbar alone.
 */
function Editor({bar, initialContent = '', ...props}: EditorProps & {bar?: BarProps}) {
  const editor = useRef<RichEditorHandle>(null);
  // A ref can hold the HTML for the editor without a render on change; the note needs the separate
  // state to be redrawn.
  const html = useRef(initialContent);
  const [shown, setShown] = useState(initialContent);
  // Undefined until the first change, so the note starts without a count. The explicit check
  // against undefined still prints a count of 0 once the text is emptied.
  const [count, setCount] = useState<number>();
  return (
    <View>
      <RuvoRichEditor
        {...props}
        richEditorRef={editor}
        htmlContentRef={html}
        initialContent={initialContent}
        onChange={(next, plainText) => {
          setShown(next);
          setCount(plainText.length);
        }}
      />
      <RuvoRichToolbar {...bar} richText={editor} />
      <Text style={styles.note}>
        {count !== undefined && `${count} characters: `}
        {shown.slice(0, 300)}
      </Text>
    </View>
  );
}

function OpenForm({addVideo}: {addVideo?: boolean}) {
  const sheet = useBottomSheet();
  const [result, setResult] = useState('');
  // With addVideo the first value reported becomes the result as it is. A link comes as a title
  // and an address, which are joined into one line.
  const content = addVideo ? (
    <AddLinkComponent addVideo onAddLinkPress={setResult} />
  ) : (
    <AddLinkComponent onAddLinkPress={(title, address) => setResult(`${title} → ${address}`)} />
  );
  return (
    <>
      <RuvoOutlineButton
        title={addVideo ? 'Ask for a film' : 'Ask for a link'}
        onPress={() => sheet.open({content, height: addVideo ? 220 : 280, avoidKeyboard: true})}
      />
      <Text style={styles.note}>{result}</Text>
    </>
  );
}

/**
 * Takes 32 off the window width, so a window of 390 gives 358, and follows the window when it is
 * resized. The other props come last and can override the width and the source.
 */
function Html({html, ...props}: Partial<HtmlProps> & {html: string}) {
  const {width} = useWindowDimensions();
  return <RenderHtmlComponent contentWidth={width - 32} source={{html}} {...props} />;
}

const job = `<p>I need a <b>logo</b> and a <i>small</i> <u>brand guide</u> for my <a href="https://example.com">showroom</a>.</p>
<ul><li>Three drafts</li><li>Two rounds of changes</li></ul><ol><li>Sketch</li><li>Vector file</li></ol>`;

/**
 * Covers a caption, a header row, a cell with two paragraphs, and text after the table.
 */
const table = `<table><caption>Order</caption>
  <thead><tr><th>Item</th><th>Count</th><th>Price</th></tr></thead>
  <tbody><tr>
    <td><p><b>Signs</b></p><p>in oak</p></td>
    <td>2</td>
    <td>40</td>
  </tr></tbody>
</table><p>Thanks</p>`;

/**
 * Gathers markup whose scripts are not meant to run. They set one flag, window.wasRun, from
 * handlers, script tags, addresses and a nested frame that writes to its parent, so that flag
 * tells whether one ran. The video address ends in a JavaScript comment, which makes it look like
 * an .mp4 file. If applied, the style rule would hide the whole page, and the large box, placed
 * 500 above its origin, could cover its surroundings. The last line leaves tags open.
 */
const hostile = `<p onclick="window.wasRun = 1">Text <b onmouseover="window.wasRun = 1">stays</b>, nothing runs.</p>
<script>window.wasRun = 1</script><style>* {display: none}</style>
<img src="x:" onerror="window.wasRun = 1"><a href="javascript:window.wasRun = 1">A link that leads nowhere</a>
<svg onload="window.wasRun = 1"></svg><object data="javascript:window.wasRun = 1"></object>
<iframe src="javascript:window.wasRun = 1"></iframe><iframe srcdoc="<script>parent.wasRun = 1</script>"></iframe>
<iframe src="${settings.BASE}/help/employer/"></iframe>
<video src="javascript:window.wasRun = 1//.mp4"></video><video></video>
<div style="position: absolute; top: -500px; left: 0; width: 2000px; height: 600px; background: red">In its place</div>
<form action="https://example.com"><input name="password"><button>Log in</button></form><p>Unclosed <b>end`;

const styles = StyleSheet.create({note: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY400, marginTop: 4}});

/**
 * The short text has 17 characters without its tags and 24 with them, so under the limit of 20 it
 * matters which are counted. The picture is 1200 wide and the embedded page 800, both more than a
 * phone's content width, so they exercise the handling of oversized content.
 */
export default [
  {
    name: 'RuvoRichEditor',
    states: {
      'empty, grows to a height of 100': (
        <Editor
          placeholder="Start typing..."
          maxLength={5000}
          borderRadius={24}
          bgColorOnBlur={RuvoColor.GREYF6}
          maxRichInputHeight={100}
          testID="InputMessage"
        />
      ),
      'with text, grows with it': <Editor initialContent={job} dynamicInputHeight testID="InputDescription" />,
      'at most 20 characters': (
        <Editor initialContent="<p>Eighteen letters.</p>" maxLength={20} bar={{basic: true}} testID="InputShort" />
      ),
      'with a picture and a film': (
        <Editor
          initialContent={`<p>Our showroom:</p><p><img src="${DefaultImages.postJob}"></p><video src="https://example.org/film.mp4"></video><p>More soon.</p>`}
          dynamicInputHeight
          testID="InputMedia"
        />
      ),
      'with a table': <Editor initialContent={table} dynamicInputHeight testID="InputTable" />,
      'bad input': <Editor initialContent={hostile} dynamicInputHeight testID="InputHostile" />,
    },
  },
  {
    name: 'RuvoRichToolbar',
    states: {
      'with a choice of media': <Editor bar={{onPressPlusIcon: () => {}, onPressDoneIcon: () => {}}} />,
    },
  },
  {name: 'AddLinkComponent', states: {link: <OpenForm />, film: <OpenForm addVideo />}},
  {
    name: 'RenderHtmlComponent',
    states: {
      normal: <Html html={job} />,
      'grey, one line': (
        <Html
          html="<p>Thank you for your quote, I would <b>like</b> to see more of your work before we begin.</p>"
          defaultTextProps={{numberOfLines: 1, style: {...TextStyle.REGULAR_LARGE, color: RuvoColor.GREY400}}}
        />
      ),
      picture: <Html html={`<p>Our showroom:</p><img src="${DefaultImages.postJob}" width="1200" height="800">`} />,
      'an embedded page, wider than the screen': (
        <Html html={'<iframe src="https://example.org/" width="800" height="400"></iframe>'} />
      ),
      'bad input': <Html html={hostile} />,
      empty: <Html html="" />,
    },
  },
] satisfies Entry[];
