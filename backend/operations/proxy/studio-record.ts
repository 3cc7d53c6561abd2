import { list, number, record } from "../../../src/lib/record-table";
import { STUDIO_QUOTE } from "../../../src/quotation/studio-quote";

/** What only staff may know of a quotation that they have edited. */
export const studioPath = (id: string): string => `studioQuotes/${id}`;

export const STUDIO_RECORD = record({
  state: STUDIO_QUOTE,
  /** Earlier versions, the latest first. */
  versions: list(record({ revision: number(), totalBdt: number(), atMs: number() })),
});
