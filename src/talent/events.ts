import type {Tag} from '@/api/records/freelancers';

declare module '@/foundation/platform/appEvents' {
  interface AppEvents {
    /** A freelancer was added to the favourites or removed from them. */
    RefreshFavoriteFL: undefined;
    /** All tags that a freelancer carries now. */
    UpdateFLAssignedTags: {RuvoId: number; TagIds: Tag[]};
    /** A tag was renamed to `text`, or deleted if there is none. */
    UpdateFLTags: {id: number; text?: string; previousText: string};
  }
}
