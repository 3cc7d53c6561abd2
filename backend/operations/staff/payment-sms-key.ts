import { createHash, randomBytes, timingSafeEqual } from "node:crypto";
import { asText } from "../../../src/lib/records";
import { toMillis } from "../../../src/lib/time";
import type { SecretsStatus } from "../../../src/staff/operations";
import { Time } from "../../platform/values";
import { siteOrigin } from "../../site-origin";
import { logActivity } from "../../staff-activity";
import type { Store } from "../../store";
import type { OperationContext } from "../handlers";
import { requireMaster } from "../staff-call";

const SECRET = "secrets/paymentSms";

/** Path to which the app on the business's phone forwards payment messages. */
export const PAYMENT_SMS_PATH = "/hooks/payment-sms";

const hashOf = (key: string): Buffer => createHash("sha256").update(key).digest();

export function isPaymentSmsKey({ get }: Pick<Store, "get">, key: string): boolean {
  const stored = asText(get(SECRET)?.keyHash);
  return stored !== "" && timingSafeEqual(Buffer.from(stored, "hex"), hashOf(key));
}

export function paymentSmsStatus({ get }: Pick<Store, "get">): SecretsStatus["paymentSms"] {
  const secret = get(SECRET);
  return {
    set: secret !== null,
    last4: asText(secret?.last4),
    updatedAtMs: toMillis(secret?.updatedAt),
  };
}

/** Creates a new key and disables the old one. Only a hash of the key is stored. */
export function adminRotatePaymentSmsKey(
  _nothing: object,
  { caller, store, now }: OperationContext,
): { webhookUrl: string } {
  requireMaster(caller);
  const key = randomBytes(24).toString("hex");
  store.write((batch) => {
    batch.set(SECRET, {
      keyHash: hashOf(key).toString("hex"),
      last4: key.slice(-4),
      updatedAt: new Time(now),
    });
    logActivity(batch, caller, {
      action: "pricing.updated",
      entityType: "master_settings",
      entityId: "paymentSms",
      summary: "Master settings: new key for the payment SMS forwarder",
      now,
    });
  });
  // The key is in the query, because logs contain only the path.
  return { webhookUrl: `${siteOrigin()}${PAYMENT_SMS_PATH}?key=${key}` };
}
