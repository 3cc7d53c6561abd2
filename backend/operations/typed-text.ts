import { asText } from "../../src/lib/records";
import { reject } from "../errors";

/** Trims a typed text. Throws if it is too short. */
export function typedText(value: unknown, least: number, most: number, otherwise: string): string {
  const text = asText(value).trim().slice(0, most);
  return text.length < least ? reject("invalid-argument", otherwise) : text;
}
