/*
 * Sums up a report in four tiles: sales, Zemora's earnings, paid orders and the average order. The
 * figures come from the report's totals, and only the sales are compared with the previous period.
 */
import { roundHalfUp, formatTakaRounded as taka } from "../../../lib/money";
import { formatNumber } from "../../../lib/numbers";
import { StatTile } from "../../../staff/kit/StatTile";
import type { SalesReport } from "../../../staff/orders/sales-report";

function changeSince(nowBdt: number, beforeBdt: number, days: number): string {
  // Nothing can be given as a percentage of zero, so this case leaves before the division.
  if (beforeBdt === 0) return "No sales in the previous period";
  // The arrow carries the direction, so the percentage is taken without a sign: 1200 after 1000
  // gives ▲ 20%, and 750 after 1000 gives ▼ 25%. Equal sales count as up, with 0%.
  const percent = roundHalfUp((Math.abs(nowBdt - beforeBdt) / beforeBdt) * 100);
  return `${nowBdt >= beforeBdt ? "▲" : "▼"} ${percent}% vs previous ${days} days`;
}

type SalesTilesProps = {
  report: SalesReport;
  /** Sales in the previous period of the same length. */
  beforeBdt: number;
  days: number;
};

export function SalesTiles({ report: { totals, byKind }, beforeBdt, days }: SalesTilesProps) {
  // Coupons that Zemora pays for reduce what it earns: fees of 500 and coupons of 120 show 380,
  // and larger coupons than fees give a negative figure. Store coupons aren't part of this and
  // appear under the average order.
  const { gmvBdt, zemoraFeeBdt: feesBdt, zemoraCouponBdt: couponsBdt } = totals;
  return (
    <div className="grid grid-cols-2 gap-2 lg:grid-cols-4">
      <StatTile
        label="Sales (buyers paid)"
        value={taka(gmvBdt)}
        note={changeSince(gmvBdt, beforeBdt, days)}
        color="#166534"
      />
      <StatTile
        label="Zemora earnings"
        value={taka(feesBdt - couponsBdt)}
        note={
          <>
            Fees {taka(feesBdt)} − Zemora coupons {taka(couponsBdt)}
            {byKind.proxy.gmvBdt > 0 && (
              <span className="block">Items from Japan count before what they cost there</span>
            )}
          </>
        }
      />
      <StatTile
        label="Paid orders"
        value={totals.paidOrders}
        note={`${formatNumber(totals.units)} units · ${formatNumber(totals.buyers)} buyers · ${formatNumber(totals.cancelled)} cancelled`}
      />
      <StatTile
        label="Average order"
        value={totals.aovBdt > 0 ? taka(totals.aovBdt) : "—"}
        note={`Seller payouts ${taka(totals.sellerPayoutBdt)} · store coupons ${taka(totals.sellerCouponBdt)}`}
      />
    </div>
  );
}
