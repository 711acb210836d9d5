import {listSkills, updateExistingSkills, withUniqueIds} from './skillLists';

const [a, b, c, d] = ['a', 'B', 'c', 'd'].map((Key, i) => ({Id: i + 1, Key}));

test.each([
  [false, [d, b, c, a]],
  [true, [b, d, a, c]],
])('selected skills come first, and none is listed twice (sorted by name: %s)', (sortByName, listed) => {
  expect(listSkills({selectedSkills: [d, b], matchingSkills: [b, c], skills: [a, c, d]}, sortByName)).toEqual(listed);
});

test.each([
  ['takes the place of the searched skill', [a, b], [c, b]],
  ['is not selected twice', [a, b, c], [b, c]],
  ['leaves a list without the searched skill alone', [b, c], [b, c]],
])('an accepted suggestion %s', (_, before, after) => expect(updateExistingSkills(before, a, c)).toEqual(after));

test('saved skills with a negative or repeated id get one of their own', () => {
  const saved = [-1, 5, -1, 5, -2].map((Id) => ({Id, Key: 'x'}));
  expect(withUniqueIds(saved).map(({Id}) => Id)).toEqual([-1, 5, -2, -3, -4]);
});
