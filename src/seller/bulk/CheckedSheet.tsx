import type { ReactNode } from "react";
import { useLang } from "../../base/lang";
import type { Bilingual } from "../../lib/sentence";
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
  const { t, say } = useLang();
  const { fileErrors, products, issues, rowCount, skippedExamples } = state.result;
  if (fileErrors.length > 0) {
    return (
      <Notice tone="problem" role="alert">
        {fileErrors.map((error) => (
          <p key={error.en}>{say(error)}</p>
        ))}
      </Notice>
    );
  }
  const isCreating = state.kind === "creating";
  const badRows = new Set(issues.map(({ row }) => row)).size;
  const goods = counted(products.length, issues.length > 0 ? "good product" : "product");
  return (
    <div className="grid grid-cols-1 gap-4">
      <dl className="grid grid-cols-1 gap-2 sm:grid-cols-3">
        <Tile name={t("Ready to create", "তৈরির জন্য ঠিক আছে")}>
          {t(counted(products.length, "product"), `${products.length}টি পণ্য`)}
        </Tile>
        <Tile name={t("Rows with problems", "সমস্যা আছে এমন সারি")} isUrgent={badRows > 0}>
          {badRows}
        </Tile>
        <Tile name={t("Rows read", "মোট সারি")}>
          {rowCount}
          {skippedExamples > 0 &&
            t(
              ` (${skippedExamples} example rows skipped)`,
              ` (উদাহরণের ${skippedExamples}টি সারি বাদ)`,
            )}
        </Tile>
      </dl>
      {issues.length > 0 && <IssueTable issues={issues} />}
      {products.length > 0 && <ProductTable products={products} />}
      <div className="flex flex-wrap gap-2">
        <BusyButton
          color="shop"
          busy={isCreating}
          busyText={
            isCreating &&
            t(
              `Creating ${state.done + 1} of ${products.length}…`,
              `তৈরি হচ্ছে… ${state.done + 1}/${products.length}`,
            )
          }
          disabled={products.length === 0}
          onClick={onCreate}
        >
          {t(
            `Create ${issues.length > 0 ? "the " : ""}${goods} as drafts`,
            `${products.length}টি পণ্যের ড্রাফট তৈরি করুন`,
          )}
        </BusyButton>
        <button
          type="button"
          disabled={isCreating}
          onClick={onReset}
          className={buttonClass("plain")}
        >
          {t("Start over", "আবার শুরু করুন")}
        </button>
      </div>
      {isCreating && <WhenOffline />}
      <p className="text-muted text-sm">
        {t(
          "Drafts are private. Nothing is sent to Zemora review until you add photos and submit each one.",
          "ড্রাফট শুধু আপনিই দেখেন। ছবি দিয়ে জমা না দেওয়া পর্যন্ত Zemora-র কাছে কিছু যায় না।",
        )}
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

function IssueTable({ issues }: { issues: readonly BulkIssue[] }) {
  const { t, say } = useLang();
  return (
    <div>
      <p className="mb-2 text-sm">
        {t(
          "Fix these in your file and upload it again — or create only the products without problems now.",
          "ফাইলে এগুলো ঠিক করে আবার আপলোড করুন, বা যেগুলোতে সমস্যা নেই শুধু সেগুলোই এখন তৈরি করুন।",
        )}
      </p>
      <Table
        name={t("Problems", "সমস্যা")}
        columns={[t("Row", "সারি"), t("Column", "কলাম"), t("Problem", "সমস্যা")]}
      >
        {issues.map(({ row, column, message }) => (
          <tr key={`${row} ${column} ${message.en}`}>
            <td className={`${CELL} whitespace-nowrap tabular-nums`}>{row}</td>
            <td className={`${CELL} whitespace-nowrap`}>{column}</td>
            <td className={`${CELL} wrap-anywhere`}>{say(message)}</td>
          </tr>
        ))}
      </Table>
    </div>
  );
}

function placeOf({ rows, input }: BulkProduct): Bilingual {
  const ends = [...new Set([rows[0], rows.at(-1)])].join("–");
  const code = input.sellerReference && ` · ${input.sellerReference}`;
  return { en: `Row ${ends}${code}`, bn: `সারি ${ends}${code}` };
}

const FOLDED = `${CELL} max-sm:py-0.5`;

function ProductTable({ products }: { products: readonly BulkProduct[] }) {
  const { t, say, named } = useLang();
  return (
    <Table
      folds
      name={t("Products", "পণ্য")}
      columns={[
        t("Product", "পণ্য"),
        t("Category", "ক্যাটাগরি"),
        t("Price", "দাম"),
        t("Stock", "স্টক"),
        t("Options", "অপশন"),
      ]}
    >
      {products.map((product) => {
        const { title, categorySummary, stock, variants } = product.input;
        return (
          <tr key={product.rows[0]} className="max-sm:flex max-sm:flex-wrap max-sm:py-1">
            <td className={`${FOLDED} wrap-anywhere min-w-44 max-sm:w-full`}>
              <b>{title}</b>
              <span className="block text-muted">{say(placeOf(product))}</span>
            </td>
            <td className={`${FOLDED} min-w-36 max-sm:w-full`}>{named(categorySummary)}</td>
            <td className={`${FOLDED} whitespace-nowrap tabular-nums`}>
              {priceRangeLabel(product.input)}
            </td>
            <td className={`${FOLDED} whitespace-nowrap tabular-nums`}>
              <span className="sm:hidden">{t("Stock", "স্টক")} </span>
              {stock}
            </td>
            <td className={`${FOLDED} whitespace-nowrap`}>
              {variants.length > 0
                ? t(counted(variants.length, "option"), `${variants.length}টি অপশন`)
                : "—"}
            </td>
          </tr>
        );
      })}
    </Table>
  );
}
