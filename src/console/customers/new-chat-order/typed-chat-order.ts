import {
  type OrderDraftHandoff,
  takeOrderDraftHandoff,
} from "../../../chat/inbox/order-draft-handoff";
import { sumOf } from "../../../lib/numbers";
import { flag, list, number, numberOrNull, record, text } from "../../../lib/record-table";
import { normalizeOrderChannel, type OrderChannel } from "../../../order/channels";
import type { ChatOrderRequest } from "../../../order/operations";
import { detectCategory } from "../../../pricing/detect-category";
import type { MasterPricingConfig } from "../../../pricing/master-pricing";
import { type InstantQuoteLine, instantProxyQuote } from "../../../proxy/instant-quote";
import { OTHER_SHOP_LABEL } from "../../../proxy/marketplaces";
import { clampQuantity } from "../../../proxy/request-draft";
import {
  defaultStudioState,
  STUDIO_CHANNELS,
  STUDIO_QUOTE,
  type StudioQuoteState,
} from "../../../quotation/studio-quote";
import type { TypedCustomer, TypedItem } from "../order-entry/typed-item";

const MOST_ADDED = 10;

export type ChatOrderLine = TypedItem & {
  /** Identifies the line: product data may arrive after lines have moved. */
  key: number;
  /** The amount that staff have typed; null to use the calculated one. */
  deliveryBdt: number | null;
  /** What to check while the link hasn't been read. */
  hint: string;
  /** True for a link from the chat that still has to be read. */
  isUnread: boolean;
};

/** An order that staff are writing. */
export type TypedChatOrder = {
  customer: TypedCustomer;
  channel: OrderChannel;
  items: ChatOrderLine[];
  /** Id of the conversation that it comes from, or empty. */
  threadId: string;
  /** Id of the draft that it comes from, or empty. */
  draftId: string;
  /** The price that the customer was told. */
  toldBdt: number | null;
  isFromChat: boolean;
};

let keys = 0;

const newItem = (changes: Partial<ChatOrderLine> = {}): ChatOrderLine => ({
  key: ++keys,
  url: "",
  title: "",
  imageUrl: "",
  marketplace: OTHER_SHOP_LABEL,
  priceJpy: 0,
  quantity: 1,
  category: "default",
  deliveryBdt: null,
  notes: "",
  hint: "",
  isUnread: false,
  ...changes,
});

function itemsOf(
  { urls, products }: OrderDraftHandoff,
  pricing: MasterPricingConfig,
): ChatOrderLine[] {
  const linked = urls.map((url) => newItem({ url, isUnread: true }));
  const named = products.map(({ title, qty, priceJpy }) =>
    newItem({
      title,
      quantity: clampQuantity(qty),
      priceJpy: priceJpy ?? 0,
      category: detectCategory(pricing, title),
      hint: priceJpy
        ? "Price read from a photo — check it on the shop."
        : "Named in the chat — type the yen price.",
    }),
  );
  return [...linked, ...named];
}

const KEPT_DRAFT = record({
  customer: record({ name: text(), phone: text(), address: text(), email: text() }),
  channel: normalizeOrderChannel,
  items: list(
    record({
      url: text(),
      title: text(),
      imageUrl: text(),
      marketplace: text(),
      notes: text(),
      priceJpy: number(0),
      quantity: clampQuantity,
      category: text(),
      deliveryBdt: numberOrNull,
      hint: text(),
      isUnread: flag,
    }),
  ),
  threadId: text(),
  draftId: text(),
  toldBdt: numberOrNull,
  isFromChat: flag,
});

/** Restores the order after a reload. */
export function restoreChatOrder(kept: unknown): TypedChatOrder {
  const draft = KEPT_DRAFT(kept);
  return { ...draft, items: draft.items.map(newItem) };
}

/**
 * A new order, filled in from the page's address and from data that another page has handed over.
 */
export function startChatOrder(search: string, pricing: MasterPricingConfig): TypedChatOrder {
  const query = new URLSearchParams(search);
  const read = (name: string) => query.get(name) ?? "";
  const channel = read("ch");
  const draft: TypedChatOrder = {
    customer: { name: read("name"), phone: read("phone"), address: "", email: "" },
    channel: channel ? normalizeOrderChannel(channel) : "whatsapp",
    items: [newItem()],
    threadId: read("thread"),
    draftId: "",
    toldBdt: null,
    isFromChat: false,
  };
  const handoff = read("draft") === "1" ? takeOrderDraftHandoff(draft.threadId) : null;
  if (!handoff) return draft;
  const { name, phone, address } = handoff;
  const items = itemsOf(handoff, pricing);
  return {
    ...draft,
    customer: {
      ...draft.customer,
      ...(name && { name }),
      ...(phone && { phone }),
      ...(address && { address }),
    },
    channel: handoff.channel,
    items: items.length > 0 ? items : draft.items,
    draftId: handoff.draftId ?? "",
    toldBdt: handoff.agreedTotalBdt,
    isFromChat: true,
  };
}

export const mayAddItem = ({ items }: TypedChatOrder): boolean => items.length < MOST_ADDED;

export const addOrderLine = (draft: TypedChatOrder): TypedChatOrder =>
  mayAddItem(draft) ? { ...draft, items: [...draft.items, newItem()] } : draft;

export const removeOrderLine = (draft: TypedChatOrder, key: number): TypedChatOrder => ({
  ...draft,
  items: draft.items.filter((item) => item.key !== key),
});

export const changeOrderLine = (
  draft: TypedChatOrder,
  key: number,
  changes: Partial<ChatOrderLine>,
): TypedChatOrder => ({
  ...draft,
  items: draft.items.map((item) => (item.key === key ? { ...item, ...changes } : item)),
});

export type ItemEstimate = Pick<
  InstantQuoteLine,
  "itemBdt" | "deliveryBdt" | "feeBdt" | "feePct" | "totalBdt"
> & {
  /** Calculated delivery cost; null if staff have to type it. */
  usualDeliveryBdt: number | null;
};

/** Price of an item without the discount for several items; null if it can't be calculated. */
export function estimateItem(
  pricing: MasterPricingConfig,
  { url, marketplace, deliveryBdt: typed, ...item }: ChatOrderLine,
  rate: number,
): ItemEstimate | null {
  const source = url.trim() || marketplace;
  const quote = instantProxyQuote(pricing, { ...item, title: "", source, rate });
  if (!quote) return null;
  const { itemBdt, feeBdt, feePct } = quote;
  const deliveryBdt = typed ?? quote.deliveryBdt;
  return {
    itemBdt,
    feeBdt,
    feePct,
    deliveryBdt,
    usualDeliveryBdt: quote.deliveryBdt,
    totalBdt: itemBdt + feeBdt + (deliveryBdt ?? 0),
  };
}

export const totalOf = (estimates: readonly (ItemEstimate | null)[]): number =>
  sumOf(estimates, (estimate) => estimate?.totalBdt ?? 0);

/** Allows a small difference, because staff tell customers rounded prices. */
export const isNearToldPrice = (toldBdt: number, totalBdt: number): boolean =>
  Math.abs(toldBdt - totalBdt) <= 10;

/** The request to the server, without lines that contain only a note. */
export function toChatOrderRequest({ customer, channel, items }: TypedChatOrder): ChatOrderRequest {
  const email = customer.email.trim();
  return {
    customer: {
      name: customer.name.trim(),
      phone: customer.phone.trim(),
      address: customer.address.trim(),
      ...(email && { email }),
    },
    channel,
    items: items
      .map(({ key: _key, hint: _hint, isUnread: _isUnread, ...item }) => ({
        ...item,
        title: item.title.trim(),
        url: item.url.trim(),
        notes: item.notes.trim(),
      }))
      .filter(({ title, url, priceJpy }) => title || url || priceJpy > 0),
  };
}

/** Converts the order to a quotation, for customers who want one first. */
export const chatOrderToQuotation = (
  { customer, channel, items }: TypedChatOrder,
  rate: number,
): StudioQuoteState =>
  STUDIO_QUOTE({
    ...defaultStudioState(rate),
    customer,
    channel: STUDIO_CHANNELS.find((known) => known === channel) ?? "other",
    items: items.map((item) => ({ ...item, overrides: { delivery: item.deliveryBdt } })),
  });
