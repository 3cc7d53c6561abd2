import type { MasterPricingConfig } from "../pricing/master-pricing";
import { type DailyItem, isAvailable } from "./daily-item";
import { isUsedPick, isYahooAuctionUrl } from "./item-marketplace";
import type { JapanCartItem } from "./japan-cart";
import { computePickOffer, type PickOffer, pickPricingInputs } from "./pick-offer";

/** An item for the Japan cart, with the facts that decide whether it can be ordered. */
export type JapanBuyItem = JapanCartItem & {
  /** The price is complete, so the item can be ordered immediately. */
  instant: boolean;
  auction?: boolean;
  sold?: boolean;
  /** The item has sizes or colours, which must be selected on its page. */
  hasChoices?: boolean;
};

export type PickBuyInfo = {
  /** Null when it can't be priced. */
  offer: PickOffer | null;
  used: boolean;
  sold: boolean;
  buy: JapanBuyItem;
};

/** The price and availability of one piece of a listed item. */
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
