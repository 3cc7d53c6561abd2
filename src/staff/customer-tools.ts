import { callOperation } from "../platform/operations";
import type { CustomerChange, WalletAdjustment } from "./customer-record";

/** Looks for a text in everything; 2 characters at least. */
export const adminSearch = (q: string) =>
  callOperation("adminSearch", { q }, { fallback: "Search failed. Try again." });

export const adminCustomer360 = (key: string) =>
  callOperation("adminCustomer360", { key }, { fallback: "Could not open this customer." });

/** Changes a customer's tags, adds a note, or both. */
export const adminCustomerUpdate = (key: string, changes: CustomerChange) =>
  callOperation(
    "adminCustomerUpdate",
    { key, ...changes },
    { fallback: "Could not save.", isRepeatable: true },
  );

export const adminWalletAdjust = (adjustment: WalletAdjustment) =>
  callOperation("adminWalletAdjust", adjustment, { fallback: "Could not change the wallet." });
