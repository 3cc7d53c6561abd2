import { vi } from "vitest";
import { parseBidRequest } from "../../src/japan-bids/bid-request";
import { sumOf } from "../../src/lib/numbers";
import type { Refusal } from "../../src/lib/result";
import { DAY_MS, HOUR_MS } from "../../src/lib/time";
import type { Operations } from "../../src/operations";
import { INCOMING_PAYMENT, unplacedBdt } from "../../src/order/incoming-payment";
import { newOrderFields } from "../../src/order/new-order";
import { type Order, toOrder } from "../../src/order/order";
import { orderMoney, refundableByHandBdt, toCollectBdt } from "../../src/order/order-money";
import { isCodOrder } from "../../src/order/payment-methods";
import { activePayments } from "../../src/order/payments";
import { isSentBySeller } from "../../src/order/seller-money";
import type { OrderAction } from "../../src/order/staff-actions";
import {
  DELIVERED_ORDER_STATUSES,
  isAt,
  PAID_ORDER_STATUSES,
  UNPAID_ORDER_STATUSES,
  V4_ORDER_STATUS_TRANSITIONS,
} from "../../src/order/status";
import { ALL_MANAGE_PERMISSIONS } from "../../src/staff/rules";
import { PlatformError, reject } from "../errors";
import { followUnpaidWins } from "../operations/auction/unpaid-wins";
import { followAuctions } from "../operations/japan-bids/follow-auctions";
import { cancelForgottenOrders, completeDeliveredOrders } from "../operations/order/schedules";
import { Time } from "../platform/values";
import { runningLots } from "../pretend-japan/lots/lot";
import { createDice } from "./dice";
import { checkout, openShop } from "./shop";

const REASON = "As agreed by phone";

const CUSTOMERS = ["mina", "rafi"] as const;
type Customer = (typeof CUSTOMERS)[number];

const TEAM = ["owner", "sadia"] as const;

/** With as many of these as of the others, nothing would ever come to its end. */
const RARE = [
  ...["order", "fromJapan", "win", "bid", "cancel", "endBid", "undo", "wait", "refund"],
  ...["recordCash", "returnUnplaced", "depositFromWallet"],
];

const NAMES: Record<Customer, string> = { mina: "Mina Rahman", rafi: "Rafi Islam" };

/** What a customer has sent by bKash, whatever the records say. Its message may come late. */
type Transfer = {
  trxId: string;
  amountBdt: number;
  by: Customer;
  isKnown: boolean;
  isCounted: boolean;
};

/**
 * Days on which two customers order, bid, pay, return and change their minds, while two of the team
 * work on all of it at once. The same seed is the same days.
 */
export function openBusyDays(seed: number) {
  vi.useFakeTimers({ now: Date.UTC(2027, 0, 1, 6), toFake: ["Date"] });
  const dice = createDice(seed);
  const shop = openShop({
    "v4Users/rafi": { email: "rafi@example.com" },
    "v4Wallets/mina": { uid: "mina", balanceBdt: 3_000, liteBdt: 400 },
    "v4Wallets/rafi": { uid: "rafi", balanceBdt: 900, liteBdt: 0 },
    "adminUsers/sadia": { name: "Sadia", status: "active", permissions: ALL_MANAGE_PERMISSIONS },
  });
  const { store } = shop;
  const transfers: Transfer[] = [];
  /** What Zemora's people have really taken apart from the transfers, less what they have sent. */
  const purse = { gainBdt: 0 };
  /** What was done, for whoever has to find out why it was wrong. */
  const log: string[] = [];
  const taken = new Set<string>();
  let made = 0;

  // Their ids are other ones each time.
  const orders = (): Order[] =>
    store
      .find({ collection: "v4Orders" })
      .map(({ id, data }) => toOrder(id, data))
      .sort((a, b) => a.createdAt - b.createdAt || a.itemTitle.localeCompare(b.itemTitle));
  const bids = () =>
    store
      .find({ collection: "v4BidRequests" })
      .map(({ id, data }) => parseBidRequest(id, data))
      .sort((a, b) => a.createdAt - b.createdAt);
  /** One of them; nothing happens where there is none. */
  const choose = <T>(list: readonly T[]): T =>
    list.length > 0 ? dice.pick(list) : reject("not-found", "There is nothing to do.");
  const anyOrder = (of: (order: Order) => boolean = () => true): Order =>
    choose(orders().filter(of));

  const call: typeof shop.call = async (uid, name, payload) => {
    const answer = await shop.call(uid, name, payload);
    const problem = (answer as Partial<Refusal>).reason;
    if (problem) reject("failed-precondition", problem);
    log.push(`${uid} ${name} ${JSON.stringify(payload)}`);
    return answer;
  };

  /** One of the team does something, and now and then a colleague does the same at once. */
  async function asTeam<Name extends keyof Operations>(
    name: Name,
    payload: Parameters<Operations[Name]>[0],
    by: (typeof TEAM)[number] = dice.pick(TEAM),
  ) {
    const answer = await call(by, name, payload);
    const colleague = TEAM.find((uid) => uid !== by) ?? by;
    if (dice.below(4) === 0) await call(colleague, name, payload).catch(keepRefusal);
    return answer;
  }
  const act = (order: Order, action: OrderAction, by?: (typeof TEAM)[number]) =>
    asTeam("adminOrderAction", { orderId: order.id, ...action }, by);

  /** Sends what is asked for, or a sum of their own. */
  const sumToSend = (dueBdt: number): number =>
    dice.pick([dueBdt, dueBdt, dueBdt, Math.ceil(dueBdt / 2), dueBdt + 250, 500]) || 700;

  /** Before its message has come, the team counts a transfer only once. */
  function chooseSeen(): Transfer {
    const transfer = choose(transfers.filter(({ isKnown, isCounted }) => isKnown || !isCounted));
    transfer.isCounted = true;
    return transfer;
  }

  function _send(by: Customer, amountBdt: number): void {
    const trxId = `${seed}TRX${1_000 + transfers.length}`;
    const transfer = { trxId, amountBdt, by, isKnown: false, isCounted: false };
    transfers.push(transfer);
    if (dice.below(3) > 0) bringMessage(transfer);
  }

  function chooseUnplaced() {
    const waiting = choose(
      store
        .find({ collection: "incomingPayments" })
        .map(({ id, data }) => ({ id, ...INCOMING_PAYMENT(data) }))
        .filter((payment) => unplacedBdt(payment) > 0),
    );
    const transfer = transfers.find(({ trxId }) => trxId === waiting.trxId);
    return { id: waiting.id, leftBdt: unplacedBdt(waiting), transfer };
  }

  const STEPS: Record<string, () => Promise<unknown> | unknown> = {
    order() {
      const buyer = dice.pick(CUSTOMERS);
      const items = dice.pick([["kettle"], ["lamp"], ["kettle", "lamp"]]);
      const addressId = buyer === "mina" ? "dhaka" : "foreign";
      return call(
        buyer,
        "placeV4ShopCartOrder",
        checkout({
          ...{ addressId, paymentMethod: dice.pick(["bkash", "bkash", "cod"] as const) },
          items: items.map((productId) => ({ productId, quantity: 1 })),
        }),
      );
    },

    async fromJapan() {
      const [buyerId, id] = [dice.pick(CUSTOMERS), `tent${seed}x${made++}`];
      const sums = { productCostBdt: 7_000, feeBdt: 1_000, shippingBdt: 2_000 };
      const quote = { ...sums, subtotalBdt: 10_000, pricingCategory: "camping_outdoor" };
      const tent = {
        buyerId,
        productTitle: "Tent",
        status: "quoted",
        quantity: 1,
        jpyPrice: 9_000,
      };
      store.write((batch) => batch.set(`v4ProxyRequests/${id}`, { ...tent, ...quote }));
      await call("owner", "createOrderFromRequest", {
        ...{ requestId: id, channel: "whatsapp", totalBdt: 10_000, payment: null },
        ...{ name: NAMES[buyerId], phone: "01711000001", address: "Road 5, Dhaka" },
      });
    },

    win() {
      const [buyerId, id] = [dice.pick(CUSTOMERS), `camera${seed}x${made++}`];
      const sale = {
        kind: "auction" as const,
        itemId: id,
        itemTitle: "Camera",
        category: "Cameras",
      };
      const buyer = { buyerId, buyerName: NAMES[buyerId], buyerPhone: "01711000001" };
      const price = { quantity: 1, unitPriceBdt: 3_000, subtotalBdt: 3_000 };
      const order = newOrderFields(
        { ...sale, ...buyer, ...price, sellerId: "tanvir" },
        id,
        null,
        0,
      );
      const createdAt = new Time(Date.now());
      store.write((batch) => batch.set(`v4Orders/${id}`, { ...order, createdAt }));
    },

    bid() {
      const lot = dice.pick(runningLots(Date.now()).filter(({ series }) => !series.isExtended));
      const who = dice.pick(CUSTOMERS);
      return call(who, "createBidRequest", {
        url: `https://auctions.yahoo.co.jp/jp/auction/${lot.id}`,
        ...{ maxBidJpy: lot.priceJpy * 4, category: "camera_lens", name: NAMES[who], note: "" },
        ...{ phone: "01711000001", address: "House 1, Road 5, Dhaka" },
      });
    },

    raise() {
      const bid = choose(bids());
      const maxBidJpy = bid.maxBidJpy * dice.pick([2, 6]);
      return call(bid.buyerId, "updateBidRequest", { id: bid.id, action: "raise", maxBidJpy });
    },

    endBid() {
      const { id, buyerId } = choose(bids());
      return call(buyerId, "updateBidRequest", { id, action: "cancel" });
    },

    depositFromWallet() {
      const { id, buyerId } = choose(bids());
      return call(buyerId, "payBidDepositFromWallet", { id });
    },

    depositToWallet() {
      const { id, buyerId } = choose(bids());
      return call(buyerId, "bidRefundToWallet", { id });
    },

    async bidDesk() {
      const { id, depositBdt, maxBidJpy, refundDue } = choose(bids());
      const sums = { wonPriceJpy: Math.ceil(maxBidJpy / 2), jpShippingJpy: 0, deliveryBdt: 1_500 };
      const step = dice.pick([
        ...([{ action: "bid_placed" }, { action: "lost" }, { action: "cancel" }] as const),
        { action: "won", ...sums } as const,
        { action: "refund_sent", amountBdt: depositBdt } as const,
      ]);
      await asTeam("adminBidAction", { id, ...step });
      // As much as the button says, while it is there.
      if (step.action === "refund_sent" && refundDue) purse.gainBdt -= depositBdt;
    },

    /** For one or two orders, whatever has become of them. */
    pay() {
      const by = dice.pick(CUSTOMERS);
      const own = orders().filter(({ buyerId }) => buyerId === by);
      const dueBdt = sumOf([choose(own), choose(own)].slice(dice.below(2)), toCollectBdt);
      const trxId = `${seed}TRX${1_000 + transfers.length}`;
      const transfer = {
        trxId,
        amountBdt: sumToSend(dueBdt),
        by,
        isKnown: false,
        isCounted: false,
      };
      transfers.push(transfer);
      if (dice.below(3) > 0) bringMessage(transfer);
    },

    message: () => bringMessage(choose(transfers.filter(({ isKnown }) => !isKnown))),

    report() {
      const { by, trxId } = choose(transfers);
      const own = orders().filter(({ buyerId }) => buyerId === by);
      const chosen = [choose(own), choose(own)].slice(dice.below(2));
      return call(by, "reportPayment", {
        ...{ orderIds: [...new Set(chosen.map(({ id }) => id))], isExtra: dice.below(4) === 0 },
        ...{ method: "bkash", trxId, sender: "" },
      });
    },

    wallet() {
      const order = anyOrder((each) => isAt(UNPAID_ORDER_STATUSES, each));
      return call(order.buyerId, "walletPayOrders", { orderIds: [order.id] });
    },

    /** The customer was on the phone, or the team has seen the money in the account. */
    approve() {
      const { amountBdt: receivedBdt, trxId, by } = chooseSeen();
      const order = anyOrder(({ buyerId }) => buyerId === by);
      const short = { acceptShort: true, isEnough: dice.below(3) === 0, note: REASON };
      return act(order, { action: "approve_payment", receivedBdt, trxId, ...short });
    },

    record() {
      const { amountBdt, trxId: ref, by } = chooseSeen();
      const order = anyOrder(({ buyerId }) => buyerId === by);
      const money = { amountBdt, ref, method: "bkash", note: "" } as const;
      return act(order, { action: "record_payment", ...money });
    },

    /** The list of money without an order. */
    place() {
      const { id, transfer } = chooseUnplaced();
      const order = anyOrder(({ buyerId }) => buyerId === transfer?.by);
      return act(order, { action: "place_payment", paymentId: id });
    },

    async returnUnplaced() {
      const { id: paymentId, leftBdt } = chooseUnplaced();
      const step = { paymentId, action: "sent_back", refTrx: `BACK${made++}` } as const;
      await asTeam("incomingPaymentAction", step);
      purse.gainBdt -= leftBdt;
    },

    async recordCash() {
      const order = anyOrder((each) => toCollectBdt(each) > 0);
      const amountBdt = Math.min(500, orderMoney(order).dueBdt);
      await act(order, { action: "record_payment", method: "cash", note: "", ref: "", amountBdt });
      const isAtDoor = isSentBySeller(order) && order.tracking?.shippedAt;
      if (!isAtDoor) purse.gainBdt += amountBdt;
    },

    undo() {
      const order = anyOrder();
      const [payment] = activePayments(order.payments).filter(({ method }) => method !== "cash");
      const action = dice.pick<OrderAction>([
        { action: "void_payment", paymentId: payment?.id ?? "", reason: REASON },
        { action: "undo_approval", reason: REASON },
        { action: "undo_status", reason: REASON },
      ]);
      return act(order, action);
    },

    price() {
      const order = anyOrder(({ kind }) => kind !== "shop");
      const share = order.kind === "proxy" ? "delivery" : "seller";
      const newTotalBdt = order.totalBdt + 100 * (dice.below(9) - 4);
      return act(order, { action: "adjust_price", newTotalBdt, reason: REASON, share });
    },

    async move() {
      const order = anyOrder((each) => isAt(PAID_ORDER_STATUSES, each));
      const targets = V4_ORDER_STATUS_TRANSITIONS[order.status];
      const newStatus = dice.below(8) > 0 && targets[0] ? targets[0] : choose(targets);
      const tracking = { carrierName: "Pathao", trackingNumber: "PT-1" };
      await asTeam("advanceV4ShopOrderFulfillment", {
        ...{ orderId: order.id, newStatus, tracking },
      });
      if (newStatus === "refunded") purse.gainBdt -= refundableByHandBdt(order);
    },

    confirmCash() {
      const order = anyOrder(isCodOrder);
      const checkoutId = order.checkoutGroupId || order.id;
      return asTeam("codDeskAction", { checkout: checkoutId, note: "", action: "confirm" });
    },

    cancel: () => act(anyOrder(), { action: "cancel" }),

    async refund() {
      const order = anyOrder((each) => orderMoney(each).refundableBdt > 0);
      const mode = dice.pick(["wallet", "manual"] as const);
      const mostBdt =
        mode === "manual" ? refundableByHandBdt(order) : orderMoney(order).refundableBdt;
      const amountBdt = dice.pick([mostBdt, mostBdt, Math.ceil(mostBdt / 3)]);
      await act(order, { action: "refund", amountBdt, mode, reason: REASON }, "owner");
      if (mode === "manual") purse.gainBdt -= amountBdt;
    },

    async weigh() {
      const order = anyOrder(({ kind }) => kind === "proxy");
      const sides = { lengthCm: null, widthCm: null, heightCm: null, photo: null };
      const parcel = { action: "weigh", weightKg: dice.pick([0.5, 1, 1.6, 2]), ...sides } as const;
      return asTeam("weighInAction", { orderId: order.id, ...parcel });
    },

    return() {
      const order = anyOrder((each) => isAt(DELIVERED_ORDER_STATUSES, each));
      const photo = `http://localhost:5173/v0/b/zemora-local/o/v4-listings%2F${order.buyerId}%2Fa1.jpg?alt=media&token=t-1`;
      const wish = { reason: "damaged", details: "The lid is broken." } as const;
      return call(order.buyerId, "requestV4Return", {
        orderId: order.id,
        ...wish,
        photos: [photo],
      });
    },

    async answerReturn() {
      const { id: orderId } = anyOrder(({ returnStatus }) => returnStatus !== null);
      const { status, amountBdt } = store.get(`v4Returns/${orderId}`) ?? {};
      const action = dice.pick(["approve", "refund", "refund"] as const);
      await call("owner", "updateV4Return", { orderId, action, note: REASON });
      const isSent = action === "refund" && status !== "refunded";
      if (isSent) purse.gainBdt -= Number(amountBdt);
    },

    wait() {
      vi.setSystemTime(Date.now() + dice.pick([HOUR_MS, DAY_MS, 3 * DAY_MS]));
      log.push("time goes by");
      cancelForgottenOrders(store);
      completeDeliveredOrders(store);
      followAuctions(store);
      followUnpaidWins(store, shop.outbox);
    },
  };

  function bringMessage(transfer: Transfer): void {
    transfer.isKnown = true;
    log.push(`${transfer.by} has sent ${transfer.amountBdt} by ${transfer.trxId}`);
    shop.receive(transfer.trxId, transfer.amountBdt);
  }

  return {
    shop,
    orders,
    bids,
    transfers,
    purse,
    log,
    taken,
    allSteps: Object.keys(STEPS),

    /** Somebody does something, or is refused. */
    async goOn(): Promise<void> {
      const name = dice.below(7) > 0 ? dice.pick(Object.keys(STEPS)) : "move";
      if (RARE.includes(name) && dice.below(6) > 0) return;
      vi.setSystemTime(Date.now() + HOUR_MS / 4);
      try {
        await STEPS[name]?.();
        taken.add(name);
      } catch (error) {
        keepRefusal(error);
      }
    },

    /** At last every message is there. */
    end(): void {
      for (const transfer of transfers) if (!transfer.isKnown) bringMessage(transfer);
    },

    close() {
      shop.close();
      vi.useRealTimers();
    },
  };
}

function keepRefusal(error: unknown): void {
  if (!(error instanceof PlatformError)) throw error;
}
