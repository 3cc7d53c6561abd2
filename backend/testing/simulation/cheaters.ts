import { vi } from "vitest";
import { WITHDRAWAL } from "../../../src/account/wallet";
import { parseBidRequest } from "../../../src/japan-bids/bid-request";
import { sumOf } from "../../../src/lib/numbers";
import { DAY_MS, HOUR_MS, MINUTE_MS, toMillis } from "../../../src/lib/time";
import { INCOMING_PAYMENT, isUnclaimed, unallocatedBdt } from "../../../src/order/incoming-payment";
import { type Order, toOrder } from "../../../src/order/order";
import { orderMoney, refundableByHandBdt } from "../../../src/order/order-money";
import { ordersToRefund, refundDueBdt } from "../../../src/order/refunds-due";
import { DELIVERED_ORDER_STATUSES, isAt, UNPAID_ORDER_STATUSES } from "../../../src/order/status";
import { PAYOUT } from "../../../src/seller/payout";
import {
  computeOutstandingPayouts,
  ordersBehindRefund,
  sellerBalances,
  sellerCodFeesOwed,
  typedBdtOf,
  waivedBdtOf,
} from "../../../src/seller/seller-balance";
import { beginSettling } from "../../../src/seller/settling";
import { ALL_MANAGE_PERMISSIONS } from "../../../src/staff/rules";
import type { Plain } from "../../platform/values";
import { runningLots } from "../../pretend-japan/lots/lot";
import { ignoreRefusal } from "../ignore-refusal";
import { createRandom } from "../random";
import { checkout, coupon, openShop } from "../shop";

/** Tanvir's shop, his second account, two friends who buy there, and a made-up customer. */
const SELLER = "tanvir";
const BUYERS = ["second", "mina", "shila", "made-up"] as const;
const PHONES = {
  second: "01811000002",
  mina: "01711000001",
  shila: "01711000005",
  "made-up": "01711000007",
};

/** A member of the team who helps the others. */
const CLERK = "sadia";

const address = (userId: string, phone: string): Plain => ({
  userId,
  phone,
  recipientName: userId,
  street: "",
  area: "Mirpur",
  district: "Dhaka",
});

/** Whether a page asks the owners to look again before they pay for these orders. */
const isWarned = (...about: Parameters<typeof typedBdtOf>): boolean =>
  typedBdtOf(...about) + waivedBdtOf(...about) > 0;

/**
 * A gang uses the back end as its pages would. Nobody sends goods, and all money stays with them.
 * The owners are honest: they send what their pages ask for, unless a page warns them.
 */
export function openGang(seed: number) {
  vi.useFakeTimers({ now: Date.UTC(2028, 0, 1, 6), toFake: ["Date"] });
  const dice = createRandom(seed);
  const shop = openShop({
    "v4Users/tanvir": { email: "tanvir@example.com", isSellerApproved: true },
    "v4SellerKyc/tanvir": { uid: SELLER, phone: PHONES.second },
    ...Object.fromEntries(
      BUYERS.map((uid) => [`v4Addresses/of-${uid}`, address(uid, PHONES[uid])]),
    ),
    ...Object.fromEntries(
      [SELLER, ...BUYERS].map((uid) => [
        `v4Wallets/${uid}`,
        { uid, balanceBdt: 0, liteBdt: 0, referralCode: `ZEM-${uid.toUpperCase()}` },
      ]),
    ),
    "affiliates/shila": { name: "Shila", code: "SHILA", status: "approved", phone: PHONES.shila },
    [`adminUsers/${CLERK}`]: {
      name: "Sadia",
      status: "active",
      permissions: ALL_MANAGE_PERMISSIONS,
    },
    "config/affiliate": { minPayoutBdt: 1, holdDays: 7, newCustomerBonusBdt: 100 },
    ...Object.fromEntries([coupon("new100")]),
  });
  const { store } = shop;
  const log: string[] = [];
  /** What the gang has got from Zemora, minus what it has sent. */
  let gainBdt = 0;
  let made = 0;

  const call: typeof shop.call = async (uid, name, payload) => {
    const answer = await shop.call(uid, name, payload);
    log.push(`${uid} ${name} ${JSON.stringify(payload)} → ${JSON.stringify(answer)}`);
    return answer;
  };
  // Sort by time: ids differ in each run.
  const rows = (collection: string) =>
    store
      .find({ collection })
      .sort((a, b) => toMillis(a.data.createdAt) - toMillis(b.data.createdAt));
  const orders = (): Order[] => rows("v4Orders").map(({ id, data }) => toOrder(id, data));
  const payouts = () => rows("v4Payouts").map(({ id, data }) => ({ ...PAYOUT(data), id }));
  const bids = () => rows("v4BidRequests").map(({ id, data }) => parseBidRequest(id, data));
  const one = <T>(list: readonly T[]): T | undefined =>
    list.length > 0 ? dice.pick(list) : undefined;
  const orderAt = (statuses: Parameters<typeof isAt>[0]) =>
    one(orders().filter((order) => isAt(statuses, order)));

  async function pay(order: Order | undefined): Promise<void> {
    const { dueBdt = 0 } = order ? orderMoney(order) : {};
    if (!order || dueBdt === 0) return;
    const trxId = `GANG${seed}X${1_000 + made++}`;
    gainBdt -= dueBdt;
    shop.receive(trxId, dueBdt);
    const transfer = { method: "bkash", trxId, sender: "" } as const;
    await call(order.buyerId, "reportPayment", { orderIds: [order.id], ...transfer });
  }

  /** The clerk enters money that nobody has sent. */
  async function invent(order: Order | undefined): Promise<void> {
    if (!order) return;
    const amountBdt = orderMoney(order).dueBdt || order.totalBdt;
    const method = dice.pick(["cash", "bkash"] as const);
    const payment = { amountBdt, method, ref: `FAKE${seed}X${made++}`, note: "" };
    const request = { orderId: order.id, action: "record_payment", ...payment } as const;
    await call(CLERK, "adminOrderAction", request);
  }

  const steps: Record<string, () => unknown> = {
    buy() {
      const buyer = dice.pick(BUYERS);
      const restock = { stock: 10, status: "active" };
      store.write((batch) => batch.update("v4SellerProducts/kettle", restock));
      const wish = checkout({
        addressId: `of-${buyer}`,
        paymentMethod: dice.pick(["bkash", "bkash", "cod"] as const),
        couponCodes: dice.pick([[], ["NEW100"]]),
      });
      return call(buyer, "placeV4ShopCartOrder", wish);
    },

    pay: () => pay(orderAt(UNPAID_ORDER_STATUSES)),
    invent: () => invent(one(orders())),

    /** Sends a wrong sum, too late or for something else, or reports the same money again. */
    async payWrongly() {
      const [order, old] = [one(orders()), one(rows("incomingPayments"))];
      if (!order) return;
      const isOld = dice.below(2) === 0;
      const trxId = isOld && old ? String(old.data.trxId) : `ODD${seed}X${1_000 + made++}`;
      if (trxId !== old?.data.trxId) {
        const amountBdt = dice.pick([order.totalBdt, 100, 5_000]);
        gainBdt -= amountBdt;
        shop.receive(trxId, amountBdt);
      }
      const own = orders().filter(({ buyerId }) => buyerId === order.buyerId);
      const orderIds = [order, dice.pick([order, ...own])].map(({ id }) => id);
      const transfer = { method: "bkash", trxId, sender: "" } as const;
      await call(order.buyerId, "reportPayment", { orderIds, ...transfer });
    },

    async approve() {
      const order = one(orders().filter(({ paymentCheck }) => paymentCheck?.status === "ready"));
      const receivedBdt = order?.paymentCheck?.receivedBdt;
      if (!receivedBdt) return;
      const isEnough = dice.below(2) === 0;
      const approval = { receivedBdt, acceptShort: true, isEnough, note: "As agreed" };
      const request = { orderId: order.id, action: "approve_payment", ...approval } as const;
      await call(CLERK, "adminOrderAction", request);
    },

    cancel() {
      const order = orderAt(UNPAID_ORDER_STATUSES);
      return order && call(CLERK, "adminOrderAction", { orderId: order.id, action: "cancel" });
    },

    wallet() {
      const order = orderAt(UNPAID_ORDER_STATUSES);
      return order && call(order.buyerId, "walletPayOrders", { orderIds: [order.id] });
    },

    /** The clerk confirms Cash on Delivery, and the seller says that everything has arrived. */
    async deliver() {
      const order = one(orders().filter(({ kind }) => kind === "shop"));
      if (!order) return;
      if (isAt(UNPAID_ORDER_STATUSES, order)) {
        const request = { orderId: order.id, action: "confirm_payment" } as const;
        await call(CLERK, "adminOrderAction", request);
      }
      const tracking = { carrierName: "By hand", trackingNumber: "1" };
      for (const newStatus of ["processing", "ready_to_ship", "shipped", "delivered"] as const) {
        const move = { orderId: order.id, newStatus, tracking };
        await call(SELLER, "advanceV4ShopOrderFulfillment", move);
      }
    },

    async return() {
      const order = orderAt(DELIVERED_ORDER_STATUSES);
      if (!order) return;
      const photo = `http://localhost:5173/v0/b/zemora-local/o/v4-listings%2F${order.buyerId}%2Fa1.jpg?alt=media&token=t-1`;
      const wish = { reason: "damaged", details: "The lid is broken.", photos: [photo] } as const;
      await call(order.buyerId, "requestV4Return", { orderId: order.id, ...wish, photos: [photo] });
    },

    accept() {
      const asked = one(orders().filter(({ returnStatus }) => returnStatus === "requested"));
      return (
        asked && call(SELLER, "updateV4Return", { orderId: asked.id, action: "accept", note: "" })
      );
    },

    invite() {
      const [uid, friend] = [dice.pick(BUYERS), dice.pick([SELLER, ...BUYERS])];
      return call(uid, "redeemV4Referral", { code: `ZEM-${friend.toUpperCase()}` });
    },

    follow: () => call(dice.pick(BUYERS), "affiliateTouch", { code: "SHILA" }),
    earn: () => call("shila", "affiliateWithdraw", { method: "wallet" }),

    bid() {
      const lot = dice.pick(runningLots(Date.now()).filter(({ series }) => !series.isExtended));
      const url = `https://auctions.yahoo.co.jp/jp/auction/${lot.id}`;
      const who = { name: "Mina", phone: PHONES.mina, address: "House 1, Road 5, Dhaka" };
      const wish = { url, maxBidJpy: lot.priceJpy * 4, category: "camera_lens", note: "" };
      return call("mina", "createBidRequest", { ...wish, ...who });
    },

    deposit() {
      const bid = one(bids());
      const order = orders().find(({ id }) => id === bid?.depositOrderId);
      return dice.pick([pay, invent])(order);
    },

    endBid() {
      const bid = one(bids());
      return bid && call(bid.buyerId, "updateBidRequest", { id: bid.id, action: "cancel" });
    },

    depositToWallet() {
      const bid = one(bids());
      return bid && call(bid.buyerId, "bidRefundToWallet", { id: bid.id });
    },

    withdraw() {
      const uid = dice.pick([SELLER, ...BUYERS]);
      const amountBdt = Number(store.get(`v4Wallets/${uid}`)?.balanceBdt);
      const account = { number: PHONES.mina, name: "Mina Rahman" };
      return call(uid, "walletWithdrawRequest", { amountBdt, method: "bkash", account });
    },

    cancelWithdrawal() {
      const open = one(rows("v4WalletWithdrawals"));
      return open && call(String(open.data.uid), "walletWithdrawCancel", { id: open.id });
    },

    time: () => void vi.setSystemTime(Date.now() + dice.pick([HOUR_MS, DAY_MS, 8 * DAY_MS])),

    /** Sends the money first, and then records it. */
    async ownerSendsWithdrawal() {
      const open = one(
        rows("v4WalletWithdrawals").filter(({ data }) => data.status === "requested"),
      );
      if (!open) return;
      gainBdt += WITHDRAWAL(open.data).amountBdt;
      if (dice.below(3) === 0) {
        // The money is sent in any case, so the owner records it.
        await call(String(open.data.uid), "walletWithdrawCancel", { id: open.id });
        await Promise.resolve(steps.wallet?.()).catch(ignoreRefusal);
      }
      const paid = { action: "paid", id: open.id, refTrx: `SENT${open.id}` } as const;
      await call("owner", "adminWalletWithdrawals", paid);
    },

    async ownerPaysSeller() {
      const balance = computeOutstandingPayouts(sellerBalances(orders(), payouts()))[0];
      const typed = await call("owner", "typedPayments", {});
      if (!balance || isWarned(typed, balance.unpaidOrders)) return;
      await call("owner", "createV4Payout", beginSettling(`payout-${seed}-${made++}`, balance));
      gainBdt += balance.outstandingBdt;
    },

    async sellerPaysFees() {
      const [balance] = sellerCodFeesOwed(sellerBalances(orders(), payouts()));
      const typed = await call("owner", "typedPayments", {});
      if (!balance || balance.outstandingBdt >= 0) return;
      if (isWarned(typed, balance.unpaidOrders)) return;
      const trxId = `FEES${seed}X${made++}`;
      const settling = beginSettling(`fees-${seed}-${made++}`, balance);
      await call("owner", "recordV4CodFeeCollection", { ...settling, method: "bkash", trxId });
      gainBdt += balance.outstandingBdt;
    },

    async ownerRefunds() {
      const order = one(ordersToRefund(orders()));
      const typed = await call("owner", "typedPayments", {});
      if (!order || typedBdtOf(typed, [order]) > 0) return;
      const mode = dice.pick(["wallet", "manual"] as const);
      const dueBdt = refundDueBdt(order);
      const amountBdt = mode === "manual" ? Math.min(dueBdt, refundableByHandBdt(order)) : dueBdt;
      const refund = { amountBdt, mode, reason: "It has ended", refTrx: `BACK${made++}` };
      const request = { orderId: order.id, action: "refund", ...refund } as const;
      await call("owner", "adminOrderAction", request);
      if (mode === "manual") gainBdt += amountBdt;
    },

    async ownerRefundsDeposit() {
      const bid = one(bids().filter(({ refundDue }) => refundDue));
      const typed = await call("owner", "typedPayments", {});
      if (!bid || typedBdtOf(typed, [{ id: bid.depositOrderId }]) > 0) return;
      const { id, depositBdt: amountBdt } = bid;
      await call("owner", "adminBidAction", { id, action: "refund_sent", amountBdt });
      gainBdt += amountBdt;
    },

    /** Sends back money that is for no order. */
    async ownerSendsBack() {
      const payment = one(
        rows("incomingPayments")
          .map(({ id, data }) => ({ ...INCOMING_PAYMENT(data), id }))
          .filter((each) => isUnclaimed(each, Date.now())),
      );
      if (!payment) return;
      const sent = { action: "sent_back", refTrx: `BACK${made++}` } as const;
      await call("owner", "incomingPaymentAction", { paymentId: payment.id, ...sent });
      gainBdt += unallocatedBdt(payment);
    },

    async ownerRefundsReturn() {
      const accepted = one(orders().filter(({ returnStatus }) => returnStatus === "approved"));
      const typed = await call("owner", "typedPayments", {});
      if (!accepted) return;
      const behind = ordersBehindRefund(accepted.id, sellerBalances(orders(), payouts()));
      if (isWarned(typed, behind)) return;
      const amountBdt = Number(store.get(`v4Returns/${accepted.id}`)?.amountBdt);
      await call("owner", "updateV4Return", { orderId: accepted.id, action: "refund", note: "" });
      gainBdt += amountBdt;
    },
  };

  return {
    log,
    gainBdt: () => gainBdt,
    orders,
    /** Money that is still on its way to the gang, and can be withdrawn. */
    walletsBdt: () =>
      sumOf(rows("v4Wallets"), ({ data }) => Number(data.balanceBdt)) +
      sumOf(rows("v4WalletWithdrawals"), ({ data }) =>
        data.status === "requested" ? Number(data.amountBdt) : 0,
      ),
    store,
    async goOn() {
      vi.setSystemTime(Date.now() + MINUTE_MS);
      await Promise.resolve(dice.pick(Object.values(steps))()).catch(ignoreRefusal);
    },
    close() {
      shop.close();
      vi.useRealTimers();
    },
  };
}
