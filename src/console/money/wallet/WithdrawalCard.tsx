import { Link } from "react-router";
import type { DeskWithdrawal } from "../../../account/operations";
import { withdrawMethodLabel } from "../../../account/payout-account";
import { consolePaths } from "../../../base/paths";
import { formatTakaRounded as taka } from "../../../lib/money";
import { formatDateTime } from "../../../lib/time-text";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { CopyButton } from "../../../staff/kit/CopyButton";
import type { PillStyle } from "../../../staff/kit/order-status";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER, GREEN, GREY } from "../../../staff/kit/pill-colors";
import { SingleSellerWarning } from "../SingleSellerWarning";
import { type CloseWithdrawal, WithdrawalActions } from "./WithdrawalActions";

const PILLS: Record<DeskWithdrawal["status"], PillStyle> = {
  requested: { label: "To send", ...AMBER },
  paid: { label: "Sent", ...GREEN },
  rejected: { label: "Rejected", ...GREY },
  cancelled: { label: "Cancelled by customer", ...GREY },
};

type WithdrawalCardProps = CloseWithdrawal & { withdrawal: DeskWithdrawal; canManage: boolean };

/** Destination and status of a withdrawal. */
export function WithdrawalCard({ withdrawal, canManage, ...closing }: WithdrawalCardProps) {
  const {
    uid,
    email,
    amountBdt,
    method,
    account,
    status,
    createdAtMs,
    heldUntilMs,
    newCustomersShop,
  } = withdrawal;
  const { number, name, bankName, branch, routing } = account;
  return (
    <AdminCard className="grid grid-cols-1 gap-3 p-4">
      <div className="flex flex-wrap items-start justify-between gap-x-6 gap-y-2">
        <div className="wrap-anywhere grid min-w-0 gap-1">
          <h2 className="text-console-heading text-lg tabular-nums">
            {taka(amountBdt)} → {withdrawMethodLabel(method).en}
          </h2>
          <p className="flex flex-wrap items-center gap-2">
            <b className="text-console-heading tabular-nums">{number}</b>
            <CopyButton text={number}>
              Copy<span className="sr-only"> number</span>
            </CopyButton>
            {name}
          </p>
          {method === "bank" && (
            <p>
              {bankName} · {branch}
              {routing && ` · routing ${routing}`}
            </p>
          )}
          <p className="text-console-muted">
            Asked {formatDateTime(createdAtMs)}
            {email && ` · ${email}`} ·{" "}
            <Link to={consolePaths.customer(encodeURIComponent(uid))} className="underline">
              customer
            </Link>
          </p>
          {status !== "requested" && <p>{outcomeOf(withdrawal)}</p>}
          {heldUntilMs > 0 && (
            <p className="font-medium text-console-heading">
              Don’t send this any more. Have you sent it already? The customer can use the money
              when you say no, or from {formatDateTime(heldUntilMs)}.
            </p>
          )}
        </div>
        <Pill {...(PILLS[status] ?? PILLS.rejected)} />
      </div>
      {newCustomersShop && (
        <SingleSellerWarning
          found={newCustomersShop}
          reason="New customers have earned them money."
        />
      )}
      {canManage && <WithdrawalActions withdrawal={withdrawal} {...closing} />}
    </AdminCard>
  );
}

const outcomeOf = ({ status, doneAtMs, doneBy, refTrx, reason }: DeskWithdrawal): string =>
  status === "paid"
    ? `Sent ${formatDateTime(doneAtMs)} by ${doneBy} · TrxID ${refTrx}`
    : [formatDateTime(doneAtMs), reason].filter(Boolean).join(" · ");
