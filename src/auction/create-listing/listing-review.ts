import { formatTaka } from "../../lib/money";
import { counted } from "../../lib/words";
import {
  auctionScheduleText,
  isValidAuctionDuration,
  isValidAuctionEndHour,
} from "../auction-schedule";
import { AUCTION_DELIVERY_SERVICE_NAME, shipDaysLabel } from "../lot-delivery";
import { validateLotShipping } from "../lot-shipping";
import { lotShippingSummary } from "../shipping-summary";
import { parseWholeTaka } from "./listing-checks";
import type { ListingFormValues } from "./listing-form";
import { NOT_ENTERED } from "./listing-texts";

const entered = (text: string): string => text.trim() || NOT_ENTERED;

const sumOr = (bdt: number | null, none: string, note = ""): string =>
  bdt === null ? none : formatTaka(bdt) + note;

const scheduleOf = ({ durationDays, endHourBst }: ListingFormValues): string =>
  isValidAuctionDuration(durationDays) && isValidAuctionEndHour(endHourBst)
    ? auctionScheduleText(durationDays, endHourBst)
    : NOT_ENTERED;

const shippingOf = ({ location, shipping }: ListingFormValues): string =>
  location === "Bangladesh"
    ? lotShippingSummary(validateLotShipping(shipping).value)
    : AUCTION_DELIVERY_SERVICE_NAME;

/** The listing as labels and values, for the confirmation step. */
export function listingReviewRows(values: ListingFormValues): [label: string, value: string][] {
  const { photos, autoRelistTimes } = values;
  const buyNowBdt = values.hasBuyNow ? parseWholeTaka(values.buyNowPriceBdt) : null;
  const reserveBdt = values.hasReserve ? parseWholeTaka(values.reservePriceBdt) : null;
  const brandAndModel = [values.brand, values.model].map((name) => name.trim()).filter(Boolean);
  return [
    ["Item title", entered(values.title)],
    ["Category", entered(values.category)],
    ["Item location", entered(values.location)],
    ["Brand / model", entered(brandAndModel.join(" · "))],
    ["Description", entered(values.description)],
    ["Condition", entered(values.condition)],
    ["Condition notes", entered(values.conditionNotes)],
    ["Included items", entered(values.includedItems)],
    ["Quantity", "1"],
    [
      "Photos",
      photos.length > 0
        ? `${counted(photos.length, "photo")} — uploaded when you save or submit`
        : "None added",
    ],
    ["Starting bid", sumOr(parseWholeTaka(values.startingBidBdt), NOT_ENTERED)],
    ["Buy-it-now price", sumOr(buyNowBdt, "None", " — anyone can win instantly at this price")],
    [
      "Reserve price",
      sumOr(
        reserveBdt,
        "None — the highest bid wins",
        " — hidden from bidders; below it the lot does not sell",
      ),
    ],
    ["Auction duration", scheduleOf(values)],
    [
      "Auto-extension",
      values.autoExtend ? "On — a bid in the last 5 minutes adds 5 minutes" : "Off",
    ],
    ["Shipping method", shippingOf(values)],
    ["Ships within", `${shipDaysLabel(values.shipDays)} after the winner pays`],
    [
      "Automatic relisting",
      autoRelistTimes > 0 ? `Up to ${counted(autoRelistTimes, "time")} if it does not sell` : "Off",
    ],
    ["Delivery notes", entered(values.deliveryNotes)],
  ];
}
