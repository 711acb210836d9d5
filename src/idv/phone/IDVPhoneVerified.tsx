import {StyleSheet, Text, View} from 'react-native';
import {useSelector} from 'react-redux';
import {InlineLink} from '@/foundation/controls/buttons/InlineLink';
import {navigate} from '@/foundation/platform/navigation';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {selectUserDetail} from '@/shell/store/slices';
import {StepFrame, stepStyles} from '../shared/StepFrame';

export function IDVPhoneVerified() {
  const {Phone} = useSelector(selectUserDetail);
  return (
    <StepFrame title="Verify Your Identity" step={1} button={{onPress: () => navigate('IDVPersonalInformation')}}>
      <View style={stepStyles.group}>
        <Text style={TextStyle.MEDIUM_MEDIUM}>Current Phone Number</Text>
        <View style={styles.number}>
          <Text style={TextStyle.SEMIBOLD_XXLARGE} testID={TestIDType.Text + 'Phone'}>
            {Phone}
          </Text>
          <View style={styles.badge}>
            <RuvoIcon name="check" size={14} color={RuvoColor.WHITE} />
          </View>
        </View>
      </View>
      <Text style={stepStyles.note}>
        Please click continue to use this phone number for ID Verification or{' '}
        <InlineLink
          title="Add a different Phone Number"
          onPress={() => navigate('IDVVerifyPhone')}
          name="AddDiffPhoneNum"
          style={styles.link}
        />
      </Text>
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  number: {flexDirection: 'row', alignItems: 'center', gap: 8},
  badge: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: RuvoColor.TILE_GREEN,
  },
  link: {textDecorationLine: 'underline'},
});
