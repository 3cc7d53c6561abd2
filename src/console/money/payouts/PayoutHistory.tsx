import { formatTakaRounded as taka } from "../../../lib/money";
import { formatAmericanDateTime } from "../../../lib/time-text";
import { isCodFeeCollection, type SellerPayout } from "../../../seller/payout";
import { Table } from "../../../widgets/Table";

const PayoutAmount = ({ payout }: { payout: SellerPayout }) =>
  isCodFeeCollection(payout) ? (
    <span className="text-success">
      Received {taka(Math.abs(payout.amountBdt))}{" "}
      <small>· COD fees{payout.trxId && ` · TrxID ${payout.trxId}`}</small>
    </span>
  ) : (
    <b className="text-console-heading">{taka(payout.amountBdt)}</b>
  );

type PayoutHistoryProps = {
  payouts: readonly SellerPayout[];
  sellerName: (sellerId: string) => string;
};

/** Payouts to sellers, newest first. */
export const PayoutHistory = ({ payouts, sellerName }: PayoutHistoryProps) => (
  <Table
    rows={payouts}
    rowKey={({ id }) => id}
    empty="No payouts recorded yet."
    atOnce={Number.POSITIVE_INFINITY}
    columns={[
      {
        head: "Recorded",
        cell: ({ createdAt }) => (createdAt ? formatAmericanDateTime(createdAt) : "Just now"),
      },
      {
        head: "Seller",
        cell: ({ sellerId }) => (
          <span className="wrap-anywhere min-w-0 max-md:text-right">
            {sellerName(sellerId)} <small className="block text-console-muted">{sellerId}</small>
          </span>
        ),
      },
      { head: "Amount", cell: (payout) => <PayoutAmount payout={payout} /> },
      { head: "Orders", number: true, cell: ({ orderIds }) => orderIds.length },
      {
        head: "Note",
        cell: ({ note }) => <span className="wrap-anywhere min-w-0">{note || "—"}</span>,
      },
    ]}
  />
);
