import {fireEvent, render, screen} from '@testing-library/react-native';
import {useState} from 'react';
import {DropDownPicker} from './DropDownPicker';

const zones = ['Lisbon', 'Kyoto', 'Lagos', 'Berlin'].map((DisplayName, TimezoneID) => ({TimezoneID, DisplayName}));

test('multi-select reports items in list order and stops at the maximum', async () => {
  const change = jest.fn();
  function Zones() {
    const [chosen, setChosen] = useState<typeof zones>([]);
    return (
      <DropDownPicker
        data={zones}
        labelField="DisplayName"
        valueField="TimezoneID"
        isMultiSelect
        maxSelect={2}
        selectedItems={chosen}
        onChange={(items) => {
          change(items.map(({DisplayName}) => DisplayName));
          setChosen(items);
        }}
      />
    );
  }
  await render(<Zones />);
  for (const name of ['Lagos', 'Lisbon', 'Kyoto', 'Lagos']) {
    await fireEvent.press(screen.getByRole('combobox'));
    await fireEvent.press(screen.getByRole('option', {name}));
  }
  expect(change.mock.calls.flat()).toEqual([['Lagos'], ['Lisbon', 'Lagos'], ['Lisbon']]);
});

test('the list reopens unfiltered', async () => {
  await render(<DropDownPicker data={zones} labelField="DisplayName" valueField="TimezoneID" searchEnabled />);
  const open = () => fireEvent.press(screen.getByRole('combobox'));
  await open();
  await fireEvent.changeText(screen.getByLabelText('Type Something...'), 'lis');
  await fireEvent.press(screen.getByRole('option', {name: 'Lisbon'}));
  await open();
  expect(screen.getAllByRole('option')).toHaveLength(zones.length);
});

test.each([
  {typed: 'cote', found: ['Côte d’Ivoire', 'cote']},
  {typed: 'LAGOS', found: ['Lagos']},
  {typed: 'Lagos ', found: ['Lagos', 'Lagos ']},
  {typed: '  ', found: ['Côte d’Ivoire', 'Lagos']},
])('the search text "$typed" offers $found', async ({typed, found}) => {
  const choose = jest.fn();
  const data = ['Côte d’Ivoire', 'Lagos'].map((Key, Id) => ({Key, Id}));
  await render(
    <DropDownPicker
      data={data}
      labelField="Key"
      valueField="Id"
      searchEnabled
      addCustomItem
      onChange={choose}
      testID="DDPlace"
    />,
  );
  await fireEvent.press(screen.getByTestId('DDPlace'));
  await fireEvent.changeText(screen.getByTestId('InputDDPlace'), typed);
  const options = screen.getAllByRole('option');
  expect(options).toHaveLength(found.length);
  options.forEach((option, i) => expect(option).toHaveTextContent(found[i].trim()));

  await fireEvent.press(options.at(-1)!);
  expect(choose).toHaveBeenCalledWith(data.find(({Key}) => Key === found.at(-1)) ?? {Key: typed, Id: -1});
});
