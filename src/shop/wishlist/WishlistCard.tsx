/*
 * Shows one saved shop product as a card, in one of three states: a placeholder while it loads,
 * the product with its price and stock, or a notice that it is no longer available. The last two
 * share a frame and can both be removed from the wishlist. Adding to the cart happens inside the
 * card, which shows the result below the button.
 */
import { X } from "lucide-react";
import { type ReactNode, useState } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import { SERVICE_BADGES } from "../../base/tokens";
import { useBusy } from "../../lib/hooks";
import { formatTaka } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { Skeleton } from "../../widgets/ListStates";
import { addToCart } from "../change-cart";
import { isPurchasable, type ShopProduct } from "../shop-product";
import { removeFromWishlist } from "../wishlist";
import type { WishlistShopItem } from "../wishlist-items";

/** A saved product with its current price and stock. */
export function WishlistCard({ item: { entry, product } }: { item: WishlistShopItem }) {
  const { t } = useLang();
  // Must come before the check of the value, or a product that is still loading would be called
  // unavailable.
  if (product.loading) return <Skeleton className="h-40 sm:h-96" />;
  // Uses the id of the entry, as there may be no product to take it from.
  const remove = () => removeFromWishlist("shop", entry.id);
  // A component of its own, because its hooks for the busy state and the message can't run after
  // the early return above: React needs the same hooks on each render.
  if (product.value) return <ProductWish product={product.value} onRemove={remove} />;
  return (
    <CardFrame>
      <p className="font-semibold">{t("No longer available", "এখন আর পাওয়া যাচ্ছে না")}</p>
      <p className="text-muted text-sm">
        {t(
          "This product was removed or is no longer listed by its seller.",
          "বিক্রেতা পণ্যটি সরিয়ে নিয়েছেন।",
        )}
      </p>
      <button type="button" onClick={remove} className={`mt-auto ${buttonClass("plain")}`}>
        {t("Remove", "মুছুন")}
      </button>
    </CardFrame>
  );
}

const { label, text, bg } = SERVICE_BADGES.shop;

/**
 * Positioned as relative so that the remove button of a product can sit in its top right corner.
 * The notice for a missing product passes no photo.
 */
const CardFrame = ({ photo, children }: { photo?: ReactNode; children: ReactNode }) => (
  <article className="relative flex gap-3 rounded-card border border-line p-3 sm:flex-col">
    {photo}
    <div className="flex min-w-0 flex-1 flex-col gap-1">
      <span
        className="self-start rounded-full px-2 py-0.5 font-semibold text-xs"
        style={{ color: text, background: bg }}
      >
        {label}
      </span>
      {children}
    </div>
  </article>
);

/**
 * Uses the first image, or a line of text in a square of the same size, so that cards with and
 * without a photo line up.
 */
function WishlistPhoto({ product: { images, title } }: { product: ShopProduct }) {
  const { t } = useLang();
  return (
    <div className="flex aspect-square w-28 shrink-0 items-center justify-center self-start overflow-hidden rounded-card bg-image-surface text-muted text-sm sm:w-full">
      {images[0] ? (
        <img src={images[0]} alt={title} loading="lazy" className="size-full object-contain" />
      ) : (
        t("No image", "ছবি নেই")
      )}
    </div>
  );
}

function ProductWish({ product, onRemove }: { product: ShopProduct; onRemove: () => void }) {
  const { t, say } = useLang();
  const { id, categorySummary, priceBdt, stock } = product;
  // The fallback also goes into the label of the remove button, which would otherwise name
  // nothing.
  const title = product.title || t("Untitled product", "নাম ছাড়া পণ্য");
  // Decides three things together: the stock line, the text of the button and whether it can be
  // pressed.
  const purchasable = isPurchasable(product);
  const { busy, run } = useBusy();
  const [message, setMessage] = useState<Sentence>("");

  const add = () =>
    run(async () => {
      // Clears the last result, so that an old "Added to cart." isn't shown while a new attempt is
      // running.
      setMessage("");
      // No option is passed. For a product with colours or sizes the answer is a reason to choose
      // one first, and the message below shows it.
      const result = await addToCart(id, 1);
      // An empty reason also falls back to the general text, since `||` skips empty strings.
      setMessage(
        result.ok
          ? { en: "Added to cart.", bn: "কার্টে যোগ হয়েছে।" }
          : result.reason || { en: "Could not add this to your cart.", bn: "কার্টে যোগ করা যায়নি।" },
      );
    });

  // The status line stays in the page while it is empty, only hidden, and fills in when there is a
  // message.
  return (
    <CardFrame photo={<WishlistPhoto product={product} />}>
      <button
        type="button"
        aria-label={t(`Remove ${title} from wishlist`, `উইশলিস্ট থেকে ${title} মুছুন`)}
        onClick={onRemove}
        className="absolute top-0 right-0 flex size-11 items-center justify-center text-muted hover:text-ink"
      >
        <X size={18} aria-hidden="true" />
      </button>
      <Link to={shopPaths.product(id)} className="line-clamp-2 font-medium text-sm hover:underline">
        {title}
      </Link>
      <p className="text-muted text-xs">{categorySummary}</p>
      <p className="font-bold text-lg tabular-nums">{formatTaka(priceBdt)}</p>
      <p className="text-muted text-sm">
        {purchasable ? t(`${stock} in stock`, `${stock}টি স্টকে আছে`) : t("Sold out", "স্টক শেষ")}
      </p>
      <BusyButton
        busy={busy}
        busyText={t("Adding…", "যোগ হচ্ছে…")}
        disabled={!purchasable}
        color="shop"
        className="mt-auto"
        onClick={add}
      >
        {purchasable ? t("Add to Cart", "কার্টে যোগ করুন") : t("Sold Out", "স্টক শেষ")}
      </BusyButton>
      <p role="status" className="text-sm empty:hidden">
        {say(message)}
      </p>
    </CardFrame>
  );
}
