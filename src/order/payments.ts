import { formatTakaRounded, roundHalfUp } from "../lib/money";
import { latinDigits, sumOf } from "../lib/numbers";
import { asList, asRecord, asText, isRecord } from "../lib/records";
import { MINUTE_MS } from "../lib/time";
import { PAYMENT_METHODS, type PaymentMethodKey, PHONE_NAMES } from "./payment-methods";

/** Money for an order that staff have seen arrive. */
export type OrderPayment = {
  id: string;
  amountBdt: number;
  method: PaymentMethodKey;
  /** Transaction id or bank reference; may be empty. */
  ref: string;
  note: string;
  by: string;
  atMs: number;
  /** Set when the entry was a mistake; it then counts for nothing. */
  voided: { by: string; atMs: number; reason: string } | null;
};

/** What staff type of it. */
export type RecordedPayment = Pick<OrderPayment, "amountBdt" | "method" | "ref" | "note">;

/** Share of the money due from which the buying in Japan starts. */
export const ADVANCE_PERCENT = 50;

const findMethod = (key: unknown) => PAYMENT_METHODS.find((method) => method.key === key);

export const paymentMethodKeyLabel = (key: string): string => findMethod(key)?.label.en ?? "Other";

/** Transaction ids are compared without spaces and in capitals. */
export const normalizeTrxId = (typed: unknown): string =>
  latinDigits(asText(typed)).replace(/\s/g, "").toUpperCase().slice(0, 60);

const textOf = (value: unknown, length: number): string => String(value ?? "").slice(0, length);

const timeOf = (value: unknown): number => Number(value) || 0;

const wholeTaka = (value: unknown): number => {
  const amount = Number(value);
  return Number.isFinite(amount) && amount > 0 ? roundHalfUp(amount) : 0;
};

function readPayment(stored: unknown): OrderPayment {
  const { id, amountBdt, method, ref, note, by, atMs, voided } = asRecord(stored);
  return {
    id: textOf(id, 40),
    amountBdt: wholeTaka(amountBdt),
    method: findMethod(method)?.key ?? "other",
    ref: textOf(ref, 60),
    note: textOf(note, 200),
    by: textOf(by, 60),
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

/** How an order was paid: as it was recorded, or else as its customer says; empty when nobody has. */
export function paidByLabel(order: {
  payments: unknown;
  paymentReport: { method: string } | null;
}): string {
  const method = activePayments(order.payments).at(-1)?.method ?? order.paymentReport?.method;
  return method ? paymentMethodKeyLabel(method) : "";
}

const DOUBLE_TAP_MS = 3 * MINUTE_MS;

/** A warning when this money seems to be recorded already, else null. */
export function findDuplicatePayment(
  payments: unknown,
  next: { ref: string; amountBdt: number; method: string },
  now: number,
): string | null {
  const recorded = activePayments(payments);
  const ref = next.ref.trim();
  if (ref) {
    const same = recorded.find((entry) => entry.ref.trim().toLowerCase() === ref.toLowerCase());
    return same
      ? `TrxID / reference ${ref} is already recorded (${formatTakaRounded(same.amountBdt)} by ${same.by}). If that one was wrong, undo it first.`
      : null;
  }
  const amountBdt = roundHalfUp(next.amountBdt);
  const isRepeated = recorded.some(
    (entry) =>
      entry.amountBdt === amountBdt &&
      entry.method === next.method &&
      !entry.ref.trim() &&
      now - entry.atMs < DOUBLE_TAP_MS,
  );
  return isRepeated
    ? `The same ${formatTakaRounded(amountBdt)} was recorded a moment ago — looks like a double tap. If the customer really paid twice, type the reference.`
    : null;
}

export type PaymentSummary = {
  /** To be paid in money: the total without what the wallet has paid. */
  dueTotalBdt: number;
  paidBdt: number;
  dueBdt: number;
  /** Never 100 while anything is due. */
  pctPaid: number;
  state: "unpaid" | "part" | "advance" | "paid";
};

/** The least sum that counts as an advance. */
export const advanceMinimumBdt = (amountBdt: number): number =>
  Math.floor((Math.max(0, amountBdt) * ADVANCE_PERCENT) / 100);

/** Where an order stands by the payments that staff have recorded. */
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

/** Whether an order begins with so much more. Nobody bids on half a deposit. */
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

/** What is wrong with a payment that staff want to record; null when nothing is. */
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
