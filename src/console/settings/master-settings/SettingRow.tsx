/*
 * Turns lists of setting descriptions into form rows with a name, an optional note, a "changed"
 * pill and one or two number fields. A row reads its value from the edited prices by its dotted
 * path and writes a new one back with setPrice, so it keeps no copy of its own. For the pill,
 * "pricing." goes in front of the path, because isChanged looks through all the settings and not
 * just the prices.
 */
import type { ReactNode } from "react";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER } from "../../../staff/kit/pill-colors";
import { SettingNumber } from "./SettingNumber";
import { type FeePairPath, type NumberPath, settingAt } from "./setting-paths";
import type { SettingsForm } from "./use-settings-form";

export const ChangedPill = () => <Pill label="changed" {...AMBER} />;

type SettingRowProps = { label: string; note?: string; changed: boolean; children: ReactNode };

/** Name and explanation of a setting, with its control. */
export const SettingRow = ({ label, note, changed, children }: SettingRowProps) => (
  <div className="flex flex-wrap items-center justify-between gap-x-6 gap-y-2 border-line border-t py-3">
    <div className="min-w-0 flex-1 basis-60">
      <p className="font-semibold text-console-heading">
        {label} {changed && <ChangedPill />}
      </p>
      {note && <p className="text-console-muted text-xs">{note}</p>}
    </div>
    {children}
  </div>
);

/**
 * The path starts inside the prices, without "pricing.". `before` and `after` are units drawn
 * beside the field and aren't part of the value.
 */
export type NumberSetting = {
  path: NumberPath;
  label: string;
  note?: string;
  before?: string;
  after?: string;
};

type RowsProps<Setting> = { form: SettingsForm; settings: readonly Setting[] };

/**
 * An emptied field gives null, which is stored as 0. NaN, for a text that is no number, isn't
 * caught by `??` and stays in the edited prices.
 */
export const NumberRows = ({ form, settings }: RowsProps<NumberSetting>) =>
  settings.map(({ path, label, note, before, after }) => (
    <SettingRow key={path} label={label} note={note} changed={form.isChanged(`pricing.${path}`)}>
      <SettingNumber
        label={label}
        before={before}
        after={after}
        value={settingAt(form.edited.pricing, path) as number}
        onChange={(value) => form.setPrice(path, value ?? 0)}
      />
    </SettingRow>
  ));

export type FeePairSetting = { path: FeePairPath; label: string; note?: string };

/** Two percentages: one up to the price limit for expensive items, one above it. */
export const FeePairRows = ({ form, settings }: RowsProps<FeePairSetting>) =>
  settings.map(({ path, label, note }) => {
    // Both percentages are stored as one value, so each field writes a new pair with the other
    // one's current number. With [10, 8], typing 9 in the second field stores [10, 9].
    const [upTo, above] = settingAt(form.edited.pricing, path) as [number, number];
    return (
      <SettingRow key={path} label={label} note={note} changed={form.isChanged(`pricing.${path}`)}>
        <span className="flex flex-wrap items-center gap-2 text-console-muted">
          <SettingNumber
            label={`${label} up to the limit`}
            after="%"
            value={upTo}
            onChange={(value) => form.setPrice(path, [value ?? 0, above])}
          />
          then
          <SettingNumber
            label={`${label} over the limit`}
            after="%"
            value={above}
            onChange={(value) => form.setPrice(path, [upTo, value ?? 0])}
          />
        </span>
      </SettingRow>
    );
  });
