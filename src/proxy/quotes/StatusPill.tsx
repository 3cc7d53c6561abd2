/*
 * Draws a request's status as a small colored label. A status outside the tables still gets a
 * pill, with the tone of pending_review and its raw text as the label.
 */
import { useLang } from "../../base/lang";
import { ownValue } from "../../lib/records";
import type { ProxyRequestStatus } from "../request";
import { PROXY_REQUEST_STATUS_LABELS } from "../request-status";

/**
 * The Record type makes a new status need a tone here; declined shares the muted one of
 * pending_review.
 */
const TONES: Record<ProxyRequestStatus, string> = {
  pending_review: "bg-alt text-muted ring-line-strong",
  quoted: "bg-proxy-tint text-proxy-ink ring-proxy-line",
  clarification_requested: "bg-warning-tint text-warning ring-warning-line",
  accepted: "bg-success-tint text-success ring-success-line",
  declined: "bg-alt text-muted ring-line-strong",
  unavailable: "bg-live-tint text-live ring-live-line",
};

export function StatusPill({ status }: { status: ProxyRequestStatus }) {
  const { say } = useLang();
  return (
    <span
      className={`inline-block rounded-full px-2.5 py-0.5 font-semibold text-sm ring-1 ring-inset ${ownValue(TONES, status) ?? TONES.pending_review}`}
    >
      {say(ownValue(PROXY_REQUEST_STATUS_LABELS, status) ?? status)}
    </span>
  );
}
