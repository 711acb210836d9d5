import type {Nullable} from '@/api/records/answers';
import type {PickedFile} from '@/foundation/platform/filePart';

export type StoredTeamMember = {ID: number} & Nullable<{
  Name: string;
  Title: string;
  ImagePath: string;
  ResumePath: string;
}>;

/** The stored overview. */
export type ProfileOverviewParams = {ScreenName: string} & Nullable<{
  IsCompany: boolean;
  Tagline: string;
  BioOrAboutCompany: string;
  WorkTerm: string;
  /** The server's spelling. */
  OpratingSince: number | string;
  TeamMember: StoredTeamMember[];
}>;

export interface TeamMemberDraft {
  /** Identifies the member while editing; a new one has no `ID` yet. */
  key: string;
  ID?: number;
  Name: string;
  Title: string;
  /** A stored file has only its URL; a picked one has a local `uri` and a name. */
  Image?: PickedFile;
  Resume?: PickedFile;
}

/** The texts are held as typed, and trimmed only for the save. */
export interface OverviewDraft {
  isCompany: boolean;
  tagline: string;
  /** An individual's text. It is kept apart from a company's, so that switching the account type loses neither. */
  bio: string;
  companyHistory: string;
  operatingSince: number | string;
  workTerms: string;
  team: TeamMemberDraft[];
}

const storedFile = (uri?: string | null) => (uri ? {uri} : undefined);

export function toDraft(stored: ProfileOverviewParams): OverviewDraft {
  const about = stored.BioOrAboutCompany ?? '';
  return {
    isCompany: !!stored.IsCompany,
    tagline: stored.Tagline ?? '',
    bio: stored.IsCompany ? '' : about,
    companyHistory: stored.IsCompany ? about : '',
    operatingSince: stored.OpratingSince || '',
    workTerms: stored.WorkTerm ?? '',
    team: (stored.TeamMember ?? []).map(({ID, Name, Title, ImagePath, ResumePath}) => ({
      key: String(ID),
      ID,
      Name: Name ?? '',
      Title: Title ?? '',
      Image: storedFile(ImagePath),
      Resume: storedFile(ResumePath),
    })),
  };
}

/** The bio or the company history, whichever the account type shows. */
export const aboutText = (draft: OverviewDraft) => (draft.isCompany ? draft.companyHistory : draft.bio);

export function checkBio(text: string) {
  if (!text) return 'This field is required';
  if (text.length < 300) return 'Minimum 300 characters';
}

/** An individual's team is neither shown nor sent. */
export const lacksMemberName = ({isCompany, team}: OverviewDraft) => isCompany && team.some(({Name}) => !Name);

export const textToCheck = (draft: OverviewDraft) =>
  [aboutText(draft).trim(), draft.tagline, draft.workTerms].filter(Boolean).join('  ');

/** The account type and the year are quickly chosen again. */
export const hasNewContent = (draft: OverviewDraft, stored: OverviewDraft) =>
  (['tagline', 'bio', 'companyHistory', 'workTerms', 'team'] as const).some((field) => draft[field] !== stored[field]);
