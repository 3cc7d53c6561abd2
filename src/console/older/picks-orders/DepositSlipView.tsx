/*
 * Shows the deposit slip of an order, either as a link to its stored address or as a small picture
 * loaded from its storage path. `slipUrl` takes precedence: if it is set, no path is handed to the
 * request.
 */
import { useEffect } from "react";
import { attempt, messageOr } from "../../../lib/result";
import { loadSlipObjectUrl } from "../../../older/picks/deposit-slip";
import type { PicksOrder } from "../../../older/picks/picks-order";
import { useRequest } from "../../../platform/use-request";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { Problem } from "../../../widgets/FormError";

const readSlip = (path: string) =>
  attempt(() => loadSlipObjectUrl(path), {
    tag: "[picks orders] slip could not be loaded:",
    fallback: messageOr("Could not load slip."),
  });

/** The customer's picture of a bank deposit. */
export function DepositSlipView({ order }: { order: PicksOrder }) {
  const { slipUrl, slipPath } = order;
  const slip = useRequest(slipUrl ? null : slipPath, readSlip);
  // An object URL keeps the picture in memory until it is revoked. The cleanup does that when
  // another URL takes its place or the view unmounts.
  useEffect(() => () => URL.revokeObjectURL(slip.value ?? ""), [slip.value]);

  if (slipUrl) {
    return (
      <ExternalLink href={slipUrl} className="underline">
        View deposit slip (legacy link) ↗
      </ExternalLink>
    );
  }
  if (!slipPath) return "No slip uploaded.";
  if (slip.loading) return "Loading slip…";
  // Loading is over here, so a missing value means that the request failed, and its reason is
  // shown.
  if (!slip.value) return <Problem text={slip.reason} />;
  return (
    <a href={slip.value} target="_blank" rel="noopener noreferrer" className="inline-block">
      <img
        src={slip.value}
        alt="Deposit slip"
        className="size-32 rounded-card border border-line object-cover"
      />
    </a>
  );
}
