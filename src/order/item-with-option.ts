import type { Order } from "./order";

/** The item with its chosen option, such as "Vacuum mug (Coral)". */
export const itemWithOption = ({
  itemTitle,
  variantLabel,
}: Pick<Order, "itemTitle" | "variantLabel">): string =>
  variantLabel ? `${itemTitle} (${variantLabel})` : itemTitle;
