import {Pressable, StyleSheet, Text, View} from 'react-native';
import {RuvoTextInput} from '@/foundation/controls/fields/RuvoTextInput';
import {SmallLink} from '@/foundation/controls/buttons/SmallLink';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoImage} from '@/foundation/theme/RuvoImage';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {TeamMemberDraft} from './overviewDraft';

export const photoSize = {width: 142, height: 120, borderRadius: 8};

interface Props {
  item: TeamMemberDraft;
  index: number;
  /** The user has tried to save, so an empty name is marked. */
  confirmClicked: boolean;
  onChange: (fields: Partial<TeamMemberDraft>) => void;
  onPressOptionsMenu: () => void;
  updateResume: () => void;
}

/** The tile of one featured team member. */
export const AddTeamMember = ({item, index, confirmClicked, onChange, onPressOptionsMenu, updateResume}: Props) => (
  <View style={styles.tile}>
    <RuvoImage uri={item.Image?.uri} resizeMode="cover" imgStyle={styles.photo} />
    <Pressable
      role="button"
      aria-label={`Options for ${item.Name || 'this member'}`}
      onPress={onPressOptionsMenu}
      style={styles.options}
      testID={`${TestIDType.Action}Options${index}`}
    >
      <View style={styles.circle}>
        <RuvoIcon name="more" size={16} color={RuvoColor.BLACK} />
      </View>
    </Pressable>
    <RuvoTextInput
      placeholder="Name"
      maxLength={25}
      value={item.Name}
      onChangeText={(Name) => onChange({Name})}
      isError={confirmClicked && !item.Name}
      testID={`${TestIDType.TextInput}Name${index}`}
    />
    <RuvoTextInput
      placeholder="Title"
      maxLength={30}
      value={item.Title}
      onChangeText={(Title) => onChange({Title})}
      testID={`${TestIDType.TextInput}Title${index}`}
    />
    <View>
      <SmallLink title={`${item.Resume ? 'Update' : 'Add'} Resume`} name="AddResume" onPress={updateResume} />
      <Text numberOfLines={2} style={styles.fileName}>
        {item.Resume?.name ?? 'pdf/doc'}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  tile: {width: photoSize.width, gap: 8},
  photo: {...photoSize, backgroundColor: RuvoColor.GREYF6},
  options: {position: 'absolute', top: 0, end: 0, padding: 10},
  circle: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: RuvoColor.WHITE,
  },
  fileName: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY400, pointerEvents: 'none'},
});
