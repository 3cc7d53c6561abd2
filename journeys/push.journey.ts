/*
 * Delivers push messages to the real service worker through the browser's debugging protocol,
 * without a push service. With a page in front, the message must reach that page; with no page
 * open, it must become a notification whose click opens the right address. The order matters: the
 * worker has to be active and its registration known before a message is delivered, and the site's
 * page must be gone before the second half.
 */
import { findWholeChromium } from "../tools/chromium.mjs";
import { expect, test } from "./zemora";

test.use({ launchOptions: { executablePath: findWholeChromium() } });

// Globals of the service worker, for the functions that run there.
declare const registration: ServiceWorkerRegistration;
declare const clients: {
  matchAll: (options: object) => Promise<unknown[]>;
  openWindow: (url: string) => Promise<null>;
};

test("a push message shows while the site is not in front, and leads to its page", async ({
  page,
  context,
  baseURL,
}) => {
  await context.grantPermissions(["notifications"], { origin: baseURL });
  await page.goto("/sign-in");
  // Begins to listen before the registration, which could otherwise start the worker unnoticed.
  const started = context.waitForEvent("serviceworker");
  await page.evaluate(async () => {
    await navigator.serviceWorker.register("/firebase-messaging-sw.js");
    await navigator.serviceWorker.ready;
  });
  const worker = await started;

  const browser = await context.newCDPSession(page);
  // The listener must be there before `ServiceWorker.enable`, which sets off these events. A
  // promise settles once, so the first registration counts and later ones change nothing.
  const registrationId = new Promise<string>((resolve) => {
    browser.on("ServiceWorker.workerRegistrationUpdated", ({ registrations }) => {
      for (const registration of registrations) resolve(registration.registrationId);
    });
  });
  await browser.send("ServiceWorker.enable");
  // The fields travel inside an outer `data`, and arrive there at the listener below as
  // `data.data.title`.
  const deliver = async (data: Record<string, string>) =>
    browser.send("ServiceWorker.deliverPushMessage", {
      origin: baseURL ?? "",
      registrationId: await registrationId,
      data: JSON.stringify({ data }),
    });

  const heard = await page.evaluateHandle(() => {
    const message = new Promise<string>((resolve) => {
      const hear = ({ data }: MessageEvent) => resolve(data.data.title);
      navigator.serviceWorker.addEventListener("message", hear);
    });
    // The promise is wrapped in an object. Returned bare, it would be awaited here, before the
    // message is sent.
    return { message };
  });
  await deliver({ title: "In front", tag: "front" });
  expect(await heard.evaluate(({ message }) => message)).toBe("In front");

  await page.goto("about:blank");
  const pages = () =>
    worker.evaluate(
      async () => (await clients.matchAll({ type: "window", includeUncontrolled: true })).length,
    );
  // The worker may still list the old page for a moment.
  await expect.poll(pages).toBe(0);

  // Chromium loses a notification for good when somebody asks for the list while it is being shown.
  const shown = await worker.evaluateHandle(() => {
    // Bound, because the method needs its registration as `this` when called on its own.
    const show = registration.showNotification.bind(registration);
    const titles: string[] = [];
    const both = new Promise<string[]>((resolve) => {
      registration.showNotification = async (title, options) => {
        await show(title, options);
        // `push` returns the new length, so the second notification settles the promise. Sorting
        // makes the order of arrival irrelevant.
        if (titles.push(title) === 2) resolve(titles.sort());
      };
    });
    return { both };
  });
  await deliver({ title: "Order sent", tag: "order", url: "/track-order" });
  await deliver({ title: "Trap", tag: "trap", url: "javascript:alert(1)" });
  expect(await shown.evaluate(({ both }) => both)).toEqual(["Order sent", "Trap"]);

  // A simulated click can't open a window. So the worker returns the addresses it would open.
  const opened = await worker.evaluate(async () => {
    const addresses: string[] = [];
    clients.openWindow = async (url) => {
      addresses.push(url);
      return null;
    };
    for (const notification of await registration.getNotifications()) {
      const click = new Event("notificationclick");
      // A plain event has neither a notification nor `waitUntil`, so both are added for the
      // worker's handler.
      dispatchEvent(Object.assign(click, { notification, waitUntil: () => {} }));
    }
    // The added `waitUntil` waits for nothing, so this looks every 20 ms until both addresses are
    // in.
    while (addresses.length < 2) await new Promise((resolve) => setTimeout(resolve, 20));
    return addresses.sort();
  });
  // The script address of "Trap" must not be opened; its click leads to the inbox.
  expect(opened).toEqual([`${baseURL}/admin/inbox`, `${baseURL}/track-order`]);
});
