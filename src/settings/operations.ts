import type { MasterPricingConfig } from "../pricing/master-pricing";
import type { PaymentDetails } from "./master-settings";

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

export type SettingsOperations = {
  adminSaveMasterSettings: (change: MasterSettingsChange) => SavedChanges;
  adminSecretsStatus: (nothing: object) => SecretsStatus;
  /** The answer holds the new key, which is told this once. */
  adminRotatePaymentSmsKey: (nothing: object) => { webhookUrl: string };
  adminSavePathao: (login: PathaoLogin) => void;
  p2pArchive: (step: P2pArchiveStep) => P2pArchiveAnswer;
};
