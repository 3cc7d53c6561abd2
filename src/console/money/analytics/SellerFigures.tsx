import { Link } from "react-router";
import type { People } from "../../../account/live-people";
import { consolePaths } from "../../../base/paths";
import { formatTaka as taka } from "../../../lib/money";
import { formatNumber } from "../../../lib/numbers";
import type { Order } from "../../../order/order";
import { topSellers } from "../../../seller/order-totals";
import type { SellerBalance } from "../../../seller/seller-balance";
import { StatTile } from "../../../staff/kit/StatTile";
import { Table } from "../../../widgets/Table";
import { FigureSection } from "./FigureSection";

type SellerFiguresProps = {
  people: People;
  paid: readonly Order[];
  owed: readonly SellerBalance[];
};

export function SellerFigures({ people, paid, owed }: SellerFiguresProps) {
  const everybody = [...people.values()];
  const applying = everybody.filter(({ isApplying }) => isApplying).length;
  const applications = <StatTile label="Pending applications" value={applying} />;
  const sellers = topSellers(paid, owed);
  return (
    <FigureSection title="Sellers">
      <div className="grid grid-cols-2 gap-2 lg:grid-cols-3">
        <StatTile label="Total accounts" value={formatNumber(everybody.length)} />
        <StatTile
          label="Approved sellers"
          value={everybody.filter(({ isSeller }) => isSeller).length}
        />
        {applying > 0 ? (
          <Link to={consolePaths.sellerApplications} className="rounded-2xl hover:brightness-95">
            {applications}
          </Link>
        ) : (
          applications
        )}
      </div>
      {sellers.length > 0 && (
        <Table
          rows={sellers}
          rowKey={({ sellerId }) => sellerId}
          empty=""
          columns={[
            {
              head: "Seller",
              cell: ({ sellerId }) => (
                <b className="wrap-anywhere text-console-heading">
                  {people.get(sellerId)?.name || sellerId}
                </b>
              ),
            },
            { head: "Confirmed orders", cell: ({ orders }) => orders, number: true },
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
