/*
 * Follows push messages from a write in the store to the devices, with a local server in place of
 * the push service. Writing a notice or an alert sets off a trigger, which calls `pushTo` after
 * the commit, so the tests poll for the outcome. The tests build on each other: they share the
 * store, the list `sent` and the last refusal that `pushProblem` reports.
 */
import { afterAll, expect, test, vi } from "vitest";
import { asRecord, asText } from "../../src/lib/records";
import { parseFields, readText, sendJson } from "../http";
import { notify } from "../operations/account/notifications";
import { alertMember } from "../operations/staff/alert-staff";
import { serve } from "../testing/serve";
import { openShop } from "../testing/shop";
import { pushProblem } from "./push";

let isOff = false;
const sent: Record<string, unknown>[] = [];
const service = await serve({
  matches: (path) => path === "/local/push-messages",
  async handle({ request, response }) {
    const message = asRecord(parseFields(await readText(request)).message);
    sent.push(message);
    const details = [{ errorCode: "UNREGISTERED" }];
    // Carries no error code, so `pushTo` reports a refusal and keeps the device. The code in the
    // 404 below makes it forget the device instead.
    if (isOff) return sendJson(response, { error: { message: "The API is disabled." } }, 403);
    if (asText(message.token).startsWith("gone")) sendJson(response, { error: { details } }, 404);
    else sendJson(response, { name: "sent" });
  },
});
vi.stubEnv("ZEMORA_ORIGIN", `http://127.0.0.1:${service.port}`);
const shop = openShop({
  "users/mina": {
    fcmTokens: {
      "browser:1": { platform: "web" },
      "phone:1": { platform: "android" },
      "gone:1": { platform: "web" },
    },
  },
});
afterAll(() => {
  vi.unstubAllEnvs();
  service.stop();
  shop.close();
});

const messageTo = (token: string) => sent.find((message) => message.token === token);

test("a notice reaches all devices of its owner, and devices that are gone are forgotten", async () => {
  const news = { en: "Your order is on its way.", bn: "আপনার অর্ডার আসছে।" };
  shop.store.write((batch) =>
    notify(batch, {
      userId: "mina",
      type: "proxy_quote_ready",
      body: news,
      link: "/account/orders",
    }),
  );
  const tokens = () => Object.keys(asRecord(shop.store.get("users/mina")?.fcmTokens));
  // The device is removed only after the answers for all three have come in.
  await expect.poll(tokens).toEqual(["browser:1", "phone:1"]);
  // Browsers draw the message themselves, and would show it twice with a notification.
  expect(messageTo("browser:1")).toMatchObject({
    data: { body: news.en, type: "proxy_quote_ready", url: "/account/orders" },
  });
  expect(messageTo("browser:1")).not.toHaveProperty("notification");
  expect(messageTo("phone:1")).toMatchObject({
    notification: { body: news.en },
    android: { notification: { channel_id: "zemora_default" } },
  });
});

test("an alert reaches the member whom it is for, and nobody if its write is undone", async () => {
  // `messageTo` finds the oldest match, so a message from the test before would hide the new one.
  sent.length = 0;
  const alert = { title: "New message", body: "From Rafi", link: "/admin/inbox", tag: "chat-1" };
  const undone = () =>
    shop.store.together(() => {
      // The error below undoes this write, so the trigger no longer finds the alert in the store
      // and sends nothing.
      alertMember(shop.store, "mina", { ...alert, tag: "chat-2" });
      throw new Error("undone");
    });
  expect(undone).toThrow("undone");
  alertMember(shop.store, "mina", alert);
  // Two, not three, because the first test has made the store forget `gone:1`.
  await expect.poll(() => sent.length).toBe(2);
  expect(messageTo("phone:1")).toMatchObject({
    data: { type: "team_alert", tag: "chat-1", url: "/admin/inbox" },
    android: { notification: { channel_id: "zemora_team" } },
  });
});

test("the owners see why messages are refused, until one is sent again", async () => {
  // Keeps the expected failure out of the test's output, as `pushTo` throws when a message is
  // refused.
  vi.spyOn(console, "error").mockImplementation(() => {});
  const alert = { title: "New message", body: "", link: "/admin", tag: "chat-3" };
  isOff = true;
  alertMember(shop.store, "mina", alert);
  await expect.poll(pushProblem).toBe("The last one was refused: The API is disabled.");
  isOff = false;
  // A round without refusals empties the stored reason.
  alertMember(shop.store, "mina", { ...alert, tag: "chat-4" });
  await expect.poll(pushProblem).toBe("");
});
