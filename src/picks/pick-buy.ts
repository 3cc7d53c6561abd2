import type { MasterPricingConfig } from "../pricing/master-pricing";
import { type DailyItem, isAvailable } from "./daily-item";
import { isUsedPick, isYahooAuctionUrl } from "./item-marketplace";
import type { JapanCartItem } from "./japan-cart";
import { computePickOffer, type PickOffer, pickPricingInputs } from "./pick-offer";

/** What goes into the Japan cart, and whether it may. */
export type JapanBuyItem = JapanCartItem & {
  /** Its price is complete, so it can be ordered at once. */
  instant: boolean;
  auction?: boolean;
  sold?: boolean;
  /** It comes in sizes or colours, which its own page offers. */
  hasChoices?: boolean;
};

export type PickBuyInfo = {
  /** Null when it can't be priced. */
  offer: PickOffer | null;
  used: boolean;
  sold: boolean;
  buy: JapanBuyItem;
};

/** One piece of a listed item as customers can buy it now. */
export function pickBuyInfo(
  pricing: MasterPricingConfig,
  pick: DailyItem,
  rate: number,
): PickBuyInfo {
  const { id, link, name, images, marketplace, category, priceJPY, bdMarketBDT } = pick;
  const offer = computePickOffer(
    pricing,
    { ...pick, ...pickPricingInputs(pick), bdMarketBDT: pick.showBdCompare ? bdMarketBDT : null },
    rate,
  );
  const used = isUsedPick(pick);
  const sold = !isAvailable(pick);
  const hasChoices = pick.options.some(({ values }) => values.length > 1);
  const buy = {
    pickId: id,
    url: link,
    title: name,
    image: images[0] ?? "",
    marketplace,
    category,
    priceJpy: priceJPY,
    used,
    instant: offer?.instant ?? false,
    auction: isYahooAuctionUrl(link),
    sold,
    ...(hasChoices && { hasChoices }),
  };
  return { offer, used, sold, buy };
}
