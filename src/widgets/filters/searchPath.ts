import type {Answer} from '@/api/http/clients';
import {parseKeyword} from '@/foundation/helpers/text';
import {categoryOfPath} from '@/foundation/tables/categories';
import type {CategoryChoice, SearchFilters} from './searchFilters';

// What the search paths for jobs and for freelancers have in common.

/** "/c/design-art/sc/logos/l/portugal". A level counts only below a chosen one. */
export function categoryAndPlaceSegments({
  categoryFilters: {category, subCategory, subSubCategory},
  locationFilters: {locations},
}: Pick<SearchFilters, 'categoryFilters' | 'locationFilters'>) {
  const skill = subSubCategory?.Value ? `/ssc/${subSubCategory.Value}` : '';
  const below = subCategory?.Value ? `/sc/${subCategory.Value}${skill}` : '';
  const levels = category.Value ? `/c/${category.Value}${below}` : '';
  return levels + locations.map(({Value}) => (Value ? `/${Value}` : '')).join('');
}

/** "/skill/logo-design/pg/2/srt/oldest", without the parts that have their default. */
export const textPageAndSortSegments = (searchText: string, page: number, sort?: string) =>
  [searchText && `/skill/${parseKeyword(searchText)}`, page > 1 && `/pg/${page}`, sort && `/srt/${sort}`]
    .filter(Boolean)
    .join('');

/**
 * The server answers a search for a category's name with a 301 to that category. Returns the choice to apply, with an
 * empty search text; undefined for any other answer, and for a redirect that would only repeat the same request.
 */
export function redirectedCategory(
  answer: Answer,
  current: {categoryFilters: CategoryChoice; searchText: string},
): CategoryChoice | undefined {
  if (answer.Error?.ErrorCode !== 301 || typeof answer.Error.ErrorMessage !== 'string') return undefined;
  const category = categoryOfPath(answer.Error.ErrorMessage);
  if (!category || (category.Value === current.categoryFilters.category.Value && !current.searchText)) return undefined;
  return {category, isSelected: true, level: 0, subCategories: [], subSubCategories: []};
}
