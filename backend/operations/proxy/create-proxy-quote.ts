/*
 * Turns a visitor's request into a stored quotation and a letter, without asking them to sign in.
 * What the browser sent is first reduced to known fields and lengths, then a repeated request is
 * answered from the earlier quotation. Otherwise prices and categories are checked against the
 * shops' pages, the limits are counted, and the quotation, its lead and the record of the request
 * are written before the letter is made from them. The order matters: a repetition must be found
 * before the limits are counted, and the letter needs the stored quotation.
 */
import { createHash } from "node:crypto";
import { safeHttpUrl } from "../../../src/lib/links";
import { asList, asNumber, asRecord, asText } from "../../../src/lib/records";
import { HOUR_MS, MINUTE_MS, toMillis } from "../../../src/lib/time";
import { cutText } from "../../../src/lib/words";
import { isPricingCategory } from "../../../src/pricing/categories";
import type { MasterPricingConfig } from "../../../src/pricing/master-pricing";
import { quoteContactProblem } from "../../../src/proxy/quotation-contact";
import { MAX_REQUEST_ITEMS } from "../../../src/proxy/request";
import type { QuotationOperations, QuotationRequest } from "../../../src/quotation/operations";
import { reject } from "../../errors";
import { findItem } from "../../japan/pages";
import { Time } from "../../platform/values";
import { createRateLimit } from "../../rate-limits";
import { newId } from "../../store";
import { storedFxRate, storedPricing } from "../../stored-pricing";
import type { OperationContext } from "../handlers";
import { priceItems } from "./price-items";
import { nameInLetter } from "./price-letter";
import { mailQuotation } from "./send-quotation";
import { storedQuotation } from "./stored-quotation";
import { verifiedCategory } from "./verified-category";
import { writeQuotation } from "./write-quotation";

type Item = QuotationRequest["items"][number];

/**
 * Anyone can send this letter to any address, so both the address and the sender's network have a
 * limit.
 */
const letters = createRateLimit(5, HOUR_MS);
/**
 * Counted by network, whatever address is typed. Six letters to six addresses never reach the
 * first limit, but use 6 of these 30.
 */
const callers = createRateLimit(30, HOUR_MS);

/** A request repeated within this time returns the same quotation. */
const REPEATED_WITHIN_MS = 10 * MINUTE_MS;

function readContact(sent: unknown): QuotationRequest["contact"] {
  const typed = asRecord(sent);
  // Blanks are removed before cutting, so that they don't use up the length.
  const read = (field: string, longest: number) => cutText(asText(typed[field]).trim(), longest);
  const contact = {
    name: read("name", 80),
    phone: read("phone", 30),
    address: read("address", 300),
    email: read("email", 200),
    marketingOptIn: typed.marketingOptIn === true,
  };
  // Checks the shortened values, which are the ones that get stored.
  const problem = quoteContactProblem(contact);
  if (problem) reject("invalid-argument", problem);
  return contact;
}

/**
 * Only a missing name is refused here. A link that isn't a web address becomes empty and an
 * unknown category becomes "default"; a missing price is left for `priceItems` to refuse, since
 * the shop's page may still supply it.
 */
function readItem(sent: unknown): Item {
  const item = asRecord(sent);
  const read = (field: string, longest = 500) => cutText(asText(item[field]).trim(), longest);
  const category = read("category");
  return {
    title:
      read("title", 300) ||
      reject("invalid-argument", { en: "Add the item name.", bn: "পণ্যের নাম লিখুন।" }),
    url: safeHttpUrl(item.url)?.slice(0, 500) ?? "",
    imageUrl: read("imageUrl"),
    marketplace: read("marketplace", 100),
    condition: read("condition"),
    notes: read("notes", 1_000),
    category: isPricingCategory(category) ? category : "default",
    priceJpy: asNumber(item.priceJpy),
    quantity: asNumber(item.quantity),
  };
}

/**
 * Takes the price from the item's page if that can be read, not from the browser. For auctions, a
 * higher price is allowed.
 */
function withShopPrice(pricing: MasterPricingConfig, item: Item, now: number): Item {
  // If the page says 9,000 yen and the browser 1, the result is 9,000. For an auction lot at
  // 9,000, a sent 12,000 stays and a sent 5,000 becomes 9,000. A page without a price, or with 0,
  // leaves the sent price.
  const page = findItem(item.url, now);
  const shopJpy = page?.priceJpy || item.priceJpy;
  return {
    ...item,
    priceJpy: page?.lot ? Math.max(shopJpy, item.priceJpy) : shopJpy,
    category: verifiedCategory(pricing, page, item.category),
  };
}

function checkLimits(email: string, address: string, now: number): void {
  // Different capitals in one address share a count.
  const key = email.toLowerCase();
  // Both limits are checked before either is counted, so a refused request uses up neither.
  if (letters.isReached(key, now) || callers.isReached(address, now)) {
    reject("resource-exhausted", {
      en: "You have made many quotations in a short time. Please try again in an hour.",
      bn: "অল্প সময়ে অনেকগুলো কোটেশন তৈরি হয়েছে। এক ঘণ্টা পর আবার চেষ্টা করুন।",
    });
  }
  letters.count(key, now);
  callers.count(address, now);
}

/** Creates a quotation at today's prices for any visitor, and emails it. */
export function createProxyQuote(
  request: QuotationRequest,
  { caller, address, store, outbox, now }: OperationContext,
): ReturnType<QuotationOperations["createProxyQuote"]> {
  // The marketing choice goes to the lead only. It isn't part of the customer's details or of the
  // hash below, so changing it doesn't make a new request.
  const { marketingOptIn, ...customer } = readContact(request.contact);
  const wanted = asList(request.items).map(readItem);
  if (wanted.length === 0)
    reject("invalid-argument", { en: "Add at least one item.", bn: "অন্তত একটি পণ্য যোগ করুন।" });
  if (wanted.length > MAX_REQUEST_ITEMS) {
    reject("invalid-argument", {
      en: `One quotation can hold up to ${MAX_REQUEST_ITEMS} items.`,
      bn: `একটি কোটেশনে সর্বোচ্চ ${MAX_REQUEST_ITEMS}টি পণ্য রাখা যায়।`,
    });
  }
  const answer = (id: string) => ({
    id,
    emailSent: true,
    quote: storedQuotation(store, id),
  });

  // The same customer and items, in the same order and with the prices as sent, give the same
  // path. Another email address gives another path, so nobody else's quotation is returned. The
  // language isn't included.
  const content = JSON.stringify([customer, wanted]);
  const path = `quotationRequests/${createHash("sha256").update(content).digest("hex")}`;
  const earlier = store.get(path);
  // After exactly ten minutes the request counts as new, and its record is overwritten with the
  // new quotation's id.
  if (earlier && now - toMillis(earlier.createdAt) < REPEATED_WITHIN_MS) {
    return answer(asText(earlier.quoteId));
  }

  const rate = storedFxRate(store).effectiveRate;
  const pricing = storedPricing(store);
  const items = wanted.map((item) => withShopPrice(pricing, item, now));
  const lang = request.language === "bn" ? "bn" : "en";
  // In the order of `items`, because the letter matches names to lines by position.
  const names = items.map(({ url, category }) =>
    nameInLetter(findItem(url, now)?.good.title, category, lang),
  );
  // Comes after the check for a repetition, so resending costs nothing, but before pricing, so a
  // request refused for a missing price is counted.
  checkLimits(customer.email, address, now);
  const id = newId();
  store.together(() => {
    store.write((batch) => {
      writeQuotation(batch, store, id, {
        ...priceItems(pricing, items, rate),
        source: "website",
        customer,
        rate,
        now,
        lead: { marketingOptIn, emailSent: true, ...(caller.uid && { uid: caller.uid }) },
      });
      batch.set(path, { quoteId: id, createdAt: new Time(now) });
    });
    const quote = storedQuotation(store, id);
    // Only the letter's copy gets these names. The stored quotation and the answer keep the typed
    // titles.
    const named = quote.items.map((item, at) => ({ ...item, title: names[at] ?? "" }));
    mailQuotation(outbox, { ...quote, items: named }, customer.email, lang);
  });
  return answer(id);
}
