import type { AffiliateConfig } from "../../../src/affiliate/affiliate-config";
import { BID_RATE_KEY, SHOP_OTHER_RATE_KEY } from "../../../src/affiliate/rates";
import { roundHalfUp } from "../../../src/lib/money";
import { asNumber, asText } from "../../../src/lib/records";
import { DAY_MS } from "../../../src/lib/time";
import type { Order } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import { deliveredAtOf } from "../../../src/order/order-stage";
import { hasSeller } from "../../../src/order/seller-money";
import { DELIVERED_ORDER_STATUSES, ENDED_ORDER_STATUSES, isAt } from "../../../src/order/status";
import { pricingCategoryLabel } from "../../../src/pricing/categories";
import { type Plain, Time } from "../../platform/values";
import { isSamePerson, otherAccountsOf } from "../../same-person";
import type { Store, StoredChange } from "../../store";
import { findOrders, hasArrived, storedOrder } from "../order/stored-orders";
import { ordersByPhone } from "../order/tracking-keys";
import { japanRateKey, ratePctOf, shopRateKey } from "./rates";
import { storedAffiliate, storedConfig } from "./stored-affiliates";
import { storedTouch } from "./stored-clicks";
import { earningPath, storedCommission } from "./stored-earnings";

type Bought = {
  /** Empty for items without their own page. */
  productKey: string;
  categoryKey: string;
  categoryLabel: string;
  /** The price without fee and delivery. */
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

/** For items from Japan, the request has the price without fee and delivery. */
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

/**
 * Affiliates earn nothing on orders that they buy or sell themselves, from any of their accounts.
 */
function isOwnOrder(store: Store, affiliate: string, { buyerId, sellerId }: Order): boolean {
  const isBuyer = otherAccountsOf(store, buyerId);
  return isBuyer(affiliate) || isBuyer(sellerId) || isSamePerson(store, sellerId, affiliate);
}

/** The affiliate's commission on an order, under the current terms. */
export function affiliateCommissionOn(
  store: Pick<Store, "get">,
  order: Order,
  config: AffiliateConfig,
): Plain {
  const bought = boughtWith(store, order);
  const ratePct = ratePctOf(store, bought.productKey, bought.categoryKey, config);
  const wholeBdt = roundHalfUp((bought.baseBdt * ratePct) / 100);
  const mostBdt = Math.min(
    config.capPerItemBdt * order.quantity || Number.POSITIVE_INFINITY,
    // Otherwise a seller without a fee could earn by buying from themself through a friend's link.
    hasSeller(order) && order.hasFee
      ? Math.max(0, order.zemoraFeeBdt - order.zemoraDiscountBdt)
      : Number.POSITIVE_INFINITY,
  );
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

/** Credits the order to the affiliate whose link the buyer followed last before ordering. */
export function attributeOrder(store: Store, order: Order): void {
  const { buyerId, createdAt } = order;
  const touch = order.kind === "deposit" ? null : storedTouch(store, buyerId);
  const affiliate = touch && storedAffiliate(store, touch.affiliateUid);
  if (!affiliate) return;
  const config = storedConfig(store);
  const sinceMs = createdAt - touch.clickedAt;
  const isInTime = sinceMs >= 0 && sinceMs <= config.windowDays * DAY_MS;
  if (!config.enabled || !isInTime || isOwnOrder(store, affiliate.uid, order)) return;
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

/**
 * Attributes an order again when its buyer or phone number is added later, as with auction wins
 * and orders from chats.
 */
export function updateAttribution({ id, before, data }: StoredChange, store: Store): void {
  const isSame = (field: string) => before !== null && before[field] === data[field];
  const order = storedOrder(store, id);
  if (!order || (isSame("buyerId") && isSame("buyerPhone"))) return;
  const commission = storedCommission(store, id);
  if (!commission) {
    attributeOrder(store, order);
    return;
  }
  const affiliate = storedAffiliate(store, commission.affiliateUid);
  if (affiliate && isOwnOrder(store, affiliate.uid, order)) {
    store.write((batch) => batch.delete(earningPath(id)));
  }
}

/** Ids decide between orders that arrived at the same time. */
const cameBefore = (one: Order, other: Order): boolean =>
  (deliveredAtOf(one) - deliveredAtOf(other) || one.id.localeCompare(other.id)) < 0;

/** Adds the bonus for a new customer when their first order has arrived. */
export function addNewCustomerBonus(change: StoredChange, store: Store): void {
  const order = hasArrived(change) ? storedOrder(store, change.id) : null;
  const commission = order && storedCommission(store, order.id);
  if (!commission || commission.bonusBdt > 0 || !isAt(DELIVERED_ORDER_STATUSES, order)) return;
  // Orders paid only with wallet credit don't count as a new customer.
  if (orderMoney(order).receivedBdt === 0) return;
  // Includes orders from other accounts with the same phone number.
  const others = [
    ...findOrders(store, { field: "buyerId", op: "==", value: commission.buyerId }),
    ...ordersByPhone(store, order.buyerPhone),
  ].filter(({ id }) => id !== order.id);
  // An earlier order that staff have set back to "shipped" keeps its bonus until it ends.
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
