/*
 * Tests the decision on a chat draft through the shop's operation call, then looks at the stored
 * drafts, conversation and orders. Each test starts from a newly opened shop with one draft that
 * can be ordered and one with a problem, so no test depends on another.
 */
import { afterEach, beforeEach, expect, it } from "vitest";
import type { Plain } from "../../platform/values";
import { openShop, type TestShop } from "../../testing/shop";

const item = (title: string): Plain => ({
  title,
  url: `https://shop.example/${title}`,
  priceJpy: 5_000,
  imageUrl: "",
  marketplace: "Rakuten",
  category: "fashion",
});

const draft = (changes: Plain = {}): Plain => ({
  threadId: "chat",
  channel: "messenger",
  status: "waiting",
  problems: [],
  customer: { name: "Shila Akter", phoneKey: "8801711000001", address: "Banani, Dhaka" },
  items: [item("Scarf"), item("Hat")],
  ...changes,
});

let shop: TestShop;
// The conversation names "ready" as its prepared draft; that match is what lets an approval clear
// the conversation's draft fields.
beforeEach(() => {
  shop = openShop({
    "inboxThreads/chat": { orderDraft: {}, orderDraftPrepared: { id: "ready" } },
    "chatOrderDrafts/ready": draft(),
    "chatOrderDrafts/broken": draft({ problems: ["“Scarf” is sold out."] }),
    "adminUsers/sadia": {
      email: "sadia@example.com",
      name: "Sadia",
      status: "active",
      permissions: { marketplace: "manage" },
    },
  });
});
afterEach(() => shop.close());

const decide = (draftId: string, action: "approve" | "dismiss", by = "owner") =>
  shop.call(by, "chatOrderDraftAction", { draftId, action });
const stored = (id: string) => shop.store.get(`chatOrderDrafts/${id}`);
const orders = () => shop.store.find({ collection: "v4Orders" });

it("orders what was found in a chat, once, and gives the way to pay", async () => {
  const approved = await decide("ready", "approve");
  // The stored key 8801711000001 comes back in its local form.
  expect(approved.phone).toBe("01711000001");
  expect(approved.message).toContain(approved.url);
  expect(stored("ready")).toMatchObject({ status: "done", orderIds: approved.orderIds });
  expect(shop.store.get("inboxThreads/chat")).toMatchObject({
    orderDraft: null,
    orderDraftPrepared: null,
    orderIds: approved.orderIds,
  });
  // The same person gets the first answer again, while a colleague is told who decided. After
  // three calls there are still two orders, one for each item.
  expect(await decide("ready", "approve")).toEqual(approved);
  await expect(decide("ready", "approve", "sadia")).rejects.toThrow(
    "Zemora has approved this order already.",
  );
  expect(orders()).toHaveLength(2);
});

it("orders nothing that has to be fixed or was removed", async () => {
  await expect(decide("broken", "approve")).rejects.toThrow("order form");
  await decide("ready", "dismiss");
  await expect(decide("ready", "approve")).rejects.toThrow(
    "Zemora has removed this order already.",
  );
  expect(orders()).toEqual([]);
});

it("believes whoever has made the order by hand, and nobody without the right", async () => {
  const done = { draftId: "broken", action: "done" as const, orderIds: ["one"] };
  // "mina" has no entry in the setup above, so the call fails on permission before the draft is
  // read.
  await expect(shop.call("mina", "chatOrderDraftAction", done)).rejects.toMatchObject({
    code: "permission-denied",
  });
  // "done" skips the check of `problems`, so even the blocked draft can be closed with the id of
  // an order made elsewhere.
  await shop.call("sadia", "chatOrderDraftAction", done);
  expect(stored("broken")).toMatchObject({ status: "done", orderIds: ["one"] });
});
