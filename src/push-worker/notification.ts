import { consolePaths } from "../base/paths";
import { resolveHttpUrl } from "../lib/links";
import { asRecord } from "../lib/records";
import { MAIN_SITE_ORIGIN } from "../platform/settings";

/** The data sent by the back end. All fields are texts and may be missing. */
export type PushData = Partial<Record<"title" | "body" | "tag" | "type" | "url" | "link", string>>;

const ICON = "/icon-192.png";
const STAFF_INBOX = MAIN_SITE_ORIGIN + consolePaths.inbox;

/** Returns the first valid web address or path of this site, as a full address. */
const firstAddress = (origin: string, ...addresses: unknown[]): string =>
  addresses.map((address) => resolveHttpUrl(address, origin)).find(Boolean) ?? STAFF_INBOX;

/** Converts a message to a notification. */
export function notificationFor(data: PushData, origin: string) {
  return {
    title: data.title || "Zemora",
    options: {
      body: data.body || "You have a new notification",
      icon: ICON,
      badge: ICON,
      tag: data.tag || data.type || "zemora-notification",
      renotify: Boolean(data.tag),
      requireInteraction: data.type === "team_alert",
      vibrate: [300, 120, 300, 120, 300],
      data: { url: firstAddress(origin, data.url, data.link) },
    },
  };
}

/**
 * Returns the address to open on a click, from the notification's data. Notifications shown by
 * the platform itself have the whole message under "FCM_MSG".
 */
export function clickTarget(kept: unknown, origin: string): string {
  const { url, FCM_MSG } = asRecord(kept);
  const message = asRecord(asRecord(FCM_MSG).data);
  return firstAddress(origin, url, message.url, message.link);
}
