/*
 * Runs 50 bids against a served auction at the same moment and checks what the lot, the bid list
 * and the answers show afterwards. Each case sends the same maximums in another order, so the
 * expected winner and price stay the same while the arrival changes. The clock is moved by hand:
 * first to just before the end for the rush, then past it for one late bid.
 */
import { expect, test, vi } from "vitest";
import { auctionBidIncrement } from "../../../src/auction/bid-steps";
import { HOUR_MS, SECOND_MS } from "../../../src/lib/time";
import type { Caller } from "../../caller";
import { accessTo, person } from "../../testing/access";
import { openAuction } from "../../testing/auction";

const BIDDERS = Array.from({ length: 50 }, (_, at) => `member${at}`);

/** One maximum is far above the rest, which differ by less than a bidding step. */
const maximumOf = (at: number): number => (at === 49 ? 27_431 : 9_000 + at * 37);
/**
 * Member 48 has 9,000 + 48 × 37 = 10,776 and member 49 has 27,431. The price must follow from the
 * first number, and the second must stay hidden.
 */
const [second = 0, highest = 0] = [48, 49].map(maximumOf);

/**
 * Reversing and sorting change the array in place, so the caller must pass a copy of BIDDERS.
 */
const ORDERS: Record<string, (bidders: string[]) => string[]> = {
  "the lowest first": (bidders) => bidders,
  "the highest first": (bidders) => bidders.reverse(),
  "in any order": (bidders) => bidders.sort(() => Math.random() - 0.5),
};

test.each(Object.keys(ORDERS))(
  "50 people bid over the network in the last second, %s: one wins, at a price that follows from the maximums alone",
  async (order) => {
    // Only Date is faked. The real timers keep running for the server and fetch.
    vi.useFakeTimers({ toFake: ["Date"] });
    const auction = openAuction();
    const { port, stop } = await auction.serve();
    vi.setSystemTime(Date.now() + HOUR_MS - SECOND_MS);
    const bid = async (uid: string, maxBidBdt = maximumOf(BIDDERS.indexOf(uid))) => {
      const data = { listingId: "camera", maxBidBdt };
      const response = await fetch(
        `http://127.0.0.1:${port}/zemora/asia-northeast1/placeV4AuctionBid`,
        {
          method: "POST",
          headers: { "Content-Type": "application/json", Authorization: `Bearer ${uid}` },
          body: JSON.stringify({ data }),
        },
      );
      return response.text();
    };
    // All requests are started before the first answer is awaited.
    const answers = await Promise.all(ORDERS[order]?.([...BIDDERS]).map((uid) => bid(uid)) ?? []);

    expect(auction.lot()).toMatchObject({
      currentBidderId: "member49",
      currentBidBdt: second + auctionBidIncrement(second),
    });
    const shown = auction.bids().map((bid) => Number(bid.split(" ")[1]));
    expect(shown).toEqual([...shown].sort((a, b) => a - b));

    const documents = Object.fromEntries(
      [...auction.documents].map(({ path, fields }) => [path, fields]),
    );
    const { mayRead } = accessTo(documents);
    const maySeeHighest = (caller: Caller) =>
      Object.keys(documents).some(
        (path) =>
          mayRead(caller, path) && JSON.stringify(documents[path]).includes(String(highest)),
      );
    // This shows that the search can find the number at all. Without it, the next check would also
    // pass if the search were broken.
    expect(maySeeHighest(person("member49", ""))).toBe(true);
    expect([null, person("member48", ""), person("tanvir", "")].some(maySeeHighest)).toBe(false);
    expect(answers.filter((answer) => answer.includes(String(highest)))).toHaveLength(1);

    vi.setSystemTime(Date.now() + SECOND_MS);
    // 90,000 is above every maximum, so the time is the reason for the refusal and not the amount.
    expect(await bid("member3", 90_000)).toContain("Bidding has ended on this lot.");
    stop();
    auction.close();
    vi.useRealTimers();
  },
);
