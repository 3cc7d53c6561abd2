import type { ReactNode } from "react";
import { counted } from "../../lib/words";
import { priceRangeLabel } from "../../shop/variants";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { Notice } from "../../widgets/Notice";
import { WhenOffline } from "../../widgets/WhenOffline";
import type { BulkIssue } from "./check-product";
import type { BulkProduct } from "./check-sheet";
import type { BulkUploadState } from "./use-bulk-upload";

type CheckedSheetProps = {
  state: Extract<BulkUploadState, { kind: "checked" | "creating" }>;
  onCreate: () => void;
  onReset: () => void;
};

/** The products found in a file, and the errors of invalid rows. */
export function CheckedSheet({ state, onCreate, onReset }: CheckedSheetProps) {
  const { fileErrors, products, issues, rowCount, skippedExamples } = state.result;
  if (fileErrors.length > 0) {
    return (
      <Notice tone="problem" role="alert">
        {fileErrors.map((error) => (
          <p key={error}>{error}</p>
        ))}
      </Notice>
    );
  }
  const isCreating = state.kind === "creating";
  const badRows = new Set(issues.map(({ row }) => row)).size;
  const goods = `${products.length}${issues.length > 0 ? " good" : ""} product${products.length === 1 ? "" : "s"}`;
  return (
    <div className="grid grid-cols-1 gap-4">
      <dl className="grid grid-cols-1 gap-2 sm:grid-cols-3">
        <Tile name="Ready to create">{counted(products.length, "product")}</Tile>
        <Tile name="Rows with problems" isUrgent={badRows > 0}>
          {badRows}
        </Tile>
        <Tile name="Rows read">
          {rowCount}
          {skippedExamples > 0 && ` (${skippedExamples} example rows skipped)`}
        </Tile>
      </dl>
      {issues.length > 0 && <IssueTable issues={issues} />}
      {products.length > 0 && <ProductTable products={products} />}
      <div className="flex flex-wrap gap-2">
        <BusyButton
          color="shop"
          busy={isCreating}
          busyText={isCreating && `Creating ${state.done + 1} of ${products.length}…`}
          disabled={products.length === 0}
          onClick={onCreate}
        >
          Create {issues.length > 0 && "the "}
          {goods} as drafts
        </BusyButton>
        <button
          type="button"
          disabled={isCreating}
          onClick={onReset}
          className={buttonClass("plain")}
        >
          Start over
        </button>
      </div>
      {isCreating && <WhenOffline />}
      <p className="text-muted text-sm">
        Drafts are private. Nothing is sent to Zemora review until you add photos and submit each
        one.
      </p>
    </div>
  );
}

type TileProps = { name: string; isUrgent?: boolean; children: ReactNode };

const Tile = ({ name, isUrgent = false, children }: TileProps) => (
  <div className="rounded-card border border-line p-3 max-sm:flex max-sm:items-baseline max-sm:justify-between max-sm:gap-3">
    <dt className="text-muted text-sm">{name}</dt>
    <dd className={`font-bold tabular-nums ${isUrgent ? "text-live" : ""}`}>{children}</dd>
  </div>
);

type TableProps = {
  name: string;
  columns: readonly string[];
  /** Shows rows as cards with labels on phones. */
  folds?: boolean;
  children: ReactNode;
};

const Table = ({ name, columns, folds = false, children }: TableProps) => (
  <section
    aria-label={name}
    // biome-ignore lint/a11y/noNoninteractiveTabindex: the keyboard scrolls it too.
    tabIndex={0}
    className="max-h-96 overflow-auto rounded-card border border-line"
  >
    <table className="w-full text-left text-sm">
      <thead className={`sticky top-0 bg-alt ${folds ? "max-sm:sr-only" : ""}`}>
        <tr>
          {columns.map((column) => (
            <th key={column} className="whitespace-nowrap px-3 py-2 font-semibold">
              {column}
            </th>
          ))}
        </tr>
      </thead>
      <tbody className="divide-y divide-line align-top">{children}</tbody>
    </table>
  </section>
);

const CELL = "px-3 py-2";

const IssueTable = ({ issues }: { issues: readonly BulkIssue[] }) => (
  <div>
    <p className="mb-2 text-sm">
      Fix these in your file and upload it again — or create only the products without problems now.
    </p>
    <Table name="Problems" columns={["Row", "Column", "Problem"]}>
      {issues.map(({ row, column, message }) => (
        <tr key={`${row} ${column} ${message}`}>
          <td className={`${CELL} whitespace-nowrap tabular-nums`}>{row}</td>
          <td className={`${CELL} whitespace-nowrap`}>{column}</td>
          <td className={`${CELL} wrap-anywhere`}>{message}</td>
        </tr>
      ))}
    </Table>
  </div>
);

function placeOf({ rows, input }: BulkProduct): string {
  const ends = [...new Set([rows[0], rows.at(-1)])].join("–");
  return `Row ${ends}${input.sellerReference && ` · ${input.sellerReference}`}`;
}

const FOLDED = `${CELL} max-sm:py-0.5`;

const ProductTable = ({ products }: { products: readonly BulkProduct[] }) => (
  <Table folds name="Products" columns={["Product", "Category", "Price", "Stock", "Options"]}>
    {products.map((product) => {
      const { title, categorySummary, stock, variants } = product.input;
      return (
        <tr key={product.rows[0]} className="max-sm:flex max-sm:flex-wrap max-sm:py-1">
          <td className={`${FOLDED} wrap-anywhere min-w-44 max-sm:w-full`}>
            <b>{title}</b>
            <span className="block text-muted">{placeOf(product)}</span>
          </td>
          <td className={`${FOLDED} min-w-36 max-sm:w-full`}>{categorySummary}</td>
          <td className={`${FOLDED} whitespace-nowrap tabular-nums`}>
            {priceRangeLabel(product.input)}
          </td>
          <td
            className={`${FOLDED} whitespace-nowrap tabular-nums max-sm:before:content-["Stock_"]`}
          >
            {stock}
          </td>
          <td className={`${FOLDED} whitespace-nowrap`}>
            {variants.length > 0 ? counted(variants.length, "option") : "—"}
          </td>
        </tr>
      );
    })}
  </Table>
);
