/*
 * Builds a map from document path to sample document for what one customer buys from Japan. Each
 * wish passes through `documentsOf`, which prices it with `productOf`, writes a request, and stops
 * there if there is only a quote. Otherwise it makes an order out of that same request and moves
 * it on to the wanted status, so the two cannot differ in price or buyer. All dates count back
 * from the clock while the module loads, so the ages stay the same at each start but the dates
 * move.
 */
import { roundHalfUp } from "../../src/lib/money";
import { DAY_MS } from "../../src/lib/time";
import { newOrderFields } from "../../src/order/new-order";
import { proxyOrderInput } from "../../src/order/proxy-order";
import type { OrderStatus } from "../../src/order/status";
import { DAILY_ITEM } from "../../src/picks/daily-item";
import { PROXY_CATALOG } from "../../src/shop/proxy-catalog";
import { type Plain, Time } from "../platform/values";
import { advanceSampleOrder, PROXY_PACE, sampleId } from "./order-progress";
import { homeOf, PEOPLE } from "./people";
import { pickDocuments } from "./picks";

const { uid: buyerId, name: buyerName, phone: buyerPhone } = PEOPLE.customer;
const buyerAddress = homeOf(buyerId);

/**
 * One wish becomes one document while it is a quote, two once it has a status, and three if it
 * also has a `staffNote`.
 */
type Wish = {
  productId: string;
  /**
   * May be a fraction: 0.2 is 4.8 hours ago.
   */
  daysAgo: number;
  /** Status of the order; null while there is only a quote. */
  status: OrderStatus | null;
  /**
   * Gets the subtotal, so that extra order fields can hold amounts that follow from the price. It
   * is called for orders only; a wish whose status is null never uses it.
   */
  more?: (totalBdt: number) => Plain;
  staffNote?: string;
};

/**
 * The half is rounded once and used twice, so `paidBdt` equals the sum of the payments. A total of
 * 5,000 gives one payment of 2,500 and 2,500 paid.
 */
const halfPaid = (totalBdt: number): Plain => {
  const amountBdt = roundHalfUp(totalBdt / 2);
  const payment = {
    id: "sample-advance",
    amountBdt,
    method: "bkash",
    ref: "9BR6H2TWQ8",
    note: "Advance",
    by: PEOPLE.staff.name,
    atMs: Date.now() - 8 * DAY_MS,
    voided: null,
  };
  return { payments: [payment], paidBdt: amountBdt };
};

/** A photo of the parcel on the scales in Japan. */
const weighed = (photo: string): Plain => ({
  url: `/images/products/${photo}.webp`,
  stage: "weighed",
  caption: "",
});

/**
 * The member of staff who bought the item in Japan, not the customer, whose fields are `buyerId`
 * and `buyerName`.
 */
const BUYER = { by: PEOPLE.staff.uid, byName: PEOPLE.staff.name };

/** The sample customer's requests to buy from Japan. */
const WISHES: Wish[] = [
  { productId: "hario-v60-wood", daysAgo: 1, status: null },
  { productId: "audio-technica-m50x", daysAgo: 0.5, status: "awaiting_bkash_confirmation" },
  {
    productId: "pilot-custom-823",
    daysAgo: 0.2,
    status: "awaiting_bkash_confirmation",
    more: () => ({ customsCheck: "pending" }),
  },
  {
    productId: "casio-gshock-gwm5610u",
    daysAgo: 9,
    status: "processing",
    // Payment and purchase both lie 8 days back, one day after the order, which is 9 days old.
    // Keep `daysAgo` above 8 if you change it.
    more: (totalBdt) => ({
      ...halfPaid(totalBdt),
      japanPurchase: { at: new Time(Date.now() - 8 * DAY_MS), ...BUYER },
    }),
    staffNote: "Bought at the maker’s own shop. It comes to our office on Tuesday.",
  },
  {
    productId: "master-piece-link",
    daysAgo: 14,
    status: "ready_to_ship",
    // The extra amount is the real delivery cost less the quoted one: 3,200 - 2,500 = 700. Change
    // the three numbers together.
    more: () => ({
      trackingPhotos: [weighed("backpack-navy")],
      weighIn: {
        chargedKg: 1.6,
        outcome: "extra",
        amountBdt: 700,
        extraStatus: "due",
        creditStatus: "",
        quotedDeliveryBdt: 2_500,
        realDeliveryBdt: 3_200,
      },
    }),
  },
  { productId: "onitsuka-mexico-66", daysAgo: 21, status: "in_transit" },
  { productId: "sample-ink-pen", daysAgo: 48, status: "completed" },
  {
    productId: "pentax-k1000",
    daysAgo: 64,
    status: "completed",
    more: () => ({
      trackingPhotos: ["film-camera", "film-camera-near", "film-camera-side"].map(weighed),
    }),
  },
  { productId: "shiseido-ultimune", daysAgo: 118, status: "completed" },
  { productId: "prx-seiko-01", daysAgo: 203, status: "completed" },
];

/** A product of the sample shop, or an item that Zemora offers from Japan. */
function productOf(id: string) {
  // The catalogue is searched first. Its items get a shipping cost of 0, which also replaces any
  // `shippingBdt` of their own because it follows the spread.
  const product = PROXY_CATALOG.find((item) => item.id === id);
  if (product) return { ...product, shippingBdt: 0 };
  const { name, marketplace, priceJPY, itemBDT, handlingBDT, carrierBDT, totalBDT } = DAILY_ITEM(
    pickDocuments[`dailyItems/${id}`],
  );
  // Stops the load when the daily item has no name, so a mistyped `productId` is noticed at once.
  if (!name) throw new Error(`There is no sample product "${id}"`);
  // Renames the fields to those of a catalogue item, so that `documentsOf` can read both kinds
  // alike.
  return {
    title: name,
    marketplace,
    jpyPrice: priceJPY,
    productCostBdt: itemBDT,
    feeBdt: handlingBDT,
    shippingBdt: carrierBDT,
    subtotalBdt: totalBDT,
  };
}

/**
 * Staff notes have a path of their own under the order's id. They are 7 days old, which fits an
 * order placed 9 days ago and bought 8 days ago.
 */
const notesOf = (orderId: string, text: string, purchaseJpy: number): [string, Plain] => [
  `v4OrderStaffNotes/${orderId}`,
  { purchaseJpy, notes: [{ text, by: PEOPLE.staff.name, at: new Time(Date.now() - 7 * DAY_MS) }] },
];

function documentsOf({ productId, daysAgo, status, more, staffNote }: Wish): [string, Plain][] {
  const { title, marketplace, jpyPrice, productCostBdt, feeBdt, shippingBdt, subtotalBdt } =
    productOf(productId);
  // The id comes from the product alone, so a second wish for the same product would replace the
  // first one in the final map.
  const id = sampleId(productId);
  const createdAt = new Time(Date.now() - daysAgo * DAY_MS);
  const request: Plain = {
    id,
    buyerId,
    buyerName,
    buyerPhone,
    buyerAddress,
    quantity: 1,
    productId,
    productTitle: title,
    marketplace,
    jpyPrice,
    productCostBdt,
    feeBdt,
    shippingBdt,
    subtotalBdt,
    quoteNote: "",
    status: status ? "accepted" : "quoted",
    ...(status && { orderId: id }),
    createdAt,
    updatedAt: createdAt,
  };
  const requests: [string, Plain][] = [[`v4ProxyRequests/${id}`, request]];
  if (!status) return requests;
  // The dates after the spread win, so the order carries the time of its request and not the
  // current time given to `newOrderFields`.
  const order = {
    ...newOrderFields(proxyOrderInput(id, request), id, null, Date.now()),
    createdAt,
    updatedAt: createdAt,
  };
  const stored = advanceSampleOrder(order, status, PROXY_PACE, more?.(subtotalBdt));
  const notes = staffNote ? [notesOf(id, staffNote, jpyPrice)] : [];
  return [...requests, [`v4Orders/${id}`, stored], ...notes];
}

/** Requests and orders from Japan. */
export const proxyOrderDocuments: Record<string, Plain> = Object.fromEntries(
  WISHES.flatMap(documentsOf),
);
