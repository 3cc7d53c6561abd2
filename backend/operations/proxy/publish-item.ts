import { proxyPaths } from "../../../src/base/paths";
import { isAvailable, toDailyItem } from "../../../src/picks/daily-item";
import { computePickOffer, pickPricingInputs, storedPrices } from "../../../src/picks/pick-offer";
import type { MasterPricingConfig } from "../../../src/pricing/master-pricing";
import type { JapanItem } from "../../japan/item";
import { toPickFields } from "../../japan/to-pick";
import { type Plain, Time } from "../../platform/values";
import { siteOrigin } from "../../site-origin";
import type { Batch, Store } from "../../store";

/** Marks a request whose item can't be listed yet, because its delivery has no price. */
export const UNPRICED_LISTING = {
  status: "none",
  url: "",
  priceBdt: 0,
  reason: "delivery_unknown",
};

type Asked = {
  item: JapanItem;
  category: string;
  quantity: number;
  /** The quoted price of all pieces. */
  quotedBdt: number;
  /** Delivery of one piece, if staff had to set it. */
  teamDeliveryBdt?: number;
};

type Pricing = { pricing: MasterPricingConfig; rate: number; now: number };

/**
 * Lists a requested item for all customers. Returns the listing and its price for all pieces.
 * Second-hand items aren't listed: the only piece is for the customer who requested it.
 */
export function publishItem(
  batch: Batch,
  store: Store,
  { item, category, quantity, quotedBdt, teamDeliveryBdt }: Asked,
  { pricing, rate, now }: Pricing,
): { listing: Plain; allBdt: number } | null {
  if (item.good.used) return null;
  const where = [{ field: "link", op: "==" as const, value: item.url }];
  const [listed] = store.find({ collection: "dailyItems", where });
  const data = listed?.data ?? {
    ...toPickFields(item, category),
    ...(teamDeliveryBdt && { teamDeliveryBdt }),
  };
  const pick = toDailyItem(listed?.id ?? "", data);
  const input = { ...pick, ...pickPricingInputs(pick) };
  const offerFor = (pieces: number) => computePickOffer(pricing, input, rate, pieces, now);
  const offer = offerFor(1);
  if (!offer || !isAvailable(pick) || !pick.showOnWebsite) return null;
  // Staff may have found that the item is heavier. A quote must not link to a listing with a
  // higher price.
  const allBdt = offerFor(quantity)?.priceBdt ?? 0;
  if (listed && allBdt > quotedBdt) return null;
  // A price that staff agreed with one customer isn't for everyone.
  if (teamDeliveryBdt && allBdt !== quotedBdt) return null;
  const id =
    listed?.id ??
    batch.add("dailyItems", {
      ...data,
      ...storedPrices(offer),
      source: "automation",
      addedBy: "admin",
      addedAt: new Time(now),
    });
  const url = `${siteOrigin()}${proxyPaths.pick(id)}`;
  return { listing: { status: "live", url, priceBdt: offer.priceBdt, reason: "" }, allBdt };
}
