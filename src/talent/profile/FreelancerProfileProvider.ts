import {loadWhenNeeded} from '@/foundation/helpers/loadWhenNeeded';
import type {ProfileProps} from './profileContext';

/**
 * A freelancer's profile as an employer sees it: `sheet.open({content: <FreelancerProfileProvider Freelancer={…} />})`.
 * Several screens open it, so a static import would put all of it into the chunk that every signed-in start loads.
 */
export const FreelancerProfileProvider = loadWhenNeeded<ProfileProps>(
  async () => (await import('./ProfileSheet')).ProfileSheet,
);
