import type { Order } from "../../../order/order";

/** Costs added to the price of the goods, without discounts. */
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
