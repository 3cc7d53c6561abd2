/*
 * Follows a lot on which customers bid against each other, from listing to the end of the auction
 * in Japan. Staff list it, paid bids compete for the lead, and updateAuctions closes the bidding
 * 30 minutes before the auction ends, then ends the lot. The tests steer this by moving the clock
 * and running that update themselves. The last table checks the choice of leader and price on its
 * own, without a store.
 */
import { afterEach, beforeEach, expect, it, test, vi } from "vitest";
import { HOUR_MS, MINUTE_MS } from "../../../src/lib/time";
import { LENS, LENS_URL, openBidding } from "../../testing/bids";
import { findLiveLeaderAndPrice } from "./live-leader-and-price";
import { updateAuctions } from "./update-auctions";

let desk: ReturnType<typeof openBidding>;
beforeEach(() => {
  desk = openBidding();
});
afterEach(() => {
  desk.close();
  vi.useRealTimers();
});

const list = async () => {
  const step = { action: "list", url: LENS_URL, category: "" } as const;
  return (await desk.call("owner", "adminZemBidLot", step)).key;
};

/**
 * Customer bidding stops here, which leaves staff half an hour to bid in Japan.
 */
const CLOSE = (LENS?.endsAtMs ?? 0) - 30 * MINUTE_MS;

/**
 * Sets the clock and the update to the same moment, so that later calls, which read the clock,
 * agree with what the update did.
 */
const at = (moment: number) => {
  vi.setSystemTime(moment);
  updateAuctions(desk.store, moment);
};

it("lets customers bid against each other, and bids the highest maximum in Japan", async () => {
  const early = await desk.ask("mina", 70_000);
  await desk.pay("mina", early);
  const key = await list();
  // The bid was paid before the lot was listed, and still counts as its first bidder.
  expect(desk.liveLot(key)).toMatchObject({ status: "live", bidders: 1, leaderMask: "M***a" });
  expect(desk.bid(early)).toMatchObject({ liveLotKey: key, liveLeading: true });

  const late = await desk.ask("rafi", 80_000);
  // Rafi's bid is higher but unpaid, so it neither counts nor leads yet.
  expect(desk.liveLot(key).bidders).toBe(1);
  await desk.pay("rafi", late);
  // The price is one step above the loser's maximum: 70,000 + 1,000 = 71,000, well below Rafi's
  // 80,000.
  expect(desk.liveLot(key)).toMatchObject({ leaderBidId: late, zemPriceJpy: 71_000, bidders: 2 });
  expect(desk.bid(early).liveLeading).toBe(false);
  // The leader's maximum must stay secret.
  expect(JSON.stringify(desk.store.get(`zemBidLots/${key}`))).not.toMatch(/80000|Rafi|rafi/);

  await desk.raise("mina", early, 90_000);
  expect(desk.liveLot(key)).toMatchObject({ leaderBidId: early, zemPriceJpy: 81_000 });

  // Only the leader can win at this point.
  const won = { action: "won", wonPriceJpy: 60_000, jpShippingJpy: 0, deliveryBdt: 1_500 } as const;
  await expect(desk.record({ id: late, ...won })).rejects.toThrow("still bid on this lot");
  at(CLOSE);
  expect(desk.liveLot(key).status).toBe("closed");
  // The winner stays active because the auction in Japan is still open. The loser's deposit is due
  // back right away.
  expect(desk.bid(early)).toMatchObject({ liveWinner: true, status: "active" });
  expect(desk.bid(late)).toMatchObject({ status: "lost", refundDue: true });
  expect(desk.bid(late).history.at(-1)?.noteBn).toContain("ম্যাক্স বিড বেশি ছিল");
  await expect(desk.ask("rafi", 95_000)).rejects.toThrow("has closed");
  await expect(desk.cancel("mina", early)).rejects.toThrow("can’t be cancelled");
  await desk.raise("mina", early, 95_000);
  // Staff bid for the winner alone, up to their latest maximum.
  expect(desk.store.find({ collection: "staffAlerts" }).map(({ data }) => data)).toMatchObject([
    { title: "Bid higher in Japan", body: expect.stringContaining("up to ¥95,000") },
  ]);

  at(LENS?.endsAtMs ?? 0);
  // The auction is over, but nobody knows the outcome until staff record it, so the result stays
  // null.
  expect(desk.liveLot(key)).toMatchObject({ status: "ended", result: null });
  await desk.record({ id: early, ...won });
  expect(desk.liveLot(key)).toMatchObject({
    result: "won",
    winnerMask: "M***a",
    winnerBidId: early,
    finalPriceJpy: 60_000,
  });
});

it("alerts staff to bid in Japan once the bidding has closed", async () => {
  await list();
  await desk.pay("mina", await desk.ask("mina", 70_000));
  const alerts = () => desk.store.find({ collection: "staffAlerts" }).map(({ data }) => data);
  expect(alerts()).toEqual([]);
  at(CLOSE);
  expect(alerts()).toMatchObject([
    { title: "Place Zem Bid now", body: expect.stringContaining("up to ¥70,000") },
  ]);
});

it("ends a lot without bids", async () => {
  const key = await list();
  const unpaid = await desk.ask("mina", 70_000);
  at(CLOSE);
  // An unpaid bid ends when the customer bidding closes, half an hour before the auction itself.
  expect(desk.bid(unpaid).status).toBe("expired");
  at((LENS?.endsAtMs ?? 0) + MINUTE_MS);
  expect(desk.liveLot(key)).toMatchObject({ status: "ended", result: "no_bids" });
});

it("continues its bids as normal requests when it is hidden, and reconnects them later", async () => {
  const key = await list();
  await expect(list()).rejects.toThrow("already");
  const id = await desk.ask("mina", 70_000);
  await desk.pay("mina", id);
  await desk.call("owner", "adminZemBidLot", { action: "hide", key });
  // Hiding cuts the link to the lot but keeps the bid and its deposit alive.
  expect(desk.bid(id)).toMatchObject({ status: "active", liveLotKey: null, liveLeading: false });
  // Listing again finds the same key, and the bid joins and leads without its customer doing
  // anything.
  expect(await list()).toBe(key);
  expect(desk.liveLot(key).leaderBidId).toBe(id);
});

it("refuses a lot that ends soon", async () => {
  // Leaves 1 hour and 59 minutes, just under the limit.
  vi.setSystemTime((LENS?.endsAtMs ?? 0) - 2 * HOUR_MS + MINUTE_MS);
  await expect(list()).rejects.toThrow("less than 2 hours");
});

const REAL = { currentPriceJpy: 8_000, bids: 3 };

// Each row holds the bidders as maximum and time of bidding, the position of the expected leader,
// the price and the lowest next bid. With 20,000 against 15,000 the price is 15,500. Against
// 19,900 a full step would give 20,400, so it stops at the leader's 20,000. Equal maximums go to
// the earlier bid. A lone maximum of 5,000 still leads, though the price stays at 8,250.
test.each<[string, [maxBidJpy: number, since: number][], string, number, number]>([
  ["nobody", [], "", 8_000, 8_250],
  ["one", [[20_000, 1]], "0", 8_250, 8_500],
  [
    "two",
    [
      [20_000, 1],
      [15_000, 2],
    ],
    "0",
    15_500,
    16_000,
  ],
  [
    "two who are close",
    [
      [20_000, 1],
      [19_900, 2],
    ],
    "0",
    20_000,
    20_500,
  ],
  [
    "two who would pay the same",
    [
      [20_000, 2],
      [20_000, 1],
    ],
    "1",
    20_000,
    20_500,
  ],
  ["none who would pay Japan's price", [[5_000, 1]], "0", 8_250, 8_500],
])(
  "with %s bidding, the price is one step above the next best",
  (_who, maximums, leader, price, next) => {
    const contenders = maximums.map(([maxBidJpy, since], id) => ({
      id: String(id),
      buyerName: "",
      maxBidJpy,
      since,
    }));
    expect(findLiveLeaderAndPrice(REAL, contenders)).toMatchObject({
      zemPriceJpy: price,
      minNextJpy: next,
    });
    // Without bidders there is no leader, which the table writes as an empty text.
    expect(findLiveLeaderAndPrice(REAL, contenders).leader?.id ?? "").toBe(leader);
  },
);
