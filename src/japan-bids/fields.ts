import type { Field } from "../lib/record-table";
import { asNumber, asText } from "../lib/records";

/** Numbers may be stored as texts. */
export const amount: Field<number> = (stored) => asNumber(Number(stored));

export const id: Field<string | null> = (stored) => asText(stored) || null;

/** A pricing category. */
export const category: Field<string> = (stored) => asText(stored) || "default";
