/*
 * Tests moderation and the overview of deal alerts through shop calls, so permission checks run as
 * well. A new shop is filled before each test with two open questions, a review and three alerts,
 * and the tests then look at the stored records, the notices and the errors. The helper moderate
 * calls as the owner unless another person is named.
 */
import { afterEach, beforeEach, expect, it } from "vitest";
import type { ModerationStep } from "../../../src/staff/moderation";
import { ALL_MANAGE_PERMISSIONS } from "../../../src/staff/rules";
import { Time } from "../../platform/values";
import { openShop, type TestShop } from "../../testing/shop";

let shop: TestShop;
beforeEach(() => {
  shop = openShop();
  const question = { askerId: "mina", sellerId: "tanvir", answered: false, answer: "" };
  // Sadia has the manage permissions but isn't a master, which separates the two kinds of rights.
  // Alert “a” has a capital letter and a trailing space to test how keywords are joined. Alert “c”
  // leaves out active and hitsSent, so the defaults are tested too.
  shop.documents.setAll([
    ["adminUsers/sadia", { status: "active", permissions: ALL_MANAGE_PERMISSIONS }],
    ["v4ProductQuestions/q", { ...question, productId: "kettle", question: "How big?" }],
    ["v4AuctionQuestions/q", { ...question, listingId: "lamp", question: "Old?" }],
    ["v4Reviews/o", { orderId: "o", buyerId: "mina", rating: 1, comment: "Bad" }],
    ["v4DealAlerts/a", { uid: "mina", keyword: "Camera ", active: true, hitsSent: 2 }],
    ["v4DealAlerts/b", { uid: "rafi", keyword: "camera", active: false, hitsSent: 3 }],
    ["v4DealAlerts/c", { uid: "rafi", keyword: "watch", createdAt: new Time(9_000) }],
  ]);
});
afterEach(() => shop.close());

const moderate = (step: ModerationStep, as = "owner") => shop.call(as, "adminModerate", step);
const stored = (path: string) => shop.store.get(path);

it("answers a question once and notifies the person who asked", async () => {
  const answer = { kind: "product_question", id: "q", action: "answer" } as const;
  await expect(moderate({ ...answer, answer: "  " })).rejects.toThrow("Write an answer first.");
  // The spaces are trimmed before storing, so the next call repeats the same answer and is
  // accepted. The single notice below proves that the repetition doesn't notify Mina again.
  await moderate({ ...answer, answer: " 20 cm " });
  await moderate({ ...answer, answer: "20 cm" });
  expect(stored("v4ProductQuestions/q")).toMatchObject({ answer: "20 cm", answered: true });
  expect(shop.noticesOf("mina")).toEqual(["product_question"]);
  // A different answer is refused, and the error quotes the stored one.
  await expect(moderate({ ...answer, answer: "30 cm" })).rejects.toThrow("“20 cm”");
  // An answered question can't be deleted either. The cast is needed because the spread leaves an
  // answer in a delete step.
  await expect(moderate({ ...answer, action: "delete" } as ModerationStep)).rejects.toThrow();
});

it("deletes spam, and accepts a repeated request", async () => {
  const step = { kind: "auction_question", id: "q", action: "delete" } as const;
  await moderate(step);
  // The record is already gone here, and the step still succeeds.
  await moderate(step);
  expect(stored("v4AuctionQuestions/q")).toBeNull();
});

it("chooses where reviews are shown; only owners can delete them", async () => {
  const review = { kind: "review", id: "o", reason: "" } as const;
  await moderate({ ...review, action: "feature" });
  await moderate({ ...review, action: "hide", reason: " Rude " });
  // Hiding leaves featured as it was: only the fields of the chosen action are written.
  expect(stored("v4Reviews/o")).toMatchObject({
    hidden: true,
    hiddenReason: "Rude",
    featured: true,
  });
  await expect(moderate({ ...review, action: "feature" })).rejects.toThrow("hidden");
  await moderate({ ...review, action: "show" });
  expect(stored("v4Reviews/o")).toMatchObject({ hidden: false, hiddenReason: "" });
  // Sadia may moderate reviews but not delete them; the owner's same request then succeeds.
  await expect(moderate({ ...review, action: "delete" }, "sadia")).rejects.toThrow("master");
  await moderate({ ...review, action: "delete" });
  expect(stored("v4Reviews/o")).toBeNull();
});

it("shows customers' searches, and pauses an alert", async () => {
  // Paused first, so of the three alerts only “c” counts as active, by default. The hits are 2 + 3
  // + 0 = 5, and Mina and Rafi make 2 customers.
  await moderate({ kind: "deal_alert", id: "a", action: "pause" });
  const overview = await shop.call("sadia", "adminDealAlertsOverview", {});
  expect(overview).toMatchObject({
    total: 3,
    active: 1,
    customers: 2,
    hitsSent: 5,
    topKeywords: [
      { keyword: "camera", alerts: 2 },
      { keyword: "watch", alerts: 1 },
    ],
  });
  // Only “c” has a creation time, which puts it first. It never had a hit, so that time is 0.
  expect(overview.recent[0]).toMatchObject({ id: "c", keyword: "watch", lastHitAtMs: 0 });
  // Unlike a repeated deletion, pausing a missing alert fails.
  await expect(moderate({ kind: "deal_alert", id: "x", action: "pause" })).rejects.toThrow("gone");
  await expect(
    moderate({ kind: "deal_alert", id: "a", action: "pause" }, "mina"),
  ).rejects.toThrow();
  await expect(shop.call("mina", "adminDealAlertsOverview", {})).rejects.toThrow();
});
