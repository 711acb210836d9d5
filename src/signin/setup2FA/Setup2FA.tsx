import {useRef, type ReactNode} from 'react';
import {Pressable, StyleSheet, Text, View, type ScrollView} from 'react-native';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {goBack, type ScreenProps} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {AccountSecurityHeader} from '../shared/AccountSecurityHeader';
import {useSetup2FA} from './useSetup2FA';

/** Links an authenticator app to the account: while signing in, or later from the settings. */
export function Setup2FA({route}: ScreenProps<'Setup2FA'>) {
  const isEditing = !!route.params?.IsEditAccount;
  const form = useSetup2FA(route.params);
  const page = useRef<ScrollView>(null);

  function validate() {
    form.validate();
    // The field and its error may be out of view.
    if (form.code.length < 6) setTimeout(() => page.current?.scrollToEnd(), 200);
  }

  const submit = (
    <RuvoLoadingButton
      title={isEditing ? 'Validate' : 'Continue'}
      onPress={validate}
      isLoading={form.isBusy}
      testID={TestIDType.Action + 'Continue'}
    />
  );

  return (
    <FormFrame
      ref={page}
      header={
        isEditing ? (
          <BackButtonHeader title="Enable Two-Factor Authentication" increaseMiddleSpace />
        ) : (
          <AccountSecurityHeader />
        )
      }
      actions={
        isEditing &&
        form.details.data && (
          <>
            <RuvoOutlineButton title="Cancel" onPress={goBack} testID={TestIDType.Action + 'Cancel'} />
            {submit}
          </>
        )
      }
    >
      <WhenLoaded request={form.details}>
        {({ManualKey}) => (
          <>
            {!isEditing && (
              <View style={styles.heading}>
                <Text style={TextStyle.SEMIBOLD_XXLARGE} accessibilityRole="header">
                  Account Security
                </Text>
                <Text style={styles.subtitle}>Enable Two-Factor Authentication</Text>
              </View>
            )}
            <Step
              title="Step 1: Install Google Authenticator"
              text="Please download and install Google Authenticator on your IPhone/IPad/Android device, if already not installed"
            />
            <Step
              title="Step 2: Link your device to your account"
              text="Link your device to your account by entering the secret Key as shown below."
            >
              <Text style={TextStyle.MEDIUM_MEDIUM}>Account Name:</Text>
              <Text style={TextStyle.REGULAR_LARGE} selectable testID={TestIDType.Text + 'UserName'}>
                {form.accountName}
              </Text>
              <View style={styles.keyLine}>
                <Text style={TextStyle.MEDIUM_MEDIUM}>Secret Key:</Text>
                <Pressable
                  role="button"
                  hitSlop={12}
                  style={styles.copy}
                  onPress={() => form.copyKey(ManualKey)}
                  testID={TestIDType.Action + 'Copy'}
                >
                  <RuvoIcon name="copy" size={18} color={RuvoColor.PRIMARY} />
                  <Text style={styles.copyText}>Copy Key</Text>
                </Pressable>
              </View>
              <Text style={styles.key} selectable testID={TestIDType.Text + 'Key'}>
                {ManualKey}
              </Text>
            </Step>
            <Step
              title="Step 3: Enter a code from Google Authenticator"
              text="An authentication code has been sent to your device. Enter the code to continue. "
              isLast
            >
              <View style={styles.field}>
                <RuvoLabelTextInput
                  label="Please enter the 6-digit authentication code"
                  marginTop={0}
                  value={form.code}
                  onChangeText={form.typeCode}
                  errorMsg={form.codeError}
                  keyboardType="number-pad"
                  returnKeyType="done"
                  autoComplete="one-time-code"
                  onSubmitEditing={validate}
                  testID={TestIDType.TextInput + 'AuthCode'}
                />
              </View>
              {!isEditing && <View style={styles.submit}>{submit}</View>}
            </Step>
          </>
        )}
      </WhenLoaded>
    </FormFrame>
  );
}

interface StepProps {
  title: string;
  text: string;
  children?: ReactNode;
  isLast?: boolean;
}

const Step = ({title, text, children, isLast}: StepProps) => (
  <View style={[styles.step, !isLast && styles.divider]}>
    <Text style={TextStyle.MEDIUM_LARGE}>{title}</Text>
    <Text style={styles.text}>{text}</Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  heading: {gap: 12, marginTop: 16, marginBottom: 8},
  subtitle: {...TextStyle.REGULAR_LARGE, color: RuvoColor.GREY400},
  step: {gap: 8, paddingVertical: 16},
  divider: {borderBottomWidth: 1, borderBottomColor: RuvoColor.GREY200},
  text: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400, marginBottom: 8},
  keyLine: {flexDirection: 'row', justifyContent: 'space-between', marginTop: 8},
  copy: {flexDirection: 'row', alignItems: 'center', gap: 6},
  copyText: {...TextStyle.MEDIUM_MEDIUM, color: RuvoColor.PRIMARY},
  // Small enough to fit the key on one line.
  key: {...TextStyle.MEDIUM_MEDIUM, padding: 12, minHeight: 44, backgroundColor: RuvoColor.GREYF6, borderRadius: 4},
  // Label, box and one line of error.
  field: {minHeight: 20 + 8 + 48 + 24},
  submit: {flexDirection: 'row', marginTop: 8},
});
