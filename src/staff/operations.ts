import type { AdminSearchResult, Customer360, WalletAdjustment } from "./customer-record";
import type { DeskKey } from "./desk-keys";
import type { DealAlertsOverview, ModerationStep } from "./moderation";

/** A member of the team, with the devices that alerts reach. */
export type TeamAlertStaffRow = {
  uid: string;
  name: string;
  online: boolean;
  /** 0 for somebody who has never been seen. */
  lastSeenMs: number;
  devices: number;
  android: number;
  ios: number;
  web: number;
};

export type TeamOverviewRow = {
  uid: string;
  /** May be empty. */
  name: string;
  email: string;
  shortId: string;
  status: string;
  /** Empty while the member chooses. */
  desk: DeskKey | "";
  /** Finished pieces of work: since midnight, and since Monday, in Bangladesh. */
  doneToday: number;
  doneWeek: number;
  /** This week's, kind by kind. */
  doneKinds: Record<string, number>;
  /** How many of the member's devices alerts reach. */
  devices: number;
  online: boolean;
  /** 0 for somebody who has never been seen. */
  lastSeenMs: number;
};

/** What the team does at this moment; the owners aren't counted. */
export type TeamOverview = {
  /** The Monday on which the week began, "YYYY-MM-DD". */
  week: string;
  /** What the kinds of work are called. */
  labels: Record<string, string>;
  rows: TeamOverviewRow[];
};

export type DeskChoice = { action: "setDesk"; uid: string; desk: DeskKey | "" };

export type StaffOperations = {
  /** For owners: how the team stands, after choosing a member's desk when one is given. */
  teamOverview: (request: { action?: undefined } | DeskChoice) => TeamOverview;
  teamAlertStatus: (nothing: object) => { staff: TeamAlertStaffRow[] };
  /** Sends an alert to the caller's own devices; answers how many there are. */
  sendTestAlert: (nothing: object) => { devices: number };
  adminSearch: (search: { q: string }) => AdminSearchResult;
  adminCustomer360: (customer: { key: string }) => Customer360;
  /** `tags` is the whole new list, `note` one more. */
  adminCustomerUpdate: (change: { key: string; tags?: string[]; note?: string }) => { ok: true };
  /** For owners; answers what the pocket holds now. */
  adminWalletAdjust: (adjustment: WalletAdjustment) => {
    ok: true;
    balanceBdt: number;
    /** An earlier try had gone through, which wanted something else. */
    isEarlier?: boolean;
  };
  adminModerate: (step: ModerationStep) => { ok: true };
  adminDealAlertsOverview: (nothing: object) => DealAlertsOverview;
};
