/*
 * Edits the affiliate percentage of each category as text and saves only the rates that differ
 * from the built-in ones. Rows are built from the config, their percentages become the texts of a
 * record form, and the parsed texts decide whether saving is possible. On save, the earlier and
 * the current texts are both reduced to their own rates and handed to onSave. Conflicts that come
 * back are translated into the form's terms, so that a colleague's change can be shown beside the
 * right field.
 */
import type { AffiliateConfig } from "../../../affiliate/affiliate-config";
import { buildRateRows, type RateRow } from "../../../affiliate/rate-rows";
import { defaultRatePct, parseRatePct } from "../../../affiliate/rates";
import { useRecordForm } from "../../../base/use-record-form";
import { latinDigits } from "../../../lib/numbers";
import type { Edit } from "../../../lib/record-edit";
import type { Result } from "../../../lib/result";
import { counted } from "../../../lib/words";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { ChangedByColleague } from "../../../staff/kit/ChangedByColleague";
import { Pill } from "../../../staff/kit/Pill";
import { GREY } from "../../../staff/kit/pill-colors";
import { TextField } from "../../../widgets/TextField";

type Rates = AffiliateConfig["categoryRates"];

type AffiliateRatesEditorProps = {
  config: AffiliateConfig;
  busy: boolean;
  /** Receives the rates that differ from the built-in ones, by category. */
  onSave: (edit: Edit<{ categoryRates: Rates }>) => Promise<Result>;
};

/** Rates that differ from the built-in ones. */
const ownRates = (texts: Record<string, string> = {}): Rates =>
  Object.fromEntries(
    Object.entries(texts).flatMap(([key, text]) => {
      const pct = parseRatePct(text);
      return pct === null || pct === defaultRatePct(key) ? [] : [[key, pct]];
    }),
  );

export function AffiliateRatesEditor({ config, busy, onSave }: AffiliateRatesEditorProps) {
  const { shop, japan, bid } = buildRateRows(config);
  const rows = [...shop, bid, ...japan];
  // The form holds texts, not numbers, so half-typed input can stay in the field.
  const texts = Object.fromEntries(rows.map(({ key, pct }) => [key, String(pct)]));
  const form = useRecordForm({ rates: texts }, "affiliate rates");
  const typed = form.typed.rates;
  const pctOf = ({ key }: RateRow) => parseRatePct(typed[key]);
  const isWrong = rows.some((row) => pctOf(row) === null);
  // Compares numbers, not texts, against the saved rate. An unreadable field counts as changed
  // too, but isWrong keeps the button disabled then.
  const changes = rows.filter((row) => pctOf(row) !== row.pct).length;

  const save = () =>
    form.save(async ({ was, now }) => {
      const answer = await onSave({
        was: { categoryRates: ownRates(was.rates) },
        now: { categoryRates: ownRates(now.rates) },
      });
      // Success, and failures without a colleague's change, go back untouched.
      if (answer.ok || !answer.meanwhile) return answer;
      const { by, conflicts } = answer.meanwhile;
      // The config calls the path categoryRates plus key, the form calls it rates plus key. A
      // conflict without a value means that no own rate is stored, so the default is shown in its
      // place, as text like the other fields.
      const toFormConflicts = conflicts.map(({ path: [, key = ""], value }) => ({
        path: ["rates", key],
        value: String(value ?? defaultRatePct(key)),
      }));
      return { ...answer, meanwhile: { by, conflicts: toFormConflicts } };
    });
  // Each change passes on all typed rates with one key replaced, so the other fields keep their
  // text.
  const section = (title: string, its: readonly RateRow[]) => (
    <section className="grid grid-cols-1 gap-2">
      <h2 className="font-body text-console-heading text-sm">{title}</h2>
      <ul className="grid grid-cols-1 gap-x-6 gap-y-1 md:grid-cols-2">
        {its.map((row) => (
          <li key={row.key}>
            <RateField
              row={row}
              value={typed[row.key] ?? ""}
              isWrong={pctOf(row) === null}
              onChange={(text) => form.change({ rates: { ...typed, [row.key]: text } })}
            />
          </li>
        ))}
      </ul>
    </section>
  );
  // The auction row is listed with the Japan rows here. Names for the conflict notice use "rates."
  // plus key, matching the paths made in save.
  return (
    <div className="grid grid-cols-1 gap-5">
      <p className="text-console-muted">
        Every item earns its category’s % (a product’s own % in Product rates wins). Starting rates
        follow Zemora’s margin: low on electronics, higher on beauty and fashion. 0 = that category
        earns nothing.
      </p>
      {section("Zem Shop & Zem Auction", shop)}
      {section("From Japan", [bid, ...japan])}
      <div className="sticky bottom-0 flex flex-wrap items-center gap-3 bg-white py-2">
        <ChangedByColleague
          form={form}
          names={Object.fromEntries(rows.map(({ key, label }) => [`rates.${key}`, `${label} %`]))}
        />
        <ActionButton primary disabled={busy || isWrong || changes === 0} onClick={save}>
          Save {changes > 0 ? counted(changes, "change") : "changes"}
        </ActionButton>
        {isWrong && (
          <p role="alert" className="font-medium text-live">
            Each % must be 0–50.
          </p>
        )}
      </div>
    </div>
  );
}

type RateFieldProps = {
  row: RateRow;
  value: string;
  isWrong: boolean;
  onChange: (text: string) => void;
};

/**
 * The "set" pill follows the saved config, so it doesn't react while somebody types. aria-invalid
 * is left off entirely when the value is fine.
 */
function RateField({ row, value, isWrong, onChange }: RateFieldProps) {
  return (
    <div className="flex min-h-11 items-center gap-2">
      <span title={row.label} className="min-w-0 grow truncate">
        {row.label}
      </span>
      {!row.isDefault && <Pill label="set" {...GREY} />}
      <TextField
        inputMode="decimal"
        aria-label={`${row.label} %`}
        aria-invalid={isWrong || undefined}
        value={value}
        clean={latinDigits}
        onChange={onChange}
        after="%"
        className="w-24 shrink-0 [&_input]:text-right [&_input]:tabular-nums"
      />
    </div>
  );
}
