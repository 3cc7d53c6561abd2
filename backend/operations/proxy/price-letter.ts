/*
 * Writes the letters that tell customers the price of what they asked for. A stored change passes
 * through `mailStaffPrice`, which decides whether it is news to the customer, and then to
 * `mailPrices`, which builds one letter for one or several items. Item names come from
 * `nameInLetter`, which the website's quotations use too.
 */
import { PROFILE } from "../../../src/account/profile";
import { BENGALI_NAMES } from "../../../src/base/bengali-names";
import { accountPaths } from "../../../src/base/paths";
import { buildDetailCard, buildSumRow, escapeLines } from "../../../src/documents/email-blocks";
import { formatTakaRounded } from "../../../src/lib/money";
import { ownValue } from "../../../src/lib/records";
import { type Bilingual, storedSentence } from "../../../src/lib/sentence";
import { cutText } from "../../../src/lib/words";
import { pricingCategoryLabel } from "../../../src/pricing/categories";
import { type ProxyRequest, toProxyRequest } from "../../../src/proxy/request";
import type { Outbox } from "../../outbox";
import type { Plain } from "../../platform/values";
import type { Store, StoredChange } from "../../store";
import { sendLetter } from "../documents/send-letter";

/**
 * `shopTitle` may only hold a name read from the shop's page, because the letter shows it as it
 * is.
 */
type Quoted = Pick<
  ProxyRequest,
  "id" | "buyerId" | "pricingCategory" | "shippingBdt" | "subtotalBdt" | "quoteNote" | "quoteNoteBn"
> & { shopTitle?: string };

/**
 * The item's name on its shop's page, or else its category. Anyone can have a letter sent to a
 * stranger, so it never contains a name that somebody has typed.
 */
export function nameInLetter(
  shopTitle: string | undefined,
  category: string,
  lang: keyof Bilingual,
): string {
  if (shopTitle) return shopTitle;
  const name = pricingCategoryLabel(category);
  if (!name) return lang === "bn" ? "জাপানের পণ্য" : "Item from Japan";
  // A category without a Bangla name keeps its English one.
  return (lang === "bn" && ownValue<string>(BENGALI_NAMES.lists, name)) || name;
}

const TEXTS = {
  en: {
    subject: "Your Zem Proxy price is ready",
    headline: "Your price is ready",
    all: "It includes the item, delivery to Bangladesh and the Zemora fee.",
    withoutDelivery:
      "It includes the item and the Zemora fee. Delivery to Bangladesh is added once we know the weight.",
    next: "Nothing is charged until you accept.",
    button: "REVIEW QUOTE",
  },
  bn: {
    subject: "আপনার Zem Proxy কোটেশন এসেছে",
    headline: "আপনার কোটেশন এসেছে",
    all: "পণ্যের দাম, বাংলাদেশে ডেলিভারি আর Zemora ফি এর মধ্যেই আছে।",
    withoutDelivery: "পণ্যের দাম আর Zemora ফি এর মধ্যে আছে। ওজন জানার পর বাংলাদেশে ডেলিভারির চার্জ যোগ হবে।",
    next: "আপনি রাজি না হওয়া পর্যন্ত কোনো টাকা লাগবে না।",
    button: "কোটেশন দেখুন",
  },
};

/** Emails a customer the prices of items that were quoted together. */
export function mailPrices(
  { get }: Pick<Store, "get">,
  outbox: Outbox,
  to: string,
  quoted: readonly Quoted[],
): void {
  const [first] = quoted;
  // Nothing to quote or no address means no letter, and no error.
  if (!first || !to) return;
  const isOne = quoted.length === 1;
  // The language, like the note below, is taken from the first item, so all items must belong to
  // one buyer.
  const { language: lang } = PROFILE(get(`v4Users/${first.buyerId}`));
  const rows = quoted.map(({ shopTitle, pricingCategory, subtotalBdt }) =>
    buildSumRow(
      cutText(nameInLetter(shopTitle, pricingCategory, lang), 80),
      formatTakaRounded(subtotalBdt ?? 0),
    ),
  );
  const quoteNote = storedSentence(first.quoteNote, first.quoteNoteBn)[lang];
  // A note belongs to one request, so a letter about several leaves it out. It is escaped because
  // it goes into HTML.
  const note = isOne && quoteNote ? `<p>${escapeLines(quoteNote)}</p>` : "";
  const { subject, headline, all, withoutDelivery, next, button } = TEXTS[lang];
  // One item with a delivery of null or 0 is enough to choose the text that says delivery is added
  // later.
  const held = quoted.every(({ shippingBdt }) => shippingBdt) ? all : withoutDelivery;
  sendLetter(outbox, {
    to,
    lang,
    subject: `${subject} | Zemora`,
    badge: "ZEM PROXY",
    headline,
    text: `${held} ${next}`,
    bodyHtml: buildDetailCard(rows.join("")) + note,
    path: isOne ? accountPaths.quote(first.id) : accountPaths.quotes,
    button,
  });
}

/**
 * What the customer would notice. In a JSON array a missing value and null look the same, so
 * filling in a null isn't a new offer.
 */
const offerOf = ({ status, subtotalBdt, quoteNote }: Plain): string =>
  JSON.stringify([status, subtotalBdt, quoteNote]);

/** Emails the customer when staff have set a price. */
export function mailStaffPrice(
  { id, before, data }: StoredChange,
  store: Store,
  outbox: Outbox,
): void {
  // True only for the change that first sets the automatic price. If staff change that price
  // afterwards, `before` has the mark already and the letter goes out.
  const isByItself = data.autoQuote && !before?.autoQuote;
  // A change from 5,000 to 5,200 sends a letter; an edit of any field outside the offer doesn't. A
  // request first stored as quoted has no `before`, so its offer is new.
  if (data.status !== "quoted" || isByItself || offerOf(data) === offerOf(before ?? {})) return;
  const request = toProxyRequest({ id, data: () => data });
  // The request has no shop title, so its letter names the item by category.
  mailPrices(store, outbox, request.buyerEmail, [request]);
}
