/*
 * Sends moderation decisions and loads the overview of deal alerts, each by naming an operation
 * and the message for a failure.
 */
import { callOperation } from "../platform/operations";
import type { ModerationStep } from "./moderation";

export const sendModeration = (step: ModerationStep) =>
  callOperation("adminModerate", step, {
    fallback: "Could not do that. Try again.",
    isRepeatable: true,
  });

export const loadDealAlerts = () =>
  callOperation(
    "adminDealAlertsOverview",
    {},
    { fallback: "Could not load deal alerts.", isRead: true },
  );
