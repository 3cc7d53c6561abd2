/*
 * Reads quotations and their customers, and holds checks that other operations run before they
 * change a quotation or make orders from it. The readers need only a get method, so they work on
 * the store as well as on a batch inside a write.
 */
import { formatTakaRounded } from "../../../src/lib/money";
import { type ProxyQuote, toProxyQuote } from "../../../src/quotation/quotation";
import { type QuoteLead, toQuoteLead } from "../../../src/quotation/quote-lead";
import type { Visitor } from "../../access/visitor";
import { reject } from "../../errors";
import type { Store } from "../../store";
import { requireManager } from "../staff-call";
import { leadPath, quotePath } from "./write-quotation";

type Stored = Pick<Store, "get">;

export const checkMakesQuotations = (caller: Visitor): void =>
  requireManager(caller, "marketplace", "make or change quotations");

/**
 * An empty id is refused without a lookup. Callers can rely on getting a quotation, because reject
 * throws.
 */
export const storedQuotation = ({ get }: Stored, id: string): ProxyQuote =>
  (id ? toProxyQuote(id, get(quotePath(id))) : null) ??
  reject("not-found", "This quotation is no longer there.");

/** The quotation's customer; empty if its lead no longer exists. */
export function customerOf({ get }: Stored, id: string) {
  const { name, phone, address, email } = toQuoteLead(id, get(leadPath(id))) ?? NOBODY;
  return { name, phone, address, email };
}

const NOBODY: Pick<QuoteLead, "name" | "phone" | "address" | "email"> = {
  name: "",
  phone: "",
  address: "",
  email: "",
};

/** Refuses a total that staff haven't seen. Older pages don't send what they show. */
export function checkShownTotal({ summary }: ProxyQuote, shownBdt: unknown): void {
  // Compares the exact amounts; only the message rounds them.
  if (typeof shownBdt !== "number" || shownBdt === summary.totalBdt) return;
  const [saved, shown] = [summary.totalBdt, shownBdt].map(formatTakaRounded);
  reject(
    "failed-precondition",
    `This quotation has been changed to ${saved}, but your page shows ${shown}. Reload it first.`,
  );
}
