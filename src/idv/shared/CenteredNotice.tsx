import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

type Props = {badge: ReactNode; title: string; children: ReactNode};

/** Fills a page with a badge, a title and a sentence. */
export const CenteredNotice = ({badge, title, children}: Props) => (
  <View style={styles.notice} testID={TestIDType.View + 'Submitted'}>
    {badge}
    <Text role="heading" style={TextStyle.MEDIUM_XLARGE} testID={TestIDType.Text + 'SubmittedTitle'}>
      {title}
    </Text>
    <Text style={styles.text} testID={TestIDType.Text + 'SubmittedSubtitle'}>
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  notice: {flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 8},
  text: {...TextStyle.REGULAR_LARGE, lineHeight: 24, color: RuvoColor.GREY400, textAlign: 'center'},
});
