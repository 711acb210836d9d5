import {memo} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {ignoreSecondTap} from '@/foundation/controls/buttons/secondTap';
import {Avatar} from '@/foundation/controls/display/Avatar';
import {CustomLinearGradient} from '@/foundation/controls/display/CustomLinearGradient';
import {getTimeOnlyFromDate} from '@/foundation/helpers/dates';
import {AnimatedView} from '@/foundation/platform/AnimatedView';
import {isEmployer, TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {Message, MessageFile} from '@/api/records/messages';
import {FileLink} from '@/widgets/uploads/FileRow';
import {useDownloadAll} from '../attachments/useDownloadAll';
import {MessageHtml} from '../shared/MessageHtml';
import {PillButton} from '../shared/PillButton';
import type {Expansion} from './useThreadView';

interface Props {
  entryKey: string;
  message: Message;
  expansion: Expansion;
  /** See `useOpenedPages`. */
  openedPages: Set<string>;
  /** Set while a search shows this message; it blinks whenever the number changes. */
  searchStep?: number;
  onExpand: (entryKey: string, to: Expansion) => void;
}

export const MessageItem = memo(function MessageItem(props: Props) {
  const {entryKey, message, expansion, openedPages, searchStep, onExpand} = props;
  const isCollapsed = expansion === 'collapsed';
  const text = <MessageHtml html={message.Message} openedPages={openedPages} isCut={isCollapsed} />;
  const files = message.AttachmentFileCount > 0 ? (message.Attachments ?? []) : [];
  const picture = message.FreelancerScreenIcon || message.EmployerScreenIcon || message.AdminScreenIcon;

  return (
    <View style={styles.row} testID={TestIDType.View + 'Message'}>
      <Avatar address={picture} size={44} of={isEmployer ? 'employer' : 'freelancer'} />
      <View style={CommonStyles.flex}>
        {/* Not accessible as one button, or screen readers would skip the links in the text. */}
        <Pressable
          accessible={false}
          onPress={() => {
            // A button in the text may come to lie under the finger.
            ignoreSecondTap();
            onExpand(entryKey, isCollapsed ? 'expanded' : 'collapsed');
          }}
          style={styles.text}
          testID={TestIDType.Action + 'ToggleMessage'}
        >
          <View style={styles.heading}>
            <Text numberOfLines={1} style={styles.name}>
              {message.FreelancerIdentity || message.EmployerIdentity || message.AdminIdentity}
            </Text>
            <Text style={styles.time}>{getTimeOnlyFromDate(Number(message.FormattedDatePosted))}</Text>
          </View>
          <View style={isCollapsed && styles.collapsed}>
            {searchStep ? (
              <AnimatedView key={searchStep} style={blinking}>
                {text}
              </AnimatedView>
            ) : (
              text
            )}
          </View>
          {isCollapsed && (
            <CustomLinearGradient
              colorCombination={[RuvoColor.TRANSPARENT, RuvoColor.WHITE]}
              customStyles={styles.fade}
            />
          )}
        </Pressable>
        {!isCollapsed && files.length > 0 && (
          <Files
            files={files}
            hidden={expansion === 'allFiles' ? undefined : message.AttachmentFileCount - 1}
            onShowAll={() => onExpand(entryKey, 'allFiles')}
          />
        )}
      </View>
      {!!searchStep && (
        <AnimatedView key={searchStep} style={[styles.frame, fading]} testID={TestIDType.View + 'SearchHit'} />
      )}
    </View>
  );
});

interface FilesProps {
  files: MessageFile[];
  /** How many files the button would reveal; absent once all are shown. */
  hidden?: number;
  onShowAll: () => void;
}

function Files({files, hidden, onShowAll}: FilesProps) {
  const downloadAllAttachments = useDownloadAll();
  return (
    <View style={styles.files}>
      {(hidden === undefined ? files : files.slice(0, 1)).map((file, i) => (
        <FileLink key={i} file={file} />
      ))}
      {hidden === undefined ? (
        <PillButton title="Download all attachments" name="DownloadAll" onPress={() => downloadAllAttachments(files)} />
      ) : (
        hidden > 0 && <PillButton title={`+ ${hidden} Attachments`} name="MoreAttachments" onPress={onShowAll} />
      )}
    </View>
  );
}

/** Opaque, because it is pinned above the messages that scroll under it. */
export const DayLabel = ({label}: {label: string}) => (
  <View style={styles.day}>
    <Text style={styles.dayLabel} testID={TestIDType.Text + 'Day'}>
      {label}
    </Text>
  </View>
);

export const FoldEntry = ({title, onShowAllPress}: {title: string; onShowAllPress: () => void}) => (
  <View style={styles.fold}>
    <View style={styles.bar} />
    <PillButton title={title} name="ShowAllMessages" onPressIn={onShowAllPress} onPress={onShowAllPress} />
    <View style={styles.bar} />
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 10},
  text: {gap: 2, minHeight: 44},
  heading: {flexDirection: 'row', alignItems: 'center', gap: 8},
  name: {...TextStyle.BOLD_MEDIUM, flex: 1},
  time: {...TextStyle.REGULAR_SMALL, color: RuvoColor.GREY400},
  collapsed: {maxHeight: 40, overflow: 'hidden'},
  fade: {...StyleSheet.absoluteFill, top: 45, pointerEvents: 'none'},
  files: {marginTop: 4},
  frame: {
    ...StyleSheet.absoluteFill,
    opacity: 0,
    pointerEvents: 'none',
    borderTopWidth: 1.5,
    borderBottomWidth: 1.5,
    borderColor: RuvoColor.PRIMARY,
  },
  day: {alignItems: 'center', paddingVertical: 4, backgroundColor: RuvoColor.WHITE},
  dayLabel: {
    ...TextStyle.REGULAR_SMALL,
    color: RuvoColor.GREY_666,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 4,
    backgroundColor: RuvoColor.GREY_BACKGROUND,
  },
  fold: {flexDirection: 'row', alignItems: 'center', paddingVertical: 8},
  bar: {flex: 1, height: 6, backgroundColor: RuvoColor.GREY_BACKGROUND},
});

const blinking = {
  animationName: {
    '0%': {opacity: 1},
    '17%': {opacity: 0.2},
    '50%': {opacity: 1},
    '67%': {opacity: 0.2},
    '100%': {opacity: 1},
  },
  animationDuration: 900,
} as const;

const fading = {
  animationName: {'0%': {opacity: 0}, '11%': {opacity: 1}, '100%': {opacity: 0}},
  animationDuration: 1800,
  animationTimingFunction: 'linear',
} as const;
