import {Pressable, StyleSheet, Text, View} from 'react-native';
import {DropDownPicker} from '@/foundation/controls/fields/DropDownPicker';
import {WhenLoaded} from '@/foundation/controls/status/LoadFailed';
import {RuvoTextInput} from '@/foundation/controls/fields/RuvoTextInput';
import {useBottomSheet} from '@/foundation/overlays/OverlayProvider';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {CommonStyles, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {LocationFilter} from '@/widgets/filters/LocationFilter';
import {rowStyles} from '@/widgets/selection/SelectionFrame';
import type {ChosenTimeZone} from '../wizard/postJobData';
import {stepStyles} from './stepParts';
import type {VisibilityStep} from './useVisibilityStep';

const MAX_CHOICES = 5;

export function PlacesField({visibility: {Locations}, errors, enter}: VisibilityStep) {
  const sheet = useBottomSheet();

  const choosePlaces = () =>
    sheet.open({
      avoidKeyboard: true,
      content: (
        <LocationFilter
          title="Select Locations"
          locations={Locations.map((place) => ({...place, isChecked: true}))}
          eventTag="SelectLocation"
          maxLocations={MAX_CHOICES}
          showFilterButtons={false}
          setFilters={({locationFilters: {locations}}) => {
            const places = locations.map(({Id, Key}) => ({Id, Key}));
            enter({Locations: places}, places.length ? 'location' : undefined);
            sheet.close();
          }}
          onCancel={sheet.close}
        />
      ),
    });

  return (
    <>
      <RuvoTextInput
        editable={false}
        placeholder="Enter city, state or country"
        placeholderTextColor={Locations.length ? RuvoColor.GREY400 : RuvoColor.BLACK}
        style={!Locations.length && styles.emptyField}
        errorMsg={errors.location}
        disabled={Locations.length >= MAX_CHOICES}
        onPress={choosePlaces}
        testID={TestIDType.TextInput + 'Locations'}
      />
      <ChosenList
        title="Selected Locations (Max 5)"
        items={Locations}
        nameOf={({Key}) => Key}
        onChange={(left) => enter({Locations: left})}
      />
    </>
  );
}

const countItems = (count: number) => (count === 1 ? 'An item has been selected' : `${count} items have been selected`);

export const TimeZonesField = ({visibility: {TimeZones}, errors, timeZones, enter}: VisibilityStep) => (
  <WhenLoaded request={timeZones}>
    {(all) => (
      <>
        <DropDownPicker<ChosenTimeZone>
          isMultiSelect
          placeholder="Select Timezones"
          multiSelectText={TimeZones.length ? countItems(TimeZones.length) : undefined}
          data={all}
          labelField="DisplayName"
          valueField="TimezoneID"
          selectedItems={TimeZones}
          maxSelect={MAX_CHOICES}
          errorMsg={errors.location}
          onChange={(chosen) => enter({TimeZones: chosen})}
          testID={TestIDType.DropDown + 'Timezones'}
        />
        <ChosenList
          title="Selected Timezones (Max 5)"
          items={TimeZones}
          nameOf={({DisplayName = ''}) => DisplayName}
          onChange={(left) => enter({TimeZones: left})}
        />
      </>
    )}
  </WhenLoaded>
);

interface ListProps<Item> {
  title: string;
  items: Item[];
  nameOf: (item: Item) => string;
  /** Gets the items that are left after a removal. */
  onChange: (items: Item[]) => void;
}

const ChosenList = <Item,>({title, items, nameOf, onChange}: ListProps<Item>) =>
  items.length > 0 && (
    <View style={styles.list}>
      <Text style={TextStyle.MEDIUM_MEDIUM}>{title}</Text>
      {items.map((item, i) => (
        <View key={i} style={[stepStyles.spread, rowStyles.row]}>
          <Text style={[TextStyle.REGULAR_MEDIUM, CommonStyles.flex]}>{nameOf(item)}</Text>
          <Pressable
            role="button"
            aria-label={`Remove ${nameOf(item)}`}
            onPress={() => onChange(items.filter((other) => other !== item))}
            style={CommonStyles.touchTarget}
          >
            <RuvoIcon name="cross" size={20} color={RuvoColor.GREY400} />
          </Pressable>
        </View>
      ))}
    </View>
  );

const styles = StyleSheet.create({
  emptyField: {backgroundColor: RuvoColor.GREY100},
  list: {marginTop: 8},
});
