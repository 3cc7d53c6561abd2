/*
 * Shows a seller what can be done with one of their lots, chosen by its status and number of bids.
 * A draft can be submitted or cancelled, an open lot viewed and then either cancelled or, once it
 * has bids, sold at once; a lot that ended without a sale can be relisted, and a sold one leads to
 * its order. The buttons share one set of row actions, created in LotActions and handed down, so a
 * failure in one of them appears in a single place below the row.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { auctionPaths, sellerPaths, withQuery } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import type { Bilingual } from "../../lib/sentence";
import { useV4Order } from "../../order/live-orders";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { ConfirmButton } from "../../widgets/ConfirmButton";
import { Problem } from "../../widgets/FormError";
import { type AuctionListing, requestedChange } from "../auction-listing";
import { winnersOrderId } from "../auction-order";
import { acceptAuctionTopBid } from "../place-bid";
import { CancelLot } from "./CancelLot";
import { submitDraft } from "./submit-draft";
import { type RowActions, useRowActions } from "./use-row-actions";

type ActionProps = { lot: AuctionListing; actions: RowActions };

/** The seller's possible actions on a lot, depending on its status. */
export function LotActions({ lot }: { lot: AuctionListing }) {
  const { t, say } = useLang();
  const actions = useRowActions();
  const { status, bidCount } = lot;
  // Counts only bids on an open lot, so a sold lot with bids doesn't offer to accept one.
  const hasBids = status === "open" && bidCount > 0;
  // A single bid takes this away from the seller: an open lot with 0 bids shows the cancel button,
  // and with 1 bid the accept button instead.
  const canCancel = ["draft", "pending_review", "open"].includes(status) && bidCount === 0;
  // Both endings lead to relisting. A sold lot isn't included, as it continues with its order.
  const hasEnded = status === "expired_unsold" || status === "cancelled";
  return (
    <div className="grid grid-cols-1 gap-2">
      {status === "draft" && <HowToChange lot={lot} />}
      {status === "pending_review" && <HeldBack lot={lot} />}
      {hasEnded && <p className="text-muted">{say(howEnded(lot))}</p>}
      <div data-step={`${status} ${hasBids}`} className="flex flex-wrap gap-2 empty:hidden">
        {status === "draft" && <SubmitButton lot={lot} actions={actions} />}
        {hasBids && <AcceptButton lot={lot} actions={actions} />}
        {status === "open" && (
          <Link to={auctionPaths.lot(lot.id)} className={buttonClass("plain", "small")}>
            {t("View", "দেখুন")}
          </Link>
        )}
        {canCancel && <CancelLot lot={lot} actions={actions} />}
        {hasEnded && (
          <Link
            to={withQuery(auctionPaths.sell, { relist: lot.id })}
            className={buttonClass("plain", "small")}
          >
            {t("Relist", "আবার দিন")}
          </Link>
        )}
        {status === "sold" && <SaleStep lot={lot} actions={actions} />}
      </div>
      <Problem text={actions.problem} />
      {hasBids && !actions.problem && (
        <p className="text-muted text-xs">
          {t(
            "Has bids — only Zemora can cancel it now.",
            "বিড হয়ে গেছে — এখন শুধু Zemora বাতিল করতে পারে।",
          )}
        </p>
      )}
    </div>
  );
}

/**
 * Expects a lot that was cancelled or expired unsold; with another status it would still return
 * one of the two expiry texts.
 */
function howEnded({ status, endedReason }: AuctionListing): Bilingual {
  if (status === "cancelled") return { en: "Cancelled.", bn: "বাতিল করা হয়েছে।" };
  // Every reason other than an unmet reserve is told as a lot without bids.
  return endedReason === "reserve_not_met"
    ? {
        en: "Bidding ended below your reserve price.",
        bn: "আপনার রিজার্ভ দাম ওঠার আগেই নিলাম শেষ হয়েছে।",
      }
    : {
        en: "No bids were placed before this lot closed.",
        bn: "নিলাম শেষ হওয়ার আগে কেউ বিড করেননি।",
      };
}

/** A draft can't be edited, so the seller creates a new lot from it. */
function HowToChange({ lot }: { lot: AuctionListing }) {
  const { t, say } = useLang();
  // Empty when staff haven't asked for a change; the general hint about drafts is shown then.
  const change = say(requestedChange(lot));
  return change ? (
    <p className="rounded-card bg-warning-tint p-3 wrap-anywhere">
      <b>{t("Zemora asks you to change:", "Zemora যা বদলাতে বলছে:")}</b> {change}{" "}
      {t("Cancel this listing, then relist it with the change.", "এই লট বাতিল করে বদলটুকুসহ আবার দিন।")}
    </p>
  ) : (
    <p className="text-muted text-xs">
      {t(
        "To finish or change a draft, cancel it and then relist it: the form is filled in from it.",
        "ড্রাফট শেষ করতে বা বদলাতে চাইলে বাতিল করে আবার দিন। ফর্মে আগের সব লেখা থাকবে।",
      )}
    </p>
  );
}

/** Why staff have to review the lot first. */
function HeldBack({ lot: { heldBecause } }: { lot: AuctionListing }) {
  const { t, say } = useLang();
  // The English text decides whether there is a reason to show. Without one, nothing is rendered.
  return (
    heldBecause.en && (
      <p className="rounded-card bg-info-tint p-3 wrap-anywhere">
        <b>{t("Zemora is checking this lot:", "Zemora লটটি দেখে নিচ্ছে:")}</b> {say(heldBecause)}
      </p>
    )
  );
}

/**
 * Sends the lot as it is stored, since a draft has no form of its own on this row.
 */
function SubmitButton({ lot, actions: { act, stateOf } }: ActionProps) {
  const { t } = useLang();
  return (
    <BusyButton
      {...stateOf("submit")}
      size="small"
      busyText={t("Submitting…", "জমা হচ্ছে…")}
      onClick={() => act("submit", () => submitDraft(lot))}
    >
      {t("Submit for Review", "লট জমা দিন")}
    </BusyButton>
  );
}

/**
 * Asks first, because accepting ends the auction. The amount appears on both the button and the
 * confirmation, so the seller sees the price twice before the sale.
 */
function AcceptButton({ lot, actions: { act, stateOf } }: ActionProps) {
  const { t } = useLang();
  // Follows the live price: a bid that arrives while the question is open changes the amount in
  // the confirmation too.
  const price = formatTaka(lot.currentBidBdt);
  return (
    <ConfirmButton
      disabled={stateOf("accept").disabled}
      look={buttonClass("action", "small")}
      keepLook={buttonClass("plain", "small")}
      question={t(
        "This sells the lot to the highest bidder now. Nobody can bid any more.",
        "যাঁর বিড সবচেয়ে বেশি, এখনই তাঁর কাছে বিক্রি হবে। আর কেউ বিড করতে পারবেন না।",
      )}
      confirmText={t(`Yes, sell for ${price}`, `হ্যাঁ, ${price}-এ বিক্রি করুন`)}
      busyText={t("Closing…", "বন্ধ হচ্ছে…")}
      keepText={t("Keep it open", "নিলাম চলুক")}
      onConfirm={() => act("accept", () => acceptAuctionTopBid(lot))}
    >
      {t(`Accept ${price} & close`, `${price}-এ বিক্রি করে নিলাম শেষ করুন`)}
    </ConfirmButton>
  );
}

/** Leads to a sold lot's order, or creates it if it is missing. */
function SaleStep({ lot, actions: { act, stateOf } }: ActionProps) {
  // The id is worked out from the lot and the bidders who were passed over, so the order can be
  // looked up without being stored on the lot. Passing over a winner leads to the next bidder's
  // order.
  const orderId = winnersOrderId(lot.id, lot.passedOverBidderIds);
  const { value: order, loading, failed } = useV4Order(orderId);
  const { t } = useLang();
  // While the order loads or can't be read, its absence proves nothing. Without this line the
  // button for a missing order would flash up on every sold lot.
  if (loading || failed) return null;
  if (order) {
    return (
      <Link to={sellerPaths.order(orderId)} className={buttonClass("plain", "small")}>
        {t("View order", "অর্ডার দেখুন")}
      </Link>
    );
  }
  // Reached only when the lookup succeeded and found no order. It makes the same call as
  // AcceptButton, which for a lot already sold creates the order instead of selling again.
  return (
    <BusyButton
      {...stateOf("finish")}
      size="small"
      busyText={t("Retrying…", "আবার চেষ্টা হচ্ছে…")}
      onClick={() => act("finish", () => acceptAuctionTopBid(lot))}
    >
      {t("Finish this sale (order missing)", "বিক্রি শেষ করুন (অর্ডার তৈরি হয়নি)")}
    </BusyButton>
  );
}
