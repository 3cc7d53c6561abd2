/*
 * Draws one withdrawal in the staff queue: the amount, where it goes, its status and the buttons
 * that act on it. The withdrawal and the current time come in as props, and the only state kept
 * here is whether the card is unfolded. Staff who can manage get WithdrawalActions wrapped around
 * the copy and details buttons, while others get those two buttons alone. The remaining props pass
 * straight through to WithdrawalActions, so the card itself never closes a withdrawal.
 */
import { useState } from "react";
import { Link } from "react-router";
import type { DeskWithdrawal } from "../../../account/operations";
import { withdrawMethodLabel } from "../../../account/payout-account";
import { consolePaths } from "../../../base/paths";
import { formatTakaRounded as taka } from "../../../lib/money";
import { formatDateTime, timeAgo } from "../../../lib/time-text";
import { Button } from "../../../staff/kit/Button";
import { CopyButton } from "../../../staff/kit/CopyButton";
import { LateBadge } from "../../../staff/kit/LateBadge";
import type { PillStyle } from "../../../staff/kit/order-status";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER, GREEN, GREY } from "../../../staff/kit/pill-colors";
import {
  QUEUE_ACTIONS_CLASS,
  QUEUE_TEXT_CLASS,
  QUEUE_TOGGLE_CLASS,
  QueueCard,
} from "../../../staff/kit/QueueCard";
import { SingleSellerWarning } from "../SingleSellerWarning";
import { type CloseWithdrawal, outcomeOf, WithdrawalActions } from "./WithdrawalActions";

/**
 * The Record type makes the compiler demand a pill for each status in DeskWithdrawal. At run time,
 * a status without an entry falls back to the rejected pill when the card renders.
 */
const PILLS: Record<DeskWithdrawal["status"], PillStyle> = {
  requested: { label: "To send", ...AMBER },
  paid: { label: "Sent", ...GREEN },
  rejected: { label: "Rejected", ...GREY },
  cancelled: { label: "Cancelled by customer", ...GREY },
};

type WithdrawalCardProps = CloseWithdrawal & {
  withdrawal: DeskWithdrawal;
  /**
   * Current time in milliseconds. The late badge and the “asked” text both use it, so they agree
   * with each other.
   */
  now: number;
  canManage: boolean;
  /**
   * Not read by the card. It reaches WithdrawalActions through the rest props.
   */
  isFirst: boolean;
};

/** Destination and status of a withdrawal. */
export function WithdrawalCard({ withdrawal, now, canManage, ...actions }: WithdrawalCardProps) {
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
  const [isOpen, setOpen] = useState(false);
  // False for other methods, which is why the text below spreads bank || []. Empty parts are
  // filtered out before joining: name A, bank B, no branch and routing 12 give “A · B · routing
  // 12”.
  const bank = method === "bank" && [bankName, branch, routing && `routing ${routing}`];
  const more = (
    <>
      <CopyButton text={number}>
        Copy<span className="sr-only"> number</span>
      </CopyButton>
      <Button
        aria-expanded={isOpen}
        onClick={() => setOpen(!isOpen)}
        className={`max-lg:hidden ${QUEUE_TOGGLE_CLASS}`}
      >
        {isOpen ? "Less" : "Details"}
      </Button>
    </>
  );
  // A withdrawal with heldUntilMs above 0 is never passed as folded, whatever isOpen says, so that
  // the warning not to send it stays in view.
  return (
    <QueueCard isPicked={false} isFolded={!isOpen && heldUntilMs === 0} isInItem>
      <div className="flex gap-3">
        <div className={QUEUE_TEXT_CLASS}>
          <div className="flex flex-wrap items-center gap-x-2 gap-y-1">
            <h2 className="text-base text-console-heading tabular-nums">
              {taka(amountBdt)} → {withdrawMethodLabel(method).en}
            </h2>
            <Pill {...(PILLS[status] ?? PILLS.rejected)} />
            {status === "requested" && <LateBadge since={createdAtMs} nowMs={now} />}
          </div>
          <p>
            <b className="text-console-heading tabular-nums">{number}</b>{" "}
            {[name, ...(bank || [])].filter(Boolean).join(" · ")} · asked{" "}
            {timeAgo(createdAtMs, now)}
          </p>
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
      </div>
      {newCustomersShop && (
        <SingleSellerWarning
          found={newCustomersShop}
          reason="New customers have earned them money."
        />
      )}
      {canManage ? (
        <WithdrawalActions withdrawal={withdrawal} {...actions}>
          {more}
        </WithdrawalActions>
      ) : (
        <div className={QUEUE_ACTIONS_CLASS}>{more}</div>
      )}
    </QueueCard>
  );
}
