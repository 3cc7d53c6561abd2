/*
 * Runs the request actions against a test backend, as a customer (Mina) and as a staff member with
 * all manage permissions (Sadia). Tests put documents straight into the store, call an action as
 * whoever is signed in, and then compare its result with what is stored. Each test starts with
 * Mina signed in and the camera request quoted afresh; other situations get requests with ids of
 * their own. An action that belongs to the other side needs a new sign-in first, because the
 * signed-in account is shared state.
 */
import { signInWithEmailAndPassword } from "firebase/auth";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { asRecord } from "../lib/records";
import { auth } from "../platform/handles";
import { ALL_MANAGE_PERMISSIONS } from "../staff/rules";
import {
  acceptV4ProxyQuote,
  askV4ProxyQuestion,
  declineV4ProxyQuote,
  deleteV4ProxyRequest,
  markV4ProxyRequestsSeen,
  markV4ProxyRequestUnavailable,
  NO_CHOICE,
  newProxyRequestIds,
  quoteV4ProxyRequest,
  reopenV4ProxyRequest,
  submitV4ProxyRequestBatch,
} from "./change-request";
import { closedText } from "./quotes/texts";
import { toProxyRequest } from "./request";

const MINA = { uid: "mina" };

for (const uid of ["mina", "sadia"]) {
  const email = `${uid}@example.com`;
  await backend.accounts.create({ uid, email, password: "secret", emailVerified: true });
}
// Written to the store directly, as no action in these tests creates staff. Sadia needs it before
// she can quote, reopen or delete.
backend.store.write((batch) =>
  batch.set("adminUsers/sadia", { status: "active", permissions: ALL_MANAGE_PERMISSIONS }),
);

const signInAs = (name: string) =>
  signInWithEmailAndPassword(auth, `${name}@example.com`, "secret");

/**
 * Spreads the data into a new object, so the shared `quoted` itself is never handed to the store.
 */
const set = (path: string, data: object) =>
  backend.store.write((batch) => batch.set(path, { ...data }));
const stored = (id: string) => backend.store.get(`v4ProxyRequests/${id}`);
/**
 * Imitates a Firestore snapshot with just an id and data(), so tests get the request parsed as the
 * app parses it.
 */
const read = (id: string) => toProxyRequest({ id, data: () => stored(id) });
const noticesOf = (userId: string) =>
  backend.store
    .find({
      collection: "v4Notifications",
      where: [{ field: "userId", op: "==", value: userId }],
    })
    .map(({ data }) => data.body);

const contact = { fullName: "Mina", phone: "01711000001", address: "Road 5", email: "" };
const item = { productTitle: "Pen", marketplace: "Other shop", jpyPrice: 900, quantity: 2 };
/**
 * The subtotal is 1 more than cost plus fee (17,250), so an order total of 17,251 can't come from
 * adding up the parts. It is also odd, so it doesn't divide evenly over the 2 pieces.
 */
const quoted = {
  buyerId: "mina",
  buyerName: "Mina",
  buyerPhone: "01711000001",
  productTitle: "Camera",
  quantity: 2,
  jpyPrice: 9_000,
  status: "quoted",
  productCostBdt: 15_000,
  feeBdt: 2_250,
  subtotalBdt: 17_251,
};

beforeEach(async () => {
  await signInAs("mina");
  set("v4ProxyRequests/camera", quoted);
});
afterEach(() => vi.restoreAllMocks());

test("items are sent together, and once", async () => {
  expect(await submitV4ProxyRequestBatch(MINA, contact, [])).toMatchObject({
    reason: "Add at least one item.",
  });
  // Made up front so that `send` can run twice with the same ids. The check below sorts a copy,
  // since sorting `ids` in place would make it pass in any sequence.
  const ids = newProxyRequestIds(2);
  // Requests sent at the same moment are sorted by id.
  expect([...ids].sort()).toEqual(ids);
  // Trimming removes the leading space and cutting leaves 1,000 of the 1,200 letters. The blank
  // condition trims to nothing, so it isn't stored.
  const long = { ...item, notes: ` ${"n".repeat(1_200)}`, condition: "  " };
  const send = () => submitV4ProxyRequestBatch(MINA, contact, [long, item], ids);
  expect(await send()).toEqual({ ok: true, data: { ids } });
  const [first = "", second = ""] = ids;
  expect(stored(first)).toMatchObject({ batchId: first, batchSize: 2, status: "pending_review" });
  expect(stored(first)?.notes).toHaveLength(1_000);
  expect(stored(first)).not.toHaveProperty("condition");
  expect(stored(first)).not.toHaveProperty("buyerEmail");
  expect(stored(second)).toMatchObject({ batchId: first, batchSize: 2 });

  // The answer was lost, and staff priced the request in the meantime.
  backend.store.write((batch) => batch.update(`v4ProxyRequests/${first}`, { status: "quoted" }));
  // The second call finds the first request of the batch and writes nothing. Had it written again,
  // the status would be back at "pending_review".
  expect(await send()).toEqual({ ok: true, data: { ids } });
  expect(stored(first)?.status).toBe("quoted");

  // A single item is no batch, so it is stored without a batchId.
  const alone = await submitV4ProxyRequestBatch(MINA, { ...contact, email: "m@x.co" }, [item]);
  const [id = ""] = alone.ok ? alone.data.ids : [];
  expect(stored(id)).toMatchObject({ buyerEmail: "m@x.co", quantity: 2 });
  expect(stored(id)).not.toHaveProperty("batchId");
});

test("nothing is sent in another's name", async () => {
  vi.spyOn(console, "error").mockReturnValue();
  // Mina is signed in, but the request would carry "rafi" as its buyer. The write is rejected and
  // the general failure text comes back.
  expect(await submitV4ProxyRequestBatch({ uid: "rafi" }, contact, [item])).toMatchObject({
    reason: "Could not send your request. Check your connection and try again.",
  });
});

test("a quote that is accepted in two tabs at once becomes one order, at the stored price", async () => {
  const request = read("camera");
  const accept = () => acceptV4ProxyQuote(MINA, request);
  const done = { ok: true, data: { orderId: "camera" } };
  // Both calls hold the same quoted request. Whichever commits second reads the status "accepted"
  // and returns the existing order id.
  expect(await Promise.all([accept(), accept()])).toEqual([done, done]);
  // `request` still says "quoted" here, so the call gets past the first check and is answered from
  // the stored status.
  expect(await accept()).toEqual(done);
  // Half of 17,251 is 8,625.5, which becomes a unit price of 8,626. The total stays 17,251 and
  // isn't recalculated as 2 × 8,626 = 17,252.
  expect(backend.store.get("v4Orders/camera")).toMatchObject({
    kind: "proxy",
    itemId: "camera",
    itemTitle: "Camera",
    sellerId: "zemora-proxy",
    unitPriceBdt: 8_626,
    totalBdt: 17_251,
    status: "awaiting_bkash_confirmation",
  });
  expect(stored("camera")).toMatchObject({ status: "accepted", orderId: "camera" });
});

test("a camera is held for its customs, and shoes wait for their size", async () => {
  set("v4ProxyRequests/lens", { ...quoted, pricingCategory: "camera_body" });
  expect((await acceptV4ProxyQuote(MINA, read("lens"))).ok).toBe(true);
  expect(backend.store.get("v4Orders/lens")).toMatchObject({ customsCheck: "pending" });

  set("v4ProxyRequests/shoes", { ...quoted, needsChoice: true });
  const accept = (size?: string) => acceptV4ProxyQuote(MINA, read("shoes"), size);
  // A blank size counts as no choice. The refusal leaves the request quoted, so the next call can
  // still accept it.
  expect(await accept(" ")).toMatchObject({ ok: false, reason: NO_CHOICE });
  expect((await accept("26.5 cm")).ok).toBe(true);
  expect(stored("shoes")).toMatchObject({ status: "accepted", variant: "26.5 cm" });
  expect(backend.store.get("v4Orders/shoes")).not.toHaveProperty("customsCheck");
});

test("a price with half a Taka in it becomes an order of whole ones", async () => {
  // 17,000.5 + 251 = 17,251.5, which the order rounds up to 17,252.
  const price = { productCostBdt: 17_000.5, feeBdt: 251, subtotalBdt: 17_251.5 };
  set("v4ProxyRequests/half", { ...quoted, ...price });
  expect((await acceptV4ProxyQuote(MINA, read("half"))).ok).toBe(true);
  expect(backend.store.get("v4Orders/half")).toMatchObject({
    subtotalBdt: 17_252,
    totalBdt: 17_252,
  });
});

test("a quote is accepted only as it is stored", async () => {
  const request = read("camera");
  const no = "This quote is no longer available to accept.";
  const again = "Could not accept this quote. Refresh and try again.";
  // The customer saw 17,251 but 19,000 is stored, so the prices differ while the status still
  // fits.
  set("v4ProxyRequests/camera", { ...quoted, subtotalBdt: 19_000 });
  expect(await acceptV4ProxyQuote(MINA, request)).toMatchObject({ reason: again });
  // The price matches again, so now the stored status alone causes the refusal, with the other
  // text.
  set("v4ProxyRequests/camera", { ...quoted, status: "pending_review" });
  expect(await acceptV4ProxyQuote(MINA, request)).toMatchObject({ reason: no });
  // Here the request is read afresh, so it is refused before a transaction starts.
  expect(await acceptV4ProxyQuote(MINA, read("camera"))).toMatchObject({ reason: no });
  // Holds whether or not an order exists under this id; it rules out one at the price the customer
  // never saw.
  expect(backend.store.get("v4Orders/camera")?.totalBdt).not.toBe(19_000);
});

test("an order that exists already stays as it is", async () => {
  // Still quoted but already linked to an order, as after a new quote for an accepted request.
  // Accepting must leave the paid order's status and its total of 900 alone.
  set("v4ProxyRequests/paid", { ...quoted, orderId: "paid" });
  set("v4Orders/paid", { buyerId: "mina", status: "confirmed", totalBdt: 900 });
  const accepted = await acceptV4ProxyQuote(MINA, read("paid"));
  expect(accepted).toMatchObject({ data: { orderId: "paid" } });
  expect(backend.store.get("v4Orders/paid")).toMatchObject({ status: "confirmed", totalBdt: 900 });
  expect(stored("paid")?.status).toBe("accepted");
});

test("customers ask and decline, staff answer", async () => {
  expect((await askV4ProxyQuestion("camera", "Is it new?")).ok).toBe(true);
  expect(stored("camera")).toMatchObject({ status: "clarification_requested" });

  await signInAs("sadia");
  await markV4ProxyRequestsSeen(["camera"]);
  const offer = { productCostBdt: 1_000, feeBdt: 100 };
  const nothing = { productCostBdt: 0, feeBdt: 0 };
  expect((await quoteV4ProxyRequest("camera", nothing, read("camera"))).ok).toBe(false);
  // The question changed the status but not the price, so the request as read still matches. 1,000
  // + 100 + 0 for shipping makes 1,100.
  expect((await quoteV4ProxyRequest("camera", offer, read("camera"))).ok).toBe(true);
  expect(stored("camera")).toMatchObject({ shippingBdt: 0, subtotalBdt: 1_100, quoteNote: "" });

  // A colleague opened the same request earlier.
  const late = { ...read("camera"), subtotalBdt: 17_251 };
  // This price would be 1,200. The stored 1,100 is neither what the colleague saw (17,251) nor
  // what they send, so it isn't taken for a repeated call.
  expect(await quoteV4ProxyRequest("camera", { ...offer, feeBdt: 200 }, late)).toMatchObject({
    reason: expect.stringContaining("another price meanwhile"),
  });
  expect(stored("camera")?.subtotalBdt).toBe(1_100);

  await signInAs("mina");
  expect((await declineV4ProxyQuote("camera")).ok).toBe(true);
  expect(stored("camera")).toMatchObject({ status: "declined", declineReason: "" });

  await signInAs("sadia");
  expect((await reopenV4ProxyRequest("camera")).ok).toBe(true);
  const why = { en: "It is sold out.", bn: "বিক্রি হয়ে গেছে।" };
  expect((await markV4ProxyRequestUnavailable("camera", why, read("camera"))).ok).toBe(true);
  // The note must come back in both languages as staff wrote it.
  expect(closedText(read("camera"))).toEqual(why);
  // Polls because marking a request unavailable doesn't wait for its notification to be stored.
  await expect
    .poll(() => noticesOf("mina"))
    .toEqual(
      expect.arrayContaining([
        'Zemora sent a quote for "Camera". Review it to accept, ask a question, or decline.',
        `Zemora couldn't source "Camera". It is sold out.`,
      ]),
    );
  expect((await deleteV4ProxyRequest("camera")).ok).toBe(true);
  expect(asRecord(stored("camera"))).toEqual({});
});
