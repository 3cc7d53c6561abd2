/*
 * Edits everything in a quotation that isn't tied to one item: extra lines, the discount, the
 * validity and the two texts. The cards hold no state of their own. Each edit builds a new value
 * for a whole field of the quotation, such as the full list of extras, and passes it to onChange.
 * ExtraLines and Discount get the same quote and onChange as the card around them.
 */
import { X } from "lucide-react";
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import { roundHalfUp } from "../../../lib/money";
import {
  type DISCOUNT_MODES,
  MAX_STUDIO_TEXT,
  MAX_VALID_DAYS,
  type StudioQuoteState,
} from "../../../quotation/studio-quote";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { Button } from "../../../staff/kit/Button";
import { NumberField } from "../../../widgets/NumberField";
import { Select } from "../../../widgets/Select";
import { TextArea } from "../../../widgets/TextArea";
import { TextField } from "../../../widgets/TextField";
import type { QuoteFormProps } from "./CustomerCard";

/**
 * Used both as React keys and as the labels of the new lines, so the entries must differ from each
 * other. Staff can still edit the label after adding a line.
 */
const STUDIO_EXTRA_PRESETS = [
  "Customs duty",
  "Packing",
  "Local courier",
  "Insurance",
  "Japan domestic shipping",
];

/**
 * The Record type asks for a label for each discount mode, so a mode added to DISCOUNT_MODES
 * doesn't compile until it is named here too.
 */
const DISCOUNT_LABELS: Record<(typeof DISCOUNT_MODES)[number], string> = {
  auto: "Multi-item saving (website rule)",
  none: "No discount",
  fixed: "Fixed ৳",
  pct: "% of total",
};

/** Extra costs, discounts and terms. */
export function ExtrasCard({ quote, onChange }: QuoteFormProps) {
  const { validDays, terms, internalNote } = quote;
  return (
    <AdminCard className="grid grid-cols-1 gap-4 p-4">
      <ExtraLines quote={quote} onChange={onChange} />
      <Discount quote={quote} onChange={onChange} />
      <div className="max-w-40">
        <NumberField
          label="Valid for (days)"
          decimals
          value={validDays}
          onChange={(days) => {
            // Keeps the days a whole number from 1 to MAX_VALID_DAYS. An emptied field counts as
            // 1, 2.5 becomes 3, 0 is raised to 1, and anything above the maximum is lowered to it.
            const whole = roundHalfUp(days ?? 1);
            onChange({ validDays: Math.min(Math.max(whole, 1), MAX_VALID_DAYS) });
          }}
        />
      </div>
      <TextArea
        label="Terms shown to the customer (optional)"
        placeholder="e.g. 50% advance, rest on delivery. Price fixed for this customer."
        maxLength={MAX_STUDIO_TEXT}
        value={terms}
        onChange={(text) => onChange({ terms: text })}
      />
      <TextArea
        label="Internal note (staff only)"
        placeholder="Why this price, who agreed…"
        maxLength={MAX_STUDIO_TEXT}
        value={internalNote}
        onChange={(text) => onChange({ internalNote: text })}
      />
    </AdminCard>
  );
}

function ExtraLines({ quote: { extras }, onChange }: QuoteFormProps) {
  // Copies the list and merges the changes into the line at one position. With three lines,
  // change(1, { amountBdt: 300 }) gives a new second line that keeps its label, while the first
  // and third stay the same objects.
  const change = (at: number, changes: Partial<StudioQuoteState["extras"][number]>) =>
    onChange({
      extras: extras.map((extra, its) => (its === at ? { ...extra, ...changes } : extra)),
    });
  // Presets and "Other" both append at the end with an amount of 0. "Other" passes an empty label
  // for staff to fill in.
  const add = (label: string) => onChange({ extras: [...extras, { label, amountBdt: 0 }] });
  // An amount of 0 is handed to the field as null, so a new line shows the ৳ placeholder and not a
  // zero, and clearing the field stores 0 again. Lines are addressed by position: after one is
  // removed, the next moves up into its place, right where a second tap would land. The list is
  // hidden while empty so that it takes up no gap.
  return (
    <section className="grid grid-cols-1 gap-2">
      <h2 className="text-base text-console-heading">
        Extra lines{" "}
        <span className="font-body font-normal text-console-muted text-xs">
          (customs, packing, courier… use a minus for a reduction)
        </span>
      </h2>
      <div ref={ignoreDoubleTaps} className="grid grid-cols-1 gap-2 empty:hidden">
        {extras.map(({ label, amountBdt }, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: lines have no id.
          <div key={at} className="flex gap-2">
            <TextField
              aria-label="Label"
              placeholder="Label"
              maxLength={100}
              value={label}
              onChange={(label) => change(at, { label })}
              className="min-w-0 grow"
            />
            <NumberField
              aria-label="Amount in Taka"
              placeholder="৳"
              signed
              value={amountBdt || null}
              onChange={(amount) => change(at, { amountBdt: amount ?? 0 })}
              className="w-28 shrink-0 [&_input]:text-right"
            />
            <button
              type="button"
              aria-label="Remove line"
              onClick={() => onChange({ extras: extras.filter((_extra, its) => its !== at) })}
              className="flex w-9 shrink-0 items-center justify-center rounded-[9px] text-console-muted hover:bg-alt pointer-coarse:w-11"
            >
              <X size={17} aria-hidden="true" />
            </button>
          </div>
        ))}
      </div>
      <div className="flex flex-wrap gap-2">
        {STUDIO_EXTRA_PRESETS.map((label) => (
          <Button key={label} onClick={() => add(label)}>
            + {label}
          </Button>
        ))}
        <Button onClick={() => add("")}>+ Other</Button>
      </div>
    </section>
  );
}

function Discount({ quote: { discount }, onChange }: QuoteFormProps) {
  const { mode, value, label } = discount;
  // The discount is replaced as a whole, so the other fields must be spread in. Changing only the
  // mode therefore keeps the typed value and label, and they are still there after a switch to
  // "none" and back.
  const change = (changes: Partial<typeof discount>) =>
    onChange({ discount: { ...discount, ...changes } });
  // Only the fixed and percentage modes need a figure and a name from staff, so the two fields are
  // left out for the others. As with the extra lines, 0 shows as an empty field and an emptied
  // field is stored as 0.
  return (
    <div className="grid grid-cols-1 gap-3">
      <Select
        label="Discount"
        value={mode}
        onChange={(mode) => change({ mode })}
        options={DISCOUNT_LABELS}
      />
      {(mode === "fixed" || mode === "pct") && (
        <div className="grid grid-cols-[8rem_1fr] gap-3">
          <NumberField
            label={mode === "fixed" ? "Amount ৳" : "Percent"}
            decimals
            value={value || null}
            onChange={(typed) => change({ value: typed ?? 0 })}
          />
          <TextField
            label="Name shown to the customer"
            placeholder="Special discount"
            maxLength={100}
            value={label}
            onChange={(text) => change({ label: text })}
          />
        </div>
      )}
    </div>
  );
}
