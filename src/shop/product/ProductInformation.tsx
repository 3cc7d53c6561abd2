/*
 * Renders the section that in-page links to "#details" jump to, with two fact tables side by side
 * on wider screens. The first shows the facts passed in; the second is built here from the product
 * and its store. A row is an English label, a Bengali label and a value, and Facts picks the label
 * for the current language before FactTable gets the row.
 */
import { useLang } from "../../base/lang";
import { formatLongDhakaDate } from "../../lib/dhaka-dates";
import { formatNumber } from "../../lib/numbers";
import { FactTable } from "../../widgets/FactTable";
import type { FactRow } from "../product-facts";
import type { SellerStore } from "../seller-store";
import type { ShopProduct } from "../shop-product";

type ProductInformationProps = {
  product: ShopProduct;
  facts: FactRow[];
  store: SellerStore | null;
};

/** All facts about a product. */
export function ProductInformation({ product, facts, store }: ProductInformationProps) {
  // Trimmed first, so notes made only of spaces count as none and the delivery row gets no
  // dangling " · " separator.
  const notes = product.deliveryNotes.trim();
  const { bn, t } = useLang();
  const more: FactRow[] = [
    ["Product ID", "পণ্যের আইডি", product.id],
    ["Sold by", "বিক্রেতা", store?.displayName.trim() || t("Zem Shop seller", "Zem Shop-এর বিক্রেতা")],
    [
      "Delivery",
      "ডেলিভারি",
      t(
        "About 2–3 working days in Bangladesh (Fridays excluded)",
        "বাংলাদেশে প্রায় ২–৩ কর্মদিবস (শুক্রবার বাদে)",
      ) + (notes && ` · ${notes}`),
    ],
  ];
  // A product without sales gets no row instead of a zero.
  if (product.soldCount > 0)
    more.push(["Sold on Zemora", "এ পর্যন্ত বিক্রি", formatNumber(product.soldCount)]);
  // Without a listing time there is nothing to format, so the row is left out.
  if (product.createdAt)
    more.push(["Listed on Zemora", "যেদিন থেকে আছে", formatLongDhakaDate(product.createdAt, bn)]);
  return (
    <section id="details" className="scroll-mt-4 md:scroll-mt-44">
      <h2 className="text-lg">{t("Product information", "পণ্যের তথ্য")}</h2>
      <div className="mt-4 grid gap-x-12 gap-y-6 md:grid-cols-2">
        <Facts
          title={t("Technical details", "বিস্তারিত")}
          rows={facts}
          empty={t(
            "The seller has not added technical details yet.",
            "বিক্রেতা এখনো বিস্তারিত লেখেননি।",
          )}
        />
        <Facts title={t("Additional information", "আরও তথ্য")} rows={more} />
      </div>
    </section>
  );
}

/**
 * Only the technical table passes `empty`; the other one always has its three fixed rows.
 */
type FactsProps = { title: string; rows: FactRow[]; empty?: string };

function Facts({ title, rows, empty }: FactsProps) {
  const { t } = useLang();
  return (
    <div>
      <h3 className="mb-2 text-base">{title}</h3>
      <FactTable rows={rows.map(([en, bn, value]) => [t(en, bn), value])} empty={empty} />
    </div>
  );
}
