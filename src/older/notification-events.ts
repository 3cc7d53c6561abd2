/*
 * Defines the notification events with their default channels and texts, and reads stored settings
 * over them. Both readers come from forEachEvent, which visits the known events and lets a stored
 * value replace a default only if it has the right type. The result therefore has an entry for
 * every event.
 */
import { asRecord } from "../lib/records";

type NotificationEvent = {
  label: string;
  description: string;
  email: boolean;
  push: boolean;
  subject: string;
  body: string;
};

/** The e-mails and push messages of the older settings, with their default values. */
export const NOTIFICATION_EVENTS = {
  newOrder: {
    label: "New Order",
    description: "Admin alert when a buyer places a Zem Shop or Zem Auction order",
    email: true,
    push: true,
    subject: "New order {order_id}",
    body: "A new order {order_id} is waiting for payment confirmation.",
  },
  paymentConfirmed: {
    label: "Payment Confirmed",
    description: "Sent to the buyer and seller when Zemora confirms a payment",
    email: true,
    push: true,
    subject: "Payment confirmed for {order_id}",
    body: "We have received your payment for {order_id}. The seller is now preparing it.",
  },
  newProxyRequest: {
    label: "New Zem Proxy Request",
    description: "Admin alert when a buyer sends a product link to quote",
    email: true,
    push: true,
    subject: "New Zem Proxy request",
    body: "A new Zem Proxy request is waiting for a quote.",
  },
  newSellerApplication: {
    label: "New Seller Application",
    description: "Admin alert when someone applies to sell on Zemora",
    email: true,
    push: false,
    subject: "New seller application",
    body: "A new seller application is waiting for review.",
  },
  deliveryComplete: {
    label: "Delivery Complete",
    description: "Sent when an order is delivered",
    email: true,
    push: true,
    subject: "Delivered — {order_id}",
    body: "Your order {order_id} has been delivered. Thank you for shopping with Zemora!",
  },
} satisfies Record<string, NotificationEvent>;

/**
 * Derived from the object, so a new event there extends this type and both readers.
 */
export type NotificationEventId = keyof typeof NOTIFICATION_EVENTS;

/**
 * Object.keys is typed as plain strings; the cast holds because the object is a constant with
 * exactly these keys.
 */
export const NOTIFICATION_EVENT_IDS = Object.keys(NOTIFICATION_EVENTS) as NotificationEventId[];

/**
 * Takes the reading of one event and returns a reader for the whole stored document. Stored keys
 * that aren't known events are dropped. For example, { newOrder: { push: false }, old: {} } gives
 * newOrder with email true and push false, and no old.
 */
const forEachEvent =
  <T>(read: (event: NotificationEvent, stored: Record<string, unknown>) => T) =>
  (stored: unknown) =>
    Object.fromEntries(
      NOTIFICATION_EVENT_IDS.map((id) => [
        id,
        read(NOTIFICATION_EVENTS[id], asRecord(asRecord(stored)[id])),
      ]),
    ) as Record<NotificationEventId, T>;

/**
 * Checks the type instead of using ||, since a stored false must win over a default of true.
 */
const flagOr = (stored: unknown, standard: boolean): boolean =>
  typeof stored === "boolean" ? stored : standard;

/** `settings/notificationConfig`: the channels of each event. */
export const readNotificationConfig = forEachEvent((event, { email, push }) => ({
  email: flagOr(email, event.email),
  push: flagOr(push, event.push),
}));

export type NotificationConfig = ReturnType<typeof readNotificationConfig>;

/**
 * An empty string is a stored text too, so a subject that was cleared stays empty.
 */
const textOr = (stored: unknown, standard: string): string =>
  typeof stored === "string" ? stored : standard;

/** `settings/emailTemplates`: the e-mail text of each event. */
export const readEmailTemplates = forEachEvent((event, { subject, body }) => ({
  subject: textOr(subject, event.subject),
  body: textOr(body, event.body),
}));

export type EmailTemplate = ReturnType<typeof readEmailTemplates>[NotificationEventId];
