/*
 * Names the seller at whom the suspicious customers spent nearly all their money, and links to
 * that seller's page and orders. It has no condition of its own: whoever renders it decides
 * whether a warning is due.
 */
import { Link } from "react-router";
import { useSellerNames } from "../../account/live-people";
import { consolePaths, withQuery } from "../../base/paths";
import type { SingleSellerBuyers } from "../../order/single-seller-buyers";

type SingleSellerWarningProps = {
  found: SingleSellerBuyers;
  /** Why these customers could be fake. */
  reason: string;
};

/** Asks staff to check for fake customers before they send money. */
export function SingleSellerWarning({
  found: { sellerId, customers },
  reason,
}: SingleSellerWarningProps) {
  const sellerName = useSellerNames();
  // The id is encoded for the path, where a slash would split the address; `withQuery` gets it
  // unchanged.
  return (
    <p className="font-semibold text-[#B45309]">
      {reason} {customers} of these customers spent nearly all their money at{" "}
      <Link to={consolePaths.customer(encodeURIComponent(sellerId))} className="underline">
        {sellerName(sellerId)}
      </Link>
      . Look at{" "}
      <Link to={withQuery(consolePaths.allOrders, { q: sellerId })} className="underline">
        that shop’s orders
      </Link>{" "}
      before you send it.
    </p>
  );
}
