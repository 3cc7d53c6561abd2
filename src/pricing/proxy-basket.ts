import { roundDownTo } from "../lib/money";
import { sumOf } from "../lib/numbers";
import type { MasterPricingConfig } from "./master-pricing";
import type { PricedProxyLine } from "./proxy-pricing";

/** The saving for ordering several items together. */
export type MultiItemSaving = {
  kind: "delivery" | "fee" | "none";
  amountBdt: number;
  label: string;
  /** Says what another item would save. */
  nextHint: string;
};

export type BasketSummary = {
  itemsBdt: number;
  /** Without lines whose delivery price isn't known yet. */
  deliveryBdt: number;
  feeBdt: number;
  discountBdt: number;
  totalBdt: number;
  /** The number of lines whose delivery price isn't known yet. */
  pendingDelivery: number;
  discount: MultiItemSaving;
};

/** Null for a line that can't be priced; it is ignored. */
type Lines = readonly (PricedProxyLine | null | undefined)[];

const isPriced = (line: Lines[number]): line is PricedProxyLine => Boolean(line);

/**
 * Calculates the saving: either a discount on the delivery of all units but the most expensive,
 * or the lowest service fee of a line. The smaller one applies.
 */
export function multiItemSaving({ proxy }: MasterPricingConfig, lines: Lines): MultiItemSaving {
  const instant = lines
    .filter(isPriced)
    .filter((line) => line.deliveryMode === "instant" && line.unitDeliveryBdt !== null);
  const unitDeliveries = instant.flatMap(({ unitDeliveryBdt, quantity }) =>
    Array<number>(quantity).fill(unitDeliveryBdt ?? 0),
  );
  const units = unitDeliveries.length;
  const percent = units >= 4 ? proxy.multiDeliveryPct4plus : proxy.multiDeliveryPct2to3;

  const reduced = sumOf(unitDeliveries, (unit) => unit) - Math.max(0, ...unitDeliveries);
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
  const itemsBdt = sumOf(priced, (line) => line.itemBdt);
  const deliveryBdt = sumOf(priced, (line) => line.deliveryBdt ?? 0);
  const feeBdt = sumOf(priced, (line) => line.feeBdt);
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
