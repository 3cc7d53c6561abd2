import { attempt, type Result } from "../../../lib/result";
import { diffPricing, isSameValue, mergeEdits } from "../../../pricing/pricing-changes";
import type { MasterSettings } from "../../../staff/master-settings";
import type { SavedChanges } from "../../../staff/operations";
import {
  loadMasterSettings,
  SAVE_FAILURE,
  saveMasterSettings,
} from "../../../staff/stored-settings";

export type EditedSettings = Pick<MasterSettings, "pricing" | "payment">;

/** Saves what was edited since `saved` was read, and keeps what another owner has saved since then. */
export async function saveEdits(
  saved: EditedSettings,
  edited: EditedSettings,
): Promise<Result<SavedChanges>> {
  const latest = await attempt(loadMasterSettings, {
    tag: "[master settings] reading before a save failed:",
    fallback: SAVE_FAILURE,
  });
  if (!latest.ok) return latest;
  const before = latest.data;
  const pricing = mergeEdits(saved.pricing, edited.pricing, before.pricing);
  const payment = mergeEdits(saved.payment, edited.payment, before.payment);
  const answer = await saveMasterSettings({
    ...(diffPricing(saved.pricing, edited.pricing).length > 0 && { pricing }),
    ...(!isSameValue(saved.payment, edited.payment) && { payment }),
  });
  if (!answer.ok || Object.values(answer.data).flat().length > 0) return answer;
  // Sent again after its answer got lost, a change finds nothing more to do.
  return {
    ok: true,
    data: {
      pricingChanges: diffPricing(before.pricing, pricing),
      paymentChanges: diffPricing(before.payment, payment),
    },
  };
}
