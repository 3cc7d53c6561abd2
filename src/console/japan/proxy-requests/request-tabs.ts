/*
 * Gives each request filter its tab, with label and count, in the order of `REQUEST_FILTERS`. Tabs
 * for a status take their label from the status styles, so both change together.
 */
import {
  REQUEST_FILTERS,
  type RequestCounts,
  type RequestFilter,
} from "../../../proxy/request-desk";
import { REQUEST_STATUS_STYLES } from "./request-status-styles";

/**
 * A filter without a label here is a type error.
 */
const TAB_LABELS: Record<RequestFilter, string> = {
  waiting: "Waiting for us",
  all: "All",
  new: "New",
  late: "Late",
  pending_review: REQUEST_STATUS_STYLES.pending_review.label,
  clarification_requested: REQUEST_STATUS_STYLES.clarification_requested.label,
  quoted: REQUEST_STATUS_STYLES.quoted.label,
  accepted: REQUEST_STATUS_STYLES.accepted.label,
  declined: REQUEST_STATUS_STYLES.declined.label,
  unavailable: REQUEST_STATUS_STYLES.unavailable.label,
};

export const requestTabs = (counts: RequestCounts) =>
  REQUEST_FILTERS.map((key) => ({ key, label: TAB_LABELS[key], count: counts[key] }));
