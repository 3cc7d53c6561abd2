/*
 * Lays out the parts of a lot that the review card leaves out until asked: more photos, the full
 * description and a list of facts.
 */
import type { AuctionListing } from "../../../auction/auction-listing";
import { FactList } from "../../../staff/kit/FactList";
import { PhotoStrip } from "../../../widgets/PhotoStrip";

/**
 * A lot with 14 photos shows the first ten here.
 */
const MOST_PHOTOS = 10;

/** Further details from the seller. */
export function LotDetails({ lot }: { lot: AuctionListing }) {
  // The strip needs at least two photos, since LotReviewFacts already shows the first as a
  // thumbnail. With only a model, the empty brand is filtered out and leaves no stray dot; with
  // neither, a dash stands in.
  const { brand, model, images, description } = lot;
  return (
    <div className="grid grid-cols-1 gap-3 border-line border-t pt-3">
      {images.length > 1 && <PhotoStrip photos={images.slice(0, MOST_PHOTOS)} />}
      {description && <p className="whitespace-pre-line">{description}</p>}
      <FactList
        idLabel="Lot ID"
        id={lot.id}
        facts={[
          ["Seller ID", lot.sellerId],
          ["Brand / model", [brand, model].filter(Boolean).join(" · ") || "—"],
          ["Condition notes", lot.conditionNotes],
          ["Included", lot.includedItems],
          ["Reserve", lot.hasReserve ? "Yes (hidden)" : "None"],
          ["Auto-extend", lot.autoExtend ? "On" : "Off"],
          ["Ships in", `${lot.shipDays} days`],
          ["Delivery notes", lot.deliveryNotes],
          ["Returns", lot.returnsAccepted ? "Accepted" : "No returns"],
        ]}
      />
    </div>
  );
}
