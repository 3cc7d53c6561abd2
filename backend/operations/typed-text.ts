import { asText } from "../../src/lib/records";
import { reject } from "../errors";

/** A text that somebody has typed, without the spaces around it; one that is too short is refused. */
export function typedText(value: unknown, least: number, most: number, otherwise: string): string {
  const text = asText(value).trim().slice(0, most);
  return text.length < least ? reject("invalid-argument", otherwise) : text;
}
