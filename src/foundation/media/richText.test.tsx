import {fireEvent, render, screen} from '@testing-library/react-native';
import {useEffect, useRef} from 'react';
import {Image, Linking, Text} from 'react-native';
import {embeddedAddress} from '@/testing/embeddedAddress';
import {settings} from '../platform/settings';
import {SnackBarProvider} from '../overlays/SnackBar';
import {RenderHtmlComponent} from './RenderHtmlComponent';
import {RuvoRichEditor, type RichEditorHandle} from './RuvoRichEditor';

const show = (html: string, renderers = {}) =>
  render(<RenderHtmlComponent contentWidth={360} source={{html: `${html}<p>End</p>`}} renderers={renderers} />);

test.each([
  [
    '<video src="https://www.youtube.com/watch?v=a_1&t=3"></video>',
    'https://www.youtube.com/embed/a_1?autoplay=0&controls=1',
  ],
  ['<video src="youtu.be/a_1?t=3"></video>', 'https://www.youtube.com/embed/a_1?autoplay=0&controls=1'],
  ['<video src="youtube.com/shorts/a_1"></video>', 'https://www.youtube.com/embed/a_1?autoplay=0&controls=1'],
  ['<video src="https://vimeo.com/channels/best/12?a=b"></video>', 'https://player.vimeo.com/video/12'],
  ['<video src="https://vimeo.com/12/3f"></video>', 'https://player.vimeo.com/video/12?h=3f'],
  ['<video src="dailymotion.com/video/x1_title"></video>', 'https://www.dailymotion.com/embed/video/x1'],
  [
    '<iframe src="https://geo.dailymotion.com/player.html?video=x1"></iframe>',
    'https://geo.dailymotion.com/player.html?video=x1',
  ],
  ['<iframe src="//player.vimeo.com/video/1"></iframe>', 'https://player.vimeo.com/video/1'],
  ...[
    '<video></video>',
    '<video src="file:///data/a.mp4"></video>',
    '<iframe src="javascript:a()"></iframe>',
    `<iframe src="${settings.BASE}/pay"></iframe>`,
  ].map((html) => [html, undefined]),
])('%s embeds %s', async (html, address) => {
  await show(html!, {video: () => <Text>Custom renderer</Text>});
  await screen.findByText('End');
  expect(embeddedAddress()).toBe(address);
  expect(screen.queryByText('Custom renderer')).toBeNull();
  expect(screen.queryByRole('button')).toBeNull();
});

test.each([
  ['https://a.com/film.mp4', 'a.com'],
  ['https://www.youtube.com/embed/../redirect?q=a.com', 'www.youtube.com'],
  ['https://www.youtube.com/embed/%2e%2e/redirect?q=a.com', 'www.youtube.com'],
  ['https://www.youtube.com/embed/..%2fredirect?q=a.com', 'www.youtube.com'],
  ['https://www.youtube.com@a.com/embed/a_1', 'a.com'],
  ['https://a.com/https://www.youtube.com/embed/a_1', 'a.com'],
  ['https://www.youtube.com:444/embed/a_1', 'www.youtube.com'],
  ['https://player.vimeo.com.a.com/video/1', 'player.vimeo.com.a.com'],
  ['https://www.youtube.com.watch.a-thief-with-a-long-name.com/', '…h.a-thief-with-a-long-name.com'],
])('%s loads when the reader presses "Show the page from %s"', async (address, host) => {
  await show(`<iframe src="${address}"></iframe>`);
  const button = await screen.findByRole('button', {name: `Show the page from ${host}`});
  expect(embeddedAddress()).toBeUndefined();
  await fireEvent.press(button);
  expect(embeddedAddress()).toBe(new URL(address).href);
  expect(screen.queryByRole('button')).toBeNull();
});

test('in a reused list row each text keeps its own opened pages, and one that is cut opens none', async () => {
  const pages = [new Set<string>(), new Set<string>()];
  const row = (text: number, isCut = false) => (
    <RenderHtmlComponent
      contentWidth={360}
      source={{html: `<iframe src="https://a.com/"></iframe><p>Text ${text}</p>`}}
      openedPages={pages[text]}
      isCut={isCut}
    />
  );
  const {rerender} = await render(row(0));
  await fireEvent.press(await screen.findByRole('button'));
  await rerender(row(1));
  expect(embeddedAddress()).toBeUndefined();
  await rerender(row(0, true));
  expect(embeddedAddress()).toBeUndefined();
  expect(screen.queryByRole('button')).toBeNull();
  await rerender(row(0));
  expect(embeddedAddress()).toBe('https://a.com/');
});

test('a pasted picture shows', async () => {
  jest
    .spyOn(Image, 'getSize')
    .mockImplementation(((_: string, found: (width: number, height: number) => void) =>
      found(40, 30)) as typeof Image.getSize);
  const uri = `data:image/png;base64,${'A'.repeat(2000)}`;
  await show(`<img src="${uri}">`);
  expect((await screen.findByTestId('image-success')).props.source).toEqual({uri});
});

test('links open the web, mail and phone, and nothing else', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const links = [
    'https://a.com/b',
    'www.a.com',
    'mailto:a@b.com',
    'tel:1',
    'javascript:a()',
    'file:///a',
    'shop://b',
    '#',
  ];
  await show(links.map((href, i) => `<p><a href="${href}">Link ${i}</a></p>`).join(''));
  await screen.findByText('End');
  for (const i of links.keys()) await fireEvent.press(screen.getByText(`Link ${i}`));
  expect(open.mock.calls.flat()).toEqual(['https://a.com/b', 'https://www.a.com', 'mailto:a@b.com', 'tel:1']);
});

test('HTML that fails to render falls back on its plain text', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  const Broken = () => {
    throw new Error('Broken');
  };
  await show('<h1>Fish &amp; chips</h1><script>a()</script>See <a href="a.com">this</a>', {a: Broken});
  expect(await screen.findByText('Fish & chips\nSee this\nEnd', {normalizer: (text) => text})).toBeVisible();
  log.mockRestore();
});

test('content set before the editor has loaded is applied afterwards', async () => {
  const html = {current: ''};
  function Composer() {
    const editor = useRef<RichEditorHandle>(null);
    useEffect(() => editor.current!.setContentHTML('<p>Draft</p>'), []);
    return <RuvoRichEditor richEditorRef={editor} htmlContentRef={html} />;
  }
  await render(<Composer />, {wrapper: SnackBarProvider});
  expect(await screen.findByDisplayValue('Draft')).toBeVisible();
  expect(html.current).toBe('<p>Draft</p>');
});
