import { vi } from "vitest";
import { parseBidRequest } from "../../../src/japan-bids/bid-request";
import type { Refusal } from "../../../src/lib/result";
import type { Operations } from "../../../src/operations";
import { INCOMING_PAYMENT, unallocatedBdt } from "../../../src/order/incoming-payment";
import { type Order, toOrder } from "../../../src/order/order";
import type { OrderAction } from "../../../src/order/staff-actions";
import { ALL_MANAGE_PERMISSIONS } from "../../../src/staff/rules";
import { reject } from "../../errors";
import { ignoreRefusal } from "../ignore-refusal";
import { createRandom } from "../random";
import { openShop } from "../shop";

export const REASON = "As agreed by phone";

export const CUSTOMERS = ["mina", "rafi"] as const;

const TEAM = ["owner", "sadia"] as const;

/** Money that a customer has really sent by bKash. */
type Transfer = {
  trxId: string;
  amountBdt: number;
  by: string;
  /** The payment message has arrived. */
  isKnown: boolean;
  /** Staff have seen it in the account. */
  isSeen: boolean;
};

/** What all random actions share: the shop, its orders, and the money that was really sent. */
export function openWorld(seed: number) {
  vi.useFakeTimers({ now: Date.UTC(2027, 5, 1, 6), toFake: ["Date"] });
  const dice = createRandom(seed);
  const shop = openShop({
    "v4Users/rafi": { email: "rafi@example.com" },
    "v4Wallets/mina": { uid: "mina", balanceBdt: 3_000, liteBdt: 400 },
    "v4Wallets/rafi": { uid: "rafi", balanceBdt: 900, liteBdt: 0 },
    "adminUsers/sadia": { name: "Sadia", status: "active", permissions: ALL_MANAGE_PERMISSIONS },
  });
  const { store } = shop;
  const transfers: Transfer[] = [];
  /** Money that staff have received in other ways than by transfer, minus what they have paid out. */
  const purse = { gainBdt: 0 };
  /** All actions so far, shown when a check fails. */
  const log: string[] = [];
  let made = 0;

  // Sort by time and title: ids differ in each run.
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

  const payments = () =>
    store
      .find({ collection: "incomingPayments" })
      .map(({ id, data }) => ({ id, ...INCOMING_PAYMENT(data) }));

  /** Picks a random entry. With an empty list, the action counts as refused. */
  const choose = <T>(list: readonly T[]): T =>
    list.length > 0 ? dice.pick(list) : reject("not-found", "There is nothing to do.");

  const call: typeof shop.call = async (uid, name, payload) => {
    const answer = await shop.call(uid, name, payload);
    const problem = (answer as Partial<Refusal> | undefined)?.reason;
    if (problem) reject("failed-precondition", problem);
    log.push(`${uid} ${name} ${JSON.stringify(payload)}`);
    return answer;
  };

  /** A member of staff calls an operation. Sometimes a colleague makes the same call right after. */
  async function asTeam<Name extends keyof Operations>(
    name: Name,
    payload: Parameters<Operations[Name]>[0],
    by: (typeof TEAM)[number] = dice.pick(TEAM),
  ) {
    const answer = await call(by, name, payload);
    const colleague = TEAM.find((uid) => uid !== by) ?? by;
    if (dice.below(4) === 0) await call(colleague, name, payload).catch(ignoreRefusal);
    return answer;
  }

  function bringMessage(transfer: Transfer): void {
    transfer.isKnown = true;
    log.push(`${transfer.by} has sent ${transfer.amountBdt} by ${transfer.trxId}`);
    shop.receive(transfer.trxId, transfer.amountBdt);
  }

  return {
    dice,
    shop,
    transfers,
    purse,
    log,
    orders,
    bids,
    payments,
    choose,
    call,
    asTeam,
    bringMessage,

    newName: (kind: string): string => `${kind}${seed}x${made++}`,

    anyOrder: (of: (order: Order) => boolean = () => true): Order => choose(orders().filter(of)),

    act: (order: Order, action: OrderAction, by?: (typeof TEAM)[number]) =>
      asTeam("adminOrderAction", { orderId: order.id, ...action }, by),

    /** Sends money. The payment message may arrive later. */
    send(by: string, amountBdt: number): Transfer {
      const trxId = `${seed}TRX${1_000 + transfers.length}`;
      const transfer = { trxId, amountBdt, by, isKnown: false, isSeen: false };
      transfers.push(transfer);
      if (dice.below(3) > 0) bringMessage(transfer);
      return transfer;
    },

    /** A transfer that staff can see. Before its message has arrived, they enter it only once. */
    chooseSeen(): Transfer {
      const transfer = choose(transfers.filter(({ isKnown, isSeen }) => isKnown || !isSeen));
      transfer.isSeen = true;
      return transfer;
    },

    /** A payment without an order. */
    chooseUnallocated() {
      const payment = choose(payments().filter((each) => unallocatedBdt(each) > 0));
      const by = transfers.find(({ trxId }) => trxId === payment.trxId)?.by;
      return { paymentId: payment.id, leftBdt: unallocatedBdt(payment), by };
    },
  };
}

export type World = ReturnType<typeof openWorld>;

/** Random actions by name. */
export type RandomActions = Record<string, () => unknown>;
