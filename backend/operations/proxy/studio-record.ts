import { list, number, record } from "../../../src/lib/record-table";
import { STUDIO_QUOTE } from "../../../src/quotation/studio-quote";

/** The staff-only details of an edited quotation. */
export const studioPath = (id: string): string => `studioQuotes/${id}`;

export const STUDIO_RECORD = record({
  state: STUDIO_QUOTE,
  /** Earlier versions, latest first. */
  versions: list(record({ revision: number(), totalBdt: number(), atMs: number() })),
});
