import type { Result } from "../../../lib/result";
import { diffPricing, isSameValue } from "../../../pricing/pricing-changes";
import type { MasterSettings } from "../../../staff/master-settings";
import type { SavedChanges } from "../../../staff/operations";
import { saveMasterSettings } from "../../../staff/stored-settings";

export type EditedSettings = Pick<MasterSettings, "pricing" | "payment">;

/** Saves what was edited since `saved` was read; what another owner has saved since then stays. */
export async function saveEdits(
  { pricing, payment }: EditedSettings,
  edited: EditedSettings,
): Promise<Result<SavedChanges>> {
  const pricingChanges = diffPricing(pricing, edited.pricing);
  const answer = await saveMasterSettings({
    ...(pricingChanges.length > 0 && { pricing: edited.pricing }),
    ...(!isSameValue(payment, edited.payment) && { payment: edited.payment }),
    before: { pricing, payment },
  });
  if (!answer.ok || Object.values(answer.data).flat().length > 0) return answer;
  // Sent again after its answer got lost, a change finds nothing more to do.
  const paymentChanges = diffPricing(payment, edited.payment);
  return { ok: true, data: { pricingChanges, paymentChanges } };
}
