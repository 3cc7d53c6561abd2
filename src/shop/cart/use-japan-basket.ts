import { useState } from "react";
import { useNow } from "../../lib/hooks";
import { type DailyItem, isAvailable } from "../../picks/daily-item";
import { priceJapanBasket } from "../../picks/japan-basket";
import { type JapanCartLine, useJapanCart } from "../../picks/japan-cart";
import { useLiveDailyItems } from "../../picks/live-daily-items";
import { computePickOffer, type PickOffer, pickPricingInputs } from "../../picks/pick-offer";
import { dailyItemImageSrc } from "../../platform/daily-item-image";
import { combineStates, type LiveDocument } from "../../platform/live";
import type { MasterPricingConfig } from "../../pricing/master-pricing";
import { useEffectiveYenRate, useMasterPricing } from "../../pricing/stored-pricing";

/** A line of the Japan cart with its current item and price. */
export type JapanEntry = {
  line: JapanCartLine;
  title: string;
  image: string;
  offer: PickOffer | null;
  sold: boolean;
  needsCustoms: boolean;
  /** Can be ordered immediately. */
  orderable: boolean;
  ticked: boolean;
};

/** A selected line, with its price as part of the whole order. */
export type ChosenEntry = JapanEntry & { offer: PickOffer; payBdt: number };

function offerOf(
  pricing: MasterPricingConfig,
  line: JapanCartLine,
  pick: DailyItem | null | undefined,
  rate: number,
  now: number,
): PickOffer | null {
  const facts = pickPricingInputs(pick);
  const input = {
    ...facts,
    // Items from flea markets have their own fee, even when another shop's page lists them.
    source: facts.source ?? line.url,
    priceJPY: pick?.priceJPY || line.priceJpy,
    category: pick?.category || line.category,
    discount: pick?.discount ?? null,
    bdMarketBDT: pick?.showBdCompare ? pick.bdMarketBDT : null,
  };
  return computePickOffer(pricing, input, rate, line.quantity, now);
}

const isGone = ({ value, loading, failed }: LiveDocument<DailyItem>): boolean =>
  !loading && !failed && !(value && isAvailable(value));

const isChosen = (entry: JapanEntry): entry is JapanEntry & { offer: PickOffer } =>
  entry.orderable && entry.ticked && entry.offer !== null;

/** The Japan cart with live prices. With `buyKey`, only that line is selected at first. */
export function useJapanBasket(buyKey: string | null) {
  const lines = useJapanCart();
  const pickOf = useLiveDailyItems(lines.flatMap(({ pickId }) => pickId ?? []));
  const { pricing } = useMasterPricing();
  const { rate, ready: hasRate } = useEffectiveYenRate();
  const now = useNow();
  /** Null until the buyer changes the selection. */
  const [tickedKeys, setTickedKeys] = useState<readonly string[] | null>(null);
  /** Items that the back end reported as sold, before their own data shows it. */
  const [soldKeys, setSoldKeys] = useState<readonly string[]>([]);

  const only = lines.some(({ key }) => key === buyKey) ? buyKey : null;
  const isTicked = (key: string): boolean =>
    tickedKeys ? tickedKeys.includes(key) : only === null || key === only;

  const entries = lines.map((line): JapanEntry => {
    const { key, pickId } = line;
    const found = pickId ? pickOf(pickId) : null;
    const pick = found?.value;
    const offer = offerOf(pricing, line, pick, rate, now);
    const sold = soldKeys.includes(key) || (found !== null && isGone(found));
    return {
      line,
      title: pick?.name || line.title,
      image: dailyItemImageSrc(pick?.images[0] || line.image),
      offer,
      sold,
      // For a pasted link, customs can only be estimated from the item's category.
      needsCustoms: (pickId ? pick?.needsCustoms : offer?.line.customsLikely) ?? false,
      orderable: !sold && Boolean(offer?.instant),
      ticked: isTicked(key),
    };
  });
  const toOrder = entries.filter(isChosen);
  const { saving, payBdt } = priceJapanBasket(
    pricing,
    toOrder.map(({ offer }) => offer),
  );

  const picks = combineStates(...lines.flatMap(({ pickId }) => (pickId ? pickOf(pickId) : [])));
  return {
    ...picks,
    loading: picks.loading || !hasRate,
    entries,
    chosen: toOrder.map((entry, at): ChosenEntry => ({ ...entry, payBdt: payBdt[at] ?? 0 })),
    saving,
    tick(key: string, on: boolean) {
      const others = lines.map((line) => line.key).filter((other) => other !== key);
      setTickedKeys([...others.filter(isTicked), ...(on ? [key] : [])]);
    },
    markSold: (keys: string[]) => setSoldKeys((known) => [...known, ...keys]),
  };
}

export type JapanBasket = ReturnType<typeof useJapanBasket>;
