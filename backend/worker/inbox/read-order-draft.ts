/*
 * Builds up an order draft from chat messages, one message per call. Links, listed products, a
 * wish to buy, contact details and an agreed total are each read by patterns, then merged into the
 * earlier draft. Who wrote the message decides what counts: personal details and the wish come
 * from the customer, the agreed total from the team. A new draft object is returned when something
 * relevant was found, otherwise the earlier one.
 */
import type { OrderDraft } from "../../../src/chat/inbox/inbox-thread";
import { BD_DISTRICTS } from "../../../src/lib/districts";
import { hostOf } from "../../../src/lib/links";
import { latinDigits } from "../../../src/lib/numbers";
import { shopLabel, shopOf } from "../../japan/shops";
import { anyPhrase, plainText } from "../zemu/phrases";
import { findPhone } from "./typed-phone";

/**
 * Global for match and replace. Don't call test or exec on it, since a global pattern remembers
 * its position between those calls.
 */
const LINK = /https?:\/\/[^\s<>"')]+/gi;
const EMAIL = /[\w.+-]+@[\w-]+(?:\.[\w-]+)+/;

/** Phrases that say that the customer wants the item. */
const WANTS = anyPhrase([
  "want|like to order|buy",
  "order|buy this|it|these|them",
  "ill|i_will|we_will take|buy",
  "please order",
  "nibo|nebo",
  "nite chai",
  "order korbo|korte chai|dibo|korun|koren",
  "kinbo|kinte chai",
  "নেব|নিব|নিতে চাই",
  "অর্ডার করব*|করতে চাই|দেব|করুন",
  "কিনব|কিনতে চাই",
]);

/** A line of a list, such as "2. Colour film x2 ¥1,200". */
const LIST_LINE =
  /^\s*(?:\d{1,2}[.)]|[-•*])\s*(?<title>[^¥￥]{3,200}?)(?:\s*[x×]\s*(?<qty>\d{1,2}))?(?:\s*[¥￥]\s*(?<yen>[\d,]+))?\s*$/i;

/**
 * The amount is in the first group for the English wording and in the second for the Bengali one,
 * so readers must check both.
 */
const TOTAL = /\btotal\b\D{0,12}(?:৳|tk\.?|bdt)?\s*([\d,]{3,})|সব মিলিয়ে\D{0,12}([\d,]{3,})/i;

type Line = OrderDraft["products"][number];

/**
 * "2. Colour film x2 ¥1,200" gives the title "Colour film", quantity 2 and price 1200. Without
 * these parts the quantity is 1 and the price null.
 */
function listedIn(text: string, from: Line["from"]): Line[] {
  return text.split("\n").flatMap((line) => {
    const { title, qty, yen } = LIST_LINE.exec(latinDigits(line))?.groups ?? {};
    // Numbered lines may also hold a phone number or a link, which are no product titles.
    if (!title || findPhone(line) || /https?:/.test(line)) return [];
    const priceJpy = Number(yen?.replaceAll(",", "")) || null;
    return { title: title.trim(), qty: Number(qty) || 1, priceJpy, from };
  });
}

/**
 * Takes the rest of the line after a label that begins a line or follows a comma. The labels go
 * into the pattern as they are, so "|" separates alternatives and special characters would need
 * escaping.
 */
const labelled = (text: string, labels: string): string =>
  new RegExp(`(?:^|\\n|,)\\s*(?:${labels})\\s*[:ঃ=-]\\s*([^\\n]+)`, "i").exec(text)?.[1]?.trim() ??
  "";

const hasDistrict = (text: string): boolean =>
  BD_DISTRICTS.some((name) => text.toLowerCase().includes(name.toLowerCase()));

const ADDRESS_WORD =
  /\b(?:house|road|flat|sector|block|bari|thana|village|para|lane)\b|বাসা|রোড|বাড়ি|গ্রাম|থানা/i;

/**
 * A district name is enough here. isAddressAlone is stricter and wants an address word, a comma or
 * line break, and no question mark, so "Do you deliver, by road?" is not taken for an address.
 */
const looksLikeAddress = (text: string): boolean => hasDistrict(text) || ADDRESS_WORD.test(text);

/** Whether a message is only an address, as an answer to the question for it. */
const isAddressAlone = (text: string): boolean =>
  ADDRESS_WORD.test(text) && /[,\n]/.test(text) && !/[?？]|https?:/.test(text) && !findPhone(text);

/** Whether a message orders something or gives delivery details. */
export const mentionsOrder = (text: string): boolean =>
  WANTS.test(plainText(text)) || findPhone(text) !== null || isAddressAlone(text);

/** "I take it. " before a name, but not its "Md. ". */
const SENTENCE_BEFORE = /^.*(?<!\b(?:md|mst|dr|mr|mrs|ms))[.!?।]\s+/i;

type Person = Pick<OrderDraft, "name" | "address" | "email" | "phone">;

/** Reads the recipient and the address from free text: "Mina Rahman, 01711…, Road 5, Dhaka". */
function personIn(text: string): Person {
  const phone = findPhone(text);
  const email = EMAIL.exec(text)?.[0] ?? "";
  const found = {
    phone,
    email,
    name: labelled(text, "name|nam|নাম"),
    address: labelled(text, "address|thikana|ঠিকানা"),
  };
  // Without a phone number, free text is too vague to split into name and address, so only
  // labelled values count.
  if (!phone || (found.name && found.address)) return found;
  // "eta nibo. Mina Rahman, 01711-000001, House 4, Road 5, Dhaka" leaves four parts once the phone
  // is dropped. The sentence before the name is cut off, "Mina Rahman" becomes the name, and the
  // parts after it are joined as the address.
  const parts = text
    .replace(LINK, "\n")
    .split(/[\n,;]+/)
    .map((part) => part.trim())
    .filter((part) => part && !findPhone(part) && !EMAIL.test(part));
  const names = parts.map((part) => part.replace(SENTENCE_BEFORE, ""));
  const nameAt = names.findIndex(
    (part) => !/\d/.test(part) && part.split(/\s+/).length <= 4 && !looksLikeAddress(part),
  );
  // If no part looks like a name, nameAt is -1 and all parts are tried as the address.
  const rest = parts.slice(nameAt + 1).join(", ");
  return {
    ...found,
    name: found.name || names[nameAt] || "",
    address: found.address || (looksLikeAddress(rest) ? rest : ""),
  };
}

/**
 * Shared as the starting point of new drafts, so copy it and never change it in place.
 */
export const EMPTY_DRAFT: OrderDraft = {
  items: [],
  products: [],
  agreedTotalBdt: null,
  email: "",
  name: "",
  phone: null,
  address: "",
  missing: [],
  wants: false,
  ready: false,
  updatedAt: 0,
};

/** Details about a customer from before the conversation. */
type Known = { name: string; phoneKey: string | null };

const linksIn = (text: string, by: "customer" | "team", at: number): OrderDraft["items"] =>
  (text.match(LINK) ?? []).flatMap((url) => {
    const shop = shopOf(url);
    // Links to other sites are dropped, so they can't start an order.
    const isJapanese = shop !== null || hostOf(url).endsWith(".jp");
    return isJapanese ? { url, source: shop ? shopLabel(shop) : hostOf(url), by, at } : [];
  });

/**
 * Updates the order draft of a conversation with one more message, or returns null if there is no
 * order yet. Keeps earlier details and ignores repeated ones.
 */
export function readOrderDraft(
  before: OrderDraft | null,
  { text, by, at }: { text: string; by: "customer" | "team"; at: number },
  known: Known,
): OrderDraft | null {
  const draft = before ?? EMPTY_DRAFT;
  const isCustomer = by === "customer";
  const links = linksIn(text, by, at).filter(
    ({ url }) => !draft.items.some((one) => one.url === url),
  );
  // Once set, the wish stays set; words of the team can't set it.
  const wants = draft.wants || (isCustomer && WANTS.test(plainText(text)));
  // A list counts as an order only if the customer has said that they want something.
  const listed = wants || before ? listedIn(text, isCustomer ? "customer" : "team") : [];
  const products = listed.filter(({ title }) => !draft.products.some((one) => one.title === title));
  // Contact details in a team message, such as a shop's own phone number, must not become the
  // customer's.
  const person = isCustomer ? personIn(text) : { name: "", address: "", email: "", phone: null };
  // Accepted without a label or phone only while the address is still lacking, and a labelled one
  // takes precedence.
  if (isCustomer && wants && !draft.address && isAddressAlone(text)) person.address ||= text.trim();
  const [, total, totalBn] = (isCustomer ? null : TOTAL.exec(latinDigits(text))) ?? [];
  const agreed = Number((total ?? totalBn)?.replaceAll(",", "")) || null;
  // Phone, address and total extend an existing draft but don't begin one: "My number is
  // 01711000001" as the first message still returns null.
  const isPart = before !== null && (person.phone || person.address || agreed);
  if (links.length === 0 && products.length === 0 && !isPart && wants === draft.wants)
    return before;

  // For personal details, a value in this message replaces the earlier one, and an empty one keeps
  // it. Name and phone fall back to what was known before the conversation.
  const next: OrderDraft = {
    ...draft,
    items: [...draft.items, ...links],
    products: [...draft.products, ...products],
    agreedTotalBdt: agreed ?? draft.agreedTotalBdt,
    name: person.name || draft.name || known.name,
    phone: person.phone ?? draft.phone ?? known.phoneKey,
    address: person.address || draft.address,
    email: person.email || draft.email,
    wants,
    updatedAt: at,
  };
  // Worked out afresh from the merged draft each time, so ready always agrees with missing. An
  // email is not required.
  const hasItems = next.items.length + next.products.length > 0;
  const missing = [
    !hasItems && ("items" as const),
    !next.name && ("name" as const),
    !next.phone && ("phone" as const),
    !next.address && ("address" as const),
  ].filter((part) => part !== false);
  return { ...next, missing, ready: missing.length === 0 };
}
