/*
 * Server calls with which staff find, open and change customers. Each hands its arguments to
 * `callOperation` with a fallback message; the two lookups are marked as reads, the two changes as
 * repeatable.
 */
import { callOperation } from "../platform/operations";
import type { CustomerChange, WalletAdjustment } from "./customer-record";

/** Searches all records. Needs at least 2 characters. */
export const adminSearch = (q: string) =>
  callOperation("adminSearch", { q }, { fallback: "Search failed. Try again.", isRead: true });

export const adminCustomer360 = (key: string) =>
  callOperation(
    "adminCustomer360",
    { key },
    { fallback: "Could not open this customer.", isRead: true },
  );

export const adminCustomerUpdate = (key: string, changes: CustomerChange) =>
  callOperation(
    "adminCustomerUpdate",
    { key, ...changes },
    { fallback: "Could not save.", isRepeatable: true },
  );

/**
 * `requestId` isn't filled in here: the caller has to make it and keep it for a second try.
 */
export const adminWalletAdjust = (adjustment: WalletAdjustment) =>
  callOperation("adminWalletAdjust", adjustment, {
    fallback: "Could not change the wallet.",
    isRepeatable: true,
  });
