import { formatLongDhakaDate } from "../../lib/dhaka-dates";
import { formatNumber } from "../../lib/numbers";
import type { FactRow } from "../product-texts";
import type { SellerStore } from "../seller-store";
import type { ShopProduct } from "../shop-product";

type ProductInformationProps = {
  product: ShopProduct;
  facts: FactRow[];
  store: SellerStore | null;
};

/** Everything that is known of a product. */
export function ProductInformation({ product, facts, store }: ProductInformationProps) {
  const notes = product.deliveryNotes.trim();
  const more: FactRow[] = [
    ["Product ID", product.id],
    ["Sold by", store?.displayName.trim() || "Zem Shop seller"],
    [
      "Delivery",
      `About 2–3 working days in Bangladesh (Fridays excluded)${notes && ` · ${notes}`}`,
    ],
  ];
  if (product.soldCount > 0) more.push(["Sold on Zemora", formatNumber(product.soldCount)]);
  if (product.createdAt) more.push(["Listed on Zemora", formatLongDhakaDate(product.createdAt)]);
  return (
    <section id="details" className="scroll-mt-4 md:scroll-mt-44">
      <h2 className="text-lg">Product information</h2>
      <div className="mt-4 grid gap-x-12 gap-y-6 md:grid-cols-2">
        <FactTable
          title="Technical details"
          rows={facts}
          empty="The seller has not added technical details yet."
        />
        <FactTable title="Additional information" rows={more} />
      </div>
    </section>
  );
}

const FactTable = ({ title, rows, empty }: { title: string; rows: FactRow[]; empty?: string }) => (
  <div>
    <h3 className="mb-2 text-base">{title}</h3>
    <table className="w-full text-left text-sm">
      <tbody>
        {rows.map(([label, value]) => (
          <tr key={label} className="odd:bg-alt">
            <th className="w-2/5 px-3 py-2 align-top font-medium text-muted">{label}</th>
            <td className="px-3 py-2">{value}</td>
          </tr>
        ))}
        {rows.length === 0 && (
          <tr className="bg-alt">
            <td className="px-3 py-2">{empty}</td>
          </tr>
        )}
      </tbody>
    </table>
  </div>
);
