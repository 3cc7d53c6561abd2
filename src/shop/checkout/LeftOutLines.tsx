/*
 * Lists the cart lines that can't be ordered, each with its reason. LeftOutList is the bare list,
 * for a place that has its own heading; LeftOutLines wraps it in a warning with a count.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import { Notice } from "../../widgets/Notice";
import type { PricedCartLine } from "../price-cart-line";
import { cleanListingTitle } from "../product-texts";
import { whyUnavailable } from "../unavailable-line";

type LinesProps = { lines: readonly PricedCartLine[] };

/** The items that can't be ordered, each with the reason. */
export function LeftOutList({ lines }: LinesProps) {
  const { t, say } = useLang();
  return (
    <ul className="list-disc pl-5 text-left text-sm">
      {lines.map((line) => {
        // The product may be missing, for instance when it was removed. The line then has no title
        // and reads "A product", without a link.
        const { productId, variantId, product, optionLabel } = line;
        const title = cleanListingTitle(product?.title);
        return (
          <li key={`${productId}/${variantId}`}>
            {title ? (
              <Link to={shopPaths.product(productId)} className="underline hover:no-underline">
                {title}
              </Link>
            ) : (
              t("A product", "একটি পণ্য")
            )}
            {optionLabel && ` (${optionLabel})`}: {say(whyUnavailable(line))}
          </li>
        );
      })}
    </ul>
  );
}

/** Shows the left-out items next to the rest of an order. */
export function LeftOutLines({ lines }: LinesProps) {
  const { t } = useLang();
  // Counts lines, not pieces: a sold-out product with a quantity of 3 counts once.
  const count = lines.length;
  // Without this, an order with nothing left out would show a warning about 0 items.
  if (count === 0) return null;
  return (
    <Notice tone="warning" role="status">
      <p className="mb-1 font-semibold text-sm">
        {t(
          `${count} item(s) in your cart are sold out or removed and are left out of this order.`,
          `${count}টি পণ্য স্টকে নেই বা সরিয়ে নেওয়া হয়েছে, তাই এই অর্ডারে রাখা হয়নি।`,
        )}
      </p>
      <LeftOutList lines={lines} />
    </Notice>
  );
}
