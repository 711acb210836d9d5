import {useState, type ReactNode} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {ChoiceMark} from '@/foundation/controls/fields/ChoiceMark';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {navigate} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {StatusNotice} from '../shared/StatusNotice';
import {textStyles} from '../shared/textStyles';
import {securityMethods} from './securityMethods';

const methods = Object.values(securityMethods);

/** Offers the choice of a second factor to an account that has none. */
export function ChooseSecurity({header, isPhoneVerified}: {header: ReactNode; isPhoneVerified: boolean}) {
  const [chosen, setChosen] = useState<(typeof methods)[number]>();

  return (
    <FormFrame
      header={header}
      actions={
        <RuvoButton
          title={isPhoneVerified ? 'Continue' : 'Verify Phone Number'}
          disabled={isPhoneVerified && !chosen}
          onPress={isPhoneVerified ? chosen?.setUp : () => navigate('VerifyPhone')}
          testID={TestIDType.Action + 'Continue'}
        />
      }
    >
      <StatusNotice
        icon="alert"
        color={RuvoColor.MILD_RED}
        title="Your account is not secured"
        subtitle="Add Additional security to your account to make sure only you can access it."
      />
      <Text role="heading" style={textStyles.heading}>
        Choose account security type
      </Text>
      {methods.map((method) => (
        <AccountSecurityType
          key={method.name}
          title={method.title}
          message={method.message}
          isSelected={method === chosen}
          onPress={() => setChosen(method)}
          testID={TestIDType.CheckBox + method.name}
        />
      ))}
      {!isPhoneVerified && chosen && (
        <Text style={styles.hint} testID={TestIDType.Text + 'SelectedType'}>
          You must have a verified phone number to activate {chosen.title}.
        </Text>
      )}
    </FormFrame>
  );
}

interface CardProps {
  title: string;
  message: string;
  isSelected: boolean;
  onPress: () => void;
  testID: string;
}

const AccountSecurityType = ({title, message, isSelected, onPress, testID}: CardProps) => (
  <Pressable
    role="radio"
    aria-checked={isSelected}
    onPress={onPress}
    style={[styles.card, isSelected && styles.selected]}
    testID={testID}
  >
    <ChoiceMark kind="radio" isSelected={isSelected} testID={TestIDType.Icon + testID} />
    <View style={styles.texts}>
      <Text style={TextStyle.MEDIUM_LARGE}>{title}</Text>
      <Text style={textStyles.note}>{message}</Text>
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  card: {...CardStyles.outlinedCard, flexDirection: 'row', gap: 12, marginTop: 16, padding: 16},
  selected: {borderColor: RuvoColor.PRIMARY},
  texts: {flex: 1, gap: 4},
  hint: {...TextStyle.REGULAR_MEDIUM, marginTop: 16},
});
