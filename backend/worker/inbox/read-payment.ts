import { latinDigits } from "../../../src/lib/numbers";
import { PHONE_METHODS, type PhoneMethod } from "../../../src/order/payment-methods";
import { normalizeTrxId } from "../../../src/order/payments";

export type ReadPayment = {
  method: PhoneMethod;
  trxId: string;
  amountBdt: number | null;
  /** The last digits of the sender's phone number. */
  sender4: string;
  timeText: string;
};

const NAMED = /\b(?:trx|txn|transaction)\s*(?:id|no)?\s*[:.#-]?\s*([a-z0-9]{6,14})\b/i;
/** Only transaction ids mix capitals and digits in one word. */
const ALONE = /\b(?=[A-Z]*\d)(?=\d*[A-Z])[A-Z\d]{8,12}\b/;
const AMOUNT = /(?:৳|\btk\.?|\bbdt|\btaka)\s*([\d,]+)|([\d,]+)\s*(?:৳|tk\b|taka\b|bdt\b|টাকা)/i;
const TIME = /\b\d{1,2}:\d{2}(?:\s*[ap]m)?\b/i;
const SENDER = /(?:from|theke|থেকে)\D{0,20}\d*(\d{4})\b/i;

/**
 * Reads payment details from the text of a screenshot message, or returns null if it has no
 * transaction id.
 */
export function readPayment(text: string): ReadPayment | null {
  const plain = latinDigits(text);
  const trxId = normalizeTrxId(NAMED.exec(plain)?.[1] ?? ALONE.exec(plain)?.[0]);
  if (!trxId) return null;
  const [, before, after] = AMOUNT.exec(plain) ?? [];
  const method =
    PHONE_METHODS.find(({ key, label }) => new RegExp(`${key}|${label.bn}`, "i").test(plain)) ??
    PHONE_METHODS[0];
  return {
    method: (method?.key ?? "bkash") as PhoneMethod,
    trxId,
    amountBdt: Number((before ?? after)?.replaceAll(",", "")) || null,
    sender4: SENDER.exec(plain)?.[1] ?? "",
    timeText: TIME.exec(plain)?.[0] ?? "",
  };
}
