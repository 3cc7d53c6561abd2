/*
 * Runs the sending of planned broadcasts against a test shop and looks at what it leaves behind:
 * notices, letters, the broadcast's own status and the log. Each test starts with a new shop of
 * three users, stores one broadcast through send and reads the results with told and letters. All
 * times are relative to one NOW, so nothing depends on how long the tests take.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { MINUTE_MS } from "../../src/lib/time";
import { type Plain, Time } from "../platform/values";
import { openShop, type TestShop } from "../testing/shop";
import { sendPlannedBroadcasts } from "./planned-broadcasts";

const NOW = Date.now();

/**
 * Due a minute ago and meant for everybody on both channels, unless the fields say otherwise.
 */
const planned = (fields: Plain): Plain => ({
  title: "Closed on Friday",
  message: "We are back on Saturday.",
  status: "scheduled",
  targetAudience: "all",
  targetUserIds: [],
  deliveryChannel: "push_email",
  sentBy: "haruka",
  sentAt: new Time(NOW - MINUTE_MS),
  recipientCount: 0,
  ...fields,
});

let shop: TestShop;
// Haruka plans the broadcasts and has no subscriber record, Rafi has refused letters, and Tuli has
// agreed. Tuli's address has a capital letter in the account but not in the subscriber's path, so
// the lookup has to bridge that.
beforeEach(() => {
  shop = openShop({
    "users/haruka": { email: "haruka@example.com", role: "user" },
    "users/rafi": { email: "rafi@example.com", role: "both", isVerifiedCarrier: true },
    "users/tuli": { email: "Tuli@example.com", role: "sender" },
    "subscribers/tuli@example.com": { marketingConsent: true, unsubscribeToken: "abc" },
    "subscribers/rafi@example.com": { marketingConsent: false, unsubscribeToken: "def" },
  });
});
afterEach(() => shop.close());

const send = (fields: Plain = {}) => {
  shop.store.write((batch) => batch.set("broadcasts/friday", planned(fields)));
  sendPlannedBroadcasts(shop.store, shop.outbox, NOW);
};
const told = () =>
  shop.store
    .find({ collection: "notifications" })
    .map(({ data }) => data.userId)
    .sort();
const letters = () =>
  shop.outbox
    .list()
    .map(({ to, subject }) => `${to}: ${subject}`)
    .sort();

// The first run comes a minute too early, the second sends, and the third finds nothing left to
// do.
test("it is sent once on time, and emailed only to people who agreed", () => {
  send({ sentAt: new Time(NOW + MINUTE_MS) });
  expect([told(), letters()]).toEqual([[], []]);

  send();
  sendPlannedBroadcasts(shop.store, shop.outbox, NOW);
  expect(told()).toEqual(["haruka", "rafi", "tuli"]);
  // Capitals sort before small letters, so Tuli comes first. Haruka's letter is the planner's
  // copy, which needs no consent.
  expect(letters()).toEqual([
    "Tuli@example.com: Closed on Friday",
    "haruka@example.com: [Broadcast] Closed on Friday",
  ]);
  expect(shop.store.get("broadcasts/friday")).toMatchObject({ status: "sent", recipientCount: 3 });
  expect(shop.store.find({ collection: "adminLogs" })).toMatchObject([
    { data: { adminId: "haruka", action: 'Broadcast sent: "Closed on Friday"' } },
  ]);
});

test.each<[what: string, fields: Plain, readers: string[], mails: number]>([
  ["a cancelled one", { status: "cancelled" }, [], 0],
  ["carriers, each once", { targetAudience: "carriers", deliveryChannel: "inapp" }, ["rafi"], 0],
  ["senders", { targetAudience: "senders" }, ["rafi", "tuli"], 2],
  ["a typed list", { targetAudience: "targeted", targetUserIds: ["tuli"] }, ["tuli"], 2],
  ["letters alone", { deliveryChannel: "email" }, [], 2],
])("%s reaches the right people", (_what, fields, readers, mails) => {
  // Two letters are the planner's copy and Tuli's, since Rafi hasn't agreed to any. Rafi is a
  // sender and a carrier at once, yet gets a single notice.
  send(fields);
  expect(told()).toEqual(readers);
  expect(letters()).toHaveLength(mails);
});

test.each([{ targetAudience: "travellers" }, { deliveryChannel: "fax" }])(
  "nobody gets what is for %o, and its history says so",
  (fields) => {
    send(fields);
    expect([told(), letters()]).toEqual([[], []]);
    expect(shop.store.get("broadcasts/friday")).toMatchObject({
      status: "failed",
      recipientCount: 0,
    });
  },
);
