/*
 * Lays out the proxy price settings as cards, with a price simulator on top. It holds no state:
 * the rows and tables get the same `form`, so an edit in one of them can show at once in the
 * simulator's "After saving" panel. Which numbers a card offers is decided by the lists from
 * `proxy-settings`, so a setting is added or moved there and not in this markup.
 */
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { CategoryWordRows } from "./CategoryWordRows";
import { PriceSimulator } from "./PriceSimulator";
import {
  AUCTION_FEE,
  DELIVERY,
  ELECTRONICS,
  FEE_LIMITS,
  FEE_PAIRS,
  JUNK_CAMERAS,
  PRICE_EXTRA,
  SEVERAL_ITEMS,
} from "./proxy-settings";
import { FeePairRows, NumberRows } from "./SettingRow";
import { SettingsCard } from "./SettingsCard";
import { TierTable } from "./TierTable";
import type { SettingsForm } from "./use-settings-form";

/**
 * Divides a long card into parts. It takes plain text only, so that it stays a simple heading.
 */
const Heading = ({ children }: { children: string }) => (
  <h3 className="mt-4 mb-2 text-console-heading">{children}</h3>
);

/**
 * The handling fee card puts the limits before the fee pairs, because the limit decides which of a
 * pair's percentages applies. The word rows work on the item's name and choose its kind, which in
 * turn decides the delivery and the fee.
 */
export const ProxyPricesTab = ({ form }: { form: SettingsForm }) => (
  <>
    <PriceSimulator form={form} />
    <SettingsCard
      title="Handling fee"
      text="% of the item price, per item. A lower % once one unit costs more than the limit."
    >
      <NumberRows form={form} settings={FEE_LIMITS} />
      <FeePairRows form={form} settings={FEE_PAIRS} />
      <NumberRows form={form} settings={AUCTION_FEE} />
    </SettingsCard>
    <DeliveryCard form={form} />
    <SettingsCard
      title="Sub-categories (words → kind of item)"
      text="When an item name has one of these words, it gets this kind of item — and that kind's delivery and fee — before the built-in guess. Example: “apple watch, garmin” → Watch. Customers can still change it."
    >
      <CategoryWordRows form={form} />
    </SettingsCard>
    <SettingsCard
      title="Several items in one request"
      text="% off the delivery of every unit after the first. (With 3+ items the smallest fee can be free instead — whichever costs Zemora less.)"
    >
      <NumberRows form={form} settings={SEVERAL_ITEMS} />
    </SettingsCard>
    <p className="text-console-muted">
      Zem Shop and Zemora Picks delivery prices are in{" "}
      <Link to={consolePaths.pricingTiers} className="font-semibold text-console underline">
        Pricing & Tiers
      </Link>
      .
    </p>
  </>
);

/**
 * The three tables share one component and differ in their `list`: `name` picks the list in the
 * settings and `size` the field with each row's upper bound, so the two must fit together. Weight
 * bands go by `maxKg`, the other two by `maxJpy`. `before` and `after` put the unit on either side
 * of the number, as in "¥" before a price or "kg" after a weight. The notes tell owners what
 * happens above the last row, where no row covers the item.
 */
const DeliveryCard = ({ form }: { form: SettingsForm }) => (
  <SettingsCard title="Delivery to Bangladesh">
    <NumberRows form={form} settings={DELIVERY} />
    <TierTable
      form={form}
      list={{
        name: "weightBands",
        size: "maxKg",
        title: "Everyday items — by packed weight",
        head: "Up to",
        after: "kg",
      }}
    />
    <TierTable
      form={form}
      list={{
        name: "valueTiers",
        size: "maxJpy",
        title: "Watches, cards, jewellery, luxury bags — by item price",
        head: "Item up to",
        before: "¥",
        note: "Above the last row, Zemora confirms delivery after checking the item.",
      }}
    />
    <TierTable
      form={form}
      list={{
        name: "cameraTiers",
        size: "maxJpy",
        title: "Camera bodies — by item price",
        head: "Camera up to",
        before: "¥",
        note: "Above the last row the team confirms delivery (type it on the pick to show Buy now).",
      }}
    />
    <NumberRows form={form} settings={JUNK_CAMERAS} />
    <p className="text-console-muted">
      Phones, laptops and tablets are always confirmed by the team.
    </p>
    <Heading>Delivery extra by item price</Heading>
    <p className="mb-3 max-w-prose text-console-muted">
      Everyday and electronics items (weight bands only — not watches, cards, jewellery, bags,
      cameras or by-kg items, which already follow the price or the kg). Converted at the same
      Zemora rate as the item.
    </p>
    <NumberRows form={form} settings={PRICE_EXTRA} />
    <Heading>Electronics</Heading>
    <NumberRows form={form} settings={ELECTRONICS} />
  </SettingsCard>
);
