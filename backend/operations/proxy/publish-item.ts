import { proxyPaths } from "../../../src/base/paths";
import { isAvailable, toDailyItem } from "../../../src/picks/daily-item";
import { computePickOffer, pickPricingInputs, storedPrices } from "../../../src/picks/pick-offer";
import type { MasterPricingConfig } from "../../../src/pricing/master-pricing";
import { type Plain, Time } from "../../platform/values";
import type { JapanItem } from "../../pretend-japan/find-item";
import { toPickFields } from "../../pretend-japan/to-pick";
import { siteOrigin } from "../../site-origin";
import type { Batch, Store } from "../../store";

/** Why a request's item is in no shop yet. */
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
  /** What the customer is quoted for all pieces. */
  quotedBdt: number;
  /** Of one piece, where nobody but staff could tell it. */
  teamDeliveryBdt?: number;
};

type Pricing = { pricing: MasterPricingConfig; rate: number; now: number };

/**
 * Offers to everybody what somebody has asked for; answers where, for the request's own record, and what
 * all pieces cost there. Of something second-hand there is one piece, and that is for whoever has found it.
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
  // Staff may have found it heavier than its kind: nobody is sent from a quote to a higher price.
  const allBdt = offerFor(quantity)?.priceBdt ?? 0;
  if (listed && allBdt > quotedBdt) return null;
  // What staff have agreed on with one customer is no price for everybody.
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
