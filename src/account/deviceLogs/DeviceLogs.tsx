import {ScrollView, StyleSheet, Text, useWindowDimensions, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';
import {BackButtonHeader} from '@/foundation/controls/headers/BackButtonHeader';
import {DropDownPicker} from '@/foundation/controls/fields/DropDownPicker';
import {Loader} from '@/foundation/controls/status/Loader';
import {LoadFailed} from '@/foundation/controls/status/LoadFailed';
import {RuvoButton} from '@/foundation/controls/buttons/RuvoButton';
import {RuvoFlatList} from '@/foundation/controls/lists/RuvoFlatList';
import {TestIDType} from '@/foundation/theme/constants';
import {RuvoIcon} from '@/foundation/theme/RuvoIcon';
import {bottomButtonViewStyle, CardStyles, LoaderStyle, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import {textStyles} from '../shared/textStyles';
import {TABLE_WIDTH} from './columns';
import {loginStatuses} from './deviceRow';
import {LogsItem} from './LogsItem';
import {TableHeader} from './TableHeader';
import {filters, useDeviceLogs} from './useDeviceLogs';

const MARGIN = 16;

/** The account's sign-ins, from which the user can end other sessions. */
export function DeviceLogs() {
  const logs = useDeviceLogs();
  const {isLoading, error, onRetry} = logs.listProps;
  const count = logs.ticked.length;

  return (
    <SafeAreaView edges={['bottom']} style={styles.screen}>
      <BackButtonHeader title="Device Logs" />
      {isLoading ? (
        <Loader size="large" style={LoaderStyle} />
      ) : (
        <View style={styles.body}>
          <Text style={textStyles.label}>Show me</Text>
          <DropDownPicker
            data={filters}
            defaultValue={logs.filter}
            onChange={({value}) => logs.chooseFilter(value)}
            aria-label="Show me"
            testID={TestIDType.DropDown + 'LogType'}
          />
          <Text style={textStyles.label}>Login Status</Text>
          <Legend />
          {error ? <LoadFailed error={error} onRetry={onRetry} /> : <Table {...logs} />}
        </View>
      )}
      {count > 0 && (
        <View style={bottomButtonViewStyle}>
          <RuvoButton
            title={`Logout (${count} ${count === 1 ? 'Device' : 'Devices'})`}
            onPress={logs.logOutTicked}
            testID={TestIDType.Action + 'LogoutDevice'}
          />
        </View>
      )}
    </SafeAreaView>
  );
}

const Legend = () => (
  <View>
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.legend}>
      {Object.values(loginStatuses).map(({statusText, statusIcon, statusColor}) => (
        <View key={statusText} style={styles.status}>
          <RuvoIcon name={statusIcon} size={18} color={statusColor} />
          <Text style={TextStyle.REGULAR_MEDIUM}>{statusText}</Text>
        </View>
      ))}
    </ScrollView>
  </View>
);

/** Scrolls sideways as a whole; the rows scroll beneath the header. */
function Table({listProps, ticked, toggle, logOutOne}: ReturnType<typeof useDeviceLogs>) {
  const {data, keyExtractor, onLoadMore, ListFooterComponent} = listProps;
  // Centred across the whole table, the footer and the empty text would be out of sight.
  const inSight = {width: useWindowDimensions().width - 2 * MARGIN};

  return (
    <ScrollView horizontal style={styles.table} testID={TestIDType.View + 'DeviceTable'}>
      <View style={styles.columns}>
        <TableHeader />
        <RuvoFlatList
          {...{data, keyExtractor, onLoadMore}}
          renderItem={({item, index}) => (
            <LogsItem
              item={item}
              index={index}
              isSelected={ticked.includes(item)}
              onCheckboxPress={toggle}
              onLogoutPress={logOutOne}
            />
          )}
          ListFooterComponent={<View style={inSight}>{ListFooterComponent}</View>}
          ListEmptyComponent={
            <Text role="status" style={[styles.empty, inSight]}>
              No records to show.
            </Text>
          }
          testID={TestIDType.List + 'Devices'}
        />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: RuvoColor.WHITE},
  body: {flex: 1, paddingHorizontal: MARGIN},
  legend: {gap: 16},
  status: {flexDirection: 'row', alignItems: 'center', gap: 4},
  table: {...CardStyles.outlinedCard, flex: 1, marginVertical: MARGIN},
  columns: {width: TABLE_WIDTH},
  empty: {...textStyles.note, padding: 32, textAlign: 'center'},
});
