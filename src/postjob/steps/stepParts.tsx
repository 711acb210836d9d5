import {StyleSheet, View} from 'react-native';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoOutlineButton} from '@/foundation/controls/buttons/RuvoOutlineButton';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

interface Props<Type> {
  options: readonly {type: Type; title: string}[];
  chosen: Type;
  /** Not called when the type that is already chosen is pressed. */
  onChange: (type: Type) => void;
}

/** A row of equally wide buttons, of which the chosen one is filled. */
export const TypeButtons = <Type,>({options, chosen, onChange}: Props<Type>) => (
  <View style={stepStyles.row}>
    {options.map(({type, title}) => {
      const button = {title, height: 52, testID: TestIDType.Action + title.replaceAll(' ', '')};
      return (
        // Without a cell of its own, the border would make the outlined buttons wider.
        <View key={title} style={stepStyles.cell}>
          {type === chosen ? (
            <RuvoButton {...button} />
          ) : (
            <RuvoOutlineButton
              {...button}
              buttonColor={RuvoColor.GREY300}
              textColor={RuvoColor.BLACK}
              onPress={() => onChange(type)}
            />
          )}
        </View>
      );
    })}
  </View>
);

export const stepStyles = StyleSheet.create({
  page: {gap: 24},
  section: {gap: 8},
  heading: TextStyle.MEDIUM_LARGE,
  note: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
  row: {flexDirection: 'row', gap: 8},
  cell: {flex: 1},
  /** A text with a control or a figure at the other end. */
  spread: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12},
});
