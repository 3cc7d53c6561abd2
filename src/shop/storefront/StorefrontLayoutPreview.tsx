import { useState } from "react";
import { Link } from "react-router";
import { PrivateHead } from "../../base/PrivateHead";
import { shopPaths, sitePaths } from "../../base/paths";
import { buttonClass } from "../../widgets/button-class";
import { LayoutRows } from "../../widgets/LayoutRows";
import { Notice } from "../../widgets/Notice";
import { Crumbs } from "../../widgets/ServiceBand";
import { TextField } from "../../widgets/TextField";

/** The layout of a store's page, without data. */
export const StorefrontLayoutPreview = () => (
  <div className="mx-auto w-full max-w-content px-4 pb-12 md:px-6">
    <PrivateHead
      title="Seller Storefront Layout Preview — Zemora.v4 Preview"
      description="Isolated preview of the Zemora.v4 Zem Shop seller storefront layout — no seller profile or products are connected."
    />
    <Crumbs
      crumbs={[
        { label: "Home", to: sitePaths.home },
        { label: "Zem Shop", to: shopPaths.home },
        { label: "Storefront layout" },
      ]}
    />
    <div className="grid grid-cols-1 gap-5">
      <Notice tone="info">
        No published seller profile and no seller-owned products are connected to this page.
      </Notice>
      <div className="grid gap-4 sm:grid-cols-[auto_minmax(0,1fr)]">
        <div className="flex h-37.5 items-center justify-center rounded-card bg-image-surface p-4 text-center text-muted text-sm sm:col-span-2 md:h-55">
          No cover image is connected to this preview.
        </div>
        <div className="flex size-30 flex-col items-center justify-center gap-1 rounded-card bg-image-surface p-2 text-center text-muted text-xs">
          <b className="text-sm">No seller image</b>
          No profile image is connected.
        </div>
        <div className="max-w-2xl">
          <h1 className="text-lg md:text-xl">Seller storefront layout preview</h1>
          <p className="mt-1">
            This page shows how a Zem Shop storefront is arranged. There is no store behind it.
          </p>
          <p className="mt-1 text-muted text-sm">
            Its address is fixed and does not belong to any seller.
          </p>
        </div>
      </div>
      <div className="grid gap-4 md:grid-cols-2">
        <EmptyRows
          title="Store identity"
          rows={["Store display name", "Store tagline", "General operating location"]}
        />
        <EmptyRows
          title="Store information"
          rows={["About this store", "Customer-facing store note", "Delivery information"]}
        />
      </div>
      <NoStoreProducts />
    </div>
  </div>
);

const EmptyRows = ({ title, rows }: { title: string; rows: readonly string[] }) => (
  <section className="rounded-card border border-line p-4">
    <h2 className="text-base">{title}</h2>
    <LayoutRows rows={rows} />
  </section>
);

function NoStoreProducts() {
  const [text, setText] = useState("");
  const reset = (
    <button
      type="button"
      disabled={!text}
      onClick={() => setText("")}
      className={buttonClass("plain")}
    >
      Reset search
    </button>
  );
  return (
    <section className="grid gap-4 rounded-card border border-line p-4">
      <h2 className="text-base">Store products</h2>
      <div className="flex flex-wrap items-end gap-2">
        <div className="min-w-0 flex-1 basis-60">
          <TextField
            type="search"
            label="Search store products"
            placeholder="Search by product title"
            value={text}
            onChange={setText}
          />
        </div>
        {reset}
      </div>
      <div className="text-muted text-sm">
        <p role="status" className="font-semibold text-ink">
          Showing 0 of 0 products in this preview
        </p>
        <p className="mt-1">A published storefront lists the seller’s own products here.</p>
        <p>Prices and stock always come from the products themselves.</p>
      </div>
      <div className="grid justify-items-center gap-2 rounded-card bg-alt px-4 py-10 text-center">
        <h3 className="text-base">
          {text ? "No products match your search" : "No products in this preview"}
        </h3>
        <p className="max-w-md text-muted text-sm">
          No seller-owned product is connected to this layout, so there is nothing to find.
        </p>
        <div className="mt-2 flex flex-wrap justify-center gap-2">
          {text && reset}
          <Link to={shopPaths.home} className={buttonClass("shop")}>
            Browse Zem Shop
          </Link>
        </div>
      </div>
    </section>
  );
}
