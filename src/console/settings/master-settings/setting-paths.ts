import { valueAt, withValueAt } from "../../../lib/record-edit";
import type { FeePair, MasterPricingConfig } from "../../../pricing/master-pricing";

/** Dotted paths to all values of one type, such as "proxy.minFeeBdt". */
type PathTo<Config, Value> = {
  [Key in keyof Config & string]: Config[Key] extends Value
    ? Key
    : Config[Key] extends readonly unknown[]
      ? never
      : Config[Key] extends object
        ? `${Key}.${PathTo<Config[Key], Value>}`
        : never;
}[keyof Config & string];

export type NumberPath = PathTo<MasterPricingConfig, number>;
export type FeePairPath = PathTo<MasterPricingConfig, FeePair>;

export const settingAt = (config: unknown, path: string): unknown =>
  valueAt(config, path.split("."));

/** Returns a copy with one value changed. */
export const withSettingAt = <Config>(config: Config, path: string, value: unknown): Config =>
  withValueAt(config, path.split("."), value);
