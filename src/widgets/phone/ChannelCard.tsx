import {Pressable, StyleSheet, Text, View} from 'react-native';
import {BadgeView} from '@/foundation/controls/display/BadgeView';
import {ChoiceMark} from '@/foundation/controls/fields/ChoiceMark';
import {RuvoSwitch} from '@/foundation/controls/fields/RuvoSwitch';
import {isEmployer, TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {ChannelOption} from './channels';

interface Props {
  option: ChannelOption;
  isSelected: boolean;
  onSelect: () => void;
  allowsConnect: boolean;
  onAllowConnect: (isAllowed: boolean) => void;
}

const offer = 'Allow Employers to connect with me on WhatsApp via Quotes and my Profile ';

/** One delivery channel for the code. On the WhatsApp card freelancers also choose whether employers may contact them. */
export function ChannelCard({option, isSelected, onSelect, allowsConnect, onAllowConnect}: Props) {
  const {id, title, description, icon, iconColor, isRecommended, isDisabled} = option;
  return (
    <View style={[styles.card, isSelected && styles.selected, isDisabled && styles.disabled]}>
      <Pressable
        role="radio"
        aria-checked={isSelected}
        disabled={isDisabled}
        style={styles.choice}
        onPress={onSelect}
        testID={TestIDType.RadioButton + 'Phone' + id}
      >
        <ChoiceMark kind="radio" isSelected={isSelected} />
        <View style={styles.texts}>
          <View style={styles.title}>
            <RuvoIcon name={icon} size={20} color={iconColor} />
            <Text style={TextStyle.MEDIUM_LARGE} testID={TestIDType.Text + 'PhoneTitle'}>
              {title}
            </Text>
            {isRecommended && <BadgeView title="Recommended" />}
          </View>
          <Text style={styles.description} testID={TestIDType.Text + 'PhoneDescription'}>
            {description}
          </Text>
        </View>
      </Pressable>
      {!isEmployer && isRecommended && (
        <View style={styles.connect}>
          <Text style={[TextStyle.REGULAR_MEDIUM, CommonStyles.flex]}>
            {offer}
            <Text style={styles.later}>(You can turn this off later)</Text>
          </Text>
          <RuvoSwitch
            value={allowsConnect}
            onValueChange={onAllowConnect}
            disabled={isDisabled}
            label={offer.trim()}
            testID={TestIDType.RadioButton + 'Switch'}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {borderWidth: 1, borderColor: RuvoColor.GREY200, borderRadius: 4},
  selected: {borderColor: RuvoColor.PRIMARY},
  disabled: {borderColor: RuvoColor.GREY300, opacity: 0.4},
  choice: {flexDirection: 'row', gap: 12, padding: 16},
  texts: {flex: 1, gap: 8},
  title: {flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: 8},
  description: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  connect: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderTopColor: RuvoColor.GREY200,
  },
  later: {color: RuvoColor.GREY400},
});
