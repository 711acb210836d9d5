import {useState} from 'react';
import {useNewestAnswer} from '@/api/hooks/requests';
import {hasFailed} from '@/api/http/clients';
import {unwrapList} from '@/api/http/guards';
import {JobsService} from '@/api/JobsService';
import type {SubCategory} from './CategoryItem';
import {toSkillOption, type SkillOption} from './skillLists';

const jobKeyword = (title: string, description: string) => `${title}  ${description}`.trim();

/**
 * The lists of the sub-category and skills steps. Call it in the wizard's provider, so that they outlast the steps.
 * `toKeyword` makes the text for which the server suggests skills.
 */
export function useSkillLists(toKeyword = jobKeyword) {
  const ask = useNewestAnswer();
  const [subCategories, setSubCategories] = useState<SubCategory[]>();
  const [skills, setSkills] = useState<SkillOption[]>([]);
  const [matchingSkills, setMatchingSkills] = useState<SkillOption[]>([]);
  const [selectedSkills, setSelectedSkills] = useState<SkillOption[]>([]);

  async function getMatchingSkills(title: string, description: string) {
    setMatchingSkills([]);
    const Keyword = toKeyword(title, description);
    // An empty keyword goes through `ask` too, which cancels the request for the text before it.
    const answer = await ask(async (cancelToken) =>
      Keyword
        ? unwrapList(await JobsService.getMatchingSkills({CategoryId: 0, SubCategoryId: 0, Keyword}, cancelToken))
        : undefined,
    );
    if (answer && !hasFailed(answer)) setMatchingSkills(answer.data.map(toSkillOption));
  }

  return {
    subCategories,
    setSubCategories,
    skills,
    setSkills,
    matchingSkills,
    getMatchingSkills,
    selectedSkills,
    setSelectedSkills,
  };
}
