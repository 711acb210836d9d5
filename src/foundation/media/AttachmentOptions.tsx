import {Pressable, StyleSheet, Text, View} from 'react-native';
import {useIsIgnoringTaps} from '../controls/buttons/secondTap';
import type {BottomSheet} from '../overlays/host';
import {TestIDType} from '../theme/constants';
import {RuvoIcon, type IconName} from '../theme/RuvoIcon';
import {CommonStyles, RuvoColor, TextStyle} from '../theme/theme';

export interface AttachmentOption {
  label: string;
  icon?: IconName;
  onPress: () => void;
}

interface Props {
  title: string;
  options: AttachmentOption[];
}

/** A titled list of choices for a bottom sheet. */
export function AttachmentOptionsComponent({title, options}: Props) {
  const isIgnoringTaps = useIsIgnoringTaps();
  return (
    <View style={[CommonStyles.bottomSheetTopComponent, styles.list]}>
      <Text style={TextStyle.BOLD_XLARGE}>{title}</Text>
      {options.map(({label, icon, onPress}, i) => (
        <Pressable
          key={label}
          role="button"
          pointerEvents={isIgnoringTaps ? 'none' : undefined}
          onPress={onPress}
          style={({pressed}) => [styles.option, pressed && {backgroundColor: RuvoColor.GREY100}]}
          testID={`${TestIDType.Action}Option${i + 1}`}
        >
          {icon && <RuvoIcon name={icon} size={20} color={RuvoColor.PRIMARY} />}
          <Text style={styles.label}>{label}</Text>
        </Pressable>
      ))}
    </View>
  );
}

/** Opens a sheet to choose the source of a file. */
export function openMediaPickerSelection(
  sheet: Pick<BottomSheet, 'open' | 'close'>,
  pickFirst: () => void,
  pickSecond: () => void,
  {pickImagesLabel = 'Select Photos', pickDocumentLabel = 'Select Documents', title = 'Choose an option'} = {},
) {
  const choose = (pick: () => void) => () => {
    sheet.close();
    // iOS won't present a picker while the sheet is still closing.
    setTimeout(pick, 800);
  };
  const options = [
    {label: pickImagesLabel, onPress: choose(pickFirst)},
    {label: pickDocumentLabel, onPress: choose(pickSecond)},
  ];
  sheet.open({height: 230, content: <AttachmentOptionsComponent title={title} options={options} />});
}

const styles = StyleSheet.create({
  list: {paddingTop: 24, gap: 16},
  option: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: RuvoColor.GREY300,
  },
  label: {...TextStyle.REGULAR_LARGE, color: RuvoColor.GREY400},
});
