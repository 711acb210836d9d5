import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {RuvoFlatList} from '@/foundation/controls/lists/RuvoFlatList';
import {RuvoTabView} from '@/foundation/controls/tabs/RuvoTabView';
import {TestIDType} from '@/foundation/theme/constants';
import {CommonStyles, LoaderStyle, RuvoColor, TextStyle} from '@/foundation/theme/theme';
import type {ApplicantInfo, ApplicantLists} from './applicants';
import {ApplicantsItem} from './ApplicantsItem';

const renderApplicant = ({item, index}: {item: ApplicantInfo; index: number}) => (
  <ApplicantsItem applicant={item} isFirst={index === 0} />
);

/** A sheet with everybody who quoted on a job or was invited to it. */
export function QuoteApplicantsPopup({allApplicants}: {allApplicants: ApplicantLists}) {
  const {bottom} = useSafeAreaInsets();
  const [tab, setTab] = useState(0);
  return (
    <View style={styles.sheet}>
      <Text role="heading" style={styles.title}>
        Applicants
      </Text>
      <RuvoTabView
        activeTabIndex={tab}
        routes={allApplicants.map(({key, name, applicants}) => ({
          key,
          title: `${name} (${applicants.length}) `,
          testID: TestIDType.Tab + key,
        }))}
        onTabPressed={setTab}
        borderBottomWidth={0}
        marginBottom={4}
      />
      <View style={CommonStyles.flex}>
        <RuvoFlatList
          // Remounting resets the scroll position when the tab changes.
          key={tab}
          data={allApplicants[tab].applicants}
          renderItem={renderApplicant}
          ListEmptyComponent={
            <View style={LoaderStyle}>
              <Text style={styles.empty}>No results found!</Text>
            </View>
          }
          paddingBottom={bottom + 20}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {flex: 1, paddingTop: 24},
  title: {...TextStyle.BOLD_XLARGE, paddingHorizontal: 16, paddingBottom: 12},
  empty: {...TextStyle.REGULAR_MEDIUM, color: RuvoColor.GREY400},
});
