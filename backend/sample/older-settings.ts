/*
 * Provides sample data for the older account and configuration pages: trust fields by user id, and
 * documents for the admin log, settings and exchange rate. Log rows are short tuples that are
 * expanded into full documents, all credited to the owner. Some values appear both in a log row
 * and in the state it describes, so they need to be changed together. Times are counted back from
 * the moment the module loads.
 */
import { HOUR_MS } from "../../src/lib/time";
import { OWNER_EMAILS } from "../../src/platform/settings";
import { type Plain, Time } from "../platform/values";
import { PEOPLE } from "./people";

const hoursAgo = (hours: number): Time => new Time(Date.now() - hours * HOUR_MS);

/** Trust levels from the older account model. */
export const OLDER_TRUST: Record<string, Plain> = {
  [PEOPLE.customer.uid]: { trustLevel: "trusted", trustScore: 90 },
  [PEOPLE.seller.uid]: { role: "carrier", trustLevel: "verified", trustScore: 100 },
  [PEOPLE.otherCustomer.uid]: {
    trustLevel: "warning",
    trustScore: 60,
    strikes: 1,
    adminNotes: "Wasn’t at home for two deliveries.",
  },
  [PEOPLE.suspended.uid]: {
    trustLevel: "blocked",
    trustScore: 20,
    strikes: 3,
    canBook: false,
  },
  [PEOPLE.rejectedApplicant.uid]: { trustLevel: "flagged", strikes: 2, trustScore: 40 },
};

/**
 * The details can be left out and are then stored as null. An empty resourceId is stored as null
 * too.
 */
type Done = [hours: number, type: string, action: string, resourceId: string, details?: Plain];

/**
 * The same limits are in settings/platformConfig, where the keys are minBookingValue and
 * maxBookingValue.
 */
const BOOKING_LIMITS = { platformFee: 0, minBooking: 500, maxBooking: 100_000 };
/**
 * The full bag value is the weight times the rate: 23 × 1,900 = 43,700.
 */
const BAG = { bagWeightKg: 23, perKgRate: 1_900, fullBagValue: 43_700 };
/**
 * Repeats what OLDER_TRUST holds for the suspended user, apart from the score.
 */
const BLOCKED = { canBook: false, trustLevel: "blocked", strikes: 3 };
const CLOSED_OFFICE = 'Broadcast sent: "Our Dhaka office is closed tomorrow"';
const { uid: suspended } = PEOPLE.suspended;

/**
 * Runs from newest to oldest. The position becomes the log id, so a row added at the top renumbers
 * all the others.
 */
const DONE: Done[] = [
  [3, "settings_update", "Platform config saved", "platformConfig", BOOKING_LIMITS],
  [27, "user_update", `User ${suspended} updated`, suspended, BLOCKED],
  [52, "pricing_update", "Weight & size pricing updated", "weightPricing", BAG],
  [432, "broadcast", CLOSED_OFFICE, "sample-0", { count: 16, target: "all" }],
  [624, "settings_update", "Email template updated: deliveryComplete", "deliveryComplete"],
  [960, "settings_update", "Exchange rate updated", "exchangeRates", { jpyToBdt: 0.78 }],
  [9_840, "trip_update", "Trip Tokyo → Dhaka approved", "sample-2"],
  [9_960, "booking_update", "Booking marked as delivered", "sample-5"],
  [10_080, "appeal_approved", "Appeal of a blocked sender approved", ""],
];

/** Settings of the older configuration pages. */
export const olderSettingDocuments: Record<string, Plain> = {
  ...Object.fromEntries(
    DONE.map(([hours, type, action, resourceId, details = null], at) => [
      `adminLogs/sample-${at}`,
      {
        adminId: PEOPLE.owner.uid,
        adminEmail: OWNER_EMAILS[0] ?? PEOPLE.owner.email,
        type,
        action,
        resourceId: resourceId || null,
        details,
        timestamp: hoursAgo(hours),
      },
    ]),
  ),
  "settings/platformConfig": {
    platformFee: 0,
    minBookingValue: 500,
    maxBookingValue: 100_000,
    zemoraWhatsapp: "01811555010",
  },
  "settings/notificationConfig": { newOrder: { email: true, push: false } },
  "exchangeRates/current": {
    jpyToBdt: 0.78,
    bufferPercent: 5,
    updatedAt: hoursAgo(960),
    updatedBy: PEOPLE.owner.email,
  },
  "config/tripCustomerPricing": { camera_lens: { min: 4_500, max: 12_000 } },
};
