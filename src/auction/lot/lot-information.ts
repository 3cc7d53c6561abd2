import { formatTaka, formatYen } from "../../lib/money";
import type { MasterPricingConfig } from "../../pricing/master-pricing";
import type { AuctionListing } from "../auction-listing";
import { AUCTION_EXTENSION_MINUTES } from "../auction-schedule";
import type { BidderLimits } from "../bidder-limits";
import { categoryPathLabel } from "../categories";
import {
  bdtToJpy,
  type JapanLotDetails,
  japanDeliveryOfferText,
  splitJapanDelivery,
} from "../japan-lot";
import { auctionConditionLabel } from "../lot-condition";
import { AUCTION_DELIVERY_SERVICE_NAME, japanLotDeliveryBdt, shipDaysLabel } from "../lot-delivery";
import { lotShippingSummary } from "../lot-shipping";

/** How the lot comes to its winner. */
export const shippingText = ({ shipping }: Pick<AuctionListing, "shipping">): string =>
  shipping ? lotShippingSummary(shipping) : AUCTION_DELIVERY_SERVICE_NAME;

/** What the winner pays for the way from Japan, at the price that the lot has now. */
function japanDeliveryText(
  pricing: MasterPricingConfig,
  japan: JapanLotDetails,
  priceBdt: number,
): string {
  const { deliveryOffer, itemKind, rate, weightKg } = japan;
  if (deliveryOffer === "free") {
    return `Free — the seller pays Zem Logistics delivery (${weightKg} kg)`;
  }
  const estimateBdt = japanLotDeliveryBdt(pricing, itemKind, bdtToJpy(priceBdt, rate), weightKg);
  const { winnerBdt, sellerBdt } = splitJapanDelivery(estimateBdt, japan);
  const isPart = deliveryOffer === "part";
  if (winnerBdt === null || estimateBdt === null) {
    const offer = isPart ? `. ${japanDeliveryOfferText(japan)}.` : "";
    return `Confirmed by Zemora after the auction (added to the winner's order)${offer}`;
  }
  const share = isPart
    ? ` (the seller pays ${formatTaka(sellerBdt ?? 0)} of ${formatTaka(estimateBdt)})`
    : "";
  return `≈ ${formatTaka(winnerBdt)} by Zem Logistics (${weightKg} kg), added to the winner's order${share}`;
}

const LIMIT_TEXTS: Record<keyof BidderLimits, string> = {
  negativeScore: "no negative rating",
  badRatio: "not many bad ratings",
  verifiedOnly: "verified accounts only",
};

const limitsText = (limits: BidderLimits | null): string =>
  Object.entries(LIMIT_TEXTS)
    .filter(([limit]) => limits?.[limit as keyof BidderLimits])
    .map(([, text]) => text)
    .join(", ");

const courierFees = ({ shipping }: AuctionListing): string =>
  (shipping?.couriers ?? []).map(({ name, feeBdt }) => `${name} ${formatTaka(feeBdt)}`).join(" · ");

type Row = [label: string, value: string | 0 | false | null | undefined];

/** Everything that is known of a lot beside its description; `reserveBdt` is the seller's secret. */
export function lotInformationRows(
  lot: AuctionListing,
  pricing: MasterPricingConfig,
  reserveBdt: number | null,
): [label: string, value: string][] {
  const { shipping, japan, currentBidBdt } = lot;
  const reserve = lot.reserveMet ? "Met" : "Not met yet";
  const rows: Row[] = [
    ["Category", categoryPathLabel(lot.category, lot.subcategory) || "—"],
    ["Brand", lot.brand],
    ["Model", lot.model],
    ["Condition", auctionConditionLabel(lot.condition)],
    ["Included items", lot.includedItems],
    ["Quantity", "1"],
    ["Item location", lot.location || "—"],
    ["Shipping", shippingText(lot)],
    ["Courier fees", shipping?.payer === "buyer" && courierFees(lot)],
    ["Packed weight", shipping?.weightKg && `${shipping.weightKg} kg`],
    ["Seller location", japan && `${japan.prefecture}, Japan`],
    ["Delivery to Bangladesh", japan && japanDeliveryText(pricing, japan, currentBidBdt)],
    [
      "Current price in yen",
      japan && `${formatYen(bdtToJpy(currentBidBdt, japan.rate))} (¥1 = ৳${japan.rate.toFixed(2)})`,
    ],
    ["Returns", lot.returnsAccepted ? "Accepted" : "Not accepted"],
    ["Who can bid", limitsText(lot.bidderLimits)],
    ["Ships within", `${shipDaysLabel(lot.shipDays)} after payment`],
    ["Delivery notes", lot.deliveryNotes],
    ["Starting price", formatTaka(lot.startingBidBdt)],
    ["Buy-it-now price", lot.buyNowPriceBdt && formatTaka(lot.buyNowPriceBdt)],
    [
      "Reserve price",
      lot.hasReserve &&
        (reserveBdt === null ? reserve : `${formatTaka(reserveBdt)} (${reserve.toLowerCase()})`),
    ],
    [
      "Auto-extension",
      lot.autoExtend
        ? `Yes — a bid in the last ${AUCTION_EXTENSION_MINUTES} min adds ${AUCTION_EXTENSION_MINUTES} min`
        : "No",
    ],
    ["Payment", "bKash, within 3 days of winning"],
    ["Lot ID", lot.id],
  ];
  return rows.flatMap(([label, value]) => (value ? [[label, value]] : []));
}
