import { attempt, type Result } from "../../../lib/result";
import { diffPricing, isSameValue, layEdits } from "../../../pricing/pricing-changes";
import type { MasterSettings } from "../../../settings/master-settings";
import type { SavedChanges } from "../../../settings/operations";
import {
  loadMasterSettings,
  SAVE_FAILURE,
  saveMasterSettings,
} from "../../../settings/stored-settings";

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
  const { pricing, payment } = latest.data;
  return saveMasterSettings({
    ...(diffPricing(saved.pricing, edited.pricing).length > 0 && {
      pricing: layEdits(saved.pricing, edited.pricing, pricing),
    }),
    ...(!isSameValue(saved.payment, edited.payment) && {
      payment: layEdits(saved.payment, edited.payment, payment),
    }),
  });
}
