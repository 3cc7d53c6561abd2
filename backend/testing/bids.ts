/*
 * Sets up a shop at a fixed time and wraps the steps of a bid in Japan in short helpers. A test
 * usually starts with `ask`, whose id the other steps take, then pays the deposit and lets staff
 * record what happened. The readers fetch from the store at each call, so they show the state
 * after the latest step.
 */
import { vi } from "vitest";
import { parseBidRequest } from "../../src/japan-bids/bid-request";
import type { NewBidRequest, StaffBidStep } from "../../src/japan-bids/operations";
import { parseZemBidLot } from "../../src/japan-bids/zem-bid-lot";
import { DAY_MS } from "../../src/lib/time";
import { toOrder } from "../../src/order/order";
import { storedWallet } from "../operations/account/wallet";
import { runningLots } from "../pretend-japan/lots/lot";
import { openShop } from "./shop";

/**
 * Months count from 0, so this is 1 January 2027, 06:00 UTC, which is noon in Dhaka.
 */
export const NOW = Date.UTC(2027, 0, 1, 6);

/** A lot without special rules that runs for days. */
export const LENS = runningLots(NOW).find(({ series, endsAtMs }) => {
  const isPlain = series.source === "yahoo-auctions" && !series.isExtended;
  return isPlain && !series.winnerPaysShipping && endsAtMs - NOW > DAY_MS;
});

export const LENS_URL = `https://auctions.yahoo.co.jp/jp/auction/${LENS?.id}`;

const CUSTOMERS = { mina: "Mina Rahman", rafi: "Rafi Islam" };

type Customer = keyof typeof CUSTOMERS;

/** A shop with two customers who bid in Japan. The clock stands at `NOW`. */
export function openBidding() {
  // Only `Date` is replaced, so real timers still run and awaited work can finish. It comes first
  // so that the shop already opens at `NOW`.
  vi.useFakeTimers({ now: NOW, toFake: ["Date"] });
  const shop = openShop({
    "v4Users/rafi": { email: "rafi@example.com" },
    "v4Wallets/mina": { uid: "mina", balanceBdt: 50_000, liteBdt: 500 },
  });
  const bid = (id: string) => parseBidRequest(id, shop.store.get(`v4BidRequests/${id}`));
  const order = (id: string | null) => toOrder(id ?? "", shop.store.get(`v4Orders/${id}`) ?? {});
  return {
    ...shop,
    bid,
    order,
    liveLot: (key: string) => parseZemBidLot(key, shop.store.get(`zemBidLots/${key}`)),

    // `changes` is spread last, so a test can replace any field, even the address of the lot.
    async ask(who: Customer, maxBidJpy: number, changes: Partial<NewBidRequest> = {}) {
      const { id } = await shop.call(who, "createBidRequest", {
        url: LENS_URL,
        maxBidJpy,
        category: "camera_lens",
        name: CUSTOMERS[who],
        phone: "01711000001",
        address: "House 1, Road 5, Dhaka",
        note: "",
        ...changes,
      });
      return id;
    },

    /** Pays the deposit of a bid by bKash. */
    async pay(who: Customer, id: string, trxId = `TRX${id.slice(0, 6)}`) {
      // The deposit is an order of its own, which the stored bid names, so `ask` must come first.
      const { depositOrderId } = bid(id);
      // The money arrives before the customer reports it, for exactly the order's total. The id is
      // received in capitals but reported as given: "TRXaB3xYz" arrives as "TRXAB3XYZ".
      shop.receive(trxId.toUpperCase(), order(depositOrderId).totalBdt);
      const report = { method: "bkash", trxId, sender: "" } as const;
      await shop.call(who, "reportPayment", { orderIds: [depositOrderId], ...report });
    },

    raise: (who: Customer, id: string, maxBidJpy: number) =>
      shop.call(who, "updateBidRequest", { id, action: "raise", maxBidJpy }),

    cancel: (who: Customer, id: string) =>
      shop.call(who, "updateBidRequest", { id, action: "cancel" }),

    // Staff steps are called as the owner, not as a customer.
    record: (step: StaffBidStep) => shop.call("owner", "adminBidAction", step),

    /** The balances of Zem Money and Zem Lite. */
    wallet: (uid: string): [money: number, lite: number] => {
      const { balanceBdt, liteBdt } = storedWallet(shop.store, uid);
      return [balanceBdt, liteBdt];
    },
  };
}
