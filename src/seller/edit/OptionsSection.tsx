/*
 * Lets a seller switch on colour and size options and fill in a SKU, price and stock for each
 * combination. The editor holds all the state. Changes to the checkbox, colours or sizes go
 * through withOptions, which derives the new form values, while typing in a table cell replaces
 * just that row. Errors are stored by row id, and they drive the tinted rows, the list of problems
 * and the place that the error summary jumps to.
 */
import { memo, useCallback } from "react";
import { useLang } from "../../base/lang";
import { ignoreDoubleTaps } from "../../lib/ignore-double-taps";
import { type Bilingual, untranslated } from "../../lib/sentence";
import { MAX_OPTION_VALUES, type VariantFormRow } from "../../shop/variant-grid";
import { MAX_VARIANTS, variantOptionLabel } from "../../shop/variants";
import { Checkbox } from "../../widgets/Checkbox";
import { TextField } from "../../widgets/TextField";
import { FormSection } from "../FormSection";
import { typedOptions, withOptions } from "./editor-values";
import type { ProductEditor } from "./use-product-editor";

export function OptionsSection({ editor }: { editor: ProductEditor }) {
  const { t, say } = useLang();
  const { hasOptions, colors, sizes, rows } = editor.values;
  // Row errors are ignored while options are switched off, so old ones can't show up under an
  // unticked box. The list gives the messages; the rows themselves are found by id.
  const problems = hasOptions ? Object.values(editor.errors.rows) : [];
  // The error summary links to the first invalid row.
  const isRowWrong = rows.some(({ id }) => id in editor.errors.rows);
  // Takes its argument type from withOptions, so the two can't drift apart. Each caller passes
  // only the field that changed, and the updater form applies it to the latest values instead of
  // those of this render.
  const rebuild = (change: Parameters<typeof withOptions>[1]) =>
    editor.change((values) => withOptions(values, change));
  // Exactly one kind of element carries the "variants" marker: the wrong rows if there are any,
  // otherwise the container. Marking both would make the summary's jump stop at the container,
  // which comes first in the document.
  return (
    <FormSection number={4} title={t("Options: colour and size", "অপশন: রং ও সাইজ")}>
      <Checkbox
        checked={hasOptions}
        onChange={(hasOptions) => rebuild({ hasOptions })}
        hint={t(
          "Each combination gets its own SKU, price and stock. Buyers pick the option before adding to cart.",
          "প্রতিটি রং ও সাইজের আলাদা SKU, দাম ও স্টক থাকে। ক্রেতা অপশন বেছে কার্টে যোগ করেন।",
        )}
      >
        {t("This product comes in different colours or sizes", "এই পণ্যের একাধিক রং বা সাইজ আছে")}
      </Checkbox>
      {hasOptions && (
        <div
          data-field={isRowWrong ? undefined : "variants"}
          className="grid scroll-mt-24 grid-cols-1 gap-5"
        >
          <div className="grid grid-cols-1 gap-5 sm:grid-cols-2 sm:gap-4">
            <TextField
              label={t("Colours", "রং")}
              optional
              hint={t(
                "Separate with commas, e.g. Red, Blue, Black",
                "কমা দিয়ে আলাদা করুন, যেমন Red, Blue, Black",
              )}
              value={colors}
              onChange={(colors) => rebuild({ colors })}
            />
            <TextField
              label={t("Sizes", "সাইজ")}
              optional
              hint={t(
                "Separate with commas, e.g. S, M, L, XL",
                "কমা দিয়ে আলাদা করুন, যেমন S, M, L, XL",
              )}
              value={sizes}
              onChange={(sizes) => rebuild({ sizes })}
            />
          </div>
          {rows.length === 0 ? (
            <p className="text-muted text-sm">
              {t(
                "Type at least one colour or size to build the option table.",
                "অন্তত একটি রং বা সাইজ লিখুন, তাহলে নিচে টেবিল আসবে।",
              )}
            </p>
          ) : (
            <OptionTable editor={editor} />
          )}
          {typedOptions(editor.values).isCut && (
            <p role="status" className="font-medium text-sm text-warning">
              {t(
                `Up to ${MAX_OPTION_VALUES} colours and ${MAX_OPTION_VALUES} sizes: the last ones you typed are left out.`,
                `সর্বোচ্চ ${MAX_OPTION_VALUES}টি রং ও ${MAX_OPTION_VALUES}টি সাইজ দেওয়া যায়, তাই শেষেরগুলো বাদ গেছে।`,
              )}
            </p>
          )}
          {rows.length >= MAX_VARIANTS && (
            <p className="text-muted text-sm">
              {t(
                `Up to ${MAX_VARIANTS} combinations per product.`,
                `এক পণ্যে সর্বোচ্চ ${MAX_VARIANTS}টি অপশন দেওয়া যায়।`,
              )}
            </p>
          )}
          {problems.length > 0 && (
            <ul role="alert" className="grid gap-1 font-medium text-live text-sm">
              {problems.map((problem) => (
                <li key={problem.en} className="wrap-anywhere">
                  {say(problem)}
                </li>
              ))}
            </ul>
          )}
        </div>
      )}
    </FormSection>
  );
}

/**
 * Describes one editable column; the heading, the phone caption and the input are all built from
 * it.
 */
type OptionColumn = {
  /**
   * These must be keys of VariantFormRow, because the name is used both to read the cell's value
   * and to build the change that is sent back.
   */
  name: "sku" | "priceBdt" | "stock";
  label: Bilingual;
  /**
   * Replaces the label in the input's accessible name. The price column uses it to leave out the
   * currency sign: "Price for Coral" instead of "Price (৳) for Coral". Without it, the label is
   * used.
   */
  spoken?: Bilingual;
  placeholder?: Bilingual;
};

/**
 * The order here is the order on screen, for the headings and for the cells alike. The sku column
 * gets a text keyboard, and the others a numeric one.
 */
const COLUMNS: OptionColumn[] = [
  {
    name: "sku",
    label: untranslated("SKU"),
    placeholder: { en: "Optional", bn: "থাকলে" },
  },
  {
    name: "priceBdt",
    label: { en: "Price (৳)", bn: "দাম (৳)" },
    spoken: { en: "Price", bn: "দাম" },
  },
  { name: "stock", label: { en: "Stock", bn: "স্টক" } },
];

/** On phones, each option is a card. */
function OptionTable({ editor }: { editor: ProductEditor }) {
  // The header is hidden visually on phones but kept for screen readers, and each cell shows its
  // own caption there instead.
  const { t, say } = useLang();
  const { values, errors, change } = editor;
  // Keeps the same identity for as long as change does, which the memoized rows depend on: a new
  // function on each render would make them all render again. It can do without the rows as a
  // dependency because the updater receives the current values. Rows with another id are returned
  // as the same objects, so typing a stock of 5 in one row gives only that row a new object.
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
          <th className="py-2 pr-3 font-semibold">{t("Option", "অপশন")}</th>
          {COLUMNS.map(({ name, label }) => (
            <th key={name} className="py-2 pr-3 font-semibold">
              {say(label)}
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

/**
 * All three props are compared by identity to decide whether a row can skip rendering, so each
 * should change only when the row really does. That is why isWrong is passed as a plain boolean
 * instead of the whole errors object.
 */
type OptionRowProps = {
  row: VariantFormRow;
  isWrong: boolean;
  /**
   * The row passes its own id along, so one shared function can serve the whole table.
   */
  onType: (id: string, typed: Partial<VariantFormRow>) => void;
};

/** Memoized, so that typing elsewhere in the form doesn't render every row. */
const OptionRow = memo(function OptionRow({ row, isWrong, onType }: OptionRowProps) {
  const { t, say } = useLang();
  // Names the row in its header cell and in the accessible name of each input, since the same
  // three fields repeat on every row and would otherwise sound alike. Focusing an input selects
  // its text, so typing replaces the old value.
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
      {COLUMNS.map(({ name, label: column, spoken = column, placeholder = "" }) => (
        <td key={name} className="py-2 pr-3 max-sm:p-0">
          <span aria-hidden="true" className="text-muted text-xs sm:hidden">
            {say(column)}
          </span>
          <TextField
            inputMode={name === "sku" ? "text" : "numeric"}
            placeholder={say(placeholder)}
            aria-label={t(`${spoken.en} for ${label}`, `${label}: ${spoken.bn}`)}
            value={row[name]}
            onChange={(text) => onType(row.id, { [name]: text })}
            onFocus={({ target }) => target.select()}
            className="min-w-0 tabular-nums max-sm:[&_input]:px-2"
          />
        </td>
      ))}
    </tr>
  );
});
