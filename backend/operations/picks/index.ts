import { asList, asNumber, asRecord, asText } from "../../../src/lib/records";
import { priceJapanBasket } from "../../../src/picks/japan-basket";
import type {
  JapanCouponLine,
  JapanOrderRequest,
  JapanOrderResult,
  PickOperations,
} from "../../../src/picks/operations";
import { PlatformError } from "../../errors";
import { Time } from "../../platform/values";
import type { Batch, Store } from "../../store";
import type { Handlers } from "../handlers";
import { storedFxRate, storedPricing } from "../pricing/stored-pricing";
import { redeemForJapan, toCouponResult } from "./japan-coupon";
import { checkLines, type JapanLine, readLines } from "./japan-lines";
import { writeJapanOrders } from "./japan-order";

const refuse = (sentence: string): never => {
  throw new PlatformError("invalid-argument", sentence);
};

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
    buyerName: asText(name).trim().slice(0, 200),
    buyerPhone: asText(phone).trim().slice(0, 60),
    buyerAddress: asText(address).trim().slice(0, 1_000),
  };
  if (Object.values(buyer).some((text) => !text)) refuse("Choose a delivery address first.");
  return { ...buyer, buyerEmail: asText(email).trim().slice(0, 200) };
}

/** Lines whose price isn't what the customer has read, or has agreed to since. */
const changedLines = (
  lines: readonly JapanLine[],
  payBdt: readonly number[],
  acceptChanges: boolean,
): JapanOrderResult["changed"] =>
  lines.flatMap(({ line: { key, seenPriceBdt: wasBdt }, pick }, at) => {
    const nowBdt = payBdt[at] ?? 0;
    const isAgreed = nowBdt === wasBdt || (acceptChanges && nowBdt < wasBdt);
    return isAgreed ? [] : [{ key, title: pick.name, wasBdt, nowBdt }];
  });

/** Everything is looked up again here: a browser says what is wanted, never what it costs. */
function placeOrder(
  batch: Batch,
  store: Store,
  buyerId: string,
  request: JapanOrderRequest,
  now: number,
): JapanOrderResult {
  const wanted = readLines(request.lines) ?? refuse("Tick at least one item to order.");
  const buyer = readBuyer(request.buyer);

  const pricing = storedPricing(store);
  const rate = storedFxRate(store);
  const { lines, findings } = checkLines(store, pricing, wanted, rate.effectiveRate, now);
  // What the others cost together depends on the lines that are missing.
  if (lines.length < wanted.length) return { ...NOTHING, ...findings };

  const { payBdt } = priceJapanBasket(
    pricing,
    lines.map(({ offer }) => offer),
  );
  const changed = changedLines(lines, payBdt, request.acceptChanges === true);
  if (changed.length > 0) return { ...NOTHING, changed };

  const couponLines = lines.map(({ line, offer }, at) => ({
    key: line.key,
    payBdt: payBdt[at] ?? 0,
    feeBdt: offer.line.feeBdt,
    quantity: line.quantity,
  }));
  const redeemed = request.couponCode
    ? redeemForJapan(store, request.couponCode, couponLines, buyerId, now)
    : null;
  if (redeemed?.ok === false) return { ...NOTHING, couponError: redeemed.reason };

  const coupon = redeemed?.use ?? null;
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

const readCouponLine = (sent: unknown): JapanCouponLine => {
  const { key, payBdt, feeBdt, quantity } = asRecord(sent);
  const amount = (value: unknown) => Math.max(0, Math.round(asNumber(value)));
  return {
    key: asText(key),
    payBdt: amount(payBdt),
    feeBdt: amount(feeBdt),
    quantity: amount(quantity),
  };
};

export const pickOperations: Handlers<PickOperations> = {
  orderJapanItems(request, { caller, store, now }) {
    const buyerId = caller.uid;
    if (!buyerId) throw new PlatformError("unauthenticated", "Sign in to order.");
    const requestId = asText(request.requestId);
    if (requestId && !/^[\w-]{8,64}$/.test(requestId)) refuse("Reload the page and try once more.");

    // Whoever tries again because the answer was lost gets the answer, not a second order.
    const path = requestId && `japanOrderRequests/${buyerId}_${requestId}`;
    const before = path && store.get(path);
    if (before) return before.result as JapanOrderResult;
    return store.write((batch) => {
      const result = placeOrder(batch, store, buyerId, request, now);
      if (result.ok && path) batch.set(path, { buyerId, result, createdAt: new Time(now) });
      return result;
    });
  },

  previewJapanCoupon({ code, lines }, { caller, address, store, now }) {
    const basket = asList(lines).map(readCouponLine);
    return toCouponResult(redeemForJapan(store, code, basket, caller.uid ?? address, now));
  },
};
