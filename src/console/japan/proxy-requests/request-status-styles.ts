import type { ProxyRequestStatus } from "../../../proxy/request";

type RequestStatusStyle = {
  label: string;
  bg: string;
  color: string;
  /** Of the row's left edge. */
  edge: string;
};

/** How staff see where a request stands. */
export const REQUEST_STATUS_STYLES: Record<ProxyRequestStatus, RequestStatusStyle> = {
  pending_review: { label: "Needs a quote", bg: "#FEF3C7", color: "#92400E", edge: "#F59E0B" },
  clarification_requested: {
    label: "Customer asked",
    bg: "#FFE4E6",
    color: "#9F1239",
    edge: "#F43F5E",
  },
  quoted: { label: "Quote sent", bg: "#E0E7FF", color: "#3730A3", edge: "#818CF8" },
  accepted: { label: "Accepted", bg: "#DCFCE7", color: "#166534", edge: "#22C55E" },
  declined: { label: "Closed", bg: "#F3F4F6", color: "#4B5563", edge: "#D1D5DB" },
  unavailable: { label: "Sold out", bg: "#F3F4F6", color: "#4B5563", edge: "#D1D5DB" },
};

/** Of a request that nobody on the team has looked at. */
export const NEW_EDGE = "#2563EB";
