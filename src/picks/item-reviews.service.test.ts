/*
 * Runs reviews and questions about an item through their whole life against the test backend: a
 * buyer or visitor sends one, staff hide or answer it, and the public live lists follow. The
 * accounts are created once, while the orders are written again before each test. Who acts depends
 * on the session of the shared `auth`, so a test signs in before each change of role and the
 * session ends after it. Lists and letters arrive later than the call that causes them, hence the
 * waiting.
 */
import { renderHook, waitFor } from "@testing-library/react";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { afterEach, beforeEach, expect, it, test, vi } from "vitest";
import { auth } from "../platform/handles";
import type { LiveList } from "../platform/live";
import { ALL_MANAGE_PERMISSIONS } from "../staff/rules";
import { askItemQuestion } from "./ask-item-question";
import { useAnsweredQuestions, useItemReviews } from "./live-item-reviews";
import { answerQuestion, setQuestionStatus, setReviewStatus } from "./moderate-reviews";
import {
  canReviewItem,
  type GuestProof,
  submitItemReview,
  uploadItemReviewPhoto,
} from "./submit-item-review";

const signIn = (uid: string) => signInWithEmailAndPassword(auth, `${uid}@example.com`, "secret-7");

for (const uid of ["mina", "rafi", "sadia"]) {
  await backend.accounts.create({
    uid,
    email: `${uid}@example.com`,
    password: "secret-7",
    emailVerified: true,
  });
}

/**
 * An order in the shape of the older shop: it lists its items itself and keeps the phone under
 * `customer`, while the newer orders below are split over two collections.
 */
const older = {
  orderNumber: "ZR-ORD-20260301-4711",
  customer: { name: "Shila Akter", mobile: "01712345678" },
  items: [{ itemId: "cup" }, { itemId: "pen" }],
  paymentStatus: "verified",
  orderStatus: "delivered",
};

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  const order = { kind: "proxy", buyerName: "Mina Rahman", buyerPhone: "01711000001" };
  // The first test leaves this review behind. An item can be reviewed once per order, so it has to
  // go before a test starts.
  backend.store.write((batch) => batch.delete("reviews/kettle00a-cup"));
  backend.documents.setAll([
    ["adminUsers/sadia", { status: "active", permissions: ALL_MANAGE_PERMISSIONS }],
    ["v4ProxyRequests/kettle00a", { productId: "cup", buyerId: "mina" }],
    ["v4Orders/kettle00a", { ...order, buyerId: "mina", status: "delivered" }],
    ["v4ProxyRequests/unpaid00a", { productId: "cup", buyerId: "rafi" }],
    ["v4Orders/unpaid00a", { ...order, buyerId: "rafi", status: "awaiting_bkash_confirmation" }],
    ["orders/older", older],
  ]);
});
afterEach(() => signOut(auth));

/**
 * `latest` gives null while the list loads, so a check for an empty list can't pass before the
 * rows have been read.
 */
const feed = <T>(useRows: (itemId: string) => LiveList<T>) => {
  const { result, unmount } = renderHook(() => useRows("cup"));
  return { latest: () => (result.current.loading ? null : result.current.rows), stop: unmount };
};

const photo = (name: string, type: string) => new File(["x"], name, { type });

it("lets a buyer review an item once, with photos, for everybody to read", async () => {
  const reviews = feed(useItemReviews);
  await signIn("mina");
  // Only the first word of the order's buyer name is offered, because the review will be public.
  expect(await canReviewItem("cup")).toMatchObject({ ok: true, data: { customerName: "Mina" } });

  const progress = vi.fn();
  const { url } = await uploadItemReviewPhoto("cup", photo("A.HEIC", "image/heic"), progress);
  expect(url).toMatch(/\/o\/reviews%2Fcup%2F\d+-[\da-z]{6}\.HEIC\?alt=media/);
  expect(progress).toHaveBeenLastCalledWith(100);

  const review = { itemId: "cup", rating: 4, text: " Thin and light. " };
  const foreign = "https://example.com/x.jpg";
  // A photo link from elsewhere is refused, and the refusal uses nothing up: the same review with
  // the uploaded photo is accepted next.
  expect(await submitItemReview({ ...review, photoUrls: [foreign] })).toMatchObject({ ok: false });
  expect(await submitItemReview({ ...review, photoUrls: [url] })).toMatchObject({ ok: true });
  await waitFor(() => expect(reviews.latest()).toHaveLength(1));
  expect(reviews.latest()?.[0]).toMatchObject({
    text: "Thin and light.",
    customerName: "Mina",
    customerUid: "mina",
    orderNumber: "•••E00",
    photoUrls: [url],
  });
  // Sent again after a lost answer.
  expect(await submitItemReview({ ...review, photoUrls: [url] })).toMatchObject({ ok: true });
  // The identical review above was taken as a repeat. This one differs in rating and photos, so it
  // counts as a second review and is refused.
  expect(await submitItemReview({ ...review, rating: 1, photoUrls: [] })).toEqual({
    ok: false,
    reason: "You have already reviewed this item.",
  });

  // From here staff act: this account has an active `adminUsers` record with the manage
  // permissions.
  await signIn("sadia");
  await setReviewStatus(reviews.latest()?.[0]?.id ?? "", "hidden");
  await waitFor(() => expect(reviews.latest()).toEqual([]));
  reviews.stop();
});

// An empty uid means nobody signs in. A guest proves an order with its number, where case and a
// leading "#" don't matter, and the last four digits of its phone: "0001" fits 01711000001.
test.each<[who: string, uid: string, itemId: string, proof: GuestProof | undefined, ok: boolean]>([
  ["a buyer of something else", "mina", "pen", undefined, false],
  ["somebody who hasn't paid", "rafi", "cup", undefined, false],
  ["a visitor without an order", "", "cup", undefined, false],
  ["a guest", "", "cup", { orderNumber: "#kettle00", phone: "0001" }, true],
  ["a guest of the older shop", "", "pen", { orderNumber: older.orderNumber, phone: "5678" }, true],
  ["a guest with other digits", "", "cup", { orderNumber: "KETTLE00", phone: "0002" }, false],
  ["a guest with too few digits", "", "cup", { orderNumber: "KETTLE00", phone: "1" }, false],
])("looks who wants to review: %s", async (_who, uid, itemId, proof, ok) => {
  if (uid) await signIn(uid);
  expect((await canReviewItem(itemId, proof)).ok).toBe(ok);
});

it("answers an unknown order like wrong digits, and stops those who guess", async () => {
  const ask = (orderNumber: string, phone: string) => canReviewItem("cup", { orderNumber, phone });
  const refusal = await ask("KETTLE00", "9999");
  expect(refusal).toEqual({
    ok: false,
    reason: "We couldn't find an order of this item with that number and phone.",
  });
  // Both refusals must be equal, or the answer would tell which order numbers exist.
  expect(await ask("NOBODY00", "9999")).toEqual(refusal);
  // These tries use 1000 to 1007, all wrong. Afterwards even the right digits, 0001, are refused,
  // so the limit is checked before the proof counts.
  for (let tries = 0; tries < 8; tries++) await ask("KETTLE00", String(1_000 + tries));
  expect(await ask("KETTLE00", "0001")).toMatchObject({
    ok: false,
    reason: "Too many tries. Please wait 15 minutes and try again.",
  });
});

it("takes pictures alone, and none in the place of another", async () => {
  // An SVG is refused although its type begins with "image/", so the type's prefix alone doesn't
  // decide.
  const drawing = photo("a.svg", "image/svg+xml");
  await expect(uploadItemReviewPhoto("cup", drawing)).rejects.toThrow();
  await expect(uploadItemReviewPhoto("cup", photo("a", "text/html"))).rejects.toThrow();
  // A name without an extension is stored as .jpg, whatever the type says.
  expect((await uploadItemReviewPhoto("cup", photo("noname", "image/png"))).url).toMatch(/\.jpg\?/);
});

it("brings questions to the team, at most one letter in ten minutes, and answers to everybody", async () => {
  const questions = feed(useAnsweredQuestions);
  expect(await askItemQuestion("cup", "  ", "How big?")).toEqual({
    ok: false,
    reason: "Please enter your name and question.",
  });
  // The name is trimmed and the 1,500 characters are cut to 1,000 instead of being refused, as the
  // stored row shows below.
  expect(await askItemQuestion("cup", " Mina ", "x".repeat(1_500))).toEqual({ ok: true });
  await waitFor(() => expect(backend.outbox.list()).toHaveLength(1));
  expect(backend.outbox.list()[0]?.subject).toBe("New product question from Mina");
  expect(await askItemQuestion("cup", "Rafi", "How heavy? Call 01711 234567")).toEqual({
    ok: true,
  });

  const asked = () => backend.store.find({ collection: "questions" });
  expect(asked()).toHaveLength(2);
  const { id = "", data } = asked().find((row) => row.data.askerName === "Mina") ?? {};
  expect(data).toMatchObject({ status: "pending", questionText: "x".repeat(1_000) });
  expect(asked().map((row) => row.data.questionText)).toContain("How heavy? Call •••");
  // Both questions are stored but pending, and only answered ones are public. Null here would mean
  // that the list is still loading.
  expect(questions.latest()).toEqual([]);

  await signIn("sadia");
  await answerQuestion(id, " Large. ");
  // The answer is trimmed and signed with the shop's name, not with the staff member's.
  await waitFor(() =>
    expect(questions.latest()).toMatchObject([{ answerText: "Large.", answeredBy: "Zemora" }]),
  );
  await setQuestionStatus(id, "hidden");
  await waitFor(() => expect(questions.latest()).toEqual([]));
  questions.stop();
  // Counted again at the very end, so that a late letter about the second question would still be
  // noticed.
  expect(backend.outbox.list()).toHaveLength(1);
});
