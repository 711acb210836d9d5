/*
 * Shows the text inputs with icons, errors, counters and long text, along with the labelled input
 * and the banner for API errors. Examples that can be typed into go through Field, which holds
 * their text; the selectors use RuvoTextInput directly, because they are not editable and their
 * value never changes.
 */
import {useRef, useState} from 'react';
import type {TextInput} from 'react-native';
import {APIErrorBanner} from '@/foundation/controls/status/APIErrorBanner';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {RuvoTextInput, type RuvoTextInputProps} from '@/foundation/controls/fields/RuvoTextInput';
import {useTooltip} from '@/foundation/overlays/Tooltip';
import type {Entry} from '../../App';

/**
 * `value` only seeds the state. The live value and its setter follow the spread, so they win over
 * anything in props, while a ref or an icon passes through unchanged.
 */
function Field({value: first = '', ...props}: RuvoTextInputProps) {
  const [value, setValue] = useState(first);
  return <RuvoTextInput {...props} value={value} onChangeText={setValue} />;
}

/**
 * A component of its own because useTooltip is a hook: it cannot be called in the list of entries,
 * which is built when the module loads.
 */
function FieldWithTooltip() {
  return (
    <Field
      value="Tomás!"
      errorMsg="This name can't be used."
      clickableWordInError="Why?"
      tooltip={useTooltip()}
      tooltipContent="Names have letters, digits and blanks only."
    />
  );
}

/**
 * The first field keeps the focus on submit (submitBehavior "submit") and hands it over itself.
 * With the default, the field would blur first and the keyboard could close and reopen between the
 * two.
 */
function LogIn() {
  // Null until the password field is mounted, hence the optional call in onSubmitEditing.
  const password = useRef<TextInput>(null);
  // One flag drives both the icon and secureTextEntry, so they cannot disagree: false gives the
  // 'hide' icon and hidden text.
  const [isShown, setShown] = useState(false);
  return (
    <>
      <Field
        placeholder="User name or email"
        leftIcon="username"
        autoCapitalize="none"
        autoComplete="username"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => password.current?.focus()}
        containerStyle={{marginBottom: 16}}
      />
      <Field
        ref={password}
        placeholder="Password"
        leftIcon="password"
        rightIcon={isShown ? 'show' : 'hide'}
        rightIconPress={() => setShown(!isShown)}
        secureTextEntry={!isShown}
        autoComplete="current-password"
        returnKeyType="done"
      />
    </>
  );
}

export default [
  {
    name: 'RuvoTextInput',
    states: {
      'two fields, "next" goes from one to the other': <LogIn />,
      'with error': <Field value="helena@" errorMsg="Enter a valid email address" />,
      'with a word that explains the error': <FieldWithTooltip />,
      'several lines, counted': (
        <Field
          placeholder="Tell the employer why you are the right one"
          multiline
          numberOfLines={5}
          textAlignVertical="top"
          showCharCount
          maxLength={100}
        />
      ),
      'counted, with error': (
        <Field
          value="Hello"
          showCharCount
          maxLength={2000}
          errorMsg="Write at least 30 characters, so that the employer learns something about you"
        />
      ),
      selector: <RuvoTextInput editable={false} placeholder="Choose a country" rightIcon="chevron-down" />,
      'selector with a value': <RuvoTextInput editable={false} value="Portugal" rightIcon="chevron-down" />,
      'long text': (
        <RuvoTextInput
          editable={false}
          value="The United Kingdom of Great Britain and Northern Ireland"
          leftIcon="website"
          rightIcon="chevron-down"
        />
      ),
    },
  },
  {
    name: 'RuvoLabelTextInput',
    states: {normal: <RuvoLabelTextInput label="Job title" placeholder="Logo for a bakery" marginTop={0} />},
  },
  {
    name: 'APIErrorBanner',
    states: {
      '': (
        <APIErrorBanner
          isAPISuccess={false}
          errorMsgForUnsuccessfulAPI="The user name or password is incorrect. Check both and try again."
        />
      ),
    },
  },
] satisfies Entry[];
