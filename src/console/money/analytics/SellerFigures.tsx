/*
 * Shows how many accounts, sellers and applications there are, and a table of the top sellers. The
 * numbers come from the given figures, but those hold only seller ids, so the names are looked up
 * in a separate list of people. The table is left out when there are no top sellers.
 */
import { Link } from "react-router";
import { useSellers } from "../../../account/live-people";
import { consolePaths } from "../../../base/paths";
import { formatTaka as taka } from "../../../lib/money";
import { formatNumber } from "../../../lib/numbers";
import type { MarketFigures } from "../../../seller/market-figures";
import { StatTile } from "../../../staff/kit/StatTile";
import { Table } from "../../../widgets/Table";
import { FigureSection } from "./FigureSection";

export function SellerFigures({ figures }: { figures: MarketFigures }) {
  const { applying, topSellers: top } = figures;
  const { people } = useSellers();
  // Made once because it is used in two ways: inside a link to the applications if at least one is
  // waiting, and without a link at 0.
  const applications = <StatTile label="Pending applications" value={applying} />;
  return (
    <FigureSection title="Sellers">
      <div className="grid grid-cols-2 gap-2 lg:grid-cols-3">
        <StatTile label="Total accounts" value={figures.accounts} />
        <StatTile label="Approved sellers" value={figures.sellers} />
        {applying > 0 ? (
          <Link to={consolePaths.sellerApplications} className="rounded-2xl hover:brightness-95">
            {applications}
          </Link>
        ) : (
          applications
        )}
      </div>
      {top.length > 0 && (
        <Table
          rows={top}
          rowKey={({ sellerId }) => sellerId}
          empty=""
          columns={[
            {
              head: "Seller",
              // The id stands in for a seller who isn't in the list of people, or not yet, and
              // also for an empty name.
              cell: ({ sellerId }) => (
                <b className="wrap-anywhere text-console-heading">
                  {people.get(sellerId)?.name || sellerId}
                </b>
              ),
            },
            { head: "Confirmed orders", cell: ({ orders }) => formatNumber(orders), number: true },
            { head: "Gross sales", cell: ({ totalBdt }) => taka(totalBdt), number: true },
            {
              head: "Payout owed",
              cell: ({ owedBdt }) => taka(owedBdt),
              number: true,
            },
          ]}
        />
      )}
    </FigureSection>
  );
}
