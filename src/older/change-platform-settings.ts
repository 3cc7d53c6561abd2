import { doc, serverTimestamp, type Transaction } from "firebase/firestore";
import { attempt, type Result } from "../lib/result";
import { auth, db } from "../platform/handles";
import { writeNow } from "../platform/write-now";
import type { EmailTemplate, NotificationConfig, NotificationEventId } from "./notification-events";
import type { ManualExchangeRate, PlatformConfig, SecurityConfig } from "./platform-settings";
import { saveAndLog } from "./save-and-log";

const TAG = "[older settings] save failed:";
const type = "settings_update";

/** What else is stored there stays. */
const mergeInto = (path: string, fields: object) => (write: Transaction) => {
  write.set(doc(db, path), fields, { merge: true });
};

export function savePlatformConfig(config: PlatformConfig): Promise<Result> {
  const { platformFee, minBookingValue, maxBookingValue } = config;
  return saveAndLog(
    mergeInto("settings/platformConfig", { ...config, updatedAt: serverTimestamp() }),
    { tag: TAG, fallback: "Failed to save platform config" },
    {
      type,
      action: "Platform config saved",
      resourceId: "platformConfig",
      details: {
        platformFee,
        minBooking: minBookingValue,
        maxBooking: maxBookingValue,
        autoCancelHrs: config.autoCancelHours,
        maxStrikes: config.maxStrikesBeforeBlock,
      },
    },
  );
}

export const saveSecurityConfig = (config: SecurityConfig): Promise<Result> =>
  saveAndLog(
    mergeInto("settings/securityConfig", { ...config, updatedAt: serverTimestamp() }),
    { tag: TAG, fallback: "Failed to save security config" },
    {
      type,
      action: "Security config saved",
      resourceId: "securityConfig",
      details: {
        requireVerif: config.requireCarrierVerification,
        allowNewCarriers: config.allowNewCarrierRegistrations,
        minTrustScore: config.minTrustScoreToPostTrip,
        blockVpn: config.blockVpnUsers,
      },
    },
  );

export const saveExchangeRate = ({
  jpyToBdt,
  bufferPercent,
}: ManualExchangeRate): Promise<Result> =>
  saveAndLog(
    (write) =>
      write.set(doc(db, "exchangeRates/current"), {
        jpyToBdt,
        bufferPercent,
        updatedAt: serverTimestamp(),
        updatedBy: auth.currentUser?.email || "admin",
      }),
    { tag: TAG, fallback: "Failed to save exchange rate" },
    {
      type,
      action: "Exchange rate updated",
      resourceId: "exchangeRates",
      details: { jpyToBdt, rateBuffer: bufferPercent },
    },
  );

export const saveEmailTemplate = (
  event: NotificationEventId,
  template: EmailTemplate,
): Promise<Result> =>
  saveAndLog(
    mergeInto("settings/emailTemplates", {
      [event]: { ...template, updatedAt: serverTimestamp() },
    }),
    { tag: TAG, fallback: "Failed to save template" },
    { type, action: `Email template updated: ${event}`, resourceId: event },
  );

/** How an event is told is kept at once, and the log doesn't hear of it. */
export const saveNotificationWays = (
  event: NotificationEventId,
  ways: NotificationConfig[NotificationEventId],
): Promise<Result> =>
  attempt(() => writeNow(mergeInto("settings/notificationConfig", { [event]: ways })), {
    tag: TAG,
    fallback: "Failed to save toggle",
  });
