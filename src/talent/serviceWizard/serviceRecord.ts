import type {PictureRecord} from '@/api/records/account';
import type {PublishedPortfolio, ServiceDetails, ServiceSave, StoredResume} from '@/api/records/profile';
import {isSameId} from '@/foundation/helpers/ids';
import {ALL_CATEGORIES} from '@/foundation/tables/categories';
import type {CategoryChoice} from '@/widgets/selection/selectionProps';
import type {SkillOption} from '@/widgets/selection/skillLists';

/** `value` is in months. */
export const durationDDItems = [
  {value: 3, label: '3 months minimum'},
  {value: 6, label: '6 months minimum'},
  {value: 12, label: '1 year minimum'},
  {value: 0, label: 'Ongoing'},
];
export type HiringDuration = (typeof durationDDItems)[number];

export type PortfolioChoice = PublishedPortfolio & {IsSelected?: boolean};

/** The service or dedicated resource that the wizard edits. */
export interface ServiceRecord extends CategoryChoice {
  /** The service's title, or a dedicated resource's job title. */
  Title: string;
  DedicatedResourceName: string;
  DescriptionHTML: string;
  DescriptionPlain: string;
  /** `IsLocal`: uploaded since the wizard was opened. */
  ResumeFile?: StoredResume & {IsLocal?: boolean};
  /** Dollar amounts, as typed. */
  HrlyRate: string;
  MinBudget: string;
  HiringDuration?: HiringDuration;
  /** A stored picture has only its URL; one uploaded since the wizard was opened has a `LocalPath`. */
  ImageDetails?: PictureRecord | {FilePath: string; LocalPath?: undefined};
  IsPublished?: boolean;
  ServiceID?: number;
}

export const emptyRecord: ServiceRecord = {
  Title: '',
  DedicatedResourceName: '',
  DescriptionHTML: '',
  DescriptionPlain: '',
  HrlyRate: '',
  MinBudget: '',
};

export function toServiceRecord(stored: ServiceDetails, ServiceID: number, forService: boolean): ServiceRecord {
  const record = {
    ...emptyRecord,
    Title: stored.ServiceName ?? '',
    DescriptionPlain: stored.Description ?? '',
    DescriptionHTML: stored.DescriptionHtml ?? '',
    Category: ALL_CATEGORIES.find(({Id}) => isSameId(Id, stored.CategoryID)),
    SubCategoryID: stored.SubCategoryID ?? undefined,
    HrlyRate: String(stored.MinRate ?? ''),
    ImageDetails: stored.ServiceCoverImage ? {FilePath: stored.ServiceCoverImage} : undefined,
    IsPublished: !!stored.IsPublished,
    ServiceID,
  };
  if (forService) return {...record, MinBudget: String(stored.MinBudget ?? '')};
  return {
    ...record,
    DedicatedResourceName: stored.DedicatedResourceName ?? '',
    ResumeFile: stored.ResumeFile ?? undefined,
    HiringDuration: durationDDItems.find(({value}) => value === stored.MinimumHiringDuration),
  };
}

export const pictureOf = ({ImageDetails}: ServiceRecord) => ImageDetails?.LocalPath || ImageDetails?.FilePath;

/** What the item is listed under. */
export const headlineOf = (record: ServiceRecord, forService: boolean) =>
  forService ? record.Title : record.DedicatedResourceName;

export const hasEntries = ({Title, DedicatedResourceName, DescriptionPlain, ResumeFile, ImageDetails}: ServiceRecord) =>
  !!(Title || DedicatedResourceName || DescriptionPlain || ResumeFile?.IsLocal || ImageDetails?.LocalPath);

export interface FinishedService {
  forService: boolean;
  serviceDetails: ServiceRecord;
  selectedSkills: SkillOption[];
  portfolios: PortfolioChoice[];
}

export function textToCheck({forService, serviceDetails, selectedSkills}: FinishedService) {
  const {DedicatedResourceName, Title, DescriptionPlain} = serviceDetails;
  const texts = [Title, DescriptionPlain.trim(), ...selectedSkills.map(({Key}) => Key)];
  return (forService ? texts : [DedicatedResourceName, ...texts]).join('  ');
}

function toThumbnail({ImageDetails}: ServiceRecord) {
  if (!ImageDetails?.LocalPath) return null;
  const {LocalPath: _, ...FileUploadDTO} = ImageDetails;
  return {FileUploadDTO};
}

interface SaveOptions {
  ruvoId: number;
  descriptionGroupID: number;
  resumeGroupId: number;
  /** False for "Save", which leaves a stored item as published or unpublished as it is. */
  publishes: boolean;
}

export function toServiceSave(
  {forService, serviceDetails: record, selectedSkills, portfolios}: FinishedService,
  {ruvoId, descriptionGroupID, resumeGroupId, publishes}: SaveOptions,
): ServiceSave {
  const DedicatedResource = {
    DedicatedResourceName: record.DedicatedResourceName,
    MinimumHiringDuration: record.HiringDuration?.value,
    AttachmentGroupId: resumeGroupId,
  };
  return {
    CategoryID: record.Category?.Id,
    Description: record.DescriptionPlain,
    DescriptionGroupID: descriptionGroupID,
    DescriptionHtml: record.DescriptionHTML,
    FreelancerID: ruvoId,
    IndustryIds: [],
    PortfolioIds: portfolios.filter(({IsSelected}) => IsSelected).map(({PortfolioID}) => PortfolioID),
    Rate: Number(record.HrlyRate),
    SaveAsDraft: !publishes && !record.IsPublished,
    ServiceName: record.Title,
    ServiceThumbnail: toThumbnail(record),
    Skills: selectedSkills.map(({Id, Key}) => ({key: Id < 0 ? -1 : Id, value: Key})),
    SubCategoryID: record.SubCategory?.Id,
    ...(forService ? {MinBudget: Number(record.MinBudget)} : {IsDedicatedResource: true, DedicatedResource}),
    ServiceID: record.ServiceID,
  };
}
