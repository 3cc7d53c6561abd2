/*
 * Prices the items that a chat's order draft asks for and builds what is to be stored about them.
 * Each link is looked up and priced by itself, products named without a link follow unpriced, and
 * one basket summary over all the lines gives the total. Whatever needs a person's attention is
 * gathered as sentences in the order of the items. The same rate and moment serve the whole draft,
 * and nothing is written here: the caller gets two plain objects.
 */
import type { InboxThread, OrderDraft } from "../../../src/chat/inbox/inbox-thread";
import { formatTakaRounded } from "../../../src/lib/money";
import { inEnglish } from "../../../src/lib/sentence";
import { normalizeOrderChannel } from "../../../src/order/channels";
import type { ChatOrderDraft, ChatOrderDraftItem } from "../../../src/order/chat-order-draft";
import type { MasterPricingConfig } from "../../../src/pricing/master-pricing";
import { summarizeProxyBasket } from "../../../src/pricing/proxy-basket";
import { type PricedProxyLine, priceProxyLine } from "../../../src/pricing/proxy-pricing";
import { guessDraftCategory } from "../../../src/proxy/guess-category";
import { findItem } from "../../japan/pages";
import { toProduct } from "../../japan/to-product";
import { type Plain, Time } from "../../platform/values";

type PricedDraft = Pick<ChatOrderDraft, "customer" | "items" | "rate" | "totalBdt" | "problems">;

type Prices = { pricing: MasterPricingConfig; rate: number; now: number };

/**
 * An empty problem means that nothing has to be asked about the item. A null line means that it
 * has no price, but its item is still listed in the draft.
 */
type Read = { item: ChatOrderDraftItem; line: PricedProxyLine | null; problem: string };

const NOT_READ: ChatOrderDraftItem = {
  url: "",
  title: "",
  priceJpy: null,
  imageUrl: "",
  marketplace: "",
  category: "default",
  available: true,
  error: "",
};

function readLink(url: string, { pricing, rate, now }: Prices): Read {
  const found = findItem(url, now);
  if (!found) {
    const error = "The shop’s page could not be read.";
    return { item: { ...NOT_READ, url, error }, line: null, problem: `${error} ${url}` };
  }
  const product = toProduct(found);
  const title = found.good.english.title;
  // A price of 0 is kept as null in the draft, so that an unknown price doesn't look like a free
  // item. The pricing input below takes the product's own number again.
  const item: ChatOrderDraftItem = {
    url: product.url,
    title,
    priceJpy: product.priceJpy || null,
    imageUrl: product.images[0] ?? "",
    marketplace: product.sourceLabel,
    category: guessDraftCategory(pricing, product),
    available: product.available !== false,
    error: "",
  };
  const input = { ...item, priceJpy: product.priceJpy, quantity: 1, source: product.url };
  const line = priceProxyLine(pricing, input, rate);
  // Only the first reason that applies is told, so the order matters: a banned item that is also
  // sold out is reported as banned. A missing price comes late, and the last step can rely on a
  // line being there.
  const problemOf = (): string => {
    if (found.good.ban) return inEnglish(found.good.ban);
    if (!item.available) return `“${title}” is sold out.`;
    if (found.lot) return `“${title}” is in an auction.`;
    if (product.hasChoices) return `Ask which size or colour of “${title}” they want.`;
    if (!line) return `“${title}” shows no price.`;
    return line.deliveryBdt === null ? `The delivery of “${title}” has to be typed.` : "";
  };
  return { item, line, problem: problemOf() };
}

/** Reads a customer's wanted items from the shops in Japan, and prices them. */
function priceChatDraft(
  { items: links, products, agreedTotalBdt, name, phone, address }: OrderDraft,
  prices: Prices,
): PricedDraft {
  const read = links.map(({ url }) => readLink(url, prices));
  // Without a link there is no page to read, so these always carry a problem and keep the draft
  // from looking complete. The quantity is only told in that sentence, from 2 pieces up.
  const named = products.map((product) => {
    const { title, priceJpy, qty } = product;
    const many = qty > 1 ? ` (${qty} pieces)` : "";
    const item = { ...NOT_READ, title, priceJpy };
    return { item, line: null, problem: `“${title}”${many} was named without a link.` };
  });
  const all = [...read, ...named];
  const lines = all.map(({ line }) => line);
  const { totalBdt } = summarizeProxyBasket(prices.pricing, lines);
  const problems = all.map(({ problem }) => problem).filter(Boolean);
  // The totals are compared only when no item has a problem, since an unpriced item would make
  // today's total differ anyway. The match is exact: 5,000 agreed and 5,001 today adds a problem.
  if (problems.length === 0 && agreedTotalBdt !== null && agreedTotalBdt !== totalBdt) {
    const [told, today] = [agreedTotalBdt, totalBdt].map(formatTakaRounded);
    problems.push(`The team told them ${told}, today it comes to ${today}.`);
  }
  return {
    customer: { name, phoneKey: phone ?? "", address },
    items: all.map(({ item }) => item),
    rate: prices.rate,
    totalBdt: totalBdt || null,
    problems,
  };
}

/** The draft order to store for approval, and the conversation's reference to it. */
export function chatDraftDocuments(
  id: string,
  {
    id: threadId,
    channel,
    orderDraft,
  }: Pick<InboxThread, "id" | "channel"> & {
    orderDraft: OrderDraft;
  },
  prices: Prices,
): { draft: Plain; prepared: Plain } {
  const priced = priceChatDraft(orderDraft, prices);
  // Both forms of the channel are kept: the normalized one for the order, and the thread's own
  // value beside it.
  const source = { threadId, channel: normalizeOrderChannel(channel), threadChannel: channel };
  const createdAt = new Time(prices.now);
  // The draft holds the problems as sentences, while the conversation's reference holds only how
  // many there are.
  return {
    draft: { ...source, ...priced, status: "waiting", createdAt },
    prepared: { id, totalBdt: priced.totalBdt, problems: priced.problems.length },
  };
}
