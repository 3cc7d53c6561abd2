import { formatTaka as taka } from "../../../lib/money";
import { formatNumber } from "../../../lib/numbers";
import type { Order } from "../../../order/order";
import { StatTile } from "../../../staff/kit/StatTile";
import { FigureCard, FigureSection } from "./FigureSection";
import { countStates, totalsOf } from "./order-totals";

const SERVICES = [
  ["Zem Shop", "shop"],
  ["Zem Auction", "auction"],
] as const;

export function Revenue({ confirmed }: { confirmed: readonly Order[] }) {
  const all = totalsOf(confirmed);
  return (
    <FigureSection title="Revenue (confirmed orders)">
      <div className="grid grid-cols-2 gap-2 lg:grid-cols-4">
        <StatTile label="Confirmed orders" value={formatNumber(all.orders)} />
        <StatTile label="Gross sales" value={taka(all.totalBdt)} />
        <StatTile label="Zemora fee revenue" value={taka(all.zemoraFeeBdt)} />
        <StatTile label="Seller payouts owed" value={taka(all.sellerPayoutBdt)} />
      </div>
      <div className="grid gap-2 md:grid-cols-2">
        {SERVICES.map(([title, service]) => {
          const own = totalsOf(confirmed.filter(({ kind }) => kind === service));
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

export function Volume({ orders }: { orders: readonly Order[] }) {
  const count = countStates(orders);
  return (
    <FigureSection title="Order volume">
      <div className="grid grid-cols-2 gap-2 lg:grid-cols-4">
        <StatTile
          label="Awaiting bKash confirmation"
          value={count("awaiting_bkash_confirmation")}
        />
        <StatTile label="Awaiting ShurjoPay" value={count("awaiting_shurjopay")} />
        <StatTile label="Confirmed" value={count("confirmed")} />
        <StatTile label="Cancelled" value={count("cancelled")} />
      </div>
    </FigureSection>
  );
}
