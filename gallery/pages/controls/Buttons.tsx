/*
 * Lists the filled, outlined and icon buttons in their states for the gallery to draw. The buttons
 * get no onPress here, so only their looks are on show, and the View wrappers supply the layouts
 * that some states need.
 */
import {View} from 'react-native';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {RuvoOutlineIconButton} from '@/foundation/controls/buttons/RuvoOutlineIconButton';
import {bottomButtonViewStyle, CommonStyles, RuvoColor} from '@/foundation/theme/theme';
import type {Entry} from '../../App';

/**
 * Meant to be wider than a phone's button, to show what happens to text that does not fit.
 */
const longTitle = 'Send this quote to the employer and notify the whole team';

/**
 * An entry's name becomes its React key and part of its test ID, as in "gallery RuvoButton", so it
 * must be unique on the page.
 */
export default [
  {
    name: 'RuvoButton',
    states: {
      normal: <RuvoButton title="Send quote" />,
      disabled: <RuvoButton title="Send quote" disabled />,
      'as wide as its content': (
        <View style={CommonStyles.row}>
          <RuvoButton title="Apply" paddingStart={16} paddingEnd={16} />
        </View>
      ),
      'long text': <RuvoButton title={longTitle} />,
    },
  },
  {
    name: 'RuvoOutlineButton',
    states: {
      normal: <RuvoOutlineButton title="Decline" />,
      disabled: <RuvoOutlineButton title="Decline" disabled />,
      'in another colour': <RuvoOutlineButton title="Delete" buttonColor={RuvoColor.RED} />,
      'beside a filled one': (
        <View style={bottomButtonViewStyle}>
          <RuvoOutlineButton title="Cancel" />
          <RuvoButton title="Hire" />
        </View>
      ),
    },
  },
  {
    name: 'RuvoOutlineIconButton',
    states: {
      normal: <RuvoOutlineIconButton icon="attachment" title="Add file" />,
      disabled: <RuvoOutlineIconButton icon="attachment" title="Add file" disabled />,
    },
  },
] satisfies Entry[];
