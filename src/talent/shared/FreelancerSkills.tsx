import {memo} from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {ServiceSkills} from '@/foundation/controls/display/ServiceSkills';
import {SkillsModal} from '@/foundation/controls/display/SkillsModal';
import {useModal} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';

interface Props {
  Skills?: readonly string[];
  /** How many chips to show; -1 for all. */
  maxLength?: number;
  /** The title of the modal with all skills. */
  freelancerScreenName?: string;
  style?: StyleProp<ViewStyle>;
}

/** Grey skill chips, with a link to the rest. */
export const FreelancerSkills = memo(function FreelancerSkills({
  Skills,
  maxLength,
  freelancerScreenName,
  style,
}: Props) {
  const modal = useModal();
  if (!Skills?.length) return null;
  return (
    <View pointerEvents="box-none" style={style} testID={TestIDType.View + 'FLSkills'}>
      <ServiceSkills
        Skills={Skills}
        maxSkills={maxLength}
        skillStyle={styles.chip}
        showMoreText="Show More Skills"
        moreStyle={styles.link}
        moreTestID={TestIDType.Action + 'FLShowMoreSkills'}
        onPressMore={() =>
          modal.open({content: <SkillsModal freelancerScreenName={freelancerScreenName} skills={Skills} />})
        }
      />
    </View>
  );
});

const styles = StyleSheet.create({
  chip: {backgroundColor: RuvoColor.GREY_BACKGROUND, borderColor: RuvoColor.GREY_BACKGROUND},
  link: {...TextStyle.MEDIUM_SMALL, color: RuvoColor.PRIMARY},
});
