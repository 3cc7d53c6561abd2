/*
 * Draws one line of the shop cart, either as a row that can be changed or as a faded row that is
 * left out of checkout. The choice depends on the line's unavailable mark and on whether it has a
 * product. Both kinds of row share the photo and the remove button. A new quantity goes to the
 * cart through setCartQuantity, and the number on screen comes back through the line prop, so the
 * row itself remembers just the last problem.
 */
import { useState } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import { useBusy } from "../../lib/hooks";
import { formatTaka } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import { Problem } from "../../widgets/FormError";
import { QuantityStepper } from "../../widgets/QuantityStepper";
import { removeCartLine } from "../cart";
import { setCartQuantity } from "../change-cart";
import type { PricedCartLine } from "../price-cart-line";
import { productTitle } from "../product-texts";
import type { ShopProduct } from "../shop-product";
import { whyUnavailable } from "../unavailable-line";
import { availableStock } from "../variants";

/** A line of the shop cart whose product has loaded. */
export function ShopCartLineRow({ line }: { line: PricedCartLine }) {
  const { product } = line;
  // A line without a product takes the unavailable row even if it isn't marked as unavailable. The
  // check also lets TypeScript pass a product that can't be null to AvailableRow.
  return line.unavailable || !product ? (
    <UnavailableRow line={line} />
  ) : (
    <AvailableRow line={line} product={product} />
  );
}

/**
 * Needs the variant as well as the product, because two options of one product are separate lines.
 * The title goes into the accessible name, since several buttons reading "Remove" would sound
 * alike in a screen reader.
 */
function RemoveButton({ line, title }: { line: PricedCartLine; title: string }) {
  const { t } = useLang();
  return (
    <button
      type="button"
      aria-label={t(`Remove ${title}`, `${title} সরান`)}
      onClick={() => removeCartLine(line.productId, line.variantId)}
      className="min-h-11 rounded-card text-muted text-sm underline hover:text-ink hover:no-underline"
    >
      {t("Remove", "সরান")}
    </button>
  );
}

function UnavailableRow({ line }: { line: PricedCartLine }) {
  const { t, say } = useLang();
  const { product, optionLabel } = line;
  // The product can be missing altogether, for example when its document no longer exists. The
  // general sentence then takes the place of the title, also in the label of the remove button.
  const title = product
    ? productTitle(product)
    : t("This product is no longer available", "পণ্যটি আর পাওয়া যাচ্ছে না");
  // Translated first, because the reason is inserted into a longer sentence below, such as "Sold
  // out — excluded from checkout."
  const reason = say(whyUnavailable(line));
  return (
    <li className="flex items-start gap-3 py-4 sm:gap-4">
      <CartLinePhoto product={product} isFaded />
      <div className="min-w-0 flex-1">
        <p className="line-clamp-2 font-semibold text-muted">
          {title}
          {optionLabel && ` (${optionLabel})`}
        </p>
        <p className="font-medium text-live text-sm">
          {t(`${reason} — excluded from checkout.`, `${reason}, চেকআউটে যাবে না।`)}
        </p>
        <RemoveButton line={line} title={title} />
      </div>
    </li>
  );
}

function AvailableRow({ line, product }: { line: PricedCartLine; product: ShopProduct }) {
  const { t } = useLang();
  const { busy, run } = useBusy();
  // An empty text means that there is no problem. While one is shown, the note about low stock is
  // held back so that two messages don't compete.
  const [problem, setProblem] = useState<Sentence>("");
  const { productId, variantId, optionLabel, quantity, unitPriceBdt, originalUnitPriceBdt } = line;
  const title = productTitle(product);
  // Limits the stepper and triggers the stock note. Stock can fall below a quantity that is
  // already in the cart: with 3 in the cart and 2 in stock, the row says "Only 2 left in stock."
  const stock = availableStock(product, variantId);

  // Runs inside useBusy so that the stepper is disabled while the change is on its way, and a
  // second change can't start from an outdated quantity.
  const change = (next: number) =>
    run(async () => {
      // Clears the message of the previous attempt, which would otherwise stay visible after a
      // successful change.
      setProblem("");
      const result = await setCartQuantity(productId, next, variantId);
      // Nothing has to be rolled back after a refusal, because the stepper shows the quantity of
      // the line and not a local copy. The general message covers a refusal without a reason.
      if (!result.ok)
        setProblem(result.reason || { en: "Could not update quantity.", bn: "পরিমাণ বদলানো যায়নি।" });
    });

  return (
    <li className="flex items-start gap-3 py-4 sm:gap-4">
      <CartLinePhoto product={product} />
      <div className="min-w-0 flex-1">
        <div className="flex items-start justify-between gap-4">
          <Link
            to={shopPaths.product(productId)}
            className="line-clamp-2 font-semibold hover:underline"
          >
            {title}
          </Link>
          <b className="text-lg tabular-nums max-sm:hidden">{formatTaka(line.lineSubtotalBdt)}</b>
        </div>
        {optionLabel && (
          <p className="text-muted text-sm">
            {t("Option:", "অপশন:")} {optionLabel}
          </p>
        )}
        <p className="flex flex-wrap items-baseline gap-x-2 text-sm tabular-nums">
          <span>{t(`${formatTaka(unitPriceBdt)} each`, `প্রতিটি ${formatTaka(unitPriceBdt)}`)}</span>
          {originalUnitPriceBdt > unitPriceBdt && (
            <>
              <s className="text-muted">
                <span className="sr-only">{t("was", "আগে")} </span>
                {formatTaka(originalUnitPriceBdt)}
              </s>
              <span className="rounded-sm bg-live px-1.5 font-semibold text-white text-xs">
                {t("Sale", "ছাড়")}
              </span>
            </>
          )}
        </p>
        <b className="text-lg tabular-nums sm:hidden">{formatTaka(line.lineSubtotalBdt)}</b>
        <Problem text={problem} className="mt-1" />
        {!problem && quantity > stock && (
          <p role="status" className="mt-1 font-medium text-live text-sm">
            {t(`Only ${stock} left in stock.`, `স্টকে আর মাত্র ${stock}টি আছে।`)}
          </p>
        )}
        <div className="mt-1 flex flex-wrap items-center gap-x-3 sm:mt-2">
          <QuantityStepper
            value={quantity}
            max={stock}
            labels={{
              less: t("Decrease quantity", "পরিমাণ কমান"),
              more: t("Increase quantity", "পরিমাণ বাড়ান"),
            }}
            disabled={busy}
            onChange={change}
          />
          <RemoveButton line={line} title={title} />
        </div>
      </div>
    </li>
  );
}

type CartLinePhotoProps = { product: ShopProduct | null | undefined; isFaded?: boolean };

function CartLinePhoto({ product, isFaded = false }: CartLinePhotoProps) {
  const { t } = useLang();
  // Without a product, or with an empty list of images, this is undefined and the box shows "No
  // photo" at the same size. The alt text stays empty because the title stands next to the photo.
  const image = product?.images[0];
  return (
    <span className="flex size-20 shrink-0 items-center justify-center rounded-card bg-image-surface text-muted text-xs sm:size-28">
      {image ? (
        <img
          src={image}
          alt=""
          className={`size-full rounded-card object-contain p-1 ${isFaded ? "opacity-50 grayscale" : ""}`}
        />
      ) : (
        t("No photo", "ছবি নেই")
      )}
    </span>
  );
}
