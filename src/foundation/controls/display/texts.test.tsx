import {render, screen} from '@testing-library/react-native';
import {ServiceSkills} from './ServiceSkills';
import {SplitBoldText} from './SplitBoldText';

test.each([
  {given: 7, shown: 5, more: '+ 2 more Skills'},
  {given: 4, maxSkills: 4, shown: 4, more: ''},
  {given: 30, maxSkills: -1, shown: 30, more: ''},
])('of $given skills $shown are shown', async ({given, maxSkills, shown, more}) => {
  await render(<ServiceSkills Skills={Array(given).fill('R&amp;D')} maxSkills={maxSkills} />);
  expect(screen.getAllByText('R&D')).toHaveLength(shown);
  expect(screen.queryByText(/more Skills/)?.props.children ?? '').toBe(more);
});

test.each([
  {text: '**Title** is late', bold: ['Title']},
  {text: 'a**b', bold: ['b']},
  {text: 'plain', bold: []},
])('in "$text" $bold is bold', async ({text, bold}) => {
  await render(<SplitBoldText text={text} boldTextStyle={{fontWeight: 700}} testID="Text" />);
  const parts = screen.getByTestId('Text').children as {props: any}[];
  expect(parts.filter(({props}) => props.style).map(({props}) => props.children)).toEqual(bold);
});
