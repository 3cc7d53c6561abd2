/*
 * Draws a table of held orders, with a link to the order, the seller's name, the earnings and the
 * end of the wait. It keeps no state and loads nothing itself: the page hands in the orders and
 * the function that turns a seller id into a name.
 */
import { Link } from "react-router";
import { consolePaths, withQuery } from "../../../base/paths";
import { formatTakaRounded as taka } from "../../../lib/money";
import { formatDateTime } from "../../../lib/time-text";
import { orderShortRef } from "../../../order/order-ref";
import { RETURN_WINDOW_DAYS } from "../../../order/return-window";
import type { HeldOrder } from "../../../seller/seller-balance";
import { LongName } from "../../../staff/kit/LongName";
import { Table } from "../../../widgets/Table";

type HeldSalesProps = { sales: readonly HeldOrder[]; sellerName: (sellerId: string) => string };

/** Delivered orders that aren't in any balance yet, because the buyer can still return them. */
export const HeldSales = ({ sales, sellerName }: HeldSalesProps) => (
  <section>
    <h2 className="mt-2 text-base text-console-heading">Can still be returned</h2>
    <p className="mb-2 text-console-muted">
      These orders are delivered. Sellers are paid for them {RETURN_WINDOW_DAYS} days later, or when
      their return is closed.
    </p>
    <Table
      rows={sales}
      rowKey={({ id }) => id}
      empty="No delivered order can be returned any more."
      atOnce={10}
      columns={[
        {
          head: "Order",
          // The full order id travels in the query of the orders page, while the short reference
          // is just the text of the link.
          cell: ({ id, itemTitle }) => (
            <span className="wrap-anywhere min-w-0 max-md:text-right">
              <Link to={withQuery(consolePaths.orders, { o: id })} className="underline">
                {orderShortRef(id)}
              </Link>{" "}
              {itemTitle}
            </span>
          ),
        },
        {
          head: "Seller",
          cell: ({ sellerId }) => <LongName>{sellerName(sellerId)}</LongName>,
        },
        { head: "Earnings", number: true, cell: ({ dueBdt }) => taka(dueBdt) },
        {
          head: "Until",
          // A null time means that the wait has no known end, because it lasts until the open
          // return is closed. The test is for null itself, so any number, even 0, is formatted as
          // a time.
          cell: ({ untilMs }) => (untilMs === null ? "A return is open" : formatDateTime(untilMs)),
        },
      ]}
    />
  </section>
);
