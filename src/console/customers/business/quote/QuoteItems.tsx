/*
 * Edits the two lists of a quote, goods and extra services, through the same row editor. It keeps
 * no state: an edit goes from a field to the row editor, which builds a new array, and on to
 * `onChange` under the name of the list it belongs to. Goods can't drop below one row, while
 * extras can be emptied. An extra's price of 0 is given to its field as null, and a null coming
 * back is stored as 0.
 */
import type { B2BExtra, B2BOrderLine } from "../../../../quotation/business/quote";
import { BLANK_LINE } from "../../../../quotation/business/quote-draft";
import { NumberField } from "../../../../widgets/NumberField";
import { TextField } from "../../../../widgets/TextField";
import { Group } from "../DeskDialog";
import { QuoteRowEditor } from "./QuoteRowEditor";

type QuoteItemsProps = {
  /**
   * The unit price is per piece, but the weight is for the whole line: 3 pieces of 0.5 kg are
   * entered as 1.5.
   */
  lines: readonly B2BOrderLine[];
  extras: readonly B2BExtra[];
  /**
   * Each call carries one of the two lists, so the receiver has to merge it into the draft;
   * replacing the draft would lose the other list. The array is the complete new list, not a
   * difference: removing the second of three items gives `lines` with the two that are left.
   */
  onChange: (changes: { lines?: B2BOrderLine[]; extras?: B2BExtra[] }) => void;
};

/** Goods and extra services of a quote. */
export const QuoteItems = ({ lines, extras, onChange }: QuoteItemsProps) => (
  <>
    <Group title="Items">
      <QuoteRowEditor
        rows={lines}
        blank={BLANK_LINE}
        onChange={(next) => onChange({ lines: next })}
        unit="item"
        addText="Add item"
        least={1}
        fields={({ name, qty, unitJpy, weightKg, url }, change) => (
          <div className="grid grid-cols-[4rem_minmax(0,1fr)_4.5rem] items-end gap-x-3 gap-y-2 md:grid-cols-[minmax(0,1fr)_5rem_8rem_7rem]">
            <div className="max-md:col-span-full">
              <TextField
                label="Item"
                placeholder="Name or model"
                value={name}
                onChange={(text) => change({ name: text })}
              />
            </div>
            <NumberField
              label="Qty"
              empty={0}
              value={qty}
              onChange={(next) => change({ qty: next })}
            />
            <NumberField
              decimals
              empty={0}
              label="Unit price"
              unit="¥"
              value={unitJpy}
              onChange={(next) => change({ unitJpy: next })}
            />
            <NumberField
              decimals
              empty={0}
              label="Total kg"
              value={weightKg}
              onChange={(next) => change({ weightKg: next })}
            />
            <TextField
              type="url"
              aria-label="Link"
              placeholder="Link (optional)"
              value={url}
              onChange={(url) => change({ url })}
              className="col-span-full"
            />
          </div>
        )}
      />
    </Group>
    <Group
      title={
        <>
          Extra services{" "}
          <span className="font-body font-normal text-console-muted text-sm">
            — photos, inspection, repacking, local delivery…
          </span>
        </>
      }
    >
      <QuoteRowEditor
        rows={extras}
        blank={{ label: "", bdt: 0 }}
        onChange={(next) => onChange({ extras: next })}
        unit="service"
        addText="Add service"
        fields={({ label, bdt }, change) => (
          <div className="grid grid-cols-[minmax(0,1fr)_7rem] gap-3">
            <TextField
              aria-label="Service"
              placeholder="e.g. Quality check with photos"
              value={label}
              onChange={(label) => change({ label })}
            />
            <NumberField
              aria-label="Price in Taka"
              placeholder="৳"
              decimals
              value={bdt || null}
              onChange={(next) => change({ bdt: next ?? 0 })}
            />
          </div>
        )}
      />
    </Group>
  </>
);
