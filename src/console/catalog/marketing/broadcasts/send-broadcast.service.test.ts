/*
 * Runs the sending, planning and cancelling of broadcasts against a test back end and checks what
 * ends up in its store and outbox. The tests share that store and depend on their order: the
 * second one breaks and repeats the broadcast of the first, and the last one signs the owner out.
 */
import { signInWithEmailAndPassword } from "firebase/auth";
import { beforeAll, expect, test, vi } from "vitest";
import { DAY_MS } from "../../../../lib/time";
import { auth } from "../../../../platform/handles";
import { OWNER_EMAILS } from "../../../../platform/settings";
import type { Broadcast } from "../../../../staff/broadcast";
import {
  type BroadcastDraft,
  cancelBroadcast,
  scheduleBroadcast,
  sendBroadcast,
} from "./send-broadcast";

const [OWNER = ""] = OWNER_EMAILS;
const { store, outbox } = backend;

/**
 * The spaces around the title are deliberate, because the checks expect it trimmed.
 */
const draft: BroadcastDraft = {
  title: " Closed on Friday ",
  message: "We are back on Saturday.",
  userIds: "",
  audience: "all",
  channel: "push_email",
};

const stored = (collection: string) => store.find({ collection });
/**
 * Sending writes to "notifications", while this reads "v4Notifications", where the entries turn up
 * a little later. That is why the checks on it wait. Sorting makes them independent of the order
 * of writing.
 */
const told = () =>
  stored("v4Notifications")
    .map(({ data }) => `${data.userId}: ${data.title}`)
    .sort();
const lettersTo = (to: string) => outbox.list().filter((letter) => letter.to === to);
const broadcasts = () => stored("broadcasts").map(({ id, data }) => ({ id, ...data }) as Broadcast);

beforeAll(async () => {
  await backend.accounts.create({
    uid: "owner",
    email: OWNER,
    password: "secret",
    emailVerified: true,
  });
  await signInWithEmailAndPassword(auth, OWNER, "secret");
  // Mina is a user who agreed to letters, Rafi and Tuli are users without a subscription, and
  // "else" has agreed but is no user.
  store.write((batch) => {
    for (const name of ["mina", "rafi", "tuli"]) {
      batch.set(`users/${name}`, { email: `${name}@example.com`, role: "user" });
    }
    batch.set("subscribers/mina@example.com", {
      email: "mina@example.com",
      marketingConsent: true,
      unsubscribeToken: "abc",
    });
    batch.set("subscribers/else@example.com", {
      email: "else@example.com",
      marketingConsent: true,
    });
  });
});

test("it stands among everybody's notifications, and comes by letter to those who agreed", async () => {
  // Four recipients are the three users written above and the owner. One letter is counted,
  // because only Mina is both in the audience and a subscriber.
  const outcome = { recipients: 4, emailed: 1 };
  expect(await sendBroadcast(draft, [])).toEqual({ ok: true, data: outcome });
  await vi.waitFor(() =>
    expect(told()).toEqual(
      ["mina", "owner", "rafi", "tuli"].map((name) => `${name}: Closed on Friday`),
    ),
  );
  expect(lettersTo("mina@example.com")).toMatchObject([
    { html: expect.stringContaining("email=mina%40example.com&amp;token=abc") },
  ]);
  expect(lettersTo("rafi@example.com")).toEqual([]);
  // Consent alone isn't enough: this address belongs to nobody in the audience.
  expect(lettersTo("else@example.com")).toEqual([]);
  expect(broadcasts()).toMatchObject([{ status: "sent", recipientCount: 4 }]);
  expect(stored("adminLogs")).toMatchObject([
    { data: { action: 'Broadcast sent: "Closed on Friday"', adminId: "owner" } },
  ]);
});

test("one that broke off goes on when it is sent again, and nobody gets it twice", async () => {
  // Picks up the record left by the first test.
  const [{ id } = { id: "" }] = broadcasts();
  store.write((batch) => {
    // Puts the record back to how a broken try leaves it, with three of four people reached.
    batch.update(`broadcasts/${id}`, { status: "failed", recipientCount: 3 });
    // As if the first try hadn't reached this person.
    batch.delete(`notifications/${id}-tuli`);
    // Both entries have to go, or Tuli would still count as told.
    batch.delete(`v4Notifications/${id}-tuli`);
  });
  expect(told()).toHaveLength(3);

  // The stored broadcasts are passed in this time. With an empty list the failed one could not be
  // found, and a second broadcast would start.
  expect(await sendBroadcast(draft, broadcasts())).toMatchObject({ ok: true });
  await vi.waitFor(() => expect(told()).toHaveLength(4));
  // Still the single letter from the first test, although the broadcast has now run twice.
  expect(lettersTo("mina@example.com")).toHaveLength(1);
  expect(broadcasts()).toMatchObject([{ id, status: "sent", recipientCount: 4 }]);

  // The same text sent after everybody has received it is a new broadcast.
  await sendBroadcast({ ...draft, channel: "inapp" }, broadcasts());
  // Four notices from before and four under a new id make eight.
  await vi.waitFor(() => expect(told()).toHaveLength(8));
});

test("each user of a typed list gets it once", async () => {
  const typed = {
    ...draft,
    title: "For you",
    audience: "targeted",
    userIds: "rafi, ,rafi",
  } as const;
  // "rafi, ,rafi" splits into three parts; the blank one is dropped and the repeated one merged,
  // which leaves one recipient. He has no subscription, so no letter is counted.
  expect(await sendBroadcast(typed, [])).toMatchObject({ data: { recipients: 1, emailed: 0 } });
  await vi.waitFor(() =>
    expect(told().filter((line) => line.includes("For you"))).toEqual(["rafi: For you"]),
  );
});

test("one that is planned waits, can be cancelled, and isn't planned twice", async () => {
  const later = { ...draft, title: "Eid Mubarak" };
  const atMs = Date.now() + DAY_MS;
  // A moment that has just passed is refused before anything is stored.
  expect(await scheduleBroadcast(later, Date.now() - 1, [])).toMatchObject({ ok: false });
  expect(await scheduleBroadcast(later, atMs, [])).toMatchObject({ ok: true });
  const findIt = () => broadcasts().find(({ title }) => title === "Eid Mubarak");
  expect(findIt()).toMatchObject({ status: "scheduled" });
  // Refused because the list now contains the first plan with the same content.
  expect(await scheduleBroadcast(later, atMs, broadcasts())).toMatchObject({ ok: false });

  const { id } = findIt() ?? { id: "" };
  expect(await cancelBroadcast(id)).toMatchObject({ ok: true });
  expect(findIt()).toMatchObject({ status: "cancelled" });
  // Sets the status by hand, as if the broadcast had gone out, to reach the refusal below.
  store.write((batch) => batch.update(`broadcasts/${id}`, { status: "sent" }));
  expect(await cancelBroadcast(id)).toMatchObject({ reason: "It has gone out already." });
});

test("whoever may not send it reads that it failed", async () => {
  // Keeps the expected error out of the test output.
  vi.spyOn(console, "error").mockImplementation(() => {});
  // Must stay in the last test, since the others need the owner signed in.
  await auth.signOut();
  expect(await sendBroadcast(draft, [])).toMatchObject({
    ok: false,
    reason: "Failed to send broadcast. Please try again.",
  });
});
