import {useEffect, useImperativeHandle, useState, type ComponentProps} from 'react';
import {TextInput} from 'react-native';
import type RealEditor from '../RichEditor';

/** Jest picks this mock up automatically: a plain input that reports its text as one paragraph. */
export default function RichEditor(props: ComponentProps<typeof RealEditor>) {
  const {ref, initialHtml, placeholder, testID, onReady, onChange, onFocus, onBlur} = props;
  const [html, setHtml] = useState(initialHtml);
  const toText = (from: string) => from.replace(/<[^>]*>/g, '');
  const change = (next: string) => {
    setHtml(next);
    void onChange(next, toText(next).trim());
  };
  useImperativeHandle(ref, () => ({
    run: (command, ...values) => {
      if (command === 'setHtml') change(String(values[0]));
    },
  }));
  useEffect(() => {
    void onReady();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once
  }, []);
  return (
    <TextInput
      editable={props.editable}
      placeholder={placeholder}
      value={toText(html)}
      onChangeText={(text) => change(`<p>${text}</p>`)}
      onFocus={() => void onFocus()}
      onBlur={() => void onBlur()}
      testID={testID}
    />
  );
}
