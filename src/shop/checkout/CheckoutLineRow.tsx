/*
 * Draws one cart line in the checkout, from the picture to the subtotal. The row changes nothing
 * itself: a newly chosen quantity goes to onQuantity together with the line, and the row shows the
 * result once its parent passes a changed line. Stock is worked out on each render, so a line that
 * asks for too many pieces gets a warning under it.
 */
import { Package } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import { useBusy } from "../../lib/hooks";
import { formatTaka } from "../../lib/money";
import { QuantitySelect } from "../buying/QuantitySelect";
import { cleanListingTitle } from "../product-texts";
import { availableStock } from "../variants";
import type { CheckoutLine } from "./use-checkout-lines";

/**
 * The most pieces the select offers, unless the line already holds more.
 */
const MAX_CHOICE = 10;

type CheckoutLineRowProps = {
  line: CheckoutLine;
  onQuantity: (line: CheckoutLine, quantity: number) => Promise<void>;
};

export function CheckoutLineRow({ line, onQuantity }: CheckoutLineRowProps) {
  const { t } = useLang();
  const { busy, run } = useBusy();
  const { product, variantId, quantity, optionLabel, unitPriceBdt, originalUnitPriceBdt } = line;
  // A title that is empty after cleaning would leave the link without text, hence the fallback.
  const title = cleanListingTitle(product.title) || "Product";
  const path = shopPaths.product(product.id);
  const [image] = product.images;
  // The select ends at the larger of the chosen quantity and the capped stock. With 50 in stock
  // and 2 chosen it ends at 10. With 3 in stock and 5 chosen it ends at 5, so the current value is
  // still among the choices while the alert tells the buyer that 3 are left.
  const stock = availableStock(product, variantId);
  // Equal prices are no reduction, so nothing is struck through then.
  const isReduced = originalUnitPriceBdt > unitPriceBdt;
  return (
    <li className="flex gap-3 py-3">
      <Link
        to={path}
        tabIndex={-1}
        aria-hidden="true"
        className="flex size-20 shrink-0 items-center justify-center rounded-card bg-image-surface text-muted"
      >
        {image ? (
          <img src={image} alt="" className="size-full rounded-card object-contain p-1" />
        ) : (
          <Package aria-hidden="true" />
        )}
      </Link>
      <div className="min-w-0 flex-1 text-sm">
        <Link to={path} className="line-clamp-2 font-medium hover:underline">
          {title}
        </Link>
        {optionLabel && <p className="text-muted">{optionLabel}</p>}
        <p className="tabular-nums">
          <b className={isReduced ? "text-live" : ""}>{formatTaka(unitPriceBdt)}</b>{" "}
          {isReduced && (
            <s className="text-muted">
              <span className="sr-only">{t("was ", "আগে ")}</span>
              {formatTaka(originalUnitPriceBdt)}
            </s>
          )}
        </p>
        <div className="mt-1 flex flex-wrap items-center justify-between gap-2">
          <QuantitySelect
            label={t("Qty", "পরিমাণ")}
            value={quantity}
            max={Math.max(quantity, Math.min(stock, MAX_CHOICE))}
            disabled={busy}
            onChange={(pieces) => run(() => onQuantity(line, pieces))}
          />
          <b className="tabular-nums">{formatTaka(line.lineSubtotalBdt)}</b>
        </div>
        {quantity > stock && (
          <p role="alert" className="mt-1 font-medium text-live">
            {t(
              `Only ${stock} left in stock. Choose a smaller quantity.`,
              `স্টকে মাত্র ${stock}টি আছে। পরিমাণ কমিয়ে দিন।`,
            )}
          </p>
        )}
      </div>
    </li>
  );
}
