import { useCallback, useEffect, useState } from "react";
import { Link, useSearchParams } from "react-router";
import { useAddressChoice, useAddressText } from "../../base/address-choices";
import { sellerPaths } from "../../base/paths";
import { useDraftState } from "../../base/use-draft-state";
import { SellerFrame } from "../../frame/seller/SellerFrame";
import { useBusy } from "../../lib/hooks";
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
export const SellerInventoryPage = () => (
  <SellerFrame
    title="Inventory — Zem Shop Seller Center — Zemora"
    description="Manage stock for every Zem Shop product and option."
    active="inventory"
    current="Inventory"
  >
    <h1 className="text-xl md:text-2xl">Inventory</h1>
    <p className="mt-1 mb-5 max-w-3xl text-muted">
      Update stock for all your products and options in one place. Stock changes go live immediately
      — no review needed. To change prices, SKUs or options, use Edit product (those changes are
      re-checked by Zemora).
    </p>
    <Inventory />
  </SellerFrame>
);

function Inventory() {
  const { user } = useAuthUser();
  const products = useSellerV4ShopProducts(user?.uid);
  return (
    <WhenLoaded
      of={products}
      skeleton={<InventorySkeleton />}
      empty={
        <EmptyState
          title="No products yet"
          text="Add a product first — its stock will show up here."
        >
          <Link to={sellerPaths.newProduct} className={buttonClass("shop")}>
            Add a product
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

function StockList({ products }: { products: readonly ShopProduct[] }) {
  const [address] = useSearchParams();
  const [filter, setFilter] = useAddressChoice(
    "filter",
    STOCK_FILTERS.map(({ key }) => key),
  );
  const [search, setSearch] = useAddressText("q");
  const { value: edits, set: setEdits } = useDraftState("stock", keptEdits);
  const [result, setResult] = useState<SavedStock | null>(null);
  const { busy, run } = useBusy();
  const focus = address.get("focus");
  useEffect(() => {
    const card = focus && document.getElementById(stockCardId(focus));
    if (card) card.scrollIntoView({ behavior: "smooth", block: "center" });
  }, [focus]);

  const shown = products.filter(({ status }) => status !== "delisted");
  const { holds } = STOCK_FILTERS.find(({ key }) => key === filter) ?? STOCK_FILTERS[0];
  const found = shown.filter((product) => holds(product) && matchesStockSearch(product, search));
  const { drawn, end } = useIncrementalRows(`${filter} ${search}`, found.length);
  const untilFocus = found.findIndex(({ id }) => id === focus) + 1;
  const changed = Object.entries(edits).flatMap(([id, edit]) => {
    const product = products.find((candidate) => candidate.id === id);
    return product ? [{ product, edit }] : [];
  });

  const save = () =>
    run(async () => {
      const answer = await saveStockEdits(changed);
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

  const type = useCallback(
    (product: ShopProduct, typed: TypedStock) => {
      setEdits((current) => withTyped(current, product, typed));
      setResult(null);
    },
    [setEdits],
  );

  function discard() {
    setEdits(() => ({}));
    setResult(null);
  }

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
              {label} <span className="tabular-nums">{shown.filter(holds).length}</span>
            </button>
          ))}
        </div>
        <TextField
          type="search"
          aria-label="Search title, SKU or option"
          placeholder="Search title, SKU or option"
          value={search}
          onChange={setSearch}
          className="min-w-0 grow basis-60"
        />
      </div>
      <div
        className={`sticky top-17 z-30 my-4 flex flex-wrap items-center justify-between gap-2 rounded-card border px-4 py-2 ${changed.length > 0 ? "border-shop bg-shop-tint" : "border-line bg-white"}`}
      >
        <p role="status" className="text-sm">
          {barText(changed.length, result)}
        </p>
        <div className="flex gap-2">
          <button
            type="button"
            disabled={changed.length === 0 || busy}
            onClick={discard}
            className={buttonClass("plain", "small")}
          >
            Discard
          </button>
          <BusyButton
            color="shop"
            size="small"
            busy={busy}
            busyText="Saving…"
            disabled={changed.length === 0}
            onClick={save}
          >
            Save changes
          </BusyButton>
        </div>
      </div>
      {result && result.failures.length > 0 && (
        <Notice tone="problem" role="alert" className="mb-4">
          <ul className="wrap-anywhere grid gap-1">
            {result.failures.map((failure) => (
              <li key={failure}>{failure}</li>
            ))}
          </ul>
        </Notice>
      )}
      {found.length === 0 && (
        <p className="py-10 text-center text-muted">No products match this filter.</p>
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
          Delisted products aren’t shown here — resubmit them from Products to sell them again.
        </p>
      )}
    </>
  );
}

function barText(changed: number, result: SavedStock | null): string {
  if (changed > 0) return `${counted(changed, "product")} changed — not saved yet.`;
  if (result) return `Saved ${counted(result.saved.length, "product")}.`;
  return "Type new stock numbers below, then save them all at once.";
}
