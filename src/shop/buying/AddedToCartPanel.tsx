/*
 * Shows a side dialog after an item was put in the cart, with that item, the cart's subtotal and
 * the ways to go on. The item's photo, title, option and quantity come in as props, while the
 * subtotal and the item count are read from the live cart, so the lower part can change while the
 * upper part stays. `AddedToCartPanel` wraps the modal and hands its remaining props to `Content`.
 */
import { CircleCheck } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import { counted } from "../../lib/words";
import { buttonClass } from "../../widgets/button-class";
import { Modal } from "../../widgets/Modal";
import { cartItemCount } from "../cart";
import { usePricedCartLines } from "../live-cart";
import { cartSubtotal } from "../price-cart-line";

type AddedItem = {
  image?: string;
  title: string;
  /** "Red / M" */
  optionLabel?: string;
  /**
   * The quantity of this addition alone; the count beside the subtotal covers the whole cart.
   */
  quantity: number;
};

/**
 * `AddedToCart` sets `open` constantly and closes the panel by no longer rendering it, once
 * `onClose` has cleared `added`.
 */
type AddedToCartPanelProps = AddedItem & { open: boolean; onClose: () => void };

/** Confirms an added item and links to the checkout. */
export function AddedToCartPanel({ open, onClose, ...item }: AddedToCartPanelProps) {
  const { t } = useLang();
  return (
    <Modal
      open={open}
      onClose={onClose}
      place="side"
      title={
        <>
          <CircleCheck size={20} aria-hidden="true" className="text-success" />
          {t("Added to cart", "কার্টে যোগ হয়েছে")}
        </>
      }
    >
      <Content {...item} onClose={onClose} />
    </Modal>
  );
}

function Content({
  image,
  title,
  optionLabel,
  quantity,
  onClose,
}: AddedItem & Pick<AddedToCartPanelProps, "onClose">) {
  const { t } = useLang();
  // Lines that are still loading or unavailable are left out, so the sum can grow shortly after
  // the panel opens. The `aria-live` on the subtotal announces such a change to screen readers.
  const lines = usePricedCartLines().rows.filter(
    ({ loaded, unavailable }) => loaded && !unavailable,
  );
  // Count and subtotal come from the same filtered lines, so they describe the same items.
  // Counting the unfiltered rows would announce items that the sum leaves out.
  const count = cartItemCount(lines);
  const items = t(counted(count, "item"), `${count}টি পণ্য`);
  return (
    <div className="flex flex-col gap-4 pb-[env(safe-area-inset-bottom)]">
      <div className="flex items-center gap-3">
        <span className="size-16 shrink-0 rounded-card bg-image-surface">
          {image && (
            <img src={image} alt="" className="size-full rounded-card object-contain p-1" />
          )}
        </span>
        <div className="min-w-0 text-sm">
          <p className="line-clamp-2 font-semibold">{title}</p>
          <p className="text-muted">
            {optionLabel && `${optionLabel} · `}
            {t("Qty", "পরিমাণ")} {quantity}
          </p>
        </div>
      </div>
      <p className="border-line border-t pt-4" aria-live="polite">
        {t("Cart subtotal", "কার্টের মোট")} ({items}):{" "}
        <b className="tabular-nums">{formatTaka(cartSubtotal(lines))}</b>
      </p>
      <div className="grid gap-2">
        <Link to={shopPaths.checkout} className={buttonClass()}>
          {t("Proceed to checkout", "চেকআউটে যান")} ({items})
        </Link>
        <Link to={shopPaths.cart} className={buttonClass("plain")}>
          {t("Go to cart", "কার্টে যান")}
        </Link>
        <button
          type="button"
          onClick={onClose}
          className="min-h-11 rounded-card font-semibold text-sm underline hover:no-underline"
        >
          {t("Continue shopping", "কেনাকাটা চালিয়ে যান")}
        </button>
      </div>
    </div>
  );
}
