import {StyleSheet, Text} from 'react-native';
import {RuvoLoadingButton} from '@/foundation/controls/buttons/RuvoLoadingButton';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import type {LinkedProfile} from '@/api/records/account';
import {textStyles} from '../shared/textStyles';
import {ValueBox} from '../shared/ValueBox';
import {describeProfile, type Provider} from './providers';

interface Props {
  provider: Provider;
  /** Undefined while the provider is not linked. */
  profile?: LinkedProfile;
  isLoading: boolean;
  onPress: () => void;
  onUnlinkPress: () => void;
}

export function LinkItem({provider, profile, isLoading, onPress, onUnlinkPress}: Props) {
  const {label, icon, logo} = provider;
  return (
    <>
      <Text style={styles.label}>Login with {label}</Text>
      {profile ? (
        <ValueBox
          value={describeProfile(provider, profile)}
          before={<RuvoImage uri={logo} imgStyle={styles.logo} />}
          action={{title: 'Unlink', label: `Unlink ${label}`, name: label, isLoading, onPress: onUnlinkPress}}
        />
      ) : (
        <RuvoLoadingButton
          title={`Link ${label} Account`}
          icon={icon}
          height={48}
          isLoading={isLoading}
          onPress={onPress}
          testID={TestIDType.Action + label}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  label: {...textStyles.label, marginTop: 24},
  logo: {width: 20, height: 20},
});
