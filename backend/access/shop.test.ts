/*
 * Checks which reads, lists and writes the shop's access rules allow to sellers, staff and
 * visitors. One set of stored records serves most tests: `accessTo` turns it into questions that
 * answer true or false, and the helpers build the complete record as it would stand after a write.
 * The product tests try moves between statuses first, then single writes from a table. Promotions,
 * reading, carts and store names follow, and the last two add records of their own to the shared
 * set where a case needs them.
 */
import { describe, expect, test } from "vitest";
import { DAY_MS } from "../../src/lib/time";
import { DOWNLOAD_ORIGIN } from "../../src/platform/settings";
import { ALL_MANAGE_PERMISSIONS, NO_PERMISSIONS } from "../../src/staff/rules";
import type { Caller } from "../caller";
import { type Plain, Time } from "../platform/values";
import { accessTo, person } from "../testing/access";

const seller = person("seller", "seller@example.com");
const rival = person("rival", "rival@example.com");
const applicant = person("applicant", "applicant@example.com");
const manager = person("manager", "manager@example.com");
const viewer = person("viewer", "viewer@example.com");
const visitor = null;

/**
 * Taken once when the module loads and used later as `createdAt` and `reviewedAt`, so the rules
 * must tolerate the short time that passes before a test runs.
 */
const now = new Time(Date.now());

const STATUSES = ["draft", "pending_review", "active", "sold_out", "delisted"];

/**
 * Each product has its status as its id, so a path such as `v4SellerProducts/active` also tells
 * the state that a write starts from. The rival is an approved seller too: when a rule refuses
 * them, it's because the product isn't theirs, not because approval is lacking.
 */
const stored: Record<string, Plain> = {
  "v4Users/seller": { isSellerApproved: true },
  "v4Users/rival": { isSellerApproved: true },
  "v4Users/applicant": { isSellerApproved: false },
  "adminUsers/manager": { status: "active", permissions: ALL_MANAGE_PERMISSIONS },
  "adminUsers/viewer": {
    status: "active",
    permissions: { ...NO_PERMISSIONS, marketplace: "view" },
  },
  ...Object.fromEntries(
    STATUSES.map((status) => [
      `v4SellerProducts/${status}`,
      { sellerId: "seller", title: "Camera", priceBdt: 900, stock: 3, soldCount: 1, status },
    ]),
  ),
};

/**
 * `movesOf` asks about several writes to the same product, so asking must not change the records:
 * every answer has to start from `stored`.
 */
const { mayRead, mayList, mayWrite } = accessTo(stored);

/**
 * Builds the whole record after the write, not only the changed fields. `changes` come last, so a
 * case can also override the fresh `updatedAt`, as the edit "behind the back of staff" does with
 * `undefined`.
 */
const product = (status: string, changes: Plain) => ({
  [`v4SellerProducts/${status}`]: {
    ...stored[`v4SellerProducts/${status}`],
    updatedAt: new Time(Date.now()),
    ...changes,
  },
});

/** The statuses that the caller may give a product, for each current status. */
const movesOf = (caller: Caller, changes: Plain = {}) =>
  Object.fromEntries(
    STATUSES.map((from) => [
      from,
      STATUSES.filter(
        (to) => to !== from && mayWrite(caller, product(from, { ...changes, status: to })),
      ),
    ]),
  );

describe("a product's status", () => {
  // From "active", three different seller rules give the three moves: `editsForReview` leads to
  // "pending_review", `countsStock` to "sold_out" and `delists` to "delisted". A delisted product
  // fits just the first of them, so it can't return to the shop without a review.
  test("changes without a new review only between on sale, sold out and delisted", () => {
    expect(movesOf(seller)).toEqual({
      draft: ["pending_review"],
      pending_review: [],
      active: ["pending_review", "sold_out", "delisted"],
      sold_out: ["pending_review", "active", "delisted"],
      delisted: ["pending_review"],
    });
  });

  // A changed price isn't among the fields of `countsStock` or `delists`, which leaves
  // `editsForReview`. The empty list for "pending_review" doesn't mean that such an edit is
  // refused: `movesOf` leaves out the status that the product already has.
  test("becomes pending after every edit", () => {
    const review = ["pending_review"];
    expect(movesOf(seller, { priceBdt: 1 })).toEqual({
      draft: review,
      pending_review: [],
      active: review,
      sold_out: review,
      delisted: review,
    });
  });

  test("is decided by staff, who may also remove listed products and must sign their decision", () => {
    const nothing = { draft: [], pending_review: [], active: [], sold_out: [], delisted: [] };
    const signature = { reviewedBy: "manager", reviewedAt: now };
    // Without a note, the signed decision can only be an approval. The move from "sold_out" to
    // "active" is missing here because the restocking rule doesn't accept the signature fields.
    expect(movesOf(manager, signature)).toEqual({ ...nothing, pending_review: ["active"] });
    // An empty string is still a note: `turnsDown` asks for a string of any length up to its
    // limit, while `lists` wants null or no value. The same signature therefore now removes
    // products and approves none.
    expect(movesOf(manager, { ...signature, rejectionNote: "" })).toEqual({
      draft: [],
      pending_review: ["delisted"],
      active: ["delisted"],
      sold_out: ["delisted"],
      delisted: [],
    });
    // Without a signature no review passes. What remains is `putsStockBack`, which returns a
    // sold-out product to sale.
    expect(movesOf(manager)).toEqual({ ...nothing, sold_out: ["active"] });
    // Fails for everyone, for different reasons: the manager signs with another's id, the viewer
    // lacks the "manage" level, and the sellers may not write review fields at all.
    const forged = { ...signature, reviewedBy: "viewer", rejectionNote: "" };
    for (const caller of [manager, viewer, rival, seller]) {
      expect(movesOf(caller, forged)).toEqual(nothing);
    }
  });
});

/**
 * Both times lie a few seconds after the start of 1970. The table still expects this sale to be
 * accepted, so the product rule doesn't demand that a sale be current.
 */
const sale = { percentOff: 20, startsAt: new Time(1_000), endsAt: new Time(2_000) };
const fresh = { sellerId: "seller", title: "Lens", status: "draft", createdAt: now };
const submitted = { status: "pending_review", priceBdt: 900 };
const option = { id: "red", priceBdt: 900 };
/**
 * Two options with the same id but prices of 900 and 1: a lookup by id could find either price.
 */
const twice = [option, { ...option, priceBdt: 1 }];
/**
 * The product's own price of 900 is fine, so a refusal must come from the option. The status
 * "pending_review" lets the same changes serve as an edit of a stored product, where they pass the
 * status check and reach the price check.
 */
const cheapOption = { ...submitted, variants: [{ id: "red", priceBdt: -900 }] };
/**
 * The account's id is a folder in the encoded path, where `%2F` stands for a slash.
 * `photoOf("seller")` and `photoOf("rival")` differ in nothing but that folder.
 */
const photoOf = (uid: string) =>
  `${DOWNLOAD_ORIGIN}/v0/b/zemora-local/o/v4-listings%2F${uid}%2F1.jpg?alt=media`;
const created = (changes: Plain) => ({ "v4SellerProducts/new": { ...fresh, ...changes } });

// Rows are title, caller, write and expected answer, and many titles continue the one before. The
// price 1e308 is a finite number, but two of them add up to Infinity. The date 9e12 lies in the
// year 2255, which would keep a product on top of a list sorted by newest. The staff row that puts
// stock back undoes one sale: stock goes from 3 to 4 and `soldCount` from 1 to 0.
test.each<[string, Caller, Record<string, Plain>, boolean]>([
  ["a seller starts a draft", seller, created({}), true],
  ["and sends a new product for review", seller, created(submitted), true],
  ["not without a price", seller, created({ ...submitted, priceBdt: 0 }), false],
  ["nor with an option below zero", seller, created(cheapOption), false],
  ["nor with one added later", seller, product("active", cheapOption), false],
  [
    "nor with one that stands there twice",
    seller,
    created({ ...submitted, variants: twice }),
    false,
  ],
  ["nor at a price beyond all sums", seller, created({ ...submitted, priceBdt: 1e308 }), false],
  ["nor fewer than no pieces", seller, created({ ...submitted, stock: -5 }), false],
  ["with an own photo", seller, created({ images: [photoOf("seller")] }), true],
  ["and no other", seller, created({ images: [photoOf("rival")] }), false],
  ["a title has an end", seller, created({ title: "x".repeat(201) }), false],
  ["nor from the future, to stand first", seller, created({ createdAt: new Time(9e12) }), false],
  ["but never starts one on sale", seller, created({ status: "active" }), false],
  ["nor with sales that never were", seller, created({ soldCount: 900 }), false],
  ["nor for another seller", rival, created({}), false],
  ["an applicant sells nothing yet", applicant, created({ sellerId: "applicant" }), false],
  ["a draft can be edited", seller, product("draft", { title: "Film camera" }), true],
  [
    "but not behind the back of staff",
    seller,
    product("pending_review", { title: "Replica", updatedAt: undefined }),
    false,
  ],
  ["a product on sale can't", seller, product("active", { title: "Film camera" }), false],
  ["nor its price", seller, product("active", { priceBdt: 1 }), false],
  ["but its stock", seller, product("active", { stock: 9, lowStockThreshold: 2 }), true],
  ["in whole pieces", seller, product("active", { stock: 1.5 }), false],
  ["also while it is off the shop", seller, product("delisted", { stock: 9 }), true],
  ["a sale starts without review", seller, product("active", { sale }), true],
  ["and ends", seller, product("active", { sale: null }), true],
  [
    "its label has no phone number",
    seller,
    product("active", { sale: { ...sale, label: "bKash 01711000011" } }),
    false,
  ],
  [
    "it brings no load for the whole shop",
    seller,
    product("active", { sale: { ...sale, label: "x".repeat(900_000) } }),
    false,
  ],
  [
    "not at any percentage",
    seller,
    product("active", { sale: { ...sale, percentOff: 99 } }),
    false,
  ],
  ["a product keeps its seller", seller, product("draft", { sellerId: "rival" }), false],
  ["and what staff have said", seller, product("delisted", { rejectionNote: null }), false],
  ["and what the check has found", seller, product("draft", { moderation: {} }), false],
  ["staff put stock back", manager, product("sold_out", { stock: 4, soldCount: 0 }), true],
  ["staff write no titles", manager, product("pending_review", { title: "Lens" }), false],
])("%s", (_what, caller, write, allowed) => {
  expect(mayWrite(caller, write)).toBe(allowed);
});

// Each row changes one field of a promotion that is otherwise acceptable, so the first row, which
// changes nothing, proves that the other refusals come from their own field.
test.each<[string, Plain, boolean]>([
  ["as it is", {}, true],
  ["for longer than a month", { endsAt: new Time(Date.now() + 32 * DAY_MS) }, false],
  ["that takes nothing off", { percentOff: 0 }, false],
  ["without products", { productIds: [] }, false],
  ["that is ahead of the others", { createdAt: new Time(Date.now() + DAY_MS) }, false],
  ["that has ended already", { cancelled: true }, false],
])("a promotion is made %s: %s", (_how, forged, may) => {
  // Built inside the test so that its times are fresh: `createdAt` must count as now, and the
  // period runs for one day from now.
  const promotion = {
    sellerId: "seller",
    name: "Eid sale",
    percentOff: 20,
    productIds: ["camera"],
    startsAt: new Time(Date.now()),
    endsAt: new Time(Date.now() + DAY_MS),
    cancelled: false,
    createdAt: new Time(Date.now()),
    ...forged,
  };
  expect(mayWrite(seller, { "v4Promotions/eid": promotion })).toBe(may);
});

test("buyers see products on sale or sold out, sellers and staff see all", () => {
  const seenBy = (caller: Caller) =>
    STATUSES.filter((status) => mayRead(caller, `v4SellerProducts/${status}`));
  expect(seenBy(visitor)).toEqual(["active", "sold_out"]);
  expect(seenBy(rival)).toEqual(["active", "sold_out"]);
  expect(seenBy(seller)).toEqual(STATUSES);
  expect(seenBy(viewer)).toEqual(STATUSES);

  // A list is allowed only if its filters guarantee that the caller may read whatever it finds.
  // Filtering by seller could return drafts, so a visitor is refused, while the seller may ask the
  // same question about their own products.
  const bySeller = ["sellerId", "==", "seller"] as [string, string, unknown];
  expect(mayList(visitor, "v4SellerProducts", ["status", "in", ["active", "sold_out"]])).toBe(true);
  expect(mayList(visitor, "v4SellerProducts", bySeller)).toBe(false);
  expect(mayList(seller, "v4SellerProducts", bySeller)).toBe(true);
  expect(mayList(viewer, "v4SellerProducts")).toBe(true);
});

test("only its account can use a cart or wishlist", () => {
  // The path always names the rival's cart, while `userId` varies. Both must match the caller: the
  // second write below fails on the field, the third on the path.
  const cart = (userId: string) => ({ "v4Carts/rival": { userId, lines: [] } });
  expect(mayWrite(rival, cart("rival"))).toBe(true);
  expect(mayWrite(rival, cart("seller"))).toBe(false);
  expect(mayWrite(seller, cart("rival"))).toBe(false);
  expect(mayWrite(manager, cart("rival"))).toBe(false);
  // The owner and path are right here; it fails because `items` must be an array.
  expect(mayWrite(rival, { "v4Wishlists/rival": { userId: "rival", items: "all" } })).toBe(false);
  expect(accessTo({ ...stored, ...cart("rival") }).mayRead(manager, "v4Carts/rival")).toBe(false);
});

test("a published store gets no contact details, which lead buyers to pay past this site", () => {
  const path = "v4SellerStores/seller";
  const store = { sellerId: "seller", displayName: "Akiba", rejectionNote: "", createdAt: now };
  // Stores the store with the given status first, then asks for a write that changes nothing but
  // the name, so the answer depends on the status and the new name alone.
  const mayName = (status: string, displayName: string) =>
    accessTo({ ...stored, [path]: { ...store, status } }).mayWrite(seller, {
      [path]: { ...store, status, displayName },
    });
  expect(mayName("published", "Akiba Point")).toBe(true);
  expect(mayName("published", "Akiba, bKash 01711000011")).toBe(false);
  // Staff read a draft before buyers do.
  expect(mayName("draft", "Akiba, bKash 01711000011")).toBe(true);
});
