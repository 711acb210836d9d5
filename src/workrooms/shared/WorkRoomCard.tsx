import type {PropsWithChildren} from 'react';
import {Pressable, StyleSheet, View} from 'react-native';
import {Avatar} from '@/foundation/controls/display/Avatar';
import {RuvoDot} from '@/foundation/controls/display/RuvoDot';
import {Skeleton} from '@/foundation/controls/status/Skeleton';
import {isEmployer, TestIDType} from '@/foundation/theme/constants';
import type {IconName} from '@/foundation/theme/RuvoIcon';
import {CardStyles, CommonStyles, RuvoColor} from '@/foundation/theme/theme';
import {CountBadge} from './CountBadge';
import {IconButton} from './IconButton';
import type {WorkRoomPage} from './openWorkRoom';

interface CardProps {
  index: number;
  onPress: () => void;
}

/** Not accessible as one button, or screen readers would skip the buttons on the card. */
export const WorkRoomCard = ({index, onPress, children}: PropsWithChildren<CardProps>) => (
  <Pressable
    accessible={false}
    onPress={onPress}
    style={({pressed}) => [styles.card, pressed && styles.pressed]}
    testID={`${TestIDType.View}WorkRoom${index}`}
  >
    {children}
  </Pressable>
);

/** Somebody on the other side of the room; a dot says that they have done something new. */
export const Member = ({picture, hasNews}: {picture: string | null; hasNews: boolean}) => (
  <View>
    <Avatar address={picture} size={40} of={isEmployer ? 'freelancer' : 'employer'} />
    {hasNews && <RuvoDot style={styles.dot} testID={TestIDType.View + 'NewActivity'} />}
  </View>
);

interface ShortcutsProps {
  newTasks: number;
  newFiles: number;
  onOpen: (page: WorkRoomPage) => void;
}

/** The round buttons to a room's tasks and files. */
export function Shortcuts({newTasks, newFiles, onOpen}: ShortcutsProps) {
  const shortcut = (name: string, icon: IconName, page: WorkRoomPage, count: number) => (
    <View>
      <IconButton
        icon={icon}
        label={count > 0 ? `${name}, ${count} new` : name}
        name={name}
        onPress={() => onOpen(page)}
        style={styles.round}
      />
      <CountBadge count={count} style={styles.badge} />
    </View>
  );
  return (
    <View style={styles.shortcuts}>
      {shortcut('Tasks', 'check-square', '/tasks', newTasks)}
      {shortcut('Files', 'folder-o', '/files', newFiles)}
    </View>
  );
}

const square = {attributes: {width: 40, height: 40}, belongs_to: 1};
const circle = {attributes: {width: 40, height: 40, borderRadius: 20}, belongs_to: 1};

export const WorkRoomListSkeleton = () => (
  <Skeleton
    root={{...styles.card, gap: 8}}
    levelone={[
      {attributes: {height: 19, marginEnd: 50}},
      {attributes: {height: 19, marginEnd: 150}},
      {attributes: {...styles.shortcuts, marginTop: 4}, primary_key: 1},
    ]}
    leveltwo={[square, {attributes: {...CommonStyles.flex, gap: 6}, belongs_to: 1, primary_key: 1}, circle, circle]}
    levelthree={
      isEmployer
        ? [square]
        : [
            {attributes: {width: '80%', height: 20}, belongs_to: 1},
            {attributes: {maxWidth: 100, height: 14}, belongs_to: 1},
          ]
    }
  />
);

const styles = StyleSheet.create({
  card: {...CardStyles.elavatedCard, gap: 4, marginHorizontal: 16, marginBottom: 12, padding: 16},
  pressed: {opacity: 0.8},
  dot: {
    position: 'absolute',
    top: -4,
    end: -4,
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 2,
    borderColor: RuvoColor.WHITE,
  },
  shortcuts: {flexDirection: 'row', gap: 12},
  round: {width: 40, height: 40, borderRadius: 20, backgroundColor: RuvoColor.LIGHT_BLUE},
  badge: {position: 'absolute', top: -6, end: -6, pointerEvents: 'none'},
});
