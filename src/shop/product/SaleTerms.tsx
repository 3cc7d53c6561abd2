import type { ReactNode } from "react";
import { Link } from "react-router";
import { shopPaths, sitePaths } from "../../base/paths";
import { SEND_NAMES } from "../../order/payment-methods";
import { useMasterPricing } from "../../pricing/stored-pricing";
import type { SellerStore } from "../seller-store";
import type { ShopProduct } from "../shop-product";

type SaleTermsProps = {
  product: ShopProduct;
  store: SellerStore | null;
  shipsFrom: string;
  /** What the pieces cost together. */
  subtotalBdt: number;
};

/** Who sells, from where, and on what terms. */
export function SaleTerms({ product, store, shipsFrom, subtotalBdt }: SaleTermsProps) {
  const { shop } = useMasterPricing().pricing;
  const isCodOpen = shop.codEnabled && subtotalBdt <= shop.codMaxBdt;
  const link = "underline underline-offset-2 hover:no-underline";
  const seller = store ? (
    <Link to={shopPaths.storefront(product.sellerId)} className={link}>
      {store.displayName.trim() || "View seller"}
    </Link>
  ) : (
    "Zem Shop seller"
  );
  const rows: [string, ReactNode][] = [
    ["Ships from", shipsFrom],
    ["Sold by", seller],
    ["Payment", `${SEND_NAMES.join(", ")}${isCodOpen ? " or Cash on Delivery" : ""}`],
    [
      "Returns",
      <Link key="returns" to={sitePaths.refundPolicy} className={link}>
        Return &amp; refund policy
      </Link>,
    ],
  ];
  return (
    <dl className="grid grid-cols-[auto_1fr] gap-x-4 gap-y-1.5 text-sm">
      {rows.map(([name, value]) => (
        <div key={name} className="contents">
          <dt className="text-muted">{name}</dt>
          <dd>{value}</dd>
        </div>
      ))}
    </dl>
  );
}
