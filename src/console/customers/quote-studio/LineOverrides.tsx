/*
 * Shows the calculated costs of one item as placeholders and lets staff type their own figures
 * over them. An override of null means that the calculated figure holds, and any other value wins
 * over it. Each edit goes through withOverride and up to the parent, and the new line then comes
 * back with new hints and a new total. Below the fields, the website price is compared with what
 * is quoted.
 */
import type { ComponentProps } from "react";
import { formatTakaRounded } from "../../../lib/money";
import type { StudioLine } from "../../../quotation/studio-pricing";
import { NO_OVERRIDES, type StudioOverrides } from "../../../quotation/studio-quote";
import { Button } from "../../../staff/kit/Button";
import { panelClass } from "../../../staff/kit/panel-class";
import { NumberField } from "../../../widgets/NumberField";
import { withOverride } from "./studio-draft";
import { MANUAL } from "./TotalsCard";

type LineOverridesProps = {
  /**
   * Holds the figures to show as hints, along with the total quoted now and the total at the
   * website price.
   */
  line: StudioLine;
  overrides: StudioOverrides;
  onChange: (overrides: StudioOverrides) => void;
};

/** The calculated costs of an item. Staff can overwrite each of them. */
export function LineOverrides({ line, overrides, onChange }: LineOverridesProps) {
  const set = (change: Partial<StudioOverrides>) => onChange(withOverride(overrides, change));
  // Has three kinds of value: null for the calculated cost, a number for a typed one, and "tbc"
  // for a cost that is still to be confirmed.
  const { delivery } = overrides;
  const isPending = delivery === "tbc";
  // Pending delivery says so in the disabled field. With no override the hint is the calculated
  // cost, or "Type it" if the line has none. A typed amount needs no hint because the field shows
  // the amount itself.
  const deliveryHint = isPending
    ? "To be confirmed"
    : delivery === null
      ? (line.deliveryBdt?.toString() ?? "Type it")
      : "";
  // Compares with null so that a typed 0, for example a waived fee, also counts as an override and
  // brings up the reset button.
  const isTyped = Object.values(overrides).some((typed) => typed !== null);
  // Delivery passes null to its field while pending, because "tbc" isn't a number. Ticking the box
  // replaces a typed amount, and unticking it goes back to the calculated cost, not to the amount
  // typed before.
  return (
    <div className={panelClass()}>
      <div className="grid grid-cols-2 gap-3 sm:grid-cols-3 2xl:grid-cols-5">
        <StudioOverrideField
          label="Item ৳"
          value={overrides.itemBdt}
          hint={String(line.itemBdt)}
          onChange={(itemBdt) => set({ itemBdt })}
        />
        <div>
          <StudioOverrideField
            label="Delivery ৳"
            decimals
            value={isPending ? null : delivery}
            hint={deliveryHint}
            disabled={isPending}
            onChange={(typed) => set({ delivery: typed })}
          />
          <label className="mt-1 flex min-h-7 items-center gap-1.5 text-xs pointer-coarse:min-h-11">
            <input
              type="checkbox"
              checked={isPending}
              onChange={({ target }) => set({ delivery: target.checked ? "tbc" : null })}
              className="size-4 accent-console"
            />
            To be confirmed
          </label>
        </div>
        <StudioOverrideField
          label="Fee %"
          decimals
          value={overrides.feePct}
          hint={String(line.feePct)}
          onChange={(feePct) => set({ feePct })}
        />
        <StudioOverrideField
          label="Fee ৳"
          value={overrides.feeBdt}
          hint={String(line.feeBdt)}
          onChange={(feeBdt) => set({ feeBdt })}
        />
        <StudioOverrideField
          label="Line total ৳"
          value={overrides.totalBdt}
          hint={String(line.totalBdt)}
          onChange={(totalBdt) => set({ totalBdt })}
        />
      </div>
      <div className="flex flex-wrap items-center justify-between gap-2">
        <p className="text-console-muted tabular-nums">
          Website price for this line: {formatTakaRounded(line.autoTotalBdt)}
          <Quoted line={line} />
        </p>
        {isTyped && <Button onClick={() => onChange(NO_OVERRIDES)}>Reset to website price</Button>}
      </div>
    </div>
  );
}

function Quoted({ line: { totalBdt, autoTotalBdt } }: { line: StudioLine }) {
  // Negative when staff quote below the website price. A total of 11,500 against 12,000 gives
  // -500, shown as a minus sign and 500. The sign is written separately, so the amount is
  // formatted without one. Equal totals show nothing.
  const difference = totalBdt - autoTotalBdt;
  if (difference === 0) return null;
  return (
    <>
      {" → "}
      <b className="text-console-heading">quoted {formatTakaRounded(totalBdt)}</b> (
      {difference < 0 ? "−" : "+"}
      {formatTakaRounded(Math.abs(difference))})
    </>
  );
}

type StudioOverrideFieldProps = Pick<
  ComponentProps<typeof NumberField>,
  "value" | "onChange" | "decimals" | "disabled"
> & {
  /**
   * Required here, so that no cost field can be left without a name.
   */
  label: string;
  /** The calculated amount, shown while the field is empty. */
  hint: string;
};

function StudioOverrideField({ hint, ...figure }: StudioOverrideFieldProps) {
  // Zero is a typed figure too, so only null leaves the field without the mark and the highlight.
  const isManual = figure.value !== null;
  return (
    <NumberField
      {...figure}
      placeholder={hint}
      aside={isManual && <span className="font-semibold text-[#92400E] text-xs">manual</span>}
      className={isManual ? MANUAL : ""}
    />
  );
}
