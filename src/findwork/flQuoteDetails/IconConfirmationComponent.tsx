import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {IconBadge} from '@/foundation/controls/display/IconBadge';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {TestIDType} from '@/foundation/theme/constants';
import type {IconName} from '@/foundation/theme/RuvoIcon';
import {bottomButtonViewStyle, TextStyle} from '@/foundation/theme/theme';

interface Props {
  icon: IconName;
  iconBGColor: string;
  title: string;
  titleWidth: number;
  buttonTitle: string;
  buttonColor: string;
  /** Has to close the sheet. */
  onPress: () => void;
}

/** Sheet content: a question under a round icon, with one button to confirm. */
export function IconConfirmationComponent({icon, iconBGColor, title, titleWidth, buttonTitle, ...button}: Props) {
  const {bottom} = useSafeAreaInsets();
  return (
    <View style={[styles.sheet, {paddingBottom: bottom}]}>
      <ScrollView bounces={false} contentContainerStyle={styles.question}>
        <IconBadge icon={icon} size={22} backgroundColor={iconBGColor} />
        <Text style={[styles.title, {width: titleWidth}]}>{title}</Text>
      </ScrollView>
      <View style={bottomButtonViewStyle}>
        <RuvoButton {...button} title={buttonTitle} testID={TestIDType.Action + 'ConfirmYes'} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {flex: 1, paddingTop: 32},
  question: {alignItems: 'center', gap: 12},
  title: {...TextStyle.MEDIUM_LARGE, textAlign: 'center'},
});
