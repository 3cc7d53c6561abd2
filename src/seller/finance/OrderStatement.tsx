import { useMemo, useState } from "react";
import { useAddressChoice } from "../../base/address-choices";
import { downloadCsv } from "../../lib/download";
import { formatTakaRounded as taka } from "../../lib/money";
import { dhakaDayKey } from "../../lib/time";
import { counted } from "../../lib/words";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState } from "../../widgets/ListStates";
import { Select } from "../../widgets/Select";
import { StatementLine } from "./StatementLine";
import {
  STATEMENT_STATE_LABELS,
  STATEMENT_STATES,
  type StatementRow,
  salesOf,
  statementToCsv,
} from "./statement";

const ALL = "all";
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
  // Shows a limited number at first, because the payouts are below the list.
  const [limit, setLimit] = useState(ROWS_AT_ONCE);
  const { salesBdt, commissionBdt, earningsBdt } = salesOf(found);
  return (
    <section className="mt-8">
      <h2 className="text-lg">Order statement</h2>
      <p className="mt-1 text-muted text-sm tabular-nums">
        {counted(found.length, "order")} · sales {taka(salesBdt)} · commission {taka(commissionBdt)}{" "}
        · earnings {taka(earningsBdt)}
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
          <EmptyState
            title={
              rows.length === 0
                ? "No orders yet — your sales will appear here."
                : "No orders match these filters."
            }
          />
        </div>
      ) : (
        <table className="w-full text-left text-sm max-md:block md:rounded-card md:border md:border-line md:bg-white">
          <thead className="text-muted max-md:hidden">
            <tr>
              {["Date", "Item"].map((head) => (
                <th key={head} className="px-3 py-2 font-semibold">
                  {head}
                </th>
              ))}
              {["Qty", "Sales", "Commission", "Your earnings"].map((head) => (
                <th key={head} className="whitespace-nowrap px-3 py-2 text-right font-semibold">
                  {head}
                </th>
              ))}
              <th className="px-3 py-2 font-semibold">Status</th>
            </tr>
          </thead>
          <tbody className="max-md:grid max-md:gap-2">
            {found.slice(0, limit).map((row) => (
              <StatementLine key={row.orderId} row={row} />
            ))}
          </tbody>
        </table>
      )}
      {found.length > limit && (
        <button
          type="button"
          onClick={() => setLimit(limit + 2 * ROWS_AT_ONCE)}
          className={`${buttonClass("plain")} mt-3 w-full`}
        >
          Show more ({found.length - limit} left)
        </button>
      )}
    </section>
  );
}
