/*
 * Tests the webhook end to end: each test posts deliveries shaped like Meta's to a real local
 * server and then looks at what the inbox has stored. Every test gets a fresh inbox and server, so
 * ids such as "m1" can be used again. The helpers build a Messenger or WhatsApp delivery, and
 * `deliver` signs it with the key that the webhook itself reads from the same store.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { HOUR_MS } from "../../../src/lib/time";
import type { Plain } from "../../platform/values";
import { openInbox, type TestInbox } from "../../testing/inbox";
import { serve } from "../../testing/serve";
import { order } from "../../testing/shop";
import { metaAccount, signatureOf } from "./meta-account";
import { createMetaWebhook } from "./meta-webhook";

let inbox: TestInbox;
let site: Awaited<ReturnType<typeof serve>>;
beforeEach(async () => {
  inbox = openInbox();
  site = await serve(createMetaWebhook(inbox));
});
// The server stops first, so that no request can reach an inbox that is already closed.
afterEach(() => {
  site.stop();
  inbox.close();
});

const address = (query = "") => `http://127.0.0.1:${site.port}/worker/meta-webhook${query}`;

/**
 * Signs the exact string that is posted, because the webhook computes its signature over the raw
 * body. A test can pass its own `sign` to forge one.
 */
async function deliver(delivery: Plain, sign = signatureOf): Promise<number> {
  const body = JSON.stringify(delivery);
  const headers = { "X-Hub-Signature-256": sign(body, metaAccount(inbox.store)) };
  return (await fetch(address(), { method: "POST", body, headers })).status;
}

/**
 * `more` is spread last, so it can add a postback or replace the timestamp. Messenger's timestamps
 * are in milliseconds.
 */
const onPage = (message: Plain, more: Plain = {}) => ({
  object: "page",
  entry: [
    {
      messaging: [
        {
          sender: { id: "rupa" },
          recipient: { id: "page" },
          timestamp: Date.now(),
          message,
          ...more,
        },
      ],
    },
  ],
});

/**
 * WhatsApp gives its timestamps as text and in seconds, hence the division by 1,000.
 */
const onWhatsApp = (message: Plain) => ({
  object: "whatsapp_business_account",
  entry: [
    {
      changes: [
        {
          field: "messages",
          value: {
            contacts: [{ wa_id: "8801711000001", profile: { name: "Mina" } }],
            messages: [
              { from: "8801711000001", timestamp: String(Date.now() / 1_000), ...message },
            ],
          },
        },
      ],
    },
  ],
});

const threads = () => inbox.store.find({ collection: "inboxThreads" });

test("Meta can verify the address", async () => {
  const { verifyToken } = metaAccount(inbox.store);
  const ask = (token: string) =>
    fetch(address(`?hub.mode=subscribe&hub.verify_token=${token}&hub.challenge=4711`));
  expect(await (await ask(verifyToken)).text()).toBe("4711");
  expect((await ask("wrong")).status).toBe(403);
});

test("a message is stored once, and accepted from Meta only", async () => {
  const message = onPage({ mid: "m1", text: "Do you take bKash?" });
  // This signature is shorter than a real one, so it fails on length before the bytes are
  // compared.
  expect(await deliver(message, () => "sha256=00")).toBe(403);
  expect(threads()).toEqual([]);
  // Both deliveries carry the id "m1". The second is accepted too, yet `unread` stays at 1 and the
  // text appears once.
  for (const _time of [1, 2]) expect(await deliver(message)).toBe(200);
  const [thread] = threads();
  expect(thread?.data).toMatchObject({ channel: "messenger", externalId: "rupa", unread: 1 });
  expect(inbox.said(thread?.id ?? "")).toEqual([["customer", "Do you take bKash?"]]);
});

test("a message delivered late still counts as new", async () => {
  await deliver(onPage({ mid: "m1", text: "Hello" }));
  const [{ id, path } = { id: "", path: "" }] = threads();
  // Waits until no answer is due, so that the assistant's work on the first message can't
  // interfere with the status set next.
  await vi.waitFor(() => expect(inbox.thread(id).answerDueAt).toBe(0));
  inbox.store.write((batch) => batch.update(path, { status: "resolved", unread: 0 }));
  // Three hours old, and so earlier than "m1". The thread must reopen all the same, although the
  // newer message came first.
  const timestamp = Date.now() - 3 * HOUR_MS;
  await deliver(onPage({ mid: "m2", text: "Do you take bKash?" }, { timestamp }));
  expect(inbox.thread(id)).toMatchObject({ status: "open", unread: 1 });
});

test("a button on a product card orders the product", async () => {
  const payload = "https://zemora.example/devivor/products/kettle";
  await deliver(onPage({}, { postback: { mid: "b1", title: "I want this", payload } }));
  expect(inbox.said(threads()[0]?.id ?? "")).toEqual([["customer", `I want this ${payload}`]]);
});

test("the team's messages from the phone appear here and silence the assistant", async () => {
  await deliver(onWhatsApp({ id: "w1", text: { body: "Hello" } }));
  // In an echo the customer stands in `to` instead of `from`. The message must still land in the
  // customer's thread, which is why just one is expected.
  const echo = { from: "81", to: "8801711000001", id: "w2", text: { body: "Hi Mina!" } };
  const value = { message_echoes: [{ ...echo, timestamp: String(Date.now() / 1_000) }] };
  const entry = [{ changes: [{ field: "smb_message_echoes", value }] }];
  await deliver({ object: "whatsapp_business_account", entry });
  const [{ id, data } = { id: "", data: {} as Plain }] = threads();
  expect(inbox.said(id).map(([by]) => by)).toEqual(["customer", "staff"]);
  expect(data).toMatchObject({ phoneKey: "8801711000001", name: "Mina" });
  expect(Number(data.humanUntil)).toBeGreaterThan(Date.now());
});

test("a screenshot of a payment is recorded on the customer's order and stored for the team", async () => {
  const [orderId = ""] = await order(inbox);
  const total = inbox.store.get(`v4Orders/${orderId}`)?.totalBdt;
  // The picture comes from this test's own server, so the download needs no outside network.
  const image = {
    link: `http://localhost:${site.port}/images/products/teapot.webp`,
    caption: `bKash ${total} taka, TrxID 9AF3XYZ123`,
  };
  await deliver(onWhatsApp({ id: "w1", type: "image", image }));
  // Repeats the search until one proof is there, since `waitFor` tries again whenever the
  // expectation throws.
  const [proof] = await vi.waitFor(() => {
    const found = inbox.store.find({ collection: "paymentProofs" });
    expect(found).toHaveLength(1);
    return found;
  });
  expect(proof?.data).toMatchObject({
    method: "bkash",
    trxId: "9AF3XYZ123",
    amountBdt: total,
    orderIds: [orderId],
    status: "reported",
  });
  // Expects exactly one stored file, and that the proof points to it.
  expect(inbox.files.list("paymentProofs/")).toEqual([proof?.data.imagePath]);
  expect(inbox.store.get(`v4Orders/${orderId}`)).toMatchObject({
    paymentReport: { trxId: "9AF3XYZ123", proofId: proof?.id },
  });

  const unknown = { ...image, caption: "TrxID 8BB4XYZ999 100 taka" };
  // Once delivered, the customer's only order no longer counts as unpaid, so the second proof
  // matches nothing and the thread asks for the team's attention.
  inbox.store.write((batch) => batch.update(`v4Orders/${orderId}`, { status: "delivered" }));
  await deliver(onWhatsApp({ id: "w2", type: "image", image: unknown }));
  expect(threads()[0]?.data).toMatchObject({
    attentionReason: expect.stringContaining("no unpaid order"),
  });
});
