import { useMemo } from "react";
import { useAddressChoice } from "../../base/address-choices";
import { downloadCsv } from "../../lib/download";
import { formatYenRounded, formatTakaRounded as taka } from "../../lib/money";
import { dhakaDayKey } from "../../lib/time";
import { counted } from "../../lib/words";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState } from "../../widgets/ListStates";
import { Select } from "../../widgets/Select";
import { Table } from "../../widgets/Table";
import {
  isSold,
  STATEMENT_STATE_LABELS,
  STATEMENT_STATES,
  type StatementRow,
  salesOf,
  statementToCsv,
} from "./statement";
import { STATEMENT_COLUMNS } from "./statement-columns";

const ALL = "all";
/** Few rows at first, because the payouts are below the list. */
const ROWS_AT_ONCE = 20;

/** Such as "2027-03"; empty without a date. */
const monthOf = ({ createdAt }: StatementRow): string =>
  createdAt ? dhakaDayKey(createdAt).slice(0, 7) : "";

/** All orders with their earnings, filtered by month and state, with a download. */
export function OrderStatement({ rows }: { rows: readonly StatementRow[] }) {
  const months = useMemo(() => [...new Set(rows.map(monthOf))].filter(Boolean), [rows]);
  const [month, setMonth] = useAddressChoice("month", [ALL, ...months]);
  const [state, setState] = useAddressChoice<string>("status", [ALL, ...STATEMENT_STATES]);
  const found = rows.filter(
    (row) => (month === ALL || monthOf(row) === month) && (state === ALL || row.state === state),
  );
  const { salesBdt, commissionBdt, earningsBdt, earningsJpy } = salesOf(found);
  if (rows.length === 0) {
    return (
      <section className="mt-8">
        <h2 className="text-lg">Order statement</h2>
        <EmptyState title="No orders yet — your sales will appear here." />
      </section>
    );
  }
  return (
    <section className="mt-8">
      <h2 className="text-lg">Order statement</h2>
      <p className="mt-1 text-muted text-sm tabular-nums">
        {counted(found.length, "order")} · sales {taka(salesBdt)} · commission {taka(commissionBdt)}{" "}
        · earnings {taka(earningsBdt)}
        {earningsJpy > 0 && ` · from Japan ${formatYenRounded(earningsJpy)}`}
      </p>
      <div className="my-3 flex flex-wrap gap-2">
        <Select
          aria-label="Month"
          value={month}
          onChange={setMonth}
          className="max-sm:grow"
          options={[[ALL, "All months"], ...months.map((key) => [key, key] as const)]}
        />
        <Select
          aria-label="Status"
          value={state}
          onChange={setState}
          className="max-sm:grow"
          options={[
            [ALL, "All statuses"],
            ...STATEMENT_STATES.map((key) => [key, STATEMENT_STATE_LABELS[key]] as const),
          ]}
        />
        <button
          type="button"
          disabled={found.length === 0}
          onClick={() => downloadCsv(`zemora-statement-${month}.csv`, statementToCsv(found))}
          className={`${buttonClass("plain")} max-sm:grow`}
        >
          Download CSV
        </button>
      </div>
      {found.length === 0 ? (
        <div className="rounded-card border border-line bg-white">
          <EmptyState title="No orders match these filters." />
        </div>
      ) : (
        <div className="rounded-card border border-line bg-white p-4">
          <Table
            rows={found}
            rowKey={({ orderId }) => orderId}
            columns={STATEMENT_COLUMNS}
            atOnce={ROWS_AT_ONCE}
            isMuted={(row) => !isSold(row)}
          />
        </div>
      )}
    </section>
  );
}
