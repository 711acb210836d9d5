import {StyleSheet, Text} from 'react-native';
import {APIErrorBanner} from '@/foundation/controls/status/APIErrorBanner';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import {TestIDType} from '@/foundation/theme/constants';
import {textStyles} from '../shared/textStyles';
import {LinkItem} from './LinkItem';
import {providers} from './providers';
import {useSocialNetworks} from './useSocialNetworks';

/** Links and unlinks the social accounts with which the user can sign in. */
export function SocialNetworks() {
  const {profiles, busy, isTaken, link, askToUnlink} = useSocialNetworks();

  return (
    <FormFrame header={<BackButtonHeader title="Social Login" />}>
      <WhenLoaded request={profiles}>
        {(linked) => (
          <>
            <Text style={textStyles.note}>
              Connect your Ruvo account with your preferred social networks for a seamless login.
            </Text>
            <APIErrorBanner
              isAPISuccess={!isTaken}
              errorMsgForUnsuccessfulAPI="This social account is already linked to a Ruvo account. To use it, unlink it from your other Ruvo account first."
              viewStyle={styles.banner}
              testID={TestIDType.Error + 'Banner'}
            />
            {providers.map((provider) => (
              <LinkItem
                key={provider.type}
                provider={provider}
                profile={linked.findLast(({ProviderType}) => ProviderType === provider.type)}
                isLoading={busy.includes(provider)}
                onPress={() => link(provider)}
                onUnlinkPress={() => askToUnlink(provider)}
              />
            ))}
          </>
        )}
      </WhenLoaded>
    </FormFrame>
  );
}

const styles = StyleSheet.create({banner: {marginTop: 16}});
