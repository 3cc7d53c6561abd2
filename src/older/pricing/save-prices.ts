/*
 * Saves an edit to a price document and records it in two logs. The shared save function gets the
 * path, the reader and the audit entry, and the activity entry follows only after success. The
 * texts for each document come from one table, and the caller gets the result of the save either
 * way.
 */
import type { Edit } from "../../lib/record-edit";
import type { Result } from "../../lib/result";
import { auth } from "../../platform/handles";
import { logAdminActivity } from "../../staff/activity";
import { saveSettingsAndLog } from "../save-and-log";

/** The names of each document's save in the audit log, in the activity log and on the page. */
const SAVES = {
  pricing: {
    audit: "Updated platform pricing configuration",
    activity: "Platform pricing configuration updated",
    failure: "Error updating pricing",
  },
  itemPricing: {
    audit: "Item pricing updated",
    activity: "Item pricing updated",
    failure: "Error saving item pricing",
  },
  pricingTiers: {
    audit: "Category pricing (v2) updated",
    activity: "Category pricing (v2) updated",
    failure: "Error saving category pricing",
  },
  travelerEarnings: {
    audit: "Traveler earnings updated",
    activity: "Traveler earnings updated",
    failure: "Error saving traveler earnings",
  },
  tripCustomerPricing: {
    audit: "Trip customer pricing updated",
    activity: "Customer trip pricing updated",
    failure: "Error saving customer trip pricing",
  },
  weightPricing: {
    audit: "Weight & size pricing updated",
    activity: "Weight & size pricing updated",
    failure: "Error saving weight & size pricing",
  },
};

/**
 * Taken from the table, so a document name without its texts does not compile.
 */
export type PriceDocument = keyof typeof SAVES;

/**
 * Saves changes to one of the older price documents, `config/{name}`, and adds them to both logs.
 */
export async function savePrices<T extends object>(
  name: PriceDocument,
  read: (stored: unknown) => T,
  edit: Edit<T>,
): Promise<Result> {
  const { audit, activity, failure } = SAVES[name];
  // The platform document differs from the others: its save passes no updatedBy, and its audit
  // entry has no resourceId. Spreading false adds nothing, so these fields are absent and not
  // undefined.
  const isPlatform = name === "pricing";
  const saved = await saveSettingsAndLog(
    {
      path: `config/${name}`,
      read,
      ...(!isPlatform && { updatedBy: auth.currentUser?.uid ?? "unknown" }),
    },
    edit,
    { tag: `[older prices] ${name} could not be saved:`, fallback: failure },
    (prices) => ({
      type: "pricing_update",
      action: audit,
      ...(!isPlatform && { resourceId: name }),
      details: prices,
    }),
  );
  // Keeps a failed save out of the activity log. The call is not awaited, so the caller gets the
  // result without waiting for it.
  if (saved.ok) {
    logAdminActivity({
      action: "pricing.updated",
      entityType: "config",
      entityId: name,
      summary: activity,
    });
  }
  return saved;
}
