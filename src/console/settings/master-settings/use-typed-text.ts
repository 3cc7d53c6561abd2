import { useState } from "react";
import { isSameValue } from "../../../pricing/pricing-changes";

/**
 * Text of a field whose value has another type. Keeps the text as typed, such as "1.", while it
 * still stands for the current value.
 */
export function useTypedText<T>(value: T, show: (value: T) => string, read: (text: string) => T) {
  const [typed, setTyped] = useState("");
  const isCurrent = typed !== "" && isSameValue(read(typed), value);
  return [isCurrent ? typed : show(value), setTyped] as const;
}
