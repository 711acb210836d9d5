/*
 * Shows skill lists, a modal of all skills, partly bold text and a loading skeleton. One list of
 * seven skills feeds the first two: as it is, joined into one long label, or repeated into a long
 * list. Only the modal needs a component of its own here, since opening it depends on a hook.
 */
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {ServiceSkills} from '@/foundation/controls/display/ServiceSkills';
import {Skeleton} from '@/foundation/controls/status/Skeleton';
import {SkillsModal} from '@/foundation/controls/display/SkillsModal';
import {SplitBoldText} from '@/foundation/controls/display/SplitBoldText';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {CardStyles, TextStyle} from '@/foundation/theme/theme';
import type {Entry} from '../../App';

/**
 * One name holds an HTML entity. A string literal does not decode it, so the controls receive it
 * as written.
 */
const skills = ['Logo design', 'Illustration', 'R&amp;D', 'Packaging', 'Typography', 'Brand strategy', 'Lettering'];

function AllSkills({count = 1}) {
  const modal = useModal();
  // Repeats the skills in one flat list: a count of 30 gives 210 entries with each name 30 times,
  // so a name cannot serve as a unique key.
  const all = Array.from({length: count}, () => skills).flat();
  return (
    <RuvoButton
      title="All skills"
      onPress={() => modal.open({content: <SkillsModal freelancerScreenName="Tomás Rivera" skills={all} />})}
    />
  );
}

/**
 * Skeleton blocks are linked by number: belongs_to names the primary_key of a block one level up.
 * The row has key 1 and holds a circle and a column with key 2, which in turn holds the lines of
 * 60% and 40%.
 */
export default [
  {
    name: 'ServiceSkills',
    states: {
      normal: <ServiceSkills Skills={skills} onPressMore={() => {}} />,
      all: <ServiceSkills Skills={skills} maxSkills={-1} />,
      'long text': <ServiceSkills Skills={[skills.join(' and '), 'Illustration']} />,
    },
  },
  {name: 'SkillsModal', states: {few: <AllSkills />, many: <AllSkills count={30} />}},
  {
    name: 'SplitBoldText',
    states: {
      normal: (
        <SplitBoldText
          text="Your job **Logo for a bakery** was rejected."
          normalTextStyle={TextStyle.REGULAR_MEDIUM}
          boldTextStyle={TextStyle.BOLD_MEDIUM}
        />
      ),
    },
  },
  {
    name: 'Skeleton',
    states: {
      'a card': (
        <Skeleton
          root={{...CardStyles.outlinedCard, padding: 16}}
          levelone={[
            {primary_key: 1, attributes: {flexDirection: 'row', alignItems: 'center', gap: 12}},
            {attributes: {height: 14, marginTop: 16}},
            {attributes: {height: 14, marginTop: 8, width: '70%'}},
          ]}
          leveltwo={[
            {belongs_to: 1, attributes: {width: 48, height: 48, borderRadius: 24}},
            {belongs_to: 1, primary_key: 2, attributes: {flex: 1, gap: 8}},
          ]}
          levelthree={[
            {belongs_to: 2, attributes: {height: 16, width: '60%'}},
            {belongs_to: 2, attributes: {height: 12, width: '40%'}},
          ]}
        />
      ),
    },
  },
] satisfies Entry[];
