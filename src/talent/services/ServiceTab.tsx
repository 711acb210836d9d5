import {FreelancersService} from '@/api/FreelancersService';
import {usePagedList} from '@/api/hooks/usePagedList';
import {hasFailed} from '@/api/http/clients';
import {unwrapList} from '@/api/http/guards';
import {TestIDType} from '@/foundation/theme/constants';
import {SERVICE_TABKEY, useFreelancerProfile} from '../profile/profileContext';
import {SceneList} from '../profile/scenes';
import {ServiceCard, ServicesSkeleton} from './ServiceCard';

export function ServiceTab() {
  const {Freelancer, totalServices, showServiceDetails} = useFreelancerProfile();
  const {items, listProps} = usePagedList(
    async (page, cancelToken) => {
      const answer = unwrapList(await FreelancersService.getFreelancerServices(Freelancer.RuvoId, page, cancelToken));
      // The total may arrive after this page, so it is checked when the user reaches the end.
      return hasFailed(answer) ? answer : {items: answer.data, hasMore: true};
    },
    {keyOf: (service) => service.ServiceId, deps: [Freelancer.RuvoId]},
  );

  return (
    <SceneList
      tabKey={SERVICE_TABKEY}
      data={items}
      keyExtractor={listProps.keyExtractor}
      paging={{...listProps, onLoadMore: () => items.length < totalServices && listProps.onLoadMore()}}
      renderItem={({item, index}) => <ServiceCard service={item} index={index} onPress={showServiceDetails} />}
      skeleton={<ServicesSkeleton />}
      emptyText="This freelancer has not added any services."
      testID={TestIDType.List + 'SRTab'}
    />
  );
}
