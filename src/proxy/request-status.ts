import type { ProxyRequest, ProxyRequestStatus } from "./request";

/** How customers read where a request stands. */
export const PROXY_REQUEST_STATUS_LABELS: Record<ProxyRequestStatus, string> = {
  pending_review: "Awaiting Zemora Review",
  quoted: "Quote Ready",
  clarification_requested: "Clarification Requested",
  accepted: "Accepted",
  declined: "Declined",
  unavailable: "Item Unavailable",
};

export const PROXY_REQUEST_STATUS_LABELS_BN: Record<ProxyRequestStatus, string> = {
  pending_review: "দাম যাচাই হচ্ছে",
  quoted: "দাম জানানো হয়েছে",
  clarification_requested: "প্রশ্ন করা হয়েছে",
  accepted: "অর্ডার হয়েছে",
  declined: "বন্ধ",
  unavailable: "কেনা যাচ্ছে না",
};

export const REQUEST_STATUS_EXPLANATIONS: Record<ProxyRequestStatus, string> = {
  pending_review:
    "Zemora is checking the price on the shop page. Mercari, Rakuten and Yahoo! Shopping items usually get their price within a minute; other items are priced by the Zemora team. Nothing is charged until you accept.",
  quoted:
    "Zemora has prepared a quote for this request. Review the pricing below, then accept, decline, or ask a question from your quotes list.",
  clarification_requested:
    "A question was sent to Zemora about this quote. Zemora will follow up before a decision is needed.",
  accepted:
    "This quote was accepted and converted into a real order. Track its progress from your orders.",
  declined: "This quote was declined. No order was created from this request.",
  unavailable: "Zemora was unable to source this item. See the note below for details.",
};

export type StepState = "Completed" | "Next" | "Upcoming";

const STEPS = [
  ["Request Received", "The sourcing request has been submitted to Zemora."],
  ["Source Listing Review", "Zemora reviews the submitted marketplace information."],
  ["Quote Preparation", "Available product and pricing details are organized into a quote."],
  [
    "Customer Review",
    "You can review the quote and accept, decline, or ask a question once it is ready.",
  ],
] as const;

/** The step that comes next, from 0; 4 when all are done. */
const NEXT_STEP: Record<ProxyRequestStatus, number> = {
  pending_review: 1,
  quoted: 3,
  clarification_requested: 3,
  accepted: 4,
  declined: 4,
  unavailable: 2,
};

export const requestProgressSteps = ({ status }: Pick<ProxyRequest, "status">) =>
  STEPS.map(([title, text], at) => {
    const next = NEXT_STEP[status] ?? 2;
    const state: StepState = at < next ? "Completed" : at === next ? "Next" : "Upcoming";
    return { title, text, state };
  });
