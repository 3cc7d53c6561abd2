import type { Order } from "./order";

/** "Vacuum mug (Coral)": what has to be packed. */
export const itemWithOption = ({
  itemTitle,
  variantLabel,
}: Pick<Order, "itemTitle" | "variantLabel">): string =>
  variantLabel ? `${itemTitle} (${variantLabel})` : itemTitle;
