import {Pressable, StyleSheet, Text, View} from 'react-native';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {ChoiceMark} from '@/foundation/controls/fields/ChoiceMark';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {goBack, type ScreenProps} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {textStyles} from '../shared/textStyles';
import {valueBoxStyles} from '../shared/ValueBox';
import {RecipientChoice} from './RecipientChoice';
import {subscriptions} from './subscriptions';
import {useEmailPreferences} from './useEmailPreferences';

/** Which optional e-mails the user gets, and at which addresses. */
export function EmailPreferences({route}: ScreenProps<'EmailPreferences'>) {
  const {request, change, save, isSaving, editSecondaryEmail, askToDeleteSecondaryEmail} = useEmailPreferences(
    route.key,
  );

  return (
    <FormFrame
      header={<BackButtonHeader title="Email Preferences" />}
      actions={
        request.data && (
          <>
            <RuvoOutlineButton title="Cancel" onPress={goBack} testID={TestIDType.Action + 'Cancel'} />
            <RuvoLoadingButton title="Update" onPress={save} isLoading={isSaving} testID={TestIDType.Action + 'Save'} />
          </>
        )
      }
    >
      <WhenLoaded request={request}>
        {(preferences) => (
          <>
            <Text style={textStyles.note}>
              We know you&apos;re busy, and we want to email you on your terms. You have the power to control what
              emails you receive from us.
            </Text>
            <Text style={textStyles.label}>Registered Email:</Text>
            <Text style={TextStyle.REGULAR_LARGE}>{preferences.PrimaryEmail}</Text>
            {preferences.SecondaryEmail ? (
              <>
                <SecondaryEmail
                  address={preferences.SecondaryEmail}
                  onEdit={editSecondaryEmail}
                  onDelete={askToDeleteSecondaryEmail}
                />
                <RecipientChoice
                  isOptedToCC={!!preferences.IsOptedToCC}
                  onChange={(IsOptedToCC) => change({IsOptedToCC})}
                />
              </>
            ) : (
              <>
                <Text style={[textStyles.note, styles.offer]}>Receive communication on a secondary email instead</Text>
                <TextLink
                  size="medium"
                  title="Add Secondary Email"
                  icon="add"
                  onPress={editSecondaryEmail}
                  name="AddSecEmail"
                />
              </>
            )}

            <Text role="heading" style={styles.heading}>
              Select the content you’d like to receive from Ruvo
            </Text>
            {subscriptions.map(({key, title, description, name}) => (
              <Pressable
                key={key}
                role="checkbox"
                aria-checked={!!preferences[key]}
                onPress={() => change({[key]: !preferences[key]})}
                style={styles.option}
                testID={TestIDType.CheckBox + name}
              >
                <ChoiceMark kind="checkbox" isSelected={!!preferences[key]} />
                <View style={CommonStyles.flex}>
                  <Text style={TextStyle.MEDIUM_MEDIUM}>{title}</Text>
                  <Text style={textStyles.note}>{description}</Text>
                </View>
              </Pressable>
            ))}
            <View accessible role="checkbox" aria-checked aria-disabled style={styles.option}>
              <ChoiceMark kind="checkbox" isSelected style={styles.dimmed} />
              <Text style={[textStyles.note, CommonStyles.flex]}>
                Transactional Notifications, Privacy Information, Terms of Service Updates, Major Service Changes
              </Text>
            </View>
          </>
        )}
      </WhenLoaded>
    </FormFrame>
  );
}

const SecondaryEmail = ({address, onEdit, onDelete}: {address: string; onEdit: () => void; onDelete: () => void}) => (
  <>
    <Text style={textStyles.label}>Secondary Email</Text>
    <View style={styles.secondary}>
      <Pressable role="button" aria-label={`Edit ${address}`} onPress={onEdit} style={[valueBoxStyles.box, styles.box]}>
        <Text numberOfLines={1} style={[TextStyle.REGULAR_LARGE, CommonStyles.flex]}>
          {address}
        </Text>
        <RuvoIcon name="editfilled" size={18} color={RuvoColor.PRIMARY} />
      </Pressable>
      <Pressable
        role="button"
        aria-label="Delete Secondary Email"
        onPress={onDelete}
        style={CommonStyles.touchTarget}
        testID={TestIDType.Action + 'Delete'}
      >
        <RuvoIcon name="delete" size={20} color={RuvoColor.MILD_RED} />
      </Pressable>
    </View>
  </>
);

const styles = StyleSheet.create({
  offer: {marginTop: 16},
  secondary: {flexDirection: 'row', alignItems: 'center', gap: 16},
  box: {flex: 1, gap: 8, paddingEnd: 16},
  heading: {...TextStyle.BOLD_LARGE, marginTop: 16, marginBottom: 4},
  option: {flexDirection: 'row', gap: 12, paddingVertical: 10},
  dimmed: {opacity: 0.4},
});
