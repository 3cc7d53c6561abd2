/*
 * Translates the site's own events into calls to the analytics service and the advertising pixel.
 * `sendEvent` chooses the calls by the event's name, which also tells TypeScript which fields
 * exist. Amounts pass through two helpers: one leaves an unknown amount out, the other turns it
 * into 0.
 */
import { roundHalfUp } from "../lib/money";
import { ensureAdPixel, trackPixelEvent } from "./ad-pixel";
import { logAnalyticsEvent, startAnalytics } from "./analytics";
import type { BusinessEvent } from "./business-event";

/**
 * Undefined and NaN become 0, and a negative amount is raised to 0.
 */
const bdtValue = (valueBdt: number | undefined): number =>
  Math.max(0, roundHalfUp(Number(valueBdt) || 0));

/** Omits an unknown amount. */
const valueParams = (valueBdt: number | undefined): Record<string, string | number> =>
  valueBdt ? { currency: "BDT", value: bdtValue(valueBdt) } : {};

/** Both services count page visits automatically once started. */
export function startCounting(): void {
  startAnalytics();
  ensureAdPixel();
}

/**
 * Sends an event to the analytics service and the advertising pixel, under each one's standard
 * names.
 */
export function sendEvent(event: BusinessEvent): void {
  // There is no default case, so an event name that is added without a case here is sent nowhere
  // and raises no error.
  switch (event.name) {
    case "quotation_made": {
      // Without an amount this is an empty object, and spreading it adds neither `currency` nor
      // `value`.
      const value = valueParams(event.valueBdt);
      logAnalyticsEvent("generate_lead", {
        ...value,
        lead_source: "quotation",
        items_count: event.items,
      });
      trackPixelEvent("Lead", { ...value, content_category: "quotation" });
      break;
    }
    // Analytics counts this as the same kind of lead as a quotation, and only `lead_source` tells
    // them apart. The pixel gets a different event name.
    case "proxy_request_sent":
      logAnalyticsEvent("generate_lead", {
        lead_source: "proxy_request",
        items_count: event.items,
      });
      trackPixelEvent("SubmitApplication", { content_category: "proxy_request" });
      break;
    case "add_to_cart":
      logAnalyticsEvent("add_to_cart", valueParams(event.valueBdt));
      trackPixelEvent("AddToCart", valueParams(event.valueBdt));
      break;
    case "order_placed": {
      const value = valueParams(event.valueBdt);
      // An order counts only as the start of a checkout. The purchase is counted when a payment is
      // reported, so one sale isn't counted twice.
      logAnalyticsEvent("begin_checkout", { order_kind: event.kind, ...value });
      trackPixelEvent("InitiateCheckout", { content_category: event.kind, ...value });
      break;
    }
    case "payment_reported":
      // For two orders without a known amount, analytics gets just `items_count: 2`, while the
      // pixel gets a value of 0.
      logAnalyticsEvent("purchase", {
        ...valueParams(event.valueBdt),
        items_count: event.orders,
      });
      // The pixel rejects a purchase without an amount.
      trackPixelEvent("Purchase", { currency: "BDT", value: bdtValue(event.valueBdt) });
      break;
    case "order_track":
      // Goes to analytics only. A failed look-up arrives there as -1, which would distort a sum of
      // `found`.
      logAnalyticsEvent("order_track", { mode: event.mode, found: event.found });
      break;
    case "sign_up":
      logAnalyticsEvent("sign_up", { method: event.method });
      trackPixelEvent("CompleteRegistration", { status: true });
      break;
  }
}
