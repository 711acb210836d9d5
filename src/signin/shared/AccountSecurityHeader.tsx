import {Pressable, StyleSheet, View} from 'react-native';
import {useSelector} from 'react-redux';
import {HeaderFrame} from '@/foundation/controls/headers/HeaderFrame';
import {getDeviceInfo} from '@/foundation/helpers/deviceInfo';
import {goBack} from '@/foundation/platform/navigation';
import {useBackHandler} from '@/foundation/overlays/BackHandler';
import {withProgress} from '@/foundation/overlays/dialogs';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {DefaultImages, TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {RuvoColor} from '@/foundation/theme/theme';
import {useShowError} from '@/api/hooks/useShowError';
import {hasFailed} from '@/api/http/clients';
import {AuthService} from '@/api/AuthService';
import {selectAccountSecurityDetails} from '@/shell/store/slices';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {useChallenge} from './useChallenge';

interface Props {
  showBackButton?: boolean;
  /** "Skip" also requires `IsSkipAttemptsLeft`. */
  showSkipAttempt?: boolean;
}

/** The logo header of the security set-up and phone verification during sign-in. */
export function AccountSecurityHeader({showBackButton = true, showSkipAttempt = true}: Props) {
  const {IsSkipAttemptsLeft} = useSelector(selectAccountSecurityDetails);
  const {isPreventingBack} = useBackHandler();
  const {enterApp} = useChallenge();
  const showError = useShowError();
  const modal = useModal();

  async function skip() {
    const answer = await withProgress(modal, getDeviceInfo().then(AuthService.skipAccountSecurity));
    if (hasFailed(answer)) showError(answer);
    else await enterApp();
  }

  return (
    <HeaderFrame rowStyle={styles.row}>
      <View style={styles.start}>
        {showBackButton && (
          <Pressable
            role="button"
            aria-label="Back"
            style={styles.back}
            onPress={() => !isPreventingBack && goBack()}
            testID={TestIDType.Action + 'HeaderBack'}
          >
            <RuvoIcon name="chevron-left" size={24} color={RuvoColor.PRIMARY} />
          </Pressable>
        )}
        <RuvoImage uri={DefaultImages.logo} resizeMode="contain" imgStyle={styles.logo} />
      </View>
      {showSkipAttempt && IsSkipAttemptsLeft && (
        <TextLink title="Skip" onPress={skip} disabled={isPreventingBack} name="Skip" />
      )}
    </HeaderFrame>
  );
}

const styles = StyleSheet.create({
  row: {paddingHorizontal: 16},
  start: {flexDirection: 'row', alignItems: 'center'},
  back: {width: 44, height: 44, marginStart: -12, alignItems: 'center', justifyContent: 'center'},
  logo: {width: 120, height: 32},
});
