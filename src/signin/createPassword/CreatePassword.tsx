/*
 * Shows the password step of signing up: two password fields, two consents and the button that
 * moves on. Every input reports its change as a small part of the form, and useCreatePassword
 * merges it, validates the whole and navigates. The same problem text goes to the page and to the
 * banner, and an empty string means there is none.
 */
import {useRef} from 'react';
import {StyleSheet, Text, View, type TextInput} from 'react-native';
import {ProblemBanner} from '@/foundation/controls/status/ProblemBanner';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {goBack, type ScreenProps} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';
import {ConsentLine} from '../shared/ConsentLine';
import {passwordNote} from '../shared/newPassword';
import {NewPasswordField} from '../shared/NewPasswordField';
import {PolicyConsent} from '../shared/PolicyConsent';
import {SignInPage} from '../shared/SignInPage';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {useCreatePassword} from './useCreatePassword';

/** The second step of signing up. */
export function CreatePassword({route: {params}}: ScreenProps<'CreatePassword'>) {
  const form = useCreatePassword(params);
  // Lets the keyboard's next key on the first field move to the second. The first field uses the
  // 'submit' behaviour, which does not blur it, so the focus passes straight over. Submitting the
  // second field does the same as pressing Proceed.
  const repeatedField = useRef<TextInput>(null);

  // The two consents carry different weight. The policy tick is checked by proceed, which refuses
  // to go on without it, while the e-mail tick is optional and is just passed along as chosen.
  // Neither shows a message of its own: a missing policy tick appears in the banner at the top,
  // like a password problem.
  return (
    <SignInPage problem={form.problem}>
      <Text style={TextStyle.SEMIBOLD_XXLARGE} accessibilityRole="header" testID={TestIDType.Text + 'Title'}>
        Set a Password
      </Text>
      <ProblemBanner problem={form.problem} />
      <NewPasswordField
        headerTitle="Password"
        placeholderText="Enter New Password"
        text={form.password}
        onChangeText={(password) => form.change({password})}
        note={passwordNote}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => repeatedField.current?.focus()}
        testID={TestIDType.TextInput + 'Main'}
      />
      <View style={styles.repeated}>
        <NewPasswordField
          ref={repeatedField}
          headerTitle="Confirm Password"
          placeholderText="Re-enter New Password"
          text={form.repeated}
          onChangeText={(repeated) => form.change({repeated})}
          onSubmitEditing={form.proceed}
          testID={TestIDType.TextInput + 'ResetPassword'}
        />
      </View>
      <PolicyConsent
        isTicked={form.agrees}
        onChange={(agrees) => form.change({agrees})}
        names={['Privacy', 'Privacy', 'Terms', 'IPPolicy']}
      />
      <ConsentLine
        isTicked={form.wantsEmails}
        onChange={(wantsEmails) => form.change({wantsEmails})}
        label="Send me useful emails to help me get the most out of Ruvo"
        name="EmailConsent"
      />
      <View style={styles.submit}>
        <RuvoButton title="Proceed" onPress={form.proceed} testID={TestIDType.Action + 'Proceed'} />
      </View>
      <TextLink title="Go Back" onPress={goBack} name="GoBack" />
    </SignInPage>
  );
}

const styles = StyleSheet.create({
  repeated: {marginTop: 4},
  submit: {flexDirection: 'row', marginTop: 16, marginBottom: 4},
});
