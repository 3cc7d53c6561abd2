/*
 * Lists a seller's orders with their totals, narrowed by month and state, and offers the same rows
 * as a CSV file. The two choices come from useAddressChoice, and found is worked out from them on
 * each render. The totals, the table and the download all read found, so they agree with each
 * other.
 */
import { useMemo } from "react";
import { useAddressChoice } from "../../base/address-choices";
import { useLang } from "../../base/lang";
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
import { statementColumns } from "./statement-columns";

/**
 * Stands beside the month keys and the states in the menus, so it must differ from all of them. It
 * also ends up in the file name: without a month filter the download is
 * "zemora-statement-all.csv".
 */
const ALL = "all";
/** Few rows at first, because the payouts are below the list. */
const ROWS_AT_ONCE = 20;

/** Such as "2027-03"; empty without a date. */
const monthOf = ({ createdAt }: StatementRow): string =>
  createdAt ? dhakaDayKey(createdAt).slice(0, 7) : "";

/** All orders with their earnings, filtered by month and state, with a download. */
export function OrderStatement({ rows }: { rows: readonly StatementRow[] }) {
  const lang = useLang();
  const { t, say } = lang;
  // A Set keeps the order of first appearance, so the months follow the order of the rows. Orders
  // without a date give an empty month, which filter(Boolean) removes from the menu; they are
  // found only under "All months".
  const months = useMemo(() => [...new Set(rows.map(monthOf))].filter(Boolean), [rows]);
  // The months on offer come from the rows, so a month without orders can't be picked from the
  // menu.
  const [month, setMonth] = useAddressChoice("month", [ALL, ...months]);
  const [state, setState] = useAddressChoice<string>("status", [ALL, ...STATEMENT_STATES]);
  // An order must pass both tests, and ALL switches its test off. With "2027-02" and "ready", a
  // cancelled order of February 2027 passes the first test and fails the second.
  const found = rows.filter(
    (row) => (month === ALL || monthOf(row) === month) && (state === ALL || row.state === state),
  );
  // The totals are taken after filtering, so they change with the menus. The order count shown
  // beside them is the length of found, and so includes orders that add nothing to the sales, such
  // as cancelled ones.
  const { salesBdt, commissionBdt, earningsBdt, earningsJpy } = salesOf(found);
  // This return has to stay below the hooks, which React needs to run in the same order on each
  // render. It looks at rows and not at found: when only the filters leave nothing, the menus must
  // remain so that the seller can change them.
  if (rows.length === 0) {
    return (
      <section className="mt-8">
        <h2 className="text-lg">{t("Order statement", "অর্ডার ধরে হিসাব")}</h2>
        <EmptyState
          title={t(
            "No orders yet — your sales will appear here.",
            "এখনো কোনো অর্ডার নেই — বিক্রি হলে এখানে দেখবেন।",
          )}
        />
      </section>
    );
  }
  // Yen earnings are shown apart from the taka totals, and only when there are some. Rows that
  // isSold rejects stay in the table but are muted, and the download is disabled when there is no
  // row to write.
  return (
    <section className="mt-8">
      <h2 className="text-lg">{t("Order statement", "অর্ডার ধরে হিসাব")}</h2>
      <p className="mt-1 text-muted text-sm tabular-nums">
        {t(
          `${counted(found.length, "order")} · sales ${taka(salesBdt)} · commission ${taka(commissionBdt)} · earnings ${taka(earningsBdt)}`,
          `${found.length}টি অর্ডার · বিক্রি ${taka(salesBdt)} · কমিশন ${taka(commissionBdt)} · আয় ${taka(earningsBdt)}`,
        )}
        {earningsJpy > 0 &&
          t(
            ` · from Japan ${formatYenRounded(earningsJpy)}`,
            ` · জাপান থেকে ${formatYenRounded(earningsJpy)}`,
          )}
      </p>
      <div className="my-3 flex flex-wrap gap-2">
        <Select
          aria-label={t("Month", "মাস")}
          value={month}
          onChange={setMonth}
          className="max-sm:grow"
          options={[[ALL, t("All months", "সব মাস")], ...months.map((key) => [key, key] as const)]}
        />
        <Select
          aria-label={t("Status", "অবস্থা")}
          value={state}
          onChange={setState}
          className="max-sm:grow"
          options={[
            [ALL, t("All statuses", "সব অবস্থা")],
            ...STATEMENT_STATES.map((key) => [key, say(STATEMENT_STATE_LABELS[key])] as const),
          ]}
        />
        <button
          type="button"
          disabled={found.length === 0}
          onClick={() => downloadCsv(`zemora-statement-${month}.csv`, statementToCsv(found))}
          className={`${buttonClass("plain")} max-sm:grow`}
        >
          {t("Download CSV", "CSV ডাউনলোড করুন")}
        </button>
      </div>
      {found.length === 0 ? (
        <div className="rounded-card border border-line bg-white">
          <EmptyState title={t("No orders match these filters.", "এমন কোনো অর্ডার নেই।")} />
        </div>
      ) : (
        <div className="rounded-card border border-line bg-white p-4">
          <Table
            rows={found}
            rowKey={({ orderId }) => orderId}
            columns={statementColumns(lang)}
            atOnce={ROWS_AT_ONCE}
            isMuted={(row) => !isSold(row)}
          />
        </div>
      )}
    </section>
  );
}
