import { Link } from "react-router";
import { formatTakaRounded as taka } from "../../lib/money";
import { ownValue } from "../../lib/records";
import { formatLocalDate } from "../../lib/time-text";
import { FoldingTable } from "../../widgets/FoldingTable";
import { Panel } from "../../widgets/Panel";
import { type AffiliateEarning, EARNING_STATUS_LABELS, type EarningStatus } from "../earnings";
import { productKeyToPath } from "../product-key";

const STATUS_COLORS: Record<EarningStatus, string> = {
  open: "bg-image-surface text-muted",
  pending: "bg-[#FFF7D6] text-shop-ink",
  payable: "bg-accent-surface text-accent",
  requested: "bg-[#EFF6FF] text-info",
  paid: "bg-[#DCFCE7] text-success",
  cancelled: "bg-[#FEF2F2] text-live",
};

type EarningsTableProps = { commissions: readonly AffiliateEarning[]; windowDays: number };

/** Every order that came by the affiliate's links, and what has become of it. */
export const EarningsTable = ({ commissions, windowDays }: EarningsTableProps) => (
  <Panel title="Earnings by order">
    {commissions.length === 0 ? (
      <p className="text-muted text-sm">
        No orders yet. Share a product link — orders placed within {windowDays} days of a click show
        up here.
      </p>
    ) : (
      <FoldingTable
        rows={commissions}
        rowKey={({ id }) => id}
        columns={[
          { head: "Date", cell: ({ createdAtMs }) => formatLocalDate(createdAtMs) },
          { head: "Product", cell: (earning) => <Product earning={earning} />, wide: true },
          {
            head: "Order",
            cell: ({ orderRef }) => <span className="font-mono">#{orderRef}</span>,
          },
          { head: "Status", cell: (earning) => <Status earning={earning} />, wide: true },
          { head: "Rate", cell: ({ ratePct }) => `${ratePct}%`, number: true },
          { head: "You earn", cell: (earning) => <Amount earning={earning} />, number: true },
        ]}
      />
    )}
  </Panel>
);

type CellProps = { earning: AffiliateEarning };

function Product({ earning }: CellProps) {
  const { productKey, title, categoryLabel, bonusBdt, capped } = earning;
  const notes = [
    categoryLabel,
    bonusBdt > 0 && `+${taka(bonusBdt)} new-customer bonus`,
    capped && "capped",
  ].filter(Boolean);
  return (
    <>
      {productKey ? (
        <Link to={productKeyToPath(productKey)} className="underline hover:no-underline">
          {title || "Product"}
        </Link>
      ) : (
        title || "Customer’s own link"
      )}
      {notes.length > 0 && <span className="block text-muted text-xs">{notes.join(" · ")}</span>}
    </>
  );
}

const Status = ({ earning: { status, payableAtMs } }: CellProps) => (
  <span
    className={`inline-block rounded-full px-2.5 py-0.5 font-medium text-xs ${ownValue(STATUS_COLORS, status) ?? STATUS_COLORS.open}`}
  >
    {ownValue(EARNING_STATUS_LABELS, status) ?? status}
    {status === "pending" && payableAtMs > 0 && ` · ${formatLocalDate(payableAtMs)}`}
  </span>
);

const Amount = ({ earning: { status, amountBdt } }: CellProps) =>
  status === "cancelled" ? (
    <s className="text-muted">{taka(amountBdt)}</s>
  ) : (
    <b>{taka(amountBdt)}</b>
  );
