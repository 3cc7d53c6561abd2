import { doc, serverTimestamp } from "firebase/firestore";
import type { Result } from "../../lib/result";
import { auth, db } from "../../platform/handles";
import { logAdminActivity } from "../../staff/activity";
import { saveAndLog } from "../save-and-log";

/** What each document's save is called: in the audit log, in the activity log, and on the page. */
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

export type PriceDocument = keyof typeof SAVES;

/** Saves one of the older price documents, `config/{name}`, and tells both logs. */
export async function savePrices(name: PriceDocument, prices: object): Promise<Result> {
  const { audit, activity, failure } = SAVES[name];
  const record = doc(db, "config", name);
  const updatedAt = serverTimestamp();
  const updatedBy = auth.currentUser?.uid ?? "unknown";
  const isPlatform = name === "pricing";
  const saved = await saveAndLog(
    (write) =>
      isPlatform
        ? write.set(record, { ...prices, updatedAt }, { merge: true })
        : write.set(record, { ...prices, updatedAt, updatedBy }),
    { tag: `[older prices] ${name} could not be saved:`, fallback: failure },
    {
      type: "pricing_update",
      action: audit,
      ...(!isPlatform && { resourceId: name }),
      details: prices,
    },
  );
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
