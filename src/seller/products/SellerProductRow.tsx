/*
 * Draws one product of the seller's list with its price, stock and status, and offers the actions
 * that fit the status. Buttons and the stock form all go through act, which shares one busy flag,
 * announces a success and keeps the reason of a failure for the last cell. The row doesn't change
 * the product it was given: chip, stock and buttons follow the prop, so a stored change shows once
 * the parent passes a new product.
 */
import { memo, type ReactNode, useState } from "react";
import { Link } from "react-router";
import { announce } from "../../base/announce";
import { useLang } from "../../base/lang";
import { sellerPaths, shopPaths } from "../../base/paths";
import { useBusy } from "../../lib/hooks";
import { parseWholeNumber } from "../../lib/numbers";
import { type Result, refuse } from "../../lib/result";
import type { Bilingual, Sentence } from "../../lib/sentence";
import {
  resubmitShopProduct,
  setShopProductStatus,
  updateShopProductStock,
} from "../../shop/change-products";
import { LISTED_STATUSES, type ProductStatus, type ShopProduct } from "../../shop/shop-product";
import { isLowStock, priceRangeLabel } from "../../shop/variants";
import { buttonClass } from "../../widgets/button-class";
import { ConfirmButton } from "../../widgets/ConfirmButton";
import { Problem } from "../../widgets/FormError";
import { TextField } from "../../widgets/TextField";
import { NO_COUNT } from "../inventory/stock-edits";
import { FROM_LIST, UNTITLED_PRODUCT } from "../product-list";

/**
 * Keyed by the stored status, unlike the list's filters. A delisted product therefore reads
 * "Delisted" here, while the filter counts it under "Archived".
 */
const CHIPS: Record<ProductStatus, { text: Bilingual; look: string }> = {
  draft: { text: { en: "Draft — add photos", bn: "ড্রাফট — ছবি দিন" }, look: "bg-alt" },
  pending_review: {
    text: { en: "Submitted for Review", bn: "Zemora দেখছে" },
    look: "bg-info-tint text-info",
  },
  active: {
    text: { en: "Active — for sale", bn: "বিক্রি চলছে" },
    look: "bg-success-tint text-success",
  },
  sold_out: { text: { en: "Sold out", bn: "স্টক শেষ" }, look: "bg-warning-tint text-warning" },
  delisted: { text: { en: "Delisted", bn: "বিক্রি বন্ধ" }, look: "bg-alt text-muted" },
};

/**
 * The reason given when a sold-out product is marked available while its stock is 0.
 */
const NO_STOCK = {
  en: "Nothing is in stock. Add stock, and this product is on sale again at once.",
  bn: "স্টক নেই। স্টক দিলেই পণ্যটি আবার বিক্রি হবে।",
};

const SMALL = buttonClass("plain", "small");

/**
 * Below the md width the row itself becomes a padded card, so its cells drop their own padding.
 */
const CELL = "py-3 pr-4 align-top max-md:p-0";

/** A product with its possible actions; a card on phones. */
export const SellerProductRow = memo(function SellerProductRow({
  product,
}: {
  product: ShopProduct;
}) {
  const { t, say } = useLang();
  const { id, status, images } = product;
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();
  // Takes the action as a function, so that it starts inside run and the busy flag covers it. The
  // done text is used only for an ok answer.
  const act = (action: () => Promise<Result>, done: string) =>
    run(async () => {
      // Cleared before the action starts, or the reason of an earlier failure would still stand
      // there after a retry that works.
      setProblem("");
      const answer = await action();
      if (answer.ok) announce(`${product.title}: ${done}`);
      else setProblem(answer.reason);
    });
  const chip = CHIPS[status];
  const editPath = sellerPaths.editProduct(encodeURIComponent(id));

  // For actions that need no confirmation. It shares the busy flag with the delist button and the
  // stock form, so one running action disables them all.
  const button = (label: string, done: string, action: () => Promise<Result>) => (
    <button type="button" disabled={busy} onClick={() => act(action, done)} className={SMALL}>
      {label}
    </button>
  );
  // Asks first, since a delisted product has no direct way back on sale: its actions offer only a
  // new review or an edit.
  const delist = (
    <ConfirmButton
      disabled={busy}
      question={t(
        "To sell it again, you have to send it to Zemora for review.",
        "আবার বিক্রি করতে হলে Zemora-কে আবার দেখাতে হবে।",
      )}
      confirmText={t("Yes, delist it", "হ্যাঁ, বন্ধ করুন")}
      keepText={t("Keep it", "থাকুক")}
      onConfirm={() =>
        act(() => setShopProductStatus(id, { status: "delisted" }), t("Delisted", "বিক্রি বন্ধ"))
      }
    >
      {t("Delist", "বিক্রি বন্ধ করুন")}
    </ConfirmButton>
  );
  // FROM_LIST travels as history state and not in the address, so opening the same address
  // directly doesn't carry it.
  const edit = (
    <Link
      to={editPath}
      state={FROM_LIST}
      title={t(
        "Edits to details, price or options are re-checked by Zemora before going live",
        "তথ্য, দাম বা অপশন বদলালে শপে দেখানোর আগে Zemora আবার দেখে নেয়",
      )}
      className={SMALL}
    >
      {t("Edit", "বদলান")}
    </Link>
  );
  const view = (
    <Link to={shopPaths.product(id)} className={SMALL}>
      {t("View", "দেখুন")}
    </Link>
  );
  // All five entries are built on each render, but only the one for the current status is drawn.
  // The Record type makes a new status without actions a compile error. Marking a sold-out product
  // available is refused here when its stock is 0, without a request; with a stock of 3 it sets
  // the status to active.
  const actions: Record<ProductStatus, ReactNode> = {
    draft: (
      <Link to={`${editPath}#photos`} state={FROM_LIST} className={buttonClass("shop", "small")}>
        {t("Add photos & submit", "ছবি দিয়ে জমা দিন")}
      </Link>
    ),
    pending_review: (
      <>
        <span className="text-muted">
          {t("Awaiting Zemora approval", "Zemora-র অনুমোদনের অপেক্ষায়")}
        </span>
        {edit}
      </>
    ),
    active: (
      <>
        {delist}
        {edit}
        {view}
      </>
    ),
    sold_out: (
      <>
        {button(t("Mark Available", "বিক্রি চালু করুন"), t("Available", "বিক্রি চলছে"), async () =>
          product.stock > 0 ? setShopProductStatus(id, { status: "active" }) : refuse(NO_STOCK),
        )}
        {delist}
        {edit}
        {view}
      </>
    ),
    delisted: (
      <>
        {button(
          t("Resubmit for Review", "আবার জমা দিন"),
          t("Submitted for Review", "Zemora দেখছে"),
          () => resubmitShopProduct(id),
        )}
        {edit}
      </>
    ),
  };

  return (
    <tr className="border-line border-t max-md:grid max-md:gap-2 max-md:rounded-card max-md:border max-md:p-4">
      <td className={CELL}>
        <div className="flex gap-3">
          <span className="size-12 shrink-0 overflow-hidden rounded-card bg-image-surface">
            {images[0] && (
              <img src={images[0]} alt="" loading="lazy" className="size-full object-cover" />
            )}
          </span>
          <span className="min-w-0">
            <strong className="wrap-anywhere block">
              {say(product.title || UNTITLED_PRODUCT)}
            </strong>
            <span className="wrap-anywhere text-muted text-xs">{id}</span>
          </span>
        </div>
      </td>
      <td className={`${CELL} tabular-nums`}>
        {priceRangeLabel(product)}
        {isLowStock(product.stock, product.lowStockThreshold) && (
          <span className="block whitespace-nowrap font-semibold text-warning max-md:ml-2 max-md:inline">
            {t("Low stock", "স্টক কম")}
          </span>
        )}
      </td>
      <td className={CELL}>
        <StockCell product={product} busy={busy} act={act} />
      </td>
      <td className={CELL}>
        <span
          className={`inline-block whitespace-nowrap rounded-full px-2.5 py-1 font-semibold text-xs ${chip.look}`}
        >
          {say(chip.text)}
        </span>
        <TeamNote product={product} />
      </td>
      <td className="py-3 align-top max-md:p-0">
        <div className="flex flex-wrap items-center gap-2">{actions[status]}</div>
        <Problem text={problem} className="mt-2" />
      </td>
    </tr>
  );
});

/** Why staff removed the product or have to review it. */
function TeamNote({
  product: { status, rejectionNote, moderationFlags, moderationFlagsBn },
}: {
  product: ShopProduct;
}) {
  const { t } = useLang();
  // Flags matter only while the product waits for review. A product that waits without flags gets
  // no note.
  const isHeld = status === "pending_review" && moderationFlags.length > 0;
  // The Bengali note falls back to the other flags if it has none of its own. Outside a held
  // review, only a delisted product with a rejection note has something to show; otherwise the
  // note is falsy and nothing is drawn.
  const note = isHeld
    ? t(moderationFlags.join(" "), moderationFlagsBn.join(" ") || moderationFlags.join(" "))
    : status === "delisted" && rejectionNote;
  return (
    note && (
      <span className="wrap-anywhere mt-1 block max-w-72 text-muted text-xs">
        {isHeld
          ? t("Zemora takes a closer look", "Zemora ভালো করে দেখছে")
          : t("Zemora says", "Zemora জানিয়েছে")}
        : {note}
      </span>
    )
  );
}

type StockCellProps = {
  product: ShopProduct;
  busy: boolean;
  /**
   * Passed down from the row, so that a failed stock update shows its reason in the row's last
   * cell, not beside the field.
   */
  act: (action: () => Promise<Result>, done: string) => void;
};

/** The current stock, editable for a listed product without options. */
function StockCell({ product, busy, act }: StockCellProps) {
  const { t, say } = useLang();
  const { id, stock, variants } = product;
  // Null means untouched, and the field then follows the stored stock. From the first keystroke on
  // it holds the text and the product as it was at that moment. If the seller types 8 over a stock
  // of 5 and the stock then drops to 4, the field keeps 8 and the update still goes out with the
  // product that had 5. An emptied field is "" and not null, so it doesn't jump back.
  const [typed, setTyped] = useState<{ text: string; seen: ShopProduct } | null>(null);
  const title = say(product.title || UNTITLED_PRODUCT);
  // With options the stock is only a total, which can't be edited here. The hooks have to stay
  // above this return and the next, because React needs the same hooks on each render.
  if (variants.length > 0) {
    return (
      <>
        {t(`${stock} across ${variants.length} options`, `${variants.length}টি অপশনে ${stock}টি`)}
        <Link
          to={`${sellerPaths.inventory}?focus=${encodeURIComponent(id)}`}
          className="block font-semibold underline hover:no-underline max-md:py-2"
        >
          {t("Manage stock", "স্টক বদলান")}
        </Link>
      </>
    );
  }
  // Without a listed status the stock is plain text. The extra word is for phones, where the table
  // head is visually hidden.
  if (!LISTED_STATUSES.includes(product.status)) {
    return (
      <>
        <span className="text-muted md:hidden">{t("Stock", "স্টক")} </span>
        {stock}
      </>
    );
  }
  // Null if nothing is typed as well as if the text is no whole number, so the field checks typed
  // too before it marks itself invalid.
  const count = typed && parseWholeNumber(typed.text);
  const update = async (): Promise<Result> => {
    if (count === null) return refuse(NO_COUNT);
    // Typed is set whenever count is a number, so the fallback only satisfies the type checker.
    const seen = typed?.seen ?? product;
    const answer = await updateShopProductStock(seen, { stock: count });
    // Keeps a value typed while saving, as a change to the newly stored stock.
    if (answer.ok) {
      // Compares by identity: each keystroke makes a new object, so the same object means nothing
      // was typed since the submit, and null lets the field follow the stored stock again. If 8
      // was sent and 9 typed meanwhile, 9 stays, with 8 as the stock it was typed over.
      setTyped((now) =>
        now && now !== typed ? { ...now, seen: { ...seen, stock: count } } : null,
      );
    }
    return answer;
  };
  return (
    <form
      className="flex gap-2"
      onSubmit={(event) => {
        event.preventDefault();
        // Submitting an untouched field does nothing. If the text is no number, the done text is
        // built with null but never announced, because update refuses.
        if (typed) act(update, t(`Stock ${count}`, `স্টক ${count}`));
      }}
    >
      <TextField
        inputMode="numeric"
        aria-label={t(`Stock of ${title}`, `${title}: স্টক`)}
        aria-invalid={typed && count === null ? true : undefined}
        value={typed?.text ?? String(stock)}
        onChange={(text) => setTyped({ text, seen: typed?.seen ?? product })}
        className="w-20 tabular-nums"
      />
      <button type="submit" disabled={busy} className={SMALL}>
        {t("Update", "আপডেট")}
      </button>
    </form>
  );
}
