import { asRecord } from "../../../lib/records";
import type { FeePair, MasterPricingConfig } from "../../../pricing/master-pricing";

/** The dotted names of all values of one type, such as "proxy.minFeeBdt". */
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

export const valueAt = (config: unknown, path: string): unknown =>
  path.split(".").reduce((value: unknown, key) => asRecord(value)[key], config);

/** A copy with another value at one place. */
export function withValueAt<Config>(config: Config, path: string, value: unknown): Config {
  const [key = "", ...rest] = path.split(".");
  const fields = asRecord(config);
  const next = rest.length > 0 ? withValueAt(fields[key], rest.join("."), value) : value;
  return { ...fields, [key]: next } as Config;
}
