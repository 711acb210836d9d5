import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {modalContainerStyle} from '../../overlays/ModalLayer';
import {TestIDType} from '../../theme/constants';
import {TextStyle} from '../../theme/theme';
import {ServiceSkills} from './ServiceSkills';

interface Props {
  /** The heading: a freelancer's name or a job's title. */
  freelancerScreenName?: string;
  skills?: readonly string[];
}

/** All skills, for `useModal().open({content: <SkillsModal … />})`. */
export const SkillsModal = ({freelancerScreenName, skills}: Props) => (
  <View style={[modalContainerStyle, styles.panel]}>
    <Text numberOfLines={2} style={TextStyle.BOLD_XLARGE} testID={TestIDType.Text + 'AllSkills'}>
      {freelancerScreenName} - All Skills
    </Text>
    <ScrollView showsVerticalScrollIndicator={false} style={styles.list} testID={TestIDType.List + 'AllSkills'}>
      <ServiceSkills Skills={skills} maxSkills={-1} style={styles.skills} />
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({
  panel: {paddingTop: 40, paddingHorizontal: 16, maxHeight: '100%'},
  list: {marginTop: 24, flexGrow: 0},
  skills: {paddingBottom: 12},
});
