import {useState, type Dispatch, type SetStateAction} from 'react';
import {useNewestAnswer} from '@/api/hooks/requests';
import {useRequest} from '@/api/hooks/useRequest';
import {hasFailed} from '@/api/http/clients';
import {unwrapList} from '@/api/http/guards';
import {JobsService} from '@/api/JobsService';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {Sentry} from '@/foundation/platform/crashReports';
import {closeScreens} from '@/foundation/platform/navigation';
import type {Category} from '@/foundation/tables/categories';
import type {SubCategory} from './CategoryItem';
import {ReassignedMatchingSkill} from './ReassignedMatchingSkill';
import {
  FREE_ENTRY_ID,
  hasSkill,
  listSkills,
  nextTypedId,
  toSkillOption,
  updateExistingSkills,
  withoutSkill,
  withSkills,
  type SkillLists,
  type SkillOption,
} from './skillLists';

export interface SkillsSelection extends SkillLists {
  setSkills: Dispatch<SetStateAction<SkillOption[]>>;
  setSelectedSkills: Dispatch<SetStateAction<SkillOption[]>>;
  selectedCategory?: Category;
  selectedSubCategory?: SubCategory;
  /** The minimum number of skills that "Continue" accepts. */
  minSkills?: number;
  sortSkills?: boolean;
  /** Clearing the category or the sub-category also empties the selection. */
  clearSelectedSkillsOnClear?: boolean;
  /** The sub-category was cleared, or both; the picker then returns to that step. */
  onClear: (isCategoryToo: boolean) => void;
  /** "Continue" was pressed with enough skills. */
  onSelect: () => void;
}

function checkSkillExists(item: SkillOption, fromSelectSkills: boolean) {
  if (item.Key) return true;
  Sentry.captureEvent({
    message: 'Empty Post Job Skill',
    fingerprint: ['Post Job Skill'],
    extra: {item, fromSelectSkills},
  });
  return false;
}

export function useSkillsSelection(props: SkillsSelection) {
  const {selectedCategory, selectedSubCategory, selectedSkills, setSelectedSkills, setSkills, minSkills = 0} = props;
  const sheet = useBottomSheet();
  const askForSuggestion = useNewestAnswer();
  const [hasTooFew, setHasTooFew] = useState(false);
  const listed = listSkills(props, props.sortSkills);

  const [needsSkills] = useState(!props.skills.length);
  const categorySkills = useRequest(
    async () => unwrapList(await JobsService.getJobSkills(selectedCategory!.Id, selectedSubCategory!.Id)),
    {
      enabled: needsSkills && !!selectedCategory && !!selectedSubCategory,
      onLoaded: (loaded) => setSkills((skills) => withSkills(skills, loaded)),
    },
  );

  function select(skill: SkillOption) {
    setSelectedSkills((selected) => withSkills(selected, [skill]));
    setHasTooFew(false);
  }

  /** A searched or typed skill is in no other list, and would vanish when it is unselected. */
  function keepListed(unselected: SkillOption[]) {
    const unlisted = unselected.filter((skill) => !hasSkill(props.matchingSkills, skill));
    setSkills((skills) => withSkills(skills, unlisted));
  }

  function onSelectSkill(skill: SkillOption) {
    if (!checkSkillExists(skill, true)) return;
    if (!hasSkill(selectedSkills, skill)) return select(skill);
    setSelectedSkills((selected) => withoutSkill(selected, skill));
    keepListed([skill]);
    setHasTooFew(false);
  }

  function onSelectSearchedSkill(choice: SkillOption) {
    if (!checkSkillExists(choice, false)) return;
    const hasSameName = ({Key}: SkillOption) => Key?.toLowerCase() === choice.Key.toLowerCase();
    const skill =
      choice.Id === FREE_ENTRY_ID ? (selectedSkills.find(hasSameName) ?? {...choice, Id: nextTypedId(listed)}) : choice;
    select(skill);
    void offerSuggestion(skill, choice.Key);
  }

  async function offerSuggestion(searched: SkillOption, searchedName: string) {
    const answer = await askForSuggestion(() => JobsService.searchReassignedMatchingSkill(searchedName));
    if (!answer || hasFailed(answer) || !answer.data?.Key) return;
    const suggested = toSkillOption({Key: answer.data.Key, Value: answer.data.Value});
    // The server also suggests a skill for itself; accepting that would remove it.
    if (suggested.Id === searched.Id) return;
    sheet.open({
      height: 250,
      content: (
        <ReassignedMatchingSkill searchedSkill={searchedName} suggestedSkill={suggested.Key} close={sheet.close} />
      ),
      onClose(isAccepted) {
        if (!isAccepted) return;
        setSelectedSkills((selected) => updateExistingSkills(selected, searched, suggested));
        setSkills((skills) => updateExistingSkills(skills, searched, suggested));
      },
    });
  }

  function takeBack(isCategoryToo: boolean) {
    if (props.clearSelectedSkillsOnClear) setSelectedSkills([]);
    setSkills([]);
    props.onClear(isCategoryToo);
    closeScreens(isCategoryToo && selectedSubCategory ? 2 : 1);
  }

  return {
    listed,
    categorySkills,
    hasTooFew,
    onSelectSkill,
    onSelectSearchedSkill,
    onPressClearCategory: () => takeBack(true),
    onPressClearSubCategory: () => takeBack(false),
    onPressClearSkills() {
      keepListed(selectedSkills);
      setSelectedSkills([]);
    },
    onPressContinue() {
      const isEnough = selectedSkills.length >= minSkills;
      setHasTooFew(!isEnough);
      if (isEnough) props.onSelect();
    },
  };
}
