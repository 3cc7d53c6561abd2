/*
 * Lists quotations in a table where staff can unfold the history of one quotation and the bill of
 * one version. The loaded rows are joined with the versions that were replaced, and toVersionRows
 * turns both into table rows for the quote number whose history is open. The open history and the
 * open bill are kept as address text here, and the cells get them as flags with callbacks to
 * change them. A row whose "others" is null is a superseded version, and its pill, status and
 * actions all follow from that.
 */
import { useAddressText } from "../../../base/address-choices";
import { formatDhakaDate } from "../../../lib/dhaka-dates";
import { formatTakaSigned } from "../../../lib/money";
import { computeQuotationBill } from "../../../older/quotation/bill";
import { useReplacedVersions } from "../../../older/quotation/live-quotations";
import type { Quotation } from "../../../older/quotation/quotation";
import type { LiveList } from "../../../platform/live";
import { Button } from "../../../staff/kit/Button";
import type { Report } from "../../../staff/kit/DeskNotice";
import { LongName } from "../../../staff/kit/LongName";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER, GREEN, GREY, INDIGO, TEAL } from "../../../staff/kit/pill-colors";
import { Table } from "../../../widgets/Table";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { QuotationBillPanel } from "./bill/QuotationBillPanel";
import { VersionActions } from "./VersionActions";
import { toVersionRows, type VersionRow } from "./version-rows";

type RecentQuotationsProps = {
  quotations: LiveList<Quotation>;
  /**
   * When false, the row actions leave out Edit and Resend. The bill panel receives the flag too.
   */
  canManage: boolean;
  onEdit: (quotation: Quotation) => void;
  report: Report;
  /** Loads older quotations; null if there are none. */
  onMore: (() => void) | null;
};

export function RecentQuotations({
  quotations,
  canManage,
  onEdit,
  report,
  onMore,
}: RecentQuotationsProps) {
  // Looked up from the rows loaded so far, so the hook gets the longer list once onMore has
  // brought in older quotations.
  const replaced = useReplacedVersions(quotations.rows);
  // Holds a quote number, while the bill is held by quotation id: the number stands for a
  // quotation with its history, the id for a single version. Each has room for one value, so
  // opening another history or bill closes the one before.
  const [openNumber, setOpenNumber] = useAddressText("history");
  const [billId, setBillId] = useAddressText("bill");
  return (
    <section className="grid grid-cols-1 gap-2">
      <h2 className="text-base text-console-heading">Recent Quotations</h2>
      <WhenLoaded of={quotations} failure="Could not load the quotations.">
        <Table
          rows={toVersionRows([...quotations.rows, ...replaced], openNumber)}
          rowKey={({ quotation }) => quotation.id}
          empty="No quotations yet."
          columns={[
            {
              head: "Quote #",
              cell: (row) => (
                <QuoteNumber
                  row={row}
                  isOpen={row.quotation.quoteNumber === openNumber}
                  onToggle={setOpenNumber}
                />
              ),
            },
            {
              head: "Customer",
              cell: ({ quotation }) => <LongName>{quotation.customer.name || "—"}</LongName>,
            },
            {
              head: "Total",
              number: true,
              // The stored total of this very version, so a superseded row keeps showing its own
              // sum next to that of the current one.
              cell: ({ quotation }) => formatTakaSigned(quotation.grandTotal),
            },
            { head: "Status", cell: (row) => <Status row={row} /> },
            {
              head: "Date",
              // The creation time can be absent, and then a dash is shown instead of a formatted
              // date.
              cell: ({ quotation: { createdAt } }) =>
                createdAt ? formatDhakaDate(createdAt) : "—",
            },
            {
              head: "Actions",
              cell: (row) => (
                <VersionActions
                  row={row}
                  canManage={canManage}
                  onEdit={onEdit}
                  isBillOpen={row.quotation.id === billId}
                  onBill={setBillId}
                  report={report}
                />
              ),
            },
          ]}
          below={({ quotation, paidElsewhereBDT }) =>
            quotation.id === billId && (
              <QuotationBillPanel
                quotation={quotation}
                paidElsewhereBDT={paidElsewhereBDT}
                canManage={canManage}
                onClose={() => setBillId("")}
              />
            )
          }
        />
        {onMore && (
          <Button onClick={onMore} className="justify-self-center">
            Show older quotations
          </Button>
        )}
      </WhenLoaded>
    </section>
  );
}

/** Label that identifies a version. */
function versionPill({ quotation, others }: VersionRow) {
  const version = `v${quotation.versionNumber}`;
  // Must come first: a replaced version 1 has to read "v1 · superseded" and must not reach the
  // checks below, which are meant for current versions.
  if (others === null) return <Pill label={`${version} · superseded`} {...GREY} />;
  // A current quotation shows its number only from version 2 on, so version 3 gets "v3" while
  // version 1 goes on to the next line.
  if (quotation.versionNumber > 1) return <Pill label={version} {...INDIGO} />;
  // Only version 1 gets here. With a note it shows "Revised"; an empty or absent note is returned
  // as it is, and React draws nothing for it.
  return quotation.revisionNote && <Pill label="Revised" {...INDIGO} />;
}

type QuoteNumberProps = {
  row: VersionRow;
  /** True while the other versions are listed below. */
  isOpen: boolean;
  onToggle: (openNumber: string) => void;
};

/**
 * Shows the number, the version pill, the history button and the note. The button needs a count
 * above zero: null (superseded) and 0 both hide it, and Boolean keeps React from printing a bare
 * 0. With two others it reads "History (2)". The component keeps no state: a click hands the quote
 * number to the parent, or clears it if the history is open.
 */
function QuoteNumber({ row, isOpen, onToggle }: QuoteNumberProps) {
  const { quoteNumber, revisionNote } = row.quotation;
  return (
    <div className="flex flex-wrap items-center gap-1.5">
      <b className="text-console-heading tabular-nums">{quoteNumber}</b>
      {versionPill(row)}
      {Boolean(row.others) && (
        <Button aria-expanded={isOpen} onClick={() => onToggle(isOpen ? "" : quoteNumber)}>
          {isOpen ? "Hide" : `History (${row.others})`}
        </Button>
      )}
      {revisionNote && (
        <span className="wrap-anywhere w-full text-console-muted text-xs">“{revisionNote}”</span>
      )}
    </div>
  );
}

function Status({ row: { quotation, others } }: { row: VersionRow }) {
  // A superseded version gets neither a sent or draft pill nor a payment pill, so that only the
  // current version appears to ask for money.
  if (others === null) return <>history</>;
  const { status, grandTotal, payments } = quotation;
  // Calculated from the current total, which may have changed since the last payment.
  const bill = computeQuotationBill(grandTotal, payments);
  // Any status other than "sent" is shown as a draft. The payment pill is added only for a paid or
  // partly paid bill, so a bill in another state shows no payment pill at all.
  return (
    <span className="flex flex-wrap gap-1">
      {status === "sent" ? <Pill label="SENT" {...TEAL} /> : <Pill label="DRAFT" {...AMBER} />}
      {bill.status === "paid" && <Pill label="Paid" {...GREEN} />}
      {bill.status === "partial" && (
        <Pill label={`Due ${formatTakaSigned(bill.dueBDT)}`} {...AMBER} />
      )}
    </span>
  );
}
