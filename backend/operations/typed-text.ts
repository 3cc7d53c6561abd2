import { asText } from "../../src/lib/records";
import { cutText } from "../../src/lib/words";
import { reject } from "../errors";

/** Trims a typed text. Throws if it is too short. */
export function typedText(value: unknown, least: number, most: number, otherwise: string): string {
  const text = cutText(asText(value).trim(), most);
  return text.length < least ? reject("invalid-argument", otherwise) : text;
}
