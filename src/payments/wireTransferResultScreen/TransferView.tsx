import {useState, type PropsWithChildren} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {CardStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {textStyles} from '../shared/textStyles';

/** A section that starts folded. */
export function TransferView({title, subTitle, children}: PropsWithChildren<{title: string; subTitle?: string}>) {
  const [expanded, setExpanded] = useState(false);
  return (
    <View style={CardStyles.outlinedCard}>
      <Pressable role="button" aria-expanded={expanded} onPress={() => setExpanded(!expanded)} style={styles.head}>
        <View style={styles.titles}>
          <Text style={TextStyle.MEDIUM_LARGE}>{title}</Text>
          {subTitle && <Text style={textStyles.note}>{subTitle}</Text>}
        </View>
        <RuvoIcon name={expanded ? 'chevron-up' : 'chevron-down'} size={20} color={RuvoColor.PRIMARY} />
      </Pressable>
      {expanded && <View style={styles.body}>{children}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  head: {flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16},
  titles: {flex: 1, gap: 4},
  body: {gap: 12, padding: 16, borderTopWidth: 1, borderTopColor: RuvoColor.GREY200},
});
