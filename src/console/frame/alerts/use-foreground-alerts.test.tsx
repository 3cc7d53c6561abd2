/*
 * Runs the hook against a fake messaging service, delivers one message by hand and checks the
 * chime, the notification and the clean-up. The fake onMessage hands the hook's listener to the
 * test, which then plays the part of the push service.
 */
import { renderHook, waitFor } from "@testing-library/react";
import { type MessagePayload, onMessage } from "firebase/messaging";
import { afterEach, expect, test, vi } from "vitest";
import { getWebMessaging } from "../../../platform/messaging";
import { playAlertChime } from "./play-alert-chime";
import { useForegroundAlerts } from "./use-foreground-alerts";

vi.mock("firebase/messaging", () => ({ onMessage: vi.fn() }));
// With spy, the real module stays in place and its calls are recorded.
vi.mock("../../../platform/messaging", { spy: true });
vi.mock("./play-alert-chime", { spy: true });

afterEach(() => vi.unstubAllGlobals());

test("an alert that comes while the console is in front rings, and stays until it is heeded", async () => {
  const showNotification = vi.fn();
  // The hook listens only if the permission state is on, so this must be stubbed before it
  // renders.
  vi.stubGlobal("Notification", { permission: "granted" });
  vi.stubGlobal("navigator", {
    serviceWorker: { getRegistration: async () => ({ showNotification }) },
  });
  const stop = vi.fn();
  let deliver: ((message: MessagePayload) => void) | undefined;
  vi.mocked(getWebMessaging).mockResolvedValue({} as Awaited<ReturnType<typeof getWebMessaging>>);
  vi.mocked(onMessage).mockImplementation((_messaging, listener) => {
    deliver = listener as typeof deliver;
    return stop;
  });

  const { rerender } = renderHook(({ on }) => useForegroundAlerts(on), {
    initialProps: { on: true },
  });
  // The listener is registered only after two awaits in the hook, so it does not exist right after
  // the render.
  await waitFor(() => expect(deliver).toBeDefined());
  const data = { title: "Payment to check", tag: "pay", type: "team_alert", url: "/admin" };
  deliver?.({ data } as unknown as MessagePayload);
  // The chime starts at once, but the notification waits for the service worker's registration.
  await waitFor(() => expect(showNotification).toHaveBeenCalled());
  expect(playAlertChime).toHaveBeenCalledOnce();
  expect(showNotification).toHaveBeenCalledWith(
    "Payment to check",
    expect.objectContaining({ tag: "pay", requireInteraction: true, data: { url: "/admin" } }),
  );

  // Turning the hook off runs the effect's clean-up, which must call the function that onMessage
  // returned.
  rerender({ on: false });
  expect(stop).toHaveBeenCalledOnce();
});
