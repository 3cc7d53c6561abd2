import type { Order } from "../../../order/order";

/** What comes to the price of the goods on top, or goes off it; discounts stand apart. */
export const priceAdditions = ({
  deliveryFeeBdt,
  customsBdt,
  adminAdjustmentBdt,
}: Order): [label: string, amountBdt: number][] => {
  const parts: [string, number][] = [
    ["Delivery", deliveryFeeBdt],
    ["Customs", customsBdt],
    ["Price changed by Zemora", adminAdjustmentBdt],
  ];
  return parts.filter(([, amountBdt]) => amountBdt !== 0);
};
