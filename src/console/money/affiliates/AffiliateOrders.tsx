/*
 * Lists affiliate commissions in a table, one row per commission in the order the overview gives
 * them. The rows carry only the affiliate's uid, so names are looked up in the affiliates of the
 * same overview.
 */
import { Link } from "react-router";
import { EARNING_STATUS_LABELS } from "../../../affiliate/earnings";
import { consolePaths } from "../../../base/paths";
import { formatTakaRounded as taka } from "../../../lib/money";
import { ownValue } from "../../../lib/records";
import { formatDateTime } from "../../../lib/time-text";
import { Table } from "../../../widgets/Table";
import type { AffiliateDesk } from "./use-affiliate-desk";

export function AffiliateOrders({ overview }: AffiliateDesk) {
  // Built once per render, so each row finds its name without searching the whole affiliate list.
  const names = new Map(overview.affiliates.map(({ uid, name }) => [uid, name]));
  return (
    <Table
      rows={overview.commissions}
      rowKey={({ id }) => id}
      empty="No affiliate orders yet."
      columns={[
        { head: "Date", cell: ({ createdAtMs }) => formatDateTime(createdAtMs) },
        {
          head: "Order",
          // The id is encoded because it becomes part of a path; the reader sees the shorter
          // orderRef.
          cell: ({ id, orderRef }) => (
            <Link to={consolePaths.order(encodeURIComponent(id))} className="font-mono underline">
              #{orderRef}
            </Link>
          ),
        },
        { head: "Product", cell: ({ title }) => title || "—" },
        {
          head: "Affiliate",
          // When the uid is not among the loaded affiliates, or the name is empty, the code alone
          // still identifies the row.
          cell: ({ affiliateUid, code }) => {
            const name = names.get(affiliateUid);
            return name ? `${name} (${code})` : code;
          },
        },
        {
          head: "Status",
          // A status without a label is shown as its raw value, not as an empty cell.
          cell: ({ status }) => ownValue(EARNING_STATUS_LABELS, status)?.en ?? status,
        },
        { head: "Item price", cell: ({ baseBdt }) => taka(baseBdt), number: true },
        {
          head: "Commission",
          // Reads like "5% · " followed by the commission amount.
          cell: ({ ratePct, amountBdt }) => `${ratePct}% · ${taka(amountBdt)}`,
          number: true,
        },
      ]}
    />
  );
}
