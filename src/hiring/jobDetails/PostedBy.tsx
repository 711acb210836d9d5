import {StyleSheet, Text, View} from 'react-native';
import {Avatar} from '@/foundation/controls/display/Avatar';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {EmployerStats} from '../employerSummary/EmployerFacts';
import type {EmployerSummary} from '../employerSummary/employerSummary';

export const PostedBy = ({employer, onPress}: {employer: EmployerSummary; onPress?: () => void}) => (
  <View style={styles.block}>
    <Text style={styles.caption}>Posted By</Text>
    <View style={styles.row}>
      <Avatar address={employer.ScreenIcon} size={48} />
      <View style={styles.facts}>
        <View style={styles.nameLine}>
          <Text
            numberOfLines={1}
            role="button"
            onPress={onPress}
            style={styles.name}
            testID={TestIDType.Action + 'JDEmployer'}
          >
            {employer.DisplayName}
          </Text>
          {employer.HasVerifiedPaymentMethod && <RuvoIcon name="check-circle" size={20} color={RuvoColor.GREEN} />}
        </View>
        <Text numberOfLines={2} style={TextStyle.REGULAR_MEDIUM}>
          {employer.EmpAddress}
        </Text>
        <EmployerStats employer={employer} />
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  block: {gap: 8, marginTop: 4},
  caption: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  row: {flexDirection: 'row', gap: 12},
  facts: {flex: 1, gap: 4},
  nameLine: {flexDirection: 'row', alignItems: 'center', gap: 6},
  name: {...TextStyle.MEDIUM_LARGE, color: RuvoColor.PRIMARY, flexShrink: 1},
});
