/*
 * Pages through a freelancer's portfolios and lists them two to a row. The paged hook keeps single
 * portfolios while the list works on pairs, so a row index is doubled to get back to a place among
 * the portfolios. Pressing a card calls showPortfolioDetails from the profile context.
 */
import {View} from 'react-native';
import {FreelancersService} from '@/api/FreelancersService';
import {usePagedList} from '@/api/hooks/usePagedList';
import {hasFailed} from '@/api/http/clients';
import {unwrap} from '@/api/http/guards';
import {Skeleton} from '@/foundation/controls/status/Skeleton';
import {TestIDType} from '@/foundation/theme/constants';
import {CardStyles} from '@/foundation/theme/theme';
import {PORTFOLIO_TABKEY, useFreelancerProfile} from '../profile/profileContext';
import {SceneList} from '../profile/scenes';
import {inPairs} from '../shared/lists';
import {PortfolioRow} from './PortfolioRow';

export function PortfolioTab() {
  const {Freelancer, showPortfolioDetails} = useFreelancerProfile();
  const {items, listProps} = usePagedList(
    async (page, cancelToken) => {
      const answer = unwrap(await FreelancersService.getFreelancerPortfolio(Freelancer.RuvoId, page, cancelToken));
      // A failed answer is returned as it is; a good one is read, with missing Portfolios counted
      // as an empty page.
      return hasFailed(answer) ? answer : {items: answer.data.Portfolios ?? [], total: answer.data.TotalPortfolioCount};
    },
    {keyOf: (portfolio) => portfolio.PortfolioId, deps: [Freelancer.RuvoId]},
  );

  // Row 2 holds cards 4 and 5, so index * 2 is the place of its left card. The row takes its key
  // from that card because the right one is missing in the last row of an odd number.
  return (
    <SceneList
      tabKey={PORTFOLIO_TABKEY}
      data={inPairs(items)}
      keyExtractor={([left], index) => listProps.keyExtractor(left, index * 2)}
      paging={listProps}
      renderItem={({item, index}) => <PortfolioRow pair={item} firstIndex={index * 2} onPress={showPortfolioDetails} />}
      skeleton={<PortfoliosSkeleton />}
      emptyText="This freelancer has not uploaded any portfolios."
      testID={TestIDType.List + 'PFTab'}
    />
  );
}

/**
 * Both cards of a row are the same object with primary_key 1, the key that the three blocks inside
 * name.
 */
const PortfoliosSkeleton = () => (
  <View testID={TestIDType.View + 'LoaderPFTab'}>
    {[1, 2, 3].map((row) => (
      <Skeleton
        key={row}
        root={{flexDirection: 'row', gap: 8, marginBottom: 8}}
        levelone={Array(2).fill({
          attributes: {...CardStyles.outlinedCard, flex: 1, gap: 6, paddingBottom: 6},
          primary_key: 1,
        })}
        leveltwo={[
          {attributes: {height: 116}, belongs_to: 1},
          {attributes: {height: 19, marginHorizontal: 8}, belongs_to: 1},
          {attributes: {height: 19, width: '50%', marginHorizontal: 8}, belongs_to: 1},
        ]}
      />
    ))}
  </View>
);
