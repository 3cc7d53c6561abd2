/*
 * Leads one order through random operations and keeps a second account of its money beside the
 * back end's own. A beginning creates the order in an in-memory shop. Each step then calls an
 * operation and books in `entries` what moved outside the wallet, from which `figures` derives
 * what the order should show. A caller repeats `goOn` and can compare `order()` with `figures()`
 * after each step. Every roll of the dice shifts the ones after it, so adding, removing or
 * reordering rolls gives a seed another walk.
 */
import { isDeepStrictEqual } from "node:util";
import { vi } from "vitest";
import { sumOf } from "../../src/lib/numbers";
import { DAY_MS, HOUR_MS } from "../../src/lib/time";
import { type Order, toOrder } from "../../src/order/order";
import { isCodOrder } from "../../src/order/payment-methods";
import { comparePayment } from "../../src/order/payment-verdict";
import { activePayments } from "../../src/order/payments";
import { isSentBySeller, isTakenAtDoor } from "../../src/order/seller-money";
import type { OrderAction } from "../../src/order/staff-actions";
import {
  DELIVERED_ORDER_STATUSES,
  ENDED_ORDER_STATUSES,
  isAt,
  SHIPPED_ORDER_STATUSES,
  UNPAID_ORDER_STATUSES,
  V4_ORDER_STATUS_TRANSITIONS,
} from "../../src/order/status";
import type { WeighInRequest } from "../../src/order/weigh-in";
import { isToBuy } from "../../src/proxy/buy-row";
import { orderLot } from "../operations/auction/sell-lot";
import { lotPath, storedLot } from "../operations/auction/stored-lots";
import { cancelForgottenOrders, completeDeliveredOrders } from "../operations/order/schedules";
import { type Plain, Time } from "../platform/values";
import { openLot, winCamera } from "./auction";
import { buyInJapan } from "./buy-in-japan";
import { ignoreRefusal } from "./ignore-refusal";
import { openOrderFigures } from "./order-figures";
import { createRandom } from "./random";
import { coupon, openShop, order as placeOrder, type TestShop } from "./shop";

const REASON = "As agreed by phone";

/**
 * The parts add up: 7,001 + 1,000 + 2,000 = 10,001, which is also the total that `agreeOnTent`
 * asks for. Half of it isn't a whole number, so partial payments have to be rounded.
 */
const TENT = {
  buyerId: "mina",
  productTitle: "Tent",
  status: "quoted",
  quantity: 1,
  jpyPrice: 9_000,
  pricingCategory: "camping_outdoor",
  productCostBdt: 7_001,
  feeBdt: 1_000,
  shippingBdt: 2_000,
  subtotalBdt: 10_001,
};

const PHOTO =
  "http://localhost:5173/v0/b/zemora-local/o/v4-listings%2Fmina%2Fa1.jpg?alt=media&token=t-1";

/**
 * Takes the changes now and the shop later, because `BEGINNINGS` is built before a walk has its
 * shop. Only the first order of the checkout is followed.
 */
const placeInShop =
  (changes: Parameters<typeof placeOrder>[1]) =>
  async (shop: TestShop): Promise<string> =>
    (await placeOrder(shop, changes))[0] ?? "";

async function agreeOnTent(shop: TestShop, changes: Plain = {}): Promise<string> {
  const { orderId } = await shop.call("owner", "createOrderFromRequest", {
    requestId: "tent4521",
    channel: "whatsapp",
    totalBdt: 10_001,
    payment: null,
    name: "Mina",
    phone: "01711000001",
    address: "Walk 5, Dhaka",
  });
  // Goes straight to the store, past the operations, to bring the new order into a state that the
  // call above has no field for.
  shop.store.write((batch) => batch.update(`v4Orders/${orderId}`, changes));
  return orderId;
}

/** The seller lives in Japan, and the shipping cost is not known yet. */
async function winPhone({ store }: TestShop): Promise<string> {
  const japan = {
    rate: 0.8,
    startingBidJpy: 1_000,
    prefecture: "Tokyo",
    weightKg: 0.4,
    itemKind: "mobile",
    deliveryOffer: "part",
    sellerCoversJpy: 500,
  };
  store.write((batch) => {
    batch.set(lotPath("phone001"), openLot({ title: "Phone", location: "Japan", japan }));
    const lot = storedLot(batch, "phone001");
    // The lot is read through the batch that has just set it, so lot and order are stored in one
    // write.
    if (lot) orderLot(batch, lot, { bidderId: "mina", amountBdt: 3_000 }, Date.now());
  });
  // The order of a lot has the lot's id, so this also leads to `v4Orders/phone001`.
  return "phone001";
}

/** The ways in which Mina can get an order. */
const BEGINNINGS = {
  shop: placeInShop({}),
  coupon: placeInShop({ couponCodes: ["NEW100"] }),
  cash: placeInShop({ paymentMethod: "cod" }),
  japan: (shop: TestShop) => agreeOnTent(shop),
  customs: (shop: TestShop) => agreeOnTent(shop, { customsCheck: "pending" }),
  async auction(shop: TestShop) {
    winCamera(shop, "camera01", "mina");
    return "camera01";
  },
  lotInJapan: winPhone,
};

/** Steps that would end or undo most orders if they were as frequent as the others. */
const RARE = ["cancel", "wait", "refund", "void", "undoApproval", "undoStep"];

/**
 * A random walk over all steps of one order: buyer, seller and staff call the real operations.
 * The same seed is the same walk.
 */
export async function openRandomOrderWalk(seed: number) {
  // Only the date is faked. Real timers keep running, so awaited work can finish. This comes
  // before `openShop`, which already stores dates.
  vi.useFakeTimers({ now: Date.UTC(2027, 0, 1, 6), toFake: ["Date"] });
  const dice = createRandom(seed);
  // `coupon` returns a path with its data, which `fromEntries` turns into a document. Its code is
  // NEW100, the one that the coupon beginning enters.
  const shop = openShop({
    "v4Wallets/mina": { uid: "mina", balanceBdt: 700, liteBdt: 150 },
    "v4ProxyRequests/tent4521": TENT,
    ...Object.fromEntries([coupon("new100")]),
  });
  const beginning = dice.pick(Object.keys(BEGINNINGS) as (keyof typeof BEGINNINGS)[]);
  const id = await BEGINNINGS[beginning](shop);
  const order = (): Order => toOrder(id, shop.store.get(`v4Orders/${id}`) ?? {});
  // Reads the promised payout at once, so the order must exist by now.
  const { entries, figures } = openOrderFigures(shop.store, order);
  /** The steps so far, shown when a check fails. */
  const log: string[] = [beginning];

  let transfers = 0;
  // Unique within a walk: seed 7 gives 7TRX1000, then 7TRX1001.
  const newTrxId = () => `${seed}TRX${1_000 + transfers++}`;
  // Two of five picks are exact; the others are half, small or too much. For 10,001 the choices
  // are 10,001 twice, 5,001, 100 and 10,251.
  const someOf = (amountBdt: number) =>
    dice.pick([amountBdt, amountBdt, Math.ceil(amountBdt / 2), 100, amountBdt + 250]);
  /** A payment that has arrived and waits for approval. */
  const waiting = () => {
    const { status, receivedBdt, trxId } = order().paymentCheck ?? {};
    return status === "ready" && receivedBdt ? { amountBdt: receivedBdt, ref: trxId ?? "" } : null;
  };
  const act = (action: OrderAction) =>
    shop.call("owner", "adminOrderAction", { orderId: id, ...action });
  const weighIn = (request: WeighInRequest) =>
    shop.call("owner", "weighInAction", { orderId: id, ...request });
  const report = (trxId: string, isExtra = false) =>
    shop.call("mina", "reportPayment", {
      orderIds: [id],
      isExtra,
      method: "bkash",
      trxId,
      sender: "",
    });

  // Steps change `entries` after their calls, so that a call that throws books nothing. What a
  // step compares or books from the old state has to be read before the call.
  const STEPS: Record<string, () => Promise<unknown>> = {
    // Books nothing, because `figures` reads wallet payments from the ledger.
    wallet: () => shop.call("mina", "walletPayOrders", { orderIds: [id] }),

    async transfer() {
      const { due, extraDue } = figures();
      const hasBegun = !isAt(UNPAID_ORDER_STATUSES, order());
      // Customers may pay too late or twice, so the order can be paid or over already.
      const [trxId, amountBdt] = [newTrxId(), someOf(due || 700)];
      // The money may arrive before or after the customer reports it, and both ways are booked
      // alike.
      const comesFirst = dice.below(2) === 0;
      if (comesFirst) shop.receive(trxId, amountBdt);
      await report(trxId);
      if (!comesFirst) shop.receive(trxId, amountBdt);
      if (due === 0 && extraDue > 0) entries.extraBdt += amountBdt;
      // An overpaid new order waits for staff.
      else if (hasBegun || comparePayment(amountBdt, due) !== "over") {
        // The rest pays for the real weight.
        const extraBdt = Math.min(extraDue, Math.max(0, amountBdt - due));
        // With 1,000 due, 300 due for the weight and 1,250 paid, 250 go to the weight and 1,000 to
        // the order.
        entries.extraBdt += extraBdt;
        entries.cameBdt += amountBdt - extraBdt;
      }
    },

    async approve() {
      const { amountBdt: receivedBdt, ref: trxId } = waiting() ?? {
        amountBdt: someOf(figures().due),
        ref: newTrxId(),
      };
      const isEnough = dice.below(2) === 0;
      const short = { acceptShort: true, isEnough, note: REASON };
      const answer = await act({ action: "approve_payment", receivedBdt, trxId, ...short });
      // An approval that was already made has been booked before.
      if (!answer.already) entries.cameBdt += receivedBdt;
    },

    async record() {
      const method = dice.pick(["bkash", "cash"] as const);
      const money = waiting() ?? { amountBdt: someOf(figures().due), ref: newTrxId() };
      const isWithCourier = order().tracking?.shippedAt && !isAt(ENDED_ORDER_STATUSES, order());
      await act({ action: "record_payment", method, note: "", ...money });
      entries.cameBdt += money.amountBdt;
      // The courier gave this cash to the seller.
      const isAtDoor = method === "cash" && isSentBySeller(order()) && isWithCourier;
      // Cash taken at the door counts in both entries: it came for the order, and `earned` takes
      // it off what the seller still gets.
      if (isAtDoor) entries.atDoorBdt += money.amountBdt;
    },

    async void() {
      // Without active payments `below(0)` is NaN and the pick is undefined. The call then gets an
      // empty id.
      const payment = dice.pick(activePayments(order().payments));
      const isAtDoor = payment !== undefined && isTakenAtDoor(order(), payment);
      await act({ action: "void_payment", paymentId: payment?.id ?? "", reason: REASON });
      entries.cameBdt -= payment?.amountBdt ?? 0;
      if (isAtDoor) entries.atDoorBdt -= payment.amountBdt;
    },

    async undoApproval() {
      const countedBdt = order().paymentApproval?.countedBdt ?? 0;
      const answer = await act({ action: "undo_approval", reason: REASON });
      // A payment that was voided before doesn't count again.
      if (!answer.alreadyInStatus) entries.cameBdt -= Math.min(entries.cameBdt, countedBdt);
    },

    /** Undoing a delivery undoes its cash payment, too. */
    async undoStep() {
      // Payments are summed before and after the call, and the difference is what was undone. If
      // 1,000 were recorded and nothing is left, both entries lose 1,000.
      const recordedBdt = () => sumOf(activePayments(order().payments), (each) => each.amountBdt);
      const beforeBdt = recordedBdt();
      await act({ action: "undo_status", reason: REASON });
      entries.cameBdt -= beforeBdt - recordedBdt();
      entries.atDoorBdt -= beforeBdt - recordedBdt();
    },

    async price() {
      // From 400 less to 400 more, in steps of 100. Zero is possible.
      const moreBdt = 100 * (dice.below(9) - 4);
      const { kind, totalBdt, sellerFeeRatePct } = order();
      const share = dice.pick(
        kind === "proxy" ? (["delivery", "item"] as const) : (["seller", "zemora"] as const),
      );
      const price = { newTotalBdt: totalBdt + moreBdt, reason: REASON, share };
      // With 300 more on the seller's share and a fee of 10 %, the payout grows by 270.
      await act({ action: "adjust_price", ...price });
      // The seller's commission follows the new price.
      if (share === "seller" && isSentBySeller(order()))
        entries.payoutBdt += Math.round(moreBdt * (1 - sellerFeeRatePct / 100));
    },

    customs: () => act({ action: "confirm_customs", customsBdt: 100 * dice.below(5) }),

    confirmCash: () => {
      const checkout = order().checkoutGroupId || id;
      return shop.call("owner", "codDeskAction", { checkout, note: "", action: "confirm" });
    },

    async move() {
      // Read before the status changes, since `held` is what staff pay back. Of 1,000 held with
      // 150 in Zem Lite, 850 are sent.
      const { held, lite } = figures();
      const targets = V4_ORDER_STATUS_TRANSITIONS[order().status];
      // Seven of eight times the first transition is taken, so that most walks get on; otherwise
      // any allowed one.
      const newStatus = (dice.below(8) > 0 && targets[0]) || dice.pick(targets);
      if (isToBuy(order()) && newStatus === "processing") return buyInJapan(shop, id);
      // This operation can also refuse by its answer instead of throwing, hence the check of `ok`
      // below.
      const answer = await shop.call("owner", "advanceV4ShopOrderFulfillment", {
        orderId: id,
        newStatus,
        tracking: { carrierName: "Pathao", trackingNumber: "PT-1" },
      });
      // Staff send the money back first. Zem Lite is never paid out.
      if (answer.ok && newStatus === "refunded") entries.sentBackBdt += Math.max(0, held - lite);
    },

    /** Winner and seller share the shipping cost of a lot from Japan. */
    way: () =>
      shop.call("owner", "japanSellerParcel", {
        orderId: id,
        action: "delivery",
        deliveryBdt: dice.pick([900, 1_500]),
        ...(order().japanSale?.deliveryBdt && { correctsBdt: order().japanSale?.deliveryBdt ?? 0 }),
      }),

    cancel: () => act({ action: "cancel" }),

    async refund() {
      const { held, lite } = figures();
      // One more than is held tries the upper limit.
      const amountBdt = dice.pick([100, Math.ceil(held / 3), held - lite, held, held + 1]);
      const mode = dice.pick(["wallet", "manual"] as const);
      await act({ action: "refund", amountBdt, mode, reason: REASON });
      // A refund to the wallet is in the ledger already; booking it here would count it twice.
      if (mode === "manual") entries.sentBackBdt += amountBdt;
    },

    weigh: () => {
      const sides = { lengthCm: null, widthCm: null, heightCm: null, photo: null };
      return weighIn({ action: "weigh", weightKg: dice.pick([0.5, 1, 1.6, 2]), ...sides });
    },

    async payExtra() {
      const [{ extraDue }, trxId] = [figures(), newTrxId()];
      if (extraDue === 0) return;
      const amountBdt = someOf(extraDue);
      await report(trxId, true);
      shop.receive(trxId, amountBdt);
      entries.extraBdt += amountBdt;
    },

    async confirmExtra() {
      // Must be read first: once the extra is settled, nothing is due any more.
      const { extraDue } = figures();
      await weighIn({ action: "extra_paid", method: "cash", trxId: "" });
      entries.extraBdt += extraDue;
    },

    waiveExtra: () => weighIn({ action: "extra_waive", reason: REASON }),

    return: () =>
      shop.call("mina", "requestV4Return", {
        orderId: id,
        reason: "damaged",
        details: "The lid is broken.",
        photos: [PHOTO],
      }),

    async answerReturn() {
      const [uid, action] = dice.pick([
        ["mina", "cancel"],
        ["tanvir", "accept"],
        ["owner", "approve"],
        ["owner", "refund"],
      ] as const);
      // The earlier status shows whether this return was refunded before, so that a repeated
      // refund isn't booked again.
      const { status, amountBdt } = shop.store.get(`v4Returns/${id}`) ?? {};
      await shop.call(uid, "updateV4Return", { orderId: id, action, note: REASON });
      if (action === "refund" && status !== "refunded") entries.sentBackBdt += Number(amountBdt);
    },

    /** The buyer's browser writes this itself. */
    async receive() {
      // No operation checks this write, so the step itself makes sure that the order is in a
      // shipped status.
      if (!isAt(SHIPPED_ORDER_STATUSES, order())) return;
      const received = { status: "completed", receivedAt: new Time(Date.now()) };
      shop.store.write((batch) => batch.update(`v4Orders/${id}`, received));
    },

    async wait() {
      // Moving the date sets off no timer, so both schedules are called by hand.
      vi.setSystemTime(Date.now() + 3 * DAY_MS);
      cancelForgottenOrders(shop.store);
      completeDeliveredOrders(shop.store);
    },
  };

  /** At delivery the seller's courier collects what is still due. */
  function countCash(before: Order, dueBdt: number): void {
    const [was, is] = [before, order()].map((each) => isAt(DELIVERED_ORDER_STATUSES, each));
    if (!isCodOrder(before)) {
      // `dueBdt` is from before the step; only a change into a delivered status collects it.
      const restBdt = is && !was && isSentBySeller(before) ? dueBdt : 0;
      entries.cameBdt += restBdt;
      entries.atDoorBdt += restBdt;
      return;
    }
    const cashBdt = is ? order().totalBdt : 0;
    if (was !== is && !isAt(ENDED_ORDER_STATUSES, order())) {
      // Sets the amounts instead of adding, so it stays right after `undoStep` has subtracted. A
      // delivery with a total of 1,060 sets both to 1,060, and undoing it sets both to 0. An order
      // that ends keeps its entries.
      Object.assign(entries, { cameBdt: cashBdt, atDoorBdt: cashBdt });
    }
  }

  /** When an order ends, a payment that was still being checked belongs to the buyer. */
  function countWaiting(money: ReturnType<typeof waiting>, before: Order): void {
    const hasEnded = isAt(ENDED_ORDER_STATUSES, order()) && !isAt(ENDED_ORDER_STATUSES, before);
    // A payment that the order already lists was booked when it was recorded.
    const isCounted = before.payments.some(({ ref }) => ref === money?.ref);
    if (money && hasEnded && !isCounted) entries.cameBdt += money.amountBdt;
  }

  /** Tries a random step. False if it was refused or changed nothing. */
  async function tryStep(): Promise<boolean> {
    const name = dice.pick(Object.keys(STEPS));
    // Rare steps go ahead one time in five. A skipped one still uses up a try in `goOn`.
    if (RARE.includes(name) && dice.below(5) > 0) return false;
    vi.setSystemTime(Date.now() + HOUR_MS);
    const [before, money, { due }] = [order(), waiting(), figures()];
    try {
      await STEPS[name]?.();
    } catch (error) {
      ignoreRefusal(error);
    }
    // Both compare the order with its state before the step, so a refusal that changed nothing
    // books nothing here.
    countCash(before, due);
    countWaiting(money, before);
    // Compares the whole order, because steps such as a new price can leave the status as it is.
    if (isDeepStrictEqual(order(), before)) return false;
    log.push(`${name}: ${order().status}`);
    return true;
  }

  return {
    shop,
    order,
    figures,
    log,
    allSteps: Object.keys(STEPS),
    /** Takes one step. False if none is left. */
    async goOn(): Promise<boolean> {
      // Forty tries in a row without a change count as the end of the walk.
      for (let tries = 0; tries < 40; tries++) if (await tryStep()) return true;
      return false;
    },
    close() {
      shop.close();
      // Without this the faked date would stay for whatever runs next in the process.
      vi.useRealTimers();
    },
  };
}
