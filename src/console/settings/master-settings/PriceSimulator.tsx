/*
 * Prices one sample item twice, side by side, with the functions of the pricing module. The sample
 * is local state and never touches the settings form. Both panels get the same item, so a
 * difference between them comes only from the settings and the rate.
 */
import { useState } from "react";
import { formatTakaRounded } from "../../../lib/money";
import { PRICING_CATEGORY_LABELS, type PricingCategory } from "../../../pricing/categories";
import type { MasterPricingConfig } from "../../../pricing/master-pricing";
import { summarizeProxyBasket } from "../../../pricing/proxy-basket";
import { type ProxyLineInput, priceProxyLine } from "../../../pricing/proxy-pricing";
import { DetailRow } from "../../../staff/kit/DetailRow";
import { Select } from "../../../widgets/Select";
import { SettingNumber } from "./SettingNumber";
import { SettingsCard } from "./SettingsCard";
import type { SettingsForm } from "./use-settings-form";

/**
 * The order here is the order in the menu. The type makes an unknown category a compile error, but
 * it doesn't notice one that is left out.
 */
const SIMULATOR_CATEGORIES: readonly PricingCategory[] = [
  "fashion",
  "cosmetics",
  "shoes",
  "bags",
  "toys",
  "figures_anime",
  "supplements",
  "books",
  "headphones",
  "camera_lens",
  "camera_body",
  "watch",
  "trading_cards",
  "jewelry",
  "luxury_bags",
  "laptop",
  "mobile",
  "default",
];

/**
 * `pricing` and `rate` belong together: both are from now, or both from after saving.
 */
type PricePanelProps = {
  title: string;
  item: ProxyLineInput;
  pricing: MasterPricingConfig;
  rate: number;
  look: string;
};

/**
 * Shows only its title when `priceProxyLine` gives no line, for there is nothing to break down
 * then.
 */
function PricePanel({ title, item, pricing, rate, look }: PricePanelProps) {
  const line = priceProxyLine(pricing, item, rate);
  // The basket holds just this one line. The saving and the total are taken from the basket and
  // not from the line, because the discount is worked out there.
  const { discountBdt, totalBdt } = summarizeProxyBasket(pricing, [line]);
  return (
    <section aria-label={title} className={`rounded-card border p-3 ${look}`}>
      <h3 className="text-console-heading">{title}</h3>
      {line && (
        <>
          <DetailRow label="Item" value={formatTakaRounded(line.itemBdt)} />
          <DetailRow
            label="Delivery"
            value={
              line.deliveryBdt === null ? "Zemora confirms" : formatTakaRounded(line.deliveryBdt)
            }
          />
          <DetailRow label={`Fee (${line.feePct}%)`} value={formatTakaRounded(line.feeBdt)} />
          <DetailRow
            label="Multi-item saving"
            value={discountBdt > 0 ? `−${formatTakaRounded(discountBdt)}` : "—"}
          />
          <DetailRow label="Total" value={formatTakaRounded(totalBdt)} strong />
        </>
      )}
    </section>
  );
}

/** Compares a customer's price with the saved and the edited settings. */
export function PriceSimulator({ form }: { form: SettingsForm }) {
  // A plain string, as the menu reports its choice as text.
  const [category, setCategory] = useState<string>("fashion");
  // Null means that the field is empty, which lets the user clear it before typing another price.
  const [priceJpy, setPriceJpy] = useState<number | null>(8_000);
  const [quantity, setQuantity] = useState<number | null>(2);
  // An empty price counts as 0 and an empty quantity as 1, so the item always has numbers. With
  // the starting values it is two units at ¥8,000 each.
  const item = { category, priceJpy: priceJpy ?? 0, quantity: quantity ?? 1 };
  return (
    <SettingsCard title="Try a price" text="See what a customer pays now and after you save.">
      <div className="mb-3 flex flex-wrap items-center gap-3">
        <Select
          aria-label="Kind of item"
          value={category}
          onChange={setCategory}
          className="sm:w-64"
          options={SIMULATOR_CATEGORIES.map((key) => [key, PRICING_CATEGORY_LABELS[key]] as const)}
        />
        <SettingNumber label="Price in yen" before="¥" value={priceJpy} onChange={setPriceJpy} />
        <SettingNumber label="Quantity" before="×" value={quantity} onChange={setQuantity} />
      </div>
      <div className="grid gap-3 sm:grid-cols-2">
        <PricePanel
          title="Now"
          item={item}
          pricing={form.saved.pricing}
          rate={form.rateNow}
          look="border-line"
        />
        <PricePanel
          title="After saving"
          item={item}
          pricing={form.next}
          rate={form.rateAfter}
          look="border-warning-line bg-warning-tint"
        />
      </div>
    </SettingsCard>
  );
}
