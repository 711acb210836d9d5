import {Pressable, ScrollView, StyleSheet, View} from 'react-native';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import {RuvoCheckBox} from '@/foundation/controls/fields/RuvoCheckBox';
import {RuvoTextInput} from '@/foundation/controls/fields/RuvoTextInput';
import {SheetFormButtons} from '@/foundation/controls/forms/SheetFormButtons';
import {SheetFrame} from '@/foundation/controls/forms/SheetFrame';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {CommonStyles, RuvoColor} from '@/foundation/theme/theme';
import {useManageTags, type ManageTagsProps} from './useManageTags';

/** The employer's own tags, and which of them the open profile carries. */
export function ManageTags(props: ManageTagsProps) {
  const {request, buttons, isBusy, edited, ...tags} = useManageTags(props);

  return (
    <SheetFrame
      title="Manage Tags"
      actions={
        <SheetFormButtons
          form={{isSubmitting: isBusy, submit: buttons.submit, cancel: buttons.cancel}}
          title={buttons.title}
          disabled={buttons.disabled}
          cancelTestID={TestIDType.Action + 'MTCancel'}
          testID={TestIDType.Action + 'MTSubmit'}
        />
      }
    >
      <WhenLoaded request={request}>
        {(allTags) => (
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
            {!edited && (
              <RuvoTextInput
                placeholder="Add new tag..."
                value={tags.newName}
                onChangeText={tags.typeNewName}
                maxLength={25}
                containerStyle={styles.newTag}
                testID={TestIDType.TextInput + 'NewTag'}
              />
            )}
            {allTags.map((tag, index) =>
              tag.Value === edited?.tag.Value ? (
                <View key={tag.Value} style={styles.row}>
                  <RuvoTextInput
                    autoFocus
                    aria-label="Tag name"
                    value={edited.name}
                    onChangeText={(name) => tags.edit(tag, name)}
                    containerStyle={CommonStyles.flex}
                    testID={TestIDType.TextInput + 'EditTag'}
                  />
                  <RowButton kind="Delete" tagName={tag.Key} disabled={isBusy} onPress={() => tags.remove(tag)} />
                </View>
              ) : (
                <View key={tag.Value} style={styles.row}>
                  <View style={CommonStyles.flex}>
                    <RuvoCheckBox
                      title={tag.Key}
                      isSelected={tags.isTicked(tag)}
                      disabled={isBusy}
                      onPress={() => tags.toggle(tag)}
                      testID={`${TestIDType.CheckBox}Tag${index}`}
                    />
                  </View>
                  <RowButton
                    kind="Edit"
                    index={index}
                    tagName={tag.Key}
                    disabled={isBusy}
                    onPress={() => tags.edit(tag)}
                  />
                </View>
              ),
            )}
          </ScrollView>
        )}
      </WhenLoaded>
    </SheetFrame>
  );
}

const icons = {
  Edit: {name: 'edit', color: RuvoColor.GREY400},
  Delete: {name: 'delete', color: RuvoColor.MILD_RED},
} as const;

interface RowButtonProps {
  kind: keyof typeof icons;
  index?: number;
  tagName: string;
  disabled: boolean;
  onPress: () => void;
}

const RowButton = ({kind, index, tagName, disabled, onPress}: RowButtonProps) => (
  <Pressable
    role="button"
    aria-label={`${kind} ${tagName}`}
    disabled={disabled}
    onPress={onPress}
    style={CommonStyles.touchTarget}
    testID={`${TestIDType.Action}${kind}${index ?? ''}`}
  >
    <RuvoIcon {...icons[kind]} size={20} />
  </Pressable>
);

const styles = StyleSheet.create({
  body: {paddingHorizontal: 16, paddingVertical: 8},
  newTag: {marginBottom: 8},
  row: {flexDirection: 'row', alignItems: 'center', gap: 20, minHeight: 48},
});
