/*
 * Answers the staff's questions about seller money, seller health, the market, coupons and typed
 * payments. The operations only read: each checks the caller's right to see the marketplace,
 * itself or through `readBusiness`, then hands stored orders, payouts and products to shared
 * calculations. Balances come from open orders, while statistics take all orders.
 */
import { PROFILE } from "../../../src/account/profile";
import { asText } from "../../../src/lib/records";
import { newestFirst } from "../../../src/lib/time";
import { findCouponAbuse } from "../../../src/seller/coupon-abuse";
import { marketFigures } from "../../../src/seller/market-figures";
import type { SellerOperations } from "../../../src/seller/operations";
import {
  computeOutstandingPayouts,
  heldSales,
  sellerBalances,
} from "../../../src/seller/seller-balance";
import { computeSellerHealth } from "../../../src/seller/seller-health";
import { findCatalogProblems, listProblems } from "../../../src/shop/catalog-problems";
import { toShopProduct } from "../../../src/shop/shop-product";
import type { Handlers, OperationContext } from "../handlers";
import { allOrders, openOrders } from "../order/stored-orders";
import { typedBdt, waivedBdt } from "../order/typed-money";
import { requireViewer } from "../staff-call";
import { findPayouts } from "./settle-orders";

/** What staff pages show of the whole business. Only the result goes to the browser. */
function readBusiness({ caller, store, now }: OperationContext) {
  // Stands before the reads, because the three operations that begin with `readBusiness` have no
  // check of their own.
  requireViewer(caller, "marketplace", "see the sellers");
  return {
    orders: allOrders(store),
    balances: sellerBalances(openOrders(store, now), findPayouts(store), now),
    products: store
      .find({ collection: "v4SellerProducts" })
      .map(({ id, data }) => toShopProduct(id, data)),
  };
}

type Figures = Pick<
  SellerOperations,
  "sellerBalances" | "sellerHealth" | "marketFigures" | "suspiciousCoupons" | "typedPayments"
>;

export const sellerFigures: Handlers<Figures> = {
  sellerBalances({ payouts: count }, { caller, store, now }) {
    requireViewer(caller, "marketplace", "see what sellers are owed");
    // An order stays open until its seller is paid.
    const orders = openOrders(store, now);
    // The newest must come first, since the list is cut from its start below. `findPayouts` builds
    // a new array, so sorting in place changes nobody else's list.
    const payouts = findPayouts(store).sort(newestFirst);
    // `payoutCount` is the number before cutting: with a `count` of 20 and 57 payouts, the page
    // gets 20 rows and the number 57.
    return {
      balances: sellerBalances(orders, payouts, now),
      held: heldSales(orders, payouts, now),
      payouts: payouts.slice(0, count),
      payoutCount: payouts.length,
    };
  },

  sellerHealth(_nothing, context) {
    const { orders, products } = readBusiness(context);
    return {
      sellers: computeSellerHealth(orders, products, context.now),
      problems: listProblems(findCatalogProblems(products, context.now)),
    };
  },

  // The call inside means the imported function, not this property. `readBusiness` is spread
  // first, so the right is checked before users and lots are read.
  marketFigures: (_nothing, context) =>
    marketFigures({
      ...readBusiness(context),
      profiles: context.store.find({ collection: "v4Users" }).map(({ data }) => PROFILE(data)),
      lots: context.store
        .find({ collection: "v4AuctionListings" })
        .map(({ data }) => ({ status: asText(data.status) })),
    }),

  suspiciousCoupons(_nothing, context) {
    const { orders, balances } = readBusiness(context);
    return findCouponAbuse(computeOutstandingPayouts(balances), orders);
  },

  typedPayments(_nothing, { caller, store, now }) {
    requireViewer(caller, "marketplace", "see payments");
    // Orders with neither a typed nor a waived amount are left out; one with ৳0 typed and ৳50
    // waived stays.
    return openOrders(store, now)
      .map((order) => ({
        orderId: order.id,
        amountBdt: typedBdt(store, order),
        waivedBdt: waivedBdt(order),
      }))
      .filter((typed) => typed.amountBdt + typed.waivedBdt > 0);
  },
};
