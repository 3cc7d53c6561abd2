import type { Result } from "../../../lib/result";
import { diffPricing, isSameValue } from "../../../pricing/pricing-changes";
import type { MasterSettings } from "../../../staff/master-settings";
import type { SavedChanges } from "../../../staff/operations";
import { saveMasterSettings } from "../../../staff/stored-settings";

export type EditedSettings = Pick<MasterSettings, "pricing" | "payment">;

/**
 * Saves the changes made since `saved` was read, and keeps what other owners have saved since
 * then.
 */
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
  // An empty answer means that an earlier try has saved the changes already, so list them from
  // here.
  const paymentChanges = diffPricing(payment, edited.payment);
  return { ok: true, data: { pricingChanges, paymentChanges } };
}
