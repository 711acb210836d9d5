import type {PushNotificationData} from './notifications/PushNotificationData';

declare module '@/foundation/platform/appEvents' {
  interface AppEvents {
    /** The banned or the SMS-blocked countries could not be loaded: no use waiting for them. */
    CountryListUnavailable: undefined;
    HideBottomSheet: undefined;
    IsUpdateMandatory: undefined;
    /** The user has answered the screen that asks for the notification permission. */
    NotificationResolver: undefined;
    OpenAlertBottomSheet: undefined;
    /** False hides the tab bar. */
    showHideToolbar: boolean;
    ShowSnackBar: string;

    // Fired when a push message arrives or its notification is tapped. The areas listen.
    OnEditJobRejected: {JobId: number; JobTitle?: string; JobType?: number; RejectionId: number};
    OnFoundMatchedJobs: undefined;
    OnInvited: undefined;
    OnJobDetails: PushNotificationData;
    OnNewMessage: PushNotificationData;
    OnQuoteUpdates: PushNotificationData;
    ResetCashAccount: undefined;
    UpdateMessageList: undefined;
    /** The page that the open work room should show. It can be another job's, so it comes with that job's title. */
    UpdateWorkRoom: {workRoomURl: string; projectTitle: string};
  }

  interface AppEventResults {
    IsUpdateMandatory: boolean;

    // True: the screen shows the push message itself, so no notification is needed while it is in front.
    OnJobDetails: boolean;
    OnNewMessage: boolean;
    OnQuoteUpdates: boolean;
  }
}
