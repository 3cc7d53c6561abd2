/*
 * Links to the member's messages with the seller's id as `to` and the order's id as `order` in the
 * query. An order without a seller id gets no link, since there would be nobody to address.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { accountPaths, withQuery } from "../../base/paths";
import type { Order } from "../../order/order";

/** A link to the conversation about this order. */
export function MessageSellerLink({ order: { id, sellerId } }: { order: Order }) {
  const { t } = useLang();
  return (
    sellerId && (
      <Link
        to={withQuery(accountPaths.messages, { to: sellerId, order: id })}
        className="inline-flex min-h-11 items-center justify-self-start text-sm underline hover:no-underline"
      >
        {t("Message seller", "বিক্রেতাকে মেসেজ দিন")}
      </Link>
    )
  );
}
