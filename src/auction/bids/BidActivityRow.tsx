/*
 * Draws one lot from a member's bidding activity: picture, title, position, bid facts and
 * follow-up links. The lot's status is first turned into a label and value, which the same small
 * component renders as the member's own figures. The listing may still be absent while the row's
 * bid data are known, so whatever depends on it has a fallback or is left out. The order is
 * optional too and brings in the progress card or the support message.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { auctionPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import { whatsappLink } from "../../lib/phone";
import type { Sentence } from "../../lib/sentence";
import type { Order } from "../../order/order";
import { orderRef } from "../../order/order-ref";
import { SUPPORT_WHATSAPP_BD } from "../../order/support-numbers";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import type { AuctionListing } from "../auction-listing";
import type { AuctionActivityRow, BidPosition } from "../bidder-activity";
import { WinProgressCard } from "./WinProgressCard";

/**
 * The Record type demands a text for each position, so a position added to BidPosition fails the
 * type check until it is worded here.
 */
const POSITIONS: Record<BidPosition, Sentence> = {
  leading: { en: "Leading", bn: "এগিয়ে আছেন" },
  outbid: { en: "Outbid", bn: "পিছিয়ে আছেন" },
  won: { en: "Won", bn: "জিতেছেন" },
  lost: { en: "Lost", bn: "জেতা হয়নি" },
  unknown: { en: "Unknown", bn: "শেষ" },
};

/**
 * Shares its name with the component below, which works because types and values have separate
 * namespaces. It is also that component's props, so a result of outcomeOf can be spread straight
 * into it.
 */
type BidFact = { label: Sentence; value: Sentence };

const RESULT: Sentence = { en: "Result", bn: "ফলাফল" };

/** The lot's current price, or its result. */
function outcomeOf({ status, endedReason, finalPriceBdt, currentBidBdt }: AuctionListing): BidFact {
  // The status alone picks the wording, apart from the unsold case, which also looks at why the
  // lot ended.
  switch (status) {
    case "sold":
      // The || also skips a final price of 0, not just a missing one: with finalPriceBdt 0 and
      // currentBidBdt 4,500, the row shows 4,500.
      return {
        label: { en: "Final price", bn: "শেষ দাম" },
        value: formatTaka(finalPriceBdt || currentBidBdt),
      };
    // Only reserve_not_met gets its own text. Another reason, or none, reads as a lot without a
    // winner.
    case "expired_unsold":
      return {
        label: RESULT,
        value:
          endedReason === "reserve_not_met"
            ? { en: "Ended below reserve, not sold", bn: "রিজার্ভ দাম ওঠেনি, বিক্রি হয়নি" }
            : { en: "Ended, no winner", bn: "শেষ, কেউ জেতেননি" },
      };
    case "cancelled":
      return { label: RESULT, value: { en: "Cancelled — bids void", bn: "বাতিল — বিডও বাতিল" } };
    // Any status not named above lands here and is shown as a running bid, so a new kind of ending
    // needs its own case.
    default:
      return { label: { en: "Current bid", bn: "এখনকার বিড" }, value: formatTaka(currentBidBdt) };
  }
}

/**
 * Label and value may be plain strings or pairs of languages: the row passes text already
 * translated by t, outcomeOf passes pairs, and say accepts both.
 */
function BidFact({ label, value }: BidFact) {
  const { say } = useLang();
  return (
    <div>
      <dt className="text-muted text-xs">{say(label)}</dt>
      <dd className="font-semibold tabular-nums">{say(value)}</dd>
    </div>
  );
}

type BidActivityRowProps = {
  row: AuctionActivityRow;
  /** The member's order for this lot. */
  order: Order | undefined;
};

export function BidActivityRow({ row, order }: BidActivityRowProps) {
  const { t, say } = useLang();
  // The bid amount and count come from the row and not from the listing, so they are shown even
  // while the title still reads "Loading…".
  const { listingId, listing, position, yourBidBdt, yourBidCount } = row;
  // Stays undefined without a listing, and the outcome fact is then left out of the list.
  const outcome = listing && outcomeOf(listing);
  const isAhead = position === "won" || position === "leading";
  // The progress card needs a won position and an order, while the WhatsApp link depends on the
  // order's cancelled status alone and names the lot by its id if the listing is absent. The row
  // of links hides itself when it is empty, so it leaves no gap. A title of only spaces is trimmed
  // to nothing and becomes "Untitled lot".
  return (
    <li className="rounded-card border border-line p-4">
      <div className="flex gap-4">
        <span className="size-20 shrink-0 overflow-hidden rounded-card bg-image-surface">
          {listing?.images[0] && (
            <img src={listing.images[0]} alt="" className="size-full object-cover" />
          )}
        </span>
        <div className="min-w-0 grow">
          <div className="flex flex-wrap items-start justify-between gap-x-3 gap-y-1">
            <h2 className="line-clamp-2 min-w-0 text-base wrap-anywhere">
              {listing
                ? listing.title.trim() || t("Untitled lot", "নাম ছাড়া লট")
                : t("Loading…", "লোড হচ্ছে…")}
            </h2>
            <span
              className={`rounded-full px-2.5 py-0.5 font-semibold text-sm ${isAhead ? "bg-accent-surface text-accent" : "bg-alt text-muted"}`}
            >
              {say(POSITIONS[position])}
            </span>
          </div>
          <dl className="mt-2 flex flex-wrap gap-x-6 gap-y-2">
            <BidFact label={t("Your bid", "আপনার বিড")} value={formatTaka(yourBidBdt)} />
            {outcome && <BidFact {...outcome} />}
            <BidFact
              label={t("Your bids on this lot", "এই লটে আপনার বিড")}
              value={t(`${yourBidCount}`, `${yourBidCount}টি`)}
            />
          </dl>
        </div>
      </div>
      {position === "won" && order && <WinProgressCard order={order} />}
      <div className="mt-3 flex flex-wrap gap-2 empty:hidden">
        {listing && (
          <Link to={auctionPaths.lot(listingId)} className={buttonClass("plain", "small")}>
            {t("View lot", "লট দেখুন")}
          </Link>
        )}
        {order?.status === "cancelled" && (
          <ExternalLink
            href={whatsappLink(
              SUPPORT_WHATSAPP_BD,
              `Hi Zemora, I won auction lot "${listing?.title ?? listingId}" (order #${orderRef(order.id)}) for ${formatTaka(order.totalBdt)}. I'd like to confirm payment.`,
            )}
            className={buttonClass("plain", "small")}
          >
            {t("Message us on WhatsApp", "WhatsApp-এ মেসেজ দিন")}
          </ExternalLink>
        )}
      </div>
    </li>
  );
}
