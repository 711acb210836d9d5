import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {useSelector} from 'react-redux';
import {useRequest} from '@/api/hooks/useRequest';
import {sentCount} from '@/api/http/sentCount';
import {ProfileService} from '@/api/ProfileService';
import type {PublishedPortfolioPage} from '@/api/records/profile';
import {ChoiceRow} from '@/foundation/controls/fields/ChoiceRow';
import {Loader} from '@/foundation/controls/status/Loader';
import {LoadFailed} from '@/foundation/controls/status/LoadFailed';
import {TextLink} from '@/foundation/controls/buttons/TextLink';
import {isSameId} from '@/foundation/helpers/ids';
import {TestIDType} from '@/foundation/theme/constants';
import {selectUser} from '@/shell/store/slices';
import {rowStyles} from '@/widgets/selection/SelectionFrame';
import {useAddEditService} from './AddEditServiceProvider';
import type {PortfolioChoice} from './serviceRecord';
import {Field} from './stepParts';

/** A page counts only once it has arrived, so one that failed or was cancelled by leaving the step is asked for again. */
function usePortfolioPages() {
  const {RuvoID} = useSelector(selectUser);
  const {portfolios, setPortfolios, portfolioPaging, setPortfolioPaging} = useAddEditService();
  const {lastPage, total} = portfolioPaging;
  const [page, setPage] = useState(lastPage ? undefined : 1);

  function addPage({PublishedCount, PublishedPortfolios}: PublishedPortfolioPage) {
    const rows = PublishedPortfolios ?? [];
    const unlisted = sentCount(rows) - rows.length;
    setPortfolioPaging({lastPage: page!, total: (total || (PublishedCount ?? 0)) - unlisted});
    // The items that a stored service has attached are in the list already.
    setPortfolios((held) => [
      ...held,
      ...rows.filter((row) => !held.some(({PortfolioID}) => isSameId(PortfolioID, row.PortfolioID))),
    ]);
  }

  const request = useRequest((cancelToken) => ProfileService.getPortfolioList(RuvoID!, page!, 10, cancelToken), {
    deps: [page],
    enabled: !!page,
    onLoaded: addPage,
  });
  return {...request, hasMore: total > portfolios.length, loadMore: () => setPage(lastPage + 1)};
}

export function AttachPortfolio() {
  const {portfolios, setPortfolios} = useAddEditService();
  const {isLoading, error, reload, hasMore, loadMore} = usePortfolioPages();

  const toggle = ({PortfolioID}: PortfolioChoice) =>
    setPortfolios((rows) =>
      rows.map((row) => (row.PortfolioID === PortfolioID ? {...row, IsSelected: !row.IsSelected} : row)),
    );

  return (
    <View>
      {portfolios.length > 0 && (
        <Field title="Attach Portfolio" hint="Select Portfolio items to demonstrate candidate's work" />
      )}
      {portfolios.map((item) => (
        <ChoiceRow
          key={item.PortfolioID}
          kind="checkbox"
          title={item.PortfolioName ?? ''}
          isSelected={item.IsSelected}
          onPress={() => toggle(item)}
          style={rowStyles.row}
          textStyle={rowStyles.title}
          testID={`${TestIDType.CheckBox}Portfolio${item.PortfolioID}`}
        />
      ))}
      {isLoading ? (
        <Loader style={styles.loader} />
      ) : error ? (
        <LoadFailed error={error} onRetry={reload} />
      ) : (
        hasMore && <TextLink title="Load More" name="LoadMorePortfolio" onPress={loadMore} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({loader: {padding: 12}});
