/*
 * Shows the dollar field empty, filled, with an error and with a button. Amount holds the text and
 * the error in state, so each example can be edited in the gallery.
 */
import {useState, type ComponentProps} from 'react';
import {Text} from 'react-native';
import {DollarInputView} from '@/foundation/controls/fields/DollarInputView';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {Entry} from '../../App';

/**
 * The given value only seeds the state. State props come after the spread, so the live errorMsg
 * replaces the initial one and the field can change it through setErrorMsg.
 */
function Amount({value: first = '', ...props}: ComponentProps<typeof DollarInputView>) {
  const [value, setValue] = useState(first);
  const [errorMsg, setErrorMsg] = useState(props.errorMsg);
  return <DollarInputView {...props} value={value} onChangeText={setValue} {...{errorMsg, setErrorMsg}} />;
}

export default [
  {
    name: 'DollarInputView',
    states: {
      empty: <Amount />,
      'whole dollars': <Amount value="1250" allowDecimal={false} />,
      'with error': <Amount value="0.50" errorMsg="Enter at least $1.00" />,
      'with a button': (
        <Amount
          value="80.00"
          rightIcon={<Text style={[TextStyle.MEDIUM_MEDIUM, {color: RuvoColor.PRIMARY, padding: 14}]}>Apply</Text>}
        />
      ),
    },
  },
] satisfies Entry[];
