import {useEffect, useImperativeHandle, useRef, useState, type RefObject} from 'react';
import {View} from 'react-native';
import type {Commands, Format, RichEditorRef} from '../platform/RichEditor';
import {loadWhenNeeded} from '../helpers/loadWhenNeeded';
import {useSnackBar} from '../overlays/SnackBar';
import {RuvoColor, TextStyle} from '../theme/theme';

// Tiptap is large, so it is loaded lazily; the frame renders meanwhile.
const RichEditor = loadWhenNeeded(async () => (await import('../platform/RichEditor')).default);

/** The editor's imperative API. Links, images and videos are inserted at the cursor. */
export interface RichEditorHandle {
  setContentHTML: (html: string) => void;
  dismissKeyboard: () => void;
  insertLink: (title: string, address: string) => void;
  insertImage: (address: string) => void;
  insertVideo: (address: string) => void;
  format: (format: Format) => void;
  /** The active formats at the cursor, and a subscription to their changes. */
  readFormats: () => readonly Format[];
  onFormats: (listener: () => void) => () => void;
}

interface Props {
  richEditorRef: RefObject<RichEditorHandle | null>;
  /** Holds the latest accepted HTML. */
  htmlContentRef?: RefObject<string>;
  initialContent?: string;
  placeholder?: string;
  onChange?: (html: string, plainText: string) => void;
  onFocus?: () => void;
  onBlur?: () => void;
  /** Counted in plain text. */
  maxLength?: number;
  bgColorOnBlur?: string;
  borderColorInFocus?: string;
  borderRadius?: number;
  initialHeight?: number;
  /** The box grows with its text up to this height, then the text scrolls. */
  maxRichInputHeight?: number;
  /** The box grows with its text as far as its parent allows. With neither prop, it keeps its initial height. */
  dynamicInputHeight?: boolean;
  autoFocus?: boolean;
  /** False locks the text against typing; `setContentHTML` still works. */
  editable?: boolean;
  testID?: string;
}

const LIMIT_WARNING_DURATION = 7000;

const {fontSize = 16, lineHeight = 20} = TextStyle.REGULAR_LARGE;
const look = {
  fontFamily: 'Roboto, system-ui, sans-serif',
  fontSize,
  lineHeight,
  color: RuvoColor.BLACK,
  faint: RuvoColor.GREY400,
  link: RuvoColor.PRIMARY,
};

/** A rich-text field whose value is HTML. Use it with `RuvoRichToolbar`. */
export function RuvoRichEditor({
  richEditorRef,
  htmlContentRef,
  initialContent = '',
  placeholder = '',
  onChange,
  onFocus,
  onBlur,
  maxLength = 0,
  bgColorOnBlur = RuvoColor.WHITE,
  borderColorInFocus = RuvoColor.PRIMARY,
  borderRadius = 4,
  initialHeight = 48,
  maxRichInputHeight,
  dynamicInputHeight,
  autoFocus = false,
  editable = true,
  testID = '',
}: Props) {
  const snackBar = useSnackBar();
  const [isFocused, setIsFocused] = useState(false);
  const [textHeight, setTextHeight] = useState(0);
  /** Counts rejected changes; each one restarts the timer of the red border. */
  const [rejections, setRejections] = useState(0);
  const editor = useRef<RichEditorRef>(null);
  const [controller] = useState(makeController);
  useImperativeHandle(richEditorRef, () => controller.handle, [controller]);

  useEffect(() => {
    if (!rejections) return;
    const timer = setTimeout(() => setRejections(0), LIMIT_WARNING_DURATION);
    return () => clearTimeout(timer);
  }, [rejections]);

  function accept(html: string, plainText: string) {
    if (htmlContentRef) htmlContentRef.current = html;
    setRejections(0);
    onChange?.(html, plainText);
  }

  function reject() {
    controller.handle.dismissKeyboard();
    setRejections((count) => count + 1);
    const onPress = () => {
      snackBar.dismiss();
      setRejections(0);
    };
    snackBar.show({message: 'Character limit reached', action: {onPress}});
  }

  const grows = dynamicInputHeight || maxRichInputHeight !== undefined;
  return (
    <View
      style={{
        flexShrink: 1,
        minHeight: initialHeight,
        maxHeight: maxRichInputHeight,
        height: grows ? textHeight + 2 : initialHeight,
        overflow: 'hidden',
        borderWidth: 1,
        borderRadius,
        borderColor: rejections ? RuvoColor.MILD_RED : isFocused ? borderColorInFocus : RuvoColor.GREY200,
        backgroundColor: isFocused ? RuvoColor.WHITE : bgColorOnBlur,
      }}
    >
      <RichEditor
        ref={editor}
        initialHtml={initialContent}
        placeholder={placeholder}
        maxLength={maxLength}
        autoFocus={autoFocus}
        editable={editable}
        testID={testID}
        look={look}
        onReady={async () => controller.begin((name, ...values) => editor.current?.run(name, ...values))}
        onChange={async (html, plainText) => accept(html, plainText)}
        onLimit={async () => reject()}
        onFormats={async (formats) => controller.showFormats(formats)}
        onHeight={async (height) => setTextHeight(height)}
        onFocus={async () => {
          setIsFocused(true);
          onFocus?.();
        }}
        onBlur={async () => {
          setIsFocused(false);
          onBlur?.();
        }}
        dom={{hideKeyboardAccessoryView: true, bounces: false, showsVerticalScrollIndicator: false}}
      />
    </View>
  );
}

type Run = <Name extends keyof Commands>(name: Name, ...values: Commands[Name]) => void;

function makeController() {
  /** Commands issued before the editor has loaded. */
  const queue: ((run: Run) => void)[] = [];
  let run: Run = (name, ...values) => void queue.push((later) => later(name, ...values));
  let formats: readonly Format[] = [];
  const listeners = new Set<() => void>();

  const handle: RichEditorHandle = {
    setContentHTML: (html) => run('setHtml', html),
    dismissKeyboard: () => run('blur'),
    insertLink: (title, address) => run('insertLink', title, address),
    insertImage: (address) => run('insertImage', address),
    insertVideo: (address) => run('insertVideo', address),
    format: (format) => run('format', format),
    readFormats: () => formats,
    onFormats: (listener) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
  return {
    handle,
    begin(runNow: Run) {
      run = runNow;
      queue.splice(0).forEach((command) => command(runNow));
    },
    showFormats(next: readonly Format[]) {
      formats = next;
      listeners.forEach((listener) => listener());
    },
  };
}
