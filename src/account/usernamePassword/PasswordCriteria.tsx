import {StyleSheet, Text, View} from 'react-native';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {textStyles} from '../shared/textStyles';
import {passwordCriteria} from './credentialRules';

/** Ticks off the criteria that this password meets. */
export const PasswordCriteria = ({password}: {password: string}) => (
  <>
    <Text style={styles.heading}>Password must contain</Text>
    <View style={styles.columns}>
      {passwordCriteria.map(({title, pattern}) => {
        const isMet = pattern.test(password);
        return (
          <View key={title} accessible aria-label={`${title}: ${isMet ? 'met' : 'not met'}`} style={styles.criterion}>
            <RuvoIcon name="check" size={16} color={isMet ? RuvoColor.TILE_GREEN : RuvoColor.GREY500} />
            <Text style={[styles.title, !isMet && styles.unmet]}>{title}</Text>
          </View>
        );
      })}
    </View>
  </>
);

const styles = StyleSheet.create({
  heading: {...textStyles.note, marginTop: 16},
  columns: {flexDirection: 'row', flexWrap: 'wrap', rowGap: 6, marginTop: 8},
  criterion: {width: '50%', flexDirection: 'row', alignItems: 'center', gap: 6},
  title: {...TextStyle.REGULAR_MEDIUM, flex: 1},
  unmet: {opacity: 0.5},
});
