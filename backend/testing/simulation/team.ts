/*
 * Offers the work of staff as random actions on orders, bids, payments and returns. An action
 * picks a fitting record by dice, sends an operation to the shop and, where money changed hands
 * outside the transfers, books it in purse.gainBdt: up for money taken in, down for money paid
 * out. Picking from an empty list throws, and so does a refused call, so the lines after an await
 * run only once the first call was accepted. A colleague may repeat a call inside asTeam, but the
 * purse still changes once.
 */
import { mayStaffRecord } from "../../../src/japan-bids/bid-steps";
import { isPaymentMissed } from "../../../src/order/late-report";
import {
  extraDueBdt,
  orderMoney,
  refundableByHandBdt,
  toCollectBdt,
} from "../../../src/order/order-money";
import { isCodOrder } from "../../../src/order/payment-methods";
import { activePayments } from "../../../src/order/payments";
import { isSentBySeller } from "../../../src/order/seller-money";
import type { OrderAction } from "../../../src/order/staff-actions";
import { isAt, PAID_ORDER_STATUSES, V4_ORDER_STATUS_TRANSITIONS } from "../../../src/order/status";
import { isToBuy } from "../../../src/proxy/buy-row";
import { winCamera } from "../auction";
import { buyInJapan } from "../buy-in-japan";
import { CUSTOMERS, type RandomActions, REASON, type World } from "./world";

/** Staff work on orders, bids and payments. */
export function teamActions(world: World): RandomActions {
  const { dice, shop, purse, bids, choose, anyOrder, call, asTeam, act, newName } = world;
  const { payments, chooseSeen, chooseUnallocated } = world;
  const { store } = shop;

  return {
    async fromJapan() {
      const [buyerId, id] = [dice.pick(CUSTOMERS), newName("tent")];
      store.write((batch) =>
        batch.set(`v4ProxyRequests/${id}`, {
          buyerId,
          productTitle: "Tent",
          status: "quoted",
          quantity: 1,
          jpyPrice: 9_000,
          productCostBdt: 7_000,
          feeBdt: 1_000,
          shippingBdt: 2_000,
          subtotalBdt: 10_000,
          pricingCategory: "camping_outdoor",
        }),
      );
      // The total is the subtotal of the request above: 7,000 for the product, 1,000 fee and 2,000
      // shipping make 10,000.
      await call("owner", "createOrderFromRequest", {
        requestId: id,
        channel: "whatsapp",
        totalBdt: 10_000,
        payment: null,
        name: "Mina Rahman",
        phone: "01711000001",
        address: "Road 5, Dhaka",
      });
    },

    /** An auction ends, and its winner gets an order. */
    win: () => winCamera(shop, newName("camera"), dice.pick(CUSTOMERS)),

    // The step is drawn without regard to the state of the bid, so many draws are refused. A win
    // costs half the highest bid, rounded up to whole yen: 9,001 gives 4,501.
    async bidDesk() {
      const bid = choose(bids());
      const { id, depositBdt, maxBidJpy } = bid;
      const maySend = mayStaffRecord("refund_sent", bid);
      const sums = { wonPriceJpy: Math.ceil(maxBidJpy / 2), jpShippingJpy: 0, deliveryBdt: 1_500 };
      const step = dice.pick([
        ...([{ action: "bid_placed" }, { action: "lost" }, { action: "cancel" }] as const),
        { action: "won", ...sums } as const,
        { action: "undo_won" } as const,
        { action: "refund_sent", amountBdt: depositBdt } as const,
        { action: "refund_not_sent" } as const,
      ]);
      // maySend was worked out before this call, from the bid as it stood. If the shop accepts a
      // refund_sent that was not due, the purse stays as it is.
      await asTeam("adminBidAction", { id, ...step });
      if (step.action === "refund_sent" && maySend) purse.gainBdt -= depositBdt;
    },

    /** Staff approve a payment that they have seen in the account. */
    approve() {
      const { amountBdt: receivedBdt, trxId, by } = chooseSeen();
      // The order only has to belong to the sender of the transfer, so the money may land on an
      // order it was not meant for.
      const order = anyOrder(({ buyerId }) => buyerId === by);
      // Transfer and order are picked apart, so the amount may fall short of what is due.
      // acceptShort lets staff approve it all the same.
      const short = { acceptShort: true, isEnough: dice.below(3) === 0, note: REASON };
      return act(order, { action: "approve_payment", receivedBdt, trxId, ...short });
    },

    // Enters by hand the same transfers that approve uses, with the transaction id as reference,
    // so one transfer can reach the shop by several ways. The purse stays out of it, because
    // transfers are listed on their own.
    record() {
      const { amountBdt, trxId: ref, by } = chooseSeen();
      const order = anyOrder(({ buyerId }) => buyerId === by);
      return act(order, { action: "record_payment", amountBdt, ref, method: "bkash", note: "" });
    },

    place() {
      const { paymentId, by } = chooseUnallocated();
      // If no known transfer has the payment's transaction id, `by` is undefined, no buyer matches
      // and the action counts as refused.
      const order = anyOrder(({ buyerId }) => buyerId === by);
      return act(order, { action: "place_payment", paymentId });
    },

    async returnUnallocated() {
      const { paymentId, leftBdt } = chooseUnallocated();
      const sent = { action: "sent_back", refTrx: newName("BACK") } as const;
      await asTeam("incomingPaymentAction", { paymentId, ...sent });
      // leftBdt was read before the call, while the money was still unallocated.
      purse.gainBdt -= leftBdt;
    },

    /** Staff correct a refund that was never sent. */
    async undoSentBack() {
      const { id: paymentId, sentBack } = choose(payments().filter((each) => each.sentBack));
      await asTeam("incomingPaymentAction", { paymentId, action: "undo_sent_back" });
      // Takes back what returnUnallocated booked. The sum comes from the record as it was before
      // the correction.
      purse.gainBdt += sentBack?.amountBdt ?? 0;
    },

    missing: () => act(anyOrder(isPaymentMissed), { action: "payment_missing" }),

    async recordCash() {
      const order = anyOrder((each) => toCollectBdt(each) > 0);
      // Takes at most 500 at a time, so a large sum is collected in parts: 1,200 due gives 500,
      // while 320 due gives 320.
      const amountBdt = Math.min(500, orderMoney(order).dueBdt);
      await act(order, { action: "record_payment", method: "cash", note: "", ref: "", amountBdt });
      // Cash for a parcel that the seller has shipped is not in the hands of staff, so it must not
      // enter the purse.
      const isWithSeller = isSentBySeller(order) && order.tracking?.shippedAt;
      if (!isWithSeller) purse.gainBdt += amountBdt;
    },

    undo() {
      const order = anyOrder();
      // Cash payments are left out: recordCash has put them in the purse, and nothing here would
      // take them out again.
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
      const share = order.kind === "proxy" ? "delivery" : dice.pick(["seller", "zemora"] as const);
      // The dice give 0 to 8, so the price moves by −400 to +400 in steps of 100, or stays the
      // same. A draw of 1 turns 10,000 into 9,700.
      const newTotalBdt = order.totalBdt + 100 * (dice.below(9) - 4);
      return act(order, { action: "adjust_price", newTotalBdt, reason: REASON, share });
    },

    /** Staff or the seller move an order to its next status. */
    async move() {
      // The simulation also calls this action directly by its name, besides the random draw. Under
      // another name that extra call would do nothing, without an error.
      const order = anyOrder((each) => isAt(PAID_ORDER_STATUSES, each));
      const targets = V4_ORDER_STATUS_TRANSITIONS[order.status];
      // Usually takes the first status in the list of transitions, otherwise a random one from it.
      // With no transition left, choose refuses.
      const newStatus = dice.below(8) > 0 && targets[0] ? targets[0] : choose(targets);
      // An item still to be bought goes to "processing" through the purchase itself, not through a
      // plain change of status.
      if (isToBuy(order) && newStatus === "processing") return buyInJapan(shop, order.id);
      const tracking = { carrierName: "Pathao", trackingNumber: "PT-1" };
      const step = { orderId: order.id, newStatus, tracking };
      // The seller never makes the step to "refunded", so the early return below cannot skip the
      // purse.
      const isBySeller = isSentBySeller(order) && newStatus !== "refunded" && dice.below(2) === 0;
      if (isBySeller) return call(order.sellerId, "advanceV4ShopOrderFulfillment", step);
      await asTeam("advanceV4ShopOrderFulfillment", step);
      // Uses the order as read before the call, when the refund was still open.
      if (newStatus === "refunded") purse.gainBdt -= refundableByHandBdt(order);
    },

    confirmCash() {
      const { id, checkoutGroupId } = anyOrder(isCodOrder);
      // An order outside a checkout group is confirmed under its own id. This constant hides the
      // outer `call` within the method.
      const call = { checkout: checkoutGroupId || id, note: "", action: "confirm" } as const;
      return asTeam("codDeskAction", call);
    },

    cancel: () => act(anyOrder(), { action: "cancel" }),

    async refund() {
      const order = anyOrder((each) => orderMoney(each).refundableBdt > 0);
      const mode = dice.pick(["wallet", "manual"] as const);
      const isByHand = mode === "manual";
      // The limit depends on the way of paying: a refund by hand has a limit of its own, one to
      // the wallet may take all that is refundable.
      const mostBdt = isByHand ? refundableByHandBdt(order) : orderMoney(order).refundableBdt;
      // The full sum stands twice, so it is drawn two times out of three; otherwise a third is
      // refunded, rounded up: 1,000 gives 334.
      const amountBdt = dice.pick([mostBdt, mostBdt, Math.ceil(mostBdt / 3)]);
      await act(order, { action: "refund", amountBdt, mode, reason: REASON }, "owner");
      // A refund to the wallet hands out no money, so the purse changes only for one by hand.
      if (isByHand) purse.gainBdt -= amountBdt;
    },

    weigh() {
      const { id: orderId } = anyOrder(({ kind }) => kind === "proxy");
      const sides = { lengthCm: null, widthCm: null, heightCm: null, photo: null };
      const weightKg = dice.pick([0.5, 1, 1.6, 2]);
      return asTeam("weighInAction", { orderId, action: "weigh", weightKg, ...sides });
    },

    async confirmExtra() {
      const order = anyOrder((each) => extraDueBdt(each) > 0);
      const paid = { action: "extra_paid", method: "cash", trxId: "" } as const;
      await asTeam("weighInAction", { orderId: order.id, ...paid });
      // The call names no amount, so the sum is worked out from the order as it was before the
      // payment.
      purse.gainBdt += extraDueBdt(order);
    },

    async answerReturn() {
      const { id: orderId } = anyOrder(({ returnStatus }) => returnStatus !== null);
      // Status and amount are read before the call, because the status tells below whether this
      // refund is the first. A repeated one must not leave the purse twice.
      const { status, amountBdt } = store.get(`v4Returns/${orderId}`) ?? {};
      const action = dice.pick(["approve", "refund", "refund"] as const);
      await call("owner", "updateV4Return", { orderId, action, note: REASON });
      const isSent = action === "refund" && status !== "refunded";
      if (isSent) purse.gainBdt -= Number(amountBdt);
    },
  };
}
