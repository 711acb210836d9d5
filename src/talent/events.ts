import type {Tag} from '@/api/records/freelancers';
import type {summarizeUpdate} from './editProfileOverview/overviewUpdate';

declare module '@/foundation/platform/appEvents' {
  interface AppEvents {
    /** A freelancer was added to the favourites or removed from them. */
    RefreshFavoriteFL: undefined;
    /** All tags that a freelancer carries now. */
    UpdateFLAssignedTags: {RuvoId: number; TagIds: Tag[]};
    /** A tag was renamed to `text`, or deleted if there is none. */
    UpdateFLTags: {id: number; text?: string; previousText: string};
    /** The user tried to dismiss the sheet that edits a text of the overview; it knows whether that would lose changes. */
    CloseConfirmInputComponent: undefined;
    /** The freelancer saved their overview (1), a service (2) or a dedicated resource (3). Nothing listens to it. */
    UpdateEditProfile: {type: 1; data?: ReturnType<typeof summarizeUpdate>} | {type: 2 | 3};
  }
}
