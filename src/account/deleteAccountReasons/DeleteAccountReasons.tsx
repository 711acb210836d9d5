import {StyleSheet, Text, View} from 'react-native';
import {APIErrorBanner} from '@/foundation/controls/status/APIErrorBanner';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoLabelTextInput} from '@/foundation/controls/fields/RuvoLabelTextInput';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {RuvoRadioButton} from '@/foundation/controls/fields/RuvoRadioButton';
import {goBack, type ScreenProps} from '@/foundation/platform/navigation';
import {useScrollToEndOnKeyboard} from '@/foundation/overlays/useScrollToEndOnKeyboard';
import {TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';
import type {DeletionReason} from '@/api/records/account';
import {BlockerList} from './BlockerList';
import {isOther, useDeleteAccountReasons} from './useDeleteAccountReasons';

/** Lists what blocks the deletion of the account, or asks why the user leaves. */
export function DeleteAccountReasons({route}: ScreenProps<'DeleteAccountReasons'>) {
  const {eligibility, form} = useDeleteAccountReasons(route.key);
  const page = useScrollToEndOnKeyboard();

  return (
    <FormFrame
      ref={page}
      header={<BackButtonHeader title="Delete Account" />}
      actions={
        !!eligibility.data?.reasons.length && (
          <>
            <RuvoOutlineButton title="Cancel" onPress={goBack} testID={TestIDType.Action + 'Cancel'} />
            <RuvoButton title="Continue" onPress={form.submit} testID={TestIDType.Action + 'Continue'} />
          </>
        )
      }
    >
      <WhenLoaded request={eligibility}>
        {({blockers, reasons}) =>
          blockers ? <BlockerList {...blockers} /> : <Reasons reasons={reasons} form={form} />
        }
      </WhenLoaded>
    </FormFrame>
  );
}

interface ReasonsProps {
  reasons: DeletionReason[];
  form: ReturnType<typeof useDeleteAccountReasons>['form'];
}

const Reasons = ({reasons, form}: ReasonsProps) => (
  <View testID={TestIDType.View + 'Reasons'}>
    <Text role="heading" style={styles.heading}>
      Why do you want to delete your Account?
    </Text>
    <APIErrorBanner
      isAPISuccess={!form.messages.reason}
      errorMsgForUnsuccessfulAPI={form.messages.reason}
      viewStyle={styles.banner}
      testID={TestIDType.Error + 'Banner'}
    />
    {reasons.map((reason, i) => (
      <RuvoRadioButton
        key={reason.Key}
        title={reason.Value}
        isSelected={reason.Key === form.values.reason?.Key}
        onPress={() => form.set({reason, ownText: ''})}
        textStyle={TextStyle.REGULAR_LARGE}
        radioStyle={styles.reason}
        testID={`${TestIDType.Action}Reason${i}`}
      />
    ))}
    {isOther(form.values.reason) && (
      <View style={styles.ownText}>
        <RuvoLabelTextInput
          label="Tell us why you’re leaving"
          {...form.field('ownText')}
          placeholder="Your Reason"
          multiline
          numberOfLines={5}
          textAlignVertical="top"
          maxLength={200}
          marginTop={4}
          testID={TestIDType.TextInput + 'OtherReason'}
        />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  heading: {...TextStyle.BOLD_LARGE, marginBottom: 12},
  banner: {marginBottom: 8},
  reason: {paddingVertical: 12},
  ownText: {marginStart: 28},
});
