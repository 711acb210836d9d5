import {StyleSheet, Text, View} from 'react-native';
import type {AboutContent} from '@/api/records/jobs';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

/** What the freelancer says about themselves. */
export function AboutTab({aboutContent: {Screenname, Tagline, BioOrHistory, WorkTerms}}: {aboutContent: AboutContent}) {
  if (!Tagline && !BioOrHistory && !WorkTerms) {
    return (
      <Text style={styles.empty} testID={TestIDType.Text + 'AbNoData'}>
        No content to show
      </Text>
    );
  }
  return (
    <View style={styles.page}>
      {!!Tagline && (
        <View style={styles.block}>
          <Text style={TextStyle.MEDIUM_LARGE} testID={TestIDType.Text + 'AbScreenName'}>
            {Screenname}
          </Text>
          <Text style={styles.tagline} testID={TestIDType.Text + 'AbTagline'}>
            &quot;{Tagline}&quot;
          </Text>
        </View>
      )}
      <Section title="Bio" text={BioOrHistory} name="AbBio" />
      <Section title="Work Terms" text={WorkTerms?.replaceAll('<br />', '\n')} name="AbWorkTerms" />
    </View>
  );
}

const Section = ({title, text, name}: {title: string; text?: string | null; name: string}) =>
  !!text && (
    <View style={styles.block}>
      <Text role="heading" style={TextStyle.MEDIUM_LARGE}>
        {title}
      </Text>
      <Text style={TextStyle.REGULAR_MEDIUM} testID={TestIDType.Text + name}>
        {text}
      </Text>
    </View>
  );

const styles = StyleSheet.create({
  empty: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400, textAlign: 'center', paddingVertical: 48},
  page: {gap: 24, paddingHorizontal: 16, paddingVertical: 24},
  block: {gap: 8},
  tagline: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
});
