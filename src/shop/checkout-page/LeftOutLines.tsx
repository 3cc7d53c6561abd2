/*
 * Tells the buyer which cart lines are left out of the order, and why. Each entry shows the
 * cleaned title, the chosen option if there is one, and the reason from `whyUnavailable`. A line
 * whose product is gone, or whose title is empty after cleaning, is called "A product".
 */
import { useLang } from "../../app/lang";
import type { PricedCartLine } from "../price-cart-line";
import { cleanListingTitle } from "../product-texts";
import { whyUnavailable } from "../unavailable-line";

/** What can't be ordered, line by line. */
export function LeftOutLines({ lines }: { lines: readonly PricedCartLine[] }) {
  const { t } = useLang();
  // Without such lines there is no box at all. The hook stays above this return, because hooks
  // must run in the same order on every render.
  if (lines.length === 0) return null;
  return (
    <div role="status" className="rounded-card border border-shop-line bg-shop-tint p-3 text-sm">
      <p className="font-semibold">
        {lines.length}{" "}
        {t(
          "item(s) in your cart are sold out or removed and are left out of this order.",
          "টি পণ্যের স্টক শেষ বা সরিয়ে নেওয়া হয়েছে, তাই এই অর্ডারে নেই।",
        )}
      </p>
      <ul className="mt-1 list-disc pl-5">
        {lines.map((line) => (
          <li key={`${line.productId}/${line.variantId}`}>
            {cleanListingTitle(line.product?.title) || t("A product", "একটি পণ্য")}
            {line.optionLabel && ` (${line.optionLabel})`}: {t(...whyUnavailable(line))}
          </li>
        ))}
      </ul>
    </div>
  );
}
