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

/** A member of the team and the devices that receive alerts. */
export type TeamAlertStaffRow = {
  uid: string;
  name: string;
  online: boolean;
  /** 0 for a member who was never online. */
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
  /** Finished tasks since midnight, and since Monday, in Bangladesh. */
  doneToday: number;
  doneWeek: number;
  /** This week's tasks by kind. */
  doneKinds: Record<string, number>;
  /** Number of devices that receive alerts. */
  devices: number;
  online: boolean;
  /** 0 for a member who was never online. */
  lastSeenMs: number;
};

export type TeamOverview = {
  /** Monday of this week, "YYYY-MM-DD". */
  week: string;
  /** Labels for the keys of `doneKinds`. */
  labels: Record<string, string>;
  rows: TeamOverviewRow[];
};

export type DeskChoice = { action: "setDesk"; uid: string; desk: DeskKey | "" };

/** Send a part only if something in it has changed, and then as a whole. */
export type MasterSettingsChange = {
  pricing?: MasterPricingConfig;
  payment?: PaymentDetails;
  /** As the page had read them: what another owner has changed since stays. */
  before?: { pricing: MasterPricingConfig; payment: PaymentDetails };
};

/** One line for each changed value. */
export type SavedChanges = { pricingChanges: string[]; paymentChanges: string[] };

/**
 * Status of the keys for outside services, without the keys themselves. `updatedAtMs` is 0 for a
 * missing key.
 */
export type SecretsStatus = {
  paymentSms: { set: boolean; last4: string; updatedAtMs: number };
  pathao: { set: boolean; storeId: string; sandbox: boolean; updatedAtMs: number };
  services: ServiceState[];
};

/** An outside service that the site uses. `problem` is empty while it works. */
export type ServiceState = { name: string; problem: string };

export type PathaoLogin = {
  clientId: string;
  clientSecret: string;
  username: string;
  password: string;
  storeId: string;
  /** True for the courier's test system. */
  sandbox: boolean;
};

/** Number of records of each kind. */
export type P2pCounts = Record<string, number>;

/**
 * State of the closed carrier service's old data. Times are 0 for steps that haven't happened.
 */
export type P2pArchiveState = {
  /** Where the server stores the latest backup. */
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
  /** The new backup; missing if it is too large to download. */
  json?: string;
};

export type StaffOperations = {
  /** For owners. Assigns a desk first, if the request has one. */
  teamOverview: (request: { action?: undefined } | DeskChoice) => TeamOverview;
  teamAlertStatus: (nothing: object) => { staff: TeamAlertStaffRow[] };
  /** Alerts the caller's own devices and returns their number. */
  sendTestAlert: (nothing: object) => { devices: number };
  adminSearch: (search: { q: string }) => AdminSearchResult;
  adminCustomer360: (customer: { key: string }) => Customer360;
  /** `tags` replaces the whole list; `note` is added. */
  adminCustomerUpdate: (change: { key: string } & CustomerChange) => { ok: true };
  /** For owners. Returns the new balance. */
  adminWalletAdjust: (adjustment: WalletAdjustment) => {
    ok: true;
    balanceBdt: number;
    /** True when this request id was used before, for a different change. */
    isEarlier?: boolean;
  };
  adminModerate: (step: ModerationStep) => { ok: true };
  adminDealAlertsOverview: (nothing: object) => DealAlertsOverview;
  adminSaveMasterSettings: (change: MasterSettingsChange) => SavedChanges;
  adminSecretsStatus: (nothing: object) => SecretsStatus;
  /** Returns the new key, which can't be read again later. */
  adminRotatePaymentSmsKey: (nothing: object) => { webhookUrl: string };
  adminSavePathao: (login: PathaoLogin) => void;
  p2pArchive: (step: P2pArchiveStep) => P2pArchiveAnswer;
};
