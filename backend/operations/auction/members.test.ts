/*
 * Calls the auction operations for ratings, replies, watching and seller's notes, and compares
 * their answers, errors and stored state. A new auction with the same ratings is opened before
 * each test and closed after it, so no test sees what another one wrote. Some tests send one
 * request twice, as a caller does who has lost the first answer.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { toAuctionListing } from "../../../src/auction/auction-listing";
import { DAY_MS } from "../../../src/lib/time";
import { type Plain, Time } from "../../platform/values";
import { openAuction, type TestAuction } from "../../testing/auction";

const rated = (rating: number, daysAgo: number, fields: Plain = {}): Plain => ({
  kind: "auction",
  sellerId: "tanvir",
  buyerId: "rafi",
  itemTitle: "Lamp",
  comment: "",
  rating,
  createdAt: new Time(Date.now() - daysAgo * DAY_MS),
  ...fields,
});

let auction: TestAuction;
beforeEach(() => {
  // Of the ratings for tanvir, the hidden one and the shop's kettle must stay out, which leaves
  // three as a seller. The watch counts because v4Orders/watch is an auction order.
  auction = openAuction(
    {},
    {
      "v4Reviews/lamp": rated(5, 3, { comment: "Perfect" }),
      "v4Reviews/pen": rated(1, 90),
      "v4Reviews/cup": rated(5, 400),
      "v4Reviews/hidden": rated(1, 1, { hidden: true }),
      "v4Reviews/kettle": rated(1, 1, { kind: "shop" }),
      "v4Orders/watch": { kind: "auction" },
      "v4BuyerRatings/watch": rated(3, 10, { buyerId: "tanvir", sellerId: "shila" }),
    },
  );
});
afterEach(() => auction.close());

test("ratings come only from both sides of auction deals", async () => {
  const { summary, recent } = await auction.call(null, "auctionRatings", { uid: "tanvir" });
  // Two good and one bad rating give the score 2 - 1 = 1. The percentage leaves neutral ratings
  // out: 2 of 3 is 66.7, whereas 2 of 4 would be 50.
  expect(summary).toMatchObject({
    score: 1,
    goodPct: 66.7,
    total: { good: 2, neutral: 1, bad: 1 },
    asSeller: { good: 2, neutral: 0, bad: 1 },
    asBuyer: { good: 0, neutral: 1, bad: 0 },
  });
  // Each window includes the shorter ones. Lamp and watch are 3 and 10 days old, pen is 90, and
  // cup, at 400 days, is outside even the longest.
  expect(summary.windows.map(({ counts }) => counts.good + counts.neutral + counts.bad)).toEqual([
    ...[2, 3, 3],
  ]);
  expect(recent.map(({ id, level }) => `${id} ${level}`)).toEqual([
    ...["lamp good", "watch neutral", "pen bad", "cup good"],
  ]);
});

test("only the rated member can reply, and only once", async () => {
  const reply = (uid: string, text = " Thank you! ") =>
    auction.call(uid, "auctionSellerTool", { op: "reply_rating", orderId: "lamp", text });
  await expect(reply("rafi")).rejects.toThrow("Only the rated member can reply.");
  // The length is measured after trimming, so " x " has one character.
  await expect(reply("tanvir", " x ")).rejects.toThrow("Write at least 2 characters.");
  await reply("tanvir");
  // The same request again: the first answer was lost.
  await reply("tanvir");
  await expect(reply("tanvir", "Not so good.")).rejects.toThrow("You have already replied.");
  const { recent } = await auction.call(null, "auctionRatings", { uid: "tanvir" });
  expect(recent[0]).toMatchObject({ id: "lamp", comment: "Perfect", reply: "Thank you!" });
});

test("a lot counts each watcher once", async () => {
  const watch = (uid: string | null, on: boolean) =>
    auction.call(uid, "auctionWatch", { listingId: "camera", on });
  // mina's second request leaves the count at 1, rafi makes it 2, and when mina stops watching it
  // is 1 again.
  expect([
    ...[await watch("mina", true), await watch("mina", true), await watch("rafi", true)],
    await watch("mina", false),
  ]).toEqual([1, 1, 2, 1].map((watchCount) => ({ watchCount })));
  expect(auction.lot().watchCount).toBe(1);
  expect(await auction.call("rafi", "auctionWatch", { op: "mine" })).toEqual({ ids: ["camera"] });
  expect(await auction.call("mina", "auctionWatch", { op: "mine" })).toEqual({ ids: [] });
  await expect(watch(null, true)).rejects.toThrow("Sign in to watch lots.");
});

test("a seller's notes are added to the lot in order", async () => {
  const note = (uid: string, text: string) =>
    auction.call(uid, "auctionSellerTool", { op: "add_note", listingId: "camera", text });
  await note("tanvir", "A dent on one corner.");
  await note("tanvir", "With its box.");
  // The same request again: the first answer was lost.
  await note("tanvir", "With its box.");
  const texts = toAuctionListing("camera", auction.lot()).addenda.map(({ text }) => text);
  expect(texts).toEqual(["A dent on one corner.", "With its box."]);
  await expect(note("tanvir", "Pay to 01711000011")).rejects.toThrow("Take the phone number out");
  await expect(note("mina", "It is mine.")).rejects.toThrow("This is not your lot.");
});
