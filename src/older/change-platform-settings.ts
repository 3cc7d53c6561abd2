/*
 * Saves the older settings pages' forms, one function for each kind of setting. Most of them hand
 * `saveSettingsAndLog` a document path, a reader, the edit and a function that describes the
 * change for the log. The notification channels go through `saveEdit` inside `attempt` instead and
 * leave no log entry. All of them resolve to a `Result`, with a fallback message for the failure.
 */
import { doc } from "firebase/firestore";
import type { Edit } from "../lib/record-edit";
import { attempt, type Result } from "../lib/result";
import { auth, db } from "../platform/handles";
import { saveEdit } from "../platform/save-edit";
import {
  type EmailTemplate,
  type NotificationConfig,
  type NotificationEventId,
  readEmailTemplates,
  readNotificationConfig,
} from "./notification-events";
import {
  type ManualExchangeRate,
  type PlatformConfig,
  readManualExchangeRate,
  readPlatformConfig,
  readSecurityConfig,
  type SecurityConfig,
} from "./platform-settings";
import { saveSettingsAndLog } from "./save-and-log";

const TAG = "[older settings] save failed:";
const type = "settings_update";

/**
 * The log's `details` have keys of their own, such as `minBooking` for `minBookingValue`. When a
 * setting is renamed, keep these keys, or older and newer entries can no longer be compared.
 */
export const savePlatformConfig = (edit: Edit<PlatformConfig>): Promise<Result> =>
  saveSettingsAndLog(
    { path: "settings/platformConfig", read: readPlatformConfig },
    edit,
    { tag: TAG, fallback: "Failed to save platform config" },
    ({ platformFee, minBookingValue, maxBookingValue, ...config }) => ({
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
    }),
  );

/**
 * Only the four settings listed in `details` are described in the log. A new one has to be added
 * there by hand to show up.
 */
export const saveSecurityConfig = (edit: Edit<SecurityConfig>): Promise<Result> =>
  saveSettingsAndLog(
    { path: "settings/securityConfig", read: readSecurityConfig },
    edit,
    { tag: TAG, fallback: "Failed to save security config" },
    (config) => ({
      type,
      action: "Security config saved",
      resourceId: "securityConfig",
      details: {
        requireVerif: config.requireCarrierVerification,
        allowNewCarriers: config.allowNewCarrierRegistrations,
        minTrustScore: config.minTrustScoreToPostTrip,
        blockVpn: config.blockVpnUsers,
      },
    }),
  );

/**
 * `currentUser` is read at each save, not when the module loads, because it is null until somebody
 * is signed in. Without a user or an e-mail address, `admin` is recorded.
 */
export const saveExchangeRate = (edit: Edit<ManualExchangeRate>): Promise<Result> =>
  saveSettingsAndLog(
    {
      path: "exchangeRates/current",
      read: readManualExchangeRate,
      updatedBy: auth.currentUser?.email || "admin",
    },
    edit,
    { tag: TAG, fallback: "Failed to save exchange rate" },
    ({ jpyToBdt, bufferPercent }) => ({
      type,
      action: "Exchange rate updated",
      resourceId: "exchangeRates",
      details: { jpyToBdt, rateBuffer: bufferPercent },
    }),
  );

/**
 * The document holds the templates of all events under their ids, so the edit of one is wrapped to
 * the same shape: `was` and `now` each become an object with `event` as the single key. The log
 * entry names the event but not the changed text.
 */
export const saveEmailTemplate = (
  event: NotificationEventId,
  edit: Edit<EmailTemplate>,
): Promise<Result> =>
  saveSettingsAndLog(
    {
      path: "settings/emailTemplates",
      read: readEmailTemplates,
      // Saves only the changed template. The others keep using the standard texts.
      write: (templates) => ({ [event]: templates[event] }),
    },
    { was: { [event]: edit.was }, now: { [event]: edit.now } },
    { tag: TAG, fallback: "Failed to save template" },
    () => ({ type, action: `Email template updated: ${event}`, resourceId: event }),
  );

/** Saves the notification channels of an event. These changes are not logged. */
export const saveNotificationWays = (edit: Edit<NotificationConfig>): Promise<Result> =>
  attempt(
    () =>
      saveEdit(
        {
          record: doc(db, "settings/notificationConfig"),
          // Firestore's `data()` gives undefined for a document that doesn't exist, so the reader
          // has to accept that.
          read: (document) => readNotificationConfig(document.data()),
          write: (changes) => changes,
          mayBeNew: true,
        },
        edit,
      ),
    { tag: TAG, fallback: "Failed to save toggle" },
  );
