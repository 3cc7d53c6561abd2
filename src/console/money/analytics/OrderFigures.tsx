import { formatTaka as taka } from "../../../lib/money";
import { formatNumber, sumOf } from "../../../lib/numbers";
import type { Order } from "../../../order/order";
import { countByStatus, orderTotals } from "../../../seller/order-totals";
import type { SellerBalance } from "../../../seller/seller-balance";
import { StatTile } from "../../../staff/kit/StatTile";
import { FigureCard, FigureSection } from "./FigureSection";

const SERVICES = [
  ["Zem Shop", "shop"],
  ["Zem Auction", "auction"],
] as const;

type RevenueProps = {
  /** Orders with a confirmed payment, in any later status. */
  paid: readonly Order[];
  /** Open balances of the sellers. */
  owed: readonly SellerBalance[];
};

export function Revenue({ paid, owed }: RevenueProps) {
  const all = orderTotals(paid);
  const owedBdt = sumOf(owed, ({ outstandingBdt }) => outstandingBdt);
  return (
    <FigureSection title="Revenue (confirmed orders)">
      <div className="grid grid-cols-2 gap-2 lg:grid-cols-4">
        <StatTile label="Confirmed orders" value={formatNumber(all.orders)} />
        <StatTile label="Gross sales" value={taka(all.totalBdt)} />
        <StatTile label="Zemora fee revenue" value={taka(all.zemoraFeeBdt)} />
        <StatTile label="Seller payouts owed" value={taka(owedBdt)} />
      </div>
      <div className="grid gap-2 md:grid-cols-2">
        {SERVICES.map(([title, service]) => {
          const own = orderTotals(paid.filter(({ kind }) => kind === service));
          return (
            <FigureCard
              key={service}
              title={title}
              figures={[
                ["Confirmed orders", formatNumber(own.orders)],
                ["Gross sales", taka(own.totalBdt)],
                ["Zemora fee", taka(own.zemoraFeeBdt)],
                ["Seller payout", taka(own.sellerPayoutBdt)],
              ]}
            />
          );
        })}
      </div>
    </FigureSection>
  );
}

type VolumeProps = Pick<RevenueProps, "paid"> & { orders: readonly Order[] };

export function Volume({ orders, paid }: VolumeProps) {
  const count = countByStatus(orders);
  return (
    <FigureSection title="Order volume">
      <div className="grid grid-cols-2 gap-2 lg:grid-cols-4">
        <StatTile
          label="Awaiting bKash confirmation"
          value={count("awaiting_bkash_confirmation")}
        />
        <StatTile label="Awaiting ShurjoPay" value={count("awaiting_shurjopay")} />
        <StatTile label="Confirmed" value={paid.length} />
        <StatTile label="Cancelled" value={count("cancelled")} />
      </div>
    </FigureSection>
  );
}
