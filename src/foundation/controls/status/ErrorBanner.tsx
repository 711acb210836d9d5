import {TestIDType} from '../../theme/constants';
import {APIErrorBanner} from './APIErrorBanner';

type Props = {text?: string | false; name?: string; marginTop?: number};

/** Renders nothing without a text. `name` is the test ID suffix. */
export const ErrorBanner = ({text, name = 'Banner', marginTop}: Props) => (
  <APIErrorBanner
    isAPISuccess={!text}
    errorMsgForUnsuccessfulAPI={text || ''}
    viewStyle={{marginTop}}
    testID={TestIDType.Error + name}
  />
);
