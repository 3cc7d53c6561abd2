/*
 * Checks how a push message becomes a notification and which address a click on it opens. Paths
 * are resolved against the origin that is passed in, here SHOP, while the fallback is the staff
 * inbox on the main site.
 */
import { expect, it } from "vitest";
import { MAIN_SITE_ORIGIN } from "../platform/settings";
import { clickTarget, notificationFor } from "./notification";

const SHOP = "https://shop.zemora.example";
const INBOX = `${MAIN_SITE_ORIGIN}/admin/inbox`;

it("shows what a message says", () => {
  const message = { title: "Order sent", body: "On its way", tag: "o1", url: "/account/orders" };
  expect(notificationFor(message, SHOP)).toMatchObject({
    title: "Order sent",
    options: {
      body: "On its way",
      tag: "o1",
      renotify: true,
      requireInteraction: false,
      data: { url: `${SHOP}/account/orders` },
    },
  });
});

it("shows an empty message, and keeps a team alert until somebody acts", () => {
  expect(notificationFor({}, SHOP)).toMatchObject({
    title: "Zemora",
    options: {
      body: "You have a new notification",
      tag: "zemora-notification",
      data: { url: INBOX },
    },
  });
  // Without a tag the type becomes the tag, but it doesn't turn on renotify, which depends on the
  // message's own tag.
  expect(notificationFor({ type: "team_alert" }, SHOP).options).toMatchObject({
    tag: "team_alert",
    renotify: false,
    requireInteraction: true,
  });
});

// Addresses are tried in order: the notification's own url, then url and link of the wrapped
// message. A refused one is skipped and doesn't end the search.
it.each([
  [{ url: "https://www.example.com/x" }, "https://www.example.com/x"],
  [{ url: "javascript:alert(1)" }, INBOX],
  [{ url: "javascript:alert(1)", FCM_MSG: { data: { link: "/reviews" } } }, `${SHOP}/reviews`],
  [{ FCM_MSG: { data: { url: "/a", link: "/b" } } }, `${SHOP}/a`],
  [{ FCM_MSG: { notification: {} } }, INBOX],
  [null, INBOX],
])("a click on a notification that keeps %j opens %s", (kept, address) => {
  expect(clickTarget(kept, SHOP)).toBe(address);
});
