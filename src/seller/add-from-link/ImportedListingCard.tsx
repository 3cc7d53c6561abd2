/*
 * Renders a preview of a listing that was built from a shop's page. The listing supplies the
 * draft, photos and yen price, while the raw product adds the shop's own title and condition
 * wording. These become label and value pairs first and are then drawn as one definition list. The
 * card holds no choices of its own: the caller passes the buttons in as children.
 */
import type { ReactNode } from "react";
import { useLang } from "../../base/lang";
import { formatTaka, formatYen } from "../../lib/money";
import { proxiedImageUrl } from "../../platform/proxied-image";
import { yenToTakaRounded } from "../../pricing/quick-estimate";
import { useEffectiveYenRate } from "../../pricing/stored-pricing";
import type { ProductFromLink } from "../../proxy/product-from-link";
import type { ImportedListing } from "../imported-listing";

type ImportedListingCardProps = {
  product: ProductFromLink;
  listing: ImportedListing;
  /** The buttons. */
  children: ReactNode;
};

/** A preview of the details found on a page, before they fill the product form. */
export function ImportedListingCard({ product, listing, children }: ImportedListingCardProps) {
  const { t, named } = useLang();
  const { draft, photoUrls, sourceLabel, sourcePriceJpy } = listing;
  const { rate } = useEffectiveYenRate();
  // The taka figure is an estimate for display. It isn't written back to the listing, because the
  // seller sets the real price later.
  const taka = yenToTakaRounded(sourcePriceJpy, rate);
  // Empty parts are dropped before joining, so a draft with just a category shows no dangling "›".
  // With neither part the result is an empty string, and the row asks the seller to choose in the
  // form.
  const place = [draft.categorySummary, draft.subcategory].filter(Boolean).map(named).join(" › ");
  // An empty condition text stays empty here, so no bare parentheses follow the condition's name.
  const shopsWords = product.conditionText && ` (${product.conditionText})`;
  // Each label doubles as the React key of its row below, so two rows must not share a label.
  const facts = [
    [t("Category", "ক্যাটাগরি"), place || t("Choose in the form", "ফর্মে বেছে নিন")],
    [
      t("Condition", "অবস্থা"),
      draft.condition
        ? `${named(draft.condition)}${shopsWords}`
        : t("Choose in the form", "ফর্মে বেছে নিন"),
    ],
    [t("Brand", "ব্র্যান্ড"), draft.brand || "—"],
    [t("Photos", "ছবি"), t(`${photoUrls.length} found`, `${photoUrls.length}টি পাওয়া গেছে`)],
  ];
  // A price of zero counts as unknown and leaves the row out. When the conversion gives nothing
  // usable, the yen price stands alone without "≈".
  if (sourcePriceJpy > 0) {
    const estimate = taka ? ` ≈ ${formatTaka(taka)}` : "";
    facts.push([
      t(`Price on ${sourceLabel}`, `${sourceLabel} পেজে দাম`),
      `${formatYen(sourcePriceJpy)}${estimate}`,
    ]);
  }
  // The shop's title appears under the heading when it differs from the draft's, so an unchanged
  // title isn't printed twice. It is marked as Japanese so that screen readers can pronounce it
  // properly.
  return (
    <section
      aria-labelledby="found-title"
      className="wrap-anywhere rounded-card border border-line p-4 md:p-5"
    >
      <div className="flex flex-col gap-4 sm:flex-row">
        <div className="flex aspect-square w-full max-w-44 shrink-0 items-center justify-center overflow-hidden rounded-card bg-image-surface text-muted text-sm">
          {photoUrls[0] ? (
            <img src={proxiedImageUrl(photoUrls[0])} alt="" className="size-full object-contain" />
          ) : (
            t("No photo", "ছবি নেই")
          )}
        </div>
        <div className="min-w-0 grow">
          <p className="text-muted text-sm">
            {t(`Found on ${sourceLabel}`, `${sourceLabel} থেকে`)}
          </p>
          <h2 id="found-title" className="mt-1 text-lg">
            {draft.title}
          </h2>
          {product.title !== draft.title && (
            <p lang="ja" className="mt-1 text-muted text-sm">
              {product.title}
            </p>
          )}
          <dl className="mt-3 grid grid-cols-[auto_minmax(0,1fr)] gap-x-4 gap-y-1.5 text-sm">
            {facts.map(([name, value]) => (
              <div key={name} className="contents">
                <dt className="text-muted">{name}</dt>
                <dd className="font-medium">{value}</dd>
              </div>
            ))}
          </dl>
        </div>
      </div>
      <p className="mt-4 text-muted text-sm">
        {t(
          "You set your own Taka price and stock in the next step. Use only photos you have the right to use, and check every detail matches the item you hold.",
          "পরের ধাপে টাকায় দাম ও স্টক দেবেন। যে ছবি ব্যবহারের অধিকার আছে, শুধু সেটিই রাখুন। আপনার হাতের পণ্যের সাথে সব তথ্য মিলিয়ে নিন।",
        )}
      </p>
      <div className="mt-4 flex flex-wrap gap-2">{children}</div>
    </section>
  );
}
