/*
 * Runs submitV4Review against the test back end, signed in as the buyer, and checks the stored
 * record as well as what the review hooks show. Each test starts with the same delivered order and
 * no review, since a review's id is its order's id and one left behind would block the next test.
 * Photo tests replace the browser's image functions, so the size of the JPEG is chosen by the
 * test.
 */
import { cleanup, renderHook, waitFor } from "@testing-library/react";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { auth } from "../platform/handles";
import { useRecentV4Reviews, useV4Review, useV4ReviewsForItem } from "./live-reviews";
import { reviewPhotosToShow } from "./order-review";
import { submitV4Review } from "./submit-review";

// The uid has to equal the order's `buyerId`, and the email and password those of the sign-in
// before each test.
await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });

const order = {
  id: "o1",
  kind: "shop" as const,
  status: "delivered" as const,
  buyerId: "mina",
  sellerId: "seller",
  itemId: "kettle",
  itemTitle: "Kettle",
};
/**
 * The surname and the spaces around the comment are there to be removed: "Mina" and "Good." are
 * stored.
 */
const draft = { buyerName: "Mina Rahman", rating: 4, comment: " Good. " };
const user = { uid: "mina" };
const stored = (id = "o1") => backend.store.get(`v4Reviews/${id}`);

beforeEach(async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  backend.store.write((batch) => batch.set("v4Orders/o1", order));
  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
});
// Unmounting comes first, so that no hook still listens while the review is deleted and the buyer
// signed out.
afterEach(async () => {
  cleanup();
  backend.store.write((batch) => batch.delete("v4Reviews/o1"));
  await signOut(auth);
});

test("a delivered order is reviewed once, under the first name", async () => {
  const own = renderHook(() => useV4Review("o1")).result;
  const ofItem = renderHook(() => useV4ReviewsForItem("kettle")).result;
  expect(own.current.loading).toBe(true);
  // Waits until the hook has read that there is no review, so that the rating seen later must come
  // from a live update.
  await waitFor(() => expect(own.current).toMatchObject({ value: null, loading: false }));

  expect(await submitV4Review(user, order, draft)).toEqual({ ok: true });
  expect(stored()).toEqual({
    orderId: "o1",
    kind: "shop",
    buyerId: "mina",
    buyerName: "Mina",
    sellerId: "seller",
    itemId: "kettle",
    itemTitle: "Kettle",
    rating: 4,
    comment: "Good.",
    createdAt: expect.anything(),
  });
  await waitFor(() => expect(own.current.value?.rating).toBe(4));
  await waitFor(() => expect(ofItem.current.rows).toHaveLength(1));
  // The trimmed comment and the rating equal the stored ones, so this counts as a repeated sending
  // and succeeds. With another rating it is a second review and is refused.
  expect(await submitV4Review(user, order, draft)).toMatchObject({ ok: true });
  expect(await submitV4Review(user, order, { ...draft, rating: 1 })).toEqual({
    ok: false,
    reason: "You already reviewed this order.",
  });

  // A hidden review leaves the item's list but stays in the list of recent ones that is read
  // below.
  backend.store.write((batch) => batch.update("v4Reviews/o1", { hidden: true }));
  await waitFor(() => expect(ofItem.current.rows).toEqual([]));
  const all = renderHook(() => useRecentV4Reviews(5, true)).result;
  await waitFor(() => expect(all.current.rows).toHaveLength(1));
});

test("a review has no phone number, through which sellers would sell past this site", async () => {
  const comment = "Cheaper from him: 01711-000011";
  expect(await submitV4Review(user, order, { ...draft, comment })).toEqual({ ok: true });
  expect(stored()).toMatchObject({ comment: "Cheaper from him: •••" });
});

// The first two cases fail the checks that submitV4Review makes before any request. The third
// passes them, but the stored order is still for the kettle, so the back end forbids the write.
test.each([
  ["somebody else's order", { buyerId: "rafi" }, "This order is not yours."],
  [
    "an order on its way",
    { status: "in_transit" },
    "You can review this order after its delivery.",
  ],
  [
    "what the back end doesn't take, such as an order from one's own phone number",
    { itemId: "camera" },
    "Your review can't be taken: the seller has the same phone number or address as you. Is that a mistake? Write to us.",
  ],
] as const)("no review of %s", async (_what, changes, reason) => {
  expect(await submitV4Review(user, { ...order, ...changes }, draft)).toEqual({
    ok: false,
    reason,
  });
  expect(stored()).toBeNull();
});

/** jsdom can't decode or draw images. */
function standInForPictures(jpeg: Blob | null) {
  Object.assign(URL, { createObjectURL: () => "", revokeObjectURL() {} });
  Object.assign(HTMLImageElement.prototype, { decode: async () => {} });
  const surface = { fillRect() {}, drawImage() {} };
  vi.spyOn(HTMLCanvasElement.prototype, "getContext").mockReturnValue(surface as never);
  // Hands over the prepared blob whatever was drawn, so its size is what the size limit sees.
  vi.spyOn(HTMLCanvasElement.prototype, "toBlob").mockImplementation((done) => done(jpeg));
}

const jpegOf = (bytes: number) => new Blob([new Uint8Array(bytes)], { type: "image/jpeg" });
const file = (name: string, type: string) => new File(["x"], name, { type });

test("three photos at most go along, each in the buyer's own folder", async () => {
  standInForPictures(jpegOf(1_000));
  // One more than is taken: the fourth is dropped without an error.
  const photos = ["a", "b", "c", "d"].map((name) => file(`${name}.png`, "image/png"));
  expect(await submitV4Review(user, order, { ...draft, photos })).toEqual({ ok: true });
  const addresses = stored()?.photos as string[];
  expect(addresses).toHaveLength(3);
  expect(reviewPhotosToShow({ buyerId: "mina", photos: addresses })).toEqual(addresses);
  // The chosen files were PNGs; what is stored is the shrunk JPEG.
  expect((await fetch(addresses[0] ?? "")).headers.get("content-type")).toBe("image/jpeg");
});

// The PDF is refused by its type before it is resized, so its byte count plays no part. The photo
// is one byte over the limit of 2,621,440.
test.each([
  ["a document", file("bill.pdf", "application/pdf"), 1_000, '"bill.pdf" is not a photo.'],
  [
    "a photo that stays too large",
    file("wall.png", "image/png"),
    2.5 * 1024 * 1024 + 1,
    '"wall.png" is too large even after shrinking. Try another photo.',
  ],
])("no review with %s", async (_what, photo, bytes, reason) => {
  standInForPictures(jpegOf(bytes));
  const result = await submitV4Review(user, order, { ...draft, photos: [photo] });
  expect(result).toEqual({ ok: false, reason });
  // Photos are handled before the record is written, so a refused one leaves no review.
  expect(stored()).toBeNull();
});
