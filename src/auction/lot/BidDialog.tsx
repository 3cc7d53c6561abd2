/*
 * Leads a bidder through two steps in one modal, where a null offer means entering an amount and a
 * set offer means confirming it. The review step builds the offer and send places it; success goes
 * to onDone, while a refusal brings back the form with its reason. Lot, clock and reader are live
 * props, so the minimum and the title follow changes while the dialog is open. Once the lot's
 * status is no longer open, its result replaces both steps.
 */
import { useState } from "react";
import { useLang } from "../../base/lang";
import { useBusy } from "../../lib/hooks";
import { formatTaka } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import { counted } from "../../lib/words";
import { Modal } from "../../widgets/Modal";
import type { AuctionListing } from "../auction-listing";
import { isOpenForBidding, lotStatusText, lotTimeLeft } from "../lot-state";
import type { PlacedBid } from "../operations";
import { placeAuctionBid } from "../place-bid";
import { BidAmountForm } from "./BidAmountForm";
import { type BidOffer, minimumBid } from "./bid-amount";
import { ConfirmBid } from "./ConfirmBid";
import { LotEnd } from "./LotAction";
import { openPriceLabel } from "./LotPrice";
import type { BidKind, LotReader } from "./lot-reader";
import { OfflineNote } from "./OfflineNote";

type BidDialogProps = {
  lot: AuctionListing;
  now: number;
  reader: LotReader;
  /**
   * Only the buy_now kind on a lot that has such a price skips the amount step.
   */
  kind: BidKind;
  onClose: () => void;
  /**
   * Called instead of onClose after a successful bid, so the parent has to take the dialog away
   * itself.
   */
  onDone: (bid: PlacedBid) => void;
};

/**
 * The steps from entering an amount to confirming the bid. The live price and time stay visible
 * above them.
 */
export function BidDialog({ lot, now, reader, kind, onClose, onDone }: BidDialogProps) {
  const { t, say } = useLang();
  const { isLeading, ownMaxBdt } = reader;
  const { buyNowPriceBdt } = lot;
  // Worked out on each render, so it rises with the live price and with the visitor's own maximum.
  const minimum = minimumBid(lot, isLeading, ownMaxBdt);
  // The null check also narrows the price for the initial offer below. A buy_now dialog on a lot
  // without that price starts with the amount form.
  const isDirectPurchase = kind === "buy_now" && buyNowPriceBdt !== null;
  // The minimum is only the starting text. If it was 500 at opening and rises to 550, the field
  // keeps what the bidder has there, and the form checks it against 550 on submit.
  const [typed, setTyped] = useState(String(minimum));
  const [offer, setOffer] = useState<BidOffer | null>(
    isDirectPurchase ? { amountBdt: buyNowPriceBdt, isPurchase: true } : null,
  );
  const [error, setError] = useState<Sentence>("");
  // The amount of the last failed attempt, kept to recognise it if it turns up as the visitor's
  // maximum after all.
  const [unanswered, setUnanswered] = useState<number | null>(null);
  const { busy, run } = useBusy();

  // Does nothing while a bid is on its way, so the dialog stays to show the answer.
  const close = () => !busy && onClose();

  // An amount that reaches the buy-it-now price becomes a purchase at exactly that price. With a
  // price of 5,000, entering 6,000 gives a purchase for 5,000, while 4,999 stays an ordinary
  // maximum bid. The bidder sees this on the confirmation before anything is sent.
  const review = (amountBdt: number) => {
    const isPurchase = buyNowPriceBdt !== null && amountBdt >= buyNowPriceBdt;
    setError("");
    setOffer({ amountBdt: isPurchase ? buyNowPriceBdt : amountBdt, isPurchase });
  };

  const send = ({ amountBdt }: BidOffer) =>
    run(async () => {
      // Both are cleared before the request, so that the result of an earlier attempt doesn't
      // stand beside the new one.
      setError("");
      setUnanswered(null);
      const placed = await placeAuctionBid(lot.id, amountBdt);
      // Returns before any state is set, as the parent may already have removed the dialog.
      if (placed.ok) return onDone(placed.data);
      setError(placed.reason);
      setUnanswered(amountBdt);
      // A refused bid goes back to the form, where the typed text is still in place. A direct
      // purchase has no amount step to return to, so it stays on the confirmation and shows the
      // error there.
      if (!isDirectPurchase) setOffer(null);
    });

  // The answer may have been lost although the bid was placed.
  const hasArrived = unanswered !== null && unanswered === ownMaxBdt;
  // If an attempt at 1,000 failed and the live maximum then reads 1,000, the bid did get through,
  // and the error gives way to the confirmation. The null check matters for a visitor without
  // bids, whose null maximum would otherwise equal a null unanswered.
  const shownError = hasArrived ? "" : error;
  return (
    <Modal
      open
      onClose={close}
      title={say(dialogTitle(lot, offer, isLeading))}
      // At the top of the screen, so that a phone's keyboard doesn't cover the buttons.
      className="max-sm:mt-4!"
    >
      <div className="grid grid-cols-1 gap-4">
        <LotLine lot={lot} now={now} />
        {hasArrived && (
          <p role="status" className="font-medium text-success text-sm">
            {t(
              `Your bid has arrived: your maximum is ${formatTaka(ownMaxBdt)}.`,
              `আপনার বিড পেয়েছি: আপনার ম্যাক্স বিড ${formatTaka(ownMaxBdt)}।`,
            )}
          </p>
        )}
        {lot.status !== "open" && <LotEnd lot={lot} userId={reader.userId} />}
        {lot.status === "sold" && lot.currentBidderId !== reader.userId && (
          <p>
            {t(
              "Another bidder got it. You have nothing to pay.",
              "অন্য একজন এটি পেয়েছেন। আপনাকে কোনো টাকা দিতে হবে না।",
            )}
          </p>
        )}
        {lot.status === "open" && !offer && (
          <BidAmountForm
            error={shownError}
            lot={lot}
            minimum={minimum}
            typed={typed}
            onType={setTyped}
            onReview={review}
          />
        )}
        {lot.status === "open" && offer && (
          <ConfirmBid
            error={shownError}
            offer={offer}
            busy={busy}
            onChange={isDirectPurchase ? undefined : () => setOffer(null)}
            onConfirm={() => send(offer)}
          />
        )}
      </div>
    </Modal>
  );
}

/**
 * The lot's status comes first, so a lot that ends during confirmation changes the title at once.
 * After that the offer decides, and the visitor's standing counts only on the amount step.
 */
function dialogTitle(lot: AuctionListing, offer: BidOffer | null, isLeading: boolean): Sentence {
  if (lot.status !== "open") return lotStatusText(lot);
  if (offer) {
    return offer.isPurchase
      ? { en: "Confirm buy it now", bn: "এখনই কেনা কনফার্ম করুন" }
      : { en: "Confirm your bid", bn: "বিড কনফার্ম করুন" };
  }
  return isLeading
    ? { en: "Raise your maximum bid", bn: "ম্যাক্স বিড বাড়ান" }
    : { en: "Place a bid", bn: "বিড করুন" };
}

function LotLine({ lot, now }: { lot: AuctionListing; now: number }) {
  const { bn, t, say } = useLang();
  const { images, title, currentBidBdt, bidCount, closesAt } = lot;
  // The text is shown only for a lot that is open for bidding and has a closing time above 0;
  // otherwise the line holds the status text or stays empty.
  const timeLeft = lotTimeLeft(closesAt, now, bn);
  return (
    <div className="flex items-center gap-3">
      {images[0] && (
        <img
          src={images[0]}
          alt=""
          className="size-14 shrink-0 rounded-card bg-image-surface object-contain"
        />
      )}
      <div className="min-w-0 text-sm">
        <p className="truncate font-medium">{title || t("Untitled lot", "নাম ছাড়া লট")}</p>
        <p className="tabular-nums">
          {say(openPriceLabel(lot))} <b className="text-auction-ink">{formatTaka(currentBidBdt)}</b>{" "}
          · {t(counted(bidCount, "bid"), `${bidCount}টি বিড`)}
        </p>
        <p className="font-medium tabular-nums">
          {isOpenForBidding(lot, now)
            ? closesAt > 0 && t(`${timeLeft} left`, `${timeLeft} বাকি`)
            : say(lotStatusText(lot))}
        </p>
        <OfflineNote />
      </div>
    </div>
  );
}
