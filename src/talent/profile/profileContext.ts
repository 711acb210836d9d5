import {createContext, use, type ReactNode} from 'react';
import type {
  FreelancerProfileDetails,
  FreelancerServiceItem,
  PortfolioSummary,
  ProfileFeedback,
} from '@/api/records/freelancers';
import type {BottomSheet} from '@/foundation/overlays/host';
import type {useSnackBar} from '@/foundation/overlays/SnackBar';

/** What the opener knows about a freelancer. The sheet shows it at once and fills the gaps from the details. */
export interface FreelancerProfile {
  RuvoId: number;
  ScreenName: string;
  Thumbnail?: string | null;
  /** "City, Country" */
  Location?: string | null;
  MembershipType?: string | null;
  /** Earnings of the last 12 months, in dollars. */
  Revenue12?: number | null;
  /** Positive feedback of the last 12 months, in percent. */
  AvgFeedback12?: number | null;
}

export interface ProfileProps {
  Freelancer: FreelancerProfile;
  /** Opened from "My Favorites". */
  FromFavorite?: boolean;
}

export const SERVICE_TABKEY = 0;
export const PORTFOLIO_TABKEY = 1;
export const PERFORMANCE_TABKEY = 2;
export const ABOUT_TABKEY = 3;

export type SnackBar = ReturnType<typeof useSnackBar>;

export interface Profile {
  Freelancer: FreelancerProfile;
  /** Absent until loaded, and if that failed. */
  freelancerDetails?: FreelancerProfileDetails;
  setFreelancersDetails: (change: (details: FreelancerProfileDetails) => FreelancerProfileDetails) => void;
  toggleFavorite: () => void;

  /** Only the About tab's answer has this number, which the Services tab needs for paging. 0 until then. */
  totalServices: number;
  setTotalServices: (count: number) => void;

  /** The pages loaded so far, shared by the Performance tab and the reviews of a service. */
  freelancerFeedbacks: {LstFeedbacks: ProfileFeedback[]; TotalFeedbackCount: number};
  isLoadingFreelancerFeedbacks: boolean;
  /** The error text when the first page failed to load. */
  feedbacksError?: string;
  /** Requests the next page, or the one that failed. */
  getFreelancerFeedbacks: () => void;

  /** Each opens an overlay, or closes it when called without an argument. */
  showServiceDetails: (service?: FreelancerServiceItem) => void;
  showPortfolioDetails: (portfolio?: PortfolioSummary) => void;

  showGetAQuoteAction: (isRehire: boolean, sheet: BottomSheet, snackBar: SnackBar) => void;
  /** The action bar of the profile and of both overlays. */
  getGetAQuoteRehireButtons: (
    details: FreelancerProfileDetails | undefined,
    sheet: BottomSheet,
    snackBar: SnackBar,
  ) => ReactNode;
  /** Closes the whole profile. */
  close: () => void;
}

export const FreelancerProfileContext = createContext<Profile | undefined>(undefined);

/** Only valid inside `FreelancerProfileProvider`, including the sheets that it opens. */
export const useFreelancerProfile = () => use(FreelancerProfileContext)!;
