import {useEffect, useEffectEvent, useState} from 'react';
import {Platform, Pressable, StyleSheet, TextInput, View} from 'react-native';
import {useAppEvent} from '../../platform/appEvents';
import {TestIDType} from '../../theme/constants';
import {RuvoIcon} from '../../theme/RuvoIcon';
import {RuvoColor} from '../../theme/theme';
import {fieldStyles} from './fieldLook';

interface Props {
  placeholder?: string;
  /** Called on submit, with "" on clear, and with `dynamicSearchEnabled` while typing. */
  onEnter: (text: string) => void;
  onChangeText?: (text: string) => void;
  /** Searches after a pause in typing of `debounceInterval` milliseconds. */
  dynamicSearchEnabled?: boolean;
  debounceInterval?: number;
  editable?: boolean;
  flex?: number;
  marginStart?: number;
  marginEnd?: number;
  /** Firing "setSearchString" with this tag sets the text without searching. */
  eventTag?: string;
  height?: number;
  autoFocus?: boolean;
}

export function Search({
  placeholder,
  onEnter,
  onChangeText,
  dynamicSearchEnabled,
  debounceInterval = 250,
  editable = true,
  flex,
  marginStart,
  marginEnd,
  eventTag = 'Search',
  height = 44,
  autoFocus,
}: Props) {
  const [text, setText] = useState('');
  const [isFocused, setIsFocused] = useState(false);
  /** The debounced text. Submitting or clearing cancels it. */
  const [pending, setPending] = useState<{text: string}>();

  const searchPending = useEffectEvent(() => pending && onEnter(pending.text));
  useEffect(() => {
    if (!pending) return;
    const timer = setTimeout(searchPending, debounceInterval);
    return () => clearTimeout(timer);
  }, [pending, debounceInterval]);

  useAppEvent('setSearchString', eventTag, (next: string) => {
    setPending(undefined);
    // Wait for the blur caused by the press that fired the event.
    setTimeout(() => {
      if (!next) setIsFocused(false);
      setText(next);
    }, 100);
  });

  function type(next: string) {
    setText(next);
    onChangeText?.(next);
    if (dynamicSearchEnabled) setPending({text: next});
  }
  function submit() {
    setPending(undefined);
    onEnter(text);
  }
  function clear() {
    setPending(undefined);
    onEnter('');
    setIsFocused(false);
    setText('');
  }

  return (
    <View
      style={[
        styles.box,
        isFocused ? styles.focused : styles.idle,
        {height, flex, marginStart, marginEnd, opacity: editable ? 1 : 0.6},
      ]}
    >
      <TextInput
        autoCapitalize="none"
        autoComplete="off"
        autoCorrect={false}
        autoFocus={autoFocus}
        maxLength={50}
        returnKeyType="search"
        editable={editable}
        aria-label={placeholder ?? 'Search'}
        placeholder={placeholder}
        placeholderTextColor={isFocused ? RuvoColor.GREY300 : RuvoColor.GREY400}
        style={[fieldStyles.text, styles.text]}
        value={text}
        onChangeText={type}
        onSubmitEditing={submit}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        testID={TestIDType.TextInput + 'Search'}
      />
      <Pressable
        role="button"
        aria-label={text ? 'Clear' : 'Search'}
        hitSlop={8}
        disabled={!text}
        onPress={clear}
        testID={TestIDType.Action + 'Search'}
      >
        <RuvoIcon name={text ? 'cross' : 'search'} size={24} color={text ? RuvoColor.BLACK : RuvoColor.GREY300} />
      </Pressable>
    </View>
  );
}

/** Native inputs truncate a long placeholder by themselves. */
const ellipsis: object = Platform.OS === 'web' ? {textOverflow: 'ellipsis'} : {};

const styles = StyleSheet.create({
  box: {flexDirection: 'row', alignItems: 'center', borderWidth: 1, borderRadius: 4, paddingEnd: 11},
  idle: {backgroundColor: RuvoColor.GREY100, borderColor: RuvoColor.GREY300},
  focused: {...fieldStyles.focused, backgroundColor: RuvoColor.WHITE, borderColor: RuvoColor.GREY400},
  text: {flex: 1, minWidth: 0, height: '100%', paddingHorizontal: 16, paddingVertical: 0, ...ellipsis},
});
