import {memo} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {FreelancersService} from '@/api/FreelancersService';
import {useRequest} from '@/api/hooks/useRequest';
import {unwrap} from '@/api/http/guards';
import type {AboutRecord} from '@/api/records/freelancers';
import {Skeleton} from '@/foundation/controls/status/Skeleton';
import {TestIDType} from '@/foundation/theme/constants';
import {TextStyle} from '@/foundation/theme/theme';
import {ABOUT_TABKEY, useFreelancerProfile} from '../profile/profileContext';
import {EmptyScene, SceneFailed, ScenePage} from '../profile/scenes';
import {Section} from '../profile/Section';
import {Attachments} from './Attachments';
import {TeamMembers} from './TeamMembers';

export function AboutTab() {
  const {Freelancer, setTotalServices} = useFreelancerProfile();
  const {data, error, isLoading, reload} = useRequest(
    async (cancelToken) => unwrap(await FreelancersService.getFreelancerAbout(Freelancer.RuvoId, cancelToken)),
    {deps: [Freelancer.RuvoId], onLoaded: ({NumServices}) => setTotalServices(NumServices ?? 0)},
  );

  return (
    <ScenePage tabKey={ABOUT_TABKEY}>
      {isLoading && <SkeletonAbout />}
      {!!error && <SceneFailed error={error} onRetry={reload} />}
      {data && <AboutSections about={data} />}
    </ScenePage>
  );
}

const AboutSections = memo(function AboutSections({about}: {about: AboutRecord}) {
  const {Tagline, BioOrAboutCompany, WorkTerms, LstAttachedFiles, EmbeddedVideo} = about;
  const since = about.IsCompany && about.OperatingSince ? String(about.OperatingSince) : '';
  const team = (about.IsCompany && about.LstTeams) || [];

  const content = [Tagline, BioOrAboutCompany, since, team.length, WorkTerms, LstAttachedFiles?.length, EmbeddedVideo];
  if (!content.some(Boolean)) {
    return <EmptyScene text="The freelancer has not added any information." testID={TestIDType.Text + 'AbNoData'} />;
  }
  return (
    <>
      {!!Tagline && (
        <Section>
          <Text style={styles.tagline} testID={TestIDType.Text + 'AbTagLine'}>
            {Tagline}
          </Text>
        </Section>
      )}
      <Paragraph title="Bio" text={BioOrAboutCompany} name="AbBio" />
      <Paragraph title="Operating Since" text={since} name="AbOperating" />
      <TeamMembers members={team} />
      <Paragraph title="Work Terms" text={WorkTerms} name="AbWorkTerms" />
      <Attachments files={LstAttachedFiles ?? []} video={EmbeddedVideo ?? ''} />
    </>
  );
});

const Paragraph = ({title, text, name}: {title: string; text?: string | null; name: string}) =>
  !!text && (
    <Section title={title} style={styles.paragraph}>
      <Text style={TextStyle.REGULAR_MEDIUM} testID={TestIDType.Text + name}>
        {text.replaceAll('<br />', '\n')}
      </Text>
    </Section>
  );

const SkeletonAbout = () => (
  <View testID={TestIDType.View + 'AbLoader'}>
    <Skeleton
      root={styles.skeleton}
      levelone={[
        {attributes: {width: 60, height: 20}},
        ...Array(9).fill({attributes: {height: 14}}),
        {attributes: {width: '60%', height: 14}},
        ...Array(3).fill({attributes: {width: 130, height: 20, marginTop: 16}}),
      ]}
    />
  </View>
);

const styles = StyleSheet.create({
  tagline: {...TextStyle.BOLD_LARGE, fontStyle: 'italic'},
  paragraph: {gap: 8},
  skeleton: {gap: 8, paddingTop: 24},
});
