/*
 * Turns short descriptions of checkouts into stored shop orders and merges them with the proxy
 * orders, calls, returns and payouts. Each checkout is priced by the shop's own functions as of
 * its date, divided into orders, and then moved along to its status. Everything is computed once,
 * when the module loads. Returns and payouts are derived from the finished shop orders, so those
 * have to be built first.
 */
import { roundHalfUp, roundTo } from "../../src/lib/money";
import { DAY_MS } from "../../src/lib/time";
import { toOrder } from "../../src/order/order";
import { MASTER_PRICING_DEFAULTS } from "../../src/pricing/master-pricing";
import { commissionRateFor } from "../../src/pricing/seller-commission";
import { divideCheckout, type OrderableLine } from "../../src/shop/checkout-orders";
import { priceCartLine } from "../../src/shop/price-cart-line";
import { toShopProduct } from "../../src/shop/shop-product";
import { shopOrderFields } from "../operations/shop/shop-order";
import type { Plain } from "../platform/values";
import { CASH_CHECKOUTS, codCallDocuments } from "./cash-checkouts";
import {
  checkoutDocuments,
  HOME_ADDRESS,
  LATE_PAYMENTS,
  PARENTS_ADDRESS,
  RAFIQ_ADDRESS,
} from "./checkout";
import { CHECKOUTS_TO_SEND } from "./checkouts-to-send";
import { LAPSED_CHECKOUTS } from "./lapsed-customers";
import {
  advanceSampleOrder,
  type Checkout,
  SHOP_PACE,
  sampleId,
  sampleOrderId,
} from "./order-progress";
import { payoutDocuments } from "./payouts";
import { PEOPLE } from "./people";
import { productDocuments } from "./products";
import { proxyOrderDocuments } from "./proxy-orders";
import { RETURNED_CHECKOUTS, returnDocuments } from "./returns";
import { SALE_CHECKOUTS } from "./sales";

/**
 * An id without a stored address gives an empty record and no error, so the buyer and district
 * would be missing from the order.
 */
const addressAt = (id: string): Plain => checkoutDocuments[`v4Addresses/${id}`] ?? {};

/** The id of a screenshot that a buyer has sent in a chat to report a payment. */
export const SAMPLE_PROOF = "sample-payment-proof";

/** A payment that arrived after its order had been cancelled or paid. */
function paidAgain({ ref, amountBdt, daysAgo }: (typeof LATE_PAYMENTS)[number]): Plain {
  // Stored as plain milliseconds, unlike the Time values in an order's history.
  const atMs = Date.now() - daysAgo * DAY_MS;
  const entry = { id: ref, amountBdt, method: "bkash", ref, note: "", by: "SMS", atMs };
  // These fields are passed on as more, which advanceSampleOrder spreads last. They therefore
  // replace the payment it generates for a confirmed order, and are the only payment fields on a
  // cancelled one.
  return {
    payments: [{ ...entry, voided: null }],
    bkashTrxId: ref,
    reportedTrxIds: [ref],
    paymentReport: { method: "bkash", trxId: ref, sender: PEOPLE.otherCustomer.phone },
  };
}

/**
 * Depends on the order of LATE_PAYMENTS: the first belongs to the cancelled checkout, the second
 * to the one that was paid twice.
 */
const [tooLate, twice] = LATE_PAYMENTS;

/**
 * Names must be unique, because the order ids are derived from them. daysAgo must leave time for
 * the status: shipped comes 26 hours after the checkout, and 1.3 days are about 31 hours. The
 * awaiting statuses aren't in SHOP_PACE, so those orders get an empty history. Fields in more win
 * over computed ones, as with the 6,200 of the half-paid order, which replaces the full amount.
 */
const CHECKOUTS: Checkout[] = [
  {
    name: "to pay, of two sellers",
    pieces: [
      ["headphones", 1],
      ["body-lotion", 2],
    ],
    daysAgo: 0.1,
    status: "awaiting_bkash_confirmation",
  },
  {
    name: "reported",
    pieces: [["keyboard", 1]],
    daysAgo: 0.3,
    status: "awaiting_bkash_confirmation",
    paymentMethod: "nagad",
    more: {
      bkashTrxId: "74BN1XW8QK",
      paymentReport: {
        method: "nagad",
        trxId: "74BN1XW8QK",
        sender: "01711000001",
        proofId: SAMPLE_PROOF,
      },
    },
  },
  {
    name: "cash",
    pieces: [["green-tea", 2]],
    daysAgo: 0.5,
    status: "awaiting_bkash_confirmation",
    paymentMethod: "cod",
  },
  {
    name: "card",
    pieces: [["notebook", 3]],
    daysAgo: 0.8,
    status: "awaiting_shurjopay",
    more: { paymentMethod: "shurjopay" },
  },
  {
    name: "partly from the wallet",
    pieces: [["yuzu-soap", 2]],
    daysAgo: 0.4,
    status: "awaiting_bkash_confirmation",
    more: { walletAppliedBdt: 300, walletLiteBdt: 300 },
  },
  {
    name: "half paid",
    pieces: [["fountain-pen", 1]],
    daysAgo: 0.6,
    status: "confirmed",
    address: addressAt(PARENTS_ADDRESS),
    more: { paidBdt: 6_200 },
  },
  { name: "paid", pieces: [["mouse", 1]], daysAgo: 0.2, status: "confirmed" },
  { name: "packing", pieces: [["lipstick", 1]], daysAgo: 0.9, status: "processing" },
  { name: "packed", pieces: [["bento-box", 2]], daysAgo: 1, status: "ready_to_ship" },
  { name: "shipped", pieces: [["game-controller", 1]], daysAgo: 1.3, status: "shipped" },
  {
    name: "near",
    pieces: [["backpack", 1]],
    daysAgo: 2,
    status: "in_transit",
    paymentMethod: "cod",
  },
  {
    name: "delivered",
    pieces: [
      ["teapot", 1],
      ["yuzu-soap", 3],
    ],
    daysAgo: 5,
    status: "delivered",
  },
  { name: "to return", pieces: [["fountain-pen", 1]], daysAgo: 6, status: "delivered" },
  { name: "happy", pieces: [["teddy-bear", 1]], daysAgo: 46, status: "completed" },
  { name: "forgotten", pieces: [["kitchen-knife", 1]], daysAgo: 31, status: "cancelled" },
  {
    name: "sent back",
    pieces: [["t-shirt", 1]],
    daysAgo: 70,
    status: "refunded",
  },
  {
    name: tooLate.checkout,
    pieces: [["kitchen-knife", 1]],
    daysAgo: 5,
    status: "cancelled",
    address: addressAt(RAFIQ_ADDRESS),
    more: { ...paidAgain(tooLate), paidBdt: tooLate.amountBdt },
  },
  {
    name: twice.checkout,
    pieces: [["notebook", 1]],
    daysAgo: 1.5,
    status: "processing",
    address: addressAt(RAFIQ_ADDRESS),
    more: { ...paidAgain(twice), paidBdt: 2 * twice.amountBdt },
  },
  {
    name: "another customer",
    pieces: [["headphones", 1]],
    daysAgo: 0.7,
    status: "confirmed",
    address: addressAt(RAFIQ_ADDRESS),
  },
];

/** A line of an old cart, with the first option at today's price. */
function lineOf([name, quantity]: Checkout["pieces"][number], now: number): OrderableLine {
  const productId = `sample-${name}`;
  const stored = productDocuments[`v4SellerProducts/${productId}`];
  // A mistyped product name stops the module from loading, so no order is left without its
  // product.
  if (!stored) throw new Error(`There is no sample product "${name}"`);
  const today = toShopProduct(productId, stored);
  // The product may be sold out now, but it was in stock at the time.
  const product = {
    ...today,
    status: "active" as const,
    stock: Math.max(today.stock, quantity),
  };
  // Takes the first option with a stock other than zero. If there is none, the line has no
  // variantId.
  const option = product.variants.find(({ id }) => product.variantStock[id]);
  const line = { productId, quantity, ...(option && { variantId: option.id }) };
  // Carries the adjusted product along with the price, so that later steps also see it as active
  // and in stock.
  return { ...priceCartLine(line, product, now), product };
}

/**
 * Replaces the fee fields of an order whose seller pays commission. The fee is taken from the
 * subtotal, but the payout is what remains of the total. With a rate of 0.05, a subtotal of 2,000
 * and a total of 2,120, the fee is 100 and the payout 2,020.
 */
function withFee(order: Plain): Plain {
  const { subtotalBdt, totalBdt, category } = toOrder(String(order.id), order);
  const rate = commissionRateFor(category);
  const zemoraFeeBdt = roundHalfUp(subtotalBdt * rate);
  return {
    ...order,
    commissionWaived: false,
    zemoraFeeBdt,
    sellerFeeRatePct: roundTo(rate * 100, 2),
    sellerPayoutBdt: totalBdt - zemoraFeeBdt,
  };
}

/**
 * Expands one checkout into path and document pairs, one for each order. Lines, pieces and divided
 * orders are matched by position, so they must stay in the same sequence.
 */
function documentsOf({
  name,
  pieces,
  daysAgo,
  status,
  ahead = {},
  paymentMethod = "bkash",
  address = addressAt(HOME_ADDRESS),
  hasFee,
  more,
}: Checkout): [string, Plain][] {
  // Fractions work too: 0.1 days puts the checkout 2.4 hours in the past.
  const now = Date.now() - daysAgo * DAY_MS;
  const lines = pieces.map((piece) => lineOf(piece, now));
  const divided = divideCheckout(lines, [], {
    district: String(address.district),
    pricing: MASTER_PRICING_DEFAULTS,
    approvedAt: () => null,
    now,
  });
  // Shared by all orders of the checkout. The group id and the order ids start with the same
  // characters of sampleId(name), which gives them a common number.
  const facts = {
    buyerId: String(address.userId),
    address,
    buyerNote: "",
    paymentMethod,
    checkoutGroupId: sampleId(name),
    now,
  };
  return divided.orders.map((sums, at) => {
    const id = sampleOrderId(name, at);
    // Looks up the piece by its product name. With status "shipped" and ahead set to { teapot:
    // "delivered" }, the teapot's order is delivered and the others are shipped.
    const reached = ahead[pieces[at]?.[0] ?? ""] ?? status;
    const order = shopOrderFields(id, lines[at] as OrderableLine, sums, [], facts);
    // Every order of the checkout gets the same more, so an amount such as paidBdt suits checkouts
    // with a single order. The fee is set before that and could be overridden by it.
    return [
      `v4Orders/${id}`,
      advanceSampleOrder(hasFee ? withFee(order) : order, reached, SHOP_PACE, more),
    ];
  });
}

/**
 * A checkout name used in two of these lists would give equal paths, and the later order would
 * silently replace the earlier one.
 */
const shopOrders: Record<string, Plain> = Object.fromEntries(
  [
    ...[...CHECKOUTS, ...CASH_CHECKOUTS, ...RETURNED_CHECKOUTS],
    ...[...LAPSED_CHECKOUTS, ...CHECKOUTS_TO_SEND, ...SALE_CHECKOUTS],
  ].flatMap(documentsOf),
);

/** Orders in every status, with confirmation calls, returns and payouts. */
export const orderDocuments: Record<string, Plain> = {
  ...proxyOrderDocuments,
  ...shopOrders,
  ...codCallDocuments,
  ...returnDocuments(shopOrders),
  ...payoutDocuments(shopOrders),
};
