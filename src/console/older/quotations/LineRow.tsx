/*
 * Renders one line of a quotation as a table row, which becomes a card on small screens. The price
 * is worked out from the line, the rate and the config on each render and isn't stored in the
 * line. Each edit goes up as a function over the whole list, which finds this line by its id.
 * While an address is being pasted, a second row with the form follows the first.
 */
import { Copy, Trash2 } from "lucide-react";
import { memo, type ReactNode } from "react";
import { formatTakaRounded } from "../../../lib/money";
import { numberText } from "../../../lib/numbers";
import type { WeightPricingConfig } from "../../../older/pricing/weight-pricing";
import {
  priceQuoteLine,
  QUOTE_CATEGORIES,
  type QuoteFormLine,
} from "../../../older/quotation/line-pricing";
import type { Report } from "../../../staff/kit/DeskNotice";
import { NumberField } from "../../../widgets/NumberField";
import { Select } from "../../../widgets/Select";
import { TextArea } from "../../../widgets/TextArea";
import { TextField } from "../../../widgets/TextField";
import { IconButton } from "../IconButton";
import { LineDelivery } from "./LineDelivery";
import { LinePhoto } from "./LinePhoto";
import { LINE_FIELD } from "./line-field";
import { PhotoAddressForm } from "./PhotoAddressForm";
import { changeLine, duplicateLine, removeLine } from "./quote-lines";

/** On small screens, each line is a card with two columns. */
const CARD =
  "max-xl:grid max-xl:grid-cols-2 max-xl:gap-3 max-xl:rounded-card max-xl:border max-xl:p-3 max-xl:sm:grid-cols-4";
/**
 * Lets a cell fill the full width of the card, whether that has two or four columns.
 */
const WIDE = "max-xl:col-span-full";

/**
 * The heading is repeated in each cell because the table's own head is hidden on small screens,
 * and disappears again in a wide window.
 */
type CellProps = { head: string; className?: string; children: ReactNode };

const Cell = ({ head, className = "", children }: CellProps) => (
  <td className={`min-w-0 align-top xl:px-1 xl:py-2 ${className}`}>
    <span className="mb-1 block text-console-muted text-xs xl:hidden">{head}</span>
    {children}
  </td>
);

/**
 * An undefined amount shows a dash, so a line that can't be priced yet differs from one that costs
 * 0.
 */
const Sum = ({ amount }: { amount: number | undefined }) => (
  <span className="block py-2.5 tabular-nums xl:py-2">
    {amount === undefined ? "—" : formatTakaRounded(amount)}
  </span>
);

/**
 * The literal types from `as const` let `line[field]` be read by name. The same `field` is the key
 * of the change, so typing 2 under "Length (cm)" sends { lengthCm: "2" }. These inputs appear for
 * the category "other" alone; the remaining categories show a dash.
 */
const SIZES = [
  { field: "weightKg", name: "Weight (kg)", hint: "kg" },
  { field: "lengthCm", name: "Length (cm)", hint: "L" },
  { field: "widthCm", name: "Width (cm)", hint: "W" },
  { field: "heightCm", name: "Height (cm)", hint: "H" },
] as const;

type LineRowProps = {
  line: QuoteFormLine;
  /** Position in the quotation, from 0. */
  at: number;
  rate: number;
  config: WeightPricingConfig;
  /**
   * False once the list is full, which disables duplicating.
   */
  mayAdd: boolean;
  /**
   * False for the last remaining line, so a quotation keeps at least one row to write in.
   */
  mayDelete: boolean;
  /** True while staff type the photo's address. */
  isPasting: boolean;
  /**
   * An id opens the address form under that line, and null closes it.
   */
  onPaste: (id: string | null) => void;
  /**
   * Receives a function from the present lines to the next ones, so edits that follow each other
   * closely build on one another.
   */
  edit: (edit: (lines: QuoteFormLine[]) => QuoteFormLine[]) => void;
  report: Report;
};

/** Memoized: typing in one of a hundred lines renders only that one. */
export const LineRow = memo(function LineRow(props: LineRowProps) {
  // `memo` compares these props shallowly. It spares the other rows only while `config`,
  // `onPaste`, `edit` and `report` keep their identity between renders and unchanged lines remain
  // the same objects. `isPasting` is a boolean for the same reason: opening a form alters it for
  // one or two rows, where a shared id would alter it for the whole table.
  const { line, at, rate, config, mayAdd, mayDelete, isPasting, onPaste, edit, report } = props;
  const { id, category } = line;
  // May be missing for an incomplete line. The sums then show a dash, and the suggested delivery
  // falls back to 0.
  const price = priceQuoteLine(line, rate, config);
  // Finds the line by id instead of `at`, because rows may be removed or duplicated while a photo
  // is still being fetched.
  const changeBy = (change: (now: QuoteFormLine) => Partial<QuoteFormLine>) =>
    edit((lines) => changeLine(lines, id, change));
  // For values that don't depend on the line's present state. The fields tidy their input first: a
  // line break in the name becomes one space, so a name pasted over two lines stays on one, and an
  // empty quantity or 0 becomes 1.
  const change = (changes: Partial<QuoteFormLine>) => changeBy(() => changes);
  return (
    <>
      <tr className={`border-line xl:border-t ${CARD}`}>
        <td className="pt-3 align-top font-semibold text-console-muted tabular-nums max-xl:order-first max-xl:col-span-full max-xl:pt-0 xl:pl-3">
          <span className="xl:hidden">Item </span>
          {at + 1}
        </td>
        <td className="align-top max-xl:order-first xl:px-1 xl:py-2">
          <LinePhoto line={line} onPaste={onPaste} change={changeBy} report={report} />
        </td>
        <Cell head="Product" className={WIDE}>
          <TextArea
            aria-label="Product"
            rows={2}
            placeholder={`Item ${at + 1} — product name`}
            value={line.name}
            onChange={(name) => change({ name: name.replace(/\s*\n\s*/g, " ") })}
            className={`${LINE_FIELD} [&_textarea]:resize-none xl:[&_textarea]:py-1 xl:[&_textarea]:leading-4`}
          />
        </Cell>
        <Cell head="Link" className={WIDE}>
          <TextField
            inputMode="url"
            aria-label="Link"
            placeholder="https://…"
            value={line.link}
            onChange={(link) => change({ link })}
            className={LINE_FIELD}
          />
        </Cell>
        <Cell head="Category">
          <Select
            aria-label="Category"
            value={category}
            options={QUOTE_CATEGORIES.map(({ value, label }) => [value, label])}
            onChange={(category) => change({ category })}
            className={LINE_FIELD}
          />
        </Cell>
        <Cell head="Qty">
          <NumberField
            aria-label="Qty"
            value={line.qty}
            onChange={(qty) => change({ qty: Math.max(1, qty ?? 1) })}
            className={LINE_FIELD}
          />
        </Cell>
        <Cell head="Unit ¥">
          <TextField
            aria-label="Unit ¥"
            inputMode="numeric"
            clean={numberText}
            className={LINE_FIELD}
            placeholder="19800"
            value={line.priceJPY}
            onChange={(priceJPY) => change({ priceJPY })}
          />
        </Cell>
        <Cell head="Auto ৳">
          <Sum amount={price?.unitBDT} />
        </Cell>
        <Cell head="Weight/Size" className={category === "other" ? WIDE : "max-xl:hidden"}>
          {category === "other" ? (
            <span className="grid grid-cols-4 gap-1 xl:grid-cols-2">
              {SIZES.map(({ field, name, hint }) => (
                <TextField
                  key={field}
                  aria-label={name}
                  inputMode="decimal"
                  clean={numberText}
                  className={LINE_FIELD}
                  title={name}
                  placeholder={hint}
                  value={line[field]}
                  onChange={(text) => change({ [field]: text })}
                />
              ))}
            </span>
          ) : (
            <Sum amount={undefined} />
          )}
        </Cell>
        <Cell head="Delivery ৳">
          <LineDelivery line={line} suggestedBDT={price?.deliveryBDT ?? 0} onChange={change} />
        </Cell>
        <Cell head="Subtotal ৳" className="font-bold text-console-heading">
          <Sum amount={price?.lineTotalBDT} />
        </Cell>
        <td className="align-top max-xl:order-first max-xl:flex max-xl:items-center max-xl:justify-end max-xl:sm:col-span-3 xl:py-2">
          <IconButton
            title="Duplicate row"
            Icon={Copy}
            disabled={!mayAdd}
            onClick={() => edit((lines) => duplicateLine(lines, id))}
          />
          <IconButton
            title="Delete row"
            Icon={Trash2}
            disabled={!mayDelete}
            onClick={() => edit((lines) => removeLine(lines, id))}
          />
        </td>
      </tr>
      {isPasting && (
        <tr className="max-xl:block">
          <td colSpan={12} className="p-3 pt-0 max-xl:block">
            <PhotoAddressForm
              address={line.imageUrl ?? ""}
              onSave={(imageUrl) => change({ imageUrl })}
              onClose={() => onPaste(null)}
            />
          </td>
        </tr>
      )}
    </>
  );
});
