import type { MasterPricingConfig } from "../pricing/master-pricing";
import type {
  AdminSearchResult,
  Customer360,
  CustomerChange,
  WalletAdjustment,
} from "./customer-record";
import type { DeskKey } from "./desk-keys";
import type { PaymentDetails } from "./master-settings";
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

/** Each part is sent whole, and only when something in it has changed. */
export type MasterSettingsChange = { pricing?: MasterPricingConfig; payment?: PaymentDetails };

/** One line for each value that is another one now. */
export type SavedChanges = { pricingChanges: string[]; paymentChanges: string[] };

/** What may be told of the keys of outside services. `updatedAtMs` is 0 for one that isn't set. */
export type SecretsStatus = {
  paymentSms: { set: boolean; last4: string; updatedAtMs: number };
  pathao: { set: boolean; storeId: string; sandbox: boolean; updatedAtMs: number };
};

export type PathaoLogin = {
  clientId: string;
  clientSecret: string;
  username: string;
  password: string;
  storeId: string;
  /** It is for the courier's test system. */
  sandbox: boolean;
};

/** How many records there are, or were, of each kind. */
export type P2pCounts = Record<string, number>;

/** What has become of the closed carrier service's data; times are 0 for what hasn't happened. */
export type P2pArchiveState = {
  /** Where the server keeps the last backup. */
  backupPath: string;
  backupAtMs: number;
  backupBytes: number;
  backupCounts: P2pCounts;
  deletedAtMs: number;
  deletedCounts: P2pCounts;
};

export type P2pArchiveStep = { op: "status" | "backup" | "delete"; confirm?: string };

export type P2pArchiveAnswer = {
  state: P2pArchiveState;
  /** The new backup, unless it is too big to hand over. */
  json?: string;
};

export type StaffOperations = {
  /** For owners: how the team stands, after choosing a member's desk when one is given. */
  teamOverview: (request: { action?: undefined } | DeskChoice) => TeamOverview;
  teamAlertStatus: (nothing: object) => { staff: TeamAlertStaffRow[] };
  /** Sends an alert to the caller's own devices; answers how many there are. */
  sendTestAlert: (nothing: object) => { devices: number };
  adminSearch: (search: { q: string }) => AdminSearchResult;
  adminCustomer360: (customer: { key: string }) => Customer360;
  /** `tags` is the whole new list, `note` one more. */
  adminCustomerUpdate: (change: { key: string } & CustomerChange) => { ok: true };
  /** For owners; answers what the pocket holds now. */
  adminWalletAdjust: (adjustment: WalletAdjustment) => {
    ok: true;
    balanceBdt: number;
    /** An earlier try had gone through, which wanted something else. */
    isEarlier?: boolean;
  };
  adminModerate: (step: ModerationStep) => { ok: true };
  adminDealAlertsOverview: (nothing: object) => DealAlertsOverview;
  adminSaveMasterSettings: (change: MasterSettingsChange) => SavedChanges;
  adminSecretsStatus: (nothing: object) => SecretsStatus;
  /** The answer holds the new key, which is told this once. */
  adminRotatePaymentSmsKey: (nothing: object) => { webhookUrl: string };
  adminSavePathao: (login: PathaoLogin) => void;
  p2pArchive: (step: P2pArchiveStep) => P2pArchiveAnswer;
};
