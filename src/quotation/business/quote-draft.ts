import { list, number, type ReadBy, record, text } from "../../lib/record-table";
import { normalizeTrxId } from "../../order/payments";
import type { B2BAccount } from "./account";
import type { B2BOrder, B2BOrderFields } from "./order";
import { B2B_EXTRA, B2B_LINE, type B2BOrderLine, computeB2BQuote } from "./quote";
import { type B2BTerms, DEFAULT_B2B_TERMS, termsChecklist } from "./terms";

/** A quote in the editor, as typed. */
export const QUOTE_DRAFT = record({
  /** Empty until something is typed. */
  id: text(),
  accountId: text(),
  lines: list(B2B_LINE),
  extras: list(B2B_EXTRA),
  status: text(),
  paidBdt: number(),
  /** Separated by commas. */
  trxIds: text(),
  note: text(),
});

export type QuoteDraft = ReadBy<typeof QUOTE_DRAFT>;

export const BLANK_LINE: B2BOrderLine = { name: "", url: "", qty: 1, unitJpy: 0, weightKg: 0 };

/** An order as shown in its editor. */
export const draftOf = (order: B2BOrder): QuoteDraft =>
  QUOTE_DRAFT({ ...order, trxIds: order.paymentTrxIds.join(", ") });

/**
 * Opens an order, or a new quote for the wanted account; without one, for the first active
 * account.
 */
export function startDraft(
  order: B2BOrder | null,
  accounts: readonly B2BAccount[],
  wantedAccount: string,
): QuoteDraft {
  if (order) return draftOf(order);
  const usual = accounts.find(({ status }) => status === "active") ?? accounts[0];
  const accountId = wantedAccount || usual?.id;
  return QUOTE_DRAFT({ accountId, lines: [BLANK_LINE], status: "quote" });
}

/** The terms to price with. An existing order keeps its own. */
export function termsInUse(order: B2BOrder | null, account: B2BAccount | undefined): B2BTerms {
  return order?.terms ?? account?.terms ?? DEFAULT_B2B_TERMS;
}

/** The problem with a quote; empty when it can be saved. */
export function quoteProblem({ accountId, lines }: QuoteDraft, terms: B2BTerms): string {
  const [missing] = termsChecklist(terms);
  if (!accountId) return "Choose an account.";
  if (missing) return `Fix the account terms first: ${missing}`;
  return lines.some(({ qty, unitJpy }) => qty > 0 && unitJpy > 0)
    ? ""
    : "Add at least one item with a quantity and a yen price.";
}

/**
 * The stored fields of a quote. They include everything that affects the price, so that it
 * doesn't change later.
 */
export function orderFieldsOf(
  { accountId, status, paidBdt, note, ...typed }: QuoteDraft,
  company: string,
  terms: B2BTerms,
): B2BOrderFields {
  const lines = typed.lines.filter(
    ({ name, url, unitJpy, weightKg }) => name || url || unitJpy > 0 || weightKg > 0,
  );
  const extras = typed.extras.filter(({ bdt }) => bdt > 0);
  const quote = computeB2BQuote(terms, lines, extras);
  const paymentTrxIds = [...new Set(typed.trxIds.split(/[,;]/).map(normalizeTrxId))].filter(
    Boolean,
  );
  return {
    accountId,
    company,
    lines,
    extras,
    terms,
    quote,
    status,
    paidBdt,
    paymentTrxIds,
    note,
  };
}
