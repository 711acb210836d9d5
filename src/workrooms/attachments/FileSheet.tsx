import type {ComponentProps, PropsWithChildren} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {ChoiceMark} from '@/foundation/controls/fields/ChoiceMark';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {MessageFile} from '@/api/records/messages';
import {FileLink} from '@/widgets/uploads/FileRow';
import {useMessageThread} from '../shared/MessageThreadProvider';

export const FILE_SHEET_HEIGHT = 670;

/** The frame of a thread's three sheets of files. */
export function FileSheet({children, ...frame}: ComponentProps<typeof SheetFrame>) {
  const {jobTitle} = useMessageThread();
  return (
    <SheetFrame {...frame}>
      <Text numberOfLines={2} style={styles.room}>
        WorkRoom: {jobTitle}
      </Text>
      {children}
    </SheetFrame>
  );
}

interface ItemProps {
  file: MessageFile;
  isSelected: boolean;
  onToggle: () => void;
}

/** A file with a check box. Its children are rendered under the name. */
export const AttachmentItem = ({file, isSelected, onToggle, children}: PropsWithChildren<ItemProps>) => (
  <View style={styles.item}>
    <Pressable
      role="checkbox"
      aria-checked={isSelected}
      aria-label={file.FileName}
      onPress={onToggle}
      style={styles.box}
      testID={TestIDType.CheckBox + 'Attachment'}
    >
      <ChoiceMark kind="checkbox" isSelected={isSelected} />
    </Pressable>
    <FileLink file={file}>{children}</FileLink>
  </View>
);

const styles = StyleSheet.create({
  room: {
    ...TextStyle.REGULAR_MEDIUM,
    color: RuvoColor.GREY400,
    marginTop: -6,
    paddingHorizontal: 16,
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderBottomColor: RuvoColor.GREY200,
  },
  item: {flexDirection: 'row', alignItems: 'center', paddingVertical: 4, paddingEnd: 16},
  box: {width: 52, height: 44, alignItems: 'center', justifyContent: 'center'},
});
