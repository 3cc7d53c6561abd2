import type { ProxyRequestStatus } from "../../../proxy/request";
import { AMBER, GREEN, GREY, INDIGO } from "../../../staff/kit/pill-colors";

type RequestStatusStyle = {
  label: string;
  bg: string;
  color: string;
  /** Colour of the left edge. */
  edge: string;
};

/** Label and colours of each status. */
export const REQUEST_STATUS_STYLES: Record<ProxyRequestStatus, RequestStatusStyle> = {
  pending_review: { label: "Needs a quote", ...AMBER, edge: "#F59E0B" },
  clarification_requested: {
    label: "Customer asked",
    bg: "#FFE4E6",
    color: "#9F1239",
    edge: "#F43F5E",
  },
  quoted: { label: "Quote sent", ...INDIGO, edge: "#818CF8" },
  accepted: { label: "Accepted", ...GREEN, edge: "#22C55E" },
  declined: { label: "Closed", ...GREY, edge: "#D1D5DB" },
  unavailable: { label: "Sold out", ...GREY, edge: "#D1D5DB" },
};

/** For requests that nobody on the team has opened. */
export const NEW_REQUEST_COLOR = "#2563EB";
