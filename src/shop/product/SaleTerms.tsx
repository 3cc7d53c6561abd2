/*
 * Lists the terms of a sale as label and value pairs: dispatch, seller, payment and returns.
 * Whether Cash on Delivery is mentioned depends on the live shop settings and on the subtotal, so
 * the payment row can change with the selected quantity.
 */
import type { ReactNode } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { shopPaths, sitePaths } from "../../base/paths";
import { TRANSFER_METHOD_NAMES } from "../../order/payment-methods";
import { useMasterPricing } from "../../pricing/stored-pricing";
import type { SellerStore } from "../seller-store";
import type { ShopProduct } from "../shop-product";

type SaleTermsProps = {
  product: ShopProduct;
  store: SellerStore | null;
  shipsFrom: string;
  /** The price of the selected quantity. */
  subtotalBdt: number;
};

/** The seller, the place of dispatch and the terms. */
export function SaleTerms({ product, store, shipsFrom, subtotalBdt }: SaleTermsProps) {
  const { t, place } = useLang();
  const { shop } = useMasterPricing().pricing;
  // The limit itself still qualifies: with a maximum of 10,000, a subtotal of 10,000 is open for
  // cash and 10,001 isn't.
  const isCodOpen = shop.codEnabled && subtotalBdt <= shop.codMaxBdt;
  const link = "underline underline-offset-2 hover:no-underline";
  // Without a store there is only plain text. A store with a blank name keeps its link under a
  // general label.
  const seller = store ? (
    <Link to={shopPaths.storefront(product.sellerId)} className={link}>
      {store.displayName.trim() || t("View seller", "বিক্রেতাকে দেখুন")}
    </Link>
  ) : (
    t("Zem Shop seller", "Zem Shop-এর বিক্রেতা")
  );
  // The translated label is also the React key, so the labels must differ from each other in both
  // languages.
  const rows: [string, ReactNode][] = [
    [t("Ships from", "যেখান থেকে আসবে"), place(shipsFrom)],
    [t("Sold by", "বিক্রেতা"), seller],
    [
      t("Payment", "পেমেন্ট"),
      t(
        `${TRANSFER_METHOD_NAMES.en.join(", ")}${isCodOpen ? " or Cash on Delivery" : ""}`,
        `${TRANSFER_METHOD_NAMES.bn.join(", ")}${isCodOpen ? " বা ক্যাশ অন ডেলিভারি" : ""}`,
      ),
    ],
    [
      t("Returns", "রিটার্ন"),
      <Link key="returns" to={sitePaths.refundPolicy} className={link}>
        {t("Return & refund policy", "রিটার্ন ও রিফান্ড নীতি")}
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
