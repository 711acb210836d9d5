import {useRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {SingleTapTouchableOpacity} from '@/foundation/controls/buttons/SingleTapTouchableOpacity';
import {pickDocuments} from '@/foundation/media/pickFiles';
import {useSnackBar} from '@/foundation/overlays/SnackBar';
import {useActionMenu} from '@/foundation/overlays/useActionMenu';
import {DocTypes, TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {AddTeamMember, photoSize} from './AddTeamMember';
import {pickMemberPhoto} from './memberPhoto';
import type {TeamMemberDraft} from './overviewDraft';

let addedCount = 0;
const newKey = () => `new ${++addedCount}`;

interface Props {
  team: TeamMemberDraft[];
  changeTeam: (update: (team: TeamMemberDraft[]) => TeamMemberDraft[]) => void;
  confirmClicked: boolean;
}

export function FeaturedTeam({team, changeTeam, confirmClicked}: Props) {
  const snackBar = useSnackBar();
  const openMenu = useActionMenu();
  const row = useRef<ScrollView>(null);
  const showsNewTile = useRef(false);

  const pickPhoto = () =>
    pickMemberPhoto(() => snackBar.show({message: 'Please select an image with dimensions greater than 128x128 px'}));

  const changeMember = ({key}: TeamMemberDraft, fields: Partial<TeamMemberDraft>) =>
    changeTeam((members) => members.map((member) => (member.key === key ? {...member, ...fields} : member)));

  async function addMember() {
    const Image = await pickPhoto();
    if (!Image) return;
    showsNewTile.current = true;
    const key = newKey();
    changeTeam((members) => [...members, {key, Name: '', Title: '', Image}]);
  }

  // A new tile is added at the end of the row, which is usually out of view.
  function revealNewTile() {
    if (showsNewTile.current) row.current?.scrollToEnd();
    showsNewTile.current = false;
  }

  async function changePhoto(member: TeamMemberDraft) {
    const Image = await pickPhoto();
    if (Image) changeMember(member, {Image});
  }

  async function updateResume(member: TeamMemberDraft) {
    const Resume = (await pickDocuments({type: [DocTypes.doc, DocTypes.pdf]}))?.files?.[0];
    if (Resume) changeMember(member, {Resume});
  }

  const showOptions = (member: TeamMemberDraft) =>
    openMenu([
      {title: 'Change Photo', onPress: () => changePhoto(member)},
      {
        title: 'Remove',
        isDestructive: true,
        onPress: () => changeTeam((members) => members.filter(({key}) => key !== member.key)),
      },
    ]);

  return (
    <View>
      <Text style={TextStyle.MEDIUM_LARGE}>Featured Team Members</Text>
      <ScrollView
        ref={row}
        horizontal
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        onContentSizeChange={revealNewTile}
        style={styles.row}
        contentContainerStyle={styles.tiles}
      >
        <SingleTapTouchableOpacity onPress={addMember} style={styles.add} testID={TestIDType.Action + 'AddPhoto'}>
          <RuvoIcon name="add" size={24} color={RuvoColor.PRIMARY} />
          <Text style={styles.addTitle}>Add Photo</Text>
        </SingleTapTouchableOpacity>
        {team.map((member, index) => (
          <AddTeamMember
            key={member.key}
            item={member}
            index={index}
            confirmClicked={confirmClicked}
            onChange={(fields) => changeMember(member, fields)}
            onPressOptionsMenu={() => showOptions(member)}
            updateResume={() => updateResume(member)}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  // Scrolls from edge to edge of the screen.
  row: {marginTop: 8, marginHorizontal: -16},
  tiles: {gap: 12, paddingHorizontal: 16},
  add: {
    ...photoSize,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: RuvoColor.PRIMARY,
  },
  addTitle: {...TextStyle.MEDIUM_MEDIUM, color: RuvoColor.PRIMARY},
});
