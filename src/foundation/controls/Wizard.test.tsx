import {fireEvent, render, screen} from '@testing-library/react-native';
import {Text, TextInput} from 'react-native';
import {useDraft, Wizard, type WizardSteps} from './Wizard';

interface Draft {
  City: string;
  Guests: string;
}
const City = () => <TextInput testID="city" {...useDraft<Draft>().field('City')} />;
const Summary = () => <Text>Going to {useDraft<Draft>().values.City}</Text>;

const steps: WizardSteps<Draft> = [
  {title: 'Place', content: City, checks: {City: (city) => !city && 'Please enter a city'}},
  {title: 'Guests', content: () => null, isSkipped: ({City}) => City === 'Rome'},
  {title: 'Summary', content: Summary},
];
const title = () => screen.getByTestId('TextHeaderTitle');
const next = () => fireEvent.press(screen.getByTestId('ActionNext'));
const back = () => fireEvent.press(screen.getByTestId('ActionHeaderBack'));

test('leads past steps that the draft does not need, there and back, and hands over the whole draft', async () => {
  const finish = jest.fn(async () => {});
  const onLeave = jest.fn();
  await render(<Wizard steps={steps} draft={{City: '', Guests: ''}} {...{finish, onLeave}} finishTitle="Book" />);
  await next();
  expect(title()).toHaveTextContent('Place');

  await fireEvent.changeText(screen.getByTestId('city'), 'Rome');
  await next();
  expect(title()).toHaveTextContent('Summary');
  await back();
  expect(screen.getByTestId('city')).toHaveDisplayValue('Rome');

  await fireEvent.changeText(screen.getByTestId('city'), 'Oslo');
  await next();
  expect(title()).toHaveTextContent('Guests');
  await next();
  await fireEvent.press(screen.getByText('Book'));
  expect(finish).toHaveBeenCalledWith({City: 'Oslo', Guests: ''});

  await back();
  await back();
  expect(onLeave).not.toHaveBeenCalled();
  await back();
  expect(onLeave).toHaveBeenCalledTimes(1);
});
