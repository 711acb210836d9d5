import {nameOf} from '@/api/FilesService';
import type {ProfileOverviewUpdate} from '@/api/records/profile';
import {readAsBase64} from '@/foundation/platform/fileContent';
import type {PickedFile} from '@/foundation/platform/filePart';
import {
  aboutText,
  toDraft,
  type OverviewDraft,
  type ProfileOverviewParams,
  type TeamMemberDraft,
} from './overviewDraft';

// Unchanged values are `undefined` here, which JSON leaves out.

const ifChanged = (typed: string, stored: string) => (typed.trim() === stored ? undefined : typed.trim());
const unlessEmpty = <Item>(list: Item[]) => (list.length ? list : undefined);

const toFilePair = async (file: PickedFile) => ({key: nameOf(file), value: await readAsBase64(file.uri)});
const ifPicked = (file?: PickedFile, stored?: PickedFile) =>
  file && file.uri !== stored?.uri ? toFilePair(file) : undefined;

/** Reads one file at a time: each is held in memory as a whole. */
async function teamChanges(team: TeamMemberDraft[], storedTeam: TeamMemberDraft[]) {
  const updated = [];
  for (const member of team) {
    const stored = storedTeam.find(({key}) => key === member.key);
    if (!stored) continue;
    const change = {
      Name: ifChanged(member.Name, stored.Name),
      Title: ifChanged(member.Title, stored.Title),
      Picture: await ifPicked(member.Image, stored.Image),
      Resume: await ifPicked(member.Resume, stored.Resume),
    };
    if (Object.values(change).some((value) => value !== undefined)) updated.push({...change, staffID: stored.ID!});
  }

  const added = [];
  for (const {Name, Title, Image, Resume} of team.filter(({ID}) => ID === undefined)) {
    const Picture = await toFilePair(Image!);
    added.push({Picture, Name: Name.trim(), Title: Title.trim(), Resume: await ifPicked(Resume)});
  }

  const removed = storedTeam.filter((stored) => !team.some(({key}) => key === stored.key));
  return {
    FeaturedStaff: unlessEmpty(added),
    DeletedStaffMember: unlessEmpty(removed.map(({ID}) => ID!)),
    UpdatedFeaturedStaff: unlessEmpty(updated),
  };
}

/** What differs from the stored overview. Rejects if a picked file can't be read. */
export async function buildOverviewUpdate(
  draft: OverviewDraft,
  params: ProfileOverviewParams,
  FreelancerID: number,
): Promise<ProfileOverviewUpdate> {
  const stored = toDraft(params);
  const about = aboutText(draft);
  const update = {
    ScreenName: params.ScreenName,
    FreelancerID,
    IsCompany: draft.isCompany,
    Tagline: ifChanged(draft.tagline, stored.tagline),
    BioOrAboutCompany: draft.isCompany === stored.isCompany ? ifChanged(about, aboutText(stored)) : about.trim(),
    WorkTerm: ifChanged(draft.workTerms, stored.workTerms),
  };
  if (!draft.isCompany) return update;
  return {
    ...update,
    OpratingSince: String(draft.operatingSince) === String(stored.operatingSince) ? undefined : draft.operatingSince,
    ...(await teamChanges(draft.team, stored.team)),
  };
}

/** For listeners of `UpdateEditProfile`. After a change of the team they get nothing: only the server knows its ids. */
export function summarizeUpdate(update: ProfileOverviewUpdate) {
  if (update.FeaturedStaff || update.DeletedStaffMember || update.UpdatedFeaturedStaff) return undefined;
  const {IsCompany, Tagline, BioOrAboutCompany, WorkTerm, OpratingSince} = update;
  return {IsCompany, Tagline, BioOrAboutCompany, WorkTerm, OperatingSince: OpratingSince};
}
