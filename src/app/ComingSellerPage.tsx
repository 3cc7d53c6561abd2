/*
 * Shows a coming-soon text inside the seller centre's frame, named after the section that the
 * address belongs to.
 */
import { Link, useLocation } from "react-router";
import { sellerPaths } from "../base/paths";
import { SellerFrame } from "../seller/SellerFrame";
import { SELLER_NAV_ITEMS } from "../seller/seller-sections";
import { buttonClass } from "../widgets/button-class";

/** Stands in the seller centre at the address of every section that is still to be built. */
export function ComingSellerPage() {
  const { pathname } = useLocation();
  // The last matching section wins, so a section with a broader path must come earlier in the
  // list.
  const section = SELLER_NAV_ITEMS.findLast(({ to }) => pathname.startsWith(to));
  // An address outside all sections takes the first one, so the title and heading have a label.
  const { key, label } = section ?? SELLER_NAV_ITEMS[0];
  return (
    <SellerFrame title={`${label} — Zemora`} active={key} current={label}>
      <div className="mx-auto max-w-xl py-10">
        <h1 className="text-xl">{label}: this page is coming soon</h1>
        <p className="mt-2 text-muted">We are still building it.</p>
        <Link to={sellerPaths.home} className={`mt-6 ${buttonClass("plain")}`}>
          Back to overview
        </Link>
      </div>
    </SellerFrame>
  );
}
