/*
 * Tests turning on push alerts against a simulated browser and a test back end with real sign-in.
 * Before each test a new account is created and signed in; afterwards the globals, the local
 * storage and the session are reset. The first test goes through the refusals in the order in
 * which the code checks for them, and the second follows a token from the first save to its
 * renewal.
 */
import { renderHook } from "@testing-library/react";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { getToken } from "firebase/messaging";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { auth } from "../platform/handles";
import { getWebMessaging } from "../platform/messaging";
import { getAlertPermissionState, turnOnAlerts, useAlertTokenRefresh } from "./device-alerts";

vi.mock("firebase/messaging", () => ({ getToken: vi.fn() }));
// With `spy`, the real function runs until a test replaces its result. The first test relies on
// that to reach the refusal for browsers without push messages.
vi.mock("../platform/messaging", { spy: true });

/** Simulates a browser's notifications, and the user's answer to the permission request. */
function browser(answer: NotificationPermission) {
  // An object that can change, because a real browser's `permission` also changes once the user
  // has answered.
  const notifications = {
    permission: "default" as NotificationPermission,
    async requestPermission() {
      notifications.permission = answer;
      return answer;
    },
  };
  const registration = {};
  const serviceWorker = { register: vi.fn(), ready: Promise.resolve(registration) };
  vi.stubGlobal("Notification", notifications);
  vi.stubGlobal("navigator", { userAgent: "Test browser", serviceWorker });
  return serviceWorker;
}

const refused = (reason: string) => ({ ok: false, reason });

// The random address gives each test its own account, and the user's document exists before the
// token is stored in it.
beforeEach(async () => {
  const email = `${crypto.randomUUID()}@example.com`;
  const uid = email.slice(0, 8);
  await backend.accounts.create({ uid, email, password: "secret" });
  backend.store.write((batch) => batch.set(`users/${uid}`, { email }));
  await signInWithEmailAndPassword(auth, email, "secret");
});
afterEach(async () => {
  vi.unstubAllGlobals();
  // Removes the note of the last saved token, which would otherwise outlive the test.
  localStorage.clear();
  await signOut(auth);
});

test("the switch says why it can't be turned on", async () => {
  // No browser is simulated yet, so `Notification` is missing.
  expect(getAlertPermissionState()).toBe("unsupported");
  expect(await turnOnAlerts()).toMatchObject({
    reason: { en: expect.stringMatching(/^This browser cannot show alerts\. On iPhone/) },
  });
  browser("denied");
  expect(getAlertPermissionState()).toBe("off");
  expect(await turnOnAlerts()).toEqual(
    refused(
      "Alerts are blocked for localhost. Allow notifications in the browser settings, then try again.",
    ),
  );
  expect(getAlertPermissionState()).toBe("blocked");
  browser("granted");
  expect(await turnOnAlerts()).toEqual(refused("This browser cannot get push alerts."));
  expect(getAlertPermissionState()).toBe("on");
  await signOut(auth);
  expect(await turnOnAlerts()).toEqual(refused("Sign in first."));
});

test("turning it on keeps this browser's token, and renews it a day later", async () => {
  const worker = browser("granted");
  vi.mocked(getWebMessaging).mockResolvedValue({} as Awaited<ReturnType<typeof getWebMessaging>>);
  // An empty token for one call only; the next call gets "token-1".
  vi.mocked(getToken).mockResolvedValueOnce("");
  expect(await turnOnAlerts()).toEqual(refused("Could not turn alerts on. Try again."));

  vi.mocked(getToken).mockResolvedValue("token-1");
  expect(await turnOnAlerts()).toEqual({ ok: true });
  expect(worker.register).toHaveBeenCalledWith("/firebase-messaging-sw.js");
  const uid = auth.currentUser?.uid ?? "";
  expect(backend.store.get(`users/${uid}`)).toMatchObject({
    fcmTokens: { "token-1": { platform: "web", ua: "Test browser" } },
  });

  vi.mocked(getToken).mockClear();
  // Only these three are faked, so that other asynchronous work goes on as usual.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "Date"] });
  const open = () => {
    const { unmount } = renderHook(() => useAlertTokenRefresh(uid));
    vi.advanceTimersByTime(3_000);
    unmount();
  };
  // The token was saved a moment ago, so this visit must not ask for another. The next one is a
  // full day later and must. A single call in total proves both.
  open();
  vi.setSystemTime(Date.now() + 86_400_000);
  open();
  vi.useRealTimers();
  // The renewal goes on after the timer has fired, so the test has to wait for the call, with real
  // timers again.
  await expect.poll(() => getToken).toHaveBeenCalledTimes(1);
});
