import { useState } from "react";
import { isSameValue } from "../../../pricing/pricing-changes";

/**
 * The text of a field whose value is something else: it stays as it is typed, such as "1.", for as
 * long as it reads as the value.
 */
export function useTypedText<T>(value: T, show: (value: T) => string, read: (text: string) => T) {
  const [typed, setTyped] = useState("");
  const isCurrent = typed !== "" && isSameValue(read(typed), value);
  return [isCurrent ? typed : show(value), setTyped] as const;
}
