import {useEffect, useRef} from 'react';
import {Text, type ScrollView, type TextInput} from 'react-native';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {goBack} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';
import {useContactUs} from './useContactUs';

/** The support form. Also reachable when signed out. */
export function ContactUs() {
  const form = useContactUs();
  const page = useRef<ScrollView>(null);
  const emailField = useRef<TextInput>(null);
  const phoneField = useRef<TextInput>(null);
  const messageField = useRef<TextInput>(null);

  // The fields with errors may have scrolled out of view while the message was typed.
  const {Name, Email, Phone} = form.messages;
  const isSenderWrong = !!(Name || Email || Phone);
  useEffect(() => {
    if (isSenderWrong) page.current?.scrollTo({y: 0});
  }, [isSenderWrong]);

  return (
    <FormFrame
      ref={page}
      header={
        <BackButtonHeader
          title="Contact Us"
          showBackButton={false}
          rightOptions={[{icon: 'cross', onPress: goBack, testID: TestIDType.Action + 'HeaderCross'}]}
        />
      }
      actions={
        <RuvoLoadingButton
          title="Send Message"
          onPress={form.submit}
          isLoading={form.isSubmitting}
          testID={TestIDType.Action + 'Send'}
        />
      }
    >
      <Text style={TextStyle.BOLD_XLARGE} role="heading">
        Send us a Message
      </Text>
      <RuvoLabelTextInput
        label="Name"
        {...form.field('Name')}
        maxLength={100}
        autoCapitalize="words"
        autoComplete="name"
        autoCorrect={false}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => emailField.current?.focus()}
        testID={TestIDType.TextInput + 'Name'}
      />
      <RuvoLabelTextInput
        ref={emailField}
        label="Email"
        {...form.field('Email')}
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
        autoCorrect={false}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => phoneField.current?.focus()}
        testID={TestIDType.TextInput + 'Email'}
      />
      <RuvoLabelTextInput
        ref={phoneField}
        label="Phone"
        {...form.field('Phone')}
        maxLength={20}
        keyboardType="phone-pad"
        autoComplete="tel"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => messageField.current?.focus()}
        testID={TestIDType.TextInput + 'Phone'}
      />
      <RuvoLabelTextInput
        ref={messageField}
        label="Message"
        {...form.field('Message')}
        placeholder="Start typing..."
        multiline
        numberOfLines={5}
        textAlignVertical="top"
        maxLength={1000}
        showCharCount
        // Wait for the keyboard to open before scrolling.
        onFocus={() => setTimeout(() => page.current?.scrollToEnd(), 100)}
        testID={TestIDType.TextInput + 'Message'}
      />
    </FormFrame>
  );
}
