import type { AffiliateConfig } from "../../../src/affiliate/affiliate-config";
import { BID_RATE_KEY, SHOP_OTHER_RATE_KEY } from "../../../src/affiliate/rates";
import { roundHalfUp } from "../../../src/lib/money";
import { asNumber, asText } from "../../../src/lib/records";
import { DAY_MS } from "../../../src/lib/time";
import type { Order } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import { deliveredAtOf } from "../../../src/order/order-stage";
import { DELIVERED_ORDER_STATUSES, ENDED_ORDER_STATUSES, isAt } from "../../../src/order/status";
import { pricingCategoryLabel } from "../../../src/pricing/categories";
import { type Plain, Time } from "../../platform/values";
import type { Store, StoredChange } from "../../store";
import { findOrders, hasArrived, storedOrder } from "../order/stored-orders";
import { ordersByPhone } from "../order/tracking-keys";
import { customerPhoneKey } from "../staff/customers/people";
import { japanRateKey, ratePctOf, shopRateKey } from "./rates";
import { type StoredAffiliate, storedAffiliate, storedConfig } from "./stored-affiliates";
import { storedTouch } from "./stored-clicks";
import { earningPath, storedCommission } from "./stored-earnings";

type Bought = {
  /** Empty for what has no page of its own. */
  productKey: string;
  categoryKey: string;
  categoryLabel: string;
  /** The price of the goods alone. */
  baseBdt: number;
};

const sold = ({ category, subtotalBdt, discountBdt }: Order, productKey: string): Bought => {
  const categoryKey = shopRateKey(category);
  const isOther = categoryKey === SHOP_OTHER_RATE_KEY;
  return {
    productKey,
    categoryKey,
    categoryLabel: isOther ? "Everything else" : categoryKey.slice("shop:".length),
    baseBdt: Math.max(0, subtotalBdt - discountBdt),
  };
};

/** What is bought in Japan has a request that tells its price apart from fee and delivery. */
function boughtInJapan({ get }: Pick<Store, "get">, { id, source }: Order): Bought {
  const request = get(`v4ProxyRequests/${id}`) ?? {};
  const baseBdt = Math.max(0, asNumber(request.productCostBdt));
  if (source === "zem_bid") {
    return { productKey: "", categoryKey: BID_RATE_KEY, categoryLabel: "Zem Bid", baseBdt };
  }
  const pickId = asText(request.productId);
  const pick = pickId ? get(`dailyItems/${pickId}`) : null;
  const category = asText(request.pricingCategory) || asText(pick?.category) || "default";
  return {
    productKey: pick ? `pick:${pickId}` : "",
    categoryKey: japanRateKey(category),
    categoryLabel: pricingCategoryLabel(category),
    baseBdt,
  };
}

function boughtWith(store: Pick<Store, "get">, order: Order): Bought {
  if (order.kind === "proxy") return boughtInJapan(store, order);
  return sold(order, `${order.kind}:${order.itemId}`);
}

/** An affiliate's own orders earn nothing, whichever of their accounts buys or sells. */
function isOwnOrder(
  { get }: Pick<Store, "get">,
  { uid, phone, bkash }: StoredAffiliate,
  order: Order,
) {
  const phoneOf = (id: string) => (id ? get(`v4Users/${id}`)?.phone : "");
  const own = [phone, bkash, phoneOf(uid)].map(customerPhoneKey).filter(Boolean);
  const { buyerId, sellerId, buyerPhone } = order;
  return (
    [buyerId, sellerId].includes(uid) ||
    buyerId === sellerId ||
    [buyerPhone, phoneOf(buyerId), phoneOf(sellerId)].some((other) =>
      own.includes(customerPhoneKey(other)),
    )
  );
}

/** What an order is worth to an affiliate, by the terms that hold now. */
export function affiliateCommissionOn(
  store: Pick<Store, "get">,
  order: Order,
  config: AffiliateConfig,
): Plain {
  const bought = boughtWith(store, order);
  const ratePct = ratePctOf(store, bought.productKey, bought.categoryKey, config);
  const wholeBdt = roundHalfUp((bought.baseBdt * ratePct) / 100);
  const mostBdt = config.capPerItemBdt * order.quantity || Number.POSITIVE_INFINITY;
  return {
    ...bought,
    title: order.itemTitle,
    ratePct,
    commissionBdt: Math.min(wholeBdt, mostBdt),
    capped: wholeBdt > mostBdt,
    bonusBdt: 0,
    holdDays: config.holdDays,
  };
}

/** Lets the affiliate earn whose link the buyer has followed last, if that was before the order. */
export function attributeOrder(store: Store, order: Order): void {
  const { buyerId, createdAt } = order;
  const touch = order.kind === "deposit" ? null : storedTouch(store, buyerId);
  const affiliate = touch && storedAffiliate(store, touch.affiliateUid);
  if (!affiliate) return;
  const config = storedConfig(store);
  const sinceMs = createdAt - touch.clickedAt;
  const isInTime = sinceMs >= 0 && sinceMs <= config.windowDays * DAY_MS;
  if (!config.enabled || !isInTime || isOwnOrder(store, affiliate, order)) return;
  const { code, link = "", tag = "" } = touch;
  store.write((batch) =>
    batch.set(earningPath(order.id), {
      affiliateUid: affiliate.uid,
      code,
      buyerId,
      linkId: link,
      tag,
      ...affiliateCommissionOn(store, order, config),
      createdAt: new Time(createdAt),
    }),
  );
}

/** Orders come without the winner's phone number, and from chats without an account. */
export function followBuyer({ id, before, data }: StoredChange, store: Store): void {
  const isSame = (field: string) => before !== null && before[field] === data[field];
  const order = storedOrder(store, id);
  if (!order || (isSame("buyerId") && isSame("buyerPhone"))) return;
  const commission = storedCommission(store, id);
  if (!commission) {
    attributeOrder(store, order);
    return;
  }
  const affiliate = storedAffiliate(store, commission.affiliateUid);
  if (affiliate && isOwnOrder(store, affiliate, order)) {
    store.write((batch) => batch.delete(earningPath(id)));
  }
}

/** Of orders that come together, one is the first. */
const cameBefore = (one: Order, other: Order): boolean =>
  (deliveredAtOf(one) - deliveredAtOf(other) || one.id.localeCompare(other.id)) < 0;

/** A new customer's first order brings its affiliate a bonus, once it has come. */
export function addBonus(change: StoredChange, store: Store): void {
  const order = hasArrived(change) ? storedOrder(store, change.id) : null;
  const commission = order && storedCommission(store, order.id);
  if (!commission || commission.bonusBdt > 0 || !isAt(DELIVERED_ORDER_STATUSES, order)) return;
  // Credit from a wallet makes no new customer.
  if (orderMoney(order).receivedBdt === 0) return;
  // A second account doesn't make a new customer of somebody either.
  const others = [
    ...findOrders(store, { field: "buyerId", op: "==", value: commission.buyerId }),
    ...ordersByPhone(store, order.buyerPhone),
  ].filter(({ id }) => id !== order.id);
  // One that staff have taken back to the courier keeps its bonus until it has ended.
  const isKnown = others.some(
    (other) =>
      (isAt(DELIVERED_ORDER_STATUSES, other) && cameBefore(other, order)) ||
      (!isAt(ENDED_ORDER_STATUSES, other) &&
        (storedCommission(store, other.id)?.bonusBdt ?? 0) > 0),
  );
  const { newCustomerBonusBdt: bonusBdt } = storedConfig(store);
  if (isKnown || bonusBdt === 0) return;
  store.write((batch) => batch.update(earningPath(order.id), { bonusBdt }));
}
