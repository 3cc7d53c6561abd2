import { isOpenBid } from "../../../src/japan-bids/bid-steps";
import { sumOf } from "../../../src/lib/numbers";
import { toCollectBdt } from "../../../src/order/order-money";
import { canBeReceived } from "../../../src/order/receipt";
import { DELIVERED_ORDER_STATUSES, isAt, UNPAID_ORDER_STATUSES } from "../../../src/order/status";
import { Time } from "../../platform/values";
import { runningLots } from "../../pretend-japan/lots/lot";
import { checkout } from "../shop";
import { CUSTOMERS, type RandomActions, type World } from "./world";

/** Customers order, bid, pay, pay twice, return things and cancel. */
export function customerActions(world: World): RandomActions {
  const { dice, shop, transfers, orders, bids, choose, anyOrder, call, send, log } = world;

  /** One or two orders of this customer, in any status. */
  const someOrdersOf = (by: string) => {
    const own = orders().filter(({ buyerId }) => buyerId === by);
    return [choose(own), choose(own)].slice(dice.below(2));
  };

  return {
    order() {
      const buyer = dice.pick(CUSTOMERS);
      const items = dice.pick([["kettle"], ["lamp"], ["kettle", "lamp"]]);
      const wish = checkout({
        addressId: buyer === "mina" ? "dhaka" : "foreign",
        paymentMethod: dice.pick(["bkash", "bkash", "cod"] as const),
        items: items.map((productId) => ({ productId, quantity: 1 })),
      });
      return call(buyer, "placeV4ShopCartOrder", wish);
    },

    receive() {
      const { id, buyerId } = anyOrder((order) => order.kind === "auction" && canBeReceived(order));
      const receivedAt = new Time(Date.now());
      log.push(`${buyerId} has got ${id}`);
      shop.writeAs(buyerId, `v4Orders/${id}`, { status: "completed", receivedAt });
    },

    bid() {
      const lot = dice.pick(runningLots(Date.now()).filter(({ series }) => !series.isExtended));
      const url = `https://auctions.yahoo.co.jp/jp/auction/${lot.id}`;
      return call(dice.pick(CUSTOMERS), "createBidRequest", {
        url,
        maxBidJpy: lot.priceJpy * 4,
        category: "camera_lens",
        note: "",
        name: "Mina Rahman",
        phone: "01711000001",
        address: "House 1, Road 5, Dhaka",
      });
    },

    /** Raises the maximum, or sends the same one again. */
    raise() {
      const { id, buyerId, maxBidJpy } = choose(bids());
      const raised = { action: "raise", maxBidJpy: maxBidJpy * dice.pick([1, 2, 6]) } as const;
      return call(buyerId, "updateBidRequest", { id, ...raised });
    },

    endBid() {
      const { id, buyerId } = choose(bids());
      return call(buyerId, "updateBidRequest", { id, action: "cancel" });
    },

    payDeposit() {
      const { buyerId, depositOrderId } = choose(bids().filter(isOpenBid));
      const deposit = anyOrder(({ id }) => id === depositOrderId);
      const { trxId } = send(buyerId, toCollectBdt(deposit) || 500);
      const transfer = { method: "bkash", trxId, sender: "" } as const;
      return call(buyerId, "reportPayment", { orderIds: [depositOrderId], ...transfer });
    },

    depositFromWallet() {
      const { id, buyerId } = choose(bids());
      return call(buyerId, "payBidDepositFromWallet", { id });
    },

    depositToWallet() {
      const { id, buyerId } = choose(bids());
      return call(buyerId, "bidRefundToWallet", { id });
    },

    /** Pays the right amount, too little, too much, or a second time. */
    pay() {
      const by = dice.pick(CUSTOMERS);
      const dueBdt = sumOf(someOrdersOf(by), toCollectBdt);
      const sums = [dueBdt, dueBdt, dueBdt, Math.ceil(dueBdt / 2), dueBdt + 250, 500];
      send(by, dice.pick(sums) || 700);
    },

    report() {
      const { by, trxId } = choose(transfers);
      const orderIds = [...new Set(someOrdersOf(by).map(({ id }) => id))];
      const transfer = { method: "bkash", trxId, sender: "" } as const;
      return call(by, "reportPayment", { orderIds, isExtra: dice.below(4) === 0, ...transfer });
    },

    wallet() {
      const { id, buyerId } = anyOrder((order) => isAt(UNPAID_ORDER_STATUSES, order));
      return call(buyerId, "walletPayOrders", { orderIds: [id] });
    },

    return() {
      const { id, buyerId } = anyOrder((order) => isAt(DELIVERED_ORDER_STATUSES, order));
      const file = `v4-listings%2F${buyerId}%2Fa1.jpg?alt=media&token=t-1`;
      return call(buyerId, "requestV4Return", {
        orderId: id,
        reason: "damaged",
        details: "The lid is broken.",
        photos: [`http://localhost:5173/v0/b/zemora-local/o/${file}`],
      });
    },
  };
}
