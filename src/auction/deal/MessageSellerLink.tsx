import { Link } from "react-router";
import { accountPaths, withQuery } from "../../base/paths";
import type { Order } from "../../order/order";

/** Opens the conversation about this order. */
export const MessageSellerLink = ({ order: { id, sellerId } }: { order: Order }) =>
  sellerId && (
    <Link
      to={withQuery(accountPaths.messages, { to: sellerId, order: id })}
      className="inline-flex min-h-11 items-center justify-self-start text-sm underline hover:no-underline"
    >
      Message seller
    </Link>
  );
