/** A document in the format of the platform's REST API. */
export type WireDocument = { name: string; fields?: WireFields };

type WireFields = Record<string, WireValue>;
type WireValue = Record<string, unknown>;

const plainFields = (fields: WireFields = {}): Record<string, unknown> =>
  Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, plainValue(value)]));

function plainValue(wire: WireValue): unknown {
  const [kind, value] = Object.entries(wire)[0] ?? [];
  if (kind === "nullValue") return null;
  if (kind === "integerValue" || kind === "doubleValue") return Number(value);
  if (kind === "timestampValue") return Date.parse(String(value));
  if (kind === "mapValue") return plainFields((value as { fields?: WireFields }).fields);
  if (kind === "arrayValue")
    return ((value as { values?: WireValue[] }).values ?? []).map(plainValue);
  return value;
}

/** Converts a document to plain JSON with its id; times become milliseconds. */
export const plainDocument = ({ name, fields }: WireDocument): Record<string, unknown> => ({
  ...plainFields(fields),
  id: name.slice(name.lastIndexOf("/") + 1),
});
