import { formatTakaRounded, roundHalfUp } from "../lib/money";
import { latinDigits, sumOf } from "../lib/numbers";
import { asList, asRecord, asText, isRecord } from "../lib/records";
import { MINUTE_MS } from "../lib/time";
import { cutText } from "../lib/words";
import { PAYMENT_METHODS, type PaymentMethodKey, PHONE_NAMES } from "./payment-methods";

/** Money for an order that staff recorded. */
export type OrderPayment = {
  id: string;
  amountBdt: number;
  method: PaymentMethodKey;
  /** Transaction id or bank reference; may be empty. */
  ref: string;
  note: string;
  by: string;
  byOwner?: boolean;
  atMs: number;
  /** Set when the entry was a mistake; it no longer counts. */
  voided: { by: string; atMs: number; reason: string } | null;
};

/** The part that staff enter. */
export type RecordedPayment = Pick<OrderPayment, "amountBdt" | "method" | "ref" | "note">;

/** The share of the price that must be paid before a purchase in Japan starts. */
export const ADVANCE_PERCENT = 50;

const findMethod = (key: unknown) => PAYMENT_METHODS.find((method) => method.key === key);

export const paymentMethodKeyLabel = (key: string): string => findMethod(key)?.label.en ?? "Other";

/** Makes transaction ids comparable: no spaces, all capitals. */
export const normalizeTrxId = (typed: unknown): string =>
  latinDigits(asText(typed)).replace(/\s/g, "").toUpperCase().slice(0, 60);

const TRX_ID = /\b(?!01\d{9}\b)(?=\w*\d)[A-Z\d]{8,}\b/i;

/** The transaction id in a note; empty if there is none. */
export const findTrxId = (note: string): string =>
  normalizeTrxId(TRX_ID.exec(latinDigits(note))?.[0]);

const textOf = (value: unknown, length: number): string => cutText(String(value ?? ""), length);

const timeOf = (value: unknown): number => Number(value) || 0;

const wholeTaka = (value: unknown): number => {
  const amount = Number(value);
  return Number.isFinite(amount) && amount > 0 ? roundHalfUp(amount) : 0;
};

function readPayment(stored: unknown): OrderPayment {
  const { id, amountBdt, method, ref, note, by, byOwner, atMs, voided } = asRecord(stored);
  return {
    id: textOf(id, 40),
    amountBdt: wholeTaka(amountBdt),
    method: findMethod(method)?.key ?? "other",
    ref: textOf(ref, 60),
    note: textOf(note, 200),
    by: textOf(by, 60),
    ...(byOwner === true && { byOwner }),
    atMs: timeOf(atMs),
    voided: isRecord(voided)
      ? {
          by: textOf(voided.by, 60),
          atMs: timeOf(voided.atMs),
          reason: textOf(voided.reason, 200),
        }
      : null,
  };
}

/** An order's stored payments, oldest first. */
export const normalizeOrderPayments = (stored: unknown): OrderPayment[] =>
  asList(stored)
    .map(readPayment)
    .filter(({ id, amountBdt }) => id && amountBdt > 0)
    .sort((a, b) => a.atMs - b.atMs);

export const activePayments = (stored: unknown): OrderPayment[] =>
  normalizeOrderPayments(stored).filter(({ voided }) => !voided);

/**
 * How an order was paid, as recorded or else as reported by its customer; empty when neither is
 * known.
 */
export function paidByLabel(order: {
  payments: unknown;
  paymentReport: { method: string } | null;
}): string {
  const method = activePayments(order.payments).at(-1)?.method ?? order.paymentReport?.method;
  return method ? paymentMethodKeyLabel(method) : "";
}

const DOUBLE_TAP_MS = 3 * MINUTE_MS;

/** Warns when the same money seems to be recorded already; otherwise null. */
export function findDuplicatePayment(
  payments: unknown,
  next: { ref: string; amountBdt: number; method: string },
  now: number,
): string | null {
  const recorded = activePayments(payments);
  const ref = normalizeTrxId(next.ref);
  if (ref) {
    const same = recorded.find((entry) => normalizeTrxId(entry.ref) === ref);
    return same
      ? `TrxID / reference ${ref} is already recorded (${formatTakaRounded(same.amountBdt)} by ${same.by}). If that one was wrong, undo it first.`
      : null;
  }
  const amountBdt = roundHalfUp(next.amountBdt);
  const same = recorded.find(
    (entry) =>
      entry.amountBdt === amountBdt &&
      entry.method === next.method &&
      !entry.ref.trim() &&
      now - entry.atMs < DOUBLE_TAP_MS,
  );
  return same
    ? `${same.by || "Somebody"} recorded the same ${formatTakaRounded(amountBdt)} a moment ago, so it isn’t counted again. If the customer really paid twice, type the reference.`
    : null;
}

export type PaymentSummary = {
  /** The total without the part paid from the wallet. */
  dueTotalBdt: number;
  paidBdt: number;
  dueBdt: number;
  /** Stays below 100 while anything is due. */
  pctPaid: number;
  state: "unpaid" | "part" | "advance" | "paid";
};

/** The smallest sum that counts as an advance. */
export const advanceMinimumBdt = (amountBdt: number): number =>
  Math.floor((Math.max(0, amountBdt) * ADVANCE_PERCENT) / 100);

/** The payment state of an order, from the recorded payments. */
export function summarizeOrderPayments(order: {
  totalBdt?: unknown;
  walletAppliedBdt?: unknown;
  payments?: unknown;
}): PaymentSummary {
  const dueTotalBdt = Math.max(0, wholeTaka(order.totalBdt) - wholeTaka(order.walletAppliedBdt));
  const paidBdt = sumOf(activePayments(order.payments), ({ amountBdt }) => amountBdt);
  const dueBdt = Math.max(0, dueTotalBdt - paidBdt);
  return { dueTotalBdt, paidBdt, dueBdt, ...progress(dueTotalBdt, paidBdt, dueBdt) };
}

/** Whether an order can start after a further payment. A deposit must be paid in full. */
export function isEnoughToBegin(
  order: Parameters<typeof summarizeOrderPayments>[0] & { kind: string },
  moreBdt: number,
): boolean {
  const more = { id: "more", amountBdt: moreBdt, method: "other" };
  const payments = [...asList(order.payments), more];
  const { state } = summarizeOrderPayments({ ...order, payments });
  return state === "paid" || (state === "advance" && order.kind !== "deposit");
}

function progress(
  dueTotalBdt: number,
  paidBdt: number,
  dueBdt: number,
): Pick<PaymentSummary, "pctPaid" | "state"> {
  if (paidBdt === 0) return { pctPaid: 0, state: "unpaid" };
  if (dueBdt === 0) return { pctPaid: 100, state: "paid" };
  return {
    pctPaid: Math.min(99, roundHalfUp((paidBdt / dueTotalBdt) * 100)),
    state: paidBdt >= advanceMinimumBdt(dueTotalBdt) ? "advance" : "part",
  };
}

export const ONLY_WHOLE_TAKA = "Check the amount: it is in whole taka, without a point.";

/** The problem with a payment that staff want to record; null when it is valid. */
export function validateRecordedPayment(
  amount: string | number,
  { dueBdt }: Pick<PaymentSummary, "dueBdt">,
  method: string,
  ref: string,
): string | null {
  if (Number(amount) % 1 > 0) return ONLY_WHOLE_TAKA;
  const amountBdt = wholeTaka(amount);
  if (amountBdt === 0) return "Type the amount that arrived, in taka.";
  if (dueBdt <= 0) return "This order is already fully paid.";
  if (amountBdt > dueBdt) {
    return `That is more than the ${formatTakaRounded(dueBdt)} still due. Check the amount (or change the order price first).`;
  }
  const paidBy = findMethod(method);
  if (!paidBy) return "Pick how it was paid.";
  if (paidBy.kind === "phone" && ref.trim().length < 4) {
    return `Type the TrxID from the ${PHONE_NAMES.join(" / ")} message.`;
  }
  return null;
}

export const validateUndoPaymentReason = (reason: string | null | undefined): string | null =>
  (reason ?? "").trim().length < 3 ? 'Write why you are undoing it (e.g. "entered twice").' : null;
