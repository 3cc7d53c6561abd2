/*
 * Builds the orders of one chat customer by running three wanted items through the same pricing
 * and order functions that the program itself imports from its source. Each item is priced, the
 * lines are summed up for the basket, and the result becomes documents under ids chosen here. At
 * the end one of the orders is advanced to "processing", while the others stay as they were
 * created.
 */
import { HOUR_MS } from "../../src/lib/time";
import { CHAT_BUYER_PREFIX } from "../../src/order/buyer";
import { DEFAULT_FX_RATE } from "../../src/pricing/customer-rate";
import { MASTER_PRICING_DEFAULTS } from "../../src/pricing/master-pricing";
import { summarizeProxyBasket } from "../../src/pricing/proxy-basket";
import { priceProxyLine } from "../../src/pricing/proxy-pricing";
import type { PricedChatItem } from "../operations/order/chat-items";
import { toChatOrders } from "../operations/order/create-chat-order";
import { chatOrderDocuments } from "../operations/order/write-chat-orders";
import type { Plain } from "../platform/values";
import { advanceSampleOrder, PROXY_PACE, sampleId } from "./order-progress";

/** Opens the orders below: /o/sample-link-of-shila. */
const TOKEN = "sample-link-of-shila";

/**
 * The position in this list ties an item to its order id, so adding or moving an entry changes
 * which order orderIds[2] selects below.
 */
const WANTED = [
  { title: "Linen Scarf, Indigo Dyed", photo: "scarf", category: "fashion", priceJpy: 4_800 },
  { title: "Table Telescope for Beginners", photo: "telescope", category: "toys", priceJpy: 9_200 },
  { title: "Yuzu Soap, Set of 3", photo: "yuzu-soap", category: "cosmetics", priceJpy: 1_980 },
];

/**
 * The photo name is taken out of the item and serves three purposes: the link, the image path and
 * the choice of quantity.
 */
const items = WANTED.map(({ photo, ...wanted }): PricedChatItem => {
  const item = {
    ...wanted,
    url: `https://shop.example/items/${photo}`,
    imageUrl: `/images/products/${photo}.webp`,
    marketplace: "Rakuten",
    quantity: photo === "yuzu-soap" ? 2 : 1,
    deliveryBdt: null,
    notes: "",
  };
  // A line can come back empty. The check after it stops the module from loading, so an item
  // without a price can't slip into the basket.
  const line = priceProxyLine(MASTER_PRICING_DEFAULTS, item, DEFAULT_FX_RATE.effectiveRate);
  if (!line) throw new Error(`"${item.title}" has no price`);
  return { item, line };
});

/**
 * Ids come from the titles, in the order of the items. Index 2 is the yuzu soap, the order that is
 * advanced below.
 */
const orderIds = WANTED.map(({ title }) => sampleId(`chat ${title}`));

const documents = chatOrderDocuments(
  toChatOrders({
    customer: {
      name: "Shila Akter",
      phone: "01712345678",
      address: "House 4, Road 11, Banani, Dhaka",
      email: "",
    },
    channel: "messenger",
    items,
    summary: summarizeProxyBasket(
      MASTER_PRICING_DEFAULTS,
      items.map(({ line }) => line),
    ),
  }),
  { token: TOKEN, buyerId: `${CHAT_BUYER_PREFIX}shila`, orderIds, now: Date.now() - 30 * HOUR_MS },
);

/** Orders that staff created for a customer in a chat: one item is paid for, two aren't. */
export const chatOrderSamples: Record<string, Plain> = Object.fromEntries(
  documents.map(([path, data]) => [
    path,
    path === `v4Orders/${orderIds[2]}` ? advanceSampleOrder(data, "processing", PROXY_PACE) : data,
  ]),
);
