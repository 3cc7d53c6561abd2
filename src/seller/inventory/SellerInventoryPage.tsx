/*
 * Lets a seller change the stock of many products and save them together. The live products go to
 * `StockList`, which keeps the pending edits by product id, apart from the products themselves.
 * Cards report typed text, which is folded into the edits; saving sends the edits together with
 * the current products and then drops those that were stored. Because edits and products are
 * joined only when rendering, live stock can change underneath without losing what was typed.
 */
import { useCallback, useEffect, useState } from "react";
import { Link, useSearchParams } from "react-router";
import { useAddressChoice, useAddressText } from "../../base/address-choices";
import { useLang } from "../../base/lang";
import { sellerPaths } from "../../base/paths";
import { useDraftState } from "../../base/use-draft-state";
import { SellerFrame } from "../../frame/seller/SellerFrame";
import { useBusy } from "../../lib/hooks";
import type { Bilingual } from "../../lib/sentence";
import { useIncrementalRows } from "../../lib/use-incremental-rows";
import { counted } from "../../lib/words";
import { useAuthUser } from "../../platform/session";
import { useSellerV4ShopProducts } from "../../shop/live-products";
import type { ShopProduct } from "../../shop/shop-product";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState, Skeleton } from "../../widgets/ListStates";
import { Notice } from "../../widgets/Notice";
import { TextField } from "../../widgets/TextField";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { matchesStockSearch, STOCK_FILTERS } from "./find-stock";
import { InventoryProductCard, stockCardId } from "./InventoryProductCard";
import { type SavedStock, saveStockEdits } from "./save-stock-edits";
import { keptEdits, type TypedStock, withTyped } from "./stock-edits";

/** The page to update the stock of all products. */
export function SellerInventoryPage() {
  const { t } = useLang();
  return (
    <SellerFrame
      title="Inventory — Zem Shop Seller Center — Zemora"
      description="Manage stock for every Zem Shop product and option."
      active="inventory"
      current={t("Inventory", "স্টক")}
    >
      <h1 className="text-xl md:text-2xl">{t("Inventory", "স্টক")}</h1>
      <p className="mt-1 mb-5 max-w-3xl text-muted">
        {t(
          "Update stock for all your products and options in one place. Stock changes go live immediately — no review needed. To change prices, SKUs or options, use Edit product (those changes are re-checked by Zemora).",
          "সব পণ্য ও অপশনের স্টক এক জায়গায় বদলান। সাথে সাথেই চালু হয়, Zemora-র দেখার দরকার হয় না। দাম, SKU বা অপশন বদলাতে “পণ্য বদলান” চাপুন, সেগুলো Zemora আবার দেখে নেয়।",
        )}
      </p>
      <Inventory />
    </SellerFrame>
  );
}

/**
 * There may be no user yet. The hook is called all the same, with an undefined id, because hooks
 * can't be called conditionally.
 */
function Inventory() {
  const { t } = useLang();
  const { user } = useAuthUser();
  const products = useSellerV4ShopProducts(user?.uid);
  return (
    <WhenLoaded
      of={products}
      skeleton={<InventorySkeleton />}
      empty={
        <EmptyState
          title={t("No products yet", "এখনো কোনো পণ্য নেই")}
          text={t(
            "Add a product first — its stock will show up here.",
            "আগে একটি পণ্য যোগ করুন, তার স্টক এখানে দেখবেন।",
          )}
        >
          <Link to={sellerPaths.newProduct} className={buttonClass("shop")}>
            {t("Add a product", "পণ্য যোগ করুন")}
          </Link>
        </EmptyState>
      }
    >
      <StockList products={products.rows} />
    </WhenLoaded>
  );
}

const InventorySkeleton = () => (
  <div className="grid gap-3">
    <Skeleton className="h-16" />
    <Skeleton className="h-36" />
    <Skeleton className="h-36" />
    <Skeleton className="h-36" />
  </div>
);

/**
 * Narrows the products in steps: `shown` leaves out delisted ones, `found` applies the filter and
 * search, and only the first part of `found` is drawn. Pending edits are matched against all
 * products instead, so an edit hidden by a filter or search is still counted and saved.
 */
function StockList({ products }: { products: readonly ShopProduct[] }) {
  const { t, say } = useLang();
  const [address] = useSearchParams();
  const [filter, setFilter] = useAddressChoice(
    "filter",
    STOCK_FILTERS.map(({ key }) => key),
  );
  const [search, setSearch] = useAddressText("q");
  // `setEdits` is given a function of the current edits throughout, so changes that follow each
  // other quickly, or arrive during a save, build on the latest state.
  const { value: edits, set: setEdits } = useDraftState("stock", keptEdits);
  // The outcome of the last save. Typing or discarding sets it back to null, so old failures and
  // the "Saved" message don't stay next to newer edits.
  const [result, setResult] = useState<SavedStock | null>(null);
  const { busy, run } = useBusy();
  const focus = address.get("focus");
  // Depends on `focus` alone, so the page doesn't jump back to the card whenever the live stock
  // changes. The card has to be in the document by the time this runs, which `untilFocus` takes
  // care of.
  useEffect(() => {
    const card = focus && document.getElementById(stockCardId(focus));
    if (card) card.scrollIntoView({ behavior: "smooth", block: "center" });
  }, [focus]);

  // The numbers on the filter buttons are counted over this list, before the search, so they don't
  // change while the seller searches.
  const shown = products.filter(({ status }) => status !== "delisted");
  // Without a matching filter key, the first filter applies, which lets all products through.
  const { holds } = STOCK_FILTERS.find(({ key }) => key === filter) ?? STOCK_FILTERS[0];
  const found = shown.filter((product) => holds(product) && matchesStockSearch(product, search));
  const { drawn, end } = useIncrementalRows(`${filter} ${search}`, found.length);
  // The number of rows needed to reach the focused product. At index 24 this is 25, so at least 25
  // rows are drawn even if `drawn` is lower. If the product isn't found, -1 + 1 gives 0, which has
  // no effect in the `Math.max` below.
  const untilFocus = found.findIndex(({ id }) => id === focus) + 1;
  // Joins each edit with the live product. An edit whose product isn't in the list is neither
  // counted nor saved, but it stays in `edits`.
  const changed = Object.entries(edits).flatMap(([id, edit]) => {
    const product = products.find((candidate) => candidate.id === id);
    return product ? [{ product, edit }] : [];
  });

  const save = () =>
    run(async () => {
      const answer = await saveStockEdits(changed);
      // Remembers the exact edit objects that were sent. `withTyped` makes a new object for each
      // change, so a different object under the same id means that the seller typed during the
      // save. If "20" was sent and "25" typed meanwhile, the edit stays pending although the
      // product is in `saved`. Edits that failed stay as well.
      const sent = new Map(changed.map(({ product, edit }) => [product.id, edit]));
      // Keeps values typed while saving.
      setEdits((current) =>
        Object.fromEntries(
          Object.entries(current).filter(
            ([id, edit]) => !answer.saved.includes(id) || sent.get(id) !== edit,
          ),
        ),
      );
      setResult(answer);
    });

  // Keeps its identity as long as `setEdits` does, which lets the memoized cards skip rendering.
  // Reading the edits through the updater avoids having `edits` as a dependency, which would make
  // a new function on each keystroke.
  const type = useCallback(
    (product: ShopProduct, typed: TypedStock) => {
      setEdits((current) => withTyped(current, product, typed));
      setResult(null);
    },
    [setEdits],
  );

  // Drops the edits of all products, including those that the filter or search hides at the
  // moment.
  function discard() {
    setEdits(() => ({}));
    setResult(null);
  }

  // The form around the cards suppresses submitting, so pressing Enter in a number box doesn't
  // reload the page. Saving goes through the button in the bar.
  return (
    <>
      <div className="flex flex-wrap items-center gap-x-4 gap-y-3">
        <div className="flex flex-wrap gap-2">
          {STOCK_FILTERS.map(({ key, label, holds }) => (
            <button
              key={key}
              type="button"
              aria-pressed={key === filter}
              onClick={() => setFilter(key)}
              className={buttonClass(key === filter ? "action" : "plain", "small")}
            >
              {say(label)} <span className="tabular-nums">{shown.filter(holds).length}</span>
            </button>
          ))}
        </div>
        <TextField
          type="search"
          aria-label={t("Search title, SKU or option", "নাম, SKU বা অপশন খুঁজুন")}
          placeholder={t("Search title, SKU or option", "নাম, SKU বা অপশন খুঁজুন")}
          value={search}
          onChange={setSearch}
          className="min-w-0 grow basis-60"
        />
      </div>
      <div
        className={`sticky top-17 z-30 my-4 flex flex-wrap items-center justify-between gap-2 rounded-card border px-4 py-2 ${changed.length > 0 ? "border-shop bg-shop-tint" : "border-line bg-white"}`}
      >
        <p role="status" className="text-sm">
          {say(barText(changed.length, result))}
        </p>
        <div className="flex gap-2">
          <button
            type="button"
            disabled={changed.length === 0 || busy}
            onClick={discard}
            className={buttonClass("plain", "small")}
          >
            {t("Discard", "বাদ দিন")}
          </button>
          <BusyButton
            color="shop"
            size="small"
            busy={busy}
            busyText={t("Saving…", "সেভ হচ্ছে…")}
            disabled={changed.length === 0}
            onClick={save}
          >
            {t("Save changes", "সেভ করুন")}
          </BusyButton>
        </div>
      </div>
      {result && result.failures.length > 0 && (
        <Notice tone="problem" role="alert" className="mb-4">
          <ul className="wrap-anywhere grid gap-1">
            {result.failures.map((failure) => (
              <li key={failure.en}>{say(failure)}</li>
            ))}
          </ul>
        </Notice>
      )}
      {found.length === 0 && (
        <p className="py-10 text-center text-muted">
          {t("No products match this filter.", "এই ফিল্টারে কোনো পণ্য নেই।")}
        </p>
      )}
      <form onSubmit={(event) => event.preventDefault()}>
        <ul className="grid gap-3">
          {found.slice(0, Math.max(drawn, untilFocus)).map((product) => (
            <InventoryProductCard
              key={product.id}
              product={product}
              edit={edits[product.id]}
              isFocused={product.id === focus}
              onType={type}
            />
          ))}
        </ul>
      </form>
      <div ref={end} />
      {shown.length < products.length && (
        <p className="mt-4 text-muted text-sm">
          {t(
            "Delisted products aren’t shown here — resubmit them from Products to sell them again.",
            "বিক্রি বন্ধ করা পণ্য এখানে নেই। আবার বিক্রি করতে “পণ্য” পেজ থেকে জমা দিন।",
          )}
        </p>
      )}
    </>
  );
}

/**
 * Pending changes take precedence over the last result. If one of two products fails to save, the
 * bar reads "1 product changed — not saved yet." and the list of failures gives the reason.
 */
function barText(changed: number, result: SavedStock | null): Bilingual {
  if (changed > 0)
    return {
      en: `${counted(changed, "product")} changed — not saved yet.`,
      bn: `${changed}টি পণ্য বদলেছেন, এখনো সেভ হয়নি।`,
    };
  // Reached only when nothing is pending, so a product that failed and still has its edit keeps
  // this message away.
  if (result)
    return {
      en: `Saved ${counted(result.saved.length, "product")}.`,
      bn: `${result.saved.length}টি পণ্য সেভ হয়েছে।`,
    };
  return {
    en: "Type new stock numbers below, then save them all at once.",
    bn: "নিচে নতুন স্টক লিখুন, তারপর একসাথে সেভ করুন।",
  };
}
