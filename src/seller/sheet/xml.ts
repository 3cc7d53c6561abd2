import { Refused } from "../../lib/result";
import { DAMAGED } from "./unzip";

// A small XML reader for the few elements of a sheet that are needed. It reads each text only
// once, so that malicious files can't make it slow.

export type XmlElement = { attributes: string; content: string };

const ENTITIES: Record<string, string> = { amp: "&", lt: "<", gt: ">", quot: '"', apos: "'" };

const decodeXmlEntities = (text: string): string =>
  text.replace(/&(?:(amp|lt|gt|quot|apos)|#(\d+)|#x([\da-fA-F]+));/g, (_, name, decimal, hex) =>
    name ? (ENTITIES[name] ?? "") : String.fromCodePoint(decimal ? +decimal : parseInt(hex, 16)),
  );

/**
 * A cell's text. Spreadsheets encode control characters and some line breaks, such as "_x000D_".
 */
export const cellText = (xml: string): string =>
  decodeXmlEntities(xml).replace(/_x([\da-fA-F]{4})_/g, (_, code) =>
    String.fromCharCode(parseInt(code, 16)),
  );

/** Escapes a text for use in elements and attributes. */
export const escapeXml = (text: string): string =>
  text
    .replaceAll("&", "&amp;")
    .replaceAll("<", "&lt;")
    .replaceAll(">", "&gt;")
    .replaceAll('"', "&quot;")
    // biome-ignore lint/suspicious/noControlCharactersInRegex: no XML may hold them.
    .replace(/[\0-\x08\x0B\x0C\x0E-\x1F]/g, "");

/** The value as written, with its XML entities. */
export const xmlAttribute = (attributes: string, name: string): string | undefined =>
  new RegExp(`(?:^|\\s)${name}\\s*=\\s*"([^"]*)"`).exec(attributes)?.[1];

/** Finds the ">" that ends a tag; quoted values can contain others. */
function endOfTag(xml: string, from: number): number {
  let isQuoted = false;
  for (let at = from; at < xml.length; at++) {
    if (xml[at] === '"') isQuoted = !isQuoted;
    else if (xml[at] === ">" && !isQuoted) return at;
  }
  throw new Refused(DAMAGED);
}

/** The elements with a name, in sequence. They must not be nested. */
export function* elementsOf(xml: string, name: string): Generator<XmlElement> {
  const tag = new RegExp(`<${name}(?=[\\s/>])`, "g");
  while (tag.test(xml)) {
    const end = endOfTag(xml, tag.lastIndex);
    const isEmpty = xml[end - 1] === "/";
    const attributes = xml.slice(tag.lastIndex, isEmpty ? end - 1 : end);
    const close = isEmpty ? end : xml.indexOf(`</${name}>`, end);
    if (close < 0) throw new Refused(DAMAGED);
    yield { attributes, content: isEmpty ? "" : xml.slice(end + 1, close) };
    tag.lastIndex = close;
  }
}

/** Joins the parts of a formatted text, without the phonetic readings of Japanese texts. */
export function richText(content: string): string {
  const [start = "", ...readings] = content.split(/<rPh(?=[\s>])/);
  const base = start + readings.map((part) => part.split("</rPh>", 2)[1] ?? "").join("");
  let text = "";
  for (const run of elementsOf(base, "t")) text += cellText(run.content);
  return text;
}
