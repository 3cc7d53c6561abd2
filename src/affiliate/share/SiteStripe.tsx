import { useLazyModule } from "../../lib/hooks";
import { useOwnCommission } from "../membership";
import type { SharedProduct } from "./shared-product";

const loadBar = () => import("./SiteStripeBar");

/** The bar with an affiliate's links to the product. It is only loaded for affiliates. */
export function SiteStripe(product: SharedProduct) {
  const commission = useOwnCommission(product.productKey);
  const bar = useLazyModule(loadBar, commission !== null);
  if (!commission || !bar) return null;
  const { code } = commission;
  return (
    <bar.SiteStripeBar key={`${code} ${product.productKey}`} {...product} commission={commission} />
  );
}
