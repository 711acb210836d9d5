/*
 * Shows the picker with single choice, multiple choice, typed items and its error, disabled and
 * empty states. Small components hold the choice in state, and their handlers differ with what
 * onChange delivers: one item, or the whole new selection.
 */
import {useState} from 'react';
import {DropDownPicker} from '@/foundation/controls/fields/DropDownPicker';
import type {Entry} from '../../App';

/**
 * The index serves as the value, so the order matters to the states below: 8 is Portugal and 9 the
 * long name, which is appended before the numbering.
 */
const countries = ['Austria', 'Côte d’Ivoire', 'Finland', 'India', 'Japan', 'Kenya', 'Mexico', 'Nigeria', 'Portugal']
  .concat('The United Kingdom of Great Britain and Northern Ireland')
  .map((label, value) => ({label, value}));

/**
 * `chosen` only seeds the state; later choices come from onChange.
 */
function Country({chosen, search}: {chosen?: number; search?: boolean}) {
  const [country, setCountry] = useState(chosen);
  return (
    <DropDownPicker
      data={countries}
      placeholder="Choose a country"
      defaultValue={country}
      onChange={({value}) => setCountry(value)}
      searchEnabled={search}
    />
  );
}

/**
 * IDs equal positions, 0 to 399, so zones[200] is "Zone 200". The field names differ from label
 * and value, which is why labelField and valueField are passed.
 */
const zones = Array.from({length: 400}, (_, hour) => ({TimezoneID: hour, DisplayName: `Zone ${hour}`}));

function Zones() {
  // Starts far down the list, with a choice that is not among the first rows. onChange replaces
  // this array as a whole.
  const [chosen, setChosen] = useState([zones[200]]);
  return (
    <DropDownPicker
      data={zones}
      labelField="DisplayName"
      valueField="TimezoneID"
      isMultiSelect
      selectedItems={chosen}
      onChange={setChosen}
      multiSelectText={chosen.length ? `${chosen.length} time zones` : ''}
      placeholder="Select Timezones"
    />
  );
}

/**
 * Here onChange delivers a single skill, which is appended to the others. The placeholder joins
 * the names, so adding Illustration makes it "Design, Illustration".
 */
function Skills() {
  const [skills, setSkills] = useState<{Id: number; Key: string}[]>([{Id: 1, Key: 'Design'}]);
  return (
    <DropDownPicker
      data={[
        {Id: 1, Key: 'Design'},
        {Id: 2, Key: 'Illustration'},
      ]}
      labelField="Key"
      valueField="Id"
      searchEnabled
      addCustomItem
      selectedItems={skills}
      onChange={(skill) => setSkills([...skills, skill])}
      placeholder={skills.map(({Key}) => Key).join(', ')}
    />
  );
}

export default [
  {
    name: 'DropDownPicker',
    states: {
      empty: <Country />,
      chosen: <Country chosen={8} />,
      'long text': <Country chosen={9} search />,
      'several choices, 5 at most': <Zones />,
      'takes a typed skill': <Skills />,
      'with error': <DropDownPicker placeholder="Choose a country" errorMsg="Choose a country" />,
      disabled: <DropDownPicker placeholder="Choose a country" disable />,
      'nothing to choose': (
        <DropDownPicker
          placeholder="Choose a job"
          emptyListText="You don't have any other existing jobs to choose from"
        />
      ),
    },
  },
] satisfies Entry[];
