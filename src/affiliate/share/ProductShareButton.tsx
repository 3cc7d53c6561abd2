/*
 * Draws the share button and mounts the share dialog while it is open. The dialog's module is
 * loaded on demand, so nothing appears after a click until it has arrived. Closing unmounts the
 * dialog, which resets its state for the next opening.
 */
import { Share2 } from "lucide-react";
import { useState } from "react";
import { useLang } from "../../base/lang";
import { useLazyModule } from "../../lib/hooks";

/**
 * Defined outside the component so that the hook gets the same function at each render.
 */
const loadDialog = () => import("./ProductShareDialog");

type ProductShareButtonProps = {
  /** Such as "shop:" followed by the product's id. */
  productKey: string;
  title: string;
  className?: string;
};

/** Opens the options to share a product. */
export function ProductShareButton({ productKey, title, className = "" }: ProductShareButtonProps) {
  const { t } = useLang();
  const [open, setOpen] = useState(false);
  const dialog = useLazyModule(loadDialog, open);
  return (
    <>
      <button
        type="button"
        onClick={() => setOpen(true)}
        className={`inline-flex min-h-11 items-center gap-2 font-semibold text-sm ${className}`}
      >
        <Share2 size={16} aria-hidden="true" />
        {t("Share", "শেয়ার করুন")}
      </button>
      {open && dialog && (
        <dialog.ProductShareDialog
          productKey={productKey}
          title={title}
          onClose={() => setOpen(false)}
        />
      )}
    </>
  );
}
