/*
 * Renders one return as a card for sellers and staff: the item and amounts, the buyer's reason and
 * photos, and the steps taken so far. It holds no state and does no work on the return itself; the
 * caller passes in the clock and any buttons. Whether `parties` is given decides who is taken to
 * be reading, which changes the link to the order and the wording of the seller's deadline. Labels
 * go through a lookup with a fallback, so a value without a label still gives a readable card.
 */
import type { ReactNode } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { consolePaths, sellerPaths } from "../../base/paths";
import { formatDayMonthClock } from "../../lib/dhaka-dates";
import { formatTakaRounded as taka } from "../../lib/money";
import { ownValue } from "../../lib/records";
import { type Bilingual, untranslated } from "../../lib/sentence";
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

/**
 * Pass `parties` for staff only: with it, the title line links to the console's order page, and
 * without it to the seller's, and the deadline speaks to the reader as "you".
 */
type ReturnCardProps = {
  request: ReturnRequest;
  /** The time from which the seller's remaining days are calculated. */
  now: number;
  /** Buttons or a form below the details. */
  actions?: ReactNode;
  /** The names of buyer and seller, for staff. */
  parties?: string;
};

/**
 * Keyed by the `by` of a history step. A party not listed here appears under its raw key.
 */
const PARTIES: Record<string, Bilingual> = {
  buyer: { en: "Buyer", bn: "ক্রেতা" },
  seller: { en: "Seller", bn: "বিক্রেতা" },
  admin: untranslated("Zemora"),
};

/**
 * A status or reason without a label is shown as its own key instead of breaking the card.
 */
const labelOf = (labels: Record<string, Bilingual>, key: string): Bilingual =>
  ownValue(labels, key) ?? untranslated(key);

/**
 * A time of 0 means not known and gives an empty text; formatted, it would come out as a date in
 * 1970.
 */
const dateOf = (ms: number, bn: boolean): string => (ms ? formatDayMonthClock(ms, bn) : "");

/** The details and progress of a return, for staff and sellers. */
export function ReturnCard({ request, now, actions, parties }: ReturnCardProps) {
  const { bn, t, say } = useLang();
  const { orderId, itemTitle, quantity, amountBdt, walletBdt } = request;
  const { status, createdAt, reason, details, photos, history } = request;
  const isOpen = isReturnOpen(status);
  // Parts that don't apply are false or undefined and are filtered out before joining, so no stray
  // separators remain. With `walletBdt` 0 and no `parties`, three are left: quantity, amount and
  // date of asking.
  const facts = [
    `${quantity} ×`,
    taka(amountBdt),
    walletBdt > 0 && t(`${taka(walletBdt)} to the Zem Wallet`, `${taka(walletBdt)} Zem Wallet-এ`),
    t(`asked ${dateOf(createdAt, bn)}`, `চেয়েছেন ${dateOf(createdAt, bn)}`),
    parties,
  ].filter(Boolean);

  // The history list skips the first step, the request itself, because the line of facts already
  // tells when it was asked. A history of one step therefore shows no list.
  return (
    <article
      className={`wrap-anywhere grid grid-cols-1 gap-3 rounded-card border bg-white p-4 text-sm ${isOpen ? "border-warning-line" : "border-line"}`}
    >
      <div className="flex flex-wrap items-start justify-between gap-x-4 gap-y-2">
        <div className="min-w-0 grow basis-60">
          <h2 className="text-base">{itemTitle || t("Item", "পণ্য")}</h2>
          <p className="text-muted">
            <Link
              to={parties ? consolePaths.order(orderId) : sellerPaths.order(orderId)}
              className="underline"
            >
              {t("Order", "অর্ডার")} {orderShortRef(orderId)}
            </Link>
            {` · ${facts.join(" · ")}`}
          </p>
        </div>
        <span
          className={`rounded-full border px-2.5 py-0.5 font-semibold text-xs ${isOpen ? "border-warning-line bg-warning-tint text-warning" : "border-line bg-alt text-muted"}`}
        >
          {say(labelOf(RETURN_STATUS_LABELS, status))}
        </span>
      </div>
      {status === "requested" && (
        <SellerDeadline createdAt={createdAt} now={now} isOwn={!parties} />
      )}
      <div className="grid grid-cols-1 gap-2 rounded-card bg-alt p-3">
        <b>{say(labelOf(RETURN_REASON_LABELS, reason))}</b>
        <p className="whitespace-pre-line">{details}</p>
        <PhotoStrip photos={photos} name={t("Buyer's photos", "ক্রেতার ছবি")} />
      </div>
      {history.length > 1 && (
        <ul className="grid gap-1 text-muted">
          {history.slice(1).map(({ by, status: reached, at, note }) => (
            <li key={`${at} ${reached}`}>
              {say(labelOf(PARTIES, by))} → {say(labelOf(RETURN_STATUS_LABELS, reached))}
              {at > 0 && ` · ${dateOf(at, bn)}`}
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

/**
 * Used only while the status is "requested", when the seller still has to answer. For a request
 * made on the 1st at 10:00, the answer is due on the 4th at 10:00. At that exact moment the seller
 * still counts as in time; 1 ms later the text changes to say that Zemora can decide.
 */
function SellerDeadline({ createdAt, now, isOwn }: SellerDeadlineProps) {
  const { bn, t } = useLang();
  const dueBy = dateOf(sellerAnswerDueAt(createdAt), bn);
  return isSellerAnswerOverdue(createdAt, now) ? (
    <p className="font-medium text-live">
      {t(
        `${isOwn ? "You haven’t" : "Seller hasn’t"} answered in ${SELLER_RETURN_ANSWER_DAYS} days — Zemora can decide.`,
        `${SELLER_RETURN_ANSWER_DAYS} দিনেও ${isOwn ? "উত্তর দেননি" : "বিক্রেতা উত্তর দেননি"} — এখন Zemora সিদ্ধান্ত দিতে পারে।`,
      )}
    </p>
  ) : (
    <p>
      {t(
        `${isOwn ? "Please answer by" : "Seller should answer by"} ${dueBy}.`,
        `${isOwn ? "উত্তর দিন" : "বিক্রেতা উত্তর দেবেন"} ${dueBy}-এর মধ্যে।`,
      )}
    </p>
  );
}
