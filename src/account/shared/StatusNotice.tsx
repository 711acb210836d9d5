import {StyleSheet, Text, View} from 'react-native';
import {RuvoIcon, type IconName} from '@/foundation/theme/RuvoIcon';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {textStyles} from './textStyles';

interface Props {
  icon: IconName;
  color: string;
  title: string;
  subtitle: string;
  subtitleTestID?: string;
}

/** A state and its explanation beside a coloured disc. */
export const StatusNotice = ({icon, color, title, subtitle, subtitleTestID}: Props) => (
  <View style={styles.card}>
    <View style={[styles.disc, {backgroundColor: color}]}>
      <RuvoIcon name={icon} size={24} color={RuvoColor.WHITE} />
    </View>
    <View style={styles.texts}>
      <Text role="heading" style={TextStyle.BOLD_LARGE}>
        {title}
      </Text>
      <Text style={textStyles.note} testID={subtitleTestID}>
        {subtitle}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: {...CardStyles.outlinedCard, flexDirection: 'row', gap: 12, padding: 16},
  disc: {width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22},
  texts: {flex: 1, gap: 4},
});
