import {useSyncExternalStore, type ReactNode, type RefObject} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {keepsFocus} from '../helpers/keepsFocus';
import type {Format} from '../platform/RichEditor';
import {useBottomSheet} from '../overlays/OverlayProvider';
import {TestIDType} from '../theme/constants';
import {RuvoIcon, type IconName} from '../theme/RuvoIcon';
import {RuvoColor, TextStyle} from '../theme/theme';
import {AddLinkComponent} from './AddLinkComponent';
import {ListGlyph} from './ListGlyph';
import type {RichEditorHandle} from './RuvoRichEditor';

interface Props {
  richText: RefObject<RichEditorHandle | null>;
  /** Hides the link and list buttons. */
  basic?: boolean;
  /** Replaces the default link form with the caller's own insert menu. */
  onPressPlusIcon?: () => void;
  /** Replaces the default of dismissing the keyboard. */
  onPressDoneIcon?: () => void;
}

const none: readonly Format[] = [];

export function RuvoRichToolbar({richText, basic, onPressPlusIcon, onPressDoneIcon}: Props) {
  const sheet = useBottomSheet();
  const active = useSyncExternalStore(
    (listener) => richText.current?.onFormats(listener) ?? (() => {}),
    () => richText.current?.readFormats() ?? none,
  );

  const askForLink = () =>
    sheet.open({
      content: <AddLinkComponent onAddLinkPress={(title, address) => richText.current?.insertLink(title, address)} />,
      height: 280,
      avoidKeyboard: true,
    });

  const format = (name: Format, label: string, renderIcon: (color: string) => ReactNode) => {
    const isActive = active.includes(name);
    return (
      <Item label={label} isActive={isActive} onPress={() => richText.current?.format(name)}>
        {renderIcon(isActive ? RuvoColor.PRIMARY : RuvoColor.GREY400)}
      </Item>
    );
  };

  return (
    <View role="toolbar" aria-label="Formatting" style={styles.bar} {...keepsFocus}>
      {!basic &&
        (onPressPlusIcon ? (
          <Item label="Add media" onPress={onPressPlusIcon} testID="Plus">
            <Badge icon="add" color={RuvoColor.PRIMARY} />
          </Item>
        ) : (
          <Item label="Add a link" onPress={askForLink} testID="Link">
            <RuvoIcon name="link" color={RuvoColor.GREY400} />
          </Item>
        ))}
      {format('bold', 'Bold', (color) => (
        <Text style={[styles.letter, {color, fontWeight: 'bold'}]}>B</Text>
      ))}
      {format('italic', 'Italic', (color) => (
        <Text style={[styles.letter, {color, fontStyle: 'italic'}]}>I</Text>
      ))}
      {format('underline', 'Underline', (color) => (
        <Text style={[styles.letter, {color, textDecorationLine: 'underline'}]}>U</Text>
      ))}
      {!basic && (
        <>
          {format('bulletList', 'Bulleted list', (color) => (
            <ListGlyph color={color} />
          ))}
          {format('orderedList', 'Numbered list', (color) => (
            <ListGlyph color={color} isNumbered />
          ))}
          <View style={styles.separator} />
        </>
      )}
      <Item
        label="Done"
        onPress={() => (onPressDoneIcon ? onPressDoneIcon() : richText.current?.dismissKeyboard())}
        testID="DescDone"
      >
        <Badge icon="check" color={RuvoColor.TILE_GREEN} />
      </Item>
    </View>
  );
}

interface ItemProps {
  label: string;
  /** For format buttons only. */
  isActive?: boolean;
  onPress: () => void;
  testID?: string;
  children: ReactNode;
}

const Item = ({label, isActive, onPress, testID = label.replace(' ', ''), children}: ItemProps) => (
  <Pressable
    role="button"
    aria-label={label}
    aria-selected={isActive}
    {...{'aria-pressed': isActive}}
    onPress={() => onPress()}
    style={styles.item}
    testID={TestIDType.Action + testID}
  >
    {children}
  </Pressable>
);

const Badge = ({icon, color}: {icon: IconName; color: string}) => (
  <View style={[styles.badge, {backgroundColor: color}]}>
    <RuvoIcon name={icon} size={16} color={RuvoColor.WHITE} />
  </View>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 8,
    borderTopWidth: 1,
    borderTopColor: RuvoColor.GREY200,
    backgroundColor: RuvoColor.WHITE,
  },
  item: {minWidth: 40, height: 44, alignItems: 'center', justifyContent: 'center'},
  letter: {...TextStyle.REGULAR_XXLARGE, userSelect: 'none'},
  separator: {width: 2, height: 30, backgroundColor: RuvoColor.GREY200},
  badge: {width: 24, height: 24, borderRadius: 12, alignItems: 'center', justifyContent: 'center'},
});
