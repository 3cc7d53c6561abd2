/*
 * Shows an affiliate's commissions as a table, or a hint that names the click window when the list
 * is empty. EarningsTable hands the array to Table as it is, with no sorting or filtering, so the
 * rows come in the order the caller chose. The cells that need more than plain formatting are
 * small components that take the whole earning and pick out their own fields. Nothing here keeps
 * state: language comes from useLang and the rest from props.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { formatDhakaDate } from "../../lib/dhaka-dates";
import { formatTakaRounded as taka } from "../../lib/money";
import { ownValue } from "../../lib/records";
import { Panel } from "../../widgets/Panel";
import { Table } from "../../widgets/Table";
import { type AffiliateEarning, EARNING_STATUS_LABELS, type EarningStatus } from "../earnings";
import { productKeyToPath } from "../product-key";

/**
 * The Record type makes the compiler demand a colour for each EarningStatus, so a new status can't
 * be added to the type without an entry here.
 */
const STATUS_COLORS: Record<EarningStatus, string> = {
  open: "bg-image-surface text-muted",
  pending: "bg-[#FFF7D6] text-shop-ink",
  payable: "bg-accent-surface text-accent",
  requested: "bg-[#EFF6FF] text-info",
  paid: "bg-[#DCFCE7] text-success",
  cancelled: "bg-[#FEF2F2] text-live",
};

type EarningsTableProps = { commissions: readonly AffiliateEarning[]; windowDays: number };

/** All orders through the affiliate's links, with the state of their commissions. */
export function EarningsTable({ commissions, windowDays }: EarningsTableProps) {
  const { bn, t } = useLang();
  return (
    <Panel title={t("Earnings by order", "কোন অর্ডারে কত আয়")}>
      {commissions.length === 0 ? (
        <p className="text-muted text-sm">
          {t(
            `No orders yet. Share a product link — orders placed within ${windowDays} days of a click show up here.`,
            `এখনো অর্ডার নেই। পণ্যের লিংক শেয়ার করুন। ক্লিকের ${windowDays} দিনের মধ্যে অর্ডার হলে এখানে দেখবেন।`,
          )}
        </p>
      ) : (
        <Table
          rows={commissions}
          rowKey={({ id }) => id}
          columns={[
            {
              head: t("Date", "তারিখ"),
              cell: ({ createdAtMs }) => formatDhakaDate(createdAtMs, bn),
            },
            {
              head: t("Product", "পণ্য"),
              cell: (earning) => <Product earning={earning} />,
              wide: true,
            },
            {
              head: t("Order", "অর্ডার"),
              cell: ({ orderRef }) => <span className="font-mono">#{orderRef}</span>,
            },
            {
              head: t("Status", "অবস্থা"),
              cell: (earning) => <Status earning={earning} />,
              wide: true,
            },
            { head: t("Rate", "হার"), cell: ({ ratePct }) => `${ratePct}%`, number: true },
            {
              head: t("You earn", "আপনার আয়"),
              cell: (earning) => <Amount earning={earning} />,
              number: true,
            },
          ]}
        />
      )}
    </Panel>
  );
}

type CellProps = { earning: AffiliateEarning };

function Product({ earning }: CellProps) {
  const { t, named } = useLang();
  const { productKey, title, categoryLabel, bonusBdt, capped } = earning;
  // Conditions that don't hold leave false in the array, and filter(Boolean) drops those along
  // with empty strings, so no stray separator appears. With bonusBdt 50 and capped true the line
  // has three parts after the join; with bonusBdt 0 and capped false only the category remains.
  const notes = [
    named(categoryLabel),
    bonusBdt > 0 &&
      t(`+${taka(bonusBdt)} new-customer bonus`, `নতুন কাস্টমারের বোনাস +${taka(bonusBdt)}`),
    capped && t("capped", "সর্বোচ্চ সীমা"),
  ].filter(Boolean);
  // An earning without a productKey has no page to link to, so its title is plain text. The
  // fallback text differs as well: a keyed product without a title is called "Product", an unkeyed
  // one the customer's own link.
  return (
    <>
      {productKey ? (
        <Link to={productKeyToPath(productKey)} className="underline hover:no-underline">
          {title || t("Product", "পণ্য")}
        </Link>
      ) : (
        title || t("Customer’s own link", "কাস্টমারের দেওয়া লিংক")
      )}
      {notes.length > 0 && <span className="block text-muted text-xs">{notes.join(" · ")}</span>}
    </>
  );
}

function Status({ earning: { status, payableAtMs } }: CellProps) {
  const { bn, say } = useLang();
  // A status that has no entry in the maps still renders: it takes the colours of "open" and shows
  // its raw value as the text. The date is added only while the status is pending and payableAtMs
  // is above 0, so a zero time never shows up as a date.
  return (
    <span
      className={`inline-block rounded-full px-2.5 py-0.5 font-medium text-xs ${ownValue(STATUS_COLORS, status) ?? STATUS_COLORS.open}`}
    >
      {say(ownValue(EARNING_STATUS_LABELS, status) ?? status)}
      {status === "pending" && payableAtMs > 0 && ` · ${formatDhakaDate(payableAtMs, bn)}`}
    </span>
  );
}

/**
 * A cancelled commission keeps its amount on view but struck through, so the row still tells what
 * the order would have earned.
 */
const Amount = ({ earning: { status, amountBdt } }: CellProps) =>
  status === "cancelled" ? (
    <s className="text-muted">{taka(amountBdt)}</s>
  ) : (
    <b>{taka(amountBdt)}</b>
  );
