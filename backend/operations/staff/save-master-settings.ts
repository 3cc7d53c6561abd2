/*
 * Saves master prices and payment details, either or both in one call. What was sent is checked
 * first; then, within one write, the stored settings are read, the caller's edit is applied to
 * them and the result is compared with what was stored. That comparison decides which document is
 * written, what is logged and what the caller gets back, so saving unchanged settings writes
 * nothing.
 */
import { editOf } from "../../../src/lib/record-edit";
import { asText, isRecord } from "../../../src/lib/records";
import {
  MASTER_PRICING_DEFAULTS,
  type MasterPricingConfig,
} from "../../../src/pricing/master-pricing";
import { diffPricing } from "../../../src/pricing/pricing-changes";
import { normalizeMasterPricing } from "../../../src/pricing/read-master-pricing";
import { type PaymentDetails, toEditedPayment } from "../../../src/staff/master-settings";
import type { MasterSettingsChange, SavedChanges } from "../../../src/staff/operations";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import { logActivity } from "../../staff-activity";
import { staffNameOf } from "../../staff-name";
import { storedPricing } from "../../stored-pricing";
import { acceptEdit } from "../accept-edit";
import type { OperationContext } from "../handlers";
import { requireMaster } from "../staff-call";

const PRICES = "config/masterPricing";
const PAYMENT = "config/orderSettings";

/** Whether the sent settings are complete: missing ones would silently get their default. */
const isWhole = (example: unknown, sent: unknown): boolean =>
  isRecord(example)
    ? isRecord(sent) && Object.keys(example).every((key) => isWhole(example[key], sent[key]))
    : sent !== undefined;

/**
 * Completeness is checked on the raw input, before it is normalized. With { fx: {} } the walk
 * through the defaults finds no fx.spreadBdt and refuses. Problems with the values themselves are
 * joined into one message.
 */
function acceptPricing(sent: unknown): MasterPricingConfig {
  if (!isWhole(MASTER_PRICING_DEFAULTS, sent))
    reject("invalid-argument", "Some prices are missing. Reload the page and try again.");
  const { value, errors } = normalizeMasterPricing(sent);
  if (errors.length > 0) reject("invalid-argument", errors.join(" "));
  return value;
}

/**
 * The empty payment serves as the example of a complete one. An empty text counts as present; only
 * undefined is missing. The form calls the account "bank" and the stored document "bankDetails",
 * hence the renaming.
 */
function acceptPayment(sent: unknown): PaymentDetails {
  if (!isWhole(toEditedPayment(null), sent))
    reject("invalid-argument", "Some payment details are missing. Reload the page and try again.");
  const { bank, ...numbers } = sent as PaymentDetails;
  return toEditedPayment({ ...numbers, bankDetails: bank });
}

/** Stores prices and payment details, and logs the changes. */
export function adminSaveMasterSettings(
  { pricing: sentPricing, payment: sentPayment, before }: MasterSettingsChange,
  { caller, store, now }: OperationContext,
): SavedChanges {
  requireMaster(caller);
  // Null stands for a half that was not sent. Both halves are checked before the write begins.
  const pricing = sentPricing === undefined ? null : acceptPricing(sentPricing);
  const payment = sentPayment === undefined ? null : acceptPayment(sentPayment);

  return store.write((batch) => {
    const updatedAt = new Time(now);
    const orderSettings = batch.get(PAYMENT);
    const stored = { pricing: storedPricing(batch), payment: toEditedPayment(orderSettings) };
    const typed = { pricing: pricing ?? stored.pricing, payment: payment ?? stored.payment };
    // What the caller saw before typing. Without it, the stored settings take its place. A half
    // that was not sent is the stored one in both "read" and "typed", so it holds no edit.
    const read = {
      pricing: (pricing && before?.pricing) ?? stored.pricing,
      payment: (payment && before?.payment) ?? stored.payment,
    };
    const next = acceptEdit(stored, editOf(read, typed), asText(batch.get(PRICES)?.updatedBy));

    const pricingChanges = diffPricing(stored.pricing, next.pricing);
    if (pricingChanges.length > 0) {
      const updatedBy = staffNameOf(caller);
      // The accepted result can differ from the prices that were sent, so it passes the same
      // checks again before it is stored.
      batch.set(PRICES, { pricing: acceptPricing(next.pricing), updatedAt, updatedBy });
    }
    const paymentChanges = diffPricing(stored.payment, next.payment);
    if (paymentChanges.length > 0) {
      const { bank, ...numbers } = next.payment;
      // The document's other fields are spread first and so survive; the payment fields then
      // replace their older values.
      batch.set(PAYMENT, { ...orderSettings, ...numbers, bankDetails: bank, updatedAt });
    }

    // Both halves share one log entry.
    const changes = [...pricingChanges, ...paymentChanges];
    if (changes.length > 0)
      logActivity(batch, caller, {
        action: "pricing.updated",
        entityType: "master_settings",
        entityId: "masterPricing",
        summary: `Master settings: ${changes.join("; ")}`,
        now,
      });
    return { pricingChanges, paymentChanges };
  });
}
