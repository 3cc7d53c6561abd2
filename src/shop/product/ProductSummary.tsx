/*
 * Shows a short selection of the facts above the short description, with a link down to the full
 * tables in the section with the id "details". Without a matching fact the table is left out and
 * the description stands alone.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import type { FactRow } from "../product-facts";
import { ShortDescription } from "./ProductDescription";

/**
 * Compared with the English label of a fact, letter by letter, so a fact labelled "Color" would
 * not be picked.
 */
const KEY_FACTS = ["Brand", "Model", "Colour", "Size", "Condition", "Item weight"];

type ProductSummaryProps = { description: string; facts: FactRow[] };

/** The most important facts, next to the pictures. */
export function ProductSummary({ description, facts }: ProductSummaryProps) {
  const { t } = useLang();
  // The rows keep the order of `facts`; the order of KEY_FACTS has no effect.
  const keyFacts = facts.filter(([name]) => KEY_FACTS.includes(name));
  return (
    <div className="grid gap-4">
      {keyFacts.length > 0 && (
        <table className="w-full text-left text-sm">
          <tbody>
            {keyFacts.map(([en, bn, value]) => (
              <tr key={en}>
                <th className="w-2/5 py-1 pr-4 align-top font-semibold">{t(en, bn)}</th>
                <td className="py-1">{value}</td>
              </tr>
            ))}
          </tbody>
        </table>
      )}
      <div>
        <h2 className="mb-2 text-base">{t("About this item", "এই পণ্য সম্পর্কে")}</h2>
        <ShortDescription description={description} />
        <Link
          to="#details"
          className="mt-1 inline-flex min-h-11 items-center font-semibold text-sm hover:underline"
        >
          {t("See all product details ↓", "পণ্যের সব তথ্য দেখুন ↓")}
        </Link>
      </div>
    </div>
  );
}
