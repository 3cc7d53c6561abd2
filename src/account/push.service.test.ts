/*
 * Checks how push tokens reach an account and where a tapped notification leads, against a
 * simulated backend and phone app. Tests seed or remove `users/{uid}` records directly in the
 * store, call the functions of push.ts, and read the record back. Saving needs a signed-in user
 * whose uid matches the record, so each of these tests signs in first.
 */
import { waitFor } from "@testing-library/react";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { auth } from "../platform/handles";
import { simulatePhoneApp } from "../platform/simulate-phone-app";
import { notificationTarget, registerNativePush, saveDeviceToken } from "./push";

const accountOf = (uid: string) => backend.store.get(`users/${uid}`);
const setAccount = (uid: string) =>
  backend.store.write((batch) => batch.set(`users/${uid}`, { email: `${uid}@example.com` }));

async function signIn(uid: string) {
  const email = `${uid}@example.com`;
  await backend.accounts.create({ uid, email, password: "secret" });
  await signInWithEmailAndPassword(auth, email, "secret");
}

let warnings: ReturnType<typeof vi.spyOn>;

// The warning is captured as well as silenced, because a failed save shows its cause only there.
beforeEach(() => {
  warnings = vi.spyOn(console, "warn").mockImplementation(() => {});
});
afterEach(() => signOut(auth));

test("each device's token is kept with the account", async () => {
  await signIn("mina");
  setAccount("mina");
  expect(await saveDeviceToken("mina", "a:b-c.d", "web", "x".repeat(200))).toBe(true);
  expect(await saveDeviceToken("mina", "second", "android")).toBe(true);
  expect(accountOf("mina")).toMatchObject({
    email: "mina@example.com",
    fcmTokens: {
      "a:b-c.d": { platform: "web", ua: "x".repeat(120) },
      second: { platform: "android", at: expect.any(Number) },
    },
  });
  // The first user is still signed in here, so writing to another user's record is denied. That
  // isn't "not-found", so saveDeviceToken gives up without a retry.
  setAccount("rafi");
  expect(await saveDeviceToken("rafi", "third", "web")).toBe(false);
  expect(warnings).toHaveBeenCalledWith(
    "[push] could not save the device token",
    "permission-denied",
  );
});

/** Makes the pauses between attempts a hundred times shorter. */
function hurry(onPause = () => {}) {
  // Taken before the spy is installed; otherwise `faster` would call itself without end.
  const wait = globalThis.setTimeout;
  const faster = (run: () => void, ms = 0) => {
    // 1_500 has to equal PAUSE_MS in push.ts. Only those pauses are shortened, to 15 ms, while
    // other timers keep their length.
    if (ms === 1_500) onPause();
    return wait(run, ms === 1_500 ? 15 : ms);
  };
  vi.spyOn(globalThis, "setTimeout").mockImplementation(faster as typeof setTimeout);
}

test("an account record that is still on its way is waited for", async () => {
  await signIn("late");
  // The record appears when the first pause begins, so the second attempt finds it.
  hurry(() => setAccount("late"));
  expect(await saveDeviceToken("late", "token", "web")).toBe(true);
  expect(accountOf("late")).toMatchObject({ email: "late@example.com", fcmTokens: { token: {} } });
});

test("one that never comes is begun with the token", async () => {
  await signIn("never");
  // With the record surely gone, all four updates fail and the merging write after the fourth
  // pause creates it. Unshortened, those pauses would take 6 seconds.
  backend.store.write((batch) => batch.delete("users/never"));
  hurry();
  expect(await saveDeviceToken("never", "token", "web")).toBe(true);
  expect(accountOf("never")).toEqual({
    fcmTokens: { token: { platform: "web", at: expect.any(Number) } },
    lastTokenUpdate: expect.anything(),
  });
});

test("the phone app registers, keeps its token and opens what a notification points to", async () => {
  await signIn("phone");
  setAccount("phone");
  const channels: string[] = [];
  let registrations = 0;
  let receive = "denied";
  const phone = simulatePhoneApp({
    PushNotifications: {
      requestPermissions: () => ({ receive }),
      createChannel: ({ id }: { id: string }) => channels.push(id),
      register: () => {
        registrations++;
      },
    },
  });

  await registerNativePush();
  // Without permission the function returns before it creates channels or registers.
  expect([registrations, channels]).toEqual([0, []]);
  receive = "granted";
  await registerNativePush();
  await registerNativePush();
  // Each call registers again, but the channels are created once, since the preparation is kept
  // between calls.
  expect([registrations, channels]).toEqual([2, ["zemora_default", "zemora_team"]]);

  phone.emit("PushNotifications", "registration", { value: "phone-token" });
  // The listener doesn't wait for the save, so the test has to poll for the token.
  await waitFor(() =>
    expect(accountOf("phone")).toMatchObject({
      fcmTokens: { "phone-token": { platform: "android" } },
    }),
  );
  phone.leave();
  // Permission is still granted, so only the missing plug-in can stop this call.
  await registerNativePush();
  expect(registrations).toBe(2);
});

// An address on this site loses its origin and fragment, so `#top` is dropped and `?id=1` stays.
// Other websites keep the full address, and whatever isn't an http address gives null.
test.each([
  [`${location.origin}/account/orders?id=1#top`, "/account/orders?id=1"],
  ["/account", "/account"],
  ["https://www.example.com/x", "https://www.example.com/x"],
  ["javascript:alert(1)", null],
  ["", null],
  [undefined, null],
])("a tapped notification with %j leads to %s", (address, target) => {
  expect(notificationTarget(address)).toBe(target);
});
