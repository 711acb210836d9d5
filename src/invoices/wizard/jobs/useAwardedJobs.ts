import {CreateInvoiceService} from '@/api/CreateInvoiceService';
import {mapRows, usePagedList} from '@/api/hooks/usePagedList';
import {hasFailed} from '@/api/http/clients';
import {prepareAwardedProject} from './prepareAwardedProject';

/** The pages of the jobs that the freelancer was hired for, by one employer or by all. */
export const useAwardedJobs = (sort: number, employerID?: number) =>
  usePagedList(
    async (page, cancelToken) => {
      const answer = await CreateInvoiceService.getAwardedProjects(sort, page, {employerID}, cancelToken);
      if (hasFailed(answer)) return answer;
      const {AwardedProjects, TotalPages} = answer.data;
      return {items: mapRows(AwardedProjects, prepareAwardedProject), totalPages: TotalPages};
    },
    {keyOf: ({ProjectID}) => String(ProjectID), deps: [sort, employerID]},
  );
