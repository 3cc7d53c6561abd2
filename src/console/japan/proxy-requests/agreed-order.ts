/*
 * Turns what staff type about an agreed sale into the order to record. `startAgreement` fills the
 * form from a draft or from the request, `agreementProblem` checks it and `toAgreedOrder` converts
 * it. The conversion turns an unreadable sum into 0 without a word, so the check has to come
 * first. Once there is an order, `firstUpdate` picks the message from its sums.
 */
import { flag, type ReadBy, record, text, word } from "../../../lib/record-table";
import { parseTypedTaka } from "../../../lib/typed-numbers";
import type { AgreedChannel } from "../../../order/channels";
import type { UpdateTemplateKey } from "../../../order/customer-updates";
import type { PaymentMethodKey } from "../../../order/payment-methods";
import { summarizeOrderPayments, validateRecordedPayment } from "../../../order/payments";
import type { AgreedOrder, OrderOfRequest } from "../../../proxy/operations";
import { needsVariantChoice, type ProxyRequest } from "../../../proxy/request";

/** The form's values. Sums are kept as typed text. */
const AGREED_FORM = record({
  channel: word<AgreedChannel>(),
  total: text(),
  name: text(),
  phone: text(),
  address: text(),
  variant: text(),
  isPaid: flag,
  payment: record({
    amount: text(),
    method: word<PaymentMethodKey>(),
    ref: text(),
    note: text(),
  }),
});

export type AgreedForm = ReadBy<typeof AGREED_FORM>;

/** The price that the customer was told; 0 if none. */
export const toldPriceBdt = ({ subtotalBdt, estimate }: ProxyRequest): number =>
  subtotalBdt ?? estimate?.totalBdt ?? 0;

/** Restores a draft, or starts with the request's details. */
export const startAgreement = (kept: unknown, request: ProxyRequest): AgreedForm =>
  kept ? AGREED_FORM(kept) : newAgreement(request);

/**
 * `isPaid` starts as true, so `agreementProblem` checks the payment too until staff switch it off.
 */
const newAgreement = (request: ProxyRequest): AgreedForm => ({
  channel: "whatsapp",
  total: "",
  name: request.buyerName,
  phone: request.buyerPhone,
  address: request.buyerAddress,
  variant: request.variant,
  isPaid: true,
  payment: { amount: "", method: "bkash", ref: "", note: "" },
});

/**
 * Spaces alone count as missing, because `toAgreedOrder` trims both fields and would record them
 * empty.
 */
export const lacksContact = ({ name, phone }: AgreedForm): boolean => !name.trim() || !phone.trim();

/** The first mistake in the form; null if it is valid. */
export function agreementProblem(
  form: AgreedForm,
  request: Pick<ProxyRequest, "needsChoice">,
): string | null {
  const { total, isPaid, payment } = form;
  const totalBdt = parseTypedTaka(total);
  // Unreadable text and a typed 0 both end here.
  if (!totalBdt) return "Type the order total.";
  if (lacksContact(form)) return "The customer name and phone are needed.";
  // The typed variant is checked, not the request's own, so staff can settle a missing choice in
  // the form.
  if (needsVariantChoice({ ...request, variant: form.variant })) {
    return "Write the size or colour that the customer wants.";
  }
  if (!isPaid) return null;
  const { amount, method, ref } = payment;
  // The summary gets the total alone, with no earlier payments, as the order doesn't exist yet.
  return validateRecordedPayment(
    parseTypedTaka(amount) ?? 0,
    summarizeOrderPayments({ totalBdt }),
    method,
    ref,
  );
}

export function toAgreedOrder(requestId: string, form: AgreedForm): AgreedOrder {
  const { channel, total, name, phone, address, variant, isPaid, payment } = form;
  const { amount, method, ref, note } = payment;
  // A blank variant leaves its key out, since spreading "" adds nothing. If `isPaid` is off, the
  // payment is null even when an amount is still typed.
  return {
    requestId,
    channel,
    totalBdt: parseTypedTaka(total) ?? 0,
    name: name.trim(),
    phone: phone.trim(),
    address: address.trim(),
    ...(variant.trim() && { variant: variant.trim() }),
    payment: isPaid
      ? { amountBdt: parseTypedTaka(amount) ?? 0, method, ref: ref.trim(), note: note.trim() }
      : null,
  };
}

/** The suggested message about a new order. */
export function firstUpdate({ paidBdt, dueBdt, status }: OrderOfRequest): UpdateTemplateKey {
  // The order of the checks matters: with nothing paid and nothing due, the answer is
  // "order_created", not "paid_full". With 2,000 paid and 3,000 due, the status decides.
  if (paidBdt <= 0) return "order_created";
  if (dueBdt <= 0) return "paid_full";
  return status === "confirmed" ? "advance_received" : "payment_reminder";
}
