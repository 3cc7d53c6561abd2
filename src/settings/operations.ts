import type { MasterPricingConfig } from "../pricing/master-pricing";
import type { PaymentDetails } from "./master-settings";

/** Each part is sent whole, and only when something in it has changed. */
export type MasterSettingsChange = { pricing?: MasterPricingConfig; payment?: PaymentDetails };

/** One line for each value that is another one now. */
export type SavedChanges = { pricingChanges: string[]; paymentChanges: string[] };

export type SettingsOperations = {
  adminSaveMasterSettings: (change: MasterSettingsChange) => SavedChanges;
};
