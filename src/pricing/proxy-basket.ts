import { roundDownTo } from "../lib/money";
import type { MasterPricingConfig } from "./master-pricing";
import type { PricedProxyLine } from "./proxy-pricing";

/** What a customer saves by ordering several items at once. */
export type MultiItemSaving = {
  kind: "delivery" | "fee" | "none";
  amountBdt: number;
  label: string;
  /** What one more item would bring. */
  nextHint: string;
};

export type BasketSummary = {
  itemsBdt: number;
  /** Without the deliveries that are still to be priced. */
  deliveryBdt: number;
  feeBdt: number;
  discountBdt: number;
  totalBdt: number;
  /** Lines whose delivery is still to be priced. */
  pendingDelivery: number;
  discount: MultiItemSaving;
};

/** A line that can't be priced is null, and is left out. */
type Lines = readonly (PricedProxyLine | null | undefined)[];

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

const isPriced = (line: Lines[number]): line is PricedProxyLine => Boolean(line);

/** A percentage off the delivery of every unit but the dearest, or one fee: whichever is less. */
export function multiItemSaving({ proxy }: MasterPricingConfig, lines: Lines): MultiItemSaving {
  const instant = lines
    .filter(isPriced)
    .filter((line) => line.deliveryMode === "instant" && line.unitDeliveryBdt !== null);
  const unitDeliveries = instant.flatMap(({ unitDeliveryBdt, quantity }) =>
    Array<number>(quantity).fill(unitDeliveryBdt ?? 0),
  );
  const units = unitDeliveries.length;
  const percent = units >= 4 ? proxy.multiDeliveryPct4plus : proxy.multiDeliveryPct2to3;

  const reduced = sum(unitDeliveries) - Math.max(0, ...unitDeliveries);
  const delivery = roundDownTo((reduced * percent) / 100, 10);
  const fee =
    instant.length >= 3 ? roundDownTo(Math.min(...instant.map(({ feeBdt }) => feeBdt)), 10) : 0;

  const nextHint = hintAfter(units, proxy);
  if (delivery > 0 && (fee === 0 || delivery <= fee)) {
    const label = `Multi-item saving (${percent}% off delivery)`;
    return { kind: "delivery", amountBdt: delivery, label, nextHint };
  }
  if (fee > 0) {
    const label = "Multi-item saving (one handling fee free)";
    return { kind: "fee", amountBdt: fee, label, nextHint };
  }
  return { kind: "none", amountBdt: 0, label: "", nextHint };
}

function hintAfter(
  units: number,
  { multiDeliveryPct2to3, multiDeliveryPct4plus }: MasterPricingConfig["proxy"],
): string {
  if (units === 0 || units >= 4) return "";
  if (units === 1) return `Add 1 more item and save ${multiDeliveryPct2to3}% on its delivery.`;
  const missing = 4 - units;
  const items = missing === 1 ? "item" : "items";
  return `Add ${missing} more ${items} and save ${multiDeliveryPct4plus}% on delivery.`;
}

export function summarizeProxyBasket(pricing: MasterPricingConfig, lines: Lines): BasketSummary {
  const priced = lines.filter(isPriced);
  const itemsBdt = sum(priced.map((line) => line.itemBdt));
  const deliveryBdt = sum(priced.map((line) => line.deliveryBdt ?? 0));
  const feeBdt = sum(priced.map((line) => line.feeBdt));
  const discount = multiItemSaving(pricing, priced);
  return {
    itemsBdt,
    deliveryBdt,
    feeBdt,
    discountBdt: discount.amountBdt,
    totalBdt: itemsBdt + deliveryBdt + feeBdt - discount.amountBdt,
    pendingDelivery: priced.filter((line) => line.deliveryBdt === null).length,
    discount,
  };
}
