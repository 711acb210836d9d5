export interface SkillOption {
  /** Negative for a skill that the user typed. Unique within a wizard's lists. */
  Id: number;
  Key: string;
}

/** The id with which the search control offers the typed text. */
export const FREE_ENTRY_ID = -1;

/** Searches and suggestions send the id as `Value`, sometimes as a text. */
export const toSkillOption = ({Key, Value}: {Key: string; Value?: string | number}): SkillOption => ({
  Id: Number(Value),
  Key,
});

export const hasSkill = (list: readonly SkillOption[], {Id}: SkillOption) => list.some((skill) => skill.Id === Id);

export const withoutSkill = (list: readonly SkillOption[], {Id}: SkillOption) =>
  list.filter((skill) => skill.Id !== Id);

/** Appends those of `more` that the list does not have yet. */
export function withSkills(list: readonly SkillOption[], more: readonly SkillOption[]) {
  const all = [...list];
  for (const skill of more) if (!hasSkill(all, skill)) all.push(skill);
  return all;
}

export const nextTypedId = (list: readonly SkillOption[]) => Math.min(0, ...list.map(({Id}) => Id)) - 1;

/** Gives the typed skills of a saved record ids of their own: the server can send -1 for all of them. */
export function withUniqueIds(saved: readonly SkillOption[]) {
  const list: SkillOption[] = [];
  for (const skill of saved)
    list.push(skill.Id < 0 || hasSkill(list, skill) ? {...skill, Id: nextTypedId(list)} : skill);
  return list;
}

export interface SkillLists {
  /** The sub-category's skills, and those that were searched or typed and then unselected. */
  skills: SkillOption[];
  /** Suggested from the title and the description. */
  matchingSkills: SkillOption[];
  /** The selection, in the order in which the skills were chosen. */
  selectedSkills: SkillOption[];
}

/** The selected skills first, then every other skill once. */
export function listSkills({skills, matchingSkills, selectedSkills}: SkillLists, sortByName = false) {
  const others = withSkills(selectedSkills, [...matchingSkills, ...skills]).slice(selectedSkills.length);
  const ordered = (list: SkillOption[]) =>
    sortByName ? [...list].sort((a, b) => (a.Key ?? '').localeCompare(b.Key ?? '')) : list;
  return [...ordered(selectedSkills), ...ordered(others)];
}

/** Puts the suggestion in the searched skill's place, unless the list has it already. */
export const updateExistingSkills = (list: readonly SkillOption[], searched: SkillOption, suggested: SkillOption) =>
  hasSkill(list, suggested)
    ? withoutSkill(list, searched)
    : list.map((skill) => (skill.Id === searched.Id ? suggested : skill));
