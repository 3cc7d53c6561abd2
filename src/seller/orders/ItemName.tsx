import type { Order } from "../../order/order";

/** An ordered item for packers: the title may be cut, the option and quantity never. */
export function ItemName({ order }: { order: Order }) {
  const { itemTitle, variantLabel, quantity } = order;
  // Newer titles end with the option.
  const title = variantLabel ? itemTitle.replace(` (${variantLabel})`, "") : itemTitle;
  const details = [variantLabel, quantity > 1 && `× ${quantity}`].filter(Boolean).join(" ");
  return (
    <span className="wrap-anywhere min-w-0 font-semibold">
      <span className="line-clamp-2">{title}</span>
      {details && <span className="block">{details}</span>}
    </span>
  );
}
