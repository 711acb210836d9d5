import {navigate} from '@/foundation/platform/navigation';
import {settings} from '@/foundation/platform/settings';

export type WorkRoomPage = '' | '/status' | '/tasks' | '/files';

export const openWorkRoom = (jobId: number, title: string | null, page: WorkRoomPage) =>
  navigate('WorkRoom', {
    workRoomURl: `${settings.BASE}/workroom/${encodeURIComponent(jobId)}${page}`,
    projectTitle: title ?? '',
    JobId: jobId,
  });
