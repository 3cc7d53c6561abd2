/*
 * Turns the ticked lines of a Japan cart into stored orders, or answers why nothing was ordered.
 * orderJapanItems first refreshes the listed items, then has placeOrder run in a store write,
 * through runOnce if the browser sent a request id. placeOrder checks the lines, prices them as
 * one basket, compares the prices with those seen, and applies the coupon. Its batch is used by
 * the last step alone, so an early return has put nothing into it.
 */
import { latinDigits } from "../../../src/lib/numbers";
import { asRecord, asText } from "../../../src/lib/records";
import { cutText } from "../../../src/lib/words";
import { priceJapanBasket } from "../../../src/picks/japan-basket";
import type { JapanOrderRequest, JapanOrderResult } from "../../../src/picks/operations";
import { reject } from "../../errors";
import type { Batch, Store } from "../../store";
import { storedFxRate, storedPricing } from "../../stored-pricing";
import type { OperationContext } from "../handlers";
import { isRequestId, runOnce } from "../run-once";
import { applyJapanCoupon } from "./japan-coupon";
import { checkLines, type JapanLine, readLines, refreshListedItems } from "./japan-lines";
import { writeJapanOrders } from "./japan-order";

/**
 * The base of each answer from placeOrder: a refusal adds the list or error that explains it, and
 * a success overrides ok and orderIds.
 */
const NOTHING: JapanOrderResult = {
  ok: false,
  orderIds: [],
  soldOut: [],
  needTeam: [],
  changed: [],
};

function readBuyer(sent: unknown) {
  const { name, phone, address, email } = asRecord(sent);
  const buyer = {
    buyerName: cutText(asText(name).trim(), 200),
    buyerPhone: latinDigits(asText(phone)).trim().slice(0, 60),
    buyerAddress: cutText(asText(address).trim(), 1_000),
  };
  // A text of spaces is empty after trimming, so it counts as missing. The email joins the result
  // after this check and may stay empty.
  if (Object.values(buyer).some((text) => !text)) {
    reject("invalid-argument", {
      en: "Choose a delivery address first.",
      bn: "আগে ডেলিভারি ঠিকানা বেছে নিন।",
    });
  }
  return { ...buyer, buyerEmail: asText(email).trim().slice(0, 200) };
}

/** Lines whose price differs from the one that the customer saw or has accepted since. */
const changedLines = (
  lines: readonly JapanLine[],
  payBdt: readonly number[],
  acceptChanges: boolean,
): JapanOrderResult["changed"] =>
  lines.flatMap(({ line: { key, seenPriceBdt: wasBdt }, pick }, at) => {
    const nowBdt = payBdt[at] ?? 0;
    // A lower price passes once accepted, a higher one doesn't: with 1,000 seen, 900 passes if
    // acceptChanges is set, but 1,100 is reported either way. It passes when the request comes
    // back with 1,100 as the seen price.
    const isAgreed = nowBdt === wasBdt || (acceptChanges && nowBdt < wasBdt);
    return isAgreed ? [] : [{ key, title: pick.name, wasBdt, nowBdt }];
  });

/** Looks up all prices again: the browser decides what to order, but not what it costs. */
function placeOrder(
  batch: Batch,
  store: Store,
  buyerId: string,
  request: JapanOrderRequest,
  now: number,
): JapanOrderResult {
  const wanted =
    readLines(request.lines) ??
    reject("invalid-argument", {
      en: "Tick at least one item to order.",
      bn: "অর্ডার করতে অন্তত একটি পণ্যে টিক দিন।",
    });
  const buyer = readBuyer(request.buyer);

  const pricing = storedPricing(store);
  const rate = storedFxRate(store);
  const { lines, findings } = checkLines(
    store,
    pricing,
    { wanted, buyerId },
    rate.effectiveRate,
    now,
  );
  // Prices depend on all lines together, so the remaining ones can't be ordered alone.
  if (lines.length < wanted.length) return { ...NOTHING, ...findings };

  const { payBdt } = priceJapanBasket(
    pricing,
    lines.map(({ offer }) => offer),
  );
  // Compares the prices before any coupon, since the seen prices are checked against the basket
  // alone.
  const changed = changedLines(lines, payBdt, request.acceptChanges === true);
  if (changed.length > 0) return { ...NOTHING, changed };

  const couponLines = lines.map(({ line, offer }, at) => ({
    key: line.key,
    payBdt: payBdt[at] ?? 0,
    feeBdt: offer.line.feeBdt,
    quantity: line.quantity,
  }));
  const redeemed = request.couponCode
    ? applyJapanCoupon(store, request.couponCode, couponLines, buyerId, now, buyer.buyerPhone)
    : null;
  // Without a code, redeemed is null and the order goes on at full price. A code that fails stops
  // the whole order instead of being dropped silently.
  if (redeemed?.ok === false) return { ...NOTHING, couponError: redeemed.reason };

  const coupon = redeemed?.data ?? null;
  // The shares run parallel to the lines: a line of 1,000 with a share of 100 is written as 900.
  const orderIds = writeJapanOrders(batch, {
    buyerId,
    buyer,
    lines,
    payBdt: payBdt.map((amount, at) => amount - (coupon?.shares[at] ?? 0)),
    coupon,
    rate,
    now,
  });
  return { ...NOTHING, ok: true, orderIds, orderedKeys: lines.map(({ line }) => line.key) };
}

/** Orders the items of the Japan cart. */
export function orderJapanItems(
  request: JapanOrderRequest,
  { caller, store, now }: OperationContext,
): JapanOrderResult {
  const buyerId =
    caller.uid ??
    reject("unauthenticated", { en: "Sign in to order.", bn: "অর্ডার করতে সাইন ইন করুন।" });
  const requestId = asText(request.requestId);
  // Unreadable lines become an empty list here, and placeOrder refuses them when it reads the
  // request again.
  const sent = readLines(request.lines) ?? [];
  // Must come before the write, because placeOrder takes its prices from what the store holds.
  refreshListedItems(store, sent, now);
  const place = (batch: Batch) => placeOrder(batch, store, buyerId, request, now);
  if (!requestId) return store.write(place);
  if (!isRequestId(requestId))
    reject("invalid-argument", {
      en: "Reload the page and try once more.",
      bn: "পেজটি রিফ্রেশ করে আবার চেষ্টা করুন।",
    });
  // Prices may differ in a repeated request.
  const lines = sent.map(({ seenPriceBdt: _, ...line }) => line);
  // acceptChanges is left out like the seen prices, so accepting a new price doesn't make it a
  // different request.
  const wanted = { lines, buyer: request.buyer, couponCode: request.couponCode };
  return runOnce(
    `japanOrderRequests/${buyerId}_${requestId}`,
    { store, buyerId, now, wanted },
    place,
  );
}
