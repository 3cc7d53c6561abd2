/*
 * Lays out three lists of products side by side: out of stock, low in stock, and waiting long for
 * review. The lists arrive already sorted into these groups, and nothing is filtered here.
 * `ProblemCard` draws them all in the same way, and the callbacks given to it decide where a row
 * leads and what its second line says.
 */
import { Link } from "react-router";
import { type People, sellerNameIn } from "../../../account/live-people";
import { consolePaths, shopPaths } from "../../../base/paths";
import { roundHalfUp } from "../../../lib/money";
import { DAY_MS } from "../../../lib/time";
import type { ListedProduct, ListedProblems as Problems } from "../../../shop/catalog-problems";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { EmptyState } from "../../../staff/kit/EmptyState";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER, BLUE, RED } from "../../../staff/kit/pill-colors";

/**
 * `now` is in milliseconds, like the product times it is compared with.
 */
type CatalogProblemListProps = { problems: Problems; people: People; now: number };

/** Products with problems that prevent a sale. */
export function CatalogProblemList({ problems, people, now }: CatalogProblemListProps) {
  // Looks the name up by seller id, since the product rows are read here for their `sellerId`
  // alone.
  const sellerOf = ({ sellerId }: ListedProduct) => sellerNameIn(people, sellerId);
  // Counts from the last update, or from creation if `updatedAt` is 0 or not set. The result is a
  // rounded number of days, not completed ones: 2.6 days after the update the note says 3.
  const daysSince = ({ updatedAt, createdAt }: ListedProduct) =>
    roundHalfUp((now - (updatedAt || createdAt)) / DAY_MS);
  // Spreading a problem group fills `found` and `products` of its card. Rows about stock open the
  // product in the shop; rows waiting for review all open the same console page.
  return (
    <div className="grid items-start gap-4 lg:grid-cols-3">
      <ProblemCard
        title="Out of stock"
        tone={RED}
        {...problems.outOfStock}
        linkTo={({ id }) => shopPaths.product(id)}
        note={(product) => `${sellerOf(product)} · ${product.soldCount} sold`}
      />
      <ProblemCard
        title="Low stock"
        tone={AMBER}
        {...problems.lowStock}
        linkTo={({ id }) => shopPaths.product(id)}
        note={(product) => `${product.stock} left · ${sellerOf(product)}`}
      />
      <ProblemCard
        title="Waiting review 2+ days"
        tone={BLUE}
        {...problems.stuckReview}
        linkTo={() => consolePaths.shopProducts}
        note={(product) => `${sellerOf(product)} · ${daysSince(product)} days`}
      />
    </div>
  );
}

type ProblemCardProps = {
  title: string;
  tone: { bg: string; color: string };
  /**
   * Shown in the heading in place of `products.length`, so the number can be larger than the rows
   * listed.
   */
  found: number;
  products: readonly ListedProduct[];
  linkTo: (product: ListedProduct) => string;
  note: (product: ListedProduct) => string;
};

/**
 * With no products, `EmptyState` takes the place of the rows, and `empty:hidden` removes the list
 * so that its top border does not show under the text.
 */
const ProblemCard = ({ title, tone, found, products, linkTo, note }: ProblemCardProps) => (
  <AdminCard className="overflow-hidden">
    <h2 className="flex items-center justify-between gap-3 px-4 py-3 text-base text-console-heading">
      {title} <Pill label={String(found)} {...tone} />
    </h2>
    {products.length === 0 && <EmptyState text="Nothing here." />}
    <ul className="divide-y divide-line border-line border-t empty:hidden">
      {products.map((product) => (
        <li key={product.id}>
          <Link
            to={linkTo(product)}
            className="wrap-anywhere block px-4 py-2.5 text-console-heading hover:bg-[#F9FAFB]"
          >
            {product.title || "Untitled"}
            <span className="block text-console-muted text-xs">{note(product)}</span>
          </Link>
        </li>
      ))}
    </ul>
  </AdminCard>
);
