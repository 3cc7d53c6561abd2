/*
 * Runs questions and answers through the test backend as different signed-in people. Each test
 * signs somebody in, calls the asking or answering function, and then checks the returned result,
 * the stored documents or what the hooks show. The backend, the accounts and the current sign-in
 * are shared state, so a step acts as whoever signed in last. Views update on their own, which is
 * why they are awaited, while notices are read directly from the store.
 */
import { cleanup, renderHook, waitFor } from "@testing-library/react";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { unansweredText } from "../lib/result";
import { auth } from "../platform/handles";
import { answerProductQuestion, askProductQuestion } from "./change-questions";
import { useProductQuestions } from "./live-questions";

// The accounts are made once, before the tests run. Their addresses are built from the uid just as
// in `signIn`, so a uid is enough to sign in.
for (const uid of ["buyer", "seller", "rival"]) {
  await backend.accounts.create({ uid, email: `${uid}@example.com`, password: "secret" });
}
const signIn = (uid: string) => signInWithEmailAndPassword(auth, `${uid}@example.com`, "secret");

const kettle = { id: "kettle", sellerId: "seller" };
const DONE = { ok: true };

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  backend.store.write((batch) => {
    // The bracketed prefix must not reach the notices: the first test expects "New question about
    // Kettle".
    const product = { title: "【送料無料】Kettle", sellerId: "seller", status: "active" };
    batch.set("v4SellerProducts/kettle", product);
    batch.set("v4SellerProducts/draft", { ...product, status: "draft" });
  });
});
// Unmounts the rendered hooks before signing out, so that no view outlives the person it was
// rendered for.
afterEach(async () => {
  cleanup();
  await signOut(auth);
});

const noticesOf = (userId: string) =>
  backend.store
    .find({
      collection: "v4Notifications",
      where: [{ field: "userId", op: "==", value: userId }],
    })
    .map(({ data: { title, body, link } }) => [title, body, link]);

/** The kettle's questions, as visible to one person. */
const seenBy = (userId: string | null) =>
  renderHook(() => {
    // The third argument is true for the seller alone. The hook's two lists become a pair of
    // texts, answered first, so `[[], ["Does it whistle?"]]` means one question that still waits.
    const { answered, pending } = useProductQuestions("kettle", userId, userId === "seller");
    return [answered, pending].map((questions) => questions.map(({ question }) => question));
  }).result;

test("a question waits between buyer and seller, and is public once it is answered", async () => {
  // Rendered before anyone signs in, and kept mounted to see the question appear once it is
  // answered.
  const visitor = seenBy(null);
  await signIn("buyer");
  const buyer = seenBy("buyer");
  expect(await askProductQuestion(kettle, "buyer", "  Does it whistle? ")).toEqual(DONE);
  await waitFor(() => expect(buyer.current).toEqual([[], ["Does it whistle?"]]));
  const link = "/devivor/products/kettle#product-questions";
  expect(noticesOf("seller")).toEqual([["New question about Kettle", "Does it whistle?", link]]);

  await signIn("rival");
  const rival = seenBy("rival");
  await signIn("seller");
  const seller = seenBy("seller");
  await waitFor(() => expect(seller.current).toEqual([[], ["Does it whistle?"]]));
  // Read after the seller's view has the question, so the lists are empty although the question is
  // already stored.
  expect([visitor.current, rival.current]).toEqual([
    [[], []],
    [[], []],
  ]);

  const [stored] = backend.store.find({ collection: "v4ProductQuestions" });
  expect(await answerProductQuestion(stored?.id ?? "", " It does. ")).toEqual(DONE);
  await waitFor(() => expect(seller.current).toEqual([["Does it whistle?"], []]));
  await waitFor(() => expect(visitor.current).toEqual([["Does it whistle?"], []]));
  expect(noticesOf("buyer")).toEqual([
    ["Your question about Kettle was answered", "It does.", link],
  ]);

  // An answer can be replaced, but the buyer is told just once: the count of notices stays at 1.
  expect(await answerProductQuestion(stored?.id ?? "", "Loudly.")).toEqual(DONE);
  expect(noticesOf("buyer")).toHaveLength(1);
});

const NOT_SENT = "Could not send your question. Please try again.";

// The first two rows fail on their text: " ab " has four characters but two once trimmed, and 1001
// is one over the limit. The other three have a valid text, so they get the general message.
test.each([
  ["two letters", "buyer", kettle, " ab ", "Write your question (at least 3 characters)."],
  ["a novel", "buyer", kettle, "x".repeat(1001), "Keep your question under 1000 characters."],
  ["one's own product", "seller", kettle, "Is it good?", NOT_SENT],
  ["a product off the shop", "buyer", { ...kettle, id: "draft" }, "Is it good?", NOT_SENT],
  ["another seller", "buyer", { ...kettle, sellerId: "rival" }, "Is it good?", NOT_SENT],
])("no question: %s", async (_what, asker, product, text, reason) => {
  await signIn(asker);
  expect(await askProductQuestion(product, asker, text)).toEqual({ ok: false, reason });
});

test("only the seller answers", async () => {
  backend.store.write((batch) => batch.set("v4ProductQuestions/q1", { sellerId: "seller" }));
  await signIn("rival");
  const refused = { ok: false, reason: "Could not save your answer. Please try again." };
  // The rival stays signed in for all three answers. A valid text gets the general refusal, while
  // an empty or overlong one gets its own reason, so the text is judged before the write.
  expect(await answerProductQuestion("q1", "Buy mine!")).toEqual(refused);
  const empty = { ok: false, reason: "Write an answer first." };
  expect(await answerProductQuestion("q1", "  ")).toEqual(empty);
  const long = { ok: false, reason: "Keep your answer under 2000 characters." };
  expect(await answerProductQuestion("q1", "x".repeat(2001))).toEqual(long);
});

test("without a connection a question says so, and isn't sent later", async () => {
  await signIn("buyer");
  // A rejected `fetch` stands for a lost connection. The result must then say that no answer came,
  // not that the question was refused.
  const line = vi.spyOn(globalThis, "fetch").mockRejectedValue(new TypeError("Failed to fetch"));
  expect(await askProductQuestion(kettle, "buyer", "Is it loud?")).toEqual({
    ok: false,
    reason: unansweredText(),
  });
  // The second question goes through once the connection is back. Had the first been queued, it
  // could turn up in the store beside it.
  line.mockRestore();
  expect(await askProductQuestion(kettle, "buyer", "Is it heavy?")).toEqual(DONE);
  const asked = backend.store.find({ collection: "v4ProductQuestions" });
  const questions = asked.map(({ data }) => data.question);
  expect(questions).toContain("Is it heavy?");
  expect(questions).not.toContain("Is it loud?");
});
