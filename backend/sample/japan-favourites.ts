/*
 * Makes a series of completed orders for popular items, each with the accepted request it came
 * from. The place in the series decides the item, the shopper, the id and the age of a pair.
 * Prices go from the item's pick to the request, and the order is then derived from that request.
 */
import { DAY_MS } from "../../src/lib/time";
import { newOrderFields } from "../../src/order/new-order";
import { proxyOrderInput } from "../../src/order/proxy-order";
import { DAILY_ITEM } from "../../src/picks/daily-item";
import { type Plain, Time } from "../platform/values";
import { advanceSampleOrder, PROXY_PACE, sampleId } from "./order-progress";
import { pickDocuments } from "./picks";
import { SHOPPERS } from "./sales";

/** Popular items that people share and others then order. */
const FAVOURITES = [
  ..."sunglasses serum diver-watch keyboard perfume dash-camera backpack ink-pen".split(" "),
  ..."helmet leather-bag camera-lens running-shoes pearl-bracelet rice-cooker teapot".split(" "),
];

const COUNT = 58;
const NEWEST_DAYS = 31;
/**
 * With 58 orders, the ages run from 31 days to 31 + 57 * 5 = 316 days.
 */
const DAYS_BETWEEN = 5;

function documentsOf(place: number): [string, Plain][] {
  // The 15 names repeat, so place 15 is "sunglasses" again. The 58 places make three full rounds
  // and 13 more, which leaves the last two names with three orders instead of four.
  const productId = `sample-${FAVOURITES[place % FAVOURITES.length]}`;
  const pick = DAILY_ITEM(pickDocuments[`dailyItems/${productId}`]);
  const shopper = SHOPPERS[place % SHOPPERS.length] ?? {};
  const id = sampleId(`favourite ${place}`);
  const at = new Time(Date.now() - (NEWEST_DAYS + place * DAYS_BETWEEN) * DAY_MS);
  const times = { createdAt: at, updatedAt: at };
  const request: Plain = {
    id,
    buyerId: shopper.userId,
    buyerName: shopper.recipientName,
    buyerPhone: shopper.phone,
    buyerAddress: [shopper.street, shopper.area, shopper.district].join(", "),
    productId,
    productTitle: pick.name,
    imageUrl: pick.images[0] ?? "",
    marketplace: pick.marketplace,
    jpyPrice: pick.priceJPY,
    quantity: 1,
    pricingCategory: pick.category,
    productCostBdt: pick.itemBDT,
    feeBdt: pick.handlingBDT,
    shippingBdt: pick.carrierBDT,
    subtotalBdt: pick.totalBDT,
    status: "accepted",
    orderId: id,
    ...times,
  };
  // The request has to be complete by now, because the order is derived from it. Below, the same
  // times are spread over the order, so that both documents carry equal dates.
  const order = newOrderFields(proxyOrderInput(id, request), id, null, at.toMillis());
  return [
    [`v4ProxyRequests/${id}`, request],
    [`v4Orders/${id}`, advanceSampleOrder({ ...order, ...times }, "completed", PROXY_PACE)],
  ];
}

/** Orders from Japan in earlier months, each with its request. */
export const japanFavouriteDocuments: Record<string, Plain> = Object.fromEntries(
  Array.from({ length: COUNT }, (_, place) => documentsOf(place)).flat(),
);
