/*
 * Shows revenue and order volume from the same set of figures. The sums arrive ready made; the
 * only calculation here decides whether a note stands beside the fee. Amounts pass through the
 * taka formatter, while counts go to the tiles as they are.
 */
import { formatTaka as taka } from "../../../lib/money";
import type { MarketFigures } from "../../../seller/market-figures";
import { StatTile } from "../../../staff/kit/StatTile";
import { FigureCard, FigureSection } from "./FigureSection";

type FiguresProps = { figures: MarketFigures };

/**
 * The note appears when the whole fee is more than the shop's and the auction's together, so when
 * part of it belongs to neither card. With 500 in all, 300 from the shop and 150 from auctions, 50
 * is left and the note shows. At 450 it doesn't.
 */
export const Revenue = ({ figures: { paid, owedBdt, ofShop, ofAuction } }: FiguresProps) => (
  <FigureSection title="Revenue (confirmed orders)">
    <div className="grid grid-cols-2 gap-2 lg:grid-cols-4">
      <StatTile label="Confirmed orders" value={paid.orders} />
      <StatTile label="Gross sales" value={taka(paid.totalBdt)} />
      <StatTile
        label="Zemora fee revenue"
        value={taka(paid.zemoraFeeBdt)}
        note={
          paid.zemoraFeeBdt > ofShop.zemoraFeeBdt + ofAuction.zemoraFeeBdt &&
          "Items from Japan count before what they cost there"
        }
      />
      <StatTile label="Seller payouts owed" value={taka(owedBdt)} />
    </div>
    <div className="grid gap-2 md:grid-cols-2">
      {(
        [
          ["Zem Shop", ofShop],
          ["Zem Auction", ofAuction],
        ] as const
      ).map(([title, own]) => (
        <FigureCard
          key={title}
          title={title}
          figures={[
            ["Confirmed orders", own.orders],
            ["Gross sales", taka(own.totalBdt)],
            ["Zemora fee", taka(own.zemoraFeeBdt)],
            ["Seller payout", taka(own.sellerPayoutBdt)],
          ]}
        />
      ))}
    </div>
  </FigureSection>
);

/**
 * Confirmed comes from paid, so it equals the number in the revenue section. The others are read
 * by status, and an absent status counts as 0.
 */
export const Volume = ({ figures: { orders, paid } }: FiguresProps) => (
  <FigureSection title="Order volume">
    <div className="grid grid-cols-2 gap-2 lg:grid-cols-4">
      <StatTile
        label="Awaiting bKash confirmation"
        value={orders.awaiting_bkash_confirmation ?? 0}
      />
      <StatTile label="Awaiting ShurjoPay" value={orders.awaiting_shurjopay ?? 0} />
      <StatTile label="Confirmed" value={paid.orders} />
      <StatTile label="Cancelled" value={orders.cancelled ?? 0} />
    </div>
  </FigureSection>
);
