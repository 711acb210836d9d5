import {ScrollView, StyleSheet, Text, View} from 'react-native';
import type {AddressChangeFlags} from '@/api/records/kyc';
import {IconBadge} from '@/foundation/controls/display/IconBadge';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {BottomSheetKeyboardAvoidingWrapper} from '@/foundation/overlays/keyboard';
import {TestIDType} from '@/foundation/theme/constants';
import {bottomButtonViewStyle, CommonStyles, LoaderStyle, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {getAddressChangeEffects} from './addressChangeEffects';

interface Props {
  data: AddressChangeFlags;
  onCancel: () => void;
  onConfirm: () => void;
}

/** The sheet that says what a move to another country would undo, or that it is not possible now. */
export const NonCompliance = (props: Props) =>
  props.data.IsProcessingNonUSBankTransactions ? <Blocked {...props} /> : <Confirmation {...props} />;

const Blocked = ({onCancel}: Props) => (
  <BottomSheetKeyboardAvoidingWrapper>
    <View style={styles.blocked}>
      <IconBadge icon="alert" backgroundColor={RuvoColor.DARK_ORANGE} />
      <Text style={styles.blockedText}>
        You cannot change your address to a different country when funds have been initiated to your bank that are still
        in progress.
      </Text>
    </View>
    <View style={bottomButtonViewStyle}>
      <RuvoButton title="Ok" onPress={onCancel} testID={TestIDType.Action + 'ChangeYes'} />
    </View>
  </BottomSheetKeyboardAvoidingWrapper>
);

function Confirmation({data, onCancel, onConfirm}: Props) {
  const {details, consequences} = getAddressChangeEffects(data);
  return (
    <SheetFrame
      title="Change Contact Address"
      actions={
        <>
          <RuvoOutlineButton title="Cancel" onPress={onCancel} testID={TestIDType.Action + 'ChangeNo'} />
          <RuvoButton title="Confirm Changes" onPress={onConfirm} testID={TestIDType.Action + 'ChangeYes'} />
        </>
      }
    >
      <ScrollView contentContainerStyle={styles.body}>
        <Text style={TextStyle.REGULAR_LARGE}>
          This change in your contact address does not comply with details provided for:
        </Text>
        {details.map((detail) => (
          <Text key={detail} style={TextStyle.MEDIUM_LARGE}>
            {detail}
          </Text>
        ))}
        <View style={styles.separator} />
        <Text style={TextStyle.REGULAR_LARGE}>If you confirm to change the contact address:</Text>
        {consequences.map((consequence) => (
          <View key={consequence} style={CommonStyles.row}>
            <Text style={TextStyle.REGULAR_MEDIUM}>{'• '}</Text>
            <Text style={[TextStyle.REGULAR_MEDIUM, CommonStyles.flex]}>{consequence}</Text>
          </View>
        ))}
      </ScrollView>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  blocked: {...LoaderStyle, gap: 24, padding: 24},
  blockedText: {...TextStyle.REGULAR_LARGE, textAlign: 'center'},
  body: {gap: 8, padding: 16, paddingTop: 4},
  separator: {height: 1, marginVertical: 8, backgroundColor: RuvoColor.GREY200},
});
