import { memo, useCallback } from "react";
import { ignoreDoubleTaps } from "../../lib/ignore-double-taps";
import { MAX_OPTION_VALUES, type VariantFormRow } from "../../shop/variant-grid";
import { MAX_VARIANTS, variantOptionLabel } from "../../shop/variants";
import { Checkbox } from "../../widgets/Checkbox";
import { TextField } from "../../widgets/TextField";
import { FormSection } from "../FormSection";
import { typedOptions, withOptions } from "./editor-values";
import type { ProductEditor } from "./use-product-editor";

export function OptionsSection({ editor }: { editor: ProductEditor }) {
  const { hasOptions, colors, sizes, rows } = editor.values;
  const problems = hasOptions ? Object.values(editor.errors.rows) : [];
  // The error summary links to the first invalid row.
  const isRowWrong = rows.some(({ id }) => id in editor.errors.rows);
  const rebuild = (change: Parameters<typeof withOptions>[1]) =>
    editor.change((values) => withOptions(values, change));
  return (
    <FormSection number={4} title="Options: colour and size">
      <Checkbox
        checked={hasOptions}
        onChange={(hasOptions) => rebuild({ hasOptions })}
        hint="Each combination gets its own SKU, price and stock. Buyers pick the option before adding to cart."
      >
        This product comes in different colours or sizes
      </Checkbox>
      {hasOptions && (
        <div
          data-field={isRowWrong ? undefined : "variants"}
          className="grid scroll-mt-24 grid-cols-1 gap-5"
        >
          <div className="grid grid-cols-1 gap-5 sm:grid-cols-2 sm:gap-4">
            <TextField
              label="Colours"
              optional
              hint="Separate with commas, e.g. Red, Blue, Black"
              value={colors}
              onChange={(colors) => rebuild({ colors })}
            />
            <TextField
              label="Sizes"
              optional
              hint="Separate with commas, e.g. S, M, L, XL"
              value={sizes}
              onChange={(sizes) => rebuild({ sizes })}
            />
          </div>
          {rows.length === 0 ? (
            <p className="text-muted text-sm">
              Type at least one colour or size to build the option table.
            </p>
          ) : (
            <OptionTable editor={editor} />
          )}
          {typedOptions(editor.values).isCut && (
            <p role="status" className="font-medium text-sm text-warning">
              Up to {MAX_OPTION_VALUES} colours and {MAX_OPTION_VALUES} sizes: the last ones you
              typed are left out.
            </p>
          )}
          {rows.length >= MAX_VARIANTS && (
            <p className="text-muted text-sm">Up to {MAX_VARIANTS} combinations per product.</p>
          )}
          {problems.length > 0 && (
            <ul role="alert" className="grid gap-1 font-medium text-live text-sm">
              {problems.map((problem) => (
                <li key={problem} className="wrap-anywhere">
                  {problem}
                </li>
              ))}
            </ul>
          )}
        </div>
      )}
    </FormSection>
  );
}

const COLUMNS = [
  { name: "sku", label: "SKU", placeholder: "Optional" },
  { name: "priceBdt", label: "Price (৳)", spoken: "Price", inputMode: "numeric" },
  { name: "stock", label: "Stock", inputMode: "numeric" },
] as const satisfies readonly {
  name: keyof VariantFormRow;
  label: string;
  spoken?: string;
  placeholder?: string;
  inputMode?: "numeric";
}[];

/** On phones, each option is a card. */
function OptionTable({ editor }: { editor: ProductEditor }) {
  const { values, errors, change } = editor;
  const type = useCallback(
    (id: string, typed: Partial<VariantFormRow>) =>
      change((current) => ({
        ...current,
        rows: current.rows.map((row) => (row.id === id ? { ...row, ...typed } : row)),
      })),
    [change],
  );
  return (
    <table className="w-full text-sm max-sm:block">
      <thead className="text-left text-muted max-sm:sr-only">
        <tr>
          <th className="py-2 pr-3 font-semibold">Option</th>
          {COLUMNS.map(({ label }) => (
            <th key={label} className="py-2 pr-3 font-semibold">
              {label}
            </th>
          ))}
        </tr>
      </thead>
      <tbody ref={ignoreDoubleTaps} className="max-sm:grid max-sm:gap-3">
        {values.rows.map((row) => (
          <OptionRow key={row.id} row={row} isWrong={row.id in errors.rows} onType={type} />
        ))}
      </tbody>
    </table>
  );
}

type OptionRowProps = {
  row: VariantFormRow;
  isWrong: boolean;
  onType: (id: string, typed: Partial<VariantFormRow>) => void;
};

/** Memoized, so that typing elsewhere in the form doesn't render every row. */
const OptionRow = memo(function OptionRow({ row, isWrong, onType }: OptionRowProps) {
  const label = variantOptionLabel(row);
  return (
    <tr
      data-field={isWrong ? "variants" : undefined}
      className={`scroll-mt-24 border-line max-sm:grid max-sm:grid-cols-3 max-sm:gap-2 max-sm:rounded-card max-sm:border max-sm:p-3 sm:border-t ${isWrong ? "bg-live-tint" : ""}`}
    >
      <th
        scope="row"
        className="wrap-anywhere py-2 pr-3 text-left font-semibold max-sm:col-span-3 max-sm:p-0 sm:pl-2"
      >
        {label}
      </th>
      {COLUMNS.map(({ name, label: column, ...input }) => {
        const { spoken = column, ...box } = { spoken: column as string, ...input };
        return (
          <td key={name} className="py-2 pr-3 max-sm:p-0">
            <span aria-hidden="true" className="text-muted text-xs sm:hidden">
              {column}
            </span>
            <TextField
              {...box}
              aria-label={`${spoken} for ${label}`}
              value={row[name]}
              onChange={(text) => onType(row.id, { [name]: text })}
              onFocus={({ target }) => target.select()}
              className="min-w-0 tabular-nums max-sm:[&_input]:px-2"
            />
          </td>
        );
      })}
    </tr>
  );
});
