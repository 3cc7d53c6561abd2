/*
 * Draws a fixed sample of a storefront, with text boxes in place of the images and cards that list
 * only the names of fields. It takes no props and loads no store or products, so apart from the
 * language its content depends on one thing: the text typed into the search field. That text stays
 * inside `NoStoreProducts` and changes only the reset buttons and the heading of the empty box.
 */
import { useState } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { shopPaths, sitePaths } from "../../base/paths";
import { buttonClass } from "../../widgets/button-class";
import { LayoutRows } from "../../widgets/LayoutRows";
import { Notice } from "../../widgets/Notice";
import { Crumbs } from "../../widgets/ServiceBand";
import { TextField } from "../../widgets/TextField";

/** The layout of a store's page, without data. */
export function StorefrontLayoutPreview() {
  // `t` takes the English text first and the Bangla text second. The title and description of
  // `PrivateHead` don't go through it, so they stay English in both languages.
  const { t } = useLang();
  // The arrangement is written out here and not taken from `StoreView` or `StoreHeader`. A change
  // to the real page therefore doesn't show up in this sample until it is repeated here.
  return (
    <div className="mx-auto w-full max-w-content px-4 pb-12 md:px-6">
      <PrivateHead
        title="Seller Storefront Layout Preview — Zemora.v4 Preview"
        description="Isolated preview of the Zemora.v4 Zem Shop seller storefront layout — no seller profile or products are connected."
      />
      <Crumbs
        crumbs={[
          { label: t("Home", "হোম"), to: sitePaths.home },
          { label: "Zem Shop", to: shopPaths.home },
          { label: t("Storefront layout", "স্টোরের নমুনা") },
        ]}
      />
      <div className="grid grid-cols-1 gap-5">
        <Notice tone="info">
          {t(
            "No published seller profile and no seller-owned products are connected to this page.",
            "এই পেজে কোনো বিক্রেতার স্টোর বা পণ্য নেই।",
          )}
        </Notice>
        <div className="grid gap-4 sm:grid-cols-[auto_minmax(0,1fr)]">
          <div className="flex h-37.5 items-center justify-center rounded-card bg-image-surface p-4 text-center text-muted text-sm sm:col-span-2 md:h-55">
            {t("No cover image is connected to this preview.", "এই নমুনায় কভার ছবি নেই।")}
          </div>
          <div className="flex size-30 flex-col items-center justify-center gap-1 rounded-card bg-image-surface p-2 text-center text-muted text-xs">
            <b className="text-sm">{t("No seller image", "বিক্রেতার ছবি নেই")}</b>
            {t("No profile image is connected.", "প্রোফাইল ছবি নেই।")}
          </div>
          <div className="max-w-2xl">
            <h1 className="text-lg md:text-xl">
              {t("Seller storefront layout preview", "বিক্রেতার স্টোরের নমুনা")}
            </h1>
            <p className="mt-1">
              {t(
                "This page shows how a Zem Shop storefront is arranged. There is no store behind it.",
                "Zem Shop-এ একটি স্টোর কীভাবে সাজানো থাকে, এখানে দেখুন। এটি কোনো আসল স্টোর নয়।",
              )}
            </p>
            <p className="mt-1 text-muted text-sm">
              {t(
                "Its address is fixed and does not belong to any seller.",
                "এর ঠিকানা সব সময় একই, কোনো বিক্রেতার নয়।",
              )}
            </p>
          </div>
        </div>
        <div className="grid gap-4 md:grid-cols-2">
          <EmptyRows
            title={t("Store identity", "স্টোরের পরিচয়")}
            rows={[
              t("Store display name", "স্টোরের নাম"),
              t("Store tagline", "ট্যাগলাইন"),
              t("General operating location", "কোন এলাকায়"),
            ]}
          />
          <EmptyRows
            title={t("Store information", "স্টোরের তথ্য")}
            rows={[
              t("About this store", "স্টোর নিয়ে"),
              t("Customer-facing store note", "স্টোর নিয়ে ক্রেতার জন্য নোট"),
              t("Delivery information", "ডেলিভারির তথ্য"),
            ]}
          />
        </div>
        <NoStoreProducts />
      </div>
    </div>
  );
}

/**
 * Expects texts that are already translated, as it doesn't call `useLang` itself. `LayoutRows`
 * gets the labels alone, without any values.
 */
const EmptyRows = ({ title, rows }: { title: string; rows: readonly string[] }) => (
  <section className="rounded-card border border-line p-4">
    <h2 className="text-base">{title}</h2>
    <LayoutRows rows={rows} />
  </section>
);

/**
 * The search field can be typed in, but there is no list to filter: the status line says 0 of 0
 * whatever the text is.
 */
function NoStoreProducts() {
  const { t } = useLang();
  // Kept in component state, unlike the choices in `StoreGoods`, so the text is gone once the page
  // is left or reloaded.
  const [text, setText] = useState("");
  // One element used in two places, so both buttons clear the same text. The one beside the field
  // is always shown but disabled while the field is empty; the one in the empty box is rendered
  // only when there is text. Typing "shirt" enables the first and brings up the second, and
  // pressing either returns both to the start. The text isn't trimmed, so a single space counts as
  // text too.
  const reset = (
    <button
      type="button"
      disabled={!text}
      onClick={() => setText("")}
      className={buttonClass("plain")}
    >
      {t("Reset search", "আবার খুঁজুন")}
    </button>
  );
  // The heading in the lower box depends on `text`: with text it says that nothing matches,
  // without it that the sample has no products. The sentence below it fits both cases and stays
  // the same.
  return (
    <section className="grid gap-4 rounded-card border border-line p-4">
      <h2 className="text-base">{t("Store products", "স্টোরের পণ্য")}</h2>
      <div className="flex flex-wrap items-end gap-2">
        <div className="min-w-0 flex-1 basis-60">
          <TextField
            type="search"
            label={t("Search store products", "স্টোরে পণ্য খুঁজুন")}
            placeholder={t("Search by product title", "পণ্যের নাম দিয়ে খুঁজুন")}
            value={text}
            onChange={setText}
          />
        </div>
        {reset}
      </div>
      <div className="text-muted text-sm">
        <p role="status" className="font-semibold text-ink">
          {t("Showing 0 of 0 products in this preview", "এই নমুনায় কোনো পণ্য নেই")}
        </p>
        <p className="mt-1">
          {t(
            "A published storefront lists the seller’s own products here.",
            "চালু স্টোরে বিক্রেতার নিজের পণ্য এখানে থাকে।",
          )}
        </p>
        <p>
          {t(
            "Prices and stock always come from the products themselves.",
            "দাম ও স্টক আসে পণ্য থেকেই।",
          )}
        </p>
      </div>
      <div className="grid justify-items-center gap-2 rounded-card bg-alt px-4 py-10 text-center">
        <h3 className="text-base">
          {text
            ? t("No products match your search", "এমন কোনো পণ্য নেই")
            : t("No products in this preview", "এই নমুনায় পণ্য নেই")}
        </h3>
        <p className="max-w-md text-muted text-sm">
          {t(
            "No seller-owned product is connected to this layout, so there is nothing to find.",
            "এখানে কোনো বিক্রেতার পণ্য নেই, তাই খুঁজে পাওয়ার কিছু নেই।",
          )}
        </p>
        <div className="mt-2 flex flex-wrap justify-center gap-2">
          {text && reset}
          <Link to={shopPaths.home} className={buttonClass("shop")}>
            {t("Browse Zem Shop", "Zem Shop দেখুন")}
          </Link>
        </div>
      </div>
    </section>
  );
}
