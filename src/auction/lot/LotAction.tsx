/*
 * Decides what a visitor can do with a lot and otherwise says why they can't. The checks run in a
 * fixed order: whether the lot takes bids, whether the visitor is the seller, and whether they are
 * signed in. Who passes them all gets the bid button, plus a purchase button if the lot has a
 * price for it. LotEnd is also used by BidDialog, for a lot that ends while the dialog is open.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { accountPaths, auctionPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import { buttonClass } from "../../widgets/button-class";
import { SignInLink } from "../../widgets/SignInLink";
import type { AuctionListing } from "../auction-listing";
import { winnersOrderId } from "../auction-order";
import { isOpenForBidding } from "../lot-state";
import type { BidKind, LotReader } from "./lot-reader";

type LotActionProps = {
  lot: AuctionListing;
  now: number;
  reader: LotReader;
  /**
   * Receives buy_now only from the button that is shown when the lot has that price.
   */
  onBid: (kind: BidKind) => void;
};

/** The visitor's possible action on the lot, or why there is none. */
export function LotAction({ lot, now, reader, onBid }: LotActionProps) {
  const { t } = useLang();
  const { buyNowPriceBdt } = lot;
  // Comes first so that the result is shown to everyone, including the seller and visitors who
  // aren't signed in.
  if (!isOpenForBidding(lot, now)) return <LotEnd lot={lot} userId={reader.userId} />;
  if (reader.isSeller) {
    return (
      <p className={NOTE}>
        {t(
          "This is your own listing, so you can't bid on it.",
          "এটি আপনার নিজের পণ্য, তাই এতে বিড করতে পারবেন না।",
        )}
      </p>
    );
  }
  // From here on the visitor isn't the seller. The link carries the lot's path as its target.
  if (!reader.userId) {
    return (
      <SignInLink to={auctionPaths.lot(lot.id)} className={buttonClass("auction")}>
        {t("Sign in to bid", "বিড করতে সাইন ইন করুন")}
      </SignInLink>
    );
  }
  return (
    <div className="grid gap-2">
      <button type="button" onClick={() => onBid("bid")} className={buttonClass("auction")}>
        {reader.isLeading ? t("Raise your maximum bid", "ম্যাক্স বিড বাড়ান") : t("Bid", "বিড করুন")}
      </button>
      {buyNowPriceBdt !== null && (
        <button type="button" onClick={() => onBid("buy_now")} className={buttonClass("plain")}>
          {t(
            `Buy it now for ${formatTaka(buyNowPriceBdt)}`,
            `${formatTaka(buyNowPriceBdt)} দিয়ে এখনই কিনুন`,
          )}
        </button>
      )}
    </div>
  );
}

/**
 * Declared below its first use, which works because the component reads it at render time, after
 * the module has loaded.
 */
const NOTE = "rounded-card bg-alt px-4 py-3 font-medium text-sm";

/**
 * A null userId is a visitor who isn't signed in; they see the result but no purchase link.
 */
type LotEndProps = { lot: AuctionListing; userId: string | null };

/** The result of a lot, or why it isn't open for bids yet. */
export function LotEnd({ lot, userId }: LotEndProps) {
  const { t, say } = useLang();
  // The link is only for the signed-in winner of a sold lot. The null check keeps a signed-out
  // visitor from matching a bidder id that is null as well. The order id is derived from the lot
  // and the bidders passed over, so both have to come from the same listing.
  return (
    <div className="grid gap-2">
      <p className={NOTE}>{say(endText(lot))}</p>
      {lot.status === "sold" && userId !== null && userId === lot.currentBidderId && (
        <Link
          to={accountPaths.deal(winnersOrderId(lot.id, lot.passedOverBidderIds))}
          className={buttonClass("auction")}
        >
          {t("You won — complete your purchase", "আপনি জিতেছেন — কেনা শেষ করুন")}
        </Link>
      )}
    </div>
  );
}

/**
 * Gives a text for every status, with the default as a fallback for those not named.
 */
function endText({ status, endedReason, cancelledBy }: AuctionListing): Sentence {
  switch (status) {
    case "sold":
      // Only buy_now has its own wording; a sale for another reason reads as a normal end.
      return endedReason === "buy_now"
        ? { en: "Sold at the buy-it-now price.", bn: "“এখনই কিনুন” দামে বিক্রি হয়েছে।" }
        : { en: "This auction has ended — sold.", bn: "নিলাম শেষ — বিক্রি হয়ে গেছে।" };
    // Only the value admin names the platform. Anything else, a missing value included, is put
    // down to the seller.
    case "cancelled":
      return {
        en: `This auction was cancelled by ${cancelledBy === "admin" ? "Zemora" : "the seller"}. Any bids on it are void.`,
        bn: `${cancelledBy === "admin" ? "Zemora নিলামটি বাতিল করেছে" : "বিক্রেতা নিলামটি বাতিল করেছেন"}। এর সব বিডও বাতিল।`,
      };
    // Without reserve_not_met as the reason, the text says that there were no bids.
    case "expired_unsold":
      return endedReason === "reserve_not_met"
        ? {
            en: "This auction ended below the reserve price, so the lot was not sold.",
            bn: "রিজার্ভ দামের নিচে নিলাম শেষ হয়েছে, তাই লটটি বিক্রি হয়নি।",
          }
        : { en: "This auction ended with no bids.", bn: "কোনো বিড ছাড়াই নিলাম শেষ হয়েছে।" };
    // Speaks to the seller directly, so it suits only a page on which nobody else can open the
    // draft.
    case "draft":
      return {
        en: "This is a draft — only you can see it.",
        bn: "এটি একটি ড্রাফট। শুধু আপনিই এটি দেখতে পাচ্ছেন।",
      };
    case "pending_review":
      return {
        en: "Waiting for Zemora approval. Bidding opens as soon as it is approved.",
        bn: "Zemora-র অনুমোদনের অপেক্ষায় আছে। অনুমোদন পেলেই বিড শুরু হবে।",
      };
    // Also covers a lot whose status still says open although isOpenForBidding has turned false.
    default:
      return { en: "Bidding has ended on this lot.", bn: "এই লটে বিড করার সময় শেষ।" };
  }
}
