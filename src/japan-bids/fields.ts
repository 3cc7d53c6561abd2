import type { FieldReader } from "../lib/record-table";
import { asNumber, asText } from "../lib/records";

/** Some numbers are stored as texts. */
export const amount: FieldReader<number> = (stored) => asNumber(Number(stored));

export const id: FieldReader<string | null> = (stored) => asText(stored) || null;

/** A pricing category. */
export const category: FieldReader<string> = (stored) => asText(stored) || "default";
