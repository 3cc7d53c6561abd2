import type { ReactNode } from "react";

type Option<Value, Name> = Value | readonly [value: Value, name: Name, note?: ReactNode];

/**
 * A list of values with their names, a list of values that are their own names, or a record of
 * names by value.
 */
export type Options<Value extends string | number, Name = string> =
  readonly Option<Value, Name>[] | { readonly [Key in Value]: Name };

export const listOf = <Value extends string | number, Name>(
  options: Options<Value, Name>,
): (readonly [value: Value, name: Name | Value, note?: ReactNode])[] =>
  (Array.isArray(options) ? options : Object.entries(options)).map((option) =>
    typeof option === "object" ? option : [option, option],
  );
