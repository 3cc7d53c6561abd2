/*
 * Prepares the quote that staff start from. Amounts already saved in the request or its quote come
 * first. Missing ones are worked out here: the delivery price from the chosen method or the
 * address, and the carrier fee from the item's price and category.
 */
import { ownValue } from "../lib/records";
import { DAY_MS } from "../lib/time";
import { OFFICE_AREA } from "../platform/operator";
import { BD_DELIVERY_METHODS, categoryKeyForLabel } from "./pricing/shipping-costs";
import { legacyTieredPrice } from "./pricing/tiered-pricing";
import type { ShopQuoteForm } from "./shop-quote";
import type { ShopRequest } from "./shop-request";

export const SHOP_DELIVERY_ESTIMATES = ["7-14 days", "25-30 days", "30-45 days"];

const CITIES = [
  ...["chittagong", "chattogram", "sylhet", "rajshahi"],
  ...["khulna", "barisal", "rangpur", "comilla"],
];

type Destination = Pick<
  ShopRequest,
  "bdDeliveryMethod" | "deliveryMethod" | "deliveryAddress" | "deliveryCity" | "deliveryDistrict"
>;

/** Estimates the delivery price from Dhaka to the customer, in Taka. */
export function estimateBdDeliveryBdt(request: Destination): number {
  // A known method settles the price before collection or the address is considered:
  // "courier_outside" costs 250 even for Dhaka.
  const method = ownValue(BD_DELIVERY_METHODS, request.bdDeliveryMethod);
  if (method) return method.cost;
  const { deliveryAddress, deliveryCity, deliveryDistrict } = request;
  const place = `${deliveryAddress} ${deliveryCity} ${deliveryDistrict}`.toLowerCase();
  // Finds words anywhere in the joined address. Dhaka is therefore checked before the other
  // cities: "Sylhet Road" in the district of Dhaka costs 120, not 200.
  const names = (...words: string[]) => words.some((word) => place.includes(word));
  if (request.deliveryMethod === "collect" || names("hub", OFFICE_AREA.en.toLowerCase())) return 0;
  if (names("dhaka")) return 120;
  if (names(...CITIES)) return 200;
  // The joined text contains spaces even when all three parts are empty, hence `trim`. Without an
  // address, the price is that for Dhaka.
  return place.trim() ? 250 : 120;
}

const carrierFee = (yen: number, category: string): number =>
  category ? legacyTieredPrice(yen, categoryKeyForLabel(category)).carrierBDT : 0;

/** Returns the initial quote of a request, which staff can change. */
export function startQuote(request: ShopRequest, rate: number): ShopQuoteForm {
  // Below, `??` keeps a saved amount of 0, whereas `||` also replaces an empty date or estimate.
  // The default validity ends three days from now, by the UTC date.
  const { quote } = request;
  const itemPriceJPY = request.quotedPriceJpy ?? request.estimatedPriceJpy ?? 0;
  return {
    exchangeRate: request.exchangeRate ?? rate,
    itemPriceJPY,
    japanShippingJPY: quote?.japanShippingJPY ?? 0,
    carrierFeeBDT: quote?.carrierFeeBDT ?? carrierFee(itemPriceJPY, request.itemCategory),
    bdDeliveryBDT: quote?.bdDeliveryBDT ?? request.deliveryFeeBdt ?? estimateBdDeliveryBdt(request),
    validUntil: quote?.validUntil || new Date(Date.now() + 3 * DAY_MS).toISOString().slice(0, 10),
    estimatedDelivery: quote?.estimatedDelivery || request.estimatedDelivery || "25-30 days",
    notes: request.quoteNotes,
  };
}
