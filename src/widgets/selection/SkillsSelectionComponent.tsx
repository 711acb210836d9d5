import {StyleSheet} from 'react-native';
import {ChoiceRow} from '@/foundation/controls/fields/ChoiceRow';
import {DropDownPicker} from '@/foundation/controls/fields/DropDownPicker';
import {Loader} from '@/foundation/controls/status/Loader';
import {LoadFailed} from '@/foundation/controls/status/LoadFailed';
import {TestIDType} from '@/foundation/theme/constants';
import {EarlierChoice, rowStyles, SelectionError, SelectionFrame, SelectionTitle} from './SelectionFrame';
import {hasSkill, type SkillOption} from './skillLists';
import {useSkillResults} from './useSkillResults';
import {useSkillsSelection, type SkillsSelection} from './useSkillsSelection';

interface Props extends SkillsSelection {
  selectSkillsTitle: string;
}

/** The skills step of a wizard, which keeps the three lists. */
export function SkillsSelectionComponent(props: Props) {
  const {selectedCategory, selectedSubCategory, selectedSkills, minSkills = 0} = props;
  const {listed, categorySkills, hasTooFew, ...actions} = useSkillsSelection(props);
  const {results, searchSkills} = useSkillResults();

  return (
    <SelectionFrame
      top={
        <>
          {selectedCategory && (
            <EarlierChoice
              label="Category"
              value={selectedCategory.Key}
              name="ClearCategory"
              onClear={actions.onPressClearCategory}
            />
          )}
          {selectedSubCategory && (
            <EarlierChoice
              label="Select type of work"
              value={selectedSubCategory.Key}
              name="ClearSubCategory"
              onClear={actions.onPressClearSubCategory}
            />
          )}
          <SelectionTitle title={props.selectSkillsTitle} onClear={actions.onPressClearSkills} />
          <SelectionError
            message={hasTooFew && `Please Select at least ${minSkills} skill${minSkills > 1 ? 's' : ''}`}
          />
          <DropDownPicker
            searchEnabled
            addCustomItem
            placeholder="Search or enter skills"
            data={results}
            labelField="Key"
            valueField="Id"
            selectedItems={selectedSkills}
            onChangeText={searchSkills}
            onChange={actions.onSelectSearchedSkill}
            testID={TestIDType.DropDown + 'Skills'}
          />
        </>
      }
      onContinue={actions.onPressContinue}
    >
      {listed.map((skill) => (
        <SkillItem
          key={skill.Id}
          item={skill}
          isSelected={hasSkill(selectedSkills, skill)}
          onSelect={actions.onSelectSkill}
        />
      ))}
      {categorySkills.isLoading && <Loader style={styles.loader} />}
      {!!categorySkills.error && <LoadFailed error={categorySkills.error} onRetry={categorySkills.reload} />}
    </SelectionFrame>
  );
}

interface ItemProps {
  item: SkillOption;
  isSelected: boolean;
  onSelect: (item: SkillOption) => void;
}

const SkillItem = ({item, isSelected, onSelect}: ItemProps) => (
  <ChoiceRow
    kind="checkbox"
    title={item.Key}
    isSelected={isSelected}
    onPress={() => onSelect(item)}
    style={rowStyles.row}
    textStyle={rowStyles.title}
    testID={`${TestIDType.CheckBox}Skill${item.Id}`}
  />
);

const styles = StyleSheet.create({loader: {padding: 16}});
