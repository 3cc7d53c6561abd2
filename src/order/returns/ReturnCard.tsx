import type { ReactNode } from "react";
import { Link } from "react-router";
import { consolePaths, sellerPaths } from "../../base/paths";
import { formatTakaRounded as taka } from "../../lib/money";
import { ownValue } from "../../lib/records";
import type { Bilingual } from "../../lib/sentence";
import { formatDateTime } from "../../lib/time-text";
import { PhotoStrip } from "../../widgets/PhotoStrip";
import { orderShortRef } from "../order-ref";
import {
  isReturnOpen,
  RETURN_REASON_LABELS,
  RETURN_STATUS_LABELS,
  type ReturnRequest,
} from "../return-request";
import {
  isSellerAnswerOverdue,
  SELLER_RETURN_ANSWER_DAYS,
  sellerAnswerDueAt,
} from "../return-window";

type ReturnCardProps = {
  request: ReturnRequest;
  /** The time from which the seller's remaining days are calculated. */
  now: number;
  /** Buttons or a form below the details. */
  actions?: ReactNode;
  /** The names of buyer and seller, for staff. */
  parties?: string;
};

const PARTIES: Record<string, string> = { buyer: "Buyer", seller: "Seller", admin: "Zemora" };

const labelOf = (labels: Record<string, Bilingual>, key: string): string =>
  ownValue(labels, key)?.en ?? key;

const dateOf = (ms: number): string => (ms ? formatDateTime(ms) : "");

/** The details and progress of a return, for staff and sellers. */
export function ReturnCard({ request, now, actions, parties }: ReturnCardProps) {
  const { orderId, itemTitle, quantity, amountBdt, walletBdt } = request;
  const { status, createdAt, reason, details, photos, history } = request;
  const isOpen = isReturnOpen(status);
  const facts = [
    `${quantity} ×`,
    taka(amountBdt),
    walletBdt > 0 && `${taka(walletBdt)} to the Zem Wallet`,
    `asked ${dateOf(createdAt)}`,
    parties,
  ].filter(Boolean);

  return (
    <article
      className={`wrap-anywhere grid grid-cols-1 gap-3 rounded-card border bg-white p-4 text-sm ${isOpen ? "border-warning-line" : "border-line"}`}
    >
      <div className="flex flex-wrap items-start justify-between gap-x-4 gap-y-2">
        <div className="min-w-0 grow basis-60">
          <h2 className="text-base">{itemTitle || "Item"}</h2>
          <p className="text-muted">
            <Link
              to={parties ? consolePaths.order(orderId) : sellerPaths.order(orderId)}
              className="underline"
            >
              Order {orderShortRef(orderId)}
            </Link>
            {` · ${facts.join(" · ")}`}
          </p>
        </div>
        <span
          className={`rounded-full border px-2.5 py-0.5 font-semibold text-xs ${isOpen ? "border-warning-line bg-warning-tint text-warning" : "border-line bg-alt text-muted"}`}
        >
          {labelOf(RETURN_STATUS_LABELS, status)}
        </span>
      </div>
      {status === "requested" && (
        <SellerDeadline createdAt={createdAt} now={now} isOwn={!parties} />
      )}
      <div className="grid grid-cols-1 gap-2 rounded-card bg-alt p-3">
        <b>{labelOf(RETURN_REASON_LABELS, reason)}</b>
        <p className="whitespace-pre-line">{details}</p>
        <PhotoStrip photos={photos} name="Buyer's photos" />
      </div>
      {history.length > 1 && (
        <ul className="grid gap-1 text-muted">
          {history.slice(1).map(({ by, status: reached, at, note }) => (
            <li key={`${at} ${reached}`}>
              {ownValue(PARTIES, by) ?? by} → {labelOf(RETURN_STATUS_LABELS, reached)}
              {at > 0 && ` · ${dateOf(at)}`}
              {note && ` — “${note}”`}
            </li>
          ))}
        </ul>
      )}
      {actions}
    </article>
  );
}

type SellerDeadlineProps = {
  createdAt: number;
  now: number;
  /** True when the reader is the seller. */
  isOwn: boolean;
};

const SellerDeadline = ({ createdAt, now, isOwn }: SellerDeadlineProps) =>
  isSellerAnswerOverdue(createdAt, now) ? (
    <p className="font-medium text-live">
      {isOwn ? "You haven’t" : "Seller hasn’t"} answered in {SELLER_RETURN_ANSWER_DAYS} days —
      Zemora can decide.
    </p>
  ) : (
    <p>
      {isOwn ? "Please answer by" : "Seller should answer by"}{" "}
      {dateOf(sellerAnswerDueAt(createdAt))}.
    </p>
  );
