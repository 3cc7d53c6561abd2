/** A value in the format of the platform's protocol. */
export type SentValue =
  | { nullValue: "NULL_VALUE" }
  | { booleanValue: boolean }
  | { doubleValue: number | string }
  | { timestampValue: string }
  | { stringValue: string }
  | { arrayValue: { values: SentValue[] } }
  | { mapValue: { fields: SentFields } };

export type SentFields = { [name: string]: SentValue };

/** As a `timestampValue`, it stands for the time at which the back end stores the document. */
export const TIME_OF_WRITE = "REQUEST_TIME";

export type DocumentWrite = { path: string } & (
  | { kind: "set"; fields: SentFields }
  /** Keys are field paths such as "payment.state"; null removes the field. */
  | { kind: "change"; fields: { [path: string]: SentValue | null }; mayBeNew: boolean }
  | { kind: "delete" }
);

/** What the browser has read before it wrote; null for a document that didn't exist. */
export type SeenDocument = { path: string; fields: SentFields | null };

export type WriteOperations = {
  /**
   * Stores all writes at once, as far as the access rules allow it. Refuses with "aborted" when a
   * seen document has changed meanwhile.
   */
  write: (request: { writes: DocumentWrite[]; seen: SeenDocument[] }) => { storedAt: string };
};
