/*
 * Shows small display and input controls. Most of the entries are drawn from literal props, but
 * the radio buttons, the long check box and the switch are controlled: a small component keeps the
 * value in state, passes it down and stores the change that comes back. Each mounted copy has its
 * own state, so the normal and the disabled switch do not affect each other.
 */
import {useState} from 'react';
import {Text, View} from 'react-native';
import {BadgeView} from '@/foundation/controls/display/BadgeView';
import {CirclePagerIndicator} from '@/foundation/controls/tabs/CirclePagerIndicator';
import {CustomLinearGradient} from '@/foundation/controls/display/CustomLinearGradient';
import {IconBadge} from '@/foundation/controls/display/IconBadge';
import {RatingChip} from '@/foundation/controls/display/RatingChip';
import {RuvoCheckBox} from '@/foundation/controls/fields/RuvoCheckBox';
import {RuvoDot} from '@/foundation/controls/display/RuvoDot';
import {RuvoRadioButton} from '@/foundation/controls/fields/RuvoRadioButton';
import {RuvoSwitch} from '@/foundation/controls/fields/RuvoSwitch';
import {DotSeparatedRow} from '@/foundation/controls/display/SeparatorDot';
import {SubTitleProgress} from '@/foundation/controls/headers/SubTitleProgress';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {Entry} from '../../App';

/**
 * Serves both as the check box label, where it has to wrap, and as the one-line text that runs
 * under the gradient.
 */
const longTitle = 'I have read the terms of service, and I agree that this address is where my tax papers go';

/**
 * The state is the chosen title itself, so just one button is selected at a time: pressing Hourly
 * stores that title, and the comparison turns true for it and false for Fixed price. The titles
 * are also the keys, so they must differ.
 */
function Budget() {
  const [chosen, setChosen] = useState('Fixed price');
  return ['Fixed price', 'Hourly'].map((title) => (
    <RuvoRadioButton
      key={title}
      title={title}
      isSelected={title === chosen}
      onPress={() => setChosen(title)}
      marginTop={8}
    />
  ));
}

function Terms() {
  const [isSelected, setSelected] = useState(false);
  // The new value is worked out here from the current one, as the press handler takes no argument.
  return <RuvoCheckBox title={longTitle} isSelected={isSelected} onPress={() => setSelected(!isSelected)} />;
}

function Notifications({disabled}: {disabled?: boolean}) {
  // Starts on, so both the normal and the disabled switch are first drawn in that position.
  const [isOn, setOn] = useState(true);
  return <RuvoSwitch label="Notify me of new jobs" value={isOn} onValueChange={setOn} disabled={disabled} />;
}

/**
 * The pager counts from zero: page 2 of 3 circles is the third. Progress counts up to its total
 * instead, with 6 of 6 for done and no step at all for not begun. In the first gradient, two zeros
 * appended to the white colour set its alpha to zero, which needs that colour as six hex digits;
 * starting from clear white rather than clear black keeps grey out of the fade.
 */
export default [
  {name: 'RuvoRadioButton', states: {normal: <Budget />}},
  {
    name: 'RuvoCheckBox',
    states: {'long text': <Terms />, disabled: <RuvoCheckBox title="Send me emails" isSelected disabled />},
  },
  {name: 'RuvoSwitch', states: {normal: <Notifications />, disabled: <Notifications disabled />}},
  {
    name: 'CirclePagerIndicator',
    states: {'third of three': <CirclePagerIndicator circles={3} page={2} />},
  },
  {name: 'RuvoDot', states: {normal: <RuvoDot />}},
  {
    name: 'RatingChip',
    states: {
      normal: (
        <View style={CommonStyles.row}>
          <RatingChip text="92%" />
        </View>
      ),
    },
  },
  {
    name: 'DotSeparatedRow',
    states: {
      normal: (
        <DotSeparatedRow>
          <Text style={TextStyle.REGULAR_MEDIUM}>Fixed price</Text>
          <Text style={TextStyle.REGULAR_MEDIUM}>Under $250</Text>
        </DotSeparatedRow>
      ),
    },
  },
  {
    name: 'BadgeView',
    states: {
      normal: (
        <View style={CommonStyles.row}>
          <BadgeView title="Featured" marginEnd={8} />
          <BadgeView title="Premium" backgroundColor={RuvoColor.ORANGE} />
        </View>
      ),
    },
  },
  {
    name: 'IconBadge',
    states: {
      normal: <IconBadge icon="check" />,
      'bad news': <IconBadge icon="alert" backgroundColor={RuvoColor.MILD_RED} />,
    },
  },
  {
    name: 'SubTitleProgress',
    states: {
      'not begun': <SubTitleProgress totalStep={6} />,
      'half-way': <SubTitleProgress totalStep={6} step={3} />,
      done: <SubTitleProgress totalStep={6} step={6} />,
    },
  },
  {
    name: 'CustomLinearGradient',
    states: {
      'fades the end of a row': (
        <View>
          <Text numberOfLines={1} style={TextStyle.REGULAR_MEDIUM}>
            {longTitle}
          </Text>
          <CustomLinearGradient
            colorCombination={[`${RuvoColor.WHITE}00`, RuvoColor.WHITE]}
            startCoordinates={{x: 0.5, y: 0}}
            endCoordinates={{x: 1.1, y: 0}}
            customStyles={{position: 'absolute', top: 0, bottom: 0, end: 0, width: 120}}
          />
        </View>
      ),
      'without points': (
        <CustomLinearGradient
          colorCombination={[RuvoColor.PRIMARY, RuvoColor.LIGHT_BLUE]}
          customStyles={{height: 48, borderRadius: 4}}
        />
      ),
    },
  },
] satisfies Entry[];
