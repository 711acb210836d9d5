import {StyleSheet, Text} from 'react-native';
import {APIErrorBanner} from '@/foundation/controls/status/APIErrorBanner';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {RuvoTextInput} from '@/foundation/controls/fields/RuvoTextInput';
import {UploadProfileImage} from '@/widgets/photo/UploadProfileImage';
import {useTooltip} from '@/foundation/overlays/Tooltip';
import {isIOS, TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {allowedSpecialCharacters} from './screenNameRules';
import {usePersonalInfo} from './usePersonalInfo';

/** A new freelancer's photo and screen name. */
export function PersonalInfo() {
  const {page, ...form} = usePersonalInfo();
  const tooltip = useTooltip();

  return (
    <FormFrame
      ref={page}
      actions={
        <RuvoLoadingButton
          title="Continue"
          onPress={form.proceed}
          isLoading={form.isChecking}
          testID={TestIDType.Action + 'Continue'}
        />
      }
    >
      <Text style={TextStyle.SEMIBOLD_XXLARGE} role="heading">
        Enter your Public Identity
      </Text>
      <Text style={styles.note}>This will be visible to everyone</Text>
      <APIErrorBanner
        isAPISuccess={!form.missing}
        errorMsgForUnsuccessfulAPI={form.missing}
        viewStyle={styles.banner}
        testID={TestIDType.Error + 'Banner'}
      />
      <UploadProfileImage
        path={form.photo}
        uploadProfileImage={form.savePhoto}
        width={134}
        height={134}
        borderRadius={8}
        marginTop={form.missing ? 28 : 40}
        buttonMarginTop={24}
      />
      <Text style={styles.label}>Screen Name</Text>
      <Text style={styles.hint}>This name appears next to your profile photo</Text>
      <RuvoTextInput
        aria-label="Screen Name"
        placeholder="Enter name..."
        value={form.screenName}
        onChangeText={form.typeScreenName}
        errorMsg={form.error?.message}
        clickableWordInError={form.error?.isAboutCharacters ? 'here.' : undefined}
        tooltip={tooltip}
        tooltipContent={allowedSpecialCharacters}
        maxLength={35}
        // No word suggestions: they tend to insert spaces or forbidden characters.
        keyboardType={isIOS ? 'ascii-capable' : 'visible-password'}
        autoCorrect={false}
        autoComplete="nickname"
        returnKeyType="done"
        onSubmitEditing={form.proceed}
        testID={TestIDType.TextInput + 'ScreenName'}
      />
    </FormFrame>
  );
}

const styles = StyleSheet.create({
  note: {...TextStyle.REGULAR_LARGE, color: RuvoColor.GREY400, marginTop: 8},
  banner: {marginTop: 16},
  label: {...TextStyle.MEDIUM_MEDIUM, marginTop: 32},
  hint: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400, marginTop: 4, marginBottom: 8},
});
