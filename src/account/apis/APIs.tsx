/*
 * Shows where the user's request for API access stands and offers the step that fits.
 * `useApiAccess` loads the record, adds a `state` to it and supplies the functions that open the
 * sheets. That `state` alone picks the notice, the description and the button, so a new state
 * needs a look at each condition here and at `describeAccess`. After a request is sent, the hook
 * reloads and the screen follows the new state.
 */
import {StyleSheet, Text, View} from 'react-native';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {FormFrame} from '@/foundation/controls/forms/FormFrame';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoOutlineIconButton} from '@/foundation/controls/buttons/RuvoOutlineIconButton';
import {openRuvoWebSite} from '@/foundation/helpers/site';
import {settings} from '@/foundation/platform/settings';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {StatusNotice} from '../shared/StatusNotice';
import {describeAccess} from './accessState';
import {RequestGranted} from './RequestGranted';
import {useApiAccess} from './useApiAccess';

/**
 * Opens the help page under the configured documentation address through the app's own web site
 * helper.
 */
const openDocumentation = () =>
  openRuvoWebSite({url: `${settings.API_DOCS_URL}/apihelp/help.html`, title: 'Ruvo API Documentation'});

/** The status of the user's request for API access, and the credentials once it is granted. */
export function APIs() {
  // `openForm` goes straight to the form, for users without credentials. `askBeforeOpeningForm`
  // warns first and is used only for a granted request, where working credentials are at stake.
  const {request, openForm, askBeforeOpeningForm} = useApiAccess();

  // `state` is split from the record, and the remaining fields go on as `access`. The states
  // `locked` and `notVerified` match none of the conditions, so they show only their description
  // and no way to send a request. The documentation button sits outside `WhenLoaded` and needs
  // data or an error, so it stays available when loading fails.
  return (
    <FormFrame header={<BackButtonHeader title="Ruvo APIs" />} contentStyle={styles.column}>
      <WhenLoaded request={request}>
        {({state, ...access}) => (
          <View style={styles.column}>
            {state === 'received' && (
              <StatusNotice
                icon="waiting"
                color={RuvoColor.ORANGE}
                title="Request Received"
                subtitle="We’re reviewing your request. You’ll receive a response within 2 business days from the date of request."
              />
            )}
            {state === 'denied' && (
              <StatusNotice
                icon="alert"
                color={RuvoColor.MILD_RED}
                title="Request Denied"
                subtitle={`Reason: ${access.ReasonDenied ?? ''}`}
              />
            )}
            <Text style={styles.description}>{describeAccess(state)}</Text>
            {state === 'none' && (
              <RuvoButton title="Request Access" onPress={openForm} testID={TestIDType.Action + 'RequestAccess'} />
            )}
            {state === 'denied' && (
              <RuvoButton title="Request Again" onPress={openForm} testID={TestIDType.Action + 'RequestAgain'} />
            )}
            {state === 'granted' && <RequestGranted access={access} onRequestAgain={askBeforeOpeningForm} />}
          </View>
        )}
      </WhenLoaded>
      {!!(request.data || request.error) && (
        <RuvoOutlineIconButton
          icon="external-link"
          title="View API Documentation"
          onPress={openDocumentation}
          testID={TestIDType.Action + 'ViewAPIDoc'}
        />
      )}
    </FormFrame>
  );
}

/**
 * `column` is used twice: the inner view counts as one child of the form frame, so the frame's gap
 * does not reach the items inside it.
 */
const styles = StyleSheet.create({
  column: {gap: 16},
  description: {...TextStyle.REGULAR_LARGE, lineHeight: 22},
});
