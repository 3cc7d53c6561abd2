/*
 * Checks what a buyer can do with an order, from the call down to the stored document. The buyer's
 * account is created once, the orders are set again before each test, and each test signs in for
 * itself because `afterEach` signs out. The tests pass orders read through `held`, call a change,
 * and then read the store again to see whether it really happened. The last one watches the live
 * list instead.
 */
import { cleanup, renderHook, waitFor } from "@testing-library/react";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { afterEach, beforeAll, beforeEach, expect, it, test, vi } from "vitest";
import { editOf } from "../lib/record-edit";
import { auth } from "../platform/handles";
import { confirmV4OrderReceived, submitV4AuctionWinnerDetails } from "./change-order";
import { detailsOf } from "./delivery-details";
import { useMyV4Orders } from "./live-orders";
import { toOrder } from "./order";

const person = (uid: string) => ({
  uid,
  email: `${uid}@example.com`,
  name: uid,
  password: "secret-7",
  emailVerified: true,
  google: false,
});

/**
 * The address and password have to match what `person` gives the account, or the sign-in fails.
 */
const signIn = (uid: string) => signInWithEmailAndPassword(auth, `${uid}@example.com`, "secret-7");

/**
 * `more` is spread last, so it can replace a default as well as add a field: `{ kind: "auction" }`
 * wins over "shop".
 */
const order = (status: string, more: object = {}) => ({
  kind: "shop",
  buyerId: "buyer",
  sellerId: "seller",
  itemId: "shoes",
  variantId: "red",
  quantity: 2,
  status,
  ...more,
});

const stored = (path: string) => backend.store.get(path);
/**
 * Reads the store at each call, so the same expression gives the order before and after a change.
 * A path without a document is read as an empty one.
 */
const held = (id: string) => toOrder(id, stored(`v4Orders/${id}`) ?? {});

beforeAll(async () => {
  await backend.accounts.create(person("buyer"));
});

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  // The `createdAt` values don't follow the order of this list, so the test of the live list can
  // tell sorting from the order of storage.
  backend.documents.setAll([
    ["v4Orders/unpaid", order("awaiting_bkash_confirmation", { createdAt: 1 })],
    ["v4Orders/paid", order("confirmed", { createdAt: 3 })],
    ["v4Orders/packed", order("ready_to_ship", { createdAt: 4 })],
    ["v4Orders/near", order("in_transit", { createdAt: 5 })],
    ["v4Orders/to-office", order("shipped", { createdAt: 2, japanSale: {} })],
    ["v4Orders/won", order("awaiting_bkash_confirmation", { kind: "auction", createdAt: 6 })],
  ]);
});

afterEach(async () => {
  cleanup();
  await signOut(auth);
});

it("completes an order that has come, and no other", async () => {
  await signIn("buyer");
  backend.documents.setAll([["v4Orders/near", order("in_transit", { kind: "auction" })]]);
  expect(await confirmV4OrderReceived(held("packed"))).toEqual({
    ok: false,
    reason: "You can confirm receipt once the seller has shipped the item.",
  });
  expect(await confirmV4OrderReceived(held("near"))).toEqual({ ok: true });
  expect(held("near")).toMatchObject({ status: "completed", receivedAt: expect.any(Number) });
  expect(held("near").receivedAt).toBeGreaterThan(0);

  // A shipped order with a `japanSale` is refused, and its stored status has to stay as it was.
  expect(await confirmV4OrderReceived(held("to-office"))).toMatchObject({ ok: false });
  expect(held("to-office").status).toBe("shipped");

  // 3,000 in total less 2,000 paid leaves 1,000 due. The order is already in transit here, so the
  // refusal comes from the money, and its Bengali sentence must carry Bengali digits.
  const part = { kind: "auction", japanSale: {}, totalBdt: 3_000, paidBdt: 2_000 };
  backend.documents.setAll([["v4Orders/to-office", order("in_transit", part)]]);
  expect(await confirmV4OrderReceived(held("to-office"))).toMatchObject({
    reason: {
      en: "৳1,000 is still due. Please pay it first.",
      bn: expect.stringMatching(/^৳১,০০০/),
    },
  });

  // The page still shows the order from before a refund.
  const shown = { ...held("near"), status: "delivered" as const };
  // `shown` says "delivered" while the store says "refunded". The refund must survive, whatever
  // status the caller's copy has.
  backend.documents.setAll([["v4Orders/near", order("refunded", { kind: "auction" })]]);
  expect(await confirmV4OrderReceived(shown)).toMatchObject({ ok: false });
  expect(held("near").status).toBe("refunded");
});

/**
 * The spaces around the name are there to show that it is trimmed before it is stored.
 */
const details = { name: " Mina ", phone: "01711-000001", address: "House 12, Road 5", note: "" };

// The last column is part of the expected refusal; null means that the details are accepted and
// stored.
test.each([
  ["unpaid", details, "This is not a Zem Auction order."],
  ["won", { ...details, address: "Road 5" }, "Enter the full delivery address"],
  ["won", details, null],
])("takes the winner's details for the order %s", async (id, form, refusal) => {
  await signIn("buyer");
  // The edit is made of the details as stored and the form as filled in, in that order.
  const result = await submitV4AuctionWinnerDetails(held(id), editOf(detailsOf(held(id)), form));
  if (refusal)
    expect(result).toEqual({
      ok: false,
      reason: { en: expect.stringContaining(refusal), bn: expect.any(String) },
    });
  else expect(held(id)).toMatchObject({ buyerName: "Mina", buyerPhone: "01711-000001" });
});

it("follows somebody's orders, the newest first, of one kind when asked", async () => {
  await signIn("buyer");
  const idsOf = (kind?: "auction") =>
    renderHook(() => useMyV4Orders("buyer", kind).rows.map(({ id }) => id)).result;
  const [all, auctions] = [idsOf(), idsOf("auction")];
  // The rows of a live query arrive after the first render, hence the waiting. Sorted by
  // `createdAt` from 6 down to 1, "won" comes first and "unpaid" last.
  await waitFor(() =>
    expect(all.current).toEqual(["won", "near", "packed", "paid", "to-office", "unpaid"]),
  );
  await waitFor(() => expect(auctions.current).toEqual(["won"]));
});
