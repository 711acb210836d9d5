import type {PictureRecord} from './account';
import type {Nullable} from './answers';

/** A file inside a JSON body: `key` is its name, `value` its content in Base64. */
export interface FilePair {
  key: string;
  value: string;
}

export interface StaffEntry {
  Picture: FilePair;
  Name: string;
  Title: string;
  Resume?: FilePair;
}

/** An absent key means that the value has not changed. */
export interface ProfileOverviewUpdate {
  ScreenName: string;
  FreelancerID: number;
  IsCompany: boolean;
  Tagline?: string;
  BioOrAboutCompany?: string;
  WorkTerm?: string;
  /** The server's spelling. Empty clears the year. */
  OpratingSince?: number | string;
  FeaturedStaff?: StaffEntry[];
  DeletedStaffMember?: number[];
  UpdatedFeaturedStaff?: (Partial<StaffEntry> & {staffID: number})[];
}

export interface PublishedPortfolio extends Nullable<{PortfolioName: string; PortfolioCoverImage: string}> {
  PortfolioID: number;
}

export type PublishedPortfolioPage = Nullable<{PublishedCount: number; PublishedPortfolios: PublishedPortfolio[]}>;

export type StoredResume = Nullable<{FileID: number; FileName: string; FileURL: string}>;

/** A service or a dedicated resource, as its owner reads it. */
export type ServiceDetails = Nullable<{
  ServiceName: string;
  Description: string;
  DescriptionHtml: string;
  CategoryID: number;
  SubCategoryID: number;
  MinRate: number;
  MinBudget: number;
  ServiceCoverImage: string;
  IsPublished: boolean;
  /** Every skill that the freelancer typed has the `ID` -1. */
  Skills: {ID: number; Name: string | null}[];
  PortfolioDetails: PublishedPortfolio[];
  DedicatedResourceName: string;
  /** In months; 0 is ongoing. */
  MinimumHiringDuration: number;
  ResumeFile: StoredResume;
}>;

export interface ServiceSave {
  CategoryID?: number;
  Description: string;
  DescriptionGroupID: number;
  DescriptionHtml: string;
  FreelancerID: number;
  IndustryIds: [];
  PortfolioIds: number[];
  Rate: number;
  SaveAsDraft: boolean;
  ServiceName: string;
  /** Null keeps the stored picture. */
  ServiceThumbnail: {FileUploadDTO: Omit<PictureRecord, 'LocalPath'>} | null;
  Skills: {key: number; value: string}[];
  SubCategoryID?: number;
  MinBudget?: number;
  IsDedicatedResource?: true;
  /** An empty group keeps the stored resume. */
  DedicatedResource?: {DedicatedResourceName: string; MinimumHiringDuration?: number; AttachmentGroupId: number};
  ServiceID?: number;
}
